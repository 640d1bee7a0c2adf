using System.Net;
using LiteNetLib;
using LiteNetLib.Layers;

namespace Sessions;

/// <summary>
/// Stands between the library and the wire. Whoever gets another address plays on there, and the library believes the first
/// word of it: so a player could have his match sent to somebody who never asked for one. A server asks back at the new
/// address, and only whoever hears it there can answer.
/// </summary>
internal sealed class MoveProof() : PacketLayerBase(AddressProof.Length)
{
    // As the library counts its kinds of packets, in the lower bits of their first byte.
    private const int KindBits = 0x1F;
    private const int Unconnected = 9;
    private const int PeerNotFound = 15;

    /// <summary>Bytes in which a peer says who it was at its old address.</summary>
    private const int NewsLength = 15;

    private readonly AddressProof _proof = new();
    private byte[] _answer = [];

    /// <summary>Null for a game.</summary>
    public NetManager? Server { private get; set; }

    public override void ProcessInboundPacket(ref IPEndPoint sender, ref byte[] data, ref int length)
    {
        var kind = data[0] & KindBits;
        if (Server is not null)
        {
            if (kind == PeerNotFound && length >= NewsLength)
                Check(Server, sender, data, ref length);
        }
        else if (kind == Unconnected && length == 1 + AddressProof.Length)
        {
            // The library answers by telling once more who it is.
            _answer = data[1..length];
            (data[0], length) = (PeerNotFound, 1);
        }
    }

    public override void ProcessOutBoundPacket(ref IPEndPoint receiver, ref byte[] data, ref int offset, ref int length)
    {
        if (_answer.Length == 0 || length != NewsLength || (data[offset] & KindBits) != PeerNotFound)
            return;
        _answer.CopyTo(data, offset + length);
        length += _answer.Length;
    }

    private void Check(NetManager server, IPEndPoint sender, byte[] data, ref int length)
    {
        if (_proof.IsGiven(sender, data.AsSpan(NewsLength, length - NewsLength)))
        {
            length = NewsLength;
            return;
        }
        server.SendUnconnectedMessage(_proof.For(sender), sender);
        length = 0;
    }
}
