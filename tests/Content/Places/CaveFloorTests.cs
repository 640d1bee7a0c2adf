using Torvik.Caves;
using Torvik.Content.Caves;
using Torvik.Content.Mining;
using Torvik.Mining;

namespace Torvik.Content.Places.Tests;

public sealed class CaveFloorTests
{
    /// <summary>Walls and furniture that reach into a chunk would cost the player ore.</summary>
    [Fact]
    public void EveryChunkOfTheRootCellarHasRoomForItsRocks()
    {
        using var game = new TestGame();
        game.Add(RockFields.Generator());
        var root = CaveList.RootCellar.Asset();
        root.Transform.LocalPosition = new(0, 0, 400);
        game.Add(root);
        var cave = root.Need<CaveModel>();

        var loading = cave.LoadChunks(RocksGenerator.Instance!, RocksGenerator.Instance!.CreateRockDependencies(null));
        Assert.True(game.RunUntil(() => loading.IsCompleted));

        var chunks = cave.GetChunksRoot()!.RocksChunks;
        Assert.Equal(10, chunks.Length);
        Assert.All(chunks, chunk => Assert.InRange(chunk.ActiveRocks.Count, 35, 36));
    }
}
