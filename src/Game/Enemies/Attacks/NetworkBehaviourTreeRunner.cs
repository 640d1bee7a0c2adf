namespace Torvik.Enemies.Attacks;

/// <summary>
/// The trees of an enemy that several games meet. They run as a whole only where it is decided what the enemy does; elsewhere
/// they do one thing at a time, as they are told. The same number means the same task in every game, since all make their enemy
/// by the same template.
/// </summary>
public sealed class NetworkBehaviourTreeRunner : Component
{
    private readonly List<(TreeTask Task, TaskTree Tree)> _tasks = [];
    private Enemy _enemy = null!;
    private AnimBool _pose = null!;
    private TaskTree? _followed;
    private TreeTask? _root;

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

    /// <summary>Lets its tree do this and nothing else.</summary>
    public void Follow(int runtimeId)
    {
        BreakOff();
        (_root, _followed) = (_tasks[runtimeId].Tree.Root, _tasks[runtimeId].Tree);
        // The first time that wakes all its tasks, so it comes before the change.
        _followed.Enabled = true;
        _followed.Root = _tasks[runtimeId].Task;
        Pose(true);
    }

    public void BreakOff()
    {
        if (_followed is null)
            return;

        _followed.Enabled = false;
        _followed.Root = _root!;
        _followed = null;
        Pose(false);
    }

    /// <summary>What the animator goes by as long as something special is done.</summary>
    internal void Pose(bool isSpecial) => _enemy.Animator.Set(_pose, isSpecial);

    protected override void OnCreate()
    {
        base.OnCreate();
        _enemy = Need<Enemy>();
        _pose = Get<EnemyTreeAttackState>() is null ? EnemyParameters.Special : EnemyParameters.Attacking;
    }

    protected override void OnDisable()
    {
        BreakOff();
        base.OnDisable();
    }

    private void Count()
    {
        if (_tasks.Count > 0)
            return;

        foreach (var tree in GetAll<TaskTree>())
            Count(tree, tree.Root);
    }

    private void Count(TaskTree tree, TreeTask task)
    {
        _tasks.Add((task, tree));
        if (task is not ParentTask parent)
            return;

        foreach (var child in parent.Children)
            Count(tree, child);
    }
}
