namespace Sessions;

public delegate void MessageHandler(ReadOnlySpan<byte> message);

/// <summary>How a game reaches its server.</summary>
public interface IGameLink : IDisposable
{
    /// <summary>Null until the server has answered.</summary>
    IConnection? Connection { get; }

    /// <summary>Why it can be used no longer; null while it can.</summary>
    EndReason? Failure { get; }

    /// <summary>With all that the network adds.</summary>
    long BytesReceived { get; }

    /// <inheritdoc cref="BytesReceived"/>
    long BytesSent { get; }

    /// <summary>Hands over what has arrived since.</summary>
    void Receive(MessageHandler handle);

    /// <summary>Sends what waits, at once.</summary>
    void Flush();
}
