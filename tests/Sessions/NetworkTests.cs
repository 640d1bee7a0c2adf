using System.Diagnostics;
using System.Net.Sockets;

namespace Sessions.Tests;

public sealed class NetworkTests
{
    [Fact]
    public void AServerIsFoundByWhoeverAsksForIt()
    {
        using var server = new SessionServer(port: 0);
        var search = ServerSearch.Find(server.Port, patience: 20_000);
        while (!search.IsCompleted)
        {
            server.Step();
            Thread.Sleep(1);
        }
        Assert.Equal(server.Port, search.Result?.Port);
    }

    [Fact]
    public void PacketsThatNoGameWouldSendChangeNothing()
    {
        using var server = new SessionServer(port: 0);
        using var peer = new Peer(server.Port);
        using var stranger = new UdpClient("127.0.0.1", server.Port);
        var random = new Random(5);

        void Run(double seconds)
        {
            for (var time = Stopwatch.StartNew(); time.Elapsed.TotalSeconds < seconds; Thread.Sleep(1))
            {
                server.Step();
                peer.Step();
            }
        }

        peer.Session.Enter(new() { Lobby = "coop", MostPlayers = 2 });
        for (var patience = Stopwatch.StartNew(); !peer.IsIn && patience.Elapsed.TotalSeconds < 20; )
            Run(.05);

        for (var i = 0; i < 20_000; i++)
        {
            var packet = new byte[random.Next(1, 200)];
            random.NextBytes(packet);
            stranger.Send(packet);
            if (i % 200 == 0)
                Run(.002);
        }
        Run(.5);

        Assert.True(peer.IsIn);
        Assert.Equal(1, server.Hall.Visitors);
    }

    /// <summary>Four players on a bad line, who change and give away things all the time, end with the same state.</summary>
    [Fact]
    public void AllEndWithTheSameStateWhateverGetsLost()
    {
        const int Things = 40;
        const int Seconds = 6;

        using var server = new SessionServer(port: 0);
        using var network = new BadNetwork(server.Port) { DelayMilliseconds = 30, Loss = .1f };
        Peer[] peers = [new(network.Port), new(network.Port), new(network.Port), new(network.Port)];
        var random = new Random(5);

        void Run(double seconds, Action? each = null)
        {
            var time = Stopwatch.StartNew();
            for (var next = 0.0; time.Elapsed.TotalSeconds < seconds; Thread.Sleep(1))
            {
                server.Step();
                if (time.Elapsed.TotalSeconds < next)
                    continue;
                next += 1.0 / SessionHall.TicksPerSecond;
                foreach (var peer in peers)
                    peer.Step();
                each?.Invoke();
            }
        }

        foreach (var peer in peers)
        {
            peer.Session.Enter(new() { Lobby = "coop", MostPlayers = peers.Length });
            var patience = Stopwatch.StartNew();
            while (!peer.IsIn && patience.Elapsed.TotalSeconds < 20)
                Run(.05);
        }
        for (var i = 0; i < Things; i++)
            peers[i % peers.Length].Share(words: 8);

        Run(
            Seconds,
            () =>
            {
                foreach (var peer in peers)
                {
                    var own = peer.Session.Records.Where(record => record.Authority == peer.Session.Player);
                    foreach (var record in own)
                        peer.Session.Change(record, random.Next(8), (uint)random.Next(1000));
                    if (random.Next(10) == 0)
                        peer.Session.TakeAuthority(peer.Session.Records[random.Next(peer.Session.Records.Count)]);
                }
            }
        );
        Run(2);

        Assert.Equal(Things, peers[0].Session.Records.Count);
        Assert.True(peers[0].Session.LostPackets > 10);
        foreach (var peer in peers)
        {
            Assert.Equal(peers[0].State, peer.State);
            peer.Dispose();
        }
    }
}
