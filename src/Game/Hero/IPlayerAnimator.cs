namespace Torvik.Hero;

/// <summary>What the player's figure can show, in a game for one player or in a match.</summary>
public interface IPlayerAnimator
{
    bool Enabled { get; set; }
    bool IsAttacking { get; }
    bool IsTurbo { get; }

    void PlayDeadAnimation();
    void PlayStunAnimation();
    void StopStunAnimation();

    /// <summary>Lets the figure leap up and stay in the air until this is switched off. Then it lands.</summary>
    void ToggleJump(bool isOn);

    /// <summary>Lets the figure fly through the air until this is switched off. Then it touches down.</summary>
    void ToggleFlight(bool isOn);

    /// <param name="name">The name of the state.</param>
    void PlayCustomAnimation(string name);

    /// <summary>Sets the figure back to its first state, for example after a respawn.</summary>
    void Rebind();

    /// <summary>Sets whether the legs follow the movement.</summary>
    void ToggleMovementAnimation(bool isOn);

    void FreezePlayer();
    void UnFreezePlayer();
    void ToggleAnimator(bool isOn);
    Transform GetBone(J bone);

    /// <param name="attackSpeed">How fast it strikes; 1 is a swing of .78 seconds.</param>
    void OverrideAttackSpeedMultiplier(float attackSpeed);

    void SetAnimatorForceWorkingOnPlayer(float magnitude);
    void ToggleTurbo(bool isOn);
    void SetTurboSpeed(float speed);

    /// <param name="controller">The controller; null for the player's own.</param>
    void OverrideAnimator(AnimatorController? controller);
}
