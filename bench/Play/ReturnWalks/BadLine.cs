using Sessions;

namespace Bench.Play;

/// <summary>
/// A slow connection between a game and a hall in the same program. It loses packets and can be cut. It counts time in
/// steps of the games.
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

    /// <summary>
    /// While this is true, nothing gets through. Reliable messages wait until the line is whole again. After one side
    /// has given up, it never is.
    /// </summary>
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

    /// <param name="now">The present step.</param>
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

    /// <summary>Ends the connection for the game, which hears nothing more.</summary>
    public void Fail() => Failure = EndReason.TimedOut;

    /// <summary>Ends the connection for the hall.</summary>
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

    /// <summary>The messages that are on their way in one direction.</summary>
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
            // A lost reliable message is sent again, and keeps its place in the order.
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
