namespace Engine;

/// <summary>
/// A stick on the screen. Its value is the way from where the finger landed, and is passed on as if the gamepad's stick
/// were moved. Positions can be in any unit, with y up.
/// </summary>
public sealed class VirtualStick(Stick stick = Stick.Left)
{
    private Vector2 _centre;

    /// <summary>How far the finger has to go for the full value.</summary>
    public float Range { get; set; } = 50;

    public bool IsHeld { get; private set; }

    /// <summary>The value, up to 1 long.</summary>
    public Vector2 Value { get; private set; }

    /// <summary>Where the knob is to be drawn, from the stick's centre.</summary>
    public Vector2 Knob => Value * Range;

    public void Press(Vector2 position)
    {
        IsHeld = true;
        _centre = position;
        Move(default);
    }

    /// <summary>Does nothing unless the stick was pressed before.</summary>
    public void Drag(Vector2 position)
    {
        if (!IsHeld)
            return;

        var way = (position - _centre) / Range;
        Move(way.LengthSquared() > 1 ? Vector2.Normalize(way) : way);
    }

    public void Release()
    {
        if (!IsHeld)
            return;
        IsHeld = false;
        Move(default);
    }

    private void Move(Vector2 value)
    {
        Value = value;
        InputState.Current.MoveScreenStick(stick, value);
    }
}
