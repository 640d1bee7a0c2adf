namespace Sessions;

/// <summary>
/// One session on the server: its players and the newest state of all they share. So it can bring in players who come
/// late, and pass things on when a player falls silent, without asking any game.
/// </summary>
internal sealed class Room(string name, SessionRequest request) : IStateReceiver
{
    private const int MostRecords = 4000;

    /// <summary>
    /// The words of all objects together. This is many times what a match has, and little enough for a server full of
    /// vandals.
    /// </summary>
    private const int MostWords = 100_000;

    /// <summary>The most stays in a session that comes from another server. An id has room for twice as many.</summary>
    private const int MostVisits = 2000;

    private readonly List<Visitor> _players = [];
    private readonly List<Departed> _departed = [];
    private readonly Dictionary<uint, StateRecord> _byId = [];
    private readonly List<StateRecord> _records = [];
    private readonly HashSet<uint> _goneOfScene = [];
    private readonly WireWriter _writer = new();
    private uint _visits;
    private int _words;
    private int _version = 1;
    private int _tick;

    /// <summary>Ticks that the session is older than its server.</summary>
    private int _age;
    private Visitor _sender = null!;

    public string Name => name;
    public string Lobby => request.Lobby;
    public IReadOnlyDictionary<string, object> Properties => request.Properties;
    public IReadOnlyList<Visitor> Players => _players;
    public bool IsOpen { get; private set; } = true;
    public bool IsVisible { get; private set; } = true;
    public byte Master { get; private set; }
    public int Scene { get; private set; }

    /// <summary>Bytes of all messages to its players so far, without the state that is sent in each tick.</summary>
    public long Told { get; set; }

    /// <summary>True if no player is left, and none may come back.</summary>
    public bool IsDeserted => _players.Count == 0 && _departed.Count == 0;

    public bool IsFull => _players.Count + _departed.Count >= request.MostPlayers;

    public SessionEntry Entry => new(name, IsOpen && !IsFull, _players.Count, request.MostPlayers, request.Properties);

    public bool Fits(SessionRequest wanted) =>
        Lobby == wanted.Lobby
        && IsOpen
        && IsVisible
        && !IsFull
        && SessionProperties.Match(wanted.Properties, request.Properties);

    /// <summary>Whether a player with this token may come back. His old connection may still look alive.</summary>
    public bool Knows(byte[] token) => _departed.Exists(one => one.Has(token)) || FindGhost(token) is not null;

    public Visitor? FindGhost(byte[] token) => _players.Find(player => player.Token.AsSpan().SequenceEqual(token));

    /// <summary>
    /// Goes on with a session whose server was lost, as one of its games knew it. All its players may come back.
    /// </summary>
    /// <param name="patience">Ticks in which they may do so.</param>
    public void Resume(ReadOnlySpan<byte> snapshot, int tick, int patience)
    {
        var reader = new WireReader(snapshot);
        _tick = reader.ReadTick();
        _age = _tick - tick;
        (Scene, IsOpen, IsVisible) = (reader.ReadInt(), reader.ReadBool(), false);
        for (var left = reader.ReadByte(); left > 0; left--)
            Expect(reader.ReadByte());
        for (var left = reader.ReadCount(MostRecords); left > 0; left--)
            _goneOfScene.Add(reader.ReadUInt());
        for (var left = reader.ReadCount(MostRecords); left > 0; left--)
        {
            var record = StateRecord.ReadBirth(ref reader);
            if (record.OnLeave == LeaveRule.Despawn || _byId.ContainsKey(record.Id))
                continue;
            if (record is { OnLeave: LeaveRule.Hold, IsHeld: false })
                (record.IsHeld, record.Steerer) = (true, record.Authority);
            // The player of this object may have been away before.
            if (record.IsHeld)
                Expect(record.Steerer);
            _visits = Math.Max(_visits, record.Visit);
            Add(record, knownTo: null);
        }
        // Each waiting player needs a number and a place here.
        if (_departed.Count > SessionHall.MostPlayers || _departed.Exists(static one => one.Number == 0))
            throw new WireException("players that no session has");
        if (_visits > MostVisits)
            throw new WireException("things of somebody who was never here");

        void Expect(byte player)
        {
            if (!_departed.Exists(one => one.Number == player))
                _departed.Add(new(player, null, tick + patience));
        }
    }

    /// <summary>Stops waiting for players who have left.</summary>
    public void GiveUp() => _departed.Clear();

    public void Enter(Visitor visitor, byte[] token, int tick)
    {
        _tick = tick + _age;
        var before = _departed.Find(one => one.Has(token));
        _departed.Remove(before);
        visitor.Room = this;
        visitor.Visit = ++_visits;
        visitor.LastHeard = _tick;
        visitor.Number = before.Number == 0 ? FreeNumber() : before.Number;
        visitor.Token = before.Token ?? SessionHall.NewToken(visitor.Number);
        visitor.TakePlace(FreePlace());
        _players.Add(visitor);
        if (Master == 0)
            TakeOverAll(visitor);
        Welcome(visitor);

        var own = FindWaiting(visitor.Number);
        foreach (var record in own)
            (record.Authority, record.IsHeld) = (visitor.Number, false);
        foreach (var record in _records)
            Show(record, visitor);
        _writer.Begin(MessageKind.PlayerJoined).Put(visitor.Number);
        _writer.Put(visitor.Card);
        Tell(_writer.Written, but: visitor);
        Grant(own, but: visitor);
        // What the player's game sends about these objects counts once it knows that it decides over them.
        foreach (var record in _records.Where(record => record.Authority == visitor.Number))
            record.GrantedAt = visitor.Link.MessagesSent;
        visitor.Send(_writer.Begin(MessageKind.Ready));
    }

    /// <param name="patience">Ticks in which the player may come back; 0 for never.</param>
    public void Leave(Visitor visitor, int patience)
    {
        _players.Remove(visitor);
        visitor.Room = null;
        if (_players.Count == 0)
            Master = 0;
        Tell(_writer.Begin(MessageKind.PlayerLeft), visitor.Number);
        if (Master == visitor.Number)
            ChangeMaster();

        var passedOn = new List<StateRecord>();
        foreach (var record in _records.FindAll(record => record.Authority == visitor.Number))
        {
            if (record.OnLeave == LeaveRule.Despawn)
            {
                Remove(record);
                continue;
            }
            // The player may also have kept a character that waits for another one. That one keeps its owner.
            if (record is { OnLeave: LeaveRule.Hold, IsHeld: false })
                (record.IsHeld, record.Steerer) = (true, visitor.Number);
            record.Authority = Master;
            passedOn.Add(record);
        }
        Grant(passedOn);
        // A player who has nothing here has no reason to come back, and his place is free.
        if (patience > 0 && FindWaiting(visitor.Number).Count > 0)
            _departed.Add(new(visitor.Number, visitor.Token, _tick - _age + patience));
        else
            Forget(visitor.Number);
    }

    public void Advance(int tick)
    {
        // Time stands still while all games are away, or behind minimised windows. Otherwise everything that is due
        // meanwhile would come at once.
        if (_players.TrueForAll(player => _tick - player.LastHeard > SessionHall.LongestHush))
            _age = _tick - tick;
        _tick = tick + _age;
        foreach (var player in _players)
            player.Link.Send(player.Connection, _records, player.Number, isOwner: false, _version, _tick);
        _version++;
        foreach (var player in _players)
            Watch(player);
        foreach (var late in _departed.FindAll(one => tick > one.Until))
        {
            _departed.Remove(late);
            Forget(late.Number);
        }
    }

    public void Receive(Visitor sender, MessageKind kind, ref WireReader reader, ReadOnlySpan<byte> message)
    {
        _sender = sender;
        switch (kind)
        {
            case MessageKind.State:
                var answers = sender.Link.Answers;
                sender.Link.Receive(ref reader, this, out _);
                // A player whose game hears nothing decides nothing that belongs to all, however well he is heard
                // himself.
                if (sender.Link.Answers != answers)
                    sender.LastHeard = _tick;
                break;
            case MessageKind.Text:
                ReceiveText(ref reader, message);
                break;
            case MessageKind.Call:
                PassCall(ref reader, message);
                break;
            case MessageKind.Spawn:
                AddSpawned(StateRecord.ReadBirth(ref reader));
                break;
            case MessageKind.Despawn:
                var id = reader.ReadUInt();
                if (FindOwn(id) is { } gone)
                    Remove(gone, but: sender);
                // Over a dead line the game still took the object for its own, but others have gone on with it. So it
                // is shown to it again.
                else if (_byId.GetValueOrDefault(id) is { IsOfScene: false } common)
                    Show(common, sender);
                break;
            case MessageKind.TakeAuthority:
                if (_byId.GetValueOrDefault(reader.ReadUInt()) is { } wanted && MayTake(wanted))
                    Give(wanted, sender.Number);
                break;
            case MessageKind.SceneObjects:
                AddSceneObjects(ref reader);
                break;
            case MessageKind.Room when sender.Number == Master:
                (IsOpen, IsVisible) = (reader.ReadBool(), reader.ReadBool());
                Tell(message, but: sender);
                break;
            case MessageKind.Scene when sender.Number == Master:
                ChangeScene(reader.ReadInt());
                break;
            case MessageKind.Back:
                // This includes what the player has made in his last moment as master.
                if (sender.Number != Master)
                    HandOver(sender);
                sender.Send(_writer.Begin(MessageKind.Back));
                break;
        }
    }

    StateRecord? IStateReceiver.Find(uint id) =>
        FindOwn(id) is { } record && _sender.Link.MessagesAnswered >= record.GrantedAt ? record : null;

    void IStateReceiver.Receive(StateRecord record, int word, uint value) => record.Change(word, value, _version);

    private StateRecord? FindOwn(uint id) =>
        _byId.GetValueOrDefault(id) is { } record && record.Authority == _sender.Number ? record : null;

    /// <summary>
    /// Whether the sender may take over the object. Characters belong to the player who steers them. Everything else
    /// may change hands.
    /// </summary>
    private bool MayTake(StateRecord record) =>
        !record.IsHeld
        && record.Authority != _sender.Number
        && (record.Steerer == 0 || record.Steerer == _sender.Number);

    private void Watch(Visitor player)
    {
        var silence = _tick - player.LastHeard;
        player.IsSilent = silence > SessionHall.Patience;
        // This is tried again and again, because at first there may be no other player.
        if (player.IsSilent && silence % SessionHall.Patience == 1)
            PassOn(player);
    }

    /// <summary>Passes on what belongs to all. The player keeps his place and his character.</summary>
    private void PassOn(Visitor silent)
    {
        if (_players.TrueForAll(player => player.IsSilent))
            return;
        if (Master == silent.Number)
            ChangeMaster();
        HandOver(silent);
    }

    /// <summary>Gives the master all that belongs to all players.</summary>
    private void HandOver(Visitor player)
    {
        var common = _records.FindAll(record =>
            record.Authority == player.Number && record.OnLeave == LeaveRule.ToMaster
        );
        foreach (var record in common)
            record.Authority = Master;
        Grant(common);
    }

    /// <summary>Gives everything to a player who finds nobody else here.</summary>
    private void TakeOverAll(Visitor visitor)
    {
        Master = visitor.Number;
        foreach (var record in _records)
            record.Authority = Master;
    }

    /// <summary>Makes the player master who has been here longest, of those who can be heard.</summary>
    private void ChangeMaster()
    {
        Master = (_players.Find(player => !player.IsSilent) ?? _players[0]).Number;
        Tell(_writer.Begin(MessageKind.Master), Master);
    }

    private void Welcome(Visitor visitor)
    {
        var message = _writer.Begin(MessageKind.Welcome);
        message.Put(visitor.Number);
        message.Put(visitor.Visit);
        message.Put(name);
        message.Put(visitor.Token);
        message.Put((byte)request.MostPlayers);
        message.Put(IsOpen);
        message.Put(IsVisible);
        message.Put(Scene);
        message.Put(Master);
        message.Put(_tick);
        message.Put((byte)_players.Count);
        foreach (var player in _players)
        {
            message.Put(player.Number);
            message.Put(player.Card);
        }
        visitor.Send(message);
    }

    private void AddSpawned(StateRecord record)
    {
        if (record.Visit != _sender.Visit || record.IsOfScene)
            throw new WireException("an id of somebody else");
        if (_byId.ContainsKey(record.Id))
            throw new WireException("an object that is there already");
        if (record.Steerer != 0 && record.Steerer != _sender.Number)
            throw new WireException("a character of somebody else");
        (record.Authority, record.IsHeld) = (_sender.Number, false);
        Add(record, knownTo: _sender);
    }

    /// <summary>
    /// Adds the objects of a scene. All games have the same ones there: the first game that has loaded the scene tells
    /// of them.
    /// </summary>
    private void AddSceneObjects(ref WireReader reader)
    {
        var scene = reader.ReadInt();
        for (var left = reader.ReadCount(MostRecords); left > 0; left--)
        {
            var record = StateRecord.ReadBirth(ref reader);
            if (scene != Scene || !record.IsIn(scene))
                continue;
            if (_goneOfScene.Contains(record.Id))
                _sender.Send(WriteDespawn(record));
            else if (!_byId.ContainsKey(record.Id))
            {
                (record.Authority, record.Steerer, record.IsHeld) = (Master, 0, false);
                record.OnLeave = LeaveRule.ToMaster;
                Add(record, knownTo: null);
            }
        }
    }

    private void Add(StateRecord record, Visitor? knownTo)
    {
        if (_records.Count >= MostRecords || _words + record.Size > MostWords)
            throw new WireException("too many objects");
        if (record.Id == StateRecord.NoId)
            throw new WireException("an object with the id of none");
        _words += record.Size;
        _byId.Add(record.Id, record);
        var place = _records.FindLastIndex(other => other.Id < record.Id) + 1;
        _records.Insert(place, record);
        foreach (var player in _players)
        {
            if (player == knownTo)
                player.Link.Know(record, _version);
            else
                Show(record, player);
        }
    }

    private void Show(StateRecord record, Visitor player)
    {
        record.WriteBirth(_writer.Begin(MessageKind.Spawn));
        player.Send(_writer);
        player.Link.Know(record, _version);
    }

    private void Remove(StateRecord record, Visitor? but = null)
    {
        _words -= record.Size;
        _byId.Remove(record.Id);
        _records.Remove(record);
        if (record.IsOfScene)
            _goneOfScene.Add(record.Id);
        Tell(WriteDespawn(record).Written, but);
    }

    private WireWriter WriteDespawn(StateRecord record)
    {
        _writer.Begin(MessageKind.Despawn).Put(record.Id);
        return _writer;
    }

    private void Give(StateRecord record, byte player)
    {
        record.Authority = player;
        Grant([record]);
    }

    /// <summary>
    /// Tells all games who decides over these objects from now on, with their newest state. The new game goes on from
    /// exactly there.
    /// </summary>
    private void Grant(List<StateRecord> records, Visitor? but = null)
    {
        foreach (var record in records)
        {
            var message = _writer.Begin(MessageKind.Authority);
            message.Put(record.Id);
            message.Put(record.Authority);
            message.Put(record.Steerer);
            message.Put(record.IsHeld);
            record.WriteState(message);
            Tell(message.Written, but);
            foreach (var player in _players)
            {
                if (player == but)
                    continue;
                player.Link.Know(record, _version);
                if (player.Number == record.Authority)
                    record.GrantedAt = player.Link.MessagesSent;
            }
        }
    }

    private void ReceiveText(ref WireReader reader, ReadOnlySpan<byte> message)
    {
        if (FindOwn(reader.ReadUInt()) is not { } record)
            return;
        record.Texts[reader.ReadCount(record.Texts.Length - 1)] = StateRecord.Cut(reader.ReadText());
        Tell(message, but: _sender);
    }

    /// <summary>Passes a call on with its real sender. The other games judge whether that player may.</summary>
    private void PassCall(ref WireReader reader, ReadOnlySpan<byte> message)
    {
        var id = reader.ReadUInt();
        var record = _byId.GetValueOrDefault(id);
        if (record is null && id != StateRecord.NoId)
            return;
        var decides = record?.Authority ?? Master;
        var isForAll = reader.ReadBool();
        _writer.Begin(MessageKind.Call);
        _writer.Put(_sender.Number);
        _writer.Put(message[1..]);
        foreach (var player in _players)
            if (player != _sender && (isForAll || player.Number == decides))
                player.Send(_writer);
    }

    private void ChangeScene(int scene)
    {
        if (scene == Scene)
            return;
        Scene = scene;
        _goneOfScene.Clear();
        foreach (var record in _records.FindAll(record => record.IsOfScene))
            Remove(record);
        _goneOfScene.Clear();
        _writer.Begin(MessageKind.Scene).Put(scene);
        Tell(_writer.Written);
    }

    private void Forget(byte number)
    {
        foreach (var record in FindWaiting(number))
            Remove(record);
    }

    private List<StateRecord> FindWaiting(byte number) =>
        _records.FindAll(record => record.IsHeld && record.Steerer == number);

    private void Tell(WireWriter message, byte player, Visitor? but = null)
    {
        message.Put(player);
        Tell(message.Written, but);
    }

    private void Tell(ReadOnlySpan<byte> message, Visitor? but = null)
    {
        foreach (var player in _players)
            if (player != but)
                player.Send(message);
    }

    private byte FreeNumber()
    {
        byte number = 1;
        while (_players.Exists(player => player.Number == number) || _departed.Exists(one => one.Number == number))
            number++;
        return number;
    }

    private int FreePlace()
    {
        var place = 0;
        while (_players.Exists(player => player.Place == place))
            place++;
        return place;
    }

    /// <param name="Token">
    /// The token; null for players who left when another server had the session. Any token will do for their number.
    /// </param>
    private readonly record struct Departed(byte Number, byte[]? Token, int Until)
    {
        public bool Has(byte[] token) =>
            Token is null
                ? token.Length == SessionHall.TokenLength && token[^1] == Number
                : token.AsSpan().SequenceEqual(Token);
    }
}
