using LiteNetLib;

namespace Sessions;

/// <summary>One other program in the network.</summary>
internal sealed class UdpPeer : IConnection
{
    private const float Millisecond = .001f;

    /// <summary>
    /// Messages. An honest game has fewer waiting, even in the ten seconds of silence after which it is given up.
    /// </summary>
    private const int MostWaiting = 15_000;

    private readonly NetPeer _peer;

    /// <summary>Until the new address of the other is taken over, the peer forgets whatever it is given.</summary>
    private readonly Queue<byte[]> _held = new();

    public UdpPeer(NetPeer peer)
    {
        _peer = peer;
        // What got lost is sent again soon: calls and births must not come late.
        peer.ResendFixedDelay = 10;
        peer.ResendRttMultiplier = 1.1f;
    }

    /// <summary>Of the line, for a server: see <see cref="LineSeal"/>.</summary>
    public ulong? Seal { get; init; }

    public int LongestPacket => _peer.GetMaxSinglePacketSize(DeliveryMethod.Unreliable);

    /// <summary>Milliseconds since it was heard last.</summary>
    public float Silence => _peer.TimeSinceLastPacket;

    public float RoundTrip => _peer.RoundTripTime * Millisecond;

    public void Send(ReadOnlySpan<byte> message, bool isReliable)
    {
        // Whoever answers, but never takes what he is sent, would fill the memory.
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
