using Orlith.TesterGUI;

namespace Torvik.DevTools;

/// <summary>For what only developers see, or only players.</summary>
public sealed class ShowInDebug : Component
{
    public bool ShowOnlyInDebug { get; init; } = true;

    protected override void OnCreate()
    {
        if (!TesterAccess.IsOpen)
            GameObject.Active = !ShowOnlyInDebug;
    }
}
