namespace Sessions;

/// <summary>Carries messages to one other side, over any kind of line.</summary>
public interface IConnection
{
    /// <summary>The most bytes of a message that may get lost.</summary>
    int LongestPacket { get; }

    /// <summary>Seconds from here to the other side and back.</summary>
    float RoundTrip { get; }

    /// <param name="isReliable">
    /// True if the message arrives for certain, and in order with the others of its kind.
    /// </param>
    void Send(ReadOnlySpan<byte> message, bool isReliable);

    void Close();
}
