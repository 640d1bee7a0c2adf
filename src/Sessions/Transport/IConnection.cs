namespace Sessions;

/// <summary>Carries messages to one other side, whatever lies between.</summary>
public interface IConnection
{
    /// <summary>Of a message that may get lost.</summary>
    int LongestPacket { get; }

    /// <summary>Seconds from here to the other side and back.</summary>
    float RoundTrip { get; }

    /// <param name="isReliable">Arrives for certain, and in order with the others of its kind.</param>
    void Send(ReadOnlySpan<byte> message, bool isReliable);

    void Close();
}
