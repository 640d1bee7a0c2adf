using System.Net;
using System.Net.Sockets;
using LiteNetLib;
using LiteNetLib.Utils;

namespace Sessions;

/// <summary>The part of the network code that server and games share.</summary>
internal abstract class UdpSocket : INetEventListener, IDisposable
{
    /// <summary>
    /// The first words of a game. A program that says anything else is no game of ours, or one of another version.
    /// </summary>
    internal const string Greeting = "torvik-match-5";

    /// <summary>
    /// Milliseconds. Others take over after one second, but a busy machine may need longer to answer.
    /// </summary>
    private const int SilenceUntilLost = 10_000;
    private const int MostFragments = 64;

    static UdpSocket() => NetDebug.Logger = new Silence();

    protected UdpSocket(LineSeal? seal = null) =>
        Net = new NetManager(this, seal)
        {
            AutoRecycle = true,
            UpdateTime = 15,
            PingInterval = 300,
            DisconnectTimeout = SilenceUntilLost,
            MaxFragmentsCount = MostFragments,
            // A player who changes from one network to another plays on, even if the server runs on his machine.
            AllowPeerAddressChange = true,
            IPv6Enabled = false,
            EnableStatistics = true,
        };

    protected NetManager Net { get; }

    public long BytesReceived => Net.Statistics.BytesReceived;
    public long BytesSent => Net.Statistics.BytesSent;

    /// <summary>Handles what has arrived.</summary>
    public void Poll() => Net.PollEvents();

    /// <summary>Sends what waits. Without this call it would wait for up to 15 ms.</summary>
    public void Flush() => Net.TriggerUpdate();

    public virtual void Dispose() => Net.Stop();

    /// <summary>
    /// The text; null if there is none. A stranger can send anything, and bytes that are no text make the reader throw.
    /// </summary>
    protected static string? ReadText(NetDataReader reader)
    {
        try
        {
            return reader.TryGetString(out var text) ? text : null;
        }
        catch (ArgumentException)
        {
            return null;
        }
    }

    public abstract void OnPeerConnected(NetPeer peer);

    public abstract void OnPeerDisconnected(NetPeer peer, DisconnectInfo info);

    public abstract void OnNetworkReceive(NetPeer peer, NetPacketReader reader, byte channel, DeliveryMethod method);

    public virtual void OnConnectionRequest(ConnectionRequest request) => request.RejectForce();

    public virtual void OnNetworkReceiveUnconnected(
        IPEndPoint sender,
        NetPacketReader reader,
        UnconnectedMessageType type
    ) { }

    public void OnNetworkError(IPEndPoint other, SocketError error) { }

    public void OnNetworkLatencyUpdate(NetPeer peer, int latency) { }

    /// <summary>
    /// Keeps the library silent. Otherwise each broken packet of a stranger would write a line to the terminal.
    /// </summary>
    private sealed class Silence : INetLogger
    {
        public void WriteNet(NetLogLevel level, string text, params object[] arguments) { }
    }
}
