using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Models;

/// <summary>The mountain to the north of the square, and the doors of its floors.</summary>
[Content]
public static class MountArrears
{
    /// <summary>A cliff of 30 metres with a terrace for each hall of doors; its foot is at z 0, everything lies behind.</summary>
    public static IReadOnlyList<Model> Cliffs { get; } =
    [
        Modeller.Make(() => BuildCliffs(-1), Shading.Building, "Mountain west"),
        Modeller.Make(() => BuildCliffs(0), Shading.Building, "Mountain middle"),
        Modeller.Make(() => BuildCliffs(1), Shading.Building, "Mountain east"),
    ];

    /// <summary>Single rocks with grass on top, to end the world with.</summary>
    public static IReadOnlyList<Model> Rocks { get; } =
    [
        .. Enumerable
            .Range(0, 3)
            .Select(seed => Modeller.Make(() => BuildRock(new(1.6f, 1.9f, 1.5f), seed), name: $"Mountain rock {seed}")),
    ];

    public static Model DoorFrame { get; } = Modeller.Make(BuildDoorFrame);

    /// <summary>One leaf, hinged at the origin; the other is the same turned by half a turn about its middle. Place it at <see cref="DoorLeafPlace"/>.</summary>
    public static Model DoorLeaf { get; } = Modeller.Make(BuildDoorLeaf);
    public static Vector3 DoorLeafPlace { get; } = WorldScale.ToObject(new(-.95f, 0, 0));

    /// <summary>The place for the rune above the door; takes the tint.</summary>
    public static Model DoorRune { get; } = Modeller.Make(BuildRune, Shading.Part);
    public static Vector3 DoorRunePlace { get; } = WorldScale.ToObject(new(0, 2.78f, .34f));

    /// <summary>4 metres wide, 1.6 high, 3 deep.</summary>
    public static Model Stairs { get; } = Modeller.Make(BuildStairs);

    /// <summary>Rises 6 metres against a cliff: the way to the next hall.</summary>
    public static Model IvyStairs { get; } = Modeller.Make(BuildIvyStairs);

    static Geometry BuildRock(Vector3 radii, int seed)
    {
        var rock = Solid
            .Rock(radii, 17, seed * 3 + 7, .13f)
            .Move(new(0, radii.Y * .68f, 0))
            .Cut(-Vector3.UnitY, 0)
            .Bevel(.10f, 20);
        return StonePaint
            .Mountain.Paint(rock, radii.Y * 1.7f)
            .Paint((_, normal, color) => normal.Y > .75f ? color.Mix(Palette.Grass, .75f) : color);
    }

    static Geometry BuildCliffs(int part)
    {
        var cliffs = new Geometry();
        for (var terrace = 0; terrace < 4; terrace++)
        {
            // Behind each row of rocks lies a meadow, on which the next hall stands.
            if (terrace < 3)
            {
                var height = (terrace + 1) * 2.6f;
                var meadow = Cube(11.2f, height, 5.6f, StonePaint.Mountain.Middle, 0)
                    .Paint((_, normal, color) => normal.Y > .9f ? Palette.Grass : color);
                cliffs.Add(meadow, part * 11, height / 2 - .1f, -4.2f - terrace * 4.6f);
            }
            for (var i = 0; i < 5; i++)
            {
                var chance = Noise.Hash(i, terrace, part + 5);
                var x = part * 11 + (i - 2) * 2.3f + chance - .5f;
                var height = 2.6f + chance * 1.0f + (terrace == 3 ? 3.5f - MathF.Abs(x) * .18f : 0);
                var rock = BuildRock(new(1.75f, height * .62f, 1.5f), i + terrace * 5 + (part + 1) * 20);
                cliffs.Add(rock, x, terrace * 2.6f - .3f, -1.4f - terrace * 4.6f - MathF.Abs(x) * .04f);
            }
        }
        return cliffs;
    }

    static Geometry BuildDoorFrame()
    {
        var frame = Cube(2.0f, 2.4f, .1f, Palette.Ink, 0).Move(0, 1.2f, -.3f);
        foreach (var side in (float[])[-1, 1])
        {
            for (var i = 0; i < 4; i++)
            {
                var tone = StonePaint.Mountain.Middle.Times(.92f + .14f * Noise.Hash(i, (int)side));
                frame.Add(Cube(.52f + i % 2 * .12f, .6f, .7f, tone, .06f), side * 1.25f, .3f + i * .6f, 0);
            }
            frame.Add(Carpentry.Lantern(Color.Hex(0xFFD98A)), side * 1.5f, 2.35f, .46f);
            frame.Add(Cube(.06f, .06f, .4f, Palette.IronLow, 0), side * 1.5f, 2.36f, .3f);
        }
        for (var i = 0; i < 5; i++)
            frame.Add(
                Cube(.62f, .62f + (i == 2 ? .2f : 0), .72f, StonePaint.Mountain.High.Times(.9f + .05f * (i % 2)), .06f)
                    .Turn(0, 0, (2 - i) * 11),
                (i - 2) * .62f,
                2.72f - MathF.Abs(i - 2) * .09f,
                0
            );
        frame
            .Add(Cube(2.4f, .56f, .08f, Palette.WoodHigh, .02f), 0, 3.5f, .2f)
            .Add(Cube(2.24f, .44f, .04f, Palette.Paper, 0), 0, 3.5f, .25f);
        return frame.Add(Cube(2.2f, .12f, 1.0f, Palette.CutStone, .03f), 0, .02f, .3f);
    }

    static Geometry BuildDoorLeaf()
    {
        var leaf = Boards(.94f, 2.3f, .12f, 4, 3).Move(.475f, 1.18f, 0);
        foreach (var height in (float[])[.5f, 1.2f, 1.9f])
            leaf.Add(Cube(.9f, .12f, .17f, Palette.IronLow, .02f), .47f, height, 0);
        return leaf.Add(
            Lathe(9, Palette.Gold, (.10f, -.02f), (.12f, 0), (.10f, .02f), (.07f, 0)).Turn(90, 0, 0),
            .78f,
            1.2f,
            .11f
        );
    }

    static Geometry BuildRune()
    {
        var rune = Lathe(8, Palette.CutStone.Times(.7f), (.24f, 0), (.2f, .05f)).Turn(90, 0, 0);
        rune.Add(Cube(.06f, .26f, .04f, ColorMath.Grey(.95f), 0).Tint().Glow(.9f), 0, 0, .05f);
        foreach (var side in (float[])[-1, 1])
            rune.Add(
                Cube(.05f, .15f, .04f, ColorMath.Grey(.95f), 0).Turn(0, 0, side * 50).Tint().Glow(.9f),
                side * .055f,
                .05f,
                .05f
            );
        return rune;
    }

    static Geometry BuildStairs()
    {
        const int Steps = 8;
        var stairs = new Geometry();
        for (var i = 0; i < Steps; i++)
        {
            var height = 1.6f * (i + 1) / Steps;
            stairs.Add(
                Cube(4, height, .40f, Palette.CutStone.Times(.95f + .05f * (i % 2)), .03f),
                0,
                height / 2,
                -.19f - i * .375f
            );
        }
        foreach (var side in (float[])[-1, 1])
        {
            stairs.Add(Cube(.4f, .7f, .4f, StonePaint.Mountain.High, .05f), side * 2.15f, .35f, -.1f);
            stairs.Add(Cube(.4f, 2.2f, .4f, StonePaint.Mountain.High, .05f), side * 2.15f, 1.1f, -2.8f);
            stairs.Add(
                Cube(.28f, .24f, 3.1f, StonePaint.Mountain.High.Times(.9f), .04f).Turn(29, 0, 0),
                side * 2.15f,
                1.42f,
                -1.45f
            );
        }
        return stairs;
    }

    static Geometry BuildIvyStairs()
    {
        const int Steps = 16;
        var stairs = new Geometry();
        for (var i = 0; i < Steps; i++)
        {
            var place = new Vector3(i * .42f - 3.2f, (i + .5f) * 6 / Steps, 0);
            stairs.Add(Plank(.62f, .14f, 1.2f, i, .02f).Turn(0, Noise.Hash(i, 2) * 8 - 4, 0), place);
            var leaf = Ball(.17f, .12f, .14f, i % 2 == 0 ? Palette.Leaf : Color.Hex(0x3F8F4A), 0).Flat();
            stairs.Add(leaf.Sway(.1f), place + new Vector3(.1f, .1f, .62f)).AddFine(leaf, place.X, place.Y + .3f, -.5f);
        }
        var path = new (Vector3, float)[6];
        for (var i = 0; i < path.Length; i++)
            path[i] = (new(i * 1.3f - 3.3f, i * 1.2f + (i % 2 * .2f), .66f), .10f - i * .01f);
        return stairs.Add(Tube(6, Color.Hex(0x5E7A3C), path).Flat());
    }
}
