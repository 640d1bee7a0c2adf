/*
 * Tests how CaveLoader loads caves, keeps the current one, replaces it and recovers when loading
 * fails. Prepare sets up the rock generator, the load point and a player with a backpack, which
 * must be there before a cave is loaded. Cave wraps a template in settings, and Load starts the
 * loading and waits for the finished model. The small cave has four rocks, so the number of active
 * rocks tells whether a cave is fresh, remembered or only half laid.
 */
using Torvik.Caves;
using Torvik.Content.Economy;
using Torvik.Content.Mining;
using Torvik.Hero;
using Torvik.Items;
using Torvik.Mining;

namespace Torvik.Content.Town.Tests;

public sealed class CaveLoadingTests
{
    /// <summary>
    /// The same settings give back the same object. Another cave destroys it and must come with all
    /// four rocks of its own.
    /// </summary>
    [Fact]
    public void ACaveIsReusedUntilAnotherTakesItsPlace()
    {
        using var game = new TestGame();
        Prepare(game);
        var (cellar, gallery) = (Cave("cellar", SmallCave), Cave("gallery", SmallCave));

        var first = Load(game, cellar);
        var again = Load(game, cellar);
        var other = Load(game, gallery);

        Assert.Same(first, again);
        Assert.Equal("gallery", other.DataKey);
        Assert.False(first.Exists());
        Assert.Equal(4, other.GetChunksRoot()!.RocksChunks[0].ActiveRocks.Count);
    }

    /// <summary>
    /// The cellar is replaced by the gallery and has to be built again on the way back, so the
    /// broken rock must be remembered outside the model: 4 - 1 = 3.
    /// </summary>
    [Fact]
    public void BrokenRocksStayBrokenAfterAVisitElsewhere()
    {
        using var game = new TestGame();
        Prepare(game);
        var (cellar, gallery) = (Cave("cellar", SmallCave), Cave("gallery", SmallCave));
        var rock = Load(game, cellar).GetChunksRoot()!.RocksChunks[0].ActiveRocks[0];
        // Far more than a rock can take, so that one hit breaks it.
        rock.Hit(9999);
        game.RunFor(.5f);

        Load(game, gallery);
        var back = Load(game, cellar);

        Assert.Equal(3, back.GetChunksRoot()!.RocksChunks[0].ActiveRocks.Count);
    }

    /// <summary>
    /// No step passes between the two calls, so the first load is still open when the second
    /// replaces it. Its callback must not run at all.
    /// </summary>
    [Fact]
    public void OfTwoDoorsAtOnceTheLastOneCounts()
    {
        using var game = new TestGame();
        Prepare(game);
        var arrived = new List<string>();

        CaveLoader.Load(Cave("cellar", SmallCave), cave => arrived.Add(cave.DataKey));
        CaveLoader.Load(Cave("gallery", SmallCave), cave => arrived.Add(cave.DataKey));
        game.WaitFor(() => !CaveLoader.IsLoading);

        Assert.Equal(["gallery"], arrived);
        Assert.Equal("gallery", CaveLoader.LoadedCave?.DataKey);
    }

    /// <summary>
    /// The template throws while it is being built. Loading must still come to an end, without a
    /// cave and without a locked player, and the next cave must load as usual.
    /// </summary>
    [Fact]
    public void ABrokenCaveLeavesThePlayerInTownWithControlAndTheWayOpen()
    {
        using var game = new TestGame();
        Prepare(game);

        CaveLoader.Load(Cave("broken", () => throw new InvalidOperationException("The roof came down.")));
        game.WaitFor(() => !CaveLoader.IsLoading);

        Assert.Null(CaveLoader.LoadedCave);
        Assert.False(PlayerFacade.Instance!.Control.IsLocked);
        Assert.NotEmpty(game.TakeErrors());
        Assert.Equal("cellar", Load(game, Cave("cellar", SmallCave)).DataKey);
    }

    /// <summary>
    /// Replaces the player, the generator and the load point, as a change of scene does. Three
    /// pieces in the new backpack show that the ore does not fly to the destroyed player.
    /// </summary>
    [Fact]
    public void OreFliesToThePlayerWhoIsThereAfterTheSceneWasLeft()
    {
        using var game = new TestGame();
        Prepare(game);
        Load(game, Cave("cellar", SmallCave));
        PlayerFacade.Instance!.GameObject.Destroy();
        RocksGenerator.Instance!.GameObject.Destroy();
        CaveLoadPoint.Instance!.GameObject.Destroy();
        game.Step();

        Prepare(game);
        var cave = Load(game, Cave("gallery", SmallCave));
        cave.GetChunksRoot()!.RocksChunks[0].ActiveRocks[0].Hit(9999);
        game.RunFor(1);

        Assert.Equal(3, PlayerFacade.Instance!.Backpack!.Count);
    }

    /// <summary>
    /// Without the generator the load fails after the cave has been started. The same settings are
    /// used again afterwards, so remains of the first attempt would show in the number of rocks.
    /// </summary>
    [Fact]
    public void ACaveThatFailsHalfWayIsLaidAnewAtTheNextVisit()
    {
        using var game = new TestGame();
        Prepare(game);
        RocksGenerator.Instance!.GameObject.Destroy();
        game.Step();
        var cellar = Cave("cellar", SmallCave);

        CaveLoader.Load(cellar);
        game.WaitFor(() => !CaveLoader.IsLoading);
        Assert.NotEmpty(game.TakeErrors());
        Assert.Null(CaveLoader.LoadedCave);
        game.Add(RockFields.Generator());

        Assert.Equal(4, Load(game, cellar).GetChunksRoot()!.RocksChunks[0].ActiveRocks.Count);
    }

    /// <summary>
    /// Can be called again in the same game once the earlier objects are destroyed. The step at the
    /// end lets the new components start before a test uses them.
    /// </summary>
    private static void Prepare(TestGame game)
    {
        game.Add(RockFields.Generator());
        game.Add(new CaveLoadPoint());
        var holder = new GameObject("Holder");
        game.Add(
            new GameObject("Player")
            {
                holder,
                new Backpack { Node = Upgrades.Backpack, ItemsHolder = holder },
                new PlayerFacade(),
            }
        );
        game.Step();
    }

    private static CaveLoadSettings Cave(string id, Template template) =>
        Assets.Create<CaveLoadSettings>(
            id,
            cave =>
            {
                cave.Id = id;
                cave.Asset = template;
            }
        );

    /// <summary>
    /// Only for caves that can be loaded: with a failing one the callback would not come and the
    /// first wait would run out. The callback may also come before the loader has finished, hence
    /// the second wait.
    /// </summary>
    private static CaveModel Load(TestGame game, CaveLoadSettings settings)
    {
        CaveModel? loaded = null;
        CaveLoader.Load(settings, cave => loaded = cave);
        game.WaitFor(() => loaded.Exists());
        game.WaitFor(() => !CaveLoader.IsLoading);
        return loaded!;
    }

    /// <summary>
    /// Builds a new tree at each call. The ground is 2 high and centred at -1, so its top lies at
    /// 0. The chunk is 2 by 2, which gives the four rocks that the tests count on.
    /// </summary>
    private static GameObject SmallCave() =>
        new("Cave")
        {
            new CaveModel(),
            new GameObject("Ground", at: new(0, -1, 0), layer: 23, tag: "CaveGround")
            {
                new BoxCollider { Size = new(40, 2, 40) },
            },
            new GameObject("Rocks")
            {
                new RocksChunksRoot(),
                RockFields.Chunk("chunk", OreSettings.Pennystone, width: 2, height: 2),
            },
        };
}
