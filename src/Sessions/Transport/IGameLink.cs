namespace Sessions;

public delegate void MessageHandler(ReadOnlySpan<byte> message);

/// <summary>How a game reaches its server.</summary>
public interface IGameLink : IDisposable
{
    /// <summary>The connection; null until the server has answered.</summary>
    IConnection? Connection { get; }

    /// <summary>Why it can't be used any more; null while it can.</summary>
    EndReason? Failure { get; }

    /// <summary>The number of bytes, with all that the network adds.</summary>
    long BytesReceived { get; }

    /// <inheritdoc cref="BytesReceived"/>
    long BytesSent { get; }

    /// <summary>Passes on what has arrived since the last call.</summary>
    void Receive(MessageHandler handle);

    /// <summary>Sends waiting messages at once.</summary>
    void Flush();
}
