namespace Torvik.Hero;

/// <summary>The movement of a player, alone or in a match.</summary>
public interface IPlayerMovement : IMovement
{
    Transform Transform { get; }
    CharacterController CharacterController { get; }
    InputAction MovementInput { get; }
    PlayerMoveType Type { set; }

    float DefaultSpeed { get; set; }

    /// <summary>What skills add to the speed and slowing effects take from it: .1 is a tenth more.</summary>
    float SpeedMultiplier { get; }

    /// <summary>How fast the speed changes, in units a second each second.</summary>
    float SpeedTransitionSmoothing { set; }

    float DefaultSpeedTransitionSmoothing { get; }

    /// <summary>Raised in every frame in which the stick is off its middle.</summary>
    event Action? OnJoystickMoved;

    event Action? StartMoving;
    event Action? StopMoving;

    /// <summary>Somebody has put the player somewhere else.</summary>
    event Action? Warped;

    /// <summary>The walk of <see cref="MoveTo"/> has come to its end.</summary>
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

    /// <summary>Walks there by itself, for portals and cutscenes. <see cref="RestorePlayerControl"/> ends it.</summary>
    void MoveTo(Transform target, float seconds = .2f);

    void RestorePlayerControl();

    /// <summary>A push from outside, in units a second.</summary>
    void SetExternalForce(Vector3 force);

    /// <summary>Lifts or lowers the player by that many units. It doesn't fall by itself in that frame.</summary>
    void Rise(float height);

    /// <summary>Forgets stick and push.</summary>
    void ResetMotion();

    /// <summary>
    /// The way that the stick points now counts no longer, until it is let go, turned, or held for long. Whoever ran
    /// through a door stands before that door on the other side, and would run straight out again.
    /// </summary>
    void ForgetWay();
}
