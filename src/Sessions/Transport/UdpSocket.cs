using System.Net;
using System.Net.Sockets;
using LiteNetLib;
using LiteNetLib.Utils;

namespace Sessions;

/// <summary>What server and games have in common in how they use the network.</summary>
internal abstract class UdpSocket : INetEventListener, IDisposable
{
    /// <summary>Whoever says anything else when it knocks is no game of ours, or one of another version.</summary>
    internal const string Greeting = "torvik-match-5";

    /// <summary>Milliseconds. Others lead on after one second; a busy machine may need longer to answer.</summary>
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
            // Whoever changes from one network to another plays on, also if the server runs on that machine.
            AllowPeerAddressChange = true,
            IPv6Enabled = false,
            EnableStatistics = true,
        };

    protected NetManager Net { get; }

    public long BytesReceived => Net.Statistics.BytesReceived;
    public long BytesSent => Net.Statistics.BytesSent;

    /// <summary>Handles what has arrived.</summary>
    public void Poll() => Net.PollEvents();

    /// <summary>Without it what was sent waits for up to 15 ms.</summary>
    public void Flush() => Net.TriggerUpdate();

    public virtual void Dispose() => Net.Stop();

    /// <summary>Null if there is none: a stranger can send anything, and what is no text makes the reader throw.</summary>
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

    /// <summary>Otherwise each broken packet of a stranger writes a line to the terminal.</summary>
    private sealed class Silence : INetLogger
    {
        public void WriteNet(NetLogLevel level, string text, params object[] arguments) { }
    }
}
