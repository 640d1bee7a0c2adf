using System.Net;
using LiteNetLib;

namespace Sessions;

/// <summary>
/// A player who gets another address plays on there, and the library believes the first packet that says so. So a player could
/// have his match sent to somebody who never asked for one. The server therefore asks back at the new address, and only its
/// owner can answer.
/// </summary>
internal sealed class MoveProof
{
    /// <summary>Bytes in which a peer says who it was at its old address.</summary>
    private const int NewsLength = 15;

    // Where they say that it has moved, and its number.
    private const int HasMoved = 10;
    private const int Number = 11;

    private readonly AddressProof _proof = new();
    private byte[] _answer = [];

    /// <param name="server">Null for a game.</param>
    public void Read(PacketKind kind, NetManager? server, IPEndPoint sender, byte[] data, ref int length)
    {
        if (server is not null)
        {
            if (kind == PacketKind.PeerNotFound && length >= NewsLength)
                Check(server, sender, data, ref length);
        }
        else if (kind == PacketKind.Unconnected && length == 1 + AddressProof.Length)
        {
            // The library answers by telling once more who it is.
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
        // All else that they say can be guessed.
        if (LineSeal.Of(server.GetPeerById(BitConverter.ToInt32(data, Number))) != LineSeal.Of(sender))
            data[HasMoved] = 0;
    }
}
