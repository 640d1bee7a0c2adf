namespace Engine;

/// <summary>
/// Makes the tree below it one object of a match. Put it on the root of what <see cref="NetworkRunner.Spawn"/> makes;
/// outside a match it does nothing.
/// </summary>
[Order(-10000)]
public sealed class NetworkObject : Component
{
    private readonly List<NetworkBehaviour> _behaviours = [];

    /// <summary>What becomes of the object when its player leaves the match.</summary>
    public LeaveRule OnLeave { get; set; } = LeaveRule.ToMaster;

    /// <summary>Belongs to this game alone even during a match.</summary>
    public bool LocalOnly { get; set; }

    /// <summary>The match it has entered.</summary>
    [Runtime]
    public NetworkRunner? Runner { get; private set; }

    /// <summary>The same on every peer; 0 outside a match.</summary>
    [Runtime]
    public uint Id { get; private set; }

    /// <summary>The player whose game decides over the object.</summary>
    [Runtime]
    public PlayerRef StateAuthority { get; private set; }

    /// <summary>The player who steers it, if one does.</summary>
    [Runtime]
    public PlayerRef InputAuthority { get; set; }

    public bool IsSpawned => Runner != null;

    protected override void OnCreate()
    {
        _behaviours.AddRange(GetAllInChildren<NetworkBehaviour>(inactive: true));
        var isClosed = !LocalOnly && NetworkRunner.Current != null;
        foreach (var behaviour in _behaviours)
        {
            behaviour.Object = this;
            if (isClosed)
                behaviour.Close();
        }
    }

    /// <summary>An object that is destroyed without being despawned leaves the match while its parts still work.</summary>
    protected override void OnDisable()
    {
        if (!this.Exists())
            Runner?.Despawn(this);
    }

    /// <summary>For an object that was inactive before.</summary>
    protected override void OnDestroy() => Runner?.Despawn(this);

    internal void Enter(NetworkRunner runner, uint id, PlayerRef stateAuthority, PlayerRef inputAuthority)
    {
        Runner = runner;
        Id = id;
        StateAuthority = stateAuthority;
        InputAuthority = inputAuthority;
        foreach (var behaviour in _behaviours)
            behaviour.Open();
    }

    /// <summary>Enters as what another peer has made.</summary>
    internal void EnterAsCopy(NetworkRunner runner, NetworkObject original)
    {
        Enter(runner, original.Id, original.StateAuthority, original.InputAuthority);
        for (var i = 0; i < _behaviours.Count; i++)
            _behaviours[i].TakeState(original._behaviours[i]);
    }

    internal NetworkBehaviour CopyOf(NetworkBehaviour behaviour) =>
        _behaviours[behaviour.Object!._behaviours.IndexOf(behaviour)];

    internal void HandTo(PlayerRef player)
    {
        var before = StateAuthority;
        StateAuthority = player;
        Tell(component => ((NetworkBehaviour)component).ChangeAuthority(before));
    }

    /// <summary>Its components go back to what they are outside a match, but keep their state.</summary>
    internal void Leave()
    {
        Tell(NetworkBehaviour.CallDespawned);
        Runner = null;
    }

    internal void Tell(Action<Component> call)
    {
        foreach (var behaviour in _behaviours)
        {
            var isDestroyedAlone = (behaviour.Life & Life.Condemned) != 0;
            if (!isDestroyedAlone)
                Game.Current.Guard(behaviour, call);
        }
    }
}

public enum LeaveRule
{
    Despawn,

    /// <summary>Another player's game takes it over.</summary>
    ToMaster,

    /// <summary>It waits for its player to come back.</summary>
    Hold,
}
