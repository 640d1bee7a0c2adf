namespace Torvik.Enemies.Attacks;

/// <summary>
/// Through it each attack of an enemy starts, hits and ends. Alone that happens at once. In a match only the game with the
/// state authority decides, and the others play what it tells them, without doing any damage.
/// </summary>
public sealed partial class EnemyActionInvoker : NetworkBehaviour
{
    /// <summary>The same number means the same action in every game: all make their enemy by the same template.</summary>
    private readonly List<(IEnemyAction Action, TaskTree? Tree)> _actions = [];

    private Enemy _enemy = null!;
    private AnimBool _pose = null!;
    private TaskTree? _followed;
    private TreeTask? _root;

    internal void InvokeActionStart(IEnemyAction action, Transform? target, int draw)
    {
        if (!HasStateAuthority)
            return;

        action.OnNetworkStart(target, draw);
        if (IsSpawned)
            RPC_ActionStart(NumberOf(action), target?.GameObject.Get<NetworkObject>()?.Id ?? 0, draw);
    }

    internal void OnHit(IEnemyAction action)
    {
        if (!HasStateAuthority)
            return;

        action.OnNetworkHit();
        if (IsSpawned)
            RPC_Hit(NumberOf(action));
    }

    /// <summary>It has come to its end.</summary>
    internal void InvokeActionStop(IEnemyAction action)
    {
        if (!HasStateAuthority)
            return;

        action.OnNetworkStop();
        if (IsSpawned)
            RPC_ActionStop(NumberOf(action));
    }

    /// <summary>It was broken off, and nothing of it may stay.</summary>
    internal void AbortAndRestore(IEnemyAction action)
    {
        InvokeActionStop(action);
        if (IsSpawned && HasStateAuthority)
            RPC_Abort();
    }

    protected override void OnCreate()
    {
        _enemy = Need<Enemy>();
        // What its animator goes by as long as it does something special.
        _pose = Get<EnemyTreeAttackState>() is null ? EnemyParameters.Special : EnemyParameters.Attacking;
    }

    protected override void OnDisable() => BreakOff();

    protected override void AuthorityChanged(PlayerRef before)
    {
        BreakOff();
        if (HasStateAuthority || _enemy.CurrentState != Enemy.State.Attack)
            return;

        _enemy.LockState = false;
        _enemy.ChangeState(Enemy.State.Idle);
        _enemy.Agent.ResetPath();
    }

    [Rpc(From.StateAuthority, To.All)]
    private void ActionStart(int number, uint target, int draw)
    {
        if (Find(number) is not var (action, tree))
            return;

        BreakOff();
        var prey = Runner!.Find(target)?.Transform ?? _enemy.Target?.Transform;
        if (tree is null)
            action.OnNetworkStart(prey, draw);
        else if (prey is not null)
            Follow(tree, action, prey, draw);
    }

    [Rpc(From.StateAuthority, To.All)]
    private void Hit(int number) => Find(number)?.Action.OnNetworkHit();

    /// <summary>What is played here is a moment late, and comes to its end by itself.</summary>
    [Rpc(From.StateAuthority, To.All)]
    private void ActionStop(int number)
    {
        if (Find(number) is not var (action, tree))
            return;

        action.OnNetworkStop();
        if (tree is not null)
            _enemy.Animator.Set(_pose, false);
    }

    [Rpc(From.StateAuthority, To.All)]
    private void Abort()
    {
        if (!HasStateAuthority)
            BreakOff();
    }

    /// <summary>Lets the tree do this and nothing else.</summary>
    private void Follow(TaskTree tree, IEnemyAction action, Transform target, int draw)
    {
        (_followed, _root) = (tree, tree.Root);
        // The first time that wakes all its tasks, so it comes before the change.
        tree.Enabled = true;
        tree.Root = (TreeTask)action;
        _enemy.Animator.Set(_pose, true);
        action.OnNetworkStart(target, draw);
    }

    private void BreakOff()
    {
        if (_followed is null)
            return;

        _followed.Enabled = false;
        _followed.Root = _root!;
        _followed = null;
        _enemy.Animator.Set(_pose, false);
    }

    /// <returns>Null where this game has decided on it, and for what its enemy can't do.</returns>
    private (IEnemyAction Action, TaskTree? Tree)? Find(int number)
    {
        if (HasStateAuthority)
            return null;

        Count();
        return number >= 0 && number < _actions.Count ? _actions[number] : null;
    }

    private int NumberOf(IEnemyAction action)
    {
        Count();
        return _actions.FindIndex(entry => entry.Action == action);
    }

    private void Count()
    {
        if (_actions.Count > 0)
            return;

        if (Get<EnemyAttackState>() is { } blows)
            _actions.Add((blows, null));
        foreach (var tree in GetAll<TaskTree>())
            Count(tree, tree.Root);
    }

    private void Count(TaskTree tree, TreeTask task)
    {
        if (task is IEnemyAction action)
            _actions.Add((action, tree));
        if (task is not ParentTask parent)
            return;

        foreach (var child in parent.Children)
            Count(tree, child);
    }
}
