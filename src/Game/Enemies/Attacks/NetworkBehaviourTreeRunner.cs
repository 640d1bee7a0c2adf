using Torvik.Enemies.Specials;

namespace Torvik.Enemies.Attacks;

/// <summary>
/// Runs the behaviour trees of an enemy that several games share. The trees run as a whole only in the game that
/// decides what the enemy does. The other games do one task at a time, as they are told. A number means the same task
/// in every game, since all make the enemy by the same template.
/// </summary>
public sealed class NetworkBehaviourTreeRunner : Component
{
    private readonly List<(TreeTask Task, TaskTree Tree, bool IsBeside)> _tasks = [];
    private readonly List<(TaskTree Tree, TreeTask Root, bool IsBeside)> _followed = [];
    private Enemy _enemy = null!;
    private AnimBool _pose = null!;

    /// <returns>Null if the number means something else, or nothing.</returns>
    public T? GetNodeById<T>(int runtimeId)
        where T : class
    {
        Count();
        return _tasks.ElementAtOrDefault(runtimeId).Task as T;
    }

    /// <returns>-1 for a task that isn't in these trees.</returns>
    public int IdOf(object task)
    {
        Count();
        return _tasks.FindIndex(entry => entry.Task == task);
    }

    /// <summary>
    /// Lets the tree do this one task. It was announced in the same way in the game that decided on it.
    /// </summary>
    public void Follow(int runtimeId)
    {
        var (task, tree, isBeside) = _tasks[runtimeId];
        BreakOff(other => other.Tree == tree);
        _followed.Add((tree, tree.Root, isBeside));
        // When the tree is switched on for the first time, that wakes all its tasks. So it comes before the change.
        tree.Enabled = true;
        tree.Root = task;
        if (isBeside)
            return;

        Pose(true);
        // Bosses have other warnings.
        if (_pose == EnemyParameters.Special)
            _enemy.Listener.NormalAttackAnimStarted();
    }

    /// <summary>
    /// Ends attacks that need the enemy for themselves, but none that goes on <see cref="AttackMoment.Meanwhile"/>.
    /// </summary>
    public void BreakOffTurn() => BreakOff(static one => !one.IsBeside);

    public void BreakOff() => BreakOff(static _ => true);

    /// <summary>Tells the animator whether the enemy does something special.</summary>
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
