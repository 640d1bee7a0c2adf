using Torvik.Enemies.Attacks;

namespace Torvik.Enemies.Specials;

/// <summary>
/// Lets an enemy do something special between its normal blows: a <see cref="SpecialAttack"/>, or a tree of several.
/// The animator shows what they ask for as long as "Special" is set.
/// </summary>
public sealed class Special : EnemyAttackSequence
{
    private TaskTree _tree = null!;

    public required TreeTask Attack { get; init; }

    protected override void OnCreate()
    {
        base.OnCreate();
        _tree = GameObject.Add(new TaskTree { Root = Attack, Enabled = false });
        _tree.Completed += End;
    }

    protected override void OnDestroy() => _tree.Completed -= End;

    protected override void OnBegun()
    {
        Enemy.Animator.Set(EnemyParameters.Special, true);
        _tree.Enabled = true;
    }

    protected override void OnEnded() => _tree.Enabled = false;

    private void End(TaskResult result) => Complete();
}
