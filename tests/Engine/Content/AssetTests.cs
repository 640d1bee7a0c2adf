/*
 * Checks how the assets of SampleContent are made, found and copied. Reading such a property gives
 * the asset of the current game, so the test's own game must exist before the first read; it is
 * disposed after each test.
 */
namespace Engine.Tests;

public sealed class AssetTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void AssetsMayReferToEachOtherInCircles()
    {
        // Filling First reads Second, whose filling reads First again and gets the object already
        // under way, so the circle closes with one load each.
        var (first, second) = (SampleContent.First, SampleContent.Second);

        Assert.Same(second, first.Next);
        Assert.Same(first, second.Next);
        Assert.Equal((1, 1), (first.Loads, second.Loads));
        Assert.Equal(("2", "1"), (first.NextIdAtLoad, second.NextIdAtLoad));
    }

    [Fact]
    public void EachGameHasItsOwn()
    {
        var asset = SampleContent.First;
        asset.Id = "changed";

        SampleAsset other;
        // The inner game is the current one within the block; its end unloads its assets, hence
        // the one unload, and the outer game with its changed Id is current again.
        using (new TestGame())
            other = SampleContent.First;

        Assert.Equal(("1", 1), (other.Id, other.Unloads));
        Assert.Equal(asset.Guid, other.Guid);
        Assert.Equal("changed", SampleContent.First.Id);
    }

    [Fact]
    public void AssetsAreFoundByEachOfTheirNames()
    {
        var second = SampleContent.Second;

        Assert.Same(second, Assets.Find<SampleAsset>("Configs/Second"));
        Assert.Same(second, Assets.Find<SampleAsset>("SampleContent.Second"));
        Assert.Same(second, Assets.Find(second.Guid));
        Assert.Same(SampleContent.First, Assets.FindByType(nameof(SampleAsset)));
        Assert.Null(Assets.Find<SampleAsset>("Third"));
        Assert.Equal([SampleContent.First, second], Assets.All<SampleAsset>());
    }

    [Fact]
    public void AssetsMayShareTheFunctionThatFillsThem()
    {
        var (left, right) = (Make("left"), Make("right"));

        Assert.Same(left, Make("left"));
        Assert.NotSame(left, right);
        Assert.NotEqual(left.Guid, right.Guid);

        Assert.Same(MakeWith("left", "1"), MakeWith("left", "1"));

        static SampleAsset Make(string name) => Assets.Asset<SampleAsset>(static asset => asset.Id = "twin", name);
        // The lambda captures id, so each call makes a new delegate; the name still leads to the
        // same asset.
        static SampleAsset MakeWith(string name, string id) => Assets.Asset<SampleAsset>(asset => asset.Id = id, name);
    }

    [Fact]
    public void ACopyIsAnAssetOfItsOwn()
    {
        var original = SampleContent.First;
        int changes = 0;
        original.Changed += () => changes++;

        var copy = original.CloneAs<SampleAsset>("copy");
        copy.Id = "match 1";
        copy.Change();
        copy.Unload();
        copy.Unload();

        // The copy has no part in the original's event, and its second Unload has no effect.
        Assert.Equal(("1", 0, 0), (original.Id, changes, original.Unloads));
        Assert.Equal(("copy", 1, 1), (copy.Name, copy.Loads, copy.Unloads));
        Assert.Same(original.Next, copy.Next);
        Assert.NotEqual(original.Guid, copy.Guid);
    }
}
