/*
 * Checks how the rocks of a cave are saved, read back and laid anew, and how they end. Most tests
 * enter a TestCave, strike rocks, leave and enter again with newly built chunks of the same ids,
 * then compare the live rocks with those in Root.Save or in the saved text. Some write that text
 * themselves before entering, to stand for damaged or older saves. The others cover the glint over
 * the last rocks and the pools that keep rocks for the next cave.
 */
using Torvik.Caves;
using Torvik.HardMode;
using Torvik.Mining;
using Velmora;

namespace Torvik.Content.Mining.Tests;

/// <summary>Tests what remains of a cave when the player comes back.</summary>
public sealed class RockFieldTests
{
    /// <summary>
    /// The key at difficulty 0; higher levels put their prefix between the cave's key and the
    /// ending.
    /// </summary>
    private const string SavedUnder = $"{TestCave.Key}_caves";

    /// <summary>
    /// The default side of 4 gives the 16 rocks that most counts in these tests start from.
    /// </summary>
    private static GameObject Chunk(string id = "chunk", int side = 4, Vector3 at = default) =>
        RockFields.Chunk(id, OreSettings.Pennystone, side, side, at, turn: 30);

    private static CloudTextProperty Saved(string key = SavedUnder) => DataSaveManager.Instance.GetTextProperty(key);

    /// <summary>
    /// Copies plain values out of the save, so that they can still be compared after the cave is
    /// gone.
    /// </summary>
    private static (Vector3, int, int)[] Describe(TestCave cave) =>
        [
            .. Enumerable
                .Range(0, cave.Root.Save[0].BlocksCount)
                .Select(index => cave.Root.Save[0][index])
                .Select(rock => (rock.ChunkRelativePosition, (int)rock.PrefabIndex, (int)rock.UnbrokenPartsCount)),
        ];

    [Fact]
    public void ACaveIsFoundAsItWasLeft()
    {
        using var game = new TestGame();
        var cave = TestCave.Enter(game, Chunk());
        cave.Rock(0).Hit(1);
        cave.Rock(3).Hit(1000);
        var left = Describe(cave);

        cave.Leave();
        cave = TestCave.Enter(game, Chunk());

        Assert.Equal(15, left.Length);
        Assert.Equal(left, Describe(cave));
        Assert.Equal(6, cave.Rock(0).PartsCount);
        // A part is still worth 20 / 7 = 2.86, so 6 damage breaks two of the six. If the health
        // were shared among the parts that are left, 20 / 6 = 3.33, only one would break.
        cave.Rock(0).Hit(6);
        Assert.Equal(4, cave.Rock(0).PartsCount);
    }

    [Fact]
    public void AListenerOfARockHearsThatItGoesWithItsCave()
    {
        using var game = new TestGame();
        var cave = TestCave.Enter(game, Chunk());
        var rock = cave.Rock();
        var isSeen = true;
        // The listener notes the last state it was told, which has to be false once the cave is
        // left.
        rock.DetectionChanged += seen => isSeen = seen.IsDetectable;

        cave.Leave();

        Assert.False(isSeen);
    }

    [Fact]
    public void RocksInSeveralAreasAreOneChunk()
    {
        using var game = new TestGame();
        GameObject Corner() =>
            RockFields.Chunk("corner", OreSettings.Pennystone, [(default, 3, 2), (new(0, 0, 4), 1, 2)], new(2, 0, 2));

        var cave = TestCave.Enter(game, Corner());

        var rocks = cave.Chunk().ActiveRocks;
        // The areas hold 3 * 2 and 1 * 2 rocks, so index 6 is the first rock of the second area.
        // The order of rock kinds begins again there.
        Assert.Equal((8, 0, 0), (rocks.Count, rocks[0].PrefabIndex, rocks[6].PrefabIndex));
        Assert.InRange(Vector3.Distance(rocks[7].Transform.Position, new(0, 0, 6)), 0, .5f);
        rocks[7].Hit(9999);
        cave.Leave();
        Assert.Equal(7, TestCave.Enter(game, Corner()).Chunk().ActiveRocks.Count);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void ACaveThatBeginsAnewHasAllItsRocksAgainBehindAnOpenDoor(int level)
    {
        using var game = new TestGame();
        HardModeController.Level = level;
        CaveLoadSettings Settings(string name)
        {
            var settings = Assets.Create<CaveLoadSettings>(name);
            settings.Id = TestCave.Key;
            return settings;
        }
        var settings = Settings("now");
        settings.PlayTimeline();
        // This key starts with the cave's own key but belongs to something else, so beginning anew
        // must leave its 3 alone.
        var neighbour = DataSaveManager.Instance.GetProperty($"{TestCave.Key}rn", 0);
        neighbour.Value = 3;
        var cave = TestCave.Enter(game, Chunk());
        cave.Rock(0).Hit(1000);
        cave.Leave();
        var saved = Saved($"{TestCave.Key}{HardModeController.PreFix(level)}_caves").Value;
        // Makes sure that the loss was saved under this difficulty; otherwise the full field below
        // would prove nothing.
        Assert.Equal(15, GeneratedCavesData.DeserializeLevelMapData(saved)![0].BlocksCount);

        settings.BeginAnew();

        Assert.Equal(16, TestCave.Enter(game, Chunk()).Chunk().ActiveRocks.Count);
        Assert.Equal((true, false, 3), (settings.IsUnlocked, settings.PlayedTimeline, neighbour.Value));
        // Another settings object with the same id sees the open door too, so it was saved and not
        // just kept in memory.
        Assert.True(Settings("later").IsUnlocked);
    }

    [Fact]
    public void AKilledProgramLosesAFewSecondsOfMiningAtMost()
    {
        using var game = new TestGame();
        var cave = TestCave.Enter(game, Chunk());
        cave.Rock(0).Hit(1000);

        // The cave isn't left, so the text can only have been written while the game was running.
        game.RunFor(4.1f);

        Assert.Equal(15, GeneratedCavesData.DeserializeLevelMapData(Saved().Value)![0].BlocksCount);
    }

    [Theory]
    [InlineData("")]
    [InlineData("{\"c\":[{\"d\":[{\"h\":20,\"p\":7")]
    [InlineData("{\"c\":null}")]
    [InlineData("{\"c\":[null]}")]
    [InlineData("{\"c\":[{\"d\":null}]}")]
    [InlineData("{\"c\":[{\"d\":[null]}]}")]
    [InlineData("{\"c\":[{\"d\":[{\"h\":20,\"p\":7,\"o\":9,\"t\":{\"x\":0,\"y\":0,\"z\":0}}]}]}")]
    [InlineData("{\"c\":[{\"d\":[{\"h\":20,\"p\":7,\"o\":0,\"t\":{\"x\":90,\"y\":0,\"z\":0}}]}]}")]
    [InlineData("[1]")]
    [InlineData("{\"chunkSDs\":[null]}")]
    [InlineData("{\"chunkSDs\":[{\"blockSDs\":[null]}]}")]
    public void RocksThatCannotBeReadOrStandElsewhereAreLaidAnew(string text)
    {
        using var game = new TestGame();
        // Some texts are cut off or aren't an object, some hold null where a list or a rock
        // belongs, and some can be read but don't fit the field.
        Saved().Value = text;

        var cave = TestCave.Enter(game, Chunk());

        Assert.Equal(16, cave.Chunk().ActiveRocks.Count);
        // The unusable text has been replaced by the new field as well, so the next visit starts
        // from a good save.
        Assert.Equal(16, GeneratedCavesData.DeserializeLevelMapData(Saved().Value)![0].BlocksCount);
    }

    [Fact]
    public void TextsOfTheFirstVersionsAreUnderstood()
    {
        const string Rock =
            "\"prefabIndex\":1,\"localPos\":{\"x\":4,\"y\":7,\"z\":2},\"localAngles\":{\"x\":0,\"y\":90,\"z\":0},\"blockHardness\":70000";
        const string Parts =
            "\"blockPartDatas\":[{\"isDestroyed\":true},{\"isDestroyed\":false},{\"isDestroyed\":false}]";

        // Two rocks that differ only in their last flag.
        var map = GeneratedCavesData.DeserializeLevelMapData(
            $"{{\"chunkSDs\":[{{\"blockSDs\":[{{{Rock},{Parts},\"isDestroyed\":false}},{{{Rock},{Parts},\"isDestroyed\":true}}]}}]}}"
        )!;

        var rock = map[0][0];
        // The hardness is kept in sixteen bits: 70000 - 65536 = 4464. One of the three parts is
        // destroyed, which leaves two.
        Assert.Equal((4464, 2, 1), (rock.BlockHealth, rock.UnbrokenPartsCount, rock.PrefabIndex));
        // Of the old place only x and z are kept, and of the old angles only the turn about y.
        Assert.Equal((new Vector3(4, 0, 2), 90f), (rock.ChunkRelativePosition, rock.LocalRoll));
        // The flag of the rock decides, although two of its parts are listed as whole.
        Assert.True(map[0][1].IsDestroyed);
        // A map without chunks is valid and empty, unlike a text that can't be read.
        Assert.Equal(0, GeneratedCavesData.DeserializeLevelMapData("{\"chunkSDs\":[]}")!.ChunksCount);
    }

    [Fact]
    public void ANewVersionMayAddAndReshapeChunks()
    {
        using var game = new TestGame();
        var cave = TestCave.Enter(game, Chunk("one"), Chunk("two", at: new(20, 0, 0)));
        cave.Rock(0).Hit(1000);
        cave.Leave();

        cave = TestCave.Enter(
            game,
            Chunk("one"),
            Chunk("two", side: 3, at: new(30, 0, 0)),
            Chunk("three", side: 2, at: new(60, 0, 0))
        );

        // The first chunk keeps its loss. The second has another size, so its save no longer fits
        // and 3 * 3 rocks are laid anew. The third is new and has 2 * 2.
        Assert.Equal([15, 9, 4], cave.Root.RocksChunks.Select(chunk => chunk.ActiveRocks.Count));
    }

    [Fact]
    public void AChunkWhoseOreIsGoneBurstsOnceAndForGoodAtThatDifficulty()
    {
        using var game = new TestGame();
        var cave = TestCave.Enter(game, Chunk());
        var completed = 0;
        cave.Chunk().OnCompleted.Add(() => completed++);

        // Boulders and spires keep a last part standing, which holds no ore.
        foreach (var rock in cave.Chunk().ActiveRocks.ToArray())
            while (!rock.IsDestroyed && (rock.PartsCount > 1 || rock.PrefabIndex % 2 == 1))
                rock.Hit(1);
        game.RunFor(2);

        Assert.Equal((1, 0), (completed, cave.Chunk().ActiveRocks.Count));
        // The total also counts pieces that have arrived, so equal numbers mean that no place is
        // still held for one on its way.
        Assert.Equal(cave.Backpack.Pieces.Count, cave.Backpack.TotalFlyingResources);
        cave.Leave();
        cave = TestCave.Enter(game, Chunk());
        Assert.Empty(cave.Chunk().ActiveRocks);
        cave.Leave();

        HardModeController.Level = 1;
        var hard = TestCave.Enter(game, Chunk());
        // Each difficulty has its own save, so the chunk cleared at level 0 is whole here.
        Assert.Equal(16, hard.Chunk().ActiveRocks.Count);
        Assert.Equal(20 + 517, hard.Root.Save[0][0].BlockHealth);
    }

    [Fact]
    public void TheGlintLeadsToTheLastRocksAndGoesWithThem()
    {
        using var game = new TestGame();
        var cave = TestCave.Enter(game, Chunk(side: 2));
        var glint = cave.Chunk().Need<LastRocksGlint>().Glint;
        var wasSeen = false;

        foreach (var rock in cave.Chunk().ActiveRocks.ToArray())
        {
            // Parts are struck off one by one, so the glint has to follow a rock that is gone only
            // after several blows.
            while (!rock.IsDestroyed)
                rock.Hit(1);
            // The glint may stay dark while many rocks stand. After the last rock it has to be
            // dark at once, since no rock is left for the check below to find.
            if (!glint.Active)
                continue;

            wasSeen = true;
            Assert.Contains(
                cave.Chunk().ActiveRocks,
                left => Vectors.FlatDistance(left.Transform.Position, glint.Transform.Position) < .1f
            );
        }
        game.RunFor(2);

        // Without wasSeen the test would pass even if the glint never appeared.
        Assert.Equal((true, false), (wasSeen, glint.Active));
    }

    [Theory]
    [InlineData(new[] { 0, 5, 6 }, 4, new[] { 0, 2, 3 })]
    [InlineData(new[] { 10, 10, 10 }, 3, new[] { 1, 1, 1 })]
    [InlineData(new[] { 1, 9, 0 }, 0, new[] { 0, 0, 0 })]
    [InlineData(new[] { 2, 1, 2 }, 99, new[] { 2, 1, 2 })]
    public void OnlySoManyRocksWaitForTheNextCave(int[] waiting, int most, int[] left)
    {
        using var game = new TestGame();
        var loader = game.Add(new RocksChunkLoader { RockPrefabs = [.. RockTemplates.All.Take(3)] });
        var storage = game.Add(new GameObject("Storage")).Transform;
        var pools = new RockObjectResolver(new RockPrefabsProvider(loader.RockPrefabs), storage);
        var parent = new RockParent(storage, loader.CreateRockDependencies(null));
        // All rocks are made before the first is pushed back, as a waiting rock could otherwise be
        // handed out again and the pools would stay too small.
        var rocks = waiting
            .SelectMany((count, kind) => Enumerable.Repeat(kind, count))
            .Select(kind => pools.Resolve(new RockSerializedData(default, 0, 7, kind, 20), parent).Rock)
            .ToArray();
        Array.ForEach(rocks, pools.Push);

        pools.OptimizePools(most);

        Assert.Equal(left, Enumerable.Range(0, 3).Select(pools.CountPooled));
    }

    /// <summary>
    /// Stands in for a chunk, so that rocks can be resolved without a cave. Nothing is struck in
    /// that test, so the reports can be empty.
    /// </summary>
    private sealed record RockParent(Transform Transform, IManagedRockDependency RockDependency) : IManagedRockParent
    {
        public int ChildrenHealth => 20;
        public RockSettings ChildrenSettings => OreSettings.Pennystone;
        public IReadOnlyList<Model> ChildrenDress => [];

        public void ReportRockDestroyed(ManagedRock rock, RockSerializedData data) { }

        public void ReportRockDroppedAllResources() { }

        public void ReportRockChanged() { }
    }

    [Fact]
    public void ANewVersionMayCutRocksIntoFewerParts()
    {
        using var game = new TestGame();
        // The save has a count of 9 for a rock that now has 7 parts, as if it had been cut finer
        // before.
        Saved().Value = "{\"c\":[{\"d\":[{\"h\":20,\"p\":9,\"o\":0,\"t\":{\"x\":0,\"y\":0,\"z\":0}}]}]}";

        var rock = TestCave.Enter(game, Chunk()).Rock();

        // The count is lowered to the parts that exist. Otherwise the rock would wait for two
        // parts that nobody can break.
        Assert.Equal(7, rock.PartsCount);
        rock.Hit(9999);
        Assert.True(rock.IsDestroyed);
    }
}
