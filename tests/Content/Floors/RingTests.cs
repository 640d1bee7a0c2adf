/*
 * Plays on floor 5, which EnterRecords opens and lets settle, and checks that the game chooses by
 * the way on foot and not by the straight distance. One test follows the guide from heap to heap,
 * one asks Goal.Next for the way home once all else is done, and one probes the border of a combat
 * zone with CombatZone.At.
 */
using Torvik.Caves;
using Torvik.Content.Guidance;
using Torvik.Content.Guidance.Tests;
using Torvik.Enemies.Zones;
using Torvik.Guidance;
using Torvik.Hero;
using Torvik.Machines;
using Torvik.Mining;

namespace Torvik.Content.Floors.Tests;

/// <summary>In the Hall of Records many things lie near, but behind a wall and a long way round.</summary>
public sealed class RingTests
{
    [Fact]
    public void FromTheDoorTheWayLeadsRoundToTheNextRocksAndNotToTheWallInFrontOfThem()
    {
        using var game = new TestGame();
        var cave = EnterRecords(game);
        foreach (var ring in cave.GetAllInChildren<Lever>())
            ring.LeverMoved.Raise();
        // The mechanism needs TurnSeconds to turn. Ways followed earlier would be measured against
        // walls that are still moving.
        game.RunFor(RotatingMineMechanism.TurnSeconds + 3);
        var (heaps, astray) = (0, new List<string>());

        foreach (var (goal, heap, end) in WaysToHeaps.Follow(game))
        {
            // A way is right if it ends within 3 units of a rock that still stands in that heap.
            // One that stops at the wall in front ends farther off.
            if (!heap.ActiveRocks.Exists(rock => Vector3.Distance(rock.Transform.Position, end) < 3))
                astray.Add(goal.GameObject.Path);
            heaps++;
        }

        Assert.None(astray);
        // Without this count the test would also pass if the guide gave up after the first heap.
        Assert.InRange(heaps, 18, 21);
    }

    [Fact]
    public void TheWayHomeIsThePortalThatCanBeReachedAndNotTheNearerOneBehindTheWall()
    {
        using var game = new TestGame();
        var cave = EnterRecords(game);
        var player = PlayerFacade.Instance!;
        // Noted before the player is warped, since it later tells the right portal from the other.
        var door = player.Transform.Position;
        foreach (var heap in cave.GetAllInChildren<RocksChunkBase>())
            heap.DestroyAllRocks();
        // This is as if the player had taken the heaps' prizes.
        foreach (var goal in cave.GetAllInChildren<Goal>().Where(static goal => goal.Order == GuideOrder.Won))
            goal.Enabled = false;
        CaveList.BoilerFloor.Unlock();
        player.Warp(CaveLoadPoint.Instance!.Transform.Position + new Vector3(55, 0, 23));
        game.Step();

        var home = Goal.Next(player.Transform.Position, 200)!;

        Assert.Equal("Way home", home.GameObject.Name);
        // Both portals could bear the same name, so the place decides: it must lie within 12 units
        // of where the player came in.
        Assert.InRange(Vector3.Distance(home.Place, door), 0, 12);
    }

    [Fact]
    public void MissTangleWakesAnywhereInHerHubAndNowhereBehindItsWall()
    {
        using var game = new TestGame();
        var court = EnterRecords(game).GetAllInChildren<CombatZone>().Single(static zone => zone.Name == "camp_tangle");

        // Tries 24 directions, from 0 to 345 degrees.
        for (var degrees = 0; degrees < 360; degrees += 15)
        {
            var (sine, cosine) = MathF.SinCos(degrees * MathF.PI / 180);
            Assert.Same(court, At(24));
            // Together with the line above, this pins the border between 24 and 26.5 units from
            // the middle. Beyond it no zone, or another one, is equally fine.
            Assert.NotSame(court, At(26.5f));

            CombatZone? At(float away) =>
                CombatZone.At(court.Transform.Position + new Vector3(sine * away, 1, cosine * away));
        }
    }

    private static GameObject EnterRecords(TestGame game)
    {
        game.BeginFirstDay();
        var cave = game.GoToFloor(5);
        game.RunFor(3);
        return cave.GameObject;
    }
}
