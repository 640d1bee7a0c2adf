namespace Torvik.Enemies.Attacks;

/// <summary>Lies there, shut, until somebody is within its reach. Then it opens and strikes, but never leaves its place.</summary>
public sealed class MimicAttackState : EnemyMeleeAttackState
{
    public static readonly AnimBool Open = new("Open");

    protected override void OnEnter()
    {
        base.OnEnter();
        Toggle(false);
    }

    /// <summary>Whoever comes back finds a harmless chest again.</summary>
    protected override void OnExit()
    {
        base.OnExit();
        Enemy.Animator.Set(Open, false);
    }

    protected override void Process(Vector3 target, float distance, float seconds)
    {
        Toggle(distance < Enemy.AttackRange);
        if (distance < Enemy.AttackRange && IsRested && Skirmish.Current.TryTakeTurn(Enemy))
            Begin();
    }

    private void Toggle(bool isOpen)
    {
        Enemy.Animator.Set(Open, isOpen);
        Enemy.Health.WorldBar.Toggle(isOpen);
    }
}
