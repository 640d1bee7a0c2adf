namespace Torvik.Enemies.Attacks;

/// <summary>
/// Every attack of an enemy starts, hits and ends through this component. In a game for one player that happens at
/// once. In a match only the game with the state authority decides. The others play what it tells them, without doing
/// any damage.
/// </summary>
public sealed partial class EnemyActionInvoker : NetworkBehaviour
{
    /// <summary>The number of the plain blows; every other action has the number of its task.</summary>
    private const int Blows = -2;

    private Enemy _enemy = null!;
    private EnemyAttackState? _blows;
    private NetworkBehaviourTreeRunner _trees = null!;

    /// <summary>
    /// Raised when an action was broken off, here or in the game that decides. Nothing that it has left behind may
    /// stay.
    /// </summary>
    internal event Action? Aborted;

    internal void InvokeActionStart(IEnemyAction action, Transform? target, int draw)
    {
        if (!HasStateAuthority)
            return;

        var place = target?.Position ?? default;
        action.OnNetworkStart(target, place, draw);
        if (IsSpawned)
            RPC_ActionStart(NumberOf(action), target?.GameObject.Get<NetworkObject>()?.Id ?? 0, place, draw);
    }

    internal void OnHit(IEnemyAction action, Vector3 place)
    {
        if (!HasStateAuthority)
            return;

        action.OnNetworkHit(place);
        if (IsSpawned)
            RPC_Hit(NumberOf(action), place);
    }

    /// <summary>Tells the others that an action has come to its end.</summary>
    internal void InvokeActionStop(IEnemyAction action)
    {
        if (!HasStateAuthority)
            return;

        action.OnNetworkStop();
        if (IsSpawned)
            RPC_ActionStop(NumberOf(action));
    }

    /// <summary>Breaks an action off and removes everything that it has left behind.</summary>
    internal void AbortAndRestore(IEnemyAction action)
    {
        InvokeActionStop(action);
        AbortAll();
    }

    /// <summary>
    /// Removes everything that an action has left behind, when it was broken off between two actions.
    /// </summary>
    internal void AbortAll()
    {
        if (!HasStateAuthority)
            return;

        Aborted?.Invoke();
        if (IsSpawned)
            RPC_Abort();
    }

    protected override void OnCreate()
    {
        _enemy = Need<Enemy>();
        _blows = Get<EnemyAttackState>();
        _trees = GameObject.Add(new NetworkBehaviourTreeRunner());
    }

    protected override void AuthorityChanged(PlayerRef before)
    {
        _trees.BreakOff();
        ForgetBlow();
        Aborted?.Invoke();
        // The enemy may have been made invincible by an action that ended before this game had a say.
        if (HasStateAuthority && _enemy.IsSpawned)
            _enemy.Health.SetInvincibility(false);
        // While no game decided over the enemy, the end of its action could not be reported. So it is reported now.
        if (HasStateAuthority && before.IsNone && IsSpawned)
            RPC_Abort();
        if (HasStateAuthority || _enemy.CurrentState != Enemy.State.Attack)
            return;

        _enemy.LockState = false;
        _enemy.ChangeState(Enemy.State.Idle);
        _enemy.Agent.ResetPath();
    }

    [Rpc(From.StateAuthority, To.All)]
    private void ActionStart(int number, uint target, Vector3 place, int draw)
    {
        if (Find(number) is not { } action)
            return;

        _trees.BreakOffTurn();
        var prey = Runner!.Find(target)?.Transform ?? _enemy.Target?.Transform;
        if (number != Blows)
        {
            if (prey is null)
                return;
            ForgetBlow();
            _trees.Follow(number);
        }
        action.OnNetworkStart(prey, place, draw);
    }

    [Rpc(From.StateAuthority, To.All)]
    private void Hit(int number, Vector3 place) => Find(number)?.OnNetworkHit(place);

    /// <summary>
    /// Ends an action where another game decides. What is played here is a moment late, and comes to its end by itself.
    /// </summary>
    [Rpc(From.StateAuthority, To.All)]
    private void ActionStop(int number)
    {
        if (Find(number) is not { } action)
            return;

        action.OnNetworkStop();
        if (number != Blows)
            _trees.Pose(false);
    }

    [Rpc(From.StateAuthority, To.All)]
    private void Abort()
    {
        if (HasStateAuthority)
            return;

        _trees.BreakOff();
        Aborted?.Invoke();
    }

    private int NumberOf(IEnemyAction action) => ReferenceEquals(action, _blows) ? Blows : _trees.IdOf(action);

    /// <summary>Ends a normal blow that was announced but may not have begun here.</summary>
    private void ForgetBlow() => ((IEnemyAction?)_blows)?.OnNetworkStop();

    /// <returns>Null if this game has decided on the action itself, or if the enemy doesn't have it.</returns>
    private IEnemyAction? Find(int number) =>
        HasStateAuthority ? null
        : number == Blows ? _blows
        : _trees.GetNodeById<IEnemyAction>(number);
}
