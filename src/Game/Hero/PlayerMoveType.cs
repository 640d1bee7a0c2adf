namespace Torvik.Hero;

/// <summary>What moves the player.</summary>
public enum PlayerMoveType
{
    /// <summary>Only gravity.</summary>
    Stay,

    /// <summary>A scripted move that is under way.</summary>
    Script,

    Joystick,
}
