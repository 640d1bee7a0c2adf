namespace Torvik.Hero;

/// <summary>The movement of a player, in a game for one player or in a match.</summary>
public interface IPlayerMovement : IMovement
{
    Transform Transform { get; }
    CharacterController CharacterController { get; }
    InputAction MovementInput { get; }
    PlayerMoveType Type { set; }

    float DefaultSpeed { get; set; }

    /// <summary>What skills add to the speed and what slowing effects take from it: .1 is a tenth more.</summary>
    float SpeedMultiplier { get; }

    /// <summary>How fast the speed changes, in units a second each second.</summary>
    float SpeedTransitionSmoothing { set; }

    float DefaultSpeedTransitionSmoothing { get; }

    /// <summary>Raised in every frame in which the stick is off its middle.</summary>
    event Action? OnJoystickMoved;

    event Action? StartMoving;
    event Action? StopMoving;

    /// <summary>Raised when the player was put somewhere else.</summary>
    event Action? Warped;

    /// <summary>Raised when the walk of <see cref="MoveTo"/> has come to its end.</summary>
    event Action? MoveToFinished;

    void AddAdditionalMoveSpeedPercent(float percent);
    void ResetAdditionalMoveSpeedPercent();
    void TogglePlayerMovement();
    void EnablePlayerMovement();
    void DisablePlayerMovement();
    void EnableJoystick();
    void DisableJoystick();
    void EnableCharacterController();
    void DisableCharacterController();
    void SetTargetRotation(Quaternion rotation);

    /// <summary>
    /// Lets the player walk to a place by himself, for portals and cutscenes. <see cref="RestorePlayerControl"/> ends
    /// it.
    /// </summary>
    void MoveTo(Transform target, float seconds = .2f);

    void RestorePlayerControl();

    /// <summary>Sets a push from outside, in world units a second.</summary>
    void SetExternalForce(Vector3 force);

    /// <summary>
    /// Lifts or lowers the player by that many world units. He doesn't fall by himself in that frame.
    /// </summary>
    void Rise(float height);

    /// <summary>Forgets the stick's direction and the push.</summary>
    void ResetMotion();

    /// <summary>
    /// Ignores the present direction of the stick until the player lets go, turns it, or holds it for long. A player
    /// who ran through a door stands in front of it on the other side, and would run straight out again.
    /// </summary>
    void ForgetWay();
}
