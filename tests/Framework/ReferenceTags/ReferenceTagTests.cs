/*
 * Checks that ReferenceTagFinder leads from a tag to the object whose ReferenceTagHolder carries
 * it, and when two tags count as the same. Tags with an Id are compared by it and not by instance.
 */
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
        // The finder still remembers the destroyed cup for this tag and so finds nothing, though
        // pot carries it too. After InvalidateCache it looks again.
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
        // Without an Id, another new tag does not match; only the very instance that the holder
        // carries is found.
        Assert.Null(ReferenceTagFinder.FindHolder(new ReferenceTag()));
    }

    [Theory]
    [InlineData("tea", "tea", true)]
    [InlineData("tea", "hen", false)]
    [InlineData("", "", false)]
    [InlineData("tea", null, false)]
    [InlineData(null, "tea", false)]
    [InlineData(null, null, true)]
    public void TagsAreComparedByTheirIds(string? one, string? other, bool areSame)
    {
        var (left, right) = (Make(one), Make(other));

        Assert.Equal((areSame, !areSame), (left == right, left != right));

        // A null id makes a null tag, so the operators are tried with null on either side and on
        // both.
        static ReferenceTag? Make(string? id) => id is null ? null : new ReferenceTag { Id = id };
    }
}
