namespace Velmora.Tests;

public sealed class ReferenceTagTests
{
    [Fact]
    public void ObjectsAreFoundByTheirTags()
    {
        using var game = new TestGame();
        var (tea, hen) = (new ReferenceTag { Id = "tea" }, new ReferenceTag { Id = "hen" });
        var cup = game.Add(new ReferenceTagHolder { Tags = [hen, tea] });
        Assert.Same(cup.GameObject, ReferenceTagFinder.FindGameObject(new ReferenceTag { Id = "tea" }));

        var pot = game.Add(new ReferenceTagHolder { Tags = [tea] });
        cup.GameObject.Destroy();
        Assert.Null(ReferenceTagFinder.FindHolder(tea));
        ReferenceTagFinder.InvalidateCache();
        Assert.Same(pot, ReferenceTagFinder.FindComponent<ReferenceTagHolder>(tea));
    }

    [Fact]
    public void TagsWithoutAnIdAreDifferentOnes()
    {
        using var game = new TestGame();
        var tag = new ReferenceTag();
        var cup = game.Add(new ReferenceTagHolder { Tags = [tag] });

        Assert.Same(cup, ReferenceTagFinder.FindHolder(tag));
        Assert.Null(ReferenceTagFinder.FindHolder(new ReferenceTag()));
    }
}
