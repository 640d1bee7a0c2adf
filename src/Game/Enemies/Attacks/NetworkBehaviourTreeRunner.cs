using Torvik.Enemies.Specials;

namespace Torvik.Enemies.Attacks;

/// <summary>
/// The trees of an enemy that several games meet. They run as a whole only where it is decided what the enemy does. Elsewhere
/// they do one thing at a time, as they are told. A number means the same task in every game, since all make the enemy by the
/// same template.
/// </summary>
public sealed class NetworkBehaviourTreeRunner : Component
{
    private readonly List<(TreeTask Task, TaskTree Tree, bool IsBeside)> _tasks = [];
    private readonly List<(TaskTree Tree, TreeTask Root, bool IsBeside)> _followed = [];
    private Enemy _enemy = null!;
    private AnimBool _pose = null!;

    /// <returns>Null where that number means something else, or nothing.</returns>
    public T? GetNodeById<T>(int runtimeId)
        where T : class
    {
        Count();
        return _tasks.ElementAtOrDefault(runtimeId).Task as T;
    }

    /// <returns>-1 for a task of somebody else.</returns>
    public int IdOf(object task)
    {
        Count();
        return _tasks.FindIndex(entry => entry.Task == task);
    }

    /// <summary>Lets its tree do this and nothing else. It is announced as it was where that has been decided.</summary>
    public void Follow(int runtimeId)
    {
        var (task, tree, isBeside) = _tasks[runtimeId];
        BreakOff(other => other.Tree == tree);
        _followed.Add((tree, tree.Root, isBeside));
        // The first time that wakes all its tasks, so it comes before the change.
        tree.Enabled = true;
        tree.Root = task;
        if (isBeside)
            return;

        Pose(true);
        // Bosses have other warnings.
        if (_pose == EnemyParameters.Special)
            _enemy.Listener.NormalAttackAnimStarted();
    }

    /// <summary>Ends what has the enemy to itself, but nothing that goes on <see cref="AttackMoment.Meanwhile"/>.</summary>
    public void BreakOffTurn() => BreakOff(static one => !one.IsBeside);

    public void BreakOff() => BreakOff(static _ => true);

    /// <summary>What the animator goes by as long as something special is done.</summary>
    internal void Pose(bool isSpecial) => _enemy.Animator.Set(_pose, isSpecial);

    protected override void OnCreate()
    {
        _enemy = Need<Enemy>();
        _pose = Get<EnemyTreeAttackState>() is null ? EnemyParameters.Special : EnemyParameters.Attacking;
    }

    protected override void OnDisable() => BreakOff();

    private void BreakOff(Predicate<(TaskTree Tree, TreeTask Root, bool IsBeside)> isMeant)
    {
        foreach (var one in _followed.FindAll(isMeant))
        {
            _followed.Remove(one);
            one.Tree.Enabled = false;
            one.Tree.Root = one.Root;
            if (!one.IsBeside)
                Pose(false);
        }
    }

    private void Count()
    {
        if (_tasks.Count > 0)
            return;

        var beside = GetAll<Special>().Where(static special => special.Moment == AttackMoment.Meanwhile).ToList();
        foreach (var tree in GetAll<TaskTree>())
            Count(tree, tree.Root, beside.Exists(special => special.Attack == tree.Root));
    }

    private void Count(TaskTree tree, TreeTask task, bool isBeside)
    {
        _tasks.Add((task, tree, isBeside));
        if (task is not ParentTask parent)
            return;

        foreach (var child in parent.Children)
            Count(tree, child, isBeside);
    }
}
