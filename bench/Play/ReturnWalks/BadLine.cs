using Sessions;

namespace Bench.Play;

/// <summary>
/// A game's way to a hall in the same program that is slow, loses packets, and can be cut. It counts time in steps of the games.
/// </summary>
internal sealed class BadLine : IGameLink, IConnection
{
    private readonly SessionHall _hall;
    private readonly HallSide _side;
    private readonly Mail _toHall;
    private readonly Mail _toGame;
    private int _now;

    public BadLine(SessionHall hall, int seed)
    {
        var luck = new Random(seed);
        (_hall, _toHall, _toGame) = (hall, new Mail(luck), new Mail(luck));
        hall.Connect(_side = new HallSide(this));
    }

    /// <summary>Nothing gets through. What must arrive waits until the line is whole again; one that was given up never is.</summary>
    public bool IsCut
    {
        get => field || Failure == EndReason.TimedOut;
        set;
    }

    public IConnection Connection => this;
    public EndReason? Failure { get; private set; }
    public int LongestPacket => 1000;
    public float RoundTrip => .13f;
    public long BytesReceived => 0;
    public long BytesSent => 0;

    /// <param name="now">The step that has come.</param>
    public void Advance(int now)
    {
        _now = now;
        if (!IsCut)
            _toHall.Deliver(now, message => _hall.Receive(_side, message));
    }

    public void Send(ReadOnlySpan<byte> message, bool isReliable)
    {
        if (isReliable || !IsCut)
            _toHall.Post(message, isReliable, _now);
    }

    public void Receive(MessageHandler handle)
    {
        if (!IsCut)
            _toGame.Deliver(_now, message => handle(message));
    }

    public void Flush() { }

    public void Close() => Dispose();

    /// <summary>The game has given up: it hears no more.</summary>
    public void Fail() => Failure = EndReason.TimedOut;

    /// <summary>The hall has given up.</summary>
    public void Forget() => _hall.Disconnect(_side);

    public void Dispose()
    {
        Failure ??= EndReason.Ok;
        if (!IsCut)
            Forget();
    }

    private sealed class HallSide(BadLine game) : IConnection
    {
        public int LongestPacket => game.LongestPacket;
        public float RoundTrip => game.RoundTrip;

        public void Send(ReadOnlySpan<byte> message, bool isReliable)
        {
            if (isReliable || !game.IsCut)
                game._toGame.Post(message, isReliable, game._now);
        }

        public void Close() => game.Failure ??= EndReason.Dismissed;
    }

    /// <summary>What is on its way in one direction.</summary>
    private sealed class Mail(Random luck)
    {
        private const int Delay = 2;
        private const int SecondTry = 5;
        private const float Loss = .05f;

        private readonly PriorityQueue<byte[], (int Due, int Number)> _messages = new();
        private int _lastReliable;
        private int _count;

        public void Post(ReadOnlySpan<byte> message, bool isReliable, int now)
        {
            var isLost = luck.NextSingle() < Loss;
            if (isLost && !isReliable)
                return;
            var due = now + Delay + luck.Next(2);
            // It is sent again, and keeps its place.
            if (isReliable)
                _lastReliable = due = Math.Max(_lastReliable, due + (isLost ? SecondTry : 0));
            _messages.Enqueue(message.ToArray(), (due, _count++));
        }

        public void Deliver(int now, Action<byte[]> take)
        {
            while (_messages.TryPeek(out _, out var when) && when.Due <= now)
                take(_messages.Dequeue());
        }
    }
}
