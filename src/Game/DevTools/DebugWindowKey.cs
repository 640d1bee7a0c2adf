using Torvik.Boot;

namespace Torvik.DevTools;

/// <summary>Opens and shuts the debug window by a key, once it is unlocked.</summary>
public sealed class DebugWindowKey : Component
{
    public required DebugLocker Locker { get; init; }

    public required DebugWindow Window { get; init; }

    protected override void OnFrame()
    {
        // The window stops the time, and then nothing would be loaded any more behind the loading page.
        var canToggle = Window.IsActive || LoadingPage.Instance is not { IsActive: true };
        if (InputState.Current.Keys.WasPressed(Key.F9) && Locker.IsUnlocked && canToggle)
            Window.Toggle();
    }
}
