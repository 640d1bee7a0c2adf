/*
 * Builds requests and session messages that keep to the right layout but carry false values at
 * random, so that they get past the plain reading of a message. Request writes what a game sends
 * to get in, Message what it sends afterwards. Both fill the same writer, so a result should be
 * sent before the next call. The lies come from Number and Often. Counts that steer a loop are
 * capped or cut to a byte before they are written, so the items behind them match.
 */
namespace Sessions.Tests;

/// <summary>
/// Writes messages that a game may send in a session, with a lie here and there. Each message can be read to its end,
/// so it gets farther than noise does.
/// </summary>
internal sealed class Liar(Random random)
{
    /// <summary>
    /// The values sit at borders, such as that of a byte and that of int.MaxValue, beyond which an
    /// unchecked cast to int turns negative. uint.MaxValue becomes -1, for instance.
    /// </summary>
    private static readonly uint[] Lies =
    [
        0,
        1,
        2,
        5,
        8,
        9,
        16,
        160,
        255,
        256,
        4000,
        1 << 20,
        int.MaxValue - 2 * SessionHall.TicksPerSecond,
        int.MaxValue,
        (uint)int.MaxValue + 1,
        uint.MaxValue,
    ];

    /// <summary>
    /// Despawn, TakeAuthority and Back have no case of their own in Message and carry just an id.
    /// Enter is left to Request.
    /// </summary>
    private static readonly MessageKind[] Kinds =
    [
        MessageKind.State,
        MessageKind.Spawn,
        MessageKind.Despawn,
        MessageKind.Text,
        MessageKind.Call,
        MessageKind.TakeAuthority,
        MessageKind.SceneObjects,
        MessageKind.Room,
        MessageKind.Scene,
        MessageKind.Back,
    ];

    private static readonly string[] Texts = ["", "coop", "lost", new('W', 1000), "漢字", "\0{0}<b>"];

    private readonly WireWriter _writer = new();

    public ReadOnlySpan<byte> Request(string name, byte[] token)
    {
        // A quarter of the names is null, and a quarter is one of twenty invented ones, so that
        // several visits can meet there. The mask keeps MostPlayers within a byte: the lie 4000
        // becomes 160.
        var request = new SessionRequest
        {
            Lobby = Often("coop"),
            Name = random.Next(4) switch
            {
                0 => null,
                1 => $"lost {random.Next(20)}",
                _ => Often(name),
            },
            IsMatchmaking = Flip(),
            MostPlayers = (int)Number(4) & byte.MaxValue,
            Card = Often("me"),
            Token = random.Next(3) switch
            {
                0 => [],
                1 => token,
                _ => [.. new byte[SessionHall.TokenLength - 1], (byte)Number(1)],
            },
            Properties = Enumerable
                .Range(0, random.Next(5))
                .ToDictionary(static i => $"{i}", i => Flip() ? (object)(int)Number(1) : Often("new")),
            Snapshot = random.Next(3) == 0 ? Snapshot() : [],
        };
        request.Write(_writer.Begin(MessageKind.Enter));
        return _writer.Written;
    }

    /// <summary>A message that is only allowed within a session.</summary>
    public ReadOnlySpan<byte> Message(SessionClient session)
    {
        var records = session.Records;
        // Falls back to 1 when the session knows no record, because an empty list has no entry to
        // pick.
        var id = records.Count > 0 ? records[random.Next(records.Count)].Id : 1;
        var kind = Kinds[random.Next(Kinds.Length)];
        _writer.Begin(kind);
        switch (kind)
        {
            case MessageKind.State:
                _writer.PutShort((int)Number((uint)random.Next(200)));
                _writer.PutShort((int)Number(0));
                _writer.PutBits(Number(uint.MaxValue));
                _writer.PutShort((int)Number(100));
                _writer.Put((int)Number(100));
                for (var left = random.Next(4); left > 0; left--)
                    PutChanges(id);
                break;
            case MessageKind.Spawn:
                PutBirth(_writer, session.Create(words: 0, texts: 0).Id);
                break;
            case MessageKind.Text:
                _writer.Put(Number(id));
                _writer.Put(Number(0));
                _writer.Put(Often("new"));
                break;
            case MessageKind.Call:
                _writer.Put(Number(id));
                _writer.Put(Flip());
                _writer.Put(Often("call"));
                break;
            case MessageKind.SceneObjects:
                _writer.Put(session.Scene);
                // Without the cap the lie uint.MaxValue would make the loop endless, as no uint
                // exceeds it.
                var count = Math.Min(Number(3), 5000);
                _writer.Put(count);
                for (var place = 1u; place <= count; place++)
                    PutBirth(_writer, StateRecord.IdInScene(session.Scene, (int)place));
                break;
            case MessageKind.Room:
                _writer.Put(Flip());
                _writer.Put(Flip());
                break;
            case MessageKind.Scene:
                _writer.Put((int)Number(1));
                break;
            default:
                _writer.Put(Number(id));
                break;
        }
        return _writer.Written;
    }

    private bool Flip() => random.Next(2) == 0;

    /// <summary>
    /// Next(15) gives 0 to 14 and a lie comes at 0, so about one value in fifteen is false.
    /// </summary>
    private uint Number(uint truth) => random.Next(15) > 0 ? truth : Lies[random.Next(Lies.Length)];

    private string Often(string truth) => random.Next(15) > 0 ? truth : Texts[random.Next(Texts.Length)];

    private byte[] Snapshot()
    {
        var writer = new WireWriter();
        writer.Put((int)Number(100));
        writer.Put((int)Number(1));
        writer.Put(Flip());
        var players = (byte)Number(2);
        writer.Put(players);
        for (; players > 0; players--)
            writer.Put((byte)Number(players));
        var gone = Math.Min(Number(1), 4000);
        writer.Put(gone);
        for (; gone > 0; gone--)
            writer.Put(Number(gone));
        var things = Math.Min(Number(3), 4000);
        writer.Put(things);
        for (; things > 0; things--)
            PutBirth(writer, Flip() ? things : StateRecord.IdOfSpawned(Number(1), things));
        return writer.Length <= SessionRequest.LargestSnapshot ? writer.Written.ToArray() : [];
    }

    /// <summary>
    /// Words and texts are capped at what a record may hold, while the id may be whatever lie comes
    /// up. The casts to byte cut as well: 256 becomes 0.
    /// </summary>
    private void PutBirth(WireWriter writer, uint id) =>
        new StateRecord(
            Number(id),
            (int)Math.Min(Number(3), StateRecord.MostWords),
            (int)Math.Min(Number(1), StateRecord.MostTexts)
        )
        {
            Authority = (byte)Number(1),
            Steerer = (byte)Number(0),
            OnLeave = (LeaveRule)random.Next(3),
            IsHeld = Flip(),
        }.WriteBirth(writer);

    private void PutChanges(uint id)
    {
        // For each started block of 64 words one mask with a single bit goes out, followed by one
        // value, so masks and values stay paired. Four words take one block, and its bit may well
        // point beyond the fourth.
        var words = Math.Min(Number(4), StateRecord.MostWords);
        _writer.Put(Number(id));
        _writer.Put(words);
        for (var first = 0; first < words; first += 64)
        {
            _writer.Put(1ul << random.Next(64));
            _writer.Put((int)Number(7));
        }
    }
}
