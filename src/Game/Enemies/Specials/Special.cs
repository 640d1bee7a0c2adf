using Torvik.Combat;
using Torvik.Enemies.Attacks;

namespace Torvik.Enemies.Specials;

/// <summary>
/// Lets an enemy do something special between its normal blows: a <see cref="SpecialAttack"/>, or a tree of several.
/// The animator shows what they ask for as long as "Special" is set.
/// </summary>
public sealed class Special : EnemyAttackSequence
{
    private TaskTree _tree = null!;
    private bool _wasHit;

    public required TreeTask Attack { get; init; }

    /// <summary>Only once somebody has hit it since the last time.</summary>
    public bool IsAfterHit { get; init; }

    internal override bool MayBegin(float distance) => base.MayBegin(distance) && (_wasHit || !IsAfterHit);

    protected override void OnCreate()
    {
        base.OnCreate();
        _tree = GameObject.Add(new TaskTree { Root = Attack, Enabled = false });
        _tree.Completed += End;
        Enemy.Health.HitEvent += Remember;
    }

    protected override void OnDestroy()
    {
        _tree.Completed -= End;
        Enemy.Health.HitEvent -= Remember;
    }

    protected override void OnBegun()
    {
        _wasHit = false;
        Enemy.Animator.Set(EnemyParameters.Special, true);
        Enemy.Listener.NormalAttackAnimStarted();
        _tree.Enabled = true;
    }

    protected override void OnEnded() => _tree.Enabled = false;

    private void End(TaskResult result) => Complete();

    private void Remember(HitResult result) => _wasHit = true;
}
