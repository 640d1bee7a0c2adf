using System.ComponentModel;
using System.Diagnostics;
using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using LiteNetLib;
using LiteNetLib.Utils;

namespace Sessions;

/// <summary>
/// Finds a server without knowing its address: on this machine, or in its network. If there is none, it starts one,
/// which others find from then on.
/// </summary>
public static class ServerSearch
{
    /// <summary>
    /// The question to servers. One of another version doesn't understand it, and would let nobody in.
    /// </summary>
    internal const string Question = $"{UdpSocket.Greeting}: is there a server, and since when?";
    internal const string Answer = "torvik: since ";

    private const int Patience = 600;

    /// <summary>
    /// Milliseconds of which each game waits a random part. Otherwise friends who begin at the same moment would all
    /// start a server at the same moment.
    /// </summary>
    private const int MorePatience = 700;
    private const int PatienceWithNewOne = 5000;

    /// <summary>How often a started server is searched for. On a busy machine it takes many seconds to begin.</summary>
    private const int MostSearches = 6;

    /// <summary>Milliseconds for which other servers may still answer after the first.</summary>
    private const int Courtesy = 150;

    /// <summary>
    /// Milliseconds for which a young server waits for older ones. Friends who begin at the same moment have all just
    /// started one, and a program's first answers come late.
    /// </summary>
    private const int Youth = 600;

    /// <summary>The program that stands beside the game's own files.</summary>
    private const string Program = "TorvikServer";

    /// <returns>The address; null if there is no server, and none could be started.</returns>
    public static Task<IPEndPoint?> FindOrStart(int port = SessionServer.UsualPort) =>
        Task.Run(async () =>
            // If another program has the port, the new server gets a free one. Others don't find it there, but the
            // player can at least play alone.
            await Find(port, Patience + Random.Shared.Next(MorePatience))
            ?? await Start(port)
            ?? await Start(FreePort())
        );

    private static async Task<IPEndPoint?> Start(int port)
    {
        using var program = StartProgram(port);
        if (program is null)
            return null;
        var (found, searches) = (await Find(port, PatienceWithNewOne), 1);
        // If another game has just started a server, this one finds the port taken and ends by itself.
        while (found is null && !program.HasExited && searches++ < MostSearches)
            found = await Find(port, PatienceWithNewOne);
        return found;
    }

    private static int FreePort()
    {
        using var socket = new UdpClient(0);
        return ((IPEndPoint)socket.Client.LocalEndPoint!).Port;
    }

    /// <returns>
    /// The server that was started first, so that all games choose the same one if several were started at once. Null
    /// if none answers within the patience.
    /// </returns>
    public static async Task<IPEndPoint?> Find(int port, int patience)
    {
        const int Pause = 20;

        using var search = new Search();
        for (var passed = 0; search.Found is null ? passed < patience : !search.IsSure; passed += Pause)
        {
            if (passed % 100 == 0)
                search.Ask(port);
            await Task.Delay(Pause);
        }
        return search.Found;
    }

    /// <summary>Starts a server. It outlives this game, so the others can play on.</summary>
    /// <returns>The program; null if it is not there.</returns>
    private static Process? StartProgram(int port)
    {
        var self = Environment.ProcessPath ?? "dotnet";
        var place = Path.Combine(AppContext.BaseDirectory, Program);
        var isHosted = Path.GetFileNameWithoutExtension(self) == "dotnet";
        var start = new ProcessStartInfo(isHosted ? self : place + Path.GetExtension(self)) { CreateNoWindow = true };
        if (isHosted)
            start.ArgumentList.Add($"{place}.dll");
        foreach (var word in (ReadOnlySpan<string>)["--port", $"{port}", "--idle", "60", "--quiet"])
            start.ArgumentList.Add(word);
        try
        {
            return Process.Start(start);
        }
        catch (Win32Exception)
        {
            return null;
        }
    }

    private sealed class Search : UdpSocket
    {
        private readonly UnicastIPAddressInformation[] _own = OwnAddresses();
        private readonly Stopwatch _time = Stopwatch.StartNew();
        private long _firstAnswer;
        private long _firstStart = long.MaxValue;

        public Search()
        {
            Net.UnconnectedMessagesEnabled = true;
            // Answers are read as they come in, because the moment of each one counts.
            Net.UnsyncedEvents = true;
            Net.Start();
        }

        public IPEndPoint? Found { get; private set; }

        /// <summary>True if a server that was started earlier would have answered by now.</summary>
        public bool IsSure => _time.ElapsedMilliseconds > Math.Max(_firstAnswer + Courtesy, _firstStart + Youth);

        public void Ask(int port)
        {
            var question = NetDataWriter.FromString(Question);
            Net.SendUnconnectedMessage(question, new IPEndPoint(IPAddress.Loopback, port));
            // The system sends this into one network only: with a VPN or a second card that is often not the one at
            // home.
            Net.SendBroadcast(question, port);
            foreach (var own in _own)
                Net.SendUnconnectedMessage(question, new IPEndPoint(EverybodyBeside(own), port));
        }

        public override void OnNetworkReceiveUnconnected(
            IPEndPoint sender,
            NetPacketReader reader,
            UnconnectedMessageType type
        )
        {
            if (
                ReadText(reader) is not { } answer
                || !answer.StartsWith(Answer, StringComparison.Ordinal)
                || !long.TryParse(answer.AsSpan(Answer.Length), out var age)
                || age < 0
            )
                return;
            var now = _time.ElapsedMilliseconds;
            if (Found is null)
                _firstAnswer = now;
            // A delay makes a server look younger, so the quickest answer of each one counts.
            if (now - age >= _firstStart)
                return;
            _firstStart = now - age;
            Found = IsHere(sender) ? new(IPAddress.Loopback, sender.Port) : sender;
        }

        /// <summary>
        /// Whether the server is on this machine. The machine may get other addresses during a match, but can always
        /// reach itself.
        /// </summary>
        private bool IsHere(IPEndPoint sender) => _own.Any(own => own.Address.Equals(sender.Address));

        private static IPAddress EverybodyBeside(UnicastIPAddressInformation own)
        {
            var (address, mask) = (own.Address.GetAddressBytes(), own.IPv4Mask.GetAddressBytes());
            return new([.. address.Zip(mask, static (part, fixedPart) => (byte)(part | ~fixedPart))]);
        }

        private static UnicastIPAddressInformation[] OwnAddresses()
        {
            try
            {
                return
                [
                    .. NetworkInterface
                        .GetAllNetworkInterfaces()
                        .Where(static card =>
                            card.OperationalStatus != OperationalStatus.Down
                            && card.NetworkInterfaceType != NetworkInterfaceType.Loopback
                        )
                        .SelectMany(static card => card.GetIPProperties().UnicastAddresses)
                        .Where(static own => own.Address.AddressFamily == AddressFamily.InterNetwork),
                ];
            }
            catch (NetworkInformationException)
            {
                return [];
            }
        }

        public override void OnPeerConnected(NetPeer peer) { }

        public override void OnPeerDisconnected(NetPeer peer, DisconnectInfo info) { }

        public override void OnNetworkReceive(
            NetPeer peer,
            NetPacketReader reader,
            byte channel,
            DeliveryMethod method
        ) { }
    }
}
