/*
 * Tests the rules of the hall without sockets: peers reach a SessionHall through links in memory,
 * and the tests let ticks pass with Run. Join and Enter put a peer into _peers, and Run steps
 * those peers and then both halls. A peer taken out of _peers stands still with its link open,
 * which is not the same as one that is disposed. Where a server is lost, the players move from
 * _hall to _heir. CutLink stops a line for a while, and raw messages go past the client through
 * Connection.
 */
namespace Sessions.Tests;

public sealed class SessionTests
{
    private static readonly SessionRequest Coop = new() { Lobby = "coop", MostPlayers = 3 };

    /// <summary>
    /// Two seconds to return, so that running for three is enough to let a place lapse.
    /// </summary>
    private readonly SessionHall _hall = new() { SecondsToReturn = 2 };
    private readonly SessionHall _heir = new() { SecondsToReturn = 2 };
    private readonly List<Peer> _peers = [];

    [Fact]
    public void PlayersWhoFitMeetUntilTheDoorIsClosed()
    {
        SessionRequest OfLevel(int level) =>
            Coop with
            {
                Properties = new Dictionary<string, object> { ["level"] = level, ["type"] = "coop" },
            };
        // Sessions are matched by their properties as well as by the lobby. The two requests of
        // level 7 meet, and the one of level 8 opens a session of its own.
        var (first, second, other) = (Enter(OfLevel(7)), Enter(OfLevel(7)), Enter(OfLevel(8)));
        Assert.Equal(first.Session.Name, second.Session.Name);
        Assert.NotEqual(first.Session.Name, other.Session.Name);
        Assert.Equal((1, 2, 1), (first.Session.Player, second.Session.Player, second.Session.Master));

        var watcher = Join();
        watcher.Session.JoinLobby("coop");
        Run();
        Assert.Equal([(2, true), (1, true)], watcher.Listed.Select(entry => (entry.Players, entry.IsOpen)));
        // The lobby of this session goes on after "pvp", yet whoever looks into "pvp" finds it,
        // and doesn't see those of "coop".
        Enter(Coop with { Lobby = "pvp, another version" });
        var stranger = Join();
        stranger.Session.JoinLobby("pvp");
        Run();
        Assert.Single(stranger.Listed);

        // The second player isn't the master, so his order has no effect. The master's own order
        // below does hide the session.
        second.Session.SetRoom(isOpen: false, isVisible: false);
        Run(SessionHall.TicksPerSecond);
        Assert.Equal(2, watcher.Listed.Count);
        first.Session.SetRoom(isOpen: true, isVisible: false);
        Run(SessionHall.TicksPerSecond);
        Assert.Single(watcher.Listed);
        Assert.NotEqual(first.Session.Name, Enter(OfLevel(7)).Session.Name);

        // A hidden session isn't closed. A player who knows its name gets in, as long as there is room.
        var named = OfLevel(7) with
        {
            Name = first.Session.Name,
        };
        Assert.Equal(3, Enter(named).Session.Player);
        Assert.Equal(EndReason.Full, Enter(named).End);
        Assert.Equal(
            EndReason.IncompatibleConfiguration,
            Enter(Coop with { Lobby = "pvp", Name = other.Session.Name }).End
        );
        first.Session.SetRoom(isOpen: false, isVisible: false);
        // Frees the place of the second player. In a full session the refusal could be Full, and
        // the test wants to see Closed.
        _peers[1].Dispose();
        Run();
        Assert.Equal(EndReason.Closed, Enter(named).End);
    }

    [Fact]
    public void WhatALostPlayerLeadGoesOnAndItsCharacterWaits()
    {
        var (first, second) = (Enter(Coop), Enter(Coop));
        // The three things differ in what happens when their owner goes: the character is held for
        // him, the enemy passes to another player, and the effect vanishes.
        var character = first.Share(LeaveRule.Hold);
        var enemy = first.Share();
        var effect = first.Share(LeaveRule.Despawn);
        first.Session.Change(character, 0, 37);
        first.Session.Change(enemy, 1, 5);
        Run();
        var (name, token) = (first.Session.Name, first.Session.Token);

        // A game that stands still, for example while it loads, keeps only its own things.
        _peers.Remove(first);
        // The link stays open here and just the steps are missing. Three seconds are enough for
        // the enemy to pass to player 2.
        Run(SessionHall.TicksPerSecond * 3);
        Assert.Equal((2, 1), (second.Session.Find(enemy.Id)!.Authority, second.Session.Find(character.Id)!.Authority));
        first.Dispose();
        Run();

        Assert.Equal(2, second.Session.Master);
        Assert.Null(second.Session.Find(effect.Id));
        Assert.True(second.Session.Find(character.Id)!.IsHeld);
        var adopted = second.Session.Find(enemy.Id)!;
        Assert.Equal((2, 5), (adopted.Authority, (int)adopted.Words[1]));

        // Knowing the name isn't enough to come back. The token must belong to a player of the
        // session, and with it even a closed session lets him in.
        Assert.Equal(EndReason.NotFound, Enter(Coop with { Name = name, Token = new byte[16] }).End);
        second.Session.SetRoom(isOpen: false, isVisible: false);
        Run();
        var again = Enter(Coop with { Name = name, Token = token });
        var own = again.Session.Find(character.Id)!;
        Assert.Equal((1, 1, 37, false), (again.Session.Player, own.Authority, (int)own.Words[0], own.IsHeld));
        again.Session.Change(own, 0, 38);
        second.Session.Change(adopted, 1, 6);
        Run();
        Assert.Equal(
            (38, 6),
            ((int)second.Session.Find(character.Id)!.Words[0], (int)again.Session.Find(enemy.Id)!.Words[1])
        );

        // Even if nobody is left for a while, each player gets back only his own things.
        var other = second.Share(LeaveRule.Hold);
        Run();
        var otherToken = second.Session.Token;
        again.Dispose();
        Run();
        second.Dispose();
        Run();
        var last = Enter(Coop with { Name = name, Token = otherToken });
        Assert.Equal((2, false), (last.Session.Find(other.Id)!.Authority, last.Session.Find(other.Id)!.IsHeld));
        Assert.True(last.Session.Find(character.Id)!.IsHeld);
        // Three seconds are longer than SecondsToReturn, so the character of the player who stayed
        // away is dropped.
        Run(SessionHall.TicksPerSecond * 3);
        Assert.Null(last.Session.Find(character.Id));
    }

    [Fact]
    public void WhenTheServerIsLostTheSessionGoesOnWithAnother()
    {
        CutLink[] links = [new(_hall), new(_hall)];
        var (first, second) = (Enter(Coop, links[0]), Enter(Coop, links[1]));
        first.Session.SetScene(3);
        Run();
        var character = second.Share(LeaveRule.Hold);
        var fellow = first.Share(LeaveRule.Hold);
        var enemy = first.Share();
        var shot = first.Share(LeaveRule.Despawn);
        second.Session.Change(character, 0, 37);
        first.Session.Change(enemy, 2, 9);
        Run(100);

        foreach (var link in links)
            link.IsCut = true;
        Run();
        var (name, time) = (first.Session.Name, first.Session.Time);
        Assert.Equal((EndReason.TimedOut, EndReason.TimedOut), (first.End, second.End));

        SessionRequest Back(Peer lost) =>
            Coop with
            {
                Name = name,
                Token = lost.Session.Token,
                Snapshot = lost.Session.Snapshot,
            };
        // The heir knows nothing of the session and builds it from the snapshot that the second
        // player brings. He keeps his number 2 and becomes master, because nobody else is there.
        var again = Enter(Back(second), new InnerLink(_heir));
        Assert.Equal((2, 2, 3), (again.Session.Player, again.Session.Master, again.Session.Scene));
        Assert.InRange(again.Session.Time, time - 5, time + 10);
        var mine = again.Session.Find(character.Id)!;
        Assert.Equal((37, 2, false), ((int)mine.Words[0], mine.Authority, mine.IsHeld));
        // The things of the missing player 1 follow their leave rules: the enemy passes to player
        // 2, the shot is gone, and his character waits for him.
        Assert.Equal((9, 2), ((int)again.Session.Find(enemy.Id)!.Words[2], again.Session.Find(enemy.Id)!.Authority));
        Assert.Null(again.Session.Find(shot.Id));
        var waiting = again.Session.Find(fellow.Id)!;
        Assert.Equal((true, 1), (waiting.IsHeld, waiting.Steerer));
        Assert.NotEqual(enemy.Id, again.Share().Id);

        // The second player's copy is older than the state with which the first one has gone on.
        again.Session.Change(again.Session.Find(enemy.Id)!, 2, 10);
        Run();
        // The first player's snapshot still says 9 for the enemy. The session exists already, so
        // his copy doesn't count and he hears 10.
        var other = Enter(Back(first), new InnerLink(_heir));
        Assert.Equal((1, 10), (other.Session.Player, (int)other.Session.Find(enemy.Id)!.Words[2]));
        Assert.Equal((false, 1), (waiting.IsHeld, waiting.Authority));
        // The right name and a real snapshot don't make up for a token that the session doesn't
        // know.
        var stranger = Back(first) with { Token = [.. new byte[15], 3] };
        Assert.Equal(EndReason.NotFound, Enter(stranger, new InnerLink(_heir)).End);
    }

    [Fact]
    public void AGameThatIsNotHeardDecidesNothingThatIsEverybodys()
    {
        CutLink[] links = [new(_hall), new(_hall)];
        var (first, second) = (Enter(Coop, links[0]), Enter(Coop, links[1]));
        var character = first.Share(LeaveRule.Hold);
        var enemy = first.Share();
        Run();

        // The others go on, and hear what he has done to the enemy.
        links[0].IsDead = true;
        // Announced while the line is dead, so it waits in CutLink and arrives after the lead has
        // passed to player 2.
        var called = first.Share();
        Run(SessionHall.TicksPerSecond * 2);
        // 0 stands for nobody: the silent game no longer claims the lead, except for its own
        // character.
        Assert.Equal((0, 0, 1), (first.Session.Master, enemy.Authority, character.Authority));
        // The 3 is the length of the text that follows. The call waits for the line and is still
        // delivered, although the caller has lost the lead by then.
        first.Session.Call(enemy, isForAll: false, [3, (byte)'h', (byte)'i', (byte)'t']);
        links[0].IsDead = false;
        Run();
        Assert.Equal((2, 2, 2), (first.Session.Master, enemy.Authority, called.Authority));
        Assert.Equal(["1: hit"], second.Calls);

        // If nobody was heard, everything is as before.
        links[0].IsDead = links[1].IsDead = true;
        // During the silence even player 2 shows 0 for his own enemy. The hall has nobody else to
        // give it to, so it is his again once the lines work.
        Run(SessionHall.TicksPerSecond * 2);
        var theirs = second.Session.Find(enemy.Id)!;
        Assert.Equal(0, theirs.Authority);
        second.Session.Call(theirs, isForAll: false, [3, (byte)'h', (byte)'o', (byte)'t']);
        links[0].IsDead = links[1].IsDead = false;
        Run();
        Assert.Equal((2, 2, 2), (second.Session.Master, theirs.Authority, enemy.Authority));
        Assert.Equal(["1: hit", "2: hot"], second.Calls);

        // A game that hears nothing has stopped as well.
        links[1].IsDeaf = true;
        Run(SessionHall.TicksPerSecond * 2);
        // The second player's messages still get through, but as he hears nothing, he loses the
        // room and the enemy to player 1 and stops claiming them himself.
        Assert.Equal((1, 1, 0), (first.Session.Master, enemy.Authority, theirs.Authority));
        links[1].IsDeaf = false;
        Run();
        Assert.Equal((1, 1), (second.Session.Master, theirs.Authority));
    }

    /// <summary>This happens to two players who have minimised their windows.</summary>
    [Fact]
    public void PlayersWhoStandStillTogetherForTooLongMeetAgain()
    {
        Peer[] sleepers = [Enter(Coop), Enter(Coop)];
        sleepers[0].Session.SetScene(1);
        Run();
        foreach (var one in sleepers)
        {
            one.Session.AnnounceScene([new StateRecord(StateRecord.IdInScene(1, 1), 1, 0)]);
            one.Share(LeaveRule.Hold);
        }
        Run();
        var time = sleepers[0].Session.Time;
        // With the list empty no game is stepped, while the hall goes on for 61 seconds and puts
        // both out.
        _peers.Clear();
        Run(SessionHall.TicksPerSecond * 61);
        _peers.AddRange(sleepers);
        Run();
        Assert.All(sleepers, static one => Assert.Equal(EndReason.Dismissed, one.End));

        // They haven't missed much either.
        var first = Enter(Coop with { Name = sleepers[0].Session.Name, Token = sleepers[0].Session.Token });
        // Of the 61 seconds the match has gone on for 11 at most, so it stands still when nobody
        // has been heard for a while.
        Assert.InRange(first.Session.Time, time, time + 11 * SessionHall.TicksPerSecond);
    }

    [Fact]
    public void NobodyChangesWhatIsNotHis()
    {
        var (owner, thief) = (Enter(Coop), Enter(Coop));
        var character = owner.Session.Create(words: 4, texts: 1);
        // With a steerer set, the thief's request for authority below is refused.
        character.Steerer = owner.Session.Player;
        owner.Session.Announce(character);
        var rock = owner.Share();
        Run();

        var (seen, common) = (thief.Session.Find(character.Id)!, thief.Session.Find(rock.Id)!);
        thief.Session.TakeAuthority(seen);
        Run();
        Assert.Equal(1, seen.Authority);

        // The thief claims that everything is his own.
        (seen.Authority, common.Authority) = (2, 2);
        // The false authority is meant to get these orders past the thief's own client, so that
        // the hall has to refuse them.
        thief.Session.Change(seen, 0, 99);
        seen.Texts[0] = "mine";
        thief.Session.ShareText(seen, 0);
        thief.Session.Despawn(common);
        thief.Session.Call(seen, isForAll: false, [3, (byte)'h', (byte)'e', (byte)'y']);
        Run();
        Assert.Equal((0, ""), ((int)character.Words[0], character.Texts[0]));
        Assert.NotNull(owner.Session.Find(rock.Id));
        // The thief doesn't lose sight of the rock either, whether he has lied or led behind a dead line.
        Assert.NotNull(thief.Session.Find(rock.Id));
        // A call changes nothing by itself and may come from a player who doesn't lead the thing,
        // so it gets through.
        Assert.Equal(["2: hey"], owner.Calls);
    }

    [Fact]
    public void NonsenseAndFloodsAreShownTheDoor()
    {
        var witness = Enter(Coop);
        var random = new Random(3);
        var message = new byte[300];
        for (var i = 0; i < 2000; i++)
        {
            var vandal = i % 3 == 0 ? Join() : Enter(Coop);
            for (var left = 20; left > 0 && vandal.End is null; left--)
            {
                random.NextBytes(message);
                message[0] = (byte)random.Next(0, 24);
                vandal.Connection.Send(message.AsSpan(0, random.Next(0, message.Length)), isReliable: true);
                // The vandal isn't stepped between his messages, so End may not show yet that he
                // was put out, and the link is asked directly.
                if (vandal.Connection is InnerLink { Failure: not null })
                    break;
            }
            _peers.Remove(vandal);
            vandal.Dispose();
        }
        Run();
        Assert.Null(witness.End);

        var flooder = Enter(Coop);
        for (var i = 0; i < 5000; i++)
            flooder.Connection.Send([(byte)MessageKind.JoinLobby, 0], isReliable: true);
        flooder.Session.Receive();
        Assert.Equal(EndReason.Dismissed, flooder.End);
        Run();
        Assert.Null(witness.End);

        // A game that opens and closes its session in each tick doesn't flood games that look for one.
        var seeker = Join();
        seeker.Session.JoinLobby(Coop.Lobby);
        Run();
        // The first list is the measure: a second with a change in each tick may cost at most as
        // much again, though something must arrive.
        var listing = seeker.Session.BytesReceived;
        for (var tick = 0; tick < SessionHall.TicksPerSecond; tick++)
        {
            witness.Session.SetRoom(isOpen: tick % 2 == 0, isVisible: true);
            Run(1);
        }
        Assert.InRange(seeker.Session.BytesReceived, listing + 1, 2 * listing);
    }

    /// <summary>These messages are well written, but no game would send them.</summary>
    [Fact]
    public void ATrickOfOneGameHarmsNoOther()
    {
        var witness = Enter(Coop with { Lobby = "quiet" });
        var writer = new WireWriter();

        // This sends a text for an object without texts.
        var scribbler = Enter(Coop);
        var bare = scribbler.Session.Create(words: 1, texts: 0);
        scribbler.Session.Announce(bare);
        // The text is written by hand for place 5 of an object that was made with none.
        writer.Begin(MessageKind.Text).Put(bare.Id);
        writer.Put(5u);
        writer.Put("");
        scribbler.Connection.Send(writer.Written, isReliable: true);

        // This announces more things in a scene than any scene has.
        var builder = Enter(Coop);
        builder.Session.SetScene(1);
        Run();
        for (var part = 0; part < 3; part++)
            builder.Session.AnnounceScene([
                .. Enumerable
                    .Range(1, 2000)
                    .Select(i => new StateRecord(StateRecord.IdInScene(1, part * 2000 + i), 1, 0)),
            ]);

        // This claims that another server has lost a session of 255 players.
        writer.Clear();
        // The fields follow the order in Liar.Snapshot: two numbers, a flag, 255 players with a
        // byte for each, then no gone ids and no things.
        writer.Put(0);
        writer.Put(1);
        writer.Put(true);
        writer.Put(byte.MaxValue);
        writer.Put(new byte[byte.MaxValue]);
        writer.Put(0u);
        writer.Put(0u);
        var heir = Enter(Coop with { Name = "lost", Token = new byte[16], Snapshot = writer.Written.ToArray() });

        Run();
        Assert.All(
            [scribbler, builder, heir],
            static vandal => Assert.Equal(EndReason.Dismissed, ((InnerLink)vandal.Connection).Failure)
        );
        Assert.Null(witness.End);
    }

    private Peer Join(IGameLink? link = null)
    {
        var peer = new Peer(link ?? new InnerLink(_hall));
        _peers.Add(peer);
        return peer;
    }

    /// <summary>
    /// Two ticks are enough for the hall's answer to be heard, so tests read Player or End right
    /// after. A refusal doesn't throw but shows in End.
    /// </summary>
    private Peer Enter(SessionRequest request, IGameLink? link = null)
    {
        var peer = Join(link);
        peer.Session.Enter(request);
        Run(ticks: 2);
        return peer;
    }

    private void Run(int ticks = 4)
    {
        // Peers are stepped before the halls, so what a peer sends in a tick is there when its
        // hall advances. The list mustn't change during the inner loop.
        for (; ticks > 0; ticks--)
        {
            foreach (var peer in _peers)
                peer.Step();
            _hall.Advance();
            _heir.Advance();
        }
    }
}
