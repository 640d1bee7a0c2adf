using System.Net;
using LiteNetLib;

namespace Sessions;

/// <summary>
/// A player whose address changes plays on at the new one, and the library believes the first packet that reports such
/// a change. So a player could have his match sent to people who never asked for one. The server therefore asks back at
/// the new address, and only its owner can answer.
/// </summary>
internal sealed class MoveProof
{
    /// <summary>Bytes of the packet in which a peer says who it was at its old address.</summary>
    private const int NewsLength = 15;

    // Where that packet says that the peer has moved, and below it the place of its number.
    private const int HasMoved = 10;
    private const int Number = 11;

    private readonly AddressProof _proof = new();
    private byte[] _answer = [];

    /// <param name="server">The server's side of the library; null for a game.</param>
    public void Read(PacketKind kind, NetManager? server, IPEndPoint sender, byte[] data, ref int length)
    {
        if (server is not null)
        {
            if (kind == PacketKind.PeerNotFound && length >= NewsLength)
                Check(server, sender, data, ref length);
        }
        else if (kind == PacketKind.Unconnected && length == 1 + AddressProof.Length)
        {
            // The library answers by saying once more who it is.
            _answer = data[1..length];
            (data[0], length) = ((byte)PacketKind.PeerNotFound, 1);
        }
    }

    public void Write(PacketKind kind, byte[] data, int offset, ref int length)
    {
        if (_answer.Length == 0 || length != NewsLength || kind != PacketKind.PeerNotFound)
            return;
        _answer.CopyTo(data, offset + length);
        length += _answer.Length;
    }

    private void Check(NetManager server, IPEndPoint sender, byte[] data, ref int length)
    {
        if (!_proof.IsGiven(sender, data.AsSpan(NewsLength, length - NewsLength)))
        {
            server.SendUnconnectedMessage(_proof.For(sender), sender);
            length = 0;
            return;
        }
        length = NewsLength;
        // All else in the packet can be guessed.
        if (LineSeal.Of(server.GetPeerById(BitConverter.ToInt32(data, Number))) != LineSeal.Of(sender))
            data[HasMoved] = 0;
    }
}
