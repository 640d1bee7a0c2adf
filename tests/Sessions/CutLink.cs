namespace Sessions.Tests;

/// <summary>A way to a server that can break down.</summary>
internal sealed class CutLink(SessionHall hall) : IGameLink, IConnection
{
    private readonly InnerLink _whole = new(hall);
    private readonly Queue<byte[]> _waiting = new();

    /// <summary>Whether the game has given the line up.</summary>
    public bool IsCut { get; set; }

    /// <summary>Whether nothing gets through. Reliable messages wait until the line works again.</summary>
    public bool IsDead
    {
        get;
        set
        {
            field = value;
            while (!value && _waiting.TryDequeue(out var message))
                _whole.Send(message, isReliable: true);
        }
    }

    /// <summary>Whether the game hears nothing, although it is heard.</summary>
    public bool IsDeaf { get; set; }

    public IConnection Connection => this;
    public EndReason? Failure => IsCut ? EndReason.TimedOut : _whole.Failure;
    public int LongestPacket => _whole.LongestPacket;
    public float RoundTrip => _whole.RoundTrip;
    public long BytesReceived => _whole.BytesReceived;
    public long BytesSent => _whole.BytesSent;

    public void Send(ReadOnlySpan<byte> message, bool isReliable)
    {
        if (!IsDead)
            _whole.Send(message, isReliable);
        else if (isReliable)
            _waiting.Enqueue(message.ToArray());
    }

    public void Receive(MessageHandler handle)
    {
        if (!IsCut && !IsDead && !IsDeaf)
            _whole.Receive(handle);
    }

    public void Flush() => _whole.Flush();

    public void Close() => _whole.Close();

    public void Dispose() => _whole.Dispose();
}
