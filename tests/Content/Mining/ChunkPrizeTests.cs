/*
 * Follows the prize of a cleared chunk, the notice that counts cleared chunks and the marks on the
 * minimap, also across visits to the cave. A test enters a TestCave, bursts the rocks, lets the
 * game run and looks at what is shown. Leaving and entering again with chunks of the same ids
 * stands for a second visit, so progress has to come from what was saved.
 */
using Torvik.Collectables;
using Torvik.Content.Economy;
using Torvik.Minimap;
using Torvik.Ui;

namespace Torvik.Content.Mining.Tests;

public sealed class ChunkPrizeTests
{
    /// <summary>
    /// A field of 2 by 2, so four rocks have to burst before the prize appears.
    /// </summary>
    private static GameObject Chunk() =>
        RockFields.Chunk("chunk", OreSettings.Pennystone, 2, 2, prize: ChunkPrizes.Gems);

    /// <summary>
    /// Inactive objects are searched too, because the prize is switched off until its chunk is
    /// cleared and again once it was taken.
    /// </summary>
    private static GenericCollectable Prize(TestCave cave) => cave.GetInChildren<GenericCollectable>(inactive: true)!;

    [Fact]
    public void AShortNoticeTellsHowManyChunksAreCleared()
    {
        using var game = new TestGame();
        game.Add(ChunkNotice.Notice());
        var cave = TestCave.Enter(game, Chunk(), RockFields.Chunk("other", OreSettings.Bluebell, 2, 2, new(9, 0, 0)));
        var notice = UIPanelSingleton.Instance!;
        Assert.False(notice.IsShown);

        // The list is copied first, because each burst takes a rock out of ActiveRocks.
        foreach (var rock in cave.Chunk().ActiveRocks.ToArray())
            rock.Burst();

        Assert.True(notice.IsShown);
        // One of the two chunks is cleared; the other still has its rocks.
        Assert.Contains(notice.GetAllInChildren<Label>(), label => label.Text == "1 / 2");
        // The notice goes for good when the player leaves the cave.
        cave.Leave();
        game.RunFor(4);
        Assert.False(notice.IsShown);
    }

    [Fact]
    public void TheMapRemembersTheChunksThatWereFound()
    {
        using var game = new TestGame();
        // Builds new objects at each call, since the second visit can't use those of the cave that
        // was left.
        GameObject[] Chunks() => [Chunk(), RockFields.Chunk("other", OreSettings.Bluebell, 2, 2, new(9, 0, 0))];
        bool[] Found(TestCave cave) =>
            [.. cave.GetAllInChildren<MinimapDiscoverIconMarker>(inactive: true).Select(marker => marker.IsDiscovered)];

        var cave = TestCave.Enter(game, Chunks());
        cave.Chunk(1).GetInChildren<MinimapDiscoverIconMarker>(inactive: true)!.Discover();
        // Both chunks are listed in the order in which they were passed to Enter.
        Assert.Equal([false, true], Found(cave));
        cave.Leave();

        Assert.Equal([false, true], Found(TestCave.Enter(game, Chunks())));
    }

    [Fact]
    public void TheMapShowsAClearedChunkAsDoneOnceItsPrizeIsTaken()
    {
        using var game = new TestGame();
        var cave = TestCave.Enter(game, Chunk());
        var mark = cave.Chunk().GetInChildren<MinimapDiscoverIconMarker>(inactive: true)!;

        foreach (var rock in cave.Chunk().ActiveRocks.ToArray())
            rock.Burst();
        // The gift stays on the map while the prize waits; clearing the rocks alone doesn't
        // complete the mark.
        Assert.Same(Kits.Icons.Gift, mark.CurrentIcon.Picture);
        // Longer than the first second, in which a prize refuses to be taken.
        game.RunFor(1.5f);
        Prize(cave).OnCollected(0);

        Assert.True(mark.IsCompleted);
    }

    [Fact]
    public void APrizeThatWasLeftBehindWaitsForTheNextVisitAndIsGivenOnce()
    {
        using var game = new TestGame();
        var cave = TestCave.Enter(game, Chunk());
        Assert.False(Prize(cave).GameObject.Active);
        foreach (var rock in cave.Chunk().ActiveRocks.ToArray())
            rock.Burst();
        game.RunFor(1);
        Assert.True(Prize(cave).GameObject.IsActive);
        cave.Leave();

        // The rocks are already gone on this visit, so the prize has to appear from saved
        // progress.
        cave = TestCave.Enter(game, Chunk());
        game.Step();
        // The prize can't be taken in its first second.
        Prize(cave).OnCollected(0);
        Assert.Equal(0, Currencies.Gems.Value);
        game.RunFor(1.1f);
        Assert.NotNull(Prize(cave).GetInChildren<PointLight>());
        // Taken twice in a row, yet the five gems are given once and the light goes out.
        Prize(cave).OnCollected(0);
        Prize(cave).OnCollected(0);
        Assert.Equal(5, Currencies.Gems.Value);
        Assert.Null(Prize(cave).GetInChildren<PointLight>());
        cave.Leave();

        cave = TestCave.Enter(game, Chunk());
        game.RunFor(2);
        Assert.False(Prize(cave).GameObject.Active);
    }
}
