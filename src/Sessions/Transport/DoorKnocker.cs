using System.Net;
using System.Net.Sockets;

namespace Sessions;

/// <summary>Tells a server that has ended from a busy one: the machine refuses packets to an unused port.</summary>
internal sealed class DoorKnocker(IPEndPoint server) : IDisposable
{
    private const int MillisecondsBetween = 300;

    /// <summary>A packet that means nothing to a server.</summary>
    private static readonly byte[] Knock = [0];

    private readonly byte[] _answer = new byte[1500];
    private Socket? _socket;
    private long _next;

    /// <summary>
    /// Whether the server has ended. Call it again and again: the answer comes with one of the next calls, or never
    /// from a machine that is off.
    /// </summary>
    public bool FindsNobody()
    {
        if (Environment.TickCount64 < _next)
            return false;
        _next = Environment.TickCount64 + MillisecondsBetween;
        try
        {
            if (_socket is null)
            {
                _socket = new(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp) { Blocking = false };
                _socket.Connect(server);
            }
            _socket.Send(Knock);
            // Some systems only report the refusal when the socket reads, even if it seems that there is nothing to read.
            _socket.Receive(_answer, SocketFlags.None, out var error);
            return IsRefusal(error);
        }
        catch (SocketException error)
        {
            return IsRefusal(error.SocketErrorCode);
        }
    }

    public void Dispose() => _socket?.Dispose();

    private static bool IsRefusal(SocketError error) =>
        error is SocketError.ConnectionRefused or SocketError.ConnectionReset;
}
