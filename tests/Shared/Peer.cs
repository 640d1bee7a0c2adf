using System.Diagnostics;
using System.Net;
using Sessions;

namespace Engine.Tests;

/// <summary>
/// A program that takes part in sessions without being a game. It shares words and texts, and writes down what it
/// hears.
/// </summary>
internal sealed class Peer : ISessionListener, IDisposable
{
    private readonly IGameLink _link;

    /// <summary>Measures the time for a real server, which goes by real time; null if a step is a tick.</summary>
    private readonly Stopwatch? _time;
    private int _tick;

    public Peer(IGameLink link) => (_link, Session) = (link, new SessionClient(link, this));

    public Peer(int port)
        : this(new UdpLink(new IPEndPoint(IPAddress.Loopback, port))) => _time = Stopwatch.StartNew();

    public SessionClient Session { get; }
    public bool IsIn { get; private set; }
    public EndReason? End { get; private set; }
    public IReadOnlyList<SessionEntry> Listed { get; private set; } = [];
    public List<string> Calls { get; } = [];

    public bool HasConnection => _link.Connection is not null;

    public IConnection Connection => _link.Connection!;

    /// <summary>Whether it expects messages that make no sense.</summary>
    public bool HearsLies { get; init; }

    /// <summary>Everything that it knows about its own objects and those of others, as one text.</summary>
    public string State =>
        string.Join(
            '\n',
            Session.Records.Select(record =>
                $"{record.Id:x} {record.Authority} {string.Join(',', record.Words)} {string.Join(',', record.Texts)}"
            )
        );

    public void Step()
    {
        Session.Receive();
        Session.Advance(_time?.Elapsed.TotalSeconds ?? 1.0 / SessionHall.TicksPerSecond);
        _time?.Restart();
        Session.SendState(++_tick);
        _link.Flush();
    }

    public StateRecord Share(LeaveRule onLeave = LeaveRule.ToMaster, int words = 4)
    {
        var record = Session.Create(words, texts: 1);
        record.OnLeave = onLeave;
        Session.Announce(record);
        return record;
    }

    public void Dispose() => _link.Dispose();

    void ISessionListener.PlayerJoined(byte player) { }

    void ISessionListener.PlayerLeft(byte player) { }

    void ISessionListener.SceneChanged() { }

    void ISessionListener.SessionsListed(IReadOnlyList<SessionEntry> sessions) => Listed = sessions;

    void ISessionListener.Entered() => IsIn = true;

    void ISessionListener.Refused(EndReason reason) => End = reason;

    void ISessionListener.Ended(EndReason reason) => End = reason;

    void ISessionListener.Appeared(StateRecord record) { }

    void ISessionListener.Disappeared(StateRecord record) { }

    void ISessionListener.Changed(StateRecord record, IReadOnlyList<int> words) { }

    void ISessionListener.TextChanged(StateRecord record, int text) { }

    void ISessionListener.Passed(StateRecord record, byte before) { }

    void ISessionListener.Called(StateRecord? record, byte sender, ref WireReader call) =>
        Calls.Add(record is null ? $"{sender} to all" : $"{sender}: {call.ReadText()}");

    void ISessionListener.Failed(Exception error)
    {
        if (!HearsLies)
            throw error;
    }
}
