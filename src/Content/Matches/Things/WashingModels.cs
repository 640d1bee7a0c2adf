using Torvik.Content.Models;
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Matches;

/// <summary>
/// A place belongs to the side whose washing hangs there. That is the law in this street; nobody has found out where it
/// is written.
/// </summary>
[Content]
public static class WashingModels
{
    /// <summary>The length and the height of the lines, in metres.</summary>
    private const float Arm = 1.35f;
    private const float LineHeight = 2.35f;

    public static Model Pole { get; } = Modeller.Make(BuildPole, name: "Washing pole");

    /// <summary>Four arms with lines between them, and pegs; spin them about y, together with the washing.</summary>
    public static Model Lines { get; } = Modeller.Make(BuildLines, Shading.None, "Washing lines");

    /// <summary>More washing with each level: socks, then shirts, then sheets. They take the tint.</summary>
    public static IReadOnlyList<Model> Washing { get; } =
    [
        Modeller.Make(
            () => BuildWashing(BuildSock, 3, 0).Add(BuildWashing(BuildSock, 2, .4f)),
            Shading.None,
            "Washing, socks"
        ),
        Modeller.Make(
            () => BuildWashing(BuildShirt, 2, 0).Add(BuildWashing(BuildSock, 2, .4f)),
            Shading.None,
            "Washing, shirts"
        ),
        Modeller.Make(() => BuildWashing(BuildSheet, 1, 0).Add(BuildPennant()), Shading.None, "Washing, sheets"),
    ];

    /// <summary>One of the stones round the place; it takes the tint.</summary>
    public static Model RingStone { get; } = Modeller.Make(BuildRingStone, name: "Ring stone");

    /// <summary>A line between two posts, 5 metres along x, with all that a household can't do without.</summary>
    public static Model Laundry { get; } = Modeller.Make(BuildLaundry, Shading.None);

    private static Geometry BuildLaundry()
    {
        const float Half = 2.1f;

        var laundry = Rope(new(-Half, 2.3f, 0), new(Half, 2.3f, 0), .14f, .02f, Paints.Paper);
        foreach (var side in (float[])[-1, 1])
            laundry
                .Add(Plank(.12f, 2.5f, .12f, 4), side * Half, 1.25f, 0)
                .Add(Plank(.7f, .1f, .1f, 5), side * Half, 2.4f, 0);
        Func<int, Geometry>[] pieces = [BuildShirt, BuildSock, BuildSock, BuildSheet, BuildShirt];
        float[] places = [-1.55f, -.95f, -.62f, .3f, 1.6f];
        for (var i = 0; i < pieces.Length; i++)
            laundry.Add(
                pieces[i](i).Tint().Glow(.1f).Sway(static middle => Math.Clamp(-middle.Y, 0, 1) * .4f),
                places[i],
                2.2f,
                0
            );
        return laundry;
    }

    private static Geometry BuildPole()
    {
        var pole = Lathe(8, Paints.CutStone, (.62f, 0), (.6f, .16f), (.3f, .22f)).Jitter(.05f);
        pole.Add(Lathe(7, Paints.IronHigh, (.09f, .2f), (.07f, LineHeight + .3f)));
        // Nobody has ever turned it. It still turns.
        return pole.Add(Bar(new(0, .95f, 0), new(.42f, .95f, 0), .035f, Paints.IronLow))
            .Add(Ball(.07f, Paints.Wax, 0), .44f, .95f, 0);
    }

    private static Geometry BuildLines()
    {
        var lines = Lathe(7, Paints.Gold, (.13f, LineHeight - .06f), (.13f, LineHeight + .1f), (0, LineHeight + .3f))
            .Gloss(.5f);
        for (var side = 0; side < 4; side++)
        {
            var arm = Bar(new(0, LineHeight + .1f, 0), new(0, LineHeight, Arm), .035f, Paints.IronHigh);
            foreach (var away in (float[])[.62f, 1])
                arm.Add(Bar(new(0, LineHeight, Arm * away), new(Arm * away, LineHeight, 0), .014f, Paints.Paper, 4));
            lines.Add(arm.Turn(0, side * 90, 0));
        }
        return lines;
    }

    /// <summary>The number of pieces on each of the four lines.</summary>
    /// <param name="inwards">How far inwards the line is: 0 is the outer line, 1 the pole.</param>
    private static Geometry BuildWashing(Func<int, Geometry> piece, int count, float inwards)
    {
        var washing = new Geometry();
        var away = Arm * .7071f * (1 - inwards);
        var length = Arm * 1.4142f * (1 - inwards);
        for (var side = 0; side < 4; side++)
        for (var i = 0; i < count; i++)
        {
            var hung = piece(side * count + i).Move(((i + .5f) / count - .5f) * length * .86f, LineHeight - .02f, away);
            washing.Add(hung.Turn(0, 45 + side * 90, 0));
        }
        return washing.Tint().Glow(.12f).Sway(static middle => Math.Clamp(LineHeight - middle.Y, 0, 1) * .5f);
    }

    private static Geometry BuildSock(int seed) =>
        Cloth(
            seed,
            new(-.13f, 0),
            new(-.13f, -.46f),
            new(-.04f, -.64f),
            new(.26f, -.64f),
            new(.29f, -.48f),
            new(.12f, -.4f),
            new(.12f, 0)
        );

    private static Geometry BuildShirt(int seed) =>
        Cloth(
            seed,
            new(-.24f, -.02f),
            new(-.46f, -.24f),
            new(-.36f, -.36f),
            new(-.24f, -.26f),
            new(-.25f, -.78f),
            new(.25f, -.78f),
            new(.24f, -.26f),
            new(.36f, -.36f),
            new(.46f, -.24f),
            new(.24f, -.02f)
        );

    private static Geometry BuildSheet(int seed) =>
        Cloth(
            seed,
            new(-.8f, 0),
            new(-.78f, -1.15f),
            new(-.3f, -1.22f),
            new(.3f, -1.15f),
            new(.8f, -1.2f),
            new(.8f, 0)
        );

    /// <summary>A piece of cloth, light on the outside, a little darker within.</summary>
    private static Geometry Cloth(int seed, params Vector2[] outline)
    {
        var tone = ColorMath.Grey(seed % 3 == 1 ? .78f : .95f);
        return Extrude(.035f, 0, tone, outline).Paint((_, normal, color) => normal.Z < -.5f ? color.Times(.8f) : color);
    }

    private static Geometry BuildPennant()
    {
        var pennant = Bar(new(0, LineHeight, 0), new(0, LineHeight + 1.5f, 0), .04f, Paints.WoodHigh);
        return pennant.Add(
            Extrude(.03f, 0, ColorMath.Grey(.95f), new(0, -.3f), new(1, 0), new(0, .3f)),
            0,
            LineHeight + 1.15f,
            0
        );
    }

    private static Geometry BuildRingStone() =>
        Lathe(6, Paints.CutStone, (.3f, 0), (.28f, .1f), (.2f, .12f))
            .Jitter(.05f)
            .Add(Lathe(6, ColorMath.Grey(.95f), (.19f, .11f), (.17f, .17f)).Tint().Glow(.7f));
}
