/*
 * Plays sessions over real UDP sockets on one machine, partly through a BadNetwork that cuts,
 * delays, loses, tapes or forges packets and moves addresses. The server works when a test calls
 * Step or starts Run, so waiting means stepping the server and the peers in a loop, with a short
 * sleep and a deadline against hanging. Port 0 lets the system pick a free port, which the test
 * then reads from the server. Several deadlines are kept below the ten seconds after which mere
 * silence ends a line, so that a slower way of noticing would fail.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using LiteNetLib.Utils;

namespace Sessions.Tests;

public sealed class NetworkTests
{
    [Fact]
    public void AServerIsFoundByASearchInItsNetwork()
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

    /// <summary>Friends who begin at the same moment have each started a server.</summary>
    [Fact]
    public async Task OfSeveralServersAllTakeTheFirstHoweverLateTheOthersAnswer()
    {
        using var first = new UdpClient(0, AddressFamily.InterNetwork);
        using var second = new UdpClient(0, AddressFamily.InterNetwork);
        var port = ((IPEndPoint)first.Client.LocalEndPoint!).Port;
        var search = ServerSearch.Find(port, patience: 20_000);
        // The question goes to the port of the first socket alone. The second one answers it all
        // the same, from another port.
        var question = await first.ReceiveAsync();

        Answer(first, age: 1000);
        await Task.Delay(50);
        // Counted in milliseconds, the first server is about 1050 old when the second claims 1020.
        // Comparing the bare numbers 1000 and 1020 would pick the wrong one.
        Answer(second, age: 1020);
        Assert.Equal(port, (await search)?.Port);

        void Answer(UdpClient server, int age)
        {
            var text = NetDataWriter.FromString($"{ServerSearch.Answer}{age}").CopyData();
            server.Send([question.Buffer[0], .. text], question.RemoteEndPoint);
        }
    }

    [Fact]
    public void APlayerWhoHasFoundAServerThatWasAboutToEndStillGetsIn()
    {
        const int IdleSeconds = 2;

        using var server = new SessionServer(port: 0);
        using var stop = new CancellationTokenSource();
        // After this sleep the server has been empty for as long as IdleSeconds allows. The limit
        // itself is set after the search, so that the server can't end before it is found.
        Thread.Sleep(TimeSpan.FromSeconds(IdleSeconds));
        var search = ServerSearch.Find(server.Port, patience: 20_000);
        for (; !search.IsCompleted; Thread.Sleep(1))
            server.Step();

        server.IdleSeconds = IdleSeconds;
        // From here the server runs on a thread of its own, so the loop below steps the peer
        // alone.
        var run = Task.Run(() => server.Run(stop.Token));
        using var peer = new Peer(server.Port);
        peer.Session.Enter(new() { Lobby = "coop" });
        for (var time = Stopwatch.StartNew(); !peer.IsIn && time.Elapsed.TotalSeconds < 8; Thread.Sleep(5))
            peer.Step();
        Assert.True(peer.IsIn, $"{peer.End}");
        stop.Cancel();
        run.Wait();
    }

    [Fact]
    public void AServerThatHasEndedIsToldFromOneThatIsOnlySilent()
    {
        // The server gives up a silent game after ten seconds.
        const int FewSeconds = 6;

        using var server = new SessionServer(port: 0);
        using var network = new BadNetwork(server.Port);
        using var peer = new Peer(network.Port);

        // Steps both sides until the condition holds or the time is up. Where false is expected,
        // the whole time is spent.
        bool Happens(Func<bool> condition, double seconds)
        {
            for (var time = Stopwatch.StartNew(); !condition() && time.Elapsed.TotalSeconds < seconds; Thread.Sleep(5))
            {
                server.Step();
                peer.Step();
            }
            return condition();
        }

        peer.Session.Enter(new() { Lobby = "coop" });
        Assert.True(Happens(() => peer.IsIn, 20));
        network.IsCut = true;
        // Three silent seconds mustn't end the line. With the six that follow they make nine,
        // still below ten, so an end in that time comes from the vanished network and not from the
        // silence.
        Assert.False(Happens(() => peer.End is not null, 3));
        network.Dispose();
        Assert.True(Happens(() => peer.End is EndReason.TimedOut, FewSeconds));
    }

    /// <summary>
    /// The machine may have slept, or the server may have been started anew. The match can go on elsewhere.
    /// </summary>
    [Fact]
    public void AGameThatTheServerHasForgottenLosesTheLineAndKeepsWhatItKnew()
    {
        using var before = new SessionServer(port: 0);
        using var network = new BadNetwork(before.Port);
        using var peer = new Peer(network.Port);
        peer.Session.Enter(new() { Lobby = "coop" });
        WaitFor(before, peer, () => peer.IsIn);
        peer.Session.SetScene(1);
        WaitFor(before, peer, () => peer.Session.Scene == 1);

        // The line is cut during the change, so the peer meets a gap and then a server that
        // doesn't know him. The new server takes the old port, because that is the one the network
        // was given.
        network.IsCut = true;
        before.Dispose();
        using var after = new SessionServer(before.Port);
        network.IsCut = false;
        WaitFor(after, peer, () => peer.End is not null);
        Assert.Equal(EndReason.TimedOut, peer.End);
        Assert.NotEmpty(peer.Session.Snapshot);
    }

    [Fact]
    public void AGameThatGetsAnotherAddressPlaysOn()
    {
        using var server = new SessionServer(port: 0);
        using var network = new BadNetwork(server.Port);
        using var peer = new Peer(network.Port);
        peer.Session.Enter(new() { Lobby = "coop" });
        WaitFor(server, peer, () => peer.IsIn);

        network.Move();
        peer.Session.SetScene(1);
        // The new scene is the proof that messages still pass. Waiting for an end as well makes a
        // failure show at once and not after twenty seconds.
        WaitFor(server, peer, () => peer.Session.Scene == 1 || peer.End is not null);
        Assert.Null(peer.End);

        network.MoveServer();
        peer.Session.SetScene(2);
        WaitFor(server, peer, () => peer.Session.Scene == 2 || peer.End is not null);
        Assert.Null(peer.End);
    }

    [Fact]
    public void PlayersWhoGoAreMissedAtOnceEvenOnALineThatLosesHalf()
    {
        using var server = new SessionServer(port: 0);
        using var network = new BadNetwork(server.Port);
        Peer[] peers = [.. Enumerable.Range(0, 16).Select(_ => new Peer(network.Port))];
        // The local WaitFor steps just the server, since it is also used after the peers are
        // disposed. Here the condition has to step them itself.
        WaitFor(
            () =>
            {
                foreach (var peer in peers)
                    peer.Step();
                return peers.All(static peer => peer.HasConnection);
            },
            seconds: 20
        );
        // The loss only begins here. Before, now and then one of so many games would not get in at all.
        network.Loss = .5f;
        // With half of the packets lost some farewells may not arrive in time, so up to three of
        // the sixteen may remain.
        foreach (var peer in peers)
            peer.Dispose();
        // A game that only falls silent would be given up after ten seconds.
        WaitFor(() => server.Hall.Visitors <= 3, seconds: 5);

        void WaitFor(Func<bool> condition, double seconds)
        {
            for (var time = Stopwatch.StartNew(); !condition() && time.Elapsed.TotalSeconds < seconds; Thread.Sleep(5))
                server.Step();
            Assert.True(condition());
        }
    }

    [Fact]
    public void AServerThatIsStillWakingUpIsWaitedFor()
    {
        const int SecondsAsleep = 3;

        using var server = new SessionServer(port: 0);
        using var peer = new Peer(server.Port);
        peer.Session.Enter(new() { Lobby = "coop" });
        for (var time = Stopwatch.StartNew(); !peer.IsIn && time.Elapsed.TotalSeconds < 20; Thread.Sleep(5))
        {
            peer.Step();
            // The peer tries from the start, while the server isn't stepped for three seconds, so
            // the attempt has to survive that long.
            if (time.Elapsed.TotalSeconds > SecondsAsleep)
                server.Step();
        }
        Assert.True(peer.IsIn);
    }

    [Fact]
    public void AGameThatIsNotLetInIsToldWhy()
    {
        const int MostOfOneAddress = 16;

        using var server = new SessionServer(port: 0);
        // One more than fits from one address, so exactly one must be turned away.
        Peer[] peers = [.. Enumerable.Range(0, MostOfOneAddress + 1).Select(_ => new Peer(server.Port))];
        for (var time = Stopwatch.StartNew(); time.Elapsed.TotalSeconds < 20; Thread.Sleep(5))
        {
            server.Step();
            foreach (var peer in peers)
                peer.Step();
            if (peers.Count(static peer => peer.HasConnection) == MostOfOneAddress && peers.Any(HasEnded))
                break;
        }
        Assert.Equal(EndReason.Full, Assert.Single(peers, HasEnded).End);
        foreach (var peer in peers)
            peer.Dispose();

        // Their places become free at once.
        for (
            var time = Stopwatch.StartNew();
            server.Hall.Visitors > 0 && time.Elapsed.TotalSeconds < 5;
            Thread.Sleep(5)
        )
            server.Step();
        using var next = new Peer(server.Port);
        for (var time = Stopwatch.StartNew(); !next.HasConnection && time.Elapsed.TotalSeconds < 5; Thread.Sleep(5))
        {
            server.Step();
            next.Step();
        }
        Assert.True(next.HasConnection);

        static bool HasEnded(Peer peer) => peer.End is not null;
    }

    /// <summary>
    /// A packet can name any sender. Otherwise that machine would be sent a whole match, and take a place.
    /// </summary>
    [Fact]
    public void ASenderWhoNeverAnswersIsSentNoMoreThanHeHasSent()
    {
        const int TurnsOfSilence = 100;

        using var server = new SessionServer(port: 0);
        using var network = new BadNetwork(server.Port) { Tape = new() };
        using var peer = new Peer(network.Port);
        peer.Session.Enter(new() { Lobby = "coop" });
        WaitFor(server, peer, () => peer.IsIn);

        // A message about a new address must not bring the match there either.
        network.Move();
        peer.Session.SetScene(1);
        WaitFor(server, peer, () => peer.Session.Scene == 1);

        // The fellow goes to the server directly, so neither the tape nor the later cut touches
        // him.
        using var fellow = new Peer(server.Port);
        fellow.Session.Enter(new() { Lobby = "coop" });
        WaitFor(server, fellow, () => fellow.IsIn);
        // A thing of the largest size that changes wholly in each turn gives the server much to
        // send to whoever counts as a player.
        var busy = fellow.Share(words: StateRecord.MostWords);
        using var stranger = new UdpClient("127.0.0.1", server.Port);
        var (said, heard) = (0, 0);
        var taped = network.Tape.ToArray();
        network.IsCut = true;
        // First comes one taped packet per turn, then 100 turns in which the stranger says nothing
        // and the server could still send to him.
        for (var turn = 0; turn < taped.Length + TurnsOfSilence; turn++)
        {
            if (turn < taped.Length)
                said += stranger.Send(taped[turn]);
            for (var word = 0; word < busy.Words.Length; word++)
                fellow.Session.Change(busy, word, uint.MaxValue - (uint)turn);
            fellow.Step();
            for (var steps = 10; steps > 0; steps--, Thread.Sleep(1))
                server.Step();
        }
        // Available is checked first because Receive would block on an empty socket.
        for (IPEndPoint? sender = null; stranger.Available > 0; )
            heard += stranger.Receive(ref sender).Length;
        // At least one byte must come back. Otherwise the packets might not have arrived, and the
        // upper limit would prove nothing.
        Assert.InRange(heard, 1, said);
        // The two are the player who was cut off and his fellow. The stranger has taken no place.
        Assert.Equal(2, server.Hall.Visitors);
    }

    /// <summary>A packet can name any sender. Otherwise two bytes would put a player out of his match.</summary>
    [Fact]
    public void AStrangerWhoKnowsAllOfALineButItsSealIsNotHeard()
    {
        // The library's packets begin with the kind and the line's number. Somewhere behind them is the time when the
        // line was opened.
        const int Kinds = 32;
        const int Knock = 6;
        const int GoodBye = 8;
        const int Move = 15;
        const int SealLength = 8;

        using var server = new SessionServer(port: 0);
        using var network = new BadNetwork(server.Port) { Tape = new() };
        using var peer = new Peer(network.Port);
        peer.Session.Enter(new() { Lobby = "coop" });
        WaitFor(server, peer, () => peer.IsIn);

        var wrongSeal = new byte[SealLength];
        // Cuts off the last eight bytes. A taped packet must be at least that long, or the range
        // throws.
        var taped = network.Tape.Select(static packet => packet[..^SealLength]).ToArray();
        var knock = taped.Last(static packet => packet[0] % Kinds == Knock);
        var (line, opened) = (knock[0] / Kinds, knock[5..13]);
        byte[] newerKnock = [.. knock];
        // Changes the last of the eight time bytes, so the knock seems to belong to a line opened
        // at another time.
        newerKnock[12]++;
        // The first two rows cover each kind with the line numbers 0 to 3, as 4 * 32 gives 128
        // first bytes, once alone and once with a second byte. The goodbye at the end names the
        // right line and time, and lacks the seal.
        byte[][] forged =
        [
            .. Enumerable.Range(0, 4 * Kinds).Select(static first => new[] { (byte)first }),
            .. Enumerable.Range(0, 4 * Kinds).Select(static first => new[] { (byte)first, (byte)1 }),
            .. taped,
            newerKnock,
            [(byte)(line * Kinds + GoodBye), .. opened],
        ];
        foreach (var packet in forged)
        {
            network.Forge(packet);
            network.Forge([.. packet, .. wrongSeal]);
            server.Step();
            peer.Step();
            Thread.Sleep(1);
        }

        // Nor does the match come to a stranger who says that the player has moved to his address.
        using var stranger = new UdpClient("127.0.0.1", server.Port) { Client = { ReceiveTimeout = 20_000 } };
        byte[] move = [Move, .. opened, (byte)line, 1, 0, 0, 0, 0];
        // Nothing steps the server between this and the answer, so the reply has to come without
        // Step. The timeout of twenty seconds keeps a missing reply from blocking for ever.
        stranger.Send([.. move, .. wrongSeal]);
        IPEndPoint? sender = null;
        // What stands between the first byte and the last eight is the proof that the stranger
        // hears at his address. He sends it back, but that doesn't replace the seal.
        var proof = stranger.Receive(ref sender)[1..^SealLength];
        stranger.Send([.. move, .. proof, .. wrongSeal]);
        Assert.Equal([Move, 1, .. wrongSeal], stranger.Receive(ref sender));

        peer.Session.SetScene(1);
        WaitFor(server, peer, () => peer.Session.Scene == 1 || peer.End is not null);
        Assert.Null(peer.End);
    }

    /// <summary>
    /// Sends noise, broken copies of real packets, and nonsense from players, while two honest ones play on.
    /// </summary>
    [Fact]
    public void AMillionPacketsThatNoGameWouldSendChangeNothing()
    {
        const int Packets = 1_000_000;
        const int Senders = 4;
        // On a machine that is too slow for everybody, a game that hears nothing for ten seconds is given up.
        const int MostSecondsOfNoise = 8;
        const int MostSeconds = 60;

        using var server = new SessionServer(port: 0);
        using var network = new BadNetwork(server.Port) { Tape = new() };
        using var first = new Peer(network.Port);
        using var second = new Peer(network.Port);
        var random = new Random(5);
        var vandals = new List<Peer>();

        void Run(double seconds)
        {
            for (var time = Stopwatch.StartNew(); time.Elapsed.TotalSeconds < seconds; Thread.Sleep(1))
            {
                server.Step();
                first.Step();
                second.Step();
            }
        }

        void WaitFor(Func<bool> condition)
        {
            for (var patience = Stopwatch.StartNew(); !condition() && patience.Elapsed.TotalSeconds < MostSeconds; )
                Run(.05);
            Assert.True(condition(), $"{first.End} {second.End} {first.State} {second.State}");
        }

        foreach (var peer in (Peer[])[first, second])
        {
            peer.Session.Enter(new() { Lobby = "coop", MostPlayers = 2 });
            WaitFor(() => peer.IsIn);
        }
        var thing = first.Share();
        Run(.3);

        var real = network.Tape.ToArray();
        // Has to start before the tasks, because Disturb reads it for its time limit.
        var end = Stopwatch.StartNew();
        var strangers = Enumerable.Range(0, Senders).Select(seed => Task.Run(() => Disturb(seed))).ToArray();
        while (!Task.WhenAll(strangers).IsCompleted)
        {
            Vandalise();
            Change(1, (uint)random.Next(1000));
            Run(.02);
        }
        // Messages that were lost among the noise are sent again.
        WaitFor(() =>
        {
            // Repeated in each poll, as the thing may change hands. The changes during the noise
            // touch word 1, so 4711 in word 0 must have come through afterwards.
            Change(0, 4711);
            return second.Session.Find(thing.Id)?.Words[0] == 4711 && first.State == second.State;
        });
        Assert.Null(first.End ?? second.End);
        vandals.ForEach(static vandal => vandal.Dispose());

        // On a busy machine a game may have heard nothing for so long that it has handed the thing over.
        void Change(int word, uint value)
        {
            // Whoever leads the thing writes. If neither player claims it at the moment, nothing
            // is changed.
            foreach (var session in (SessionClient[])[first.Session, second.Session])
                if (session.Find(thing.Id) is { } known && known.Authority == session.Player)
                    session.Change(known, word, value);
        }

        void Disturb(int seed)
        {
            // A Random isn't made for use by several threads at once, so each task has its own.
            // The seed makes its noise repeatable.
            var luck = new Random(seed);
            using var stranger = new UdpClient("127.0.0.1", server.Port);
            for (var i = 0; i < Packets / Senders && end.Elapsed.TotalSeconds < MostSecondsOfNoise; i++)
            {
                // Even turns send 1 to 199 random bytes. Odd ones copy a real packet and overwrite
                // one place per eight bytes and one more: 80 bytes get 11 changes, some perhaps on
                // the same place.
                byte[] packet;
                if (i % 2 == 0)
                    luck.NextBytes(packet = new byte[luck.Next(1, 200)]);
                else
                    for (var left = (packet = [.. real[luck.Next(real.Length)]]).Length / 8 + 1; left > 0; left--)
                        packet[luck.Next(packet.Length)] = (byte)luck.Next(256);
                stranger.Send(packet);
            }
        }

        void Vandalise()
        {
            if (vandals.Count == 0 || vandals[^1].End is not null)
                vandals.Add(new Peer(server.Port));
            var vandal = vandals[^1];
            vandal.Step();
            var message = new byte[random.Next(1, 300)];
            random.NextBytes(message);
            message[0] = (byte)random.Next(0, 24);
            if (vandal.HasConnection)
                vandal.Connection.Send(message, isReliable: true);
        }
    }

    /// <summary>
    /// Four players on a bad line change and give away things all the time. They all end with the same state.
    /// </summary>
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
            // The server is stepped in each round, the peers at the tick rate. next grows by one
            // tick and isn't set from the current time, so ticks missed in a slow round are made
            // up in the following ones.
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
                    // Players change what they lead at the moment, and in about one tick of ten
                    // each grabs a thing picked at random, so the lead moves while changes are
                    // under way.
                    var own = peer.Session.Records.Where(record => record.Authority == peer.Session.Player);
                    foreach (var record in own)
                        peer.Session.Change(record, random.Next(8), (uint)random.Next(1000));
                    if (random.Next(10) == 0)
                        peer.Session.TakeAuthority(peer.Session.Records[random.Next(peer.Session.Records.Count)]);
                }
            }
        );
        // Two seconds without changes let delayed and lost packets catch up, before the states are
        // compared.
        Run(2);

        Assert.Equal(Things, peers[0].Session.Records.Count);
        // Makes sure that the line has really lost something. Otherwise equal states would prove
        // little.
        Assert.True(peers[0].Session.LostPackets > 10);
        foreach (var peer in peers)
        {
            Assert.Equal(peers[0].State, peer.State);
            peer.Dispose();
        }
    }

    /// <summary>
    /// Steps the server and this one peer for at most twenty seconds, so other peers stand still
    /// meanwhile. The condition is asked once more at the end, and running out of time fails the
    /// test.
    /// </summary>
    private static void WaitFor(SessionServer server, Peer peer, Func<bool> condition)
    {
        for (var time = Stopwatch.StartNew(); !condition() && time.Elapsed.TotalSeconds < 20; Thread.Sleep(5))
        {
            server.Step();
            peer.Step();
        }
        Assert.True(condition());
    }
}
