using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Models;

/// <summary>The mountain to the north of the square.</summary>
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

    /// <summary>4 metres wide, 1.6 high, 3 deep.</summary>
    public static Model Stairs { get; } = Modeller.Make(BuildStairs);

    /// <summary>One step of the stairs that ivy has grown up the mountain, 2.6 metres wide; the next lies .34 higher and .42 behind.</summary>
    public static Model IvyStep { get; } = Modeller.Make(BuildIvyStep, Shading.Part);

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

    static Geometry BuildIvyStep()
    {
        const float Half = 1.3f;

        var step = Plank(Half * 2, .14f, .52f, 4, .03f);
        foreach (var side in (float[])[-1, 1])
        {
            var vine = Color.Hex(0x5E7A3C);
            step.Add(Bar(new(side * Half, -.2f, .3f), new(side * Half, .3f, -.3f), .09f, vine, 5).Flat());
            for (var leaf = 0; leaf < 3; leaf++)
            {
                var color = leaf == 1 ? Palette.LeafHigh : Palette.Leaf;
                var shape = Ball(.2f, .1f, .16f, color, 0).Flat().Turn(0, leaf * 50, side * 20).Sway(.08f);
                step.Add(shape, side * (Half + .1f - leaf * .13f), .12f + leaf * .05f, .2f - leaf * .2f);
            }
        }
        return step.AddFine(Ball(.07f, Color.Hex(0xF6E8FF), 0), Half - .3f, .12f, .14f);
    }
}
