namespace Engine;

/// <summary>
/// A running match: brings objects into it and knows its players. <see cref="StartSolo"/> runs one with this game as its
/// only peer; <see cref="AddPeer"/> lets others take part in the same process.
/// </summary>
public sealed class NetworkRunner
{
    private static readonly PerGame<NetworkRunner?> OfGame = new();

    private readonly List<NetworkObject> _objects = [];
    private readonly List<NetworkRunner> _peers;
    private readonly List<PlayerRef> _players;
    private uint _lastId;

    private NetworkRunner(NetworkRunner? first)
    {
        _peers = first?._peers ?? [];
        _players = first?._players ?? [];
        _peers.Add(this);
        LocalPlayer = new PlayerRef((byte)_peers.Count);
        Master = first?.LocalPlayer ?? LocalPlayer;
        _players.Add(LocalPlayer);
    }

    /// <summary>The match that this game takes part in, or null.</summary>
    public static NetworkRunner? Current => OfGame.Value;

    public PlayerRef LocalPlayer { get; }

    /// <summary>The player whose game looks after what belongs to nobody.</summary>
    public PlayerRef Master { get; }
    public bool IsMaster => Master == LocalPlayer;
    public IReadOnlyList<PlayerRef> ActivePlayers => _players;

    /// <summary>All that run in this process, this one too.</summary>
    internal IReadOnlyList<NetworkRunner> Peers => _peers;

    public static NetworkRunner StartSolo()
    {
        if (Current != null)
            throw new InvalidOperationException("This game already takes part in a match: shut it down first.");
        return OfGame.Value = new NetworkRunner(first: null);
    }

    /// <summary>
    /// Another player who takes part from within this game, so that a test sees both sides of a match. It has its own copy of
    /// each object that is spawned from then on, beside the original.
    /// </summary>
    public NetworkRunner AddPeer() => new(first: _peers[0]);

    /// <summary>The object with that id, as this peer has it.</summary>
    public NetworkObject? Find(uint id)
    {
        foreach (var shared in _objects)
            if (shared.Id == id)
                return shared;
        return null;
    }

    /// <summary>From now on this peer decides over the object.</summary>
    public void RequestAuthority(NetworkObject shared)
    {
        foreach (var peer in _peers)
            peer.Find(shared.Id)?.HandTo(LocalPlayer);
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
        foreach (var peer in _peers)
            if (peer != this)
                peer.Copy(shared, template);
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
        foreach (var peer in _peers)
            if (peer.Find(shared.Id) is { } copy)
                peer.Despawn(copy);
    }

    /// <summary>Ends the match with all objects made for it.</summary>
    public void Shutdown()
    {
        foreach (var peer in _peers)
        foreach (var shared in peer._objects.ToArray())
            peer.Despawn(shared);
        OfGame.Value = null;
    }

    private void Enter(NetworkObject shared, PlayerRef inputAuthority)
    {
        const int BitsOfCount = 24;

        _objects.Add(shared);
        var id = (uint)LocalPlayer.Number << BitsOfCount | ++_lastId;
        shared.Enter(this, id, LocalPlayer, inputAuthority);
    }

    private void Copy(NetworkObject original, Template template)
    {
        var pose = original.Transform;
        var copy = template.Spawn<NetworkObject>(at: pose.Position, turn: pose.Rotation);
        _objects.Add(copy);
        copy.EnterAsCopy(this, original);
        copy.Tell(NetworkBehaviour.CallSpawned);
    }
}
