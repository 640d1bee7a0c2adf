namespace Torvik.Hero;

/// <summary>What moves the player.</summary>
public enum PlayerMoveType
{
    /// <summary>Nothing but gravity.</summary>
    Stay,

    /// <summary>A scripted move that runs.</summary>
    Script,

    Joystick,
}
