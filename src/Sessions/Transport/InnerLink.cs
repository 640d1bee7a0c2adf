/*
 * Joins a game to a hall in the same process. What the game sends goes straight into the hall's
 * Receive, while what the hall sends waits in a queue until the game calls Receive. The two ends
 * share that queue and Failure without a lock.
 */
namespace Sessions;

/// <summary>Leads to a hall in the same program: a match without any network.</summary>
public sealed class InnerLink : IGameLink, IConnection
{
    private readonly SessionHall _hall;
    private readonly Queue<byte[]> _arrived = new();

    public InnerLink(SessionHall hall)
    {
        _hall = hall;
        // The HallSide constructor sets Other before Connect runs, so the hall can already send
        // during Connect.
        hall.Connect(new HallSide(this));
    }

    public IConnection Connection => this;
    public EndReason? Failure { get; private set; }
    public int LongestPacket => 1000;
    public float RoundTrip => 0;

    public long BytesReceived { get; private set; }
    public long BytesSent { get; private set; }

    private HallSide? Other { get; set; }

    public void Send(ReadOnlySpan<byte> message, bool isReliable)
    {
        BytesSent += message.Length;
        _hall.Receive(Other!, message);
    }

    public void Receive(MessageHandler handle)
    {
        // A reply that the hall queues while a message is being handled is taken in this same
        // call.
        while (_arrived.TryDequeue(out var message))
        {
            BytesReceived += message.Length;
            handle(message);
        }
    }

    public void Flush() { }

    public void Close() => Dispose();

    public void Dispose()
    {
        Failure = EndReason.Ok;
        _hall.Disconnect(Other!);
    }

    /// <summary>The same connection as the hall sees it.</summary>
    private sealed class HallSide : IConnection
    {
        private readonly InnerLink _game;

        public HallSide(InnerLink game) => (_game, game.Other) = (game, this);

        public int LongestPacket => _game.LongestPacket;
        public float RoundTrip => 0;

        /// <summary>
        /// Copied because the span ends with this call, but the message waits. Nothing gets lost
        /// here, so isReliable changes nothing.
        /// </summary>
        public void Send(ReadOnlySpan<byte> message, bool isReliable) => _game._arrived.Enqueue(message.ToArray());

        /// <summary>
        /// Messages already queued can still be received afterwards.
        /// </summary>
        public void Close() => _game.Failure = EndReason.Dismissed;
    }
}
