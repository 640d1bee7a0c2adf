using LiteNetLib;

namespace Sessions;

/// <summary>One other program in the network.</summary>
internal sealed class UdpPeer : IConnection
{
    private const float Millisecond = .001f;

    private readonly NetPeer _peer;

    public UdpPeer(NetPeer peer)
    {
        _peer = peer;
        // What got lost is sent again soon: calls and births must not come late.
        peer.ResendFixedDelay = 10;
        peer.ResendRttMultiplier = 1.1f;
    }

    public int LongestPacket => _peer.GetMaxSinglePacketSize(DeliveryMethod.Unreliable);

    /// <summary>Milliseconds since it was heard last.</summary>
    public float Silence => _peer.TimeSinceLastPacket;

    public float RoundTrip => _peer.RoundTripTime * Millisecond;

    public void Send(ReadOnlySpan<byte> message, bool isReliable) =>
        _peer.Send(message, isReliable ? DeliveryMethod.ReliableOrdered : DeliveryMethod.Unreliable);

    public void Close() => _peer.Disconnect();
}
