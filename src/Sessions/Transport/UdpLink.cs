using System.Net;
using LiteNetLib;
using LiteNetLib.Utils;

namespace Sessions;

/// <summary>A game's way to a server.</summary>
public sealed class UdpLink : IGameLink
{
    private readonly Socket _socket;

    public UdpLink(IPEndPoint server) => _socket = new Socket(server);

    /// <summary>Null until the server has answered.</summary>
    public IConnection? Connection => _socket.Peer;

    public EndReason? Failure => _socket.Failure;
    public long BytesReceived => _socket.BytesReceived;
    public long BytesSent => _socket.BytesSent;

    public void Receive(MessageHandler handle)
    {
        _socket.Handle = handle;
        _socket.Poll();
        _socket.Watch();
    }

    public void Flush() => _socket.Flush();

    public void Dispose() => _socket.Dispose();

    private sealed class Socket : UdpSocket
    {
        /// <summary>
        /// Milliseconds of silence after which the server may have ended. It sends thirty times a second.
        /// </summary>
        private const int SuspiciousSilence = 1000;

        /// <summary>Milliseconds for which the farewell is sent again, until the server has answered.</summary>
        private const int Farewell = 1500;

        /// <summary>
        /// The number of attempts, of 0.3 s each. A server that has just been started on a busy machine answers late.
        /// </summary>
        private const int MostAttempts = 20;

        private readonly IPEndPoint _server;
        private readonly DoorKnocker _knocker;
        private bool _hasProved;

        public Socket(IPEndPoint server)
            : base(new LineSeal())
        {
            _server = server;
            _knocker = new DoorKnocker(server);
            Net.MaxConnectAttempts = MostAttempts;
            Net.ReconnectDelay = 300;
            Net.Start();
            Net.Connect(server, Greeting);
        }

        public UdpPeer? Peer { get; private set; }
        public EndReason? Failure { get; private set; }
        public MessageHandler Handle { private get; set; } = static _ => { };

        /// <summary>
        /// Notices that the server has ended. A machine may be busy for long, but it reports at once that its server is
        /// gone.
        /// </summary>
        public void Watch()
        {
            if (Failure is null && Peer?.Silence > SuspiciousSilence && _knocker.FindsNobody())
                Failure = EndReason.TimedOut;
        }

        public override void OnPeerConnected(NetPeer peer) => Peer = new UdpPeer(peer);

        public override void OnPeerDisconnected(NetPeer peer, DisconnectInfo info)
        {
            var isAskedForProof = IsAskedForProof(info);
            if (isAskedForProof && !_hasProved)
            {
                _hasProved = true;
                var greeting = NetDataWriter.FromString(Greeting);
                greeting.Put(info.AdditionalData.GetRemainingBytes());
                Net.Connect(_server, greeting);
                return;
            }
            Failure ??= info.Reason switch
            {
                // The server has seen another address each time.
                _ when isAskedForProof => EndReason.Refused,
                DisconnectReason.Timeout => EndReason.TimedOut,
                DisconnectReason.RemoteConnectionClose => EndReason.Dismissed,
                DisconnectReason.DisconnectPeerCalled => EndReason.Ok,
                DisconnectReason.ConnectionRejected when info.AdditionalData.TryGetByte(out var reason) =>
                    (EndReason)reason,
                // After a long sleep the server doesn't know the game any more.
                _ => Peer is null ? EndReason.Refused : EndReason.TimedOut,
            };
        }

        private static bool IsAskedForProof(DisconnectInfo info) =>
            info.Reason == DisconnectReason.ConnectionRejected
            && info.AdditionalData.AvailableBytes == AddressProof.Length;

        public override void OnNetworkReceive(
            NetPeer peer,
            NetPacketReader reader,
            byte channel,
            DeliveryMethod method
        ) => Handle(reader.GetRemainingBytesSpan());

        public override void Dispose()
        {
            // The others learn at once that the game leaves, even over a line that loses the first packet.
            Net.DisconnectAll();
            _knocker.Dispose();
            Task.Delay(Farewell).ContinueWith(_ => base.Dispose());
        }
    }
}
