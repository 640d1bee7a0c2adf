/*
 * Drives whole floors by warping the player onto a trigger or into a lane and running the game
 * until something can be seen to happen. Enter builds the game with cave and player and, unless
 * isStaffed is set, switches the camps off, so some tests search with inactive: true and activate
 * the camps themselves. Player looks up the current PlayerFacade on each use and needs a game that
 * has been entered. Control.IsLocked marks a ride or a throw: tests wait first for it to begin and
 * then for it to end.
 */
using Torvik.Combat;
using Torvik.Content.Enemies;
using Torvik.Content.Floors;
using Torvik.Enemies;
using Torvik.Enemies.Zones;
using Torvik.HardMode;
using Torvik.Hero.Presence;
using Torvik.Luck;
using Torvik.Machines;
using Torvik.StandingStill;
using Torvik.Travel;
using static Torvik.Content.Machines.Tests.MachineFloor;

namespace Torvik.Content.Machines.Tests;

/// <summary>
/// Tests what the machines of the floors do with the player: they carry, throw and hurt him, but never hold him.
/// </summary>
public sealed class MachineTests
{
    /// <summary>
    /// The number is the sideways push on the stick that leads to the bridge: -1 in the records, 1
    /// in the old crown.
    /// </summary>
    public static TheoryData<Template, int> FloorsWithBridge =>
        new() { { RecordsFloor.RecordsCave, -1 }, { OldCrownFloor.OldCrownCave, 1 } };

    [Fact]
    public void ARaftTakesAPlayerWhoStandsStillToTheOtherBankAndBack()
    {
        using var game = Enter(DrainsFloor.DrainsCave);
        var raft = Find<Elevator>(game, "drains_raft_west");
        var (west, east) = (raft.TravelPoints[0], raft.TravelPoints[1]);

        Player.Warp(west.Trigger.Transform.Position);
        // The lock must be seen before its end is awaited. Without this wait the next one would be
        // met at once, with the player still on the first bank.
        game.WaitFor(() => Player.Control.IsLocked, limit: 3);
        game.WaitFor(() => !Player.Control.IsLocked, limit: 12);
        Assert.InRange(Vector3.Distance(Player.Transform.Position, east.Landing.Position), 0, .3f);

        // The raft stays there, and comes when it is called.
        Player.Warp(west.Trigger.Transform.Position);
        // The limit is 9 seconds and not 3, because the raft has to come back from the east bank
        // before it can take him.
        game.WaitFor(() => Player.Control.IsLocked, limit: 9);
        game.WaitFor(() => !Player.Control.IsLocked, limit: 12);
        Assert.InRange(Vector3.Distance(Player.Transform.Position, east.Landing.Position), 0, .3f);
        game.RunFor(1);
        Assert.True(Player.CharacterController.IsGrounded);
    }

    /// <summary>The key lies on the second storey, its chest stands on the first.</summary>
    [Fact]
    public void TheLiftPassesNoStoreyOnItsWayDown()
    {
        using var game = Enter(PostGalleryFloor.PostGalleryCave);
        var lift = Find<Elevator>(game, "post_gallery_lift");
        var (ground, chest, key) = (lift.TravelPoints[0], lift.TravelPoints[1], lift.TravelPoints[2]);

        // Zip with the same list moved on by one gives four legs: ground to chest, chest to key,
        // key to chest, chest to ground. A lift that went from the key straight to the ground
        // would miss the landing of the third leg.
        ElevatorPoint[] ride = [ground, chest, key, chest, ground];
        foreach (var (from, to) in ride.Zip(ride.Skip(1)))
        {
            Player.Warp(from.Trigger.Transform.Position);
            game.WaitFor(() => Player.Control.IsLocked, limit: 3);
            game.WaitFor(() => !Player.Control.IsLocked, limit: 12);
            Assert.InRange(Vector3.Distance(Player.Transform.Position, to.Landing.Position), 0, .3f);
        }
    }

    [Fact]
    public void WhereARaftLandsInACampNobodyIsAttackedBeforeHeGoesOn()
    {
        using var game = Enter(DrainsFloor.DrainsCave, isStaffed: true);
        var raft = Find<Elevator>(game, "drains_raft_west");
        var camp = Find<CombatZone>(game, "drains_camp_overflow");
        Player.Hittable.SetInvincibility(true);
        Player.Warp(raft.TravelPoints[0].Trigger.Transform.Position);
        game.WaitFor(() => Player.Control.IsLocked, limit: 3);
        game.WaitFor(() => !Player.Control.IsLocked, limit: 12);

        game.RunFor(5);
        // Both checks are needed: the camp has noticed the player, so its staying in Initial is
        // not due to his being out of its sight.
        Assert.True(camp.IsPlayerDetected);
        Assert.Equal(CombatZoneState.Initial, camp.CurrentState);

        // Once he goes on into the middle of the camp, the fight must start after all, so the
        // peace at the landing is no lasting one.
        Player.Warp(camp.Transform.Position);
        game.WaitFor(() => camp.CurrentState == CombatZoneState.Active, limit: 3);
    }

    /// <summary>The staff of a camp appears wherever there is a player whom it fights.</summary>
    [Fact]
    public void APlayerWhoRidesOutOfACampHasLeftItsFight()
    {
        using var game = Enter(DrainsFloor.DrainsCave, isStaffed: true);
        var raft = Find<Elevator>(game, "drains_raft_west");
        var camp = Find<CombatZone>(game, "drains_camp_grating");
        Player.Hittable.SetInvincibility(true);
        Player.Warp(camp.Transform.Position);
        game.WaitFor(() => Player.IsInCombatZone, limit: 3);

        Player.Warp(raft.TravelPoints[0].Trigger.Transform.Position);
        game.WaitFor(() => Player.Control.IsLocked, limit: 3);
        // The camp still has him when the raft takes him. It is therefore the ride that ends the
        // fight, and not the warp to the raft.
        Assert.True(camp.IsPlayerDetected);
        game.WaitFor(() => !Player.Control.IsLocked, limit: 12);

        Assert.False(camp.IsPlayerDetected);
        Assert.False(Player.IsInCombatZone);
    }

    /// <summary>
    /// Many players stand still after the last blow, and would see the chest come down from the other bank.
    /// </summary>
    [Fact]
    public void NoRaftCarriesAWinnerAwayFromHisChest()
    {
        using var game = Enter(DrainsFloor.DrainsCave, isStaffed: true);
        var camp = Find<CombatZone>(game, "drains_camp_overflow");
        Player.Hittable.SetInvincibility(true);
        Player.Warp(camp.Transform.Position);
        // The killing is part of the condition and is repeated with each check, so that enemies
        // who appear after the first check fall too.
        game.WaitFor(
            () =>
            {
                game.Game.Scenes.FindAll<Enemy>().ForEach(static enemy => enemy.Health.Kill());
                return camp.IsCompleted;
            },
            limit: 30
        );

        Player.Warp(Find<Elevator>(game, "drains_raft_east").TravelPoints[0].Trigger.Transform.Position);
        // Four seconds are more than the 3 within which a raft takes a standing player in the
        // other tests, so an unlocked player here means that the raft refuses him.
        game.RunFor(4);
        Assert.False(Player.Control.IsLocked);

        // Taking the chest is all that changes. The player has not moved, and the raft must now
        // take him from where he stands.
        camp.GetInChildren<ChestCollectable>()!.OnCollected(0);
        game.WaitFor(() => Player.Control.IsLocked, limit: 3);
    }

    /// <summary>On his way to the raft the player is beside the camp for a moment, and nearly in it.</summary>
    [Fact]
    public void APlayerWhoFaintsAtTheEdgeOfACampHasLeftItsFight()
    {
        using var game = Enter(DrainsFloor.DrainsCave, isStaffed: true);
        var raft = Find<Elevator>(game, "drains_raft_west");
        var camp = Find<CombatZone>(game, "drains_camp_grating");
        // Tries ten moments of the leap, 0, 4, 8 and so on up to 36 frames after the lock, which
        // is 0 to .6 seconds. A mistake at the camp's edge may show at only one of them.
        for (var frames = 0; frames < 40; frames += 4)
        {
            Player.Warp(raft.TravelPoints[0].Trigger.Transform.Position);
            game.WaitFor(() => Player.Control.IsLocked, limit: 9);
            game.RunFor(frames / 60f);

            Player.Health.Kill();
            // The camp is asked only after the player is alive again, with .1 seconds more for it
            // to notice where he is.
            game.WaitFor(() => !Player.Health.IsDead, limit: 9);
            game.RunFor(.1f);
            Assert.False(camp.IsPlayerDetected, $"{frames} frames after the leap");
        }
    }

    /// <param name="seconds">Seconds after the raft has taken him: during his hop, and on the water.</param>
    [Theory]
    [InlineData(.1f)]
    [InlineData(1.5f)]
    public void APlayerWhoFaintsOnTheWayLiesOnTheRaftUntilHeIsLetGo(float seconds)
    {
        using var game = Enter(DrainsFloor.DrainsCave);
        var raft = Find<Elevator>(game, "drains_raft_west");
        Player.Warp(raft.TravelPoints[0].Trigger.Transform.Position);
        game.WaitFor(() => Player.Control.IsLocked, limit: 3);
        game.RunFor(seconds);

        Player.Health.Kill();
        game.RunFor(.1f);
        Assert.False(raft.Need<Passenger>().IsAboard);
        game.RunFor(1);
        // The positions must be equal and not merely near: the body is held on the platform even
        // though Passenger no longer counts him as aboard.
        Assert.Equal(raft.Platform.Position, Player.Transform.Position);
        // Five seconds later he must not have been taken aboard again.
        game.RunFor(5);
        Assert.False(raft.Need<Passenger>().IsAboard);
    }

    [Fact]
    public void ATrapWarnsBeforeItHurtsAndRestsWhileNobodyIsNear()
    {
        using var game = Enter(RepossessionYardFloor.RepossessionYardCave);
        var trap = game.Game.Scenes.FindAll<FloorTrap>()[0];
        var (warned, struck) = (0, 0);
        trap.OnWarning.Add(() => warned++);
        trap.OnStrike.Add(() => struck++);
        // At 40 away the trap has to stay quiet for 8 seconds. The same time is enough for a
        // warning below, where he stands on it.
        Player.Warp(trap.Transform.Position + new Vector3(0, 0, 40));
        game.RunFor(8);
        Assert.Equal(0, warned);

        Player.Warp(trap.Transform.Position);
        game.WaitFor(() => warned == 1, limit: 8);
        // After four fifths of the warning he must still be unhurt, which leaves him time to step
        // off. The strike then has to come within a second.
        game.RunFor(trap.WarningTime * .8f);
        Assert.True(Player.Health.IsFull);
        game.WaitFor(() => struck == 1, limit: 1);
        Assert.False(Player.Health.IsFull);
    }

    [Fact]
    public void AKingTurnsUntilHeLooksTheRightWay()
    {
        using var game = Enter(OldCrownFloor.OldCrownCave);
        var king = game.Game.Scenes.FindAll<TurningStatue>().MaxBy(static king => king.RightWay)!;
        // The player has only a foot in the ring.
        Player.Warp(
            king.Trigger.Transform.Position + new Vector3(king.Trigger.Need<SphereCollider>().Radius + .1f, 0, 0)
        );
        game.WaitFor(() => king.LooksRight, limit: 10);
        // Three more seconds on the same spot show that the king stops there and does not turn
        // past the right way.
        game.RunFor(3);
        Assert.True(king.LooksRight);

        // The two kings belong together by sharing one Prize object. It is looked at only after
        // both look the right way.
        var other = game
            .Game.Scenes.FindAll<TurningStatue>()
            .Find(other => other != king && other.Prize == king.Prize)!;
        Player.Warp(other.Trigger.Transform.Position);
        game.WaitFor(() => other.LooksRight, limit: 10);
        Assert.True(king.Prize!.Prize.Active);
        // If the player could ask the kings again, they would turn away for nothing.
        Assert.All([king, other], static one => Assert.False(one.Trigger.GameObject.Active));
    }

    [Theory]
    [InlineData("records")]
    [InlineData("old_crown")]
    public void APlayerWhoStaysInALaneIsShot(string floor)
    {
        const float Before = 4.5f;

        using var game = Enter(() => CaveList.All.List.Single(cave => cave.Id == floor).Asset());
        var traps = game.Game.Scenes.FindAll<FireballTrap>();
        Assert.NotEmpty(traps);
        // Enter has switched the camps off, and a trap that belongs to a camp shoots only while it
        // fights, as the lamp's test below shows. Hence the search for inactive camps too, and
        // Activate.
        foreach (var camp in game.Game.Scenes.FindAll<CombatZone>(inactive: true))
            camp.Activate();
        foreach (var trap in traps)
        {
            // Healing before each trap makes sure that the wound awaited below comes from this one
            // and not from the last.
            Player.Health.HealFully();
            Player.Warp(trap.Transform.Position + trap.Transform.Forward * Before);
            // Two pauses between shots and 2 seconds on top let a shot that has just gone off pass
            // and the next one arrive.
            game.WaitFor(() => !Player.Health.IsFull, limit: 2 * trap.TimeBetweenShots + 2);
        }
    }

    [Fact]
    public void AWaveHurtsAPlayerWhoStaysInItsLaneAndIsGoneAfterwards()
    {
        using var game = Enter(CisternFloor.CisternCave);
        foreach (var camp in game.Game.Scenes.FindAll<CombatZone>(inactive: true))
            camp.Activate();
        var trap = game.Game.Scenes.FindAll<SurgeTrap>()[0];
        var (warned, struck) = (0, 0);
        trap.OnWarning.Add(() => warned++);
        trap.OnSurge.Add(() => struck++);
        Player.Warp(trap.Transform.Position + trap.Transform.Forward * 4);

        // The limit adds up the phases before a surge, the starting delay, the rest and the
        // warning, with a second to spare.
        game.WaitFor(() => struck == 1, limit: trap.StartingDelay + trap.InactiveTime + trap.WarningTime + 1);
        Assert.Equal((1, true), (warned, trap.Wave.Active));
        game.WaitFor(() => !Player.Health.IsFull, limit: 1);
        // The wave may last as long as it needs for its lane, length divided by speed, and a
        // second more: a lane of 12 at speed 4 would give 3 + 1 = 4 seconds.
        game.WaitFor(() => !trap.Wave.Active, limit: trap.Length / trap.Speed + 1);
    }

    [Fact]
    public void TurnedBeltsBringOreOnceAVisit()
    {
        using var game = Enter(BoilerFloorPlace.BoilerFloorCave);
        var loads = game.Game.Scenes.FindAll<BeltOre>(inactive: true);
        var belt = loads[0].GetInParents<ConveyorBelt>()!;
        // He stands 2 beside the belt, so ore reaches his backpack only if the belt brings it to
        // him. Until the lever is used, 3 seconds must bring none.
        var beside = belt.Transform.Position + new Vector3(2, 0, 0);
        Player.Warp(beside);
        game.RunFor(3);
        Assert.Equal(0, Player.Backpack.Count);

        game.Game.Scenes.FindAll<Lever>().Single(static lever => lever.Name == "boiler_floor_lever").DisableLever();
        // Waits for the loads of this belt only, since other belts may have loads as well. A load
        // that has been delivered has its Load disabled.
        game.WaitFor(
            () => loads.Where(load => load.GetInParents<ConveyorBelt>() == belt).All(static load => !load.Load.Enabled),
            limit: 20
        );
        game.RunFor(2);
        var brought = Player.Backpack.Count;
        Assert.InRange(brought, 4, 20);
        // With the loads used up, 6 more seconds must leave the count as it is, which shows that
        // the belt doesn't fill again during the visit.
        game.RunFor(6);
        Assert.Equal(brought, Player.Backpack.Count);
    }

    [Fact]
    public void ALampShootsOnlyWhileItsCampFights()
    {
        using var game = Enter(RecordsFloor.RecordsCave);
        var camp = game
            .Game.Scenes.FindAll<CombatZone>(inactive: true)
            .Single(static one => one.Name == "records_camp_index");
        // The trap nearest to the camp is taken for its lamp.
        var lamp = game
            .Game.Scenes.FindAll<FireballTrap>()
            .MinBy(lamp => Vector3.Distance(lamp.Transform.Position, camp.Transform.Position))!;
        var (aimed, shot) = (0, 0);
        lamp.OnAim.Add(() => aimed++);
        lamp.OnShot.Add(() => shot++);
        Player.Warp(lamp.Transform.Position + lamp.Transform.Forward * 4);

        camp.Activate();
        game.WaitFor(() => aimed == 1, limit: 2 * lamp.TimeBetweenShots);
        // The camp is won .1 seconds before the aim would end in a shot. In the three pauses that
        // follow, the lamp must neither shoot nor aim again.
        game.RunFor(lamp.AimTime - .1f);
        camp.Complete();
        game.RunFor(3 * lamp.TimeBetweenShots);
        Assert.Equal(1, aimed);

        // The cleared camp fights a second time, and the lamp has to aim afresh.
        camp.ClearData();
        camp.Activate();
        game.WaitFor(() => aimed == 2, limit: 2 * lamp.TimeBetweenShots);
        game.RunFor(lamp.AimTime - .1f);
        // This covers both aims: the first was broken off, and the second is still .1 seconds
        // short. A lamp that went on with the rest of its first aim would have shot by now.
        Assert.Equal(0, shot);
    }

    /// <summary>This holds whichever way the player runs meanwhile.</summary>
    [Fact]
    public void AMattressThrowsNobodyOffTheFloor()
    {
        using var game = Enter(RepossessionYardFloor.RepossessionYardCave);
        Player.Need<LegacyHealth>().IsSpared = true;
        var ground = Player.Need<PositionOnNavMesh>();
        foreach (var mattress in game.Game.Scenes.FindAll<PlayerBounceUp>())
            for (var way = 0; way < 8; way++)
            {
                var place = mattress.Transform.Position;
                // The stick is let go before the warp, or the direction of the last round would
                // carry him away from the start.
                InputState.Current.MoveStick(Stick.Left, default);
                Player.Warp(place + new Vector3(0, 0, -4));
                game.RunFor(.1f);
                // The player may have run into something that is shown to him.
                game.WaitFor(() => !Player.Control.IsLocked, limit: 12);
                Player.Warp(place);
                // Eight directions, 45 degrees apart: way 0 pushes to (0, 1), way 1 to about (.71,
                // .71), way 2 to (1, 0).
                var (sine, cosine) = MathF.SinCos(way * MathF.Tau / 8);
                InputState.Current.MoveStick(Stick.Left, new(sine, cosine));
                var height = 0f;
                for (var i = 0; i < 90; i++)
                {
                    game.Step();
                    // Keeps the highest point of the 90 steps, measured from the mattress, as the
                    // peak may fall on any of them.
                    height = MathF.Max(height, Player.Transform.Position.Y - place.Y);
                }
                InputState.Current.MoveStick(Stick.Left, default);
                game.RunFor(1);

                Assert.InRange(height, 3, 4);
                Assert.True(ground.IsNavMeshUnder, $"{place} {way}: {Player.Transform.Position}");
                // A second after the stick is let go he must be back at the mattress's level, with
                // the navigation mesh under him.
                Assert.InRange(Player.Transform.Position.Y - place.Y, -.3f, .3f);
            }
    }

    /// <summary>His body must not hang above that place and drop as soon as he walks.</summary>
    [Fact]
    public void WhomAMattressThrowsIsSeenWhereHeIs()
    {
        using var game = Enter(RepossessionYardFloor.RepossessionYardCave);
        Player.Need<LegacyHealth>().IsSpared = true;
        Player.Warp(game.Game.Scenes.Find<PlayerBounceUp>()!.Transform.Position);
        var hips = Player.Animator.GetBone(J.Hips);
        for (var i = 0; i < 90; i++)
        {
            game.Step();
            // The hips are compared with the player's own position at each step of the flight, so
            // a body that lags behind or runs ahead of it fails at once.
            Assert.InRange(hips.Position.Y - Player.Transform.Position.Y, .4f, 1.2f);
        }
        // He has to be in the air at this point, or his death below would say nothing about coming
        // down.
        Assert.InRange(Player.Transform.Position.Y, 1, 4);

        Player.Health.Kill();
        game.RunFor(1.5f);
        Assert.InRange(Player.Transform.Position.Y, -.5f, .5f);
    }

    [Fact]
    public void AFountainInACampThrowsOnlyWhoHasWonItAndAnotherOneThrowsBack()
    {
        using var game = Enter(DrainsFloor.DrainsCave, isStaffed: true);
        // ToArray fixes the list before the loop, because completing a camp switches objects in
        // the scene.
        foreach (
            var toggler in game
                .Game.Scenes.FindAll<CombatZoneCompletedObjectsToggler>()
                .Where(static toggler => toggler.Get<Thrower>().Exists())
                .ToArray()
        )
        {
            var fountain = toggler.Need<Thrower>();
            Assert.False(fountain.Trigger.GameObject.IsActive);
            CombatZone.At(fountain.Transform.Position)!.Complete();
            Assert.True(fountain.Trigger.GameObject.IsActive);

            // The fountain that throws back is taken to be the one nearest to where this one
            // lands.
            var back = game
                .Game.Scenes.FindAll<Thrower>()
                .Where(other => other != fountain)
                .MinBy(other => Vector3.Distance(other.Transform.Position, fountain.LandingPoint.Position))!;
            // The lower bound keeps the player from landing on the next fountain, the upper one
            // keeps it within a short walk.
            Assert.InRange(Vector3.Distance(back.Transform.Position, fountain.LandingPoint.Position), 3, 8);
            Assert.InRange(Vector3.Distance(back.LandingPoint.Position, fountain.Transform.Position), 3, 14);
            // Who is thrown back must not come down in the middle of a camp.
            Assert.Null(CombatZone.At(back.LandingPoint.Position));
            game.RunFor(10);
            foreach (var thrower in new[] { fountain, back })
            {
                Player.Warp(thrower.Transform.Position);
                game.WaitFor(() => Player.Control.IsLocked, limit: 3);
                game.WaitFor(() => !Player.Control.IsLocked, limit: 6);
                Assert.InRange(Vector3.Distance(Player.Transform.Position, thrower.LandingPoint.Position), 0, .5f);
                game.RunFor(1);
                Assert.True(Player.CharacterController.IsGrounded);
            }
        }
    }

    [Fact]
    public void ABridgeIsBoughtOnceInEachDifficulty()
    {
        // One game serves all four calls, since the bridge must be remembered after its cave is
        // destroyed. Level 0 asks 300 and then nothing. Level 1 remembers its own bridge, so 24000
        // is asked before it is null again.
        using var game = new TestGame();
        Assert.Equal(300, Build(game));
        Assert.Null(Build(game));
        HardModeController.Level = 1;
        Assert.Equal(24000, Build(game));
        Assert.Null(Build(game));
    }

    /// <summary>One bridge lies in a boss's hall, where the player passes it during the fight.</summary>
    [Fact]
    public void WhatLiesBeyondABridgeIsShownToNobodyWhoIsInAFight()
    {
        using var game = Enter(OldCrownFloor.OldCrownCave);
        var outlook = Find<BridgeCutscene>(game, "old_crown_bridge_outlook");
        var ring = outlook.Bridge.NotBuilt.GetInChildren<UiTrigger>()!.Transform.Position;

        // The flag is set by hand, because the camps are switched off on this floor.
        Player.IsInCombatZone = true;
        Player.Warp(ring);
        game.RunFor(1);
        Assert.False(Player.Films.IsLocked);

        Player.IsInCombatZone = false;
        // He is taken 9 away for a second and brought back, so that he comes to the ring anew
        // after the fight.
        Player.Warp(ring - new Vector3(9, 0, 0));
        game.RunFor(1);
        Player.Warp(ring);
        game.WaitFor(() => Player.Films.IsLocked, limit: 1);
    }

    /// <summary>He walks by the arrow key that leads there, straight or slantwise.</summary>
    [Theory]
    [MemberData(nameof(FloorsWithBridge))]
    public void APlayerWhoWalksUpToABrokenBridgeIsOfferedIt(Template cave, int way)
    {
        using var game = Enter(cave);
        var bridge = game.Game.Scenes.Find<Bridge>()!;
        foreach (var aside in (float[])[-2, 0, 2])
        {
            InputState.Current.MoveStick(Stick.Left, default);
            // The start is given in the bridge's own space, 10 before it and 2 to either side or
            // in the middle, so it fits bridges that face different ways.
            Player.Warp(bridge.Transform.ToWorldPoint(new(aside, 0, 10)));
            game.RunFor(.1f);
            // The player is shown the other bank first.
            game.WaitFor(static () => !Player.Control.IsLocked, limit: 12);
            InputState.Current.MoveStick(Stick.Left, new(way, 0));
            game.RunFor(1.5f);
            Assert.True(PlayerUiTriggerInteractor.Instance!.CurrentTrigger.Exists(), $"{aside}");
        }
    }

    [Fact]
    public void ATrapHurtsTheStaffThatIsLuredOntoIt()
    {
        using var game = Enter(RepossessionYardFloor.RepossessionYardCave);
        var trap = game.Game.Scenes.FindAll<FloorTrap>()[0];
        // He stands 1.5 outside the trap's radius: near enough to wake it, too far to be hurt
        // himself.
        Player.Warp(trap.Transform.Position + new Vector3(0, 0, trap.Radius + 1.5f));
        var clerk = Nibs.OnFloor(2).Spawn(trap.Transform.Position, Quaternion.Identity, "lured");
        // Stunned, the clerk stays on the trap until it strikes and does not go for the player.
        clerk.IsStunned = true;

        game.WaitFor(() => !clerk.Health.IsFull, limit: 8);
        Assert.True(Player.Health.IsFull);
    }

    [Fact]
    public void TrapsRestInACampThatIsWon()
    {
        using var game = Enter(RepossessionYardFloor.RepossessionYardCave, isStaffed: true);
        var trap = game.Game.Scenes.FindAll<FloorTrap>().Find(static trap => CampOf(trap).Exists())!;
        CampOf(trap)!.Complete();

        Player.Warp(trap.Transform.Position);
        // Eight seconds are what a trap gets for its warning in the test above, so a working one
        // would have struck or be about to.
        game.RunFor(8);
        Assert.True(Player.Health.IsFull);

        static CombatZone? CampOf(FloorTrap trap) => CombatZone.At(trap.Transform.Position);
    }

    /// <returns>The bridge's price; null if it stood there already.</returns>
    private static int? Build(TestGame game)
    {
        // Each call makes a new cave, so whether the bridge stands can come only from what was
        // saved.
        var cave = PostGalleryFloor.PostGalleryCave();
        game.Add(cave);
        game.Step();
        var bridge = cave.GetInChildren<Bridge>()!;
        // The price is read before Build, after which the bridge would count as built. Build is
        // called in either case, and the checks on deck and ruin hold for both.
        int? price = bridge.IsBuilt ? null : bridge.Cost;
        bridge.Build();
        Assert.True(bridge.Deck.IsActive);
        Assert.False(bridge.NotBuilt.IsActive);
        // The cave is removed and the game stepped, so that the next call does not meet two caves
        // at once.
        cave.Destroy();
        game.Step();
        return price;
    }

    public static TheoryData<Template> FloorsWhoseMachinesHidePrizes =>
        new(RecordsFloor.RecordsCave, CisternFloor.CisternCave);

    [Theory]
    [MemberData(nameof(FloorsWhoseMachinesHidePrizes))]
    public void AMachineStillWorksWhenItsPrizeIsGone(Template cave)
    {
        using var game = Enter(cave);

        game.Game.Scenes.FindAll<HiddenPrize>().ForEach(static prize => prize.GameObject.Destroy());
        game.Step();
        // Each lever is raised without a player. The rings of levers and bridges are left out
        // below, so no lever is worked twice and no bridge is bought.
        game.Game.Scenes.FindAll<Lever>().ForEach(static lever => lever.WasPulled.Raise());
        foreach (var ring in game.Game.Scenes.FindAll<UiTrigger>().Where(static ring => ring.Name == "Standing place"))
            if (ring.GetInParents<Lever>() is null && ring.GetInParents<Bridge>() is null)
                ring.OnSelected.Raise();
        // There is nothing to compare: the test passes if no machine throws an exception in these
        // 3 seconds for want of its prize.
        game.RunFor(3);
    }

    public static TheoryData<Template> FloorsWithTrapsNearWaypoints =>
        new(RepossessionYardFloor.RepossessionYardCave, RecordsFloor.RecordsCave);

    [Theory]
    [MemberData(nameof(FloorsWithTrapsNearWaypoints))]
    public void NoTrapHurtsAPlayerWhoHasLandedAtAWaypointAndLooksAround(Template cave)
    {
        using var game = Enter(cave);

        foreach (var waypoint in game.Game.Scenes.FindAll<WayPointUnlock>())
        {
            waypoint.MarkAsUnlocked();
            TeleportToCaveTrigger.TeleportToWaypoint(waypoint.WayPointTransform);
            // RunUntil has to give up: false means that 12 seconds went by without a wound. The
            // name tells which waypoint failed.
            Assert.False(game.RunUntil(static () => !Player.Health.IsFull, limit: 12), waypoint.Name);
        }
    }

    [Fact]
    public void AKeyIsKeptUntilTheNextVisit()
    {
        using var game = Enter(PostGalleryFloor.PostGalleryCave);
        var chest = game.Game.Scenes.Find<LockedChest>()!;
        Player.Warp(chest.Key.Transform.Position);
        game.WaitFor(() => !chest.Key.GameObject.Active, limit: 2);

        // The chest's parent is the cave itself, so this ends the visit.
        chest.GameObject.Parent!.Destroy();
        game.Step();
        game.Add(PostGalleryFloor.PostGalleryCave());
        game.Step();

        // The chest is looked up again, as the old reference belongs to the cave that was
        // destroyed.
        chest = game.Game.Scenes.Find<LockedChest>()!;
        Assert.False(chest.Key.GameObject.Active);
        // The key is gone from its place, and standing 1.8 before the lock must open the chest.
        // Both together show that he still has it.
        Player.Warp(chest.Locked.Transform.Position + new Vector3(0, 0, -1.8f));
        game.WaitFor(() => chest.Chest.Active, limit: 2);
    }
}
