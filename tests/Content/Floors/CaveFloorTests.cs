/*
 * Loads whole cave floors with their rocks and checks the chunks, the waypoints and the lift
 * stops. Each test goes through Load, which returns only when the chunks are filled, so the checks
 * see a finished cave. The first two tests gather all problems in a list and compare it with an
 * empty one, so that a failure names each of them and not just the first.
 */
using Torvik.Caves;
using Torvik.Content.Mining;
using Torvik.Machines;
using Torvik.Mining;
using Torvik.Places;
using Torvik.Travel;

namespace Torvik.Content.Floors.Tests;

public sealed class CaveFloorTests
{
    /// <summary>Walls and furniture that reach into a chunk would cost the player ore.</summary>
    [Theory]
    [InlineData("root_cellar", 10, 36)]
    [InlineData("post_gallery", 11, 49)]
    [InlineData("post_gallery 1", 11, 49)]
    [InlineData("repossession_yard", 13, 49)]
    [InlineData("drains", 16, 64)]
    [InlineData("records", 20, 64)]
    [InlineData("boiler_floor", 26, 81)]
    [InlineData("cold_floor", 31, 81)]
    [InlineData("counting_house", 36, 81)]
    [InlineData("old_crown", 41, 81)]
    [InlineData("cistern", 46, 81)]
    [InlineData("penthouse", 52, 81)]
    public void EveryChunkHasRoomForItsRocks(string id, int chunkCount, int rockCount)
    {
        using var game = new TestGame();
        var cave = Load(game, id);

        // Chunks without this part in their name are left out of both the count and the rock
        // check.
        var chunks = cave.GetChunksRoot()!.RocksChunks.Where(chunk => chunk.Name.Contains("_chunk_")).ToArray();
        Assert.Equal(chunkCount, chunks.Length);
        Assert.Equal([], chunks.Where(chunk => chunk.ActiveRocks.Count != rockCount).Select(Describe));
    }

    [Theory]
    [InlineData("root_cellar")]
    [InlineData("post_gallery")]
    [InlineData("post_gallery 1")]
    [InlineData("repossession_yard")]
    [InlineData("drains")]
    [InlineData("records")]
    [InlineData("boiler_floor")]
    [InlineData("cold_floor")]
    [InlineData("counting_house")]
    [InlineData("old_crown")]
    [InlineData("cistern")]
    [InlineData("penthouse")]
    public void APlayerWhoArrivesAtAWaypointStandsFree(string id)
    {
        // Radius of the sphere that must be free. Its centre lies .9 + .2 = 1.1 above the spawn
        // point, so its lowest point is .2 above it and level ground is not hit.
        const float Room = .9f;

        using var game = new TestGame();
        var cave = Load(game, id);
        var (found, inTheWay) = (new List<Collider>(), new List<string>());
        var waypoints = cave.GetAllInChildren<WayPointTransform>(inactive: true).ToArray();
        Assert.True(waypoints.Length > 1);
        foreach (var waypoint in waypoints)
        {
            found.Clear();
            game.Game.Physics.Overlap(waypoint.GetSpawnPoint() + new Vector3(0, Room + .2f, 0), Room, found);
            // Triggers do not stop a player, so only solid colliders are in the way.
            foreach (var thing in found.Where(thing => !thing.IsTrigger))
                inTheWay.Add($"{waypoint.GameObject.Path}: {thing.GameObject.Path}");
        }

        Assert.Equal([], inTheWay);
    }

    /// <summary>Under its roof a cave is dark, but a player who rides up must still see where he stands.</summary>
    [Theory]
    [InlineData("post_gallery")]
    [InlineData("post_gallery 1")]
    [InlineData("drains")]
    [InlineData("cold_floor")]
    [InlineData("cistern")]
    [InlineData("penthouse")]
    public void NobodyRidesUpIntoTheDark(string id)
    {
        const float DiggerHeight = 3;

        using var game = new TestGame();
        var cave = Load(game, id);
        var look = cave.GetInChildren<CaveTrigger>()!.Set.RenderSettingsData!.Look;
        var stops = cave.GetAllInChildren<ElevatorPoint>(inactive: true).ToArray();
        Assert.NotEmpty(stops);
        // A landing at height 0 needs a FogBottom above 3.
        Assert.All(stops, stop => Assert.True(stop.Landing.Position.Y + DiggerHeight < look.FogBottom));
    }

    private static CaveModel Load(TestGame game, string id)
    {
        // Goes in first, because RocksGenerator.Instance is used below without a check for null.
        game.Add(RockFields.Generator());
        var root = FloorMap.Build(id);
        // Set before the floor joins the game, so that its objects start out at their final place.
        root.Transform.LocalPosition = new(0, 0, 400);
        game.Add(root);
        var cave = root.Need<CaveModel>();
        var loading = cave.LoadChunks(RocksGenerator.Instance!, RocksGenerator.Instance!.CreateRockDependencies(null));
        // Loading may go on after LoadChunks has returned, so the game runs until it is done.
        game.WaitFor(() => loading.IsCompleted);
        return cave;
    }

    private static string Describe(RocksChunkBase chunk) => $"{chunk.Name}: {chunk.ActiveRocks.Count} rocks";
}
