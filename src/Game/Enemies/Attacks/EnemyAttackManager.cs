namespace Torvik.Enemies.Attacks;

/// <summary>
/// Lets the animator decide how the enemy fights. The animator goes by whether somebody is near, and its clips name the
/// special attacks: see <see cref="AttackMoment.OnCast"/>. The enemy stays where it is.
/// </summary>
public sealed class EnemyAttackManager : EnemyAttackState
{
    public static readonly AnimBool IsClose = new("isClose");

    /// <summary>Somebody within this many world units counts as near.</summary>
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
