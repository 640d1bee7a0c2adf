/*
 * Sets up a separate scene for filming, with two rows of blocks and a bridge between them. The
 * methods marked with the scene's key each add a piece to it: cameras, world elements, rocks, the
 * player and the stage itself. Stage builds the rows, the bridge, the ground and the panel, and
 * gives them to one SandboxLoader, while Choices lists the caves, looks, blocks and bridges that
 * can be picked. Positions inside the stage are relative to Place; the player stands outside it
 * and needs Place added.
 */
using Torvik.Content.Cameras;
using Torvik.Content.Enemies;
using Torvik.Content.Floors;
using Torvik.Content.Hero;
using Torvik.Content.Lighting;
using Torvik.Content.Machines;
using Torvik.Content.Mining;
using Torvik.Content.Models;
using Torvik.Content.PlaceKit;
using Torvik.Content.Town;
using Torvik.DevTools;
using Torvik.DevTools.Footage;
using Torvik.DevTools.Testing;
using Torvik.Followers;
using Torvik.Hero;
using Torvik.Mining;
using Torvik.Places;
using static Kits.Ui;
using static Torvik.DevTools.Footage.BlockSize;
using static Torvik.DevTools.Footage.DirectionNames;

namespace Torvik.Content.DevTools.Footage;

/// <summary>
/// A stage to film on, whose pieces can be swapped: <c>--scene "Footage Sandbox"</c>, or from the debug window. In the
/// south the player digs, in the north he fights, and a bridge joins them.
/// </summary>
[Content]
public static class FootageSandbox
{
    private const string Key = AdminOptions.FootageScene;

    /// <summary>World units between the two rows of blocks.</summary>
    private const float Chasm = 8;
    /// <summary>
    /// From the middle of one row to the middle of the other: 20 for the blocks and 8 for the
    /// chasm, 28 in all. The southern row lies at 0, so North / 2, which is 14, is the middle of
    /// the chasm.
    /// </summary>
    private const float North = 20 + Chasm;

    /// <summary>Floors lie round the middle of the world, so the stage is far off.</summary>
    private static readonly Vector3 Place = new(-500, 0, 0);
    /// <summary>
    /// Relative to the stage. The entrance uses it as it is, being a child of the stage, while
    /// Actor adds Place and gets (-504, 1, -4). Both have to mean the same spot.
    /// </summary>
    private static readonly Vector3 Start = new(-4, 1, -4);

    /// <summary>
    /// The lists from which the stage can be changed. Blocks and bridges are given as things to
    /// build, so the bridge methods below are named here without being called.
    /// </summary>
    public static SandboxConfig Choices =>
        Assets.Asset<SandboxConfig>(choices =>
        {
            choices.CaveList = CaveList.All.List;
            choices.RenderSettingsList =
            [
                PlaceLooks.RootCellar,
                PlaceLooks.PostGallery,
                PlaceLooks.RepossessionYard,
                PlaceLooks.Drains,
                PlaceLooks.Records,
                PlaceLooks.BoilerFloor,
                PlaceLooks.ColdFloor,
                PlaceLooks.CountingHouse,
                PlaceLooks.OldCrown,
                PlaceLooks.Cistern,
                PlaceLooks.Penthouse,
            ];
            choices.BlockList = StageBlocks.All;
            choices.BridgeList = [WholeBridge, BridgeInRuins];
        });

    /// <summary>
    /// Serves twice: as a choice in BridgeList and as the bridge that Stage sets up at the start.
    /// Its key for saving differs from that of the ruin, so that the state of one does not turn up
    /// in the other.
    /// </summary>
    [Unseen]
    public static GameObject WholeBridge() =>
        Bridges
            .Build("stage_bridge", floor: 1, isBuilt: true)
            .With(new SaveContainerContext { DataKey = "stage_bridge" });

    [Unseen]
    public static GameObject BridgeInRuins() =>
        Bridges.Build("stage_ruin", floor: 1).With(new SaveContainerContext { DataKey = "stage_ruin" });

    [InScene(Key)]
    [Unseen]
    public static GameObject StageCameras() => GameplayCameras.Cameras();

    [InScene(Key)]
    [Unseen]
    public static GameObject StageWorldElements() => GameHud.WorldElements();

    [InScene(Key)]
    [Unseen]
    public static GameObject StageRocks() => RockFields.Generator();

    [InScene(Key)]
    [Unseen]
    public static GameObject Actor()
    {
        var player = Players.Player();
        // The player is no child of the stage, so the offset of the stage has to be added by hand.
        player.Transform.LocalPosition = Place + Start;
        // Clothes that are put on for a picture stay here.
        player.Need<InventoryLoader>().DataKey = "footage_wardrobe";
        return player;
    }

    [InScene(Key)]
    [Unseen]
    public static GameObject Stage()
    {
        // Lies at x 0, where Row centres its large block, and at z 14, midway between the rows.
        // The large blocks are open towards it, at the top in the south and at the bottom in the
        // north.
        var bridge = WholeBridge();
        bridge.Transform.LocalPosition = new(0, 0, North / 2);
        bridge.Transform.LocalAngles = new(0, 180, 0);
        // One manager, used twice: the loader refers to it, and it sits in the scene under
        // "Bosses", 2 north of the middle of the northern row.
        var bosses = new SpawnEnemiesManager { SpawnEffectPool = StaffArrival.Pool, Distance = 0 };
        // Is made before the stage because the stage adds the loader's own pieces as children;
        // building them again there would leave the loader with copies that are not in the scene.
        // StageChunks is passed as a method, and it needs at least four entries in
        // OreSettings.All. The ground of 110 by 70 is centred at (12, 14) and so reaches from -43
        // to 67 in x and from -21 to 49 in z, round both rows.
        var loader = new SandboxLoader
        {
            Entrance = new GameObject("Entrance", at: Start).As(out var entrance).Transform,
            SandboxMine = Row("Mine", 0, floor: 0, bridgeTo: Top),
            SandboxBattle = Row("Battle", North, floor: 0, bridgeTo: Bottom),
            SandboxBridges = new GameObject("Bridges") { bridge },
            SandboxBosses = bosses,
            SandboxChunks = StageChunks,
            Background = Foreground(),
            Ground = new NavSurface { Size = new(110, 20, 70) },
        };
        return new GameObject("Footage Sandbox", at: Place)
        {
            new SceneLight { Look = PlaceLooks.RootCellar.Look },
            entrance,
            loader.SandboxMine,
            loader.SandboxBattle,
            loader.SandboxBridges,
            loader.Background,
            Banks(),
            new GameObject("Middle", at: new(12, 0, North / 2))
            {
                new LightGrid { Size = 110, Cells = 220 },
                loader.Ground,
                // Nobody films a full bag.
                new BoxCollider { Size = new(110, 30, 70), IsTrigger = true },
                new NoBackpackLimitArea(),
            },
            new GameObject("Bosses", at: new(0, 0, North + 2)) { bosses },
            loader,
            new GameObject("Spotlight", active: false)
            {
                new PointLight { Intensity = 5, Range = 13 },
                new TransformCopy { Position = true, PosOffset = new(0, 5, -2) },
            }.As(out var light),
            Finger(out var finger),
            new FootagePanel
            {
                MainScene = MainScene.Key,
                Loader = loader,
                Finger = finger,
                Spotlight = light,
            },
        };
    }

    /// <summary>The rocks of the row in the south.</summary>
    [Unseen]
    public static GameObject StageChunks() =>
        new("Chunks")
        {
            new SaveContainerContext { DataKey = "stage_rocks" },
            new RocksChunksRoot(),
            RockFields.Chunk("stage_large", OreSettings.All[0], 5, 4, at: new(4, 0, -3)),
            RockFields.Chunk("stage_medium", OreSettings.All[1], 7, 4, at: new(22, 0, -3)),
            RockFields.Chunk("stage_small", OreSettings.All[2], 4, 3, at: new(45, 0, -2)),
            RockFields.Chunk("stage_square", OreSettings.All[3], 4, 4, at: new(-27, 0, -3)),
        };

    /// <summary>
    /// The square one, the large one, the medium and the small one from left to right, each open to the next.
    /// </summary>
    private static GameObject Row(string name, float z, int floor, DirectionNames bridgeTo)
    {
        var row = new GameObject(name);
        // Chosen so that the large block ends up centred at 0, where the bridge is. With widths of
        // 20 and 30, for example, the row starts at -35, the square block is centred at -25, and
        // the large one runs from -15 to 15.
        var left = -StageBlocks.SizeOf(Square).X - StageBlocks.SizeOf(Large).X / 2;
        Add(Square, Right);
        Add(Large, Left, Right, bridgeTo);
        Add(Medium, Left, Right);
        Add(Small, Left);
        return row;

        // Moves left on by the width of each block, so the order of the calls is the order of the
        // blocks from left to right, without gaps.
        void Add(BlockSize size, params ReadOnlySpan<DirectionNames> open)
        {
            var width = StageBlocks.SizeOf(size).X;
            var block = StageBlocks.Build(floor, size, open);
            // A block is placed by its middle, so half its width is added to the left edge before
            // the edge moves on.
            block.Transform.LocalPosition = new(left + width / 2, 0, z);
            left += width;
            row.Add(block);
        }
    }

    /// <summary>
    /// Returns the canvas for the scene, but hands out the hidden box inside it, which is what the
    /// panel gets. The MouseHand sits on that box and refers to the picture.
    /// </summary>
    private static GameObject Finger(out GameObject finger)
    {
        var hand = Icon("finger", 110).Center().Named("Hand");
        // The picture is placed by this point, at .46 of its width and .94 of its height, and not
        // by its middle. Another icon would need its own numbers.
        hand.Rect.Pivot = new(.46f, .94f);
        finger = Box()[hand].With(new MouseHand { Image = hand.Need<Image>() }).Hidden();
        return Canvas("Finger", CanvasLevels.Debug)[finger];
    }

    /// <summary>Carries players across the chasm, and keeps them out of it.</summary>
    private static GameObject Banks()
    {
        const float HalfWay = 2.3f;
        const float Width = 14;

        var banks = new GameObject("Banks", at: new(0, 0, North / 2))
        {
            new GameObject("Way", layer: WorldLayers.Ground)
            {
                // Centred 1 below the floor and 2 high, so its top is level with 0. It is 4.6 wide
                // and as deep as the chasm, which lets players walk straight from row to row.
                new BoxCollider { Centre = new(0, -1, 0), Size = new(2 * HalfWay, 2, Chasm) },
            },
        };
        // One wall on each side of the way. Their middles lie at 9.3 and -9.3, so each begins
        // exactly at the edge of the way, at 2.3, and reaches to 16.3.
        foreach (var side in (float[])[-1, 1])
            banks.Add(
                new GameObject("Edge", at: new(side * (HalfWay + Width / 2), 0, 0), layer: WorldLayers.Walls)
                {
                    // Reaches from 1 below the floor to 5 above it, over the whole depth of the
                    // chasm.
                    new BoxCollider { Centre = new(0, 2, 0), Size = new(Width, 6, Chasm) },
                }
            );
        return banks;
    }

    /// <summary>Pillars between the camera and the player who digs.</summary>
    private static GameObject Foreground()
    {
        var stone = CaveStones.RootCellar;
        var pillars = new GameObject("Foreground");
        // Nine pillars, 9.5 apart, from x -28 to 48. Every second one stands 1.5 further south, at
        // -8.5 and not -7, and each is turned 67 degrees more than the last, so that repeated
        // models look less alike. The models are taken in turn, and the list must not be empty,
        // since the remainder by a count of 0 throws.
        for (var i = 0; i < 9; i++)
            pillars.Add(
                new GameObject(
                    "Pillar",
                    at: new(-28 + i * 9.5f, 0, -7 - i % 2 * 1.5f),
                    turn: new(0, i * 67, 0),
                    size: new(1.1f, 1.5f, 1.1f)
                )
                {
                    new MeshRenderer { Model = stone.Pillars[i % stone.Pillars.Count] },
                }
            );
        return pillars;
    }
}
