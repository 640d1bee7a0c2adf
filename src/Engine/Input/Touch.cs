namespace Engine;

/// <param name="Position">Pixels from the upper left corner of the window, y down.</param>
/// <param name="Delta">The way since the last frame.</param>
public readonly record struct Touch(int Id, TouchPhase Phase, Vector2 Position, Vector2 Delta)
{
    public bool IsDown => Phase is TouchPhase.Began or TouchPhase.Moved or TouchPhase.Stationary;
}

public enum TouchPhase
{
    Began,
    Moved,
    Stationary,
    Ended,

    /// <summary>The system took the finger away, as for a call: nothing was meant by it.</summary>
    Cancelled,
}
