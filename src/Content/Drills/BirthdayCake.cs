/*
 * Shapes a cake of three tiers, its candles and their plaques in code, and builds the flame that
 * burns on a candle. The models are static, so that each is set up once and shared, while Flame
 * gives a new object at each call. Radii has to stay above Cake: static members are initialized in
 * the order of the text, and Bake reads the radii.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Drills;

/// <summary>Ambrose explains his course by a cake: a tier for each level, a candle for each chunk.</summary>
[Content]
public static class BirthdayCake
{
    public const float TierHeight = 2.2f;

    /// <summary>The radii of the tiers, from below.</summary>
    public static readonly IReadOnlyList<float> Radii = [6, 4.7f, 3.4f];

    public static Model Cake { get; } = Modeller.Make(Bake, Shading.Part);
    public static Model Candle { get; } = Modeller.Make(MakeCandle, Shading.Part);

    /// <summary>
    /// Stands in front of each candle and takes the colour of its state. Its face is a metre wide and looks along z.
    /// </summary>
    public static Model Plaque { get; } = Modeller.Make(MakePlaque, Shading.Part);

    /// <summary>
    /// The height belongs to MakeCandle: the wick ends at 1.7, and the flame's middle is .15 above
    /// it. Change both together.
    /// </summary>
    public static GameObject Flame() =>
        new("Flame", at: WorldScale.ToObject(new(0, 1.85f, 0)))
        {
            new Halo
            {
                Color = Paints.Flame,
                Brightness = .8f,
                Radius = .62f,
                Flicker = .25f,
            },
            new GameObject("Heart")
            {
                new Halo
                {
                    Color = Paints.FlameHigh,
                    Brightness = 1,
                    Radius = .24f,
                    Flicker = .2f,
                },
            },
        };

    private static Geometry MakePlaque()
    {
        // Tint is called before the grey rim is added, so it covers the disc alone and the rim
        // keeps its colour.
        var plaque = Extrude(.12f, .03f, Color.White, Circle(.5f)).Tint();
        plaque.Add(Extrude(.08f, .02f, Color.Hex(0x6A6A80), Circle(.58f)));
        return plaque;
    }

    /// <summary>
    /// Starts at (1, 0) and goes round towards +y: corner 5 of 20 is at (0, radius). The first
    /// corner isn't repeated at the end.
    /// </summary>
    private static Vector2[] Circle(float radius)
    {
        const int Corners = 20;

        var corners = new Vector2[Corners];
        for (var i = 0; i < Corners; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / Corners);
            corners[i] = new Vector2(cosine, sine) * radius;
        }
        return corners;
    }

    private static Geometry Bake()
    {
        var cake = Lathe(20, Color.Hex(0xE6EEFF), (0, -.3f), (6.9f, -.3f), (7.2f, 0), (6.6f, .05f), (0, .05f));
        // One colour for each entry of Radii. A fourth tier without a fourth colour would fail
        // here.
        uint[] dough = [0xC8455A, 0xE8A04A, 0x7A5FC0];
        for (var i = 0; i < Radii.Count; i++)
        {
            var (radius, foot, top) = (Radii[i], i * TierHeight, (i + 1) * TierHeight);
            cake.Add(
                Lathe(20, Color.Hex(dough[i]), (radius, foot), (radius, top - .3f), (radius - .1f, top), (0, top))
            );
            // Icing runs down the sides.
            for (var drop = 0; drop < 20; drop++)
            {
                var (sine, cosine) = MathF.SinCos((drop + .5f) * MathF.Tau / 20);
                // The remainder runs through 0, 2, 4, 1, 3, which gives lengths of .5, .82, 1.14,
                // .66 and .98, then starts again. With its tip the longest drop ends 1.44 below
                // the top, still on its own tier.
                var length = .5f + drop * 7 % 5 * .16f;
                var place = new Vector3(sine, 0, cosine) * (radius + .02f);
                cake.Add(
                    Tube(
                        5,
                        Color.Hex(0xFFF3DC),
                        (place with { Y = top - .05f }, .34f),
                        (place with { Y = top - length }, .3f),
                        (place with { Y = top - length - .3f }, .06f)
                    )
                );
            }
            // The cap hides the upper ends of the drops and lies .12 above the tier's top.
            // Whatever stands on the lowest tier therefore starts at 2.32, not at 2.2.
            cake.Add(
                Lathe(
                    20,
                    Color.Hex(0xFFF3DC),
                    (radius + .1f, top - .3f),
                    (radius + .12f, top),
                    (radius - .2f, top + .12f),
                    (0, top + .12f)
                )
            );
        }
        return cake;
    }

    private static Geometry MakeCandle()
    {
        var candle = Tube(
            7,
            Color.Hex(0xFF7A9C),
            (new(0, 0, 0), .16f),
            (new(0, 1.5f, 0), .16f),
            (new(0, 1.54f, 0), .04f)
        );
        // The wick starts inside the wax, whose tip is at 1.54, so no gap shows.
        candle.Add(Tube(4, Paints.Ink, (new(0, 1.5f, 0), .03f), (new(0, 1.7f, 0), .03f)));
        return candle;
    }
}
