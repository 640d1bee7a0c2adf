using System.Net;
using System.Security.Cryptography;
using LiteNetLib;
using LiteNetLib.Layers;

namespace Sessions;

/// <summary>
/// Stands between the library and the wire. A packet may name any sender: two bytes in a player's name could end his
/// match. So each packet of a line ends with its seal, which the game draws at random and shows when it connects.
/// Packets without it are dropped before the library sees them.
/// </summary>
internal sealed class LineSeal() : PacketLayerBase(Length + AddressProof.Length)
{
    private const int Length = sizeof(ulong);

    private readonly MoveProof _moves = new();

    /// <summary>The seal of a game, which has one line only.</summary>
    private readonly ulong _own = BitConverter.ToUInt64(RandomNumberGenerator.GetBytes(Length));

    private bool _isLettingIn;

    /// <summary>The server's side of the library; null for a game.</summary>
    public NetManager? Server { private get; set; }

    /// <summary>
    /// True while a server lets a game in. The library answers the game before it lists it. On a busy machine the game
    /// can speak in between, would hear that nobody knows it, and would give up. So packets from programs without a line
    /// are dropped meanwhile. Games send them again.
    /// </summary>
    public bool IsLettingIn
    {
        private get => Volatile.Read(ref _isLettingIn);
        set => Volatile.Write(ref _isLettingIn, value);
    }

    /// <summary>The seal of a line, as a server knows it.</summary>
    public static ulong? Of(IPEndPoint? other) =>
        other switch
        {
            NetPeer { Tag: UdpPeer line } => line.Seal,
            Stranger stranger => stranger.Seal,
            _ => null,
        };

    public override void ProcessInboundPacket(ref IPEndPoint sender, ref byte[] data, ref int length)
    {
        var kind = KindOf(data[0]);
        var end = length - Length;
        var seal = end > 0 ? BitConverter.ToUInt64(data, end) : 0;
        switch (sender)
        {
            // A server of another version, or one that has just let this game in.
            case NetPeer { ConnectionState: ConnectionState.Outgoing } when seal != _own:
            // A game that looks for a server.
            case not NetPeer when Server is not null && kind is PacketKind.Unconnected or PacketKind.Broadcast:
                return;
        }

        // A game that has gone may connect again.
        var isKnown = sender is not NetPeer { ConnectionState: ConnectionState.Disconnected };
        var expected =
            Server is null ? _own
            : isKnown ? Of(sender)
            : null;
        if (end <= 0 || seal != (expected ?? seal) || expected is null && IsLettingIn)
        {
            length = 0;
            return;
        }
        if (expected is null)
            sender = new Stranger(sender, seal);
        length = end;
        _moves.Read(kind, Server, sender, data, ref length);
    }

    public override void ProcessOutBoundPacket(ref IPEndPoint receiver, ref byte[] data, ref int offset, ref int length)
    {
        _moves.Write(KindOf(data[offset]), data, offset, ref length);
        if ((Server is null ? _own : Of(receiver)) is not { } seal)
            return;
        BitConverter.TryWriteBytes(data.AsSpan(offset + length), seal);
        length += Length;
    }

    private static PacketKind KindOf(byte first) => (PacketKind)(first & 0x1F);

    /// <summary>
    /// A sender without a line. The answer has the seal that he has shown. So a game believes a server that no longer
    /// knows it.
    /// </summary>
    private sealed class Stranger(IPEndPoint address, ulong seal) : IPEndPoint(address.Address, address.Port)
    {
        public ulong Seal => seal;
    }
}
