using Torvik.Content.Mining;
using Torvik.Content.Mining.Tests;
using Torvik.DevTools.Testing;

namespace Torvik.Content.DevTools.Tests;

public sealed class ChunkOreInfoTests
{
    /// <summary>
    /// This is also true when some of its ore has been dug out already, or was turned into dearer ore.
    /// </summary>
    [Fact]
    public void AHeapIsWorthWhatItsOreWillSellFor()
    {
        using var game = new TestGame();
        var cave = TestCave.Enter(game, RockFields.Chunk("chunk", OreSettings.Bluebell, 3, 3));
        cave.Rock().Hit(1);
        cave.Rock(4).ChangeOre(OreSettings.Hushice);
        game.RunFor(3);
        cave.Backpack.Pieces.Clear();

        var ores = ChunkOreInfo.Calculate(cave.Chunk());
        Assert.Equal(2, ores.Count);
        Assert.Contains(ores.Sum(static ore => ore.Value).ToString(), ChunkOreInfo.Describe());

        foreach (var rock in cave.Chunk().ActiveRocks.ToArray())
            rock.Burst();
        game.RunFor(3);
        foreach (var (ore, count, _) in ores)
            Assert.Equal(count, cave.Backpack.Pieces.Count(piece => piece.Kind == ore));
    }
}
