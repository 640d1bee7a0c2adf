using Orlith.TesterGUI;

namespace Orlith.Partners;

public sealed class FacebookFoldout : ITesterGUIFoldout
{
    public string Name => "Facebook";

    public void FillContent(ElementFactory factory) =>
        factory.AddButton(
            "Send test event",
            () =>
            {
                Core.GetService<IFacebookService>()?.LogEvent("Test event");
                factory.LogResult($"With consent it is in {Device.Partners.LogName}");
            }
        );
}
