namespace Torvik.Enemies.Attacks;

/// <summary>
/// Leaves it to the animator how it fights. That goes by whether somebody is near, and its clips name the special attacks:
/// see <see cref="AttackMoment.OnCast"/>. It stays where it is.
/// </summary>
public sealed class EnemyAttackManager : EnemyAttackState
{
    public static readonly AnimBool IsClose = new("isClose");

    /// <summary>World units from which on somebody is near.</summary>
    public float CloseDistance { get; set; } = 5;

    protected override void OnExit()
    {
        base.OnExit();
        Enemy.Animator.Set(EnemyParameters.Attacking, false);
    }

    protected override void Process(Vector3 target, float distance, float seconds)
    {
        Enemy.Animator.Set(EnemyParameters.Attacking, true);
        Enemy.Animator.Set(IsClose, distance < CloseDistance);
    }

    protected override void OnAnimationHit(Vector3 place) { }
}
