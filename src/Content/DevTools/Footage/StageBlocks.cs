/*
 * Builds rectangular blocks of cave scenery in code: a ground, eight walls of rock (four sides and
 * four corners) and two lamps, in the stone of a floor. The ground models are laid for all floors
 * and sizes when the class is initialised, and blocks share them, while Build makes new objects on
 * each call. One seeded random generator passes through the walls in the order of Ways, so a floor
 * and a size give the same rocks again. Floors count from 0 here; only the displayed names add 1.
 */
using Torvik.Content.Floors;
using Torvik.Content.Lighting;
using Torvik.Content.Models;
using Torvik.DevTools.Footage;
using Torvik.Places;

namespace Torvik.Content.DevTools.Footage;

/// <summary>Ground with rock round it, in the stone of each floor.</summary>
internal static class StageBlocks
{
    private const float Corner = 4;
    private const float Spacing = 2.9f;
    /// <summary>
    /// Turns a wanted height into a scale: 5.5 / 4.6 is about 1.2, before the random factor.
    /// </summary>
    private const float ModelHeight = 4.6f;

    /// <summary>The height of the rocks in the south: the camera looks over them.</summary>
    private const float SouthHeight = 1.7f;

    /// <summary>
    /// The index is the direction: Build casts it to DirectionNames, so the order must follow that
    /// enum. Y stands for the world's z.
    /// </summary>
    private static readonly Vector2[] Ways =
    [
        new(0, 1),
        new(1, 1),
        new(1, 0),
        new(1, -1),
        new(0, -1),
        new(-1, -1),
        new(-1, 0),
        new(-1, 1),
    ];

    /// <summary>The grounds of each stone, by size.</summary>
    private static readonly IReadOnlyList<Model>[][] Grounds =
    [
        .. FloorTraits.All.Select(static floor =>
            Enum.GetValues<BlockSize>().Select(size => LayGround(floor.Stone, size)).ToArray()
        ),
    ];

    public static IReadOnlyList<BlockKind> All { get; } =
    [.. FloorTraits.All.Select(static (_, floor) => new BlockKind($"floor {floor + 1}", size => Build(floor, size)))];

    public static Vector2 SizeOf(BlockSize size) =>
        size switch
        {
            BlockSize.Large => new(32, 20),
            BlockSize.Medium => new(24, 16),
            BlockSize.Small => new(16, 12),
            _ => new(16, 16),
        };

    /// <param name="floor">The floor whose stone it is, from 0.</param>
    /// <param name="open">The sides without a wall.</param>
    public static GameObject Build(int floor, BlockSize size, params ReadOnlySpan<DirectionNames> open)
    {
        const float Thickness = 2;

        var stone = FloorTraits.All[floor].Stone;
        var area = SizeOf(size);
        // Floor 2 with the size value 1 gives the seed 21. The pairs stay distinct while size
        // values are below 10.
        var random = new Random(floor * 10 + (int)size);
        var walls = new GameObject[Ways.Length];
        for (var i = 0; i < walls.Length; i++)
            walls[i] = Wall($"{(DirectionNames)i}", stone, area / 2, Ways[i], random);
        var block = new Block { Size = size, Walls = [.. walls.Select(static wall => new WallInfo(wall))] };
        block.Open(open);
        // The box is centred half its thickness down, so its top lies at height 0, where the tiles
        // are.
        var ground = new GameObject("Ground", tag: "CaveGround", layer: WorldLayers.Ground)
        {
            new BoxCollider { Centre = new(0, -Thickness / 2, 0), Size = new(area.X, Thickness, area.Y) },
        };
        // Grounds is filled in the order of Enum.GetValues but read by the enum's number, so the
        // sizes must be numbered from 0 without gaps.
        foreach (var tile in Grounds[floor][(int)size])
            ground.Add(
                new GameObject("Tile")
                {
                    new MeshRenderer { Model = tile, CastsShadow = false },
                }
            );
        return new GameObject($"{size} block")
        {
            ground,
            walls,
            Lamps.Lamp(new(-area.X / 2 + 4, 2.4f, area.Y / 2 - 3), stone.Lamps, 7, 15),
            Lamps.Lamp(new(area.X / 2 - 4, 2.4f, -area.Y / 2 + 3), stone.Lamps, 6, 14),
            block,
        };
    }

    private static IReadOnlyList<Model> LayGround(CaveStone stone, BlockSize size)
    {
        const float Cell = 2.1f;

        // Its edges are ragged, so it reaches under the neighbours' and beyond the walls.
        const float Margin = 5;
        const float Step = .05f;

        var half = SizeOf(size) / 2;
        var outer = half + new Vector2(Margin);
        return Ground.Lay($"Stage {size} {stone.Floor}", -outer, outer, Cell, At);

        (float Height, Color Color) At(Vector2 place)
        {
            // Above zero only outside the block. At 2 units out the ground lies at -.05 - 2 × .05
            // = -.15 and is darkened; the first Step keeps even the border below a neighbour's
            // ground at 0.
            var over = Vector2.Abs(place) - half;
            var beyond = MathF.Max(over.X, over.Y);
            return (beyond > 0 ? -Step - beyond * Step : 0, Tone(place).Times(beyond > 1 ? .7f : 1));
        }

        Color Tone(Vector2 place) =>
            stone.Floor.Times(Noise.At(new(place.X * .13f, 3, place.Y * .13f)) > .1f ? 1.06f : .93f);
    }

    /// <summary>A row of rocks along one side, or a great one in a corner.</summary>
    private static GameObject Wall(string name, CaveStone stone, Vector2 half, Vector2 way, Random random)
    {
        const float Height = 8;
        const float Thickness = 2.4f;

        var isCorner = way is { X: not 0, Y: not 0 };
        var middle = way * (half - new Vector2(Thickness / 2));
        // A side runs between the corners.
        var along = new Vector2(MathF.Abs(way.Y), MathF.Abs(way.X)) * (isCorner ? 0 : 1);
        // With half = (16, 10), the side towards (0, 1) is 2 × (16 - 4) = 24 long and the one
        // towards (1, 0) is 12. That leaves a square of 4 at each end for the corners.
        var length = isCorner ? Corner : 2 * (Vector2.Dot(half, along) - Corner);
        var size = isCorner ? new(Corner) : along * length + (Vector2.One - along) * Thickness;
        if (isCorner)
            middle = way * (half - new Vector2(Corner / 2));
        var wall = new GameObject(name, at: new(middle.X, 0, middle.Y), layer: WorldLayers.Walls)
        {
            new BoxCollider { Centre = new(0, Height / 2 - 1, 0), Size = new(size.X, Height, size.Y) },
        };
        // Rounded up, so that the gaps never exceed Spacing: 24 / 2.9 gives 9 rocks, about 2.67
        // apart.
        var rocks = isCorner ? 1 : (int)MathF.Ceiling(length / Spacing);
        for (var i = 0; i < rocks; i++)
        {
            var place = along * ((i + .5f) / rocks - .5f) * length;
            var height =
                way.Y < 0 ? SouthHeight
                : way.Y > 0 ? 5.5f
                : 3.4f;
            // Random numbers are drawn in the order width, turn, height, model. A draw more or
            // less changes the rocks that come after it in the block.
            var width = (isCorner ? 1.15f : 1) * (.9f + random.NextSingle() * .25f);
            wall.Add(
                new GameObject(
                    "Rock",
                    new(place.X, -.1f, place.Y),
                    new(0, random.Next(360), 0),
                    new(width, height * (.8f + random.NextSingle() * .4f) / ModelHeight, width)
                )
                {
                    new MeshRenderer { Model = stone.Walls[random.Next(stone.Walls.Count)] },
                }
            );
        }
        return wall;
    }
}
