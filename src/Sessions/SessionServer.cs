using System.Diagnostics;
using System.Net;
using LiteNetLib;
using LiteNetLib.Utils;

namespace Sessions;

/// <summary>A <see cref="SessionHall"/> that games reach over the network.</summary>
public sealed class SessionServer : IDisposable
{
    /// <summary>
    /// The port at which games look for a server if they know no address. While a server of another version has it on
    /// their machine, they start one at another port, which no other game finds.
    /// </summary>
    public const int UsualPort = 24313;

    private const double TickSeconds = 1.0 / SessionHall.TicksPerSecond;

    private readonly Door _door;
    private readonly Stopwatch _time = Stopwatch.StartNew();
    private double _next;
    private double _lastBusy;

    /// <summary>
    /// Seconds without players, as of the last step. After the machine has slept, the server first looks who is still
    /// there.
    /// </summary>
    private double _idle;
    private double _idleSeconds = double.PositiveInfinity;

    /// <exception cref="IOException">The port is taken.</exception>
    public SessionServer(int port = UsualPort) => _door = new Door(Hall, port);

    public SessionHall Hall { get; } = new();

    public int Port => _door.Port;

    /// <summary>Seconds without players after which it ends. Can be changed from any thread.</summary>
    public double IdleSeconds
    {
        get => Volatile.Read(ref _idleSeconds);
        set => Volatile.Write(ref _idleSeconds, value);
    }

    /// <summary>Runs until it has been without players for that long, or is stopped.</summary>
    public void Run(CancellationToken stop = default)
    {
        while (!stop.IsCancellationRequested && _idle < IdleSeconds)
        {
            Step();
            Thread.Sleep(1);
        }
    }

    /// <summary>Passes on what has come, and advances the sessions when it is time.</summary>
    public void Step()
    {
        _door.Poll();
        var now = _time.Elapsed.TotalSeconds;
        if (Hall.Visitors > 0 || _door.WasAsked)
            _lastBusy = now;
        (_idle, _door.WasAsked) = (now - _lastBusy, false);
        if (now >= _next)
        {
            // After a long sleep it does not make up for all that it has missed.
            _next = Math.Max(_next + TickSeconds, now - TickSeconds);
            Hall.Advance();
        }
        _door.Flush();
    }

    public void Dispose() => _door.Dispose();

    private sealed class Door : UdpSocket
    {
        private const int MostVisitors = 500;
        private const int MostOfOneAddress = 16;

        private readonly SessionHall _hall;
        private readonly LineSeal _seal;
        private readonly AddressProof _proof = new();
        private readonly Stopwatch _time = Stopwatch.StartNew();

        public Door(SessionHall hall, int port)
            : this(hall, port, new LineSeal()) { }

        private Door(SessionHall hall, int port, LineSeal seal)
            : base(seal)
        {
            (_hall, _seal) = (hall, seal);
            seal.Server = Net;
            Net.UnconnectedMessagesEnabled = true;
            Net.BroadcastReceiveEnabled = true;
            if (!Net.Start(port))
                throw new IOException($"Port {port} is taken.");
        }

        public int Port => Net.LocalPort;

        /// <summary>True if a game has found this server. It will come in a moment.</summary>
        public bool WasAsked { get; set; }

        public override void OnConnectionRequest(ConnectionRequest request)
        {
            // The refusal needs a reason: without one nothing would be sent, and the game would try again and again.
            if (ReadText(request.Data) != Greeting)
            {
                request.RejectForce([(byte)EndReason.IncompatibleConfiguration]);
                return;
            }
            if (!_proof.IsGiven(request.RemoteEndPoint, request.Data.GetRemainingBytesSpan()))
            {
                request.RejectForce(_proof.For(request.RemoteEndPoint));
                return;
            }
            var visitors = 0;
            var neighbours = 0;
            // A game that has gone is listed for some time. One that asks again while it is being let in has its place
            // already.
            foreach (var peer in Net)
            {
                if (peer.ConnectionState != ConnectionState.Connected || IsSame(peer, request.RemoteEndPoint))
                    continue;
                visitors++;
                neighbours += peer.Address.Equals(request.RemoteEndPoint.Address) ? 1 : 0;
            }
            var isFull = visitors >= MostVisitors || neighbours >= MostOfOneAddress;
            if (isFull)
                request.RejectForce([(byte)EndReason.Full]);
            else
                LetIn(request);
        }

        private void LetIn(ConnectionRequest request)
        {
            _seal.IsLettingIn = true;
            if (request.Accept() is { Tag: null } peer)
                peer.Tag = new UdpPeer(peer) { Seal = LineSeal.Of(request.RemoteEndPoint) };
            _seal.IsLettingIn = false;
        }

        private static bool IsSame(IPEndPoint one, IPEndPoint other) =>
            one.Port == other.Port && one.Address.Equals(other.Address);

        public override void OnPeerConnected(NetPeer peer)
        {
            if (peer.Tag is UdpPeer connection)
                _hall.Connect(connection);
        }

        public override void OnPeerDisconnected(NetPeer peer, DisconnectInfo info)
        {
            if (peer.Tag is UdpPeer connection)
                _hall.Disconnect(connection);
        }

        public override void OnNetworkReceive(NetPeer peer, NetPacketReader reader, byte channel, DeliveryMethod method)
        {
            if (peer.Tag is UdpPeer connection)
                _hall.Receive(connection, reader.GetRemainingBytesSpan());
        }

        /// <summary>
        /// Answers a game that asks the whole network whether there is a server. The answer is no longer than the
        /// question.
        /// </summary>
        public override void OnNetworkReceiveUnconnected(
            IPEndPoint sender,
            NetPacketReader reader,
            UnconnectedMessageType type
        )
        {
            if (ReadText(reader) != ServerSearch.Question)
                return;
            var answer = $"{ServerSearch.Answer}{_time.ElapsedMilliseconds}";
            Net.SendUnconnectedMessage(NetDataWriter.FromString(answer), sender);
            WasAsked = true;
        }
    }
}
