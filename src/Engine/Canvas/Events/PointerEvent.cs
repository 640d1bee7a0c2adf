namespace Engine;

/// <summary>What a finger, or the mouse with its button held, does on the canvases.</summary>
public sealed class PointerEvent
{
    internal PointerEvent(int finger) => Finger = finger;

    public int Finger { get; }

    /// <summary>Pixels from the upper left corner, y down.</summary>
    public Vector2 Position { get; internal set; }

    /// <summary>Pixels since the last frame.</summary>
    public Vector2 Delta { get; internal set; }

    /// <summary>Where it was pressed.</summary>
    public Vector2 Start { get; internal set; }

    /// <summary>Turns of the mouse wheel, y up.</summary>
    public Vector2 Wheel { get; internal set; }

    /// <summary>What lies under the pointer, or lay there when it was pressed.</summary>
    public GameObject? Target { get; internal set; }

    /// <summary>
    /// False once it was taken away from the game, as when the player turns to another window: nothing may come of it.
    /// </summary>
    public bool IsMeant { get; internal set; } = true;

    internal bool IsPassedOn { get; set; }

    /// <summary>Leaves the event to the next object above that wants it.</summary>
    public void PassOn() => IsPassedOn = true;

    /// <summary>The position on a rectangle: from its pivot, in its own units, y up.</summary>
    public Vector2 On(Rect rect) => rect.FromScreen(Position);
}
