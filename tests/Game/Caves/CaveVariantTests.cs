namespace Torvik.Caves.Tests;

public sealed class CaveVariantTests
{
    [Theory]
    [InlineData(0, "first")]
    [InlineData(1, "second")]
    [InlineData(2, "usual")]
    [InlineData(-1, "usual")]
    public void TheRemoteValueChoosesTheCaveIfThereIsOne(int variant, string expected)
    {
        using var game = new TestGame();
        var cave = Assets.Create<ABCaveLoadSettings>(
            "Cave",
            cave =>
            {
                cave.Asset = static () => new GameObject("usual");
                cave.AbAsset = [static () => new GameObject("first"), static () => new GameObject("second")];
                cave.CaveVariant = new("cave_XY_variant", variant);
            }
        );

        Assert.Equal(expected, cave.Asset().Name);
    }
}
