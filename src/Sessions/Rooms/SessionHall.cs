using System.Security.Cryptography;

namespace Sessions;

/// <summary>
/// All sessions of one server: the lobbies in which games look for one, and the rooms in which they play. Its owner
/// brings the messages and lets it advance 30 times a second.
/// </summary>
public sealed class SessionHall
{
    public const int MostPlayers = 8;
    public const int TicksPerSecond = 30;

    /// <summary>Ticks of silence after which others take over what a player has to decide.</summary>
    internal const int Patience = (int)(SecondsOfPatience * TicksPerSecond);
    internal const float SecondsOfPatience = 1;

    /// <summary>
    /// Ticks without a message from any game after which time stands still. Dead lines are given up by then.
    /// </summary>
    internal const int LongestHush = 10 * TicksPerSecond;

    internal const int TokenLength = 16;

    /// <summary>Ticks after which a silent connection is closed. A game that loads a place may need long.</summary>
    private const int LongestSilence = 60 * TicksPerSecond;

    /// <summary>The most sessions without players to which some may still come back.</summary>
    private const int MostWaiting = 100;

    /// <summary>Bytes of a listing after which no further session is added.</summary>
    private const int LongestListing = 25_000;

    private readonly Dictionary<IConnection, Visitor> _visitors = [];
    private readonly List<Room> _rooms = [];

    /// <summary>The lobbies with a waiting player who hasn't been told yet.</summary>
    private readonly HashSet<string> _changedLobbies = [];
    private readonly WireWriter _writer = new();
    private int _tick = 1;
    private int _names;

    /// <summary>Seconds for which a lost player may still come back.</summary>
    public float SecondsToReturn { get; set; } = 60;

    public int Visitors => _visitors.Count;
    public int Sessions => _rooms.Count;

    public event Action<string>? Noted;

    public void Connect(IConnection connection) => _visitors[connection] = new Visitor(connection) { LastWord = _tick };

    public void Disconnect(IConnection connection)
    {
        if (_visitors.Remove(connection, out var visitor))
            Leave(visitor, mayReturn: true);
    }

    /// <summary>Reads a message. A player who sends nonsense, or too much, is removed.</summary>
    public void Receive(IConnection connection, ReadOnlySpan<byte> message)
    {
        if (!_visitors.TryGetValue(connection, out var visitor))
            return;

        try
        {
            visitor.LastWord = _tick;
            var told = visitor.Room?.Told;
            if (!visitor.Guard.Allows(message.Length, Now))
                throw new WireException("too much at once");
            Receive(visitor, message);
            if (told is { } before && !visitor.Echo.Allows((int)(visitor.Room!.Told - before), Now))
                throw new WireException("too much for the others");
        }
        // Whatever is wrong with one player's message, the matches of all others go on.
        catch (Exception error)
        {
            PutOut(visitor, error.Message, mayReturn: false);
        }
    }

    public void Advance()
    {
        _tick++;
        foreach (var silent in _visitors.Values.Where(one => _tick - one.LastWord > LongestSilence).ToArray())
            PutOut(silent, "nothing was heard", mayReturn: true);
        foreach (var room in _rooms)
            room.Advance(_tick);
        // The latest go first, so that a player who opens many can't crowd out the others.
        foreach (var room in _rooms.Where(static room => room.Players.Count == 0).Skip(MostWaiting))
            room.GiveUp();
        if (_rooms.RemoveAll(room => room.IsDeserted) > 0)
            foreach (var visitor in _visitors.Values)
                NoteChange(visitor.Lobby);
        _changedLobbies.RemoveWhere(TellLobby);
    }

    /// <summary>
    /// Makes a token that can't be guessed. It ends with the player's number, by which another server may know him if
    /// this one is lost.
    /// </summary>
    internal static byte[] NewToken(byte player) => [.. RandomNumberGenerator.GetBytes(TokenLength - 1), player];

    private double Now => (double)_tick / TicksPerSecond;

    private void PutOut(Visitor visitor, string reason, bool mayReturn)
    {
        Noted?.Invoke($"{visitor.Room?.Name ?? "lobby"}: player {visitor.Number} is put out: {reason}");
        _visitors.Remove(visitor.Connection);
        Leave(visitor, mayReturn);
        visitor.Connection.Close();
    }

    private void Receive(Visitor visitor, ReadOnlySpan<byte> message)
    {
        var reader = new WireReader(message);
        var kind = (MessageKind)reader.ReadByte();
        if (kind != MessageKind.State)
            visitor.Link.MessagesSeen++;

        if (visitor.Room is { } room)
        {
            room.Receive(visitor, kind, ref reader, message);
            if (kind == MessageKind.Room)
                NoteChange(room.Lobby);
        }
        else if (kind == MessageKind.JoinLobby)
        {
            visitor.Lobby = reader.ReadText();
            NoteChange(visitor.Lobby);
        }
        else if (kind == MessageKind.Enter)
            Enter(visitor, SessionRequest.Read(ref reader));
    }

    private void Enter(Visitor visitor, SessionRequest request)
    {
        var room = Find(request) ?? Resume(request);
        var isBack = room?.Knows(request.Token) ?? false;
        if (request.Token.Length > 0 && !isBack)
        {
            Refuse(visitor, EndReason.NotFound);
            return;
        }
        if (room is { IsOpen: false } && !isBack)
        {
            Refuse(visitor, EndReason.Closed);
            return;
        }
        if (room is { IsFull: true } && !isBack)
        {
            Refuse(visitor, EndReason.Full);
            return;
        }
        if (room is not null && room.Lobby != request.Lobby)
        {
            Refuse(visitor, EndReason.IncompatibleConfiguration);
            return;
        }
        if (room is null)
            _rooms.Add(room = new Room(request.Name ?? NewName(), request));
        if (room.FindGhost(request.Token) is { } ghost)
        {
            _visitors.Remove(ghost.Connection);
            Leave(ghost, mayReturn: true);
            ghost.Connection.Close();
        }
        visitor.Card = request.Card;
        room.Enter(visitor, request.Token, _tick);
        Noted?.Invoke($"{room.Name}: player {visitor.Number} {(isBack ? "is back" : "has come")}");
        NoteChange(room.Lobby);
    }

    /// <returns>The session; null when there is nothing to go on with.</returns>
    private Room? Resume(SessionRequest request)
    {
        if (request is not { Name: { } name, Snapshot.Length: > 0 })
            return null;
        var room = new Room(name, request with { Snapshot = [] });
        room.Resume(request.Snapshot, _tick, TicksToReturn);
        _rooms.Add(room);
        return room;
    }

    private int TicksToReturn => (int)(SecondsToReturn * TicksPerSecond);

    private Room? Find(SessionRequest request)
    {
        if (request.Name is { } name)
            return _rooms.Find(room => room.Name == name);
        return request.IsMatchmaking ? _rooms.Find(room => room.Fits(request)) : null;
    }

    /// <summary>Makes a name that can't be guessed, so only players who were told it come in.</summary>
    private string NewName() => $"{++_names}-{Convert.ToHexString(RandomNumberGenerator.GetBytes(4))}";

    private void Refuse(Visitor visitor, EndReason reason)
    {
        _writer.Begin(MessageKind.Refused).Put((byte)reason);
        visitor.Send(_writer);
    }

    private void Leave(Visitor visitor, bool mayReturn)
    {
        if (visitor.Room is not { } room)
            return;
        room.Leave(visitor, mayReturn ? TicksToReturn : 0);
        Noted?.Invoke($"{room.Name}: player {visitor.Number} has gone, player {room.Master} is master");
        NoteChange(room.Lobby);
    }

    private void NoteChange(string? lobby)
    {
        if (lobby is not null)
            _changedLobbies.Add(lobby);
    }

    /// <returns>Whether all players who wait there have been told.</returns>
    private bool TellLobby(string lobby)
    {
        var waiting = _visitors.Values.Where(one => one.Lobby == lobby && one.Room is null).ToList();
        var ready = waiting.FindAll(one => one.NextListing <= _tick);
        if (ready.Count == 0)
            return waiting.Count == 0;
        _writer.Begin(MessageKind.Listing);
        foreach (var room in _rooms)
            if (
                room.Lobby.StartsWith(lobby, StringComparison.Ordinal)
                && room.IsVisible
                && _writer.Length < LongestListing
            )
                room.Entry.Write(_writer);
        foreach (var visitor in ready)
        {
            visitor.Send(_writer);
            visitor.NextListing = _tick + TicksPerSecond;
        }
        return ready.Count == waiting.Count;
    }
}
