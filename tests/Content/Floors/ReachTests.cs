/*
 * Builds floors in a fresh TestGame and asks its navigation which places a player could walk to
 * from the spawn point of the first waypoint. FindUnreachable does that search and returns a line
 * of text for each place without a way, so an assertion against an empty list names the culprits
 * when it fails. PullLevers uses the same search to pull only levers that a player could get to.
 * The other two tests measure the ground round the trigger rings and need no way. A floor has to
 * be added and stepped once before it is searched.
 */
using Torvik.Enemies.Zones;
using Torvik.Enemies.Zones.Rewards;
using Torvik.HardMode;
using Torvik.Machines;
using Torvik.Mining;
using Torvik.StandingStill;
using Torvik.Travel;

namespace Torvik.Content.Floors.Tests;

/// <summary>No machine, trap or unpaid bridge may keep a player from what a floor is made of.</summary>
public sealed class ReachTests
{
    /// <summary>
    /// Pairs each layout with the levels from 0 up to and including MaxLevels, so a MaxLevels of 3
    /// would give four rows for a layout. RockReachTests takes its rows from here too.
    /// </summary>
    public static TheoryData<string, int> Floors
    {
        get
        {
            var floors = new TheoryData<string, int>();
            foreach (var id in FloorMap.Layouts)
                for (var difficulty = 0; difficulty <= HardModeController.MaxLevels; difficulty++)
                    floors.Add(id, difficulty);
            return floors;
        }
    }

    public static TheoryData<string> Layouts => [.. FloorMap.Layouts];

    [Theory]
    [MemberData(nameof(Floors))]
    public void AllOfAFloorCanBeReachedOnFoot(string id, int difficulty)
    {
        using var game = new TestGame();
        // The level is static and set before the build, so that whatever depends on it while the
        // floor is made sees the right one.
        HardModeController.Level = difficulty;
        var cave = FloorMap.Build(id);
        game.Add(cave);
        game.Step();

        // A player without money gets on all the same. Levers cost nothing.
        PullLevers(game);
        Assert.Equal([], FindUnreachable<CaveRune>(game));
        var bridges = game.Game.Scenes.FindAll<Bridge>();
        // This cuts both ways. With bridges, some rocks must be out of reach before anyone pays,
        // or the bridge would be worth nothing. Without bridges, the count must be 0 from the
        // start.
        Assert.Equal(bridges.Count > 0, FindUnreachable<RocksChunkBase>(game).Count > 0);
        foreach (var bridge in bridges)
            bridge.Build();
        // Levers behind a bridge had no way to them in the first round and were left alone.
        PullLevers(game);

        // PullLevers stops when it finds no further lever with a way to it, so one that is still
        // unpulled here can't be reached.
        Assert.Equal([], game.Game.Scenes.FindAll<Lever>().Where(static lever => !lever.IsPulled).Select(Describe));
        Assert.Equal([], FindUnreachable<RocksChunkBase>(game));
        Assert.Equal([], FindUnreachable<WayPointUnlock>(game));
        Assert.Equal([], FindUnreachable<CombatZone>(game));
    }

    [Theory]
    [MemberData(nameof(Layouts))]
    public void NothingStandsInAWayHome(string id)
    {
        const float Room = .8f;

        using var game = new TestGame();
        game.Add(FloorMap.Build(id));
        game.Step();

        var ways = game.Game.Scenes.FindAll<UiTrigger>().FindAll(static ring => ring.Name == "Way home");
        Assert.NotEmpty(ways);
        var here = new List<Collider>();
        foreach (var way in ways)
        {
            here.Clear();
            // The ball reaches from .7 to 2.3 above the ring's position, which is where a body
            // would stand, and leaves out the ground at its foot.
            game.Game.Physics.Overlap(way.Transform.Position + new Vector3(0, 1.5f, 0), Room, here);
            // Triggers stop nobody, and the ring's own object is no obstacle to itself.
            var obstacles = here.Where(thing => !thing.IsTrigger && thing.GameObject != way.GameObject);
            Assert.Equal([], obstacles.Select(Describe));
        }
    }

    /// <summary>A player who pays, rides or pulls a lever in one ring must not set off anything else.</summary>
    [Theory]
    [MemberData(nameof(Layouts))]
    public void NoRingLiesInAnother(string id)
    {
        using var game = new TestGame();
        game.Add(FloorMap.Build(id));
        game.Step();

        // Rings that are still switched off count as well, since they may be switched on beside
        // the others later.
        var rings = game.Game.Scenes.FindAll<UiTrigger>(inactive: true);
        Assert.NotEmpty(rings);
        // Two rings overlap when their centres are closer than both radii together: radii of 2 and
        // 3 fail at 4.5 apart and pass at 5. Each ring must carry a SphereCollider.
        foreach (var ring in rings)
            Assert.DoesNotContain(
                rings,
                other =>
                    other != ring
                    && Vector3.Distance(other.Transform.Position, ring.Transform.Position)
                        < other.Need<SphereCollider>().Radius + ring.Need<SphereCollider>().Radius
            );
    }

    /// <summary>Pulls them one after the other, as the way leads to them.</summary>
    private static void PullLevers(TestGame game)
    {
        Lever? next;
        do
        {
            // Searched anew in each round, because the lever pulled before may have opened the way
            // to the next. Levers are matched by their description, that is by name and position.
            var unreachable = FindUnreachable<Lever>(game);
            next = game
                .Game.Scenes.FindAll<Lever>()
                .Find(lever => !lever.IsPulled && !unreachable.Contains(Describe(lever)));
            // The loop ends only if a pulled lever reports IsPulled by the next round. Otherwise
            // the same one would be found again and again.
            next?.DisableLever();
            // Gives whatever the lever moves time to come to rest before the next search.
            game.RunFor(3.2f);
        } while (next is not null);
    }

    private static string Describe(Component place) => $"{place.Name} at {place.Transform.Position}";

    private static List<string> FindUnreachable<T>(TestGame game)
        where T : Component
    {
        const float Near = 4;

        var navigation = game.Game.Navigation;
        var path = new NavPath();
        var unreachable = new List<string>();
        // The start must lie on walkable ground. If it doesn't, the test fails here instead of
        // calling everything unreachable.
        Assert.True(navigation.Sample(WayPointsRoot.Instance!.FirstWaypoint!.GetSpawnPoint(), Near, out var start));
        foreach (var place in game.Game.Scenes.FindAll<T>())
        {
            var at = place.Transform.Position;
            // A place counts as unreachable either when no ground lies within 4 units of it or
            // when no way leads to that ground.
            if (!navigation.Sample(at, Near, out var end) || !navigation.FindPath(start, end, path))
                unreachable.Add(Describe(place));
        }
        return unreachable;
    }
}
