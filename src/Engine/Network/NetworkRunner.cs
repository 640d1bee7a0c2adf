namespace Engine;

/// <summary>
/// A running match: brings objects into it and knows its players. <see cref="StartSolo"/> runs one with this game as its
/// only peer.
/// </summary>
public sealed class NetworkRunner
{
    private static readonly PerGame<NetworkRunner?> OfGame = new();

    private readonly List<NetworkObject> _objects = [];
    private readonly List<PlayerRef> _players = [];
    private uint _lastId;

    private NetworkRunner(PlayerRef player)
    {
        LocalPlayer = player;
        Master = player;
        _players.Add(player);
    }

    /// <summary>The match that this game takes part in, or null.</summary>
    public static NetworkRunner? Current => OfGame.Value;

    public PlayerRef LocalPlayer { get; }

    /// <summary>The player whose game looks after what belongs to nobody.</summary>
    public PlayerRef Master { get; }
    public bool IsMaster => Master == LocalPlayer;
    public IReadOnlyList<PlayerRef> ActivePlayers => _players;

    public static NetworkRunner StartSolo()
    {
        if (Current != null)
            throw new InvalidOperationException("This game already takes part in a match: shut it down first.");
        return OfGame.Value = new NetworkRunner(new PlayerRef(1));
    }

    /// <summary>Makes an object for all players.</summary>
    /// <param name="before">Gives the object its first state, before anybody hears of it.</param>
    public NetworkObject Spawn(
        Template template,
        Vector3? at = null,
        Quaternion? turn = null,
        PlayerRef inputAuthority = default,
        Action<NetworkObject>? before = null
    )
    {
        var shared = template.Spawn<NetworkObject>(at: at, turn: turn);
        Enter(shared, inputAuthority);
        before?.Invoke(shared);
        shared.Tell(NetworkBehaviour.CallSpawned);
        return shared;
    }

    /// <summary>Brings in the shared objects that a scene was authored with.</summary>
    public void RegisterScene(Scene scene)
    {
        var found = new List<NetworkObject>();
        foreach (var root in scene.Roots)
            found.AddRange(root.GetAllInChildren<NetworkObject>());
        found.RemoveAll(shared => shared.IsSpawned || shared.LocalOnly);

        // All have their state before the first of them is told.
        foreach (var shared in found)
            Enter(shared, PlayerRef.None);
        foreach (var shared in found)
            shared.Tell(NetworkBehaviour.CallSpawned);
    }

    public void Despawn(NetworkObject shared)
    {
        if (!_objects.Remove(shared))
            return;
        shared.Leave();
        shared.GameObject.Destroy();
    }

    /// <summary>Ends the match with all objects made for it.</summary>
    public void Shutdown()
    {
        foreach (var shared in _objects.ToArray())
            Despawn(shared);
        OfGame.Value = null;
    }

    private void Enter(NetworkObject shared, PlayerRef inputAuthority)
    {
        _objects.Add(shared);
        shared.Enter(this, ++_lastId, LocalPlayer, inputAuthority);
    }
}
