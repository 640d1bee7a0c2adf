namespace Sessions;

/// <summary>The kinds of packets as the library numbers them, in the lower bits of a packet's first byte.</summary>
internal enum PacketKind : byte
{
    Unconnected = 9,
    Broadcast = 12,
    PeerNotFound = 15,
}
