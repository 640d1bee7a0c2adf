/*
 * Loads the rocks of three caves and checks that every chunk gets its full number, which fails
 * where something else takes up their room.
 */
using Torvik.Caves;
using Torvik.Content.Caves;
using Torvik.Content.Mining;
using Torvik.Mining;

namespace Torvik.Content.Places.Tests;

public sealed class CaveFloorTests
{
    /// <summary>Walls and furniture that reach into a chunk would cost the player ore.</summary>
    [Theory]
    [InlineData("root_cellar", 10, 36)]
    [InlineData("post_gallery", 11, 49)]
    [InlineData("repossession_yard", 13, 49)]
    public void EveryChunkHasRoomForItsRocks(string id, int chunkCount, int rockCount)
    {
        using var game = new TestGame();
        game.Add(RockFields.Generator());
        var root = CaveList.All.List.Single(settings => settings.Id == id).Asset();
        root.Transform.LocalPosition = new(0, 0, 400);
        game.Add(root);
        var cave = root.Need<CaveModel>();

        var loading = cave.LoadChunks(RocksGenerator.Instance!, RocksGenerator.Instance!.CreateRockDependencies(null));
        // Loading goes on while the game runs, so the game is stepped until the task is done.
        Assert.True(game.RunUntil(() => loading.IsCompleted));

        var chunks = cave.GetChunksRoot()!.RocksChunks.Where(chunk => chunk.Name.Contains("_chunk_")).ToArray();
        // Without this count, a name filter that matched nothing would let the next check pass.
        Assert.Equal(chunkCount, chunks.Length);
        // Comparing with an empty list makes a failure name the chunks and their rocks.
        Assert.Equal([], chunks.Where(chunk => chunk.ActiveRocks.Count != rockCount).Select(Describe));
    }

    private static string Describe(RocksChunkBase chunk) => $"{chunk.Name}: {chunk.ActiveRocks.Count} rocks";
}
