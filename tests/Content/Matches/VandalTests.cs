/*
 * Sets a real game and a bare `Peer`, the vandal, in one `SessionHall` and lets the vandal do
 * random deeds to the shared records for 20 seconds. `Disturb` rolls one deed for a record, with
 * `Spawn` and `Any` supplying new objects and odd values, while `Run` moves game and hall on
 * together. Afterwards the match must still run, the player must be able to leave it, and his
 * coins and tickets must not have shrunk.
 */
using Sessions;
using Torvik.Content.Economy;
using Torvik.Multiplayer;
using Torvik.Ui;

namespace Torvik.Content.Matches.Tests;

/// <summary>Tests a match in which the program of one player is no honest game.</summary>
public sealed class VandalTests
{
    /// <summary>
    /// Values at the edges of the number range. Read as a signed int, the last two turn into the
    /// lowest int and -1.
    /// </summary>
    private static readonly uint[] Extremes = [0, 1000, 100_000, int.MaxValue, (uint)int.MaxValue + 1, uint.MaxValue];

    private static readonly string[] Templates = [.. Registry.All.AllTemplates.Select(static entry => entry.FullKey)];

    /// <summary>
    /// The fixed seed makes a failure repeatable. The test class is created anew for each case, so
    /// both places start from the same rolls.
    /// </summary>
    private readonly Random _random = new(5);

    [Theory]
    [InlineData(ClosingTime.Scene)]
    [InlineData(Neighbours.Scene)]
    public void WhateverAFellowSendsTheGameGoesOnAndAllAtHomeStaysAsItWas(string place)
    {
        const int Seconds = 20;
        const int DeedsPerTick = 8;

        using var game = new TestGame();
        (Currencies.Coins.Value, Currencies.Tickets.Value) = (70, 3);
        game.Game.Scenes.Load(place);
        // With the loader off, the test takes the steps itself, and their order matters: join,
        // enter, register the scene, spawn the player, count down.
        game.Game.Scenes.Find<MultiplayerMapLoader>()!.Enabled = false;
        var hall = new SessionHall();
        var match = NetworkRunner.Join(new InnerLink(hall));
        match.Enter(new() { Lobby = "" }).Forget();
        Run(.1f);
        match.RegisterScene(game.Game.Scenes.Active);
        Run(.1f);
        var course = GameStateController.Current!;
        course.SpawnPlayer(match.LocalPlayer);
        course.OnStartCountdown();
        Run(course.StartDelay + 1);
        // Without this check the test could pass on a match that had not begun.
        Assert.True(NetworkMapGameFlow.Instance!.IsPlaying);

        var vandal = new Peer(new InnerLink(hall)) { HearsLies = true };
        vandal.Session.Enter(new() { Lobby = "" });
        for (var ticks = Seconds * SessionHall.TicksPerSecond; ticks > 0; ticks--)
        {
            vandal.Step();
            // A roll that hits the match's course uses up one of the eight deeds without effect.
            for (var left = vandal.IsIn ? DeedsPerTick : 0; left > 0; left--)
                // If he held the match's course, he would soon send everybody home.
                if (
                    vandal.Session.Records[_random.Next(vandal.Session.Records.Count)] is var thing
                    && thing.Id != course.Object!.Id
                )
                    Disturb(vandal.Session, thing);
            Run(1f / SessionHall.TicksPerSecond);
        }
        // Had his session ended on the way, the later deeds would have tested nothing.
        Assert.Null(vandal.End);
        Assert.Equal(match, NetworkRunner.Current);

        // The vandal takes the place itself away, and there is still a way home.
        foreach (var thing in vandal.Session.Records.ToArray())
            vandal.Session.TakeAuthority(thing);
        // He takes hold of the records first and steps once before removing them, as in `Disturb`,
        // where he despawns just what is his own.
        vandal.Step();
        foreach (var thing in vandal.Session.Records.ToArray())
            vandal.Session.Despawn(thing);
        Run(1);
        Assert.False(NetworkMapGameFlow.InstanceExists);
        MatchExit.Ask();
        GenericPopup.Instance!.YesButton.Clicked.Raise();
        Assert.Null(NetworkRunner.Current);
        // Each error was reported and did no further harm.
        game.TakeErrors();

        game.Game.Scenes.Load("Face Gallery");
        game.RunFor(1);
        // Coins may have been earned in the match, so they are only kept from falling below 70,
        // but the tickets have to be exactly 3.
        Assert.Equal((true, 3), (Currencies.Coins.Value >= 70, Currencies.Tickets.Value));

        void Run(float seconds)
        {
            // The count is a float, so the loop stops at half a tick to round it. One tick may
            // come out as 1.0001, and a limit of 0 would then run two.
            for (var ticks = seconds * SessionHall.TicksPerSecond; ticks > .5f; ticks--)
            {
                game.Step(1f / SessionHall.TicksPerSecond);
                hall.Advance();
            }
        }
    }

    private void Disturb(SessionClient session, StateRecord thing)
    {
        var isOwn = thing.Authority == session.Player;
        // A roll whose condition fails falls through to the default, as 6 and 7 do: rolling 0 for
        // a record he already holds changes one of its words. Spawning needs a 2 and then one
        // chance in ten, so it comes about once in 80 deeds.
        switch (_random.Next(8))
        {
            case 0 when !isOwn:
                session.TakeAuthority(thing);
                break;
            case 1 when isOwn && thing.Texts.Length > 0:
                var text = _random.Next(thing.Texts.Length);
                thing.Texts[text] = new string('W', _random.Next(300));
                session.ShareText(thing, text);
                break;
            case 2 when _random.Next(10) == 0:
                Spawn(session, thing);
                break;
            case 3 when isOwn && _random.Next(10) == 0:
                session.Despawn(thing);
                break;
            case 4 or 5:
                var call = new WireWriter();
                call.Put((byte)_random.Next(6));
                call.Put((byte)_random.Next(6));
                for (var left = _random.Next(12); left > 0; left--)
                    call.Put((int)Any());
                session.Call(thing, isForAll: _random.Next(2) == 0, call.Written);
                break;
            default:
                if (isOwn && thing.Words.Length > 0)
                    session.Change(thing, _random.Next(thing.Words.Length), Any());
                break;
        }
    }

    /// <summary>Makes another object of the same kind, or any other one that the game knows.</summary>
    private void Spawn(SessionClient session, StateRecord thing)
    {
        var copy = session.Create(thing.Words.Length, thing.Texts.Length);
        thing.Words.CopyTo(copy.Words, 0);
        (copy.Origin, copy.Steerer) = (thing.Origin, session.Player);
        // A record without an origin gives nothing to copy, so one is made up from a random
        // template key and seven random numbers.
        if (copy.Origin.Length == 0)
        {
            var origin = new WireWriter();
            origin.Put(Templates[_random.Next(Templates.Length)]);
            for (var left = 7; left > 0; left--)
                origin.Put((int)Any());
            copy.Origin = origin.Written.ToArray();
        }
        session.Announce(copy);
    }

    private uint Any() => _random.Next(2) == 0 ? Extremes[_random.Next(Extremes.Length)] : (uint)_random.Next(20);
}
