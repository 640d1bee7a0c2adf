namespace Torvik.DevTools;

/// <summary>Opens and shuts the debug window by a key, once it is unlocked.</summary>
public sealed class DebugWindowKey : Component
{
    public required DebugLocker Locker { get; init; }

    public required DebugWindow Window { get; init; }

    protected override void OnFrame()
    {
        if (InputState.Current.Keys.WasPressed(Key.F9) && Locker.IsUnlocked)
            Window.Toggle();
    }
}
