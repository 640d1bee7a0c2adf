using Orlith.TesterGUI;

namespace Torvik.DevTools;

/// <summary>Shows an object only to developers, or only to players.</summary>
public sealed class ShowInDebug : Component
{
    public bool ShowOnlyInDebug { get; init; } = true;

    protected override void OnCreate()
    {
        if (!TesterAccess.IsOpen)
            GameObject.Active = !ShowOnlyInDebug;
    }
}
