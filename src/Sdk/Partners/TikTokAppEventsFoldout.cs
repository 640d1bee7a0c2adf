using Orlith.TesterGUI;

namespace Orlith.Partners;

public sealed class TikTokAppEventsFoldout : ITesterGUIFoldout
{
    public string Name => "TikTok App Events";

    public void FillContent(ElementFactory factory) =>
        factory.AddButton(
            "Track Custom Event",
            () =>
            {
                Core.GetService<ITikTokAppEventsService>()?.TrackCustomEvent("CustomEventName");
                factory.LogResult($"With consent it is in {Device.Partners.LogName}");
            }
        );
}
