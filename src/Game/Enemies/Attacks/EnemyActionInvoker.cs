namespace Torvik.Enemies.Attacks;

/// <summary>
/// Through it each attack of an enemy starts, hits and ends. Alone that happens at once. In a match only the game with the
/// state authority decides, and the others play what it tells them, without doing any damage.
/// </summary>
public sealed partial class EnemyActionInvoker : NetworkBehaviour
{
    /// <summary>The number of its plain blows; all others have that of their task.</summary>
    private const int Blows = -2;

    private Enemy _enemy = null!;
    private EnemyAttackState? _blows;
    private NetworkBehaviourTreeRunner _trees = null!;

    /// <summary>Something was broken off, here or where it is decided: nothing that it has left behind may stay.</summary>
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
        AbortAll();
    }

    /// <summary>Something was broken off between two actions.</summary>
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
        // What has protected it may have ended here before this game had a say.
        if (HasStateAuthority && _enemy.IsSpawned)
            _enemy.Health.SetInvincibility(false);
        // What this game has broken off while nobody decided could not be told.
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

    /// <summary>What is played here is a moment late, and comes to its end by itself.</summary>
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

    /// <summary>One that has not begun here.</summary>
    private void ForgetBlow() => ((IEnemyAction?)_blows)?.OnNetworkStop();

    /// <returns>Null where this game has decided on it, and for what its enemy can't do.</returns>
    private IEnemyAction? Find(int number) =>
        HasStateAuthority ? null
        : number == Blows ? _blows
        : _trees.GetNodeById<IEnemyAction>(number);
}
