using System.Net;
using System.Runtime.CompilerServices;
using Sessions;

namespace Engine;

/// <summary>
/// This game's part in a match: brings objects into it and knows its players. <see cref="Connect"/> leads to the games
/// of others. <see cref="StartSolo"/> runs a match within this game, to which <see cref="AddPeer"/> adds players for
/// tests.
/// </summary>
public sealed class NetworkRunner : ISessionListener
{
    private static readonly PerGame<NetworkRunner?> OfGame = new();
    private static readonly PerGame<bool> Expectation = new();

    private readonly IGameLink _link;
    private readonly SessionClient _session;
    private readonly SessionHall? _hall;
    private readonly List<NetworkRunner> _peers;
    private readonly List<PlayerRef> _players = [];
    private readonly Dictionary<uint, NetworkObject> _ofScene = [];
    private readonly List<Action> _afterBirth = [];
    private readonly NetworkCall _call;
    private TaskCompletionSource<EndReason>? _entering;
    private StateRecord? _newborn;
    private EndReason? _end;
    private object? _input;
    private bool _hasInput;
    private bool _isInPlace;

    private NetworkRunner(IGameLink link, SessionHall? hall = null, List<NetworkRunner>? peers = null)
    {
        (_link, _hall, _peers, _isInPlace) = (link, hall, peers ?? [], hall is not null);
        _peers.Add(this);
        _session = new SessionClient(link, this);
        _call = new NetworkCall(this);
    }

    /// <summary>
    /// The match in whose place this game is. It is null while the game still waits for others or loads that place.
    /// </summary>
    public static NetworkRunner? Current => OfGame.Value is { _isInPlace: true } runner ? runner : null;

    /// <summary>
    /// True while the place of a match is about to come to life. The shared objects that it brings along give
    /// themselves their first state. From their first frame until <see cref="RegisterScene"/> nothing here decides over
    /// them.
    /// </summary>
    public static bool IsExpected
    {
        get => Expectation.Value;
        set
        {
            if (Expectation.Value == value)
                return;
            Expectation.Value = value;
            if (value)
                Game.Current.Scenes.Loaded += LetWait;
            else
                Game.Current.Scenes.Loaded -= LetWait;
        }
    }

    /// <summary>The session that this game has gone to, from its first message on.</summary>
    internal static NetworkRunner? Connected => OfGame.Value;

    public PlayerRef LocalPlayer => new(_session.Player);

    /// <summary>The player whose game looks after what belongs to nobody.</summary>
    public PlayerRef Master => new(_session.Master);
    public bool IsMaster => !LocalPlayer.IsNone && Master == LocalPlayer;
    public IReadOnlyList<PlayerRef> ActivePlayers => _players;

    /// <summary>
    /// The session by its name, with the token for coming back, and whether others can find and enter it.
    /// </summary>
    public SessionClient Session => _session;

    /// <summary>
    /// Raised before each tick. Code that steers something in this game then tells by <see cref="SetInput"/> what its
    /// player wants.
    /// </summary>
    public event Action<NetworkRunner>? OnInput;

    /// <summary>True if the other players have games of their own.</summary>
    internal bool IsAmongOthers => _hall is null;

    /// <summary>True if time passes here as in the games of others, whatever this game does.</summary>
    internal bool KeepsRealTime => IsAmongOthers && _isInPlace;

    public event Action<PlayerRef>? PlayerJoined;
    public event Action<PlayerRef>? PlayerLeft;

    /// <summary>
    /// Raised when the master has chosen another place: load it, and pass it to <see cref="RegisterScene"/>.
    /// </summary>
    public event Action<int>? SceneChanged;
    public event Action<IReadOnlyList<SessionEntry>>? SessionsListed;
    public event Action<EndReason>? Ended;

    /// <summary>Goes to a server. <see cref="Enter"/> can be called at once.</summary>
    public static NetworkRunner Connect(IPEndPoint server) => Begin(new NetworkRunner(new UdpLink(server)));

    /// <summary>Joins by a link of your own, for matches of several games that keep step.</summary>
    public static NetworkRunner Join(IGameLink link) => Begin(new NetworkRunner(link));

    /// <summary>A match with this game as its only player, without any network.</summary>
    public static NetworkRunner StartSolo()
    {
        var hall = new SessionHall();
        var runner = Begin(new NetworkRunner(new InnerLink(hall), hall));
        runner.EnterInner();
        return runner;
    }

    /// <summary>
    /// Adds another player within this game, so that a test sees both sides of a match. He has his own copy of each
    /// shared object, beside the original.
    /// </summary>
    public NetworkRunner AddPeer()
    {
        if (_hall is null)
            throw new InvalidOperationException("Only a match within this game takes further players here.");
        var peer = new NetworkRunner(new InnerLink(_hall), _hall, _peers);
        peer.EnterInner();
        return peer;
    }

    /// <summary>Enters a session, or opens one. Any result but <see cref="EndReason.Ok"/> is a refusal.</summary>
    public Task<EndReason> Enter(SessionRequest request)
    {
        if (_end is { } end)
            return Task.FromResult(end);
        _entering = new TaskCompletionSource<EndReason>();
        _session.Enter(request);
        return _entering.Task;
    }

    /// <summary>What the player of this game wants in the tick that begins, in a record of the game's own.</summary>
    public void SetInput<T>(T input)
        where T : unmanaged
    {
        if (_input is not StrongBox<T> box)
            _input = box = new StrongBox<T>();
        (box.Value, _hasInput) = (input, true);
    }

    /// <summary>
    /// What a player wants in this tick. Only the player's own game knows it, and decides what comes of it.
    /// </summary>
    public bool TryGetInput<T>(PlayerRef player, out T input)
        where T : unmanaged
    {
        var box = _hasInput && player == LocalPlayer ? _input as StrongBox<T> : null;
        input = box?.Value ?? default;
        return box is not null;
    }

    /// <summary>The object with that id, as this peer has it.</summary>
    public NetworkObject? Find(uint id) => _session.Find(id)?.Owner as NetworkObject;

    /// <summary>
    /// Asks for this peer to decide over the object. Characters stay with the players who steer them.
    /// </summary>
    public void RequestAuthority(NetworkObject shared)
    {
        if (shared.Record is { } record)
            _session.TakeAuthority(record);
    }

    /// <summary>Makes an object for all players.</summary>
    /// <param name="before">Gives the object its first state, before other games hear of it.</param>
    public NetworkObject Spawn(
        Template template,
        Vector3? at = null,
        Quaternion? turn = null,
        PlayerRef inputAuthority = default,
        Action<NetworkObject>? before = null
    )
    {
        var made = template();
        var shared = NetworkOrigin.Share(made) ?? made.Need<NetworkObject>();
        shared.Collect();
        var (words, texts) = shared.Size;
        var record = _session.Create(words, texts);
        (record.Steerer, record.OnLeave) = (inputAuthority.Number, shared.OnLeave);
        shared.CopyTo(record);
        shared.Attach(this, record);

        // Calls that the object makes now wait until the others know it.
        var outer = _newborn;
        _newborn = record;
        if (made.Name == "")
            made.Name = template.Method.Name;
        Templates.Place(made, parent: null, at, turn);
        record.Origin = NetworkOrigin.Write(template, shared.Transform);
        before?.Invoke(shared);
        shared.Tell(NetworkBehaviour.CallSpawned);
        _newborn = outer;
        _session.Announce(record);
        if (outer is not null)
            return shared;
        foreach (var call in _afterBirth)
            call();
        _afterBirth.Clear();
        return shared;
    }

    /// <summary>
    /// From now on this game is in the place of the match. Registers the shared objects that the scene was authored
    /// with, which all games have in the same order, and shows those that other games have made.
    /// </summary>
    public void RegisterScene(Scene scene)
    {
        (_isInPlace, IsExpected) = (true, false);
        Game.Current.Clock.TimeScale.IsShared = KeepsRealTime;
        if (KeepsRealTime)
            NetworkClock.Current.Enter((int)_session.Time);
        var records = new List<StateRecord>();
        foreach (var shared in FindShared(scene))
        {
            var (words, texts) = shared.Size;
            var record = new StateRecord(StateRecord.IdInScene(_session.Scene, records.Count + 1), words, texts);
            shared.CopyTo(record);
            shared.Wait();
            records.Add(record);
            _ofScene[record.Id] = shared;
        }
        _session.AnnounceScene(records);
        foreach (var known in _session.Records.ToArray())
            if (known.Owner is null)
                Appear(known);
    }

    public void Despawn(NetworkObject shared)
    {
        if (shared.Record is not { } record)
            return;
        _session.Despawn(record);
        Remove(shared);
    }

    /// <summary>
    /// Makes this game's copy of a spawned object anew, as the match knows it. For a copy that has changed in another
    /// way here.
    /// </summary>
    public void Renew(NetworkObject shared)
    {
        if (shared.Record is not { IsOfScene: false } record)
            return;
        Remove(shared);
        Appear(record);
    }

    /// <summary>
    /// Leaves the match. All objects made for it go here; the others play on, and the player may come back.
    /// </summary>
    public void Shutdown(EndReason reason = EndReason.Ok)
    {
        Game.Current.Quitting -= Quit;
        foreach (var peer in _peers.ToArray())
            peer.End(reason);
        OfGame.Value = null;
    }

    internal void AskForInput()
    {
        _hasInput = false;
        OnInput?.Invoke(this);
    }

    internal void Receive()
    {
        foreach (var peer in _peers.ToArray())
            peer._session.Receive();
    }

    /// <summary>Called after the ticks of a frame.</summary>
    internal void Send(int tick)
    {
        foreach (var peer in _peers)
        {
            peer._session.SendState(tick);
            peer._link.Flush();
        }
        _hall?.Advance();
    }

    /// <returns>The tick that the match has reached.</returns>
    internal int Advance(float seconds)
    {
        foreach (var peer in _peers)
            peer._session.Advance(seconds);
        return (int)_session.Time;
    }

    internal void Share(StateRecord record, int word, uint value) => _session.Change(record, word, value);

    internal void ShareText(StateRecord record, int text)
    {
        // The texts of a newborn object are sent with it.
        if (record != _newborn)
            _session.ShareText(record, text);
    }

    internal NetworkCall? BeginCall(StateRecord record, byte behaviour, int call, bool isForAll) =>
        isForAll && _players.Count < 2 ? null : _call.Begin(record, behaviour, call, isForAll);

    /// <summary>Begins a call that belongs to no object.</summary>
    internal NetworkCall? BeginCall(string type, int call, bool isForAll) =>
        isForAll && _players.Count < 2 ? null : _call.Begin(type, call, isForAll);

    internal void SendCall(StateRecord? record, bool isForAll, ReadOnlySpan<byte> call)
    {
        if (_newborn is null)
        {
            _session.Call(record, isForAll, call);
            return;
        }
        var kept = call.ToArray();
        _afterBirth.Add(() => _session.Call(record, isForAll, kept));
    }

    void ISessionListener.PlayerJoined(byte player)
    {
        // While this game is still entering, it isn't told of single players: it then hears of all at once.
        if (_players.Count == 0)
            return;
        _players.Add(new(player));
        PlayerJoined?.Invoke(new(player));
    }

    void ISessionListener.PlayerLeft(byte player)
    {
        _players.Remove(new(player));
        PlayerLeft?.Invoke(new(player));
    }

    void ISessionListener.SceneChanged() => SceneChanged?.Invoke(_session.Scene);

    void ISessionListener.SessionsListed(IReadOnlyList<SessionEntry> sessions) => SessionsListed?.Invoke(sessions);

    void ISessionListener.Entered()
    {
        foreach (var player in _session.Players)
            _players.Add(new(player));
        _entering?.TrySetResult(EndReason.Ok);
        foreach (var player in _players.ToArray())
            PlayerJoined?.Invoke(player);
        if (_session.Scene != 0)
            SceneChanged?.Invoke(_session.Scene);
    }

    void ISessionListener.Refused(EndReason reason) => _entering?.TrySetResult(reason);

    void ISessionListener.Ended(EndReason reason)
    {
        Shutdown(reason);
        _entering?.TrySetResult(reason);
    }

    void ISessionListener.Failed(Exception error) => Game.Current.Report(error, this);

    void ISessionListener.Appeared(StateRecord record) => Appear(record);

    void ISessionListener.Disappeared(StateRecord record)
    {
        if (record.Owner is NetworkObject shared)
            Remove(shared);
    }

    void ISessionListener.Changed(StateRecord record, IReadOnlyList<int> words) =>
        (record.Owner as NetworkObject)?.TellChanged(words);

    void ISessionListener.TextChanged(StateRecord record, int text) =>
        (record.Owner as NetworkObject)?.TellTextChanged(text);

    void ISessionListener.Passed(StateRecord record, byte before)
    {
        if (record.Owner is not NetworkObject shared)
            return;
        shared.GameObject.Active = !record.IsHeld;
        shared.TellPassed(new(before));
    }

    void ISessionListener.Called(StateRecord? record, byte sender, ref WireReader call)
    {
        if (record is not null)
            (record.Owner as NetworkObject)?.Receive(new(sender), ref call);
        // Events of the place don't concern a game that is still on the way there.
        else if (_isInPlace)
            StaticCalls.Receive(this, new(sender), ref call);
    }

    private static void LetWait(Scene scene)
    {
        foreach (var shared in FindShared(scene))
            shared.Wait();
    }

    private static List<NetworkObject> FindShared(Scene scene)
    {
        var found = new List<NetworkObject>();
        foreach (var root in scene.Roots)
            found.AddRange(root.GetAllInChildren<NetworkObject>());
        found.RemoveAll(static shared => shared.IsSpawned || shared.LocalOnly);
        return found;
    }

    private static NetworkRunner Begin(NetworkRunner runner)
    {
        if (Connected is not null)
            throw new InvalidOperationException("This game already takes part in a match: shut it down first.");
        Game.Current.Quitting += runner.Quit;
        return OfGame.Value = runner;
    }

    /// <summary>
    /// This comes before the scene destroys everything, which would also remove it from the other games.
    /// </summary>
    private void Quit() => Shutdown();

    private void EnterInner()
    {
        Enter(new() { Lobby = "", MostPlayers = SessionHall.MostPlayers }).Forget();
        Receive();
    }

    private void Appear(StateRecord record)
    {
        // The place may still be loading here.
        var isNew = !record.IsOfScene;
        if (!_isInPlace || !isNew && !_ofScene.ContainsKey(record.Id))
            return;

        var shared = isNew ? NetworkOrigin.Build(record.Origin) : _ofScene[record.Id];
        shared.Collect();
        if (shared.Size != (record.Words.Length, record.Texts.Length))
            throw new WireException($"{shared.Name} is another one in the games of others");

        var (words, texts) = shared.FindDifferences(record);
        shared.Attach(this, record);
        if (isNew)
        {
            if (shared.IsOfFellow)
                shared.GameObject.Without(shared.OnlyForPlayer);
            NetworkOrigin.Place(shared, record.Origin);
        }
        shared.Tell(NetworkBehaviour.CallSpawned);
        shared.TellChanged(words);
        foreach (var text in texts)
            shared.TellTextChanged(text);
        // The player who decided over it isn't here any more.
        if (record.Authority == LocalPlayer.Number && words.Count + texts.Count > 0)
            shared.TellPassed(PlayerRef.None);
        shared.GameObject.Active = !record.IsHeld;
    }

    private void Remove(NetworkObject shared)
    {
        shared.Tell(NetworkBehaviour.CallDespawned);
        shared.Leave();
        shared.GameObject.Destroy();
    }

    private void End(EndReason reason)
    {
        if (_end is not null)
            return;
        (_end, _isInPlace, IsExpected) = (reason, false, false);
        Game.Current.Clock.TimeScale.IsShared = false;
        foreach (var record in _session.Records.ToArray())
            if (record.Owner is NetworkObject shared)
                Remove(shared);
        _link.Dispose();
        _peers.Remove(this);
        Ended?.Invoke(reason);
    }
}
