namespace Torvik.Enemies.Attacks;

/// <summary>
/// Lies there, shut, until somebody is within its reach. Then it opens and strikes, but never leaves its place.
/// </summary>
public sealed class MimicAttackState : EnemyMeleeAttackState
{
    public static readonly AnimBool Open = new("Open");

    /// <summary>Something that lures players to the chest while it is shut; null for nothing.</summary>
    public GameObject? Highlight { get; set; }

    /// <summary>True while nobody is within its reach.</summary>
    [Runtime]
    public bool IsShut { get; private set; } = true;

    protected override void OnEnter()
    {
        base.OnEnter();
        Toggle(false);
    }

    /// <summary>Shuts the chest again: players who come back find a harmless one.</summary>
    protected override void OnExit()
    {
        base.OnExit();
        IsShut = true;
        Enemy.Animator.Set(Open, false);
        Highlight?.Active = !Enemy.Health.IsDead;
    }

    protected override void Process(Vector3 target, float distance, float seconds)
    {
        Toggle(distance < Enemy.AttackRange);
        if (distance < Enemy.AttackRange && IsRested && Skirmish.Current.TryTakeTurn(Enemy))
            Strike();
    }

    private void Toggle(bool isOpen)
    {
        IsShut = !isOpen;
        Enemy.Animator.Set(Open, isOpen);
        Highlight?.Active = !isOpen;
        Enemy.Health.WorldBar.Toggle(isOpen);
    }
}
