namespace Torvik.Hero;

/// <summary>What the player's figure can be told to show, alone or in a match.</summary>
public interface IPlayerAnimator
{
    bool Enabled { get; set; }
    bool IsAttacking { get; }
    bool IsTurbo { get; }

    void PlayDeadAnimation();
    void PlayStunAnimation();
    void StopStunAnimation();

    /// <summary>Leaps up and stays there until it is off again, which lands.</summary>
    void ToggleJump(bool isOn);

    /// <summary>Flies through the air until it is off again, which touches down.</summary>
    void ToggleFlight(bool isOn);

    /// <param name="name">The name of the state.</param>
    void PlayCustomAnimation(string name);

    /// <summary>Back to its first state, as after a respawn.</summary>
    void Rebind();

    /// <summary>Whether the legs follow the movement.</summary>
    void ToggleMovementAnimation(bool isOn);

    void FreezePlayer();
    void UnFreezePlayer();
    void ToggleAnimator(bool isOn);
    Transform GetBone(J bone);

    /// <param name="attackSpeed">1 is a swing of .78 seconds.</param>
    void OverrideAttackSpeedMultiplier(float attackSpeed);

    void SetAnimatorForceWorkingOnPlayer(float magnitude);
    void ToggleTurbo(bool isOn);
    void SetTurboSpeed(float speed);

    /// <param name="controller">Null for the player's own.</param>
    void OverrideAnimator(AnimatorController? controller);
}
