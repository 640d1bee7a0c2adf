namespace Sessions;

/// <summary>A game's side of a session: what it knows of the others, and what it tells them.</summary>
public sealed class SessionClient : IStateReceiver
{
    private readonly IGameLink _network;
    private readonly ISessionListener _listener;
    private readonly StateLink _link = new(0);
    private readonly WireWriter _writer = new();
    private readonly SessionClock _clock = new();
    private readonly Dictionary<uint, StateRecord> _byId = [];
    private readonly List<StateRecord> _records = [];
    private readonly List<StateRecord> _changed = [];
    private readonly HashSet<uint> _goneOfScene = [];
    private readonly List<byte> _players = [];
    private readonly Dictionary<byte, string> _cards = [];

    /// <summary>Messages that were written before the server has answered.</summary>
    private readonly List<byte[]> _early = [];

    /// <summary>The objects that this game decided over until its line fell silent.</summary>
    private readonly List<StateRecord> _laidDown = [];

    /// <summary>Calls that wait until it is known who decides over their object.</summary>
    private readonly List<(StateRecord Record, byte[] Call)> _undecided = [];

    /// <summary>
    /// Calls of others that came while this game did not decide over the object. If it does so again later, nobody
    /// makes these calls a second time.
    /// </summary>
    private readonly List<(StateRecord Record, byte Sender, byte[] Call)> _putOff = [];
    private uint _visit;
    private uint _count;
    private int _version = 1;
    private bool _hasEnded;
    private bool _hasHeard;
    private Leading _leading;

    public SessionClient(IGameLink network, ISessionListener listener) => (_network, _listener) = (network, listener);

    /// <summary>This game's player, from 1 on; 0 outside a session.</summary>
    public byte Player { get; private set; }
    public byte Master { get; private set; }
    public IReadOnlyList<byte> Players => _players;
    public string Name { get; private set; } = "";

    /// <summary>What a player who is or was here has told of himself by <see cref="SessionRequest.Card"/>.</summary>
    public string CardOf(byte player) => _cards.GetValueOrDefault(player, "");

    /// <summary>The token of this game's player. If he enters with it again, he is the same player.</summary>
    public byte[] Token { get; private set; } = [];
    public int MostPlayers { get; private set; }
    public bool IsOpen { get; private set; }
    public bool IsVisible { get; private set; }

    /// <summary>A number that means a place to all games; 0 for none yet.</summary>
    public int Scene { get; private set; }

    /// <summary>The time in ticks of the session, with fractions.</summary>
    public double Time => _clock.Now;

    /// <summary>
    /// All that this game knew when its server was lost; empty before. Another server that gets it by
    /// <see cref="SessionRequest.Snapshot"/> goes on with the session.
    /// </summary>
    public byte[] Snapshot { get; private set; } = [];

    /// <summary>Seconds since the last message of the server. It sends one in every tick.</summary>
    public double Silence { get; private set; }

    /// <summary>
    /// True if the server was lost while no other player was there or expected. This game knows and decides everything,
    /// so the match goes on without the server. No other player can come in any more.
    /// </summary>
    public bool IsCutOff { get; private set; }

    public IReadOnlyList<StateRecord> Records => _records;
    public int LostPackets => _link.LostPackets;
    public long BytesReceived => _network.BytesReceived;
    public long BytesSent => _network.BytesSent;

    /// <summary>Seconds to the server and back.</summary>
    public float RoundTrip => _network.Connection?.RoundTrip ?? 0;

    /// <summary>
    /// Other games take over what belongs to all as soon as this one isn't heard any more. So it stops deciding then,
    /// and asks for the present state when it hears the server again.
    /// </summary>
    private enum Leading
    {
        Free,
        LaidDown,
        Asks,
    }

    public StateRecord? Find(uint id) => _byId.GetValueOrDefault(id);

    /// <param name="name">The name of the lobby. It also stands for several lobbies whose names begin with it.</param>
    public void JoinLobby(string name)
    {
        Begin(MessageKind.JoinLobby).Put(name);
        Send();
    }

    /// <summary>Answered by <see cref="ISessionListener.Entered"/> or <see cref="ISessionListener.Refused"/>.</summary>
    public void Enter(SessionRequest request)
    {
        request.Write(Begin(MessageKind.Enter));
        Send();
    }

    /// <summary>Opens and closes the session, and shows or hides it. Only the master can do that.</summary>
    public void SetRoom(bool isOpen, bool isVisible)
    {
        (IsOpen, IsVisible) = (isOpen, isVisible);
        Begin(MessageKind.Room).Put(isOpen);
        _writer.Put(isVisible);
        Send();
    }

    /// <summary>Sends all players to another place. Only the master can do that.</summary>
    public void SetScene(int scene)
    {
        Begin(MessageKind.Scene).Put(scene);
        Send();
    }

    /// <summary>Makes an object. The others are told of it by <see cref="Announce"/>.</summary>
    public StateRecord Create(int words, int texts)
    {
        var record = new StateRecord(StateRecord.IdOfSpawned(_visit, ++_count), words, texts) { Authority = Player };
        Add(record);
        return record;
    }

    public void Announce(StateRecord record)
    {
        record.WriteBirth(Begin(MessageKind.Spawn));
        Send();
        _link.Know(record, _version);
    }

    /// <summary>
    /// Tells the server of the objects that the scene brings along. Each comes back by
    /// <see cref="ISessionListener.Appeared"/>, unless it is known already.
    /// </summary>
    public void AnnounceScene(IReadOnlyList<StateRecord> records)
    {
        Begin(MessageKind.SceneObjects).Put(Scene);
        _writer.Put((uint)records.Count);
        foreach (var record in records)
            record.WriteBirth(_writer);
        Send();
    }

    public void Despawn(StateRecord record)
    {
        if (!Remove(record) || record.Authority != Player)
            return;
        RememberGone(record.Id);
        Begin(MessageKind.Despawn).Put(record.Id);
        Send();
    }

    public void TakeAuthority(StateRecord record)
    {
        Begin(MessageKind.TakeAuthority).Put(record.Id);
        Send();
    }

    /// <summary>Changes a word. Only the game that decides over the object can do that.</summary>
    public void Change(StateRecord record, int word, uint value) => record.Change(word, value, _version);

    /// <summary>Sends a text at once. Texts change rarely, and would make state packets too long.</summary>
    public void ShareText(StateRecord record, int text)
    {
        Begin(MessageKind.Text).Put(record.Id);
        _writer.Put((uint)text);
        _writer.Put(record.Texts[text]);
        Send();
    }

    /// <param name="record">The object of the call; null if it belongs to none.</param>
    /// <param name="isForAll">
    /// True if all games get it. Otherwise it goes to the one that decides over the object, or to the master.
    /// </param>
    public void Call(StateRecord? record, bool isForAll, ReadOnlySpan<byte> call)
    {
        if (record is { Authority: 0 } && !isForAll)
        {
            _undecided.Add((record, call.ToArray()));
            return;
        }
        Begin(MessageKind.Call).Put(record?.Id ?? StateRecord.NoId);
        _writer.Put(isForAll);
        _writer.Put(call);
        Send();
    }

    /// <summary>Call it once a tick, after the game has made its changes.</summary>
    public void SendState(int tick)
    {
        if (Player == 0 || IsCutOff || _network.Connection is not { } connection)
            return;
        _link.Send(connection, _records, Player, isOwner: true, _version, tick);
        _version++;
    }

    public void Advance(double seconds)
    {
        _clock.Advance(seconds);
        Silence = IsCutOff || _hasHeard ? 0 : Silence + seconds;
        _hasHeard = false;
        if (_leading == Leading.Free && _players.Count > 1 && Silence > SessionHall.SecondsOfPatience)
            LayDown();
    }

    /// <summary>Reads what the server has sent since the last call.</summary>
    public void Receive()
    {
        _network.Receive(Take);
        if (_network.Connection is { } connection && _early.Count > 0)
        {
            foreach (var message in _early)
                connection.Send(message, isReliable: true);
            _early.Clear();
        }
        if (_network.Failure is not { } reason || _hasEnded || IsCutOff)
            return;
        // Until the server has answered for the objects that the place brings along, no game decides over them.
        IsCutOff =
            _players.Count == 1 && _records.Exists(static record => record.IsOfScene) && !AreOthersExpected(reason);
        if (IsCutOff)
        {
            TakeUp();
            return;
        }
        _hasEnded = true;
        if (reason is EndReason.TimedOut or EndReason.Dismissed && Scene != 0)
            Snapshot = TakeSnapshot();
        _listener.Ended(reason);
    }

    /// <summary>
    /// True if all games have stood still for so long that the server has removed one after the other. They should meet
    /// there again, and the last one must not keep the match for himself.
    /// </summary>
    private bool AreOthersExpected(EndReason reason) =>
        reason == EndReason.Dismissed && _records.Exists(static record => record.IsHeld);

    StateRecord? IStateReceiver.Find(uint id) =>
        _byId.GetValueOrDefault(id) is { } record && record.Authority != Player ? record : null;

    void IStateReceiver.Receive(StateRecord record, int word, uint value)
    {
        record.Words[word] = value;
        Mark(record, word);
    }

    private void Take(ReadOnlySpan<byte> message)
    {
        try
        {
            var reader = new WireReader(message);
            var kind = (MessageKind)reader.ReadByte();
            if (kind != MessageKind.State)
                _link.MessagesSeen++;
            if (kind == MessageKind.State)
                ReceiveState(ref reader);
            else if (kind < MessageKind.JoinLobby)
                ReceiveOfObject(kind, ref reader);
            else
                ReceiveOfSession(kind, ref reader);
        }
        catch (Exception error)
        {
            _listener.Failed(error);
        }
    }

    private void ReceiveState(ref WireReader reader)
    {
        if (!_link.Receive(ref reader, this, out var tick))
            return;
        _hasHeard = true;
        if (_leading == Leading.LaidDown)
        {
            _leading = Leading.Asks;
            Begin(MessageKind.Back);
            Send();
        }
        _clock.Hear(tick, _network.Connection!.RoundTrip);
        TellChanges();
    }

    private void LayDown()
    {
        _leading = Leading.LaidDown;
        if (Master == Player)
            Master = 0;
        _laidDown.AddRange(
            _records.Where(record => record.Authority == Player && record.OnLeave == LeaveRule.ToMaster)
        );
        foreach (var record in _laidDown)
            Pass(record, 0);
    }

    /// <summary>
    /// Decides again over the objects that it had before. Those that others have taken over meanwhile were reported
    /// earlier.
    /// </summary>
    private void TakeUp()
    {
        _leading = Leading.Free;
        if (Master == 0)
            Master = Player;
        foreach (var record in _laidDown.ToArray())
            if (record.Authority == 0)
                Pass(record, Player);
        _laidDown.Clear();
        var calls = _putOff.FindAll(one => one.Record.Authority == Player && Find(one.Record.Id) == one.Record);
        _putOff.Clear();
        foreach (var (record, sender, call) in calls)
        {
            var reader = new WireReader(call);
            _listener.Called(record, sender, ref reader);
        }
    }

    private void Pass(StateRecord record, byte heir)
    {
        var before = record.Authority;
        record.Authority = heir;
        _listener.Passed(record, before);
        if (heir == 0)
            return;
        foreach (var (_, call) in _undecided.FindAll(one => one.Record == record))
        {
            var reader = new WireReader(call);
            if (heir == Player)
                _listener.Called(record, Player, ref reader);
            else
                Call(record, isForAll: false, call);
        }
        _undecided.RemoveAll(one => one.Record == record);
    }

    private byte[] TakeSnapshot()
    {
        _writer.Clear();
        _writer.Put((int)Time);
        _writer.Put(Scene);
        _writer.Put(IsOpen);
        _writer.Put((byte)_players.Count);
        foreach (var player in _players)
            _writer.Put(player);
        _writer.Put((uint)_goneOfScene.Count);
        foreach (var id in _goneOfScene)
            _writer.Put(id);
        _writer.Put((uint)_records.Count);
        foreach (var record in _records)
            record.WriteBirth(_writer);
        return _writer.Length <= SessionRequest.LargestSnapshot ? _writer.Written.ToArray() : [];
    }

    private void ReceiveOfObject(MessageKind kind, ref WireReader reader)
    {
        if (kind == MessageKind.Spawn)
        {
            Show(StateRecord.ReadBirth(ref reader));
            return;
        }
        var sender = kind == MessageKind.Call ? reader.ReadByte() : (byte)0;
        var id = reader.ReadUInt();
        if (kind == MessageKind.Despawn)
            RememberGone(id);
        if (_byId.GetValueOrDefault(id) is not { } record)
        {
            if (kind == MessageKind.Call && id == StateRecord.NoId)
            {
                _ = reader.ReadBool();
                _listener.Called(null, sender, ref reader);
            }
            return;
        }

        switch (kind)
        {
            case MessageKind.Despawn:
                Remove(record);
                _listener.Disappeared(record);
                break;
            case MessageKind.Text:
                var text = reader.ReadCount(record.Texts.Length - 1);
                record.Texts[text] = StateRecord.Cut(reader.ReadText());
                _listener.TextChanged(record, text);
                break;
            case MessageKind.Call:
                var isForAll = reader.ReadBool();
                if (!isForAll && record.Authority == 0 && _laidDown.Contains(record))
                    _putOff.Add((record, sender, reader.Rest.ToArray()));
                else
                    _listener.Called(record, sender, ref reader);
                break;
            case MessageKind.Authority:
                TakeOver(record, ref reader);
                break;
        }
    }

    private void ReceiveOfSession(MessageKind kind, ref WireReader reader)
    {
        switch (kind)
        {
            case MessageKind.Listing:
                _listener.SessionsListed(ReadListing(ref reader));
                break;
            case MessageKind.Welcome:
                ReadWelcome(ref reader);
                break;
            case MessageKind.Ready:
                _listener.Entered();
                break;
            case MessageKind.Refused:
                _listener.Refused((EndReason)reader.ReadByte());
                break;
            case MessageKind.PlayerJoined:
                var newcomer = reader.ReadByte();
                _players.Add(newcomer);
                _cards[newcomer] = reader.ReadText();
                _listener.PlayerJoined(newcomer);
                break;
            case MessageKind.PlayerLeft:
                var gone = reader.ReadByte();
                _players.Remove(gone);
                _listener.PlayerLeft(gone);
                break;
            case MessageKind.Master:
                Master = reader.ReadByte();
                break;
            case MessageKind.Back:
                TakeUp();
                break;
            case MessageKind.Room:
                (IsOpen, IsVisible) = (reader.ReadBool(), reader.ReadBool());
                break;
            case MessageKind.Scene:
                Scene = reader.ReadInt();
                _goneOfScene.Clear();
                _listener.SceneChanged();
                break;
        }
    }

    private static List<SessionEntry> ReadListing(ref WireReader reader)
    {
        var sessions = new List<SessionEntry>();
        while (!reader.IsAtEnd)
            sessions.Add(SessionEntry.Read(ref reader));
        return sessions;
    }

    private void ReadWelcome(ref WireReader reader)
    {
        Player = reader.ReadByte();
        _visit = reader.ReadUInt();
        Name = reader.ReadText();
        Token = reader.Take(SessionHall.TokenLength).ToArray();
        MostPlayers = reader.ReadByte();
        (IsOpen, IsVisible) = (reader.ReadBool(), reader.ReadBool());
        Scene = reader.ReadInt();
        Master = reader.ReadByte();
        _clock.Set(reader.ReadTick());
        _players.Clear();
        for (var left = reader.ReadByte(); left > 0; left--)
        {
            var player = reader.ReadByte();
            _players.Add(player);
            _cards[player] = reader.ReadText();
        }
    }

    private void Show(StateRecord record)
    {
        // An object that the scene has brought along here may have changed in other games meanwhile.
        if (_byId.GetValueOrDefault(record.Id) is { } known)
            Remove(known);
        Add(record);
        _link.Know(record, _version);
        _listener.Appeared(record);
    }

    private void TakeOver(StateRecord record, ref WireReader reader)
    {
        var before = record.Authority;
        var words = (uint[])record.Words.Clone();
        var heir = reader.ReadByte();
        (record.Steerer, record.IsHeld) = (reader.ReadByte(), reader.ReadBool());
        record.ReadState(ref reader);
        record.ForgetChanges();
        for (var word = 0; word < words.Length; word++)
            if (words[word] != record.Words[word])
                Mark(record, word);
        // All changes were decided elsewhere, even if this game decides from now on.
        record.Authority = 0;
        TellChanges();
        record.Authority = before;
        Pass(record, heir);
    }

    private void RememberGone(uint id)
    {
        if (StateRecord.IsIdOfScene(id))
            _goneOfScene.Add(id);
    }

    private void Mark(StateRecord record, int word)
    {
        if (record.Changed.Count == 0)
            _changed.Add(record);
        record.Changed.Add(word);
    }

    private void TellChanges()
    {
        foreach (var record in _changed)
        {
            _listener.Changed(record, record.Changed);
            record.Changed.Clear();
        }
        _changed.Clear();
    }

    private void Add(StateRecord record)
    {
        _byId.Add(record.Id, record);
        _records.Insert(_records.FindLastIndex(other => other.Id < record.Id) + 1, record);
    }

    private bool Remove(StateRecord record) => _records.Remove(record) && _byId.Remove(record.Id);

    private WireWriter Begin(MessageKind kind) => _writer.Begin(kind);

    private void Send()
    {
        if (IsCutOff)
            return;
        _link.MessagesSent++;
        if (_network.Connection is { } connection && _early.Count == 0)
            connection.Send(_writer.Written, isReliable: true);
        else
            _early.Add(_writer.Written.ToArray());
    }
}
