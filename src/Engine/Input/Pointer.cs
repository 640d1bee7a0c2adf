namespace Engine;

/// <summary>The mouse or the first finger: whatever the player points with.</summary>
public sealed class Pointer
{
    private int? _finger;
    private Vector2 _mouse;

    /// <summary>Pixels from the upper left corner of the window, y down.</summary>
    public Vector2 Position { get; private set; }

    /// <summary>The way since the last frame.</summary>
    public Vector2 Delta { get; private set; }
    public bool IsDown { get; private set; }
    public bool WasPressed { get; private set; }

    /// <summary>True when it was released, but never in the frame of the press, however short that was.</summary>
    public bool WasReleased { get; private set; }

    internal void Advance(IReadOnlyList<Touch> touches, Vector2 mouse)
    {
        WasPressed = false;
        WasReleased = false;
        foreach (var touch in touches)
        {
            if (IsFirst(touch))
            {
                Follow(touch);
                return;
            }
        }
        // A mouse that rests has nothing to say after a finger on the screen.
        MoveTo(mouse == _mouse ? Position : mouse);
        _mouse = mouse;
    }

    private bool IsFirst(Touch touch) =>
        _finger == null ? touch.Phase == TouchPhase.Began && !SimulatedFingers.Includes(touch.Id) : touch.Id == _finger;

    private void Follow(Touch touch)
    {
        WasPressed = touch.Phase == TouchPhase.Began;
        WasReleased = !touch.IsDown;
        IsDown = touch.IsDown;
        _finger = touch.IsDown ? touch.Id : null;
        MoveTo(touch.Position);
        // A finger that has just landed has made no way to there.
        if (WasPressed)
            Delta = default;
    }

    private void MoveTo(Vector2 position)
    {
        Delta = position - Position;
        Position = position;
    }
}
