/*
 * Builds the street's bus stop, barrier, workers' tent and gate threshold from simple shapes in
 * code. Each public property is filled once, when the class is first used, by handing a private
 * builder to Modeller.Make, and later readers share that model. A builder adds its parts to one
 * geometry around its own origin, with the ground at about y 0. Add changes the geometry it is
 * called on and returns it, so calls may stand alone or be chained.
 */
using Torvik.Content.Models;
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Matches;

/// <summary>Things that stand in the street, and so belong to both, to neither, or to the council.</summary>
[Content]
public static class StreetModels
{
    /// <summary>
    /// Static fields are set from top to bottom, so this stays above the models: a builder that ran
    /// while they were being set would otherwise find no colour here.
    /// </summary>
    private static readonly Color Warning = Color.Hex(0xF7C52E);

    public static Model BusStop { get; } = Modeller.Make(BuildBusStop);

    /// <summary>A barrier, 1.5 metres along x.</summary>
    public static Model Barrier { get; } = Modeller.Make(BuildBarrier, name: "Road works barrier");

    /// <summary>The tent from which the road works are supervised. There is a bed in it.</summary>
    public static Model WorkersTent { get; } = Modeller.Make(BuildWorkersTent);

    /// <summary>The threshold under a gate: 2.6 metres along x.</summary>
    public static Model Threshold { get; } = Modeller.Make(BuildThreshold, Shading.None, "Garden threshold");

    private static Geometry BuildThreshold()
    {
        // Slabs .8 wide stand .82 apart, which leaves a gap of .02. Odd ones are lighter, .88
        // against .8, and pushed .06 along z, so the row looks laid by hand.
        var threshold = new Geometry();
        for (var i = 0; i < 4; i++)
            threshold.Add(
                Cube(.8f, .07f, 3.3f, ColorMath.Grey(.8f + i % 2 * .08f), .02f).Tint(.45f),
                (i - 1.5f) * .82f,
                .02f,
                i % 2 * .06f
            );
        return threshold;
    }

    /// <summary>A bus stop. The next bus comes on Thursday. It doesn't say which.</summary>
    private static Geometry BuildBusStop()
    {
        var green = Color.Hex(0x4F7A6A);
        var stop = Cube(2.9f, .1f, 1.2f, Paints.CutStone, .03f).Move(0, .05f, 0);
        foreach (var side in (float[])[-1, 1])
        {
            // The rear posts are 2.3 high and the front ones 2.1, to suit a roof that rises
            // towards the back.
            stop.Add(Lathe(6, green, (.09f, .1f), (.07f, 2.3f)), side * 1.3f, 0, -.45f);
            stop.Add(Lathe(6, green, (.09f, .1f), (.07f, 2.1f)), side * 1.3f, 0, .35f);
        }
        stop.Add(Boards(2.6f, .8f, .06f, 7, 2), 0, 1.5f, -.46f);
        stop.Add(Plank(2.2f, .1f, .42f, 4, .02f), 0, .56f, -.24f);
        foreach (var side in (float[])[-1, 1])
            stop.Add(Plank(.1f, .46f, .36f, 5), side * .9f, .3f, -.24f);
        // Rows .34 deep are set .32 apart, so that they lap. Each lies .05 higher than the one
        // before, from 2.26 in front to 2.41 at the back.
        for (var i = 0; i < 4; i++)
            stop.Add(
                Cube(3.1f, .07f, .34f, green.Times(1.1f + i % 2 * .16f), 0).Turn(-10, 0, 0),
                0,
                2.26f + i * .05f,
                .46f - i * .32f
            );
        // The sign is put together around its own foot, so the one offset at the end moves all of
        // it. At x 1.95 it stands beyond the slab, which ends at 1.45.
        var sign = Lathe(6, Paints.IronLow, (.14f, 0), (.06f, .12f), (.05f, 2.9f));
        sign.Add(Lathe(12, Warning, (.46f, -.04f), (.46f, .04f)).Turn(90, 0, 0), 0, 2.9f, 0);
        // The disc is .08 thick, the dark plate .1 and the yellow bar .11, so each shows on both
        // faces of the one before.
        sign.Add(Cube(.44f, .26f, .1f, Paints.Ink, .03f), 0, 2.94f, 0)
            .Add(Cube(.34f, .1f, .11f, Warning, 0), 0, 2.98f, 0);
        sign.Add(Cube(.36f, 1.5f, .04f, Paints.Paper, 0), 0, 1.5f, .05f);
        return stop.Add(sign, 1.95f, 0, .3f);
    }

    private static Geometry BuildBarrier()
    {
        const int Stripes = 5;

        var barrier = new Geometry();
        // Half a leg is .45, and .45 times the cosine of 14 degrees is about .44, so at that
        // height the lower ends just reach the ground.
        foreach (var side in (float[])[-1, 1])
            barrier
                .Add(Plank(.1f, .9f, .1f, 3).Turn(14, 0, 0), side * .56f, .44f, .1f)
                .Add(Plank(.1f, .9f, .1f, 5).Turn(-14, 0, 0), side * .56f, .44f, -.1f);
        // Stripes .3 wide with centres from -.6 to .6 fill the 1.5 metres. The 2 is half of
        // Stripes - 1 and has to change with it; an odd count gives both ends the warning colour.
        for (var i = 0; i < Stripes; i++)
            barrier.Add(
                Cube(1.5f / Stripes, .24f, .08f, i % 2 == 0 ? Warning : Color.Hex(0x4A4656), 0),
                (i - 2) * 1.5f / Stripes,
                .82f,
                .04f
            );
        return barrier
            .Add(Carpentry.Lantern(Color.Hex(0xFF9A3A)), .4f, 1.42f, .1f)
            .Add(Plank(.05f, .5f, .05f, 3), .4f, 1.15f, .04f);
    }

    private static Geometry BuildWorkersTent()
    {
        const int Stripes = 6;

        var tent = new Geometry();
        // Each slope is 1.5 long and tilted by 52 degrees, so it covers about .92 sideways and
        // 1.18 upwards. With centres at .44 the two just cross at the ridge, about 1.2 high. The
        // 2.5 centres six strips along z.
        foreach (var side in (float[])[-1, 1])
            for (var i = 0; i < Stripes; i++)
                tent.Add(
                    Cube(1.5f, .05f, 1.8f / Stripes, i % 2 == 0 ? Warning : Color.Hex(0xF7F0E0), 0)
                        .Turn(0, 0, side * -52),
                    side * .44f,
                    .62f,
                    (i - 2.5f) * 1.8f / Stripes
                );
        tent.Add(Blob(.34f, .12f, .75f, Color.Hex(0x8C9AC0), .6f, 8, 5), 0, .14f, .1f)
            .Add(Blob(.24f, .1f, .16f, Color.White, .6f, 8, 5), 0, .22f, .72f);
        foreach (var (x, z) in ((float, float)[])[(1.35f, .7f), (-1.4f, .5f)])
        {
            // Each ring begins with the radius and height at which the one below ends, (.12, .36)
            // and then (.09, .46), so no step shows between the colours.
            var cone = Lathe(8, Color.Hex(0xF58A2C), (.22f, .06f), (.12f, .36f))
                .Add(Lathe(8, Color.White, (.12f, .36f), (.09f, .46f)));
            cone.Add(Lathe(8, Color.Hex(0xF58A2C), (.09f, .46f), (.04f, .64f)))
                .Add(Cube(.5f, .06f, .5f, Color.Hex(0x4A4656), 0), 0, .03f, 0);
            tent.Add(cone, x, 0, z);
        }
        return tent;
    }
}
