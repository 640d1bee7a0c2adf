using Torvik.Boot;

namespace Torvik.DevTools;

/// <summary>Opens and shuts the debug window by a key, once it is unlocked.</summary>
public sealed class DebugWindowKey : Component
{
    public required DebugLocker Locker { get; init; }

    public required DebugWindow Window { get; init; }

    protected override void OnFrame()
    {
        // It stops the time, and nothing would be loaded any more behind a page that lies over it.
        var canToggle = Window.IsActive || LoadingPage.Instance is not { IsActive: true };
        if (InputState.Current.Keys.WasPressed(Key.F9) && Locker.IsUnlocked && canToggle)
            Window.Toggle();
    }
}
