using Torvik.Enemies.States;

namespace Torvik.Enemies.Attacks;

/// <summary>Fights as the tree of tasks beside it decides, for as long as there is anybody to fight.</summary>
public sealed class EnemyTreeAttackState : EnemyStateBehaviour
{
    private TaskTree _mind = null!;

    public override Enemy.State State => Enemy.State.Attack;

    protected override void OnCreate()
    {
        _mind = Need<TaskTree>();
        base.OnCreate();
    }

    protected override void OnEnter()
    {
        Enemy.Animator.Set(EnemyParameters.Attacking, true);
        _mind.Enabled = true;
    }

    protected override void OnExit()
    {
        if (_mind.Result == TaskResult.Running)
            Enemy.Actions.AbortAll();
        _mind.Enabled = false;
    }

    protected override void OnFrame()
    {
        Enemy.MoveUpdate();
        // An enemy that leaps about may have no way to its target for a moment.
        Enemy.LockState = Enemy.Target is not null;
    }
}
