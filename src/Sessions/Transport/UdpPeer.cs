using LiteNetLib;

namespace Sessions;

/// <summary>One other program in the network.</summary>
internal sealed class UdpPeer : IConnection
{
    private const float Millisecond = .001f;

    /// <summary>
    /// The most messages that may wait. An honest game has fewer, even in the ten seconds of silence after which it is
    /// given up.
    /// </summary>
    private const int MostWaiting = 15_000;

    private readonly NetPeer _peer;

    /// <summary>
    /// Messages that wait while the new address of the other side is taken over. The peer would lose them.
    /// </summary>
    private readonly Queue<byte[]> _held = new();

    public UdpPeer(NetPeer peer)
    {
        _peer = peer;
        // Lost packets are sent again soon: calls and new objects must not come late.
        peer.ResendFixedDelay = 10;
        peer.ResendRttMultiplier = 1.1f;
    }

    /// <summary>The seal of the line, for a server: see <see cref="LineSeal"/>.</summary>
    public ulong? Seal { get; init; }

    public int LongestPacket => _peer.GetMaxSinglePacketSize(DeliveryMethod.Unreliable);

    /// <summary>Milliseconds since the last packet from the other side.</summary>
    public float Silence => _peer.TimeSinceLastPacket;

    public float RoundTrip => _peer.RoundTripTime * Millisecond;

    public void Send(ReadOnlySpan<byte> message, bool isReliable)
    {
        // A game that answers, but never takes what it is sent, would fill the memory.
        if (isReliable && _peer.GetPacketsCountInReliableQueue(ordered: true) > MostWaiting)
            Close();
        else if (_peer.ConnectionState == ConnectionState.EndPointChange)
        {
            if (isReliable)
                _held.Enqueue(message.ToArray());
        }
        else
        {
            while (_held.TryDequeue(out var held))
                _peer.Send(held, DeliveryMethod.ReliableOrdered);
            _peer.Send(message, isReliable ? DeliveryMethod.ReliableOrdered : DeliveryMethod.Unreliable);
        }
    }

    public void Close() => _peer.Disconnect();
}
