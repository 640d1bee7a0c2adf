/*
 * Checks that a block finds its neighbours exactly one blockSize away: the first coordinate grows
 * downwards, the second to the right.
 */
namespace Torvik.Mining.Tests;

public sealed class BlockWithNeighboursTests
{
    [Fact]
    public void ABlockKnowsWhoIsRoundIt()
    {
        var blocks = new Dictionary<(int X, int Y), int>
        {
            [(0, 0)] = 1,
            [(-5, 0)] = 2,
            [(5, 5)] = 3,
            [(0, -5)] = 4,
            [(1, 0)] = 5,
        };

        var block = new BlockWithNeighbours(1, (0, 0), blockSize: 5, blocks, positionY: 2);

        Assert.Equal((2, 3, 4), (block.Top, block.BottomRight, block.Left));
        Assert.Equal([null, null, null], [block.Bottom, block.Right, block.TopLeft]);
        Assert.Equal(new Vector3(0, 2, 0), block.Position3D);
    }
}
