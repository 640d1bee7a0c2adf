namespace Sessions.Tests;

/// <summary>A way to a server that can break down.</summary>
internal sealed class CutLink(SessionHall hall) : IGameLink
{
    private readonly InnerLink _whole = new(hall);

    public bool IsCut { get; set; }

    public IConnection Connection => _whole;
    public EndReason? Failure => IsCut ? EndReason.TimedOut : _whole.Failure;
    public long BytesReceived => _whole.BytesReceived;
    public long BytesSent => _whole.BytesSent;

    public void Receive(MessageHandler handle)
    {
        if (!IsCut)
            _whole.Receive(handle);
    }

    public void Flush() => _whole.Flush();

    public void Dispose() => _whole.Dispose();
}
