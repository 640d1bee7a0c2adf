/*
 * Sets up the scene for trying out fights and physics: cameras, world elements, a player and four
 * cave maps of which one is active at a time to begin with. TestMaps builds the maps through the
 * Map helper, adds what is special to each, and then wires the switcher, the enemy spawner and the
 * ball thrower into one panel. The methods marked with the scene key each supply a separate root,
 * and they agree on the player's place only through the shared Start.
 */
using Torvik.Content.Cameras;
using Torvik.Content.Economy;
using Torvik.Content.Enemies;
using Torvik.Content.Hero;
using Torvik.Content.Lighting;
using Torvik.Content.Models;
using Torvik.Content.PlaceKit;
using Torvik.Content.Town;
using Torvik.DevTools;
using Torvik.DevTools.Testing;
using Torvik.Lighting;
using Torvik.StandingStill;
using Velmora.SceneRestore;

namespace Torvik.Content.DevTools;

/// <summary>
/// Maps on which anybody can be called to a fight, and one to push things about: <c>--scene "Test Ground"</c>, or from
/// the debug window.
/// </summary>
[Content]
public static class TestGround
{
    private const string Key = AdminOptions.TestGroundScene;

    /// <summary>
    /// Used for the player, the Start object and the spot kept in each map, so it has to lie on the
    /// floor of all four plans.
    /// </summary>
    private static readonly Vector3 Start = new(0, 1, -9);

    private static readonly FloorPlan Open = new FloorPlan().Room(0, 0, 17);
    private static readonly FloorPlan Pillars = new FloorPlan().Hall(0, 0, 42, 28);

    /// <summary>
    /// The first way is a closed loop: it ends at (0, -9), where it began, which is also where the
    /// player starts. The second leads from the middle room to the one at x = -18.
    /// </summary>
    private static readonly FloorPlan Narrow = new FloorPlan()
        .Room(0, 0, 7)
        .Way(4.5f, new(0, -9), new(0, 16), new(18, 16), new(18, -9), new(0, -9))
        .Way(4.5f, new(0, 0), new(-18, 0))
        .Room(-18, 0, 6)
        .Room(18, 4, 6);

    private static readonly FloorPlan Yard = new FloorPlan().Room(0, 0, 15);

    /// <summary>
    /// Static fields are initialised from top to bottom, so the grounds must stay below the plans
    /// they take; above them they would receive null.
    /// </summary>
    private static readonly CaveGround OpenGround = new("Open ground", Open, CaveStones.RootCellar);
    private static readonly CaveGround PillarsGround = new("Ground of pillars", Pillars, CaveStones.OldCrown);
    private static readonly CaveGround NarrowGround = new("Narrow ground", Narrow, CaveStones.Drains);

    private static readonly CaveGround YardGround = new("Yard ground", Yard, CaveStones.RootCellar);

    [InScene(Key)]
    [Unseen]
    public static GameObject TestCameras() => GameplayCameras.Cameras();

    [InScene(Key)]
    [Unseen]
    public static GameObject TestWorldElements() => GameHud.WorldElements();

    [InScene(Key)]
    [Unseen]
    public static GameObject TestMaps()
    {
        var stone = CaveStones.OldCrown;
        var pillars = Map("Pillars", Pillars, PillarsGround, stone, PlaceLooks.OldCrown);
        // Four columns by two rows, which makes eight pillars.
        foreach (var x in (float[])[-13, -4.5f, 4.5f, 13])
        foreach (var z in (float[])[-5, 6])
            pillars.Put(stone.Pillars[0], x, z, room: 1.3f, scale: 1.2f);
        var yard = Map("Yard", Yard, YardGround, CaveStones.RootCellar, PlaceLooks.RootCellar);
        yard.Root.Add(TestYard.Build(out var thrower));
        var open = Map("Open ground", Open, OpenGround, CaveStones.RootCellar, PlaceLooks.RootCellar);
        open.Root.Add(FirstAid());
        GameObject[] maps =
        [
            open.Root,
            pillars.Root,
            Map("Narrow ways", Narrow, NarrowGround, CaveStones.Drains, PlaceLooks.Drains).Root,
            yard.Root,
        ];
        // The slice is a new array but holds the same objects, so the maps in the list are the
        // ones turned off. The first stays active.
        foreach (var map in maps[1..])
            map.Active = false;

        var start = new GameObject("Start", at: Start);
        var switcher = new SwitchMaps { List = maps, SpawnPosition = start.Transform };
        var enemies = new SpawnEnemiesManager { SpawnEffectPool = StaffArrival.Pool };
        return new GameObject("Test Ground")
        {
            new GlobalSaveContainerContext { DataKey = "test_ground" },
            new GameObject("Maps") { maps },
            start,
            switcher,
            new GameObject("Enemies") { enemies },
            new SceneRestorer(),
            new SceneReload(),
            new TestGroundPanel
            {
                MainScene = MainScene.Key,
                Maps = switcher,
                Enemies = enemies,
                Thrower = thrower,
            },
        };
    }

    [InScene(Key)]
    [Unseen]
    public static GameObject Tester()
    {
        // Start is at height 1, so the player is placed above the ground rather than on it.
        var player = Players.Player();
        player.Transform.LocalPosition = Start;
        player.Add(new AnimatorDebug());
        return player;
    }

    /// <summary>A place where players are healed for a coin.</summary>
    private static GameObject FirstAid()
    {
        // The trigger starts the sale, and sale.Buy charges one coin. Both parts have to end up on
        // the same place as the heal offer, so they are made first and then added.
        var trigger = new UiTrigger();
        var sale = new UiTriggerTransaction { CurrencyNode = Currencies.Coins, Price = 1 };
        trigger.OnTrigger.Add(sale.Buy);
        return StandingPlaces
            .Make(Start with { X = 5, Y = 0 }, radius: 1.4f, trigger)
            .With(new UiTriggerHealOffer())
            .With(sale);
    }

    private static CaveBuilder Map(
        string name,
        FloorPlan plan,
        CaveGround ground,
        CaveStone stone,
        RenderSettingsData look
    )
    {
        var map = new CaveBuilder(name, plan, ground, stone, seed: 5);
        // Tries a lamp every 9 units, beginning 5 inside the plan's bounds, and skips points where
        // RoomAt is 1 or less. From a minimum of -17 the columns would be -12, -3, 6 and so on.
        for (var x = plan.Min.X + 5; x < plan.Max.X; x += 9)
        for (var z = plan.Min.Y + 5; z < plan.Max.Y; z += 9)
            if (plan.RoomAt(new(x, z)) > 1)
                map.Light(x, 2.6f, z, stone.Lamps, 5, 11);
        // Registered before the stones are scattered, so that the start is already known when they
        // are laid.
        map.Keep(Start.X, Start.Z, 3);
        map.ScatterStones();
        map.Root.Add(new SceneLight { Look = look.Look });
        return map;
    }
}
