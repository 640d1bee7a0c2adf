namespace Sessions;

/// <summary>As the library counts them, in the lower bits of a packet's first byte.</summary>
internal enum PacketKind : byte
{
    Unconnected = 9,
    Broadcast = 12,
    PeerNotFound = 15,
}
