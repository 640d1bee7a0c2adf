/*
 * Checks the player in network matches: how he walks, what he reports, and what the games of a
 * match show of each other. One test runs a solo NetworkRunner, the others a MatchTable whose
 * seats each hold a game of their own. Do and Ask run code inside one seat, so
 * PlayerFacade.Instance there means that seat's own player. Input and changes take effect as the
 * table steps, and TicksPerSecond steps make one second.
 */
using Torvik.Combat;
using Torvik.Content.Matches;
using Torvik.Content.MatchPlay.Tests;
using Torvik.Content.Skills;
using Torvik.Enemies;
using Torvik.Hero;

namespace Torvik.Content.Hero.Tests;

public sealed class PlayerInMatchTests
{
    [Fact]
    public void InAMatchThePlayerTellsHowItWalks()
    {
        using var game = new TestGame();
        game.Add(
            new GameObject("Floor", layer: 23)
            {
                new BoxCollider { Centre = new(0, -1, 0), Size = new(80, 2, 80) },
            }
        );
        var runner = NetworkRunner.StartSolo();
        // He is spawned .1 above the floor's surface at y 0, and the half second below lets him
        // land before IsGrounded is read.
        var player = runner.Spawn(MatchPlayers.MatchPlayer, at: new(0, .1f, 0), inputAuthority: runner.LocalPlayer);
        var movement = player.GameObject.Need<PlayerMovement>();
        game.RunFor(.5f);
        Assert.Equal((false, true), (movement.IsMoving, movement.IsGrounded));

        InputState.Current.Press(Key.W);
        game.RunFor(1);
        var speed = movement.Velocity.Flat().Length();
        Assert.True(movement.IsMoving);
        Assert.InRange(speed, 6.5f, 8);
        // After one second at this speed he would have gone exactly that far; the lower bound of
        // 70 % leaves room for getting up to speed.
        Assert.InRange(movement.Transform.Position.Flat().Length(), speed * .7f, speed);
        // Place may differ from the transform by less than the way walked in one tick.
        Assert.True(Vector3.Distance(movement.Place, movement.Transform.Position) < speed * NetworkClock.TickSeconds);

        InputState.Current.Release(Key.W);
        movement.Warp(new(9, .1f, 9));
        // Read without a step in between: a warp has to move Place at once.
        Assert.Equal(new(9, .1f, 9), movement.Place);
        game.RunFor(.3f);
        Assert.False(movement.IsMoving);
        runner.Shutdown();
    }

    [Fact]
    public void ReportsTellWhatOneWearsOneselfNotWhatFellowsDo()
    {
        var told = new List<string>();
        using var table = new MatchTable(
            ClosingTime.Scene,
            players: 2,
            seed: 1,
            prepare: _ =>
            {
                // Consent and the listener are set up in prepare, so that lines written while the
                // match gets going are caught too.
                Device.Handset.Current.Privacy.AllowAll();
                Device.DevToDev.Log.Written += told.Add;
            }
        );
        // Two seats give one line each. If each game also reported its fellow's helmet, there
        // would be four.
        Assert.Equal(2, told.Count(static line => line.StartsWith("user equipped_helmet")));
        Assert.DoesNotContain(told, static line => line.StartsWith("user level_"));
    }

    /// <summary>A player who is lost and doesn't come back is taken away after a minute.</summary>
    [Fact]
    public void APlayerStillWalksOnceAFellowIsTakenAway()
    {
        using var table = new MatchTable(ClosingTime.Scene, players: 2, seed: 1);
        // Seat 1 takes its own player out of the match, and seat 0 must be able to walk
        // afterwards.
        table.Seats[1].Do(static _ => NetworkRunner.Current!.Despawn(PlayerFacade.Instance!.Object!));
        table.Step();
        table.Seats[0].Do(static _ => InputState.Current.Press(Key.W));
        for (var i = 0; i < 5; i++)
            table.Step();
        Assert.True(table.Seats[0].Ask(static _ => PlayerFacade.Instance!.Movement.IsMoving));
    }

    /// <summary>A match may end while he walks and shoots.</summary>
    [Fact]
    public void APlayerWhoIsTakenOutOfTheGameStandsStill()
    {
        using var table = new MatchTable(ClosingTime.Scene, players: 2, seed: 1);
        table
            .Seats[0]
            .Do(static _ =>
            {
                PlayerFacade.Instance!.Movement.SetLookAtMode(PlayerLookAtMode.AttackThenMove);
                InputState.Current.Press(Key.W);
            });
        for (var i = 0; i < MatchTable.TicksPerSecond; i++)
            table.Step();
        // Makes sure that he runs first, or the check after DisablePlayer would prove nothing.
        Assert.True(IsRunning());

        // W is still held, so it must be DisablePlayer that brings him to a stop.
        table.Seats[0].Do(static _ => PlayerFacade.Instance!.DisablePlayer());
        for (var i = 0; i < MatchTable.TicksPerSecond; i++)
            table.Step();
        Assert.False(IsRunning());

        bool IsRunning() =>
            table
                .Seats[0]
                .Ask(static _ => PlayerFacade.Instance!.GetInChildren<Animator>()!.Is(PlayerAnimatorHashes.MoveAxisY));
    }

    /// <summary>The game that leads the staff still sees him at the place that he has just left.</summary>
    [Fact]
    public void StaffHitsAPlayerAsHisOwnGameShowsIt()
    {
        using var table = new MatchTable(ClosingTime.Scene, players: 2, seed: 1);
        var health = Health();

        // In seat 0 the one struck is a fellow, so IsForShow is false and his health must not
        // change.
        table.Seats[0].Do(static _ => Strike(PlayerFacade.All.Single(static one => one != PlayerFacade.Instance)));
        Assert.Equal(health, Health());

        // In seat 1 the one struck is its own player, so IsForShow is true and the blow costs him
        // 10.
        table.Seats[1].Do(static _ => Strike(PlayerFacade.Instance!));
        Assert.Equal(health - 10, Health());

        static void Strike(PlayerFacade player) =>
            player.GameObject.Hit(
                new()
                {
                    Amount = 10,
                    IsOfStaff = true,
                    IsForShow = player == PlayerFacade.Instance,
                }
            );

        // Five steps give a change time to travel between the games before the owner's seat is
        // asked.
        int Health()
        {
            for (var i = 0; i < 5; i++)
                table.Step();
            return table.Seats[1].Ask(static _ => PlayerFacade.Instance!.Health.CurrentValue);
        }
    }

    [Fact]
    public void WhatWeakensStaffHelpsEveryPlayer()
    {
        using var table = new MatchTable(MatchGround.Key, players: 2, seed: 1);
        // A seat whose clerk is missing or not yet spawned keeps the loop going, which makes the
        // non-null use in FindDamage valid.
        while (table.AskAll(FindClerk).Exists(static clerk => clerk is not { IsSpawned: true }))
            table.Step();
        var damage = FindDamage();

        // The effect is added in seat 0 alone, yet the damage has to fall in each seat.
        table.Seats[0].Do(static game => FindClerk(game)!.Need<EffectsHandler>().AddEffect(Aftermath.RingingEars(1)));
        for (var i = 0; i < 5; i++)
            table.Step();
        // The damage must be lower than before but still at least 1.
        Assert.All(FindDamage(), weakened => Assert.InRange(weakened, 1, damage[0] - 1));

        // Five seconds on, the effect has worn off and each seat is back at its first value.
        for (var i = 0; i < 5 * MatchTable.TicksPerSecond; i++)
            table.Step();
        Assert.Equal(damage, FindDamage());

        List<int> FindDamage() => table.AskAll(static game => FindClerk(game)!.Damage);

        static Enemy? FindClerk(Game game) => game.Scenes.Find<Enemy>();
    }

    [Fact]
    public void AFellowWhoseLineIsDeadDoesNotRunOnTheSpot()
    {
        using var table = new MatchTable(ClosingTime.Scene, players: 2, seed: 1);
        table.Seats[1].Do(static _ => InputState.Current.Press(Key.W));
        Run(table.Step);
        Assert.True(IsSeenRunning());

        // Only seat 0's game advances now, so it hears nothing more from seat 1, where W is still
        // held.
        Run(() => table.Seats[0].Do(static game => game.Step(MatchTable.StepSeconds)));
        Assert.False(IsSeenRunning());

        bool IsSeenRunning() =>
            table
                .Seats[0]
                .Ask(static _ =>
                    PlayerFacade
                        .All.Single(static one => one != PlayerFacade.Instance)
                        .GetInChildren<Animator>()!
                        .Is(PlayerAnimatorHashes.MoveAxisY)
                );

        static void Run(Action step)
        {
            for (var i = 0; i < MatchTable.TicksPerSecond; i++)
                step();
        }
    }
}
