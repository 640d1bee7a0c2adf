/*
 * Builds the cave under the village well and the trigger in the town that leads into it. WayDown
 * stands beside the well and loads through DownTheWell, which names Bottom as the place to build.
 * Bottom floods the pool, sets the way up, the prizes, plants and lights, and hands the root to
 * Open, which adds sound, air, save data and the entrance. Plan, Ground and Spring share the
 * pool's centre and radius, so the hole in the floor and the water in it stay in line.
 */
using Oskel;
using Torvik.Collectables;
using Torvik.Content.Floors;
using Torvik.Content.Guidance;
using Torvik.Content.Hero;
using Torvik.Content.Machines;
using Torvik.Content.Mining;
using Torvik.Content.Models;
using Torvik.Content.PlaceKit;
using Torvik.Content.Sounds;
using Torvik.Lighting;
using Torvik.Locations;
using Torvik.Places;
using Torvik.StandingStill;
using static Kits.Shape;

namespace Torvik.Content.Town;

/// <summary>
/// The bottom of the well, where the village's wishes end up. A player who stands beside the well is let down by its
/// rope.
/// </summary>
[Content]
public static class WellBottom
{
    /// <summary>
    /// Sizes the cut, the chasm and the water together. Change it here and all three follow, but
    /// check the hand-set spots in Bottom and AddWishes, which do not move with it.
    /// </summary>
    private const float PoolRadius = 3.6f;
    /// <summary>
    /// Used at both ends of the rope: for the standing place above and for the trigger below. The
    /// bucket itself is only about .52 wide from its middle, so a player is taken before touching
    /// it.
    /// </summary>
    private const float BucketRadius = 1.3f;

    /// <summary>
    /// Both points are seen from above: their Y is the world's Z. Static fields are set in the
    /// order in which they are written, so Pool has to stay above Plan and Spring, which read it.
    /// </summary>
    private static readonly Vector2 Pool = new(.6f, 2.2f);
    private static readonly Vector2 Bucket = new(-4.6f, -4.4f);
    private static readonly Color Daylight = Color.Hex(0xFFE9B8);
    private static readonly Color Teal = Color.Hex(0x35B7C9);
    private static readonly CaveStone Stone = CaveStones.Drains;

    /// <summary>
    /// Cut and Chasm start and end at the same point, so each is a round spot instead of a path.
    /// Their widths are 3.6 * 2 + 1 = 8.2 and 7.2.
    /// </summary>
    private static readonly FloorPlan Plan = new FloorPlan { Wobble = .8f }
        .Room(0, 0, 9.6f)
        .Cut(PoolRadius * 2 + 1, Pool, Pool)
        .Chasm(PoolRadius * 2, Pool, Pool);

    private static readonly CaveGround Ground = new("Well floor", Plan, Stone);
    private static readonly CaveWater Spring = new("Well water", Teal, [], [(PoolRadius, Pool)]);

    /// <summary>A bucket with its rope, large enough for one digger.</summary>
    public static Model BucketModel { get; } = Modeller.Make(BuildBucket);

    /// <summary>The cave stays loaded: a player who was only curious goes on digging without a wait.</summary>
    public static LocationLoadSettings DownTheWell =>
        Assets.Asset<LocationLoadSettings>(place => (place.Asset, place.UnloadCaveOnLoad) = (Bottom, false));

    public static RenderSettingsData WellLight =>
        Assets.Asset<RenderSettingsData>(settings =>
        {
            // The copy made by "with" keeps every value of the common cave look that is not named
            // here, and leaves that look itself unchanged.
            settings.Look = SceneLook.Cave with
            {
                SunColor = new(.52f, .50f, .42f),
                Sky = new(.12f, .17f, .24f),
                Ground = new(.05f, .16f, .15f),
                Rim = new(.62f, .82f, .70f),
                Fog = new(.010f, .026f, .034f),
                Vignette = .7f,
            };
            // The loading page lies over the change.
            settings.TransitionDuration = 0;
        });

    public static GraphicsSetSo WellAir =>
        Assets.Asset<GraphicsSetSo>(graphics =>
            graphics.Set = new()
            {
                PlayerLightSettings = HelmetLamp.Low,
                RenderSettingsData = WellLight,
                Vignette = true,
            }
        );

    /// <summary>The way down beside the well, seen from the well's own place.</summary>
    public static GameObject WayDown()
    {
        // The exit point lies 5 in front and the standing place 3 in front with a radius of 1.3.
        // That leaves .7 between them, so a player put down at the exit point is not already
        // standing in the trigger.
        var standing = new UiTrigger { RestartOnSelected = true };
        // On the other side the player pays for the well, and is thanked for it.
        var way = new GameObject("Way down", turn: new(0, 110, 0))
        {
            new GameObject("Way back", at: new(0, 0, 5)).As(out var back),
            StandingPlaces.Make(new(0, 0, 3), BucketRadius, standing),
            GameSounds.DoorOpens.ToObject(out var creak),
            new LocationLoadTrigger
            {
                LoadSettings = DownTheWell,
                ExitPoint = back.Transform,
                LoadOnTrigger = false,
            }.As(out var load),
        };
        standing.OnSelected.Add(creak.PlaySound);
        // LoadOnTrigger is off, so here it is the selected standing place that starts the load,
        // and merely walking through does not.
        standing.OnSelected.Add(load.Load);
        return way;
    }

    /// <summary>
    /// Keep the order: the builder is told of the hand-set things and the room they need before it
    /// is asked to scatter tufts and stones, and the root is handed on only when all is placed.
    /// </summary>
    public static GameObject Bottom()
    {
        var well = new CaveBuilder("Bottom of the well", Plan, Ground, Stone, seed: 5) { HasKerbs = true };
        Spring.Flood(well, Drains.Curb, Teal);
        // The light sits .4 below the floor's zero level and has the water's colour, so that the
        // pool seems to shine from within.
        well.Shine(Pool.X, -.4f, Pool.Y, Teal, brightness: 5, range: 9);
        AddWayUp(well);
        AddWishes(well);
        well.DayShaft(Pool.X, Pool.Y, brightness: 7, Daylight, haze: 3);
        well.Sign("sign_well", 4.4f, -4.6f, facing: -14);
        // The turn comes from x, so each clump faces another way without a list of angles: -7
        // gives -140 degrees and 5 gives 100. Each clump also gets a lamp at the same spot.
        foreach (var (x, z) in ((float, float)[])[(-7, 2.4f), (7.4f, 1), (5, 7), (-4.4f, 7.2f)])
        {
            well.Put(MineProps.Mushrooms, x, z, room: .8f, facing: x * 20, scale: 1.2f);
            well.Light(x, 1.4f, z, Stone.Lamps, 4, 9);
        }
        well.Scatter(Nature.Tufts, spacing: 1.5f, chance: .75f, from: .5f, patchy: .4f, least: .9f, most: 1.5f);
        well.ScatterStones();
        well.CloseGaps();
        return Open(well.Root);
    }

    private static GameObject Open(GameObject well)
    {
        // The air box reaches 15 to each side of the middle, well past the room's 9.6, and from 5
        // below to 15 above the root. The whole floor lies inside it.
        const float Width = 30;

        var drips = GameLoops.RiverAmbience.ToLoop(out _, volume: .5f, reach: 24);
        drips.Add(new OskelSoundPlayOnUse());
        drips.Add(new SpawnOnParent { Parent = drips });
        well.Add(drips);
        well.Add(
            new GameObject("Air", at: new(0, 5, 0))
            {
                new BoxCollider { Size = new(Width, 20, Width), IsTrigger = true },
                new GraphicsChangeVolume { GraphicsSet = WellAir },
            }
        );
        // Names the saved data of this place. Another key would no longer find what was stored
        // under this one.
        well.Add(new SaveContainerContext { DataKey = "well_bottom" });
        // The entrance is about 3.3 away from the bucket, outside its trigger of 1.3. Move it
        // closer and a player could be sent up again on arrival.
        well.Add(new GameObject("Entrance", at: new(-1.4f, 0, -5)).As(out var entrance));
        well.Add(new LocationRoot { EnterPoint = entrance.Transform });
        return well;
    }

    /// <summary>A bucket that takes up players who step to it.</summary>
    private static void AddWayUp(CaveBuilder well)
    {
        well.Root.Add(
            new GameObject("Way up", at: well.OnGround(Bucket), turn: new(0, 24, 0))
            {
                new MeshRenderer { Model = BucketModel },
                new ContactShade { Radius = .9f },
                new SphereCollider { Radius = BucketRadius, IsTrigger = true },
                new LocationExitTrigger(),
                Guide.OutOfVault,
            }
        );
        // Keeps 2 around the bucket, more than the trigger's 1.3.
        well.Keep(Bucket.X, Bucket.Y, 2);
        well.DayShaft(Bucket.X, Bucket.Y, brightness: 1.6f, Daylight, haze: 3);
    }

    /// <summary>
    /// Adds the things with which wishes were paid. They lie about, and nobody has ever asked for them.
    /// </summary>
    private static void AddWishes(CaveBuilder well)
    {
        // The height is reckoned from CaveWater.Depth, so the boats stay .08 above that level when
        // the depth changes.
        var floating = new GameObject("Wishes", at: new(Pool.X, -CaveWater.Depth + .08f, Pool.Y))
        {
            new MeshRenderer { Model = Cistern.PaperBoats },
        };
        well.Root.Add(floating);
        Lay(1, ChunkPrizes.LooseGems(2), new(6.6f, 4.2f));
        Lay(2, ChunkPrizes.LooseGems(2), new(-1.6f, 7.8f));
        Lay(3, ChunkPrizes.LooseTea(), new(-6.4f, -.4f));
        foreach (var (x, z) in ((float, float)[])[(-4.6f, 4), (5.6f, -1.6f), (2.2f, 8)])
            well.Put(CountingHouse.CoinStacks, x, z, room: .7f, facing: x * 30, scale: .8f);

        // Each wish must carry a GenericCollectable, because its guide mark is made from it. The
        // number becomes part of the prize's name, as in "well_wish_3", so two wishes must not
        // share one.
        void Lay(int number, GameObject wish, Vector2 place)
        {
            wish.Add(Guide.LeftInVault(wish.Need<GenericCollectable>()));
            well.LoosePrize($"well_wish_{number}", wish, place);
        }
    }

    /// <summary>
    /// Points of a lathe are radius and height. The wooden outline runs up the outside to the rim
    /// at .62, then inward and down to a board at .57, so the seat lies .05 below the rim.
    /// </summary>
    private static Geometry BuildBucket()
    {
        const float RopeTop = 9;

        // A bucket with a board to sit on.
        var bucket = Lathe(11, Paints.Wood, (0, .04f), (.4f, 0), (.52f, .62f), (.46f, .62f), (.45f, .57f), (0, .57f));
        // The hoops are slightly wider than the wall, or the wood would hide them: at height .12
        // the wall's radius is about .423 and the hoop's .435.
        foreach (var (radius, height) in ((float, float)[])[(.435f, .12f), (.515f, .48f)])
            bucket.Add(Lathe(11, Paints.Iron, (radius, height), (radius + .02f, height + .07f)).Gloss(.6f));
        bucket.Add(
            Tube(
                5,
                Paints.Iron,
                (new(-.5f, .56f, 0), .025f),
                (new(-.34f, .98f, 0), .025f),
                (new(0, 1.16f, 0), .03f),
                (new(.34f, .98f, 0), .025f),
                (new(.5f, .56f, 0), .025f)
            )
        );
        // The rope begins at 1.12, just under the handle's top at 1.16, so that no gap shows
        // between them. It grows thinner on its way up.
        return bucket.Add(Tube(5, Color.Hex(0xD8B27A), (new(0, 1.12f, 0), .03f), (new(0, RopeTop, 0), .018f)));
    }
}
