using Velmora.DevMode;

namespace Torvik.DevTools;

/// <summary>
/// Shows the results of all functions with a <see cref="DebugWindowInfoAttribute"/>. It calls them anew each time that
/// it is shown.
/// </summary>
public sealed class DebugInfos : Component
{
    public required Label InfoText { get; init; }

    protected override void OnEnable()
    {
        DebugMessage.Clear();
        foreach (var (function, name) in MarkedFunctions.With<DebugWindowInfoAttribute>(GetType().Assembly))
        {
            DebugMessage.Add(ColorLog.YellowMessage(name));
            DebugMessage.Add($"{function.Invoke(null, null)}");
        }
        InfoText.Text = DebugMessage.Msg;
        DebugMessage.Flush();
    }
}
