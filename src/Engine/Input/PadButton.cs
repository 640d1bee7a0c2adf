namespace Engine;

/// <summary>Buttons of a gamepad by their place, as their letters differ from maker to maker.</summary>
public enum PadButton
{
    None,
    Up,
    Right,
    Down,
    Left,
    North,
    East,
    South,
    West,
    LeftShoulder,
    LeftTrigger,
    RightShoulder,
    RightTrigger,
    Select,
    Guide,
    Start,
    LeftStick,
    RightStick,
}
