using Torvik.Combat;
using Torvik.Enemies.Attacks;

namespace Torvik.Enemies.Specials;

/// <summary>
/// Lets an enemy do something special between its normal blows: a <see cref="SpecialAttack"/>, or a tree of several.
/// The animator shows what they ask for as long as "Special" is set. With <see cref="AttackMoment.AtWill"/> it is the
/// answer to a hit.
/// </summary>
public sealed class Special : EnemyAttackSequence
{
    private TaskTree _tree = null!;
    private double _nextAnswer;

    public required TreeTask Attack { get; init; }

    internal override bool MayBegin => Attack is not SpecialAttack attack || attack.MayCome(Enemy);

    protected override void OnCreate()
    {
        base.OnCreate();
        _tree = GameObject.Add(new TaskTree { Root = Attack, Enabled = false });
        _tree.Completed += End;
        if (Moment == AttackMoment.AtWill)
            Enemy.Health.HitEvent += Answer;
    }

    protected override void OnDestroy()
    {
        _tree.Completed -= End;
        Enemy.Health.HitEvent -= Answer;
    }

    protected override void OnBegun()
    {
        if (Moment != AttackMoment.Meanwhile)
        {
            Enemy.Animator.Set(EnemyParameters.Special, true);
            Enemy.Listener.NormalAttackAnimStarted();
        }
        _tree.Enabled = true;
    }

    protected override void OnEnded()
    {
        if (_tree.Result == TaskResult.Running)
            Enemy.Actions.AbortAll();
        _tree.Enabled = false;
        _nextAnswer = Time.Now + StartDelay;
    }

    private void End(TaskResult result) => Complete();

    private void Answer(HitResult hit)
    {
        if (!hit.WasKilled && Time.Now >= _nextAnswer)
            TryBegin();
    }
}
