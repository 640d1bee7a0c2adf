namespace Engine;

/// <summary>One control that an action listens to, and what is done to its value.</summary>
public abstract record InputBinding
{
    public float Scale { get; init; } = 1;

    /// <summary>Values up to this length count as none; the rest still begins at 0.</summary>
    public float DeadZone { get; init; }

    /// <summary>True if every value becomes 1 long.</summary>
    public bool IsNormalised { get; init; }

    /// <summary>Only buttons have one: other controls perform whenever they change.</summary>
    public InputTrigger Trigger { get; init; } = InputTrigger.Press;

    /// <summary>Real seconds for which the control must be held, for <see cref="InputTrigger.Hold"/>.</summary>
    public float HoldSeconds { get; init; } = 0.4f;

    internal virtual bool IsButton => true;

    /// <summary>Whether the control is held, but means something to a screen.</summary>
    internal virtual bool IsHeldForScreen(InputState input) => false;

    public static implicit operator InputBinding(Key key) => new KeyBinding(key);

    public static implicit operator InputBinding(MouseButton button) => new MouseBinding(button);

    public static implicit operator InputBinding(PadButton button) => new PadBinding(button);

    public static implicit operator InputBinding(Stick stick) => new StickBinding(stick);

    internal Vector2 Read(InputState input)
    {
        var value = ReadControl(input);
        var length = value.Length();
        if (length <= DeadZone)
            return default;
        if (IsNormalised)
            return value / length * Scale;
        return DeadZone == 0 ? value * Scale : value * (Scale * (length - DeadZone) / (1 - DeadZone) / length);
    }

    protected abstract Vector2 ReadControl(InputState input);

    /// <summary>A press shorter than a frame counts for one frame.</summary>
    protected static Vector2 ReadButton<T>(Buttons<T> buttons, T button)
        where T : unmanaged, Enum => buttons.IsDown(button) || buttons.WasPressed(button) ? Vector2.UnitX : default;
}

public enum InputTrigger
{
    Press,
    Release,
    Hold,
}

public sealed record KeyBinding(Key Key) : InputBinding
{
    internal override bool IsHeldForScreen(InputState input) => input.Takes(Key) && input.Keys.IsDown(Key);

    protected override Vector2 ReadControl(InputState input) =>
        input.Takes(Key) ? default : ReadButton(input.Keys, Key);
}

public sealed record MouseBinding(MouseButton Button) : InputBinding
{
    protected override Vector2 ReadControl(InputState input) => ReadButton(input.Mouse, Button);
}

public sealed record PadBinding(PadButton Button) : InputBinding
{
    internal override bool IsHeldForScreen(InputState input) => input.Takes(Button) && input.Pad.IsDown(Button);

    protected override Vector2 ReadControl(InputState input) =>
        input.Takes(Button) ? default : ReadButton(input.Pad, Button);
}

/// <summary>The mouse button or the first finger.</summary>
public sealed record PointerBinding : InputBinding
{
    protected override Vector2 ReadControl(InputState input) => input.Pointer.IsDown ? Vector2.UnitX : default;
}

public sealed record PointerPositionBinding : InputBinding
{
    internal override bool IsButton => false;

    protected override Vector2 ReadControl(InputState input) => input.Pointer.Position;
}

/// <summary>A stick of the gamepad, which the one on the screen moves too.</summary>
public sealed record StickBinding : InputBinding
{
    private readonly Stick _stick;

    public StickBinding(Stick stick)
    {
        _stick = stick;
        // Worn sticks don't come to rest in the middle.
        DeadZone = 0.125f;
    }

    internal override bool IsButton => false;

    protected override Vector2 ReadControl(InputState input) => input.ReadFreeStick(_stick);
}

/// <summary>Four buttons as a stick; slanting ways are as long as straight ones.</summary>
public sealed record DirectionBinding(InputBinding Up, InputBinding Down, InputBinding Left, InputBinding Right)
    : InputBinding
{
    internal override bool IsButton => false;

    protected override Vector2 ReadControl(InputState input)
    {
        var x = Right.Read(input).X - Left.Read(input).X;
        var y = Up.Read(input).X - Down.Read(input).X;
        return x != 0 && y != 0 ? Vector2.Normalize(new Vector2(x, y)) : new Vector2(x, y);
    }
}
