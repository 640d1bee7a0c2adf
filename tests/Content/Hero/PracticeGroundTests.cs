/*
 * Clears the rocks of the practice scene, loads it again and checks that the new chunk isn't
 * completed.
 */
using Torvik.Mining;

namespace Torvik.Content.Hero.Tests;

public sealed class PracticeGroundTests
{
    [Fact]
    public void RocksThatWereClearedAreThereAgainAtTheNextStart()
    {
        using var game = new TestGame();
        var rocks = Enter();
        Clear(rocks);
        Assert.True(rocks.IsCompleted);

        Assert.False(Enter().IsCompleted);

        // Waits for active rocks, since the chunk may have none right after loading.
        SimpleRocksChunk Enter()
        {
            game.Game.Scenes.Load(PracticeGround.Name);
            game.WaitFor(() => Chunk().ActiveRocks.Count > 0);
            game.Step();
            return Chunk();
        }

        SimpleRocksChunk Chunk() => game.Game.Scenes.Find<SimpleRocksChunk>()!;

        static void Clear(IManagedRockParent chunk)
        {
            // The count is read once, before the reports can change it.
            for (var i = ((SimpleRocksChunk)chunk).ActiveRocks.Count; i > 0; i--)
                chunk.ReportRockDroppedAllResources();
        }
    }
}
