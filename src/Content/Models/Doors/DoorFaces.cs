using Torvik.Content.Floors;
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Models;

/// <summary>
/// The doors of all floors of Mount Arrears: the same masonry, in the stone of each floor, overgrown by things that
/// live behind it.
/// </summary>
[Content]
public static class DoorFaces
{
    private const float PillarPlace = 1.25f;

    /// <summary>All doors, from the ground floor up.</summary>
    public static IReadOnlyList<DoorFace> All { get; } = [.. FloorTraits.All.Select(Make)];

    public static DoorFace RootCellar => All[0];

    public static Vector3 LeafPlace { get; } = WorldScale.ToObject(new(-.95f, 0, 0));

    /// <summary>The place for the rune above the door.</summary>
    public static Vector3 RunePlace { get; } = WorldScale.ToObject(new(0, 2.78f, .40f));

    /// <summary>The rune, which takes the tint.</summary>
    public static Model Rune { get; } = Modeller.Make(BuildRune, Shading.Part);

    /// <summary>The bar across a shut door; the rune that lifts it lies at <see cref="LockPlace"/>.</summary>
    public static Model Lock { get; } = Modeller.Make(BuildLock, Shading.Part);
    public static Vector3 LockPlace { get; } = WorldScale.ToObject(new(0, 1.3f, .26f));

    /// <summary>The light that shines out of an open door: the way in, and both lanterns. It takes the tint.</summary>
    public static Model Throat { get; } = Modeller.Make(BuildThroat, Shading.None);

    /// <summary>The board for a name, 4 metres by 1.05, centred; its rim takes the tint.</summary>
    public static Model Board { get; } = Modeller.Make(BuildBoard, Shading.None);

    private static DoorFace Make(FloorTraits floor)
    {
        var (paint, growth) = floor.Door;
        return new(
            Modeller.Make(() => BuildFrame(floor.Stone).Add(growth()), name: $"Door frame {growth.Method.Name}"),
            Modeller.Make(() => BuildLeaf(Color.Hex(paint)), name: $"Door leaf {growth.Method.Name}")
        );
    }

    private static Geometry BuildFrame(CaveStone stone)
    {
        var block = stone.Rock.Mix(Paints.CutStone, .3f);
        var frame = Cube(2, 2.4f, .1f, Paints.Ink, 0).Move(0, 1.2f, -.3f);
        foreach (var side in (float[])[-1, 1])
        {
            for (var row = 0; row < 4; row++)
            {
                var tone = block.Times(.9f + .16f * Noise.Hash(row, (int)side));
                frame.Add(Cube(.52f + row % 2 * .12f, .6f, .7f, tone, .06f), side * PillarPlace, .3f + row * .6f, 0);
            }
            frame.Add(Lantern(stone.Lamps.Mix(Paints.IronLow, .8f)).Glow(0), side * 1.5f, 2.35f, .5f);
            frame.Add(Cube(.06f, .06f, .4f, Paints.IronLow, 0), side * 1.5f, 2.36f, .34f);
        }
        for (var i = 0; i < 5; i++)
        {
            var keystone = Cube(.62f, i == 2 ? .82f : .62f, .72f, block.Times(1.12f + .06f * (i % 2)), .06f);
            frame.Add(keystone.Turn(0, 0, (2 - i) * 11), (i - 2) * .62f, 2.72f - MathF.Abs(i - 2) * .09f, 0);
        }
        return frame.Add(Cube(2.2f, .12f, 1, block.Times(1.2f), .03f), 0, .02f, .3f);
    }

    private static Geometry BuildLeaf(Color paint)
    {
        const int Boards = 4;
        const float Width = .94f / Boards;

        var leaf = new Geometry();
        for (var i = 0; i < Boards; i++)
        {
            var tone = paint.Times(.86f + .22f * Noise.Hash(i, 3, 1));
            leaf.Add(Cube(Width - .012f, 2.3f, .12f, tone, .02f), (i + .5f) * Width, 1.18f, 0);
        }
        foreach (var height in (float[])[.5f, 1.2f, 1.9f])
            leaf.Add(Cube(.9f, .12f, .17f, Paints.IronLow, .02f), .47f, height, 0);
        var knob = Lathe(9, Paints.Gold, (.10f, -.02f), (.12f, 0), (.10f, .02f), (.07f, 0));
        return leaf.Add(knob.Turn(90, 0, 0), .78f, 1.2f, .11f);
    }

    private static Geometry BuildLock()
    {
        var bar = Cube(2.1f, .26f, .14f, Paints.IronLow, .04f);
        foreach (var side in (float[])[-1, 1])
        {
            bar.Add(Cube(.2f, .5f, .2f, Paints.Iron, .03f), side * .92f, 0, 0);
            bar.AddFine(Ball(.05f, Paints.IronHigh, 0), side * .6f, 0, .08f);
        }
        var plate = Lathe(12, Paints.Iron, (.5f, 0), (.5f, .06f), (.44f, .1f), (.4f, .06f)).Turn(90, 0, 0);
        return bar.Add(plate, 0, 0, .03f).Move(0, 1.3f, .12f);
    }

    /// <summary>One arch behind the other, each brighter, as if the way went on for long.</summary>
    private static Geometry BuildThroat()
    {
        const int Arches = 5;

        var throat = new Geometry();
        for (var i = 0; i < Arches; i++)
        {
            var size = 1 - i * .17f;
            var light = i / (Arches - 1f);
            var (half, height) = (.98f * size, 2.3f * size);
            var arch = Extrude(
                .02f,
                0,
                ColorMath.Grey(.2f + .8f * light),
                new(-half, 0),
                new(half, 0),
                new(half, height * .72f),
                new(half * .6f, height * .95f),
                new(-half * .6f, height * .95f),
                new(-half, height * .72f)
            );
            throat.Add(arch.Tint().Glow(.25f + .75f * light), 0, .06f + i * .05f, -.24f + i * .03f);
        }
        foreach (var side in (float[])[-1, 1])
            throat.Add(
                Lathe(6, Color.White, (.10f, -.45f), (.13f, -.32f), (.10f, -.19f)).Tint().Glow(1),
                side * 1.5f,
                2.35f,
                .5f
            );
        return throat;
    }

    /// <summary>The rune looks the same from in front and from behind: it turns where it lies in a cave.</summary>
    private static Geometry BuildRune() => BuildRuneFace().Add(BuildRuneFace().Turn(0, 180, 0));

    private static Geometry BuildRuneFace()
    {
        var rune = Lathe(8, Paints.CutStone.Times(.7f), (.24f, 0), (.2f, .05f)).Turn(90, 0, 0);
        rune.Add(Cube(.06f, .26f, .04f, ColorMath.Grey(.95f), 0).Tint().Glow(.9f), 0, 0, .05f);
        foreach (var side in (float[])[-1, 1])
        {
            var stroke = Cube(.05f, .15f, .04f, ColorMath.Grey(.95f), 0).Turn(0, 0, side * 50);
            rune.Add(stroke.Tint().Glow(.9f), side * .055f, .05f, .05f);
        }
        return rune;
    }

    private static Geometry BuildBoard()
    {
        var board = Cube(4, 1.05f, .12f, ColorMath.Grey(.8f), .03f).Tint();
        board.Add(Cube(3.8f, .86f, .06f, Paints.Paper, 0), 0, 0, .05f);
        foreach (var side in (float[])[-1, 1])
            board.Add(Ball(.07f, Paints.Gold, 0), side * 1.86f, .4f, .08f);
        return board;
    }
}
