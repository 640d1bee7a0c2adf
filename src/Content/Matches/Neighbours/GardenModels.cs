/*
 * Shapes the houses, plants, huts and tools of the two gardens from simple solids. Each public
 * model hands a private builder to Modeller.Make when the class is initialised, and paired models
 * often share a builder that branches on the garden. Builders put parts together with Add, which
 * changes the geometry it is called on and returns it. So the order matters: Turn, Scale and Tint
 * in a chain act on what has been built up to there, and parts added later keep their own place
 * and colour. Heights are y, with the ground at 0, and fronts face positive z.
 */
using Torvik.Content.Models;
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Matches;

/// <summary>Everything that the two gardens have each in its own way: round, then pointed.</summary>
[Content]
public static class GardenModels
{
    /// <summary>
    /// Stays above the models, as static members are set in the order of the text: a builder that
    /// ran before this line would find an empty colour.
    /// </summary>
    private static readonly Color Plaster = Color.Hex(0xFFF0DA);

    public static Model RoundHouse { get; } = Modeller.Make(BuildRoundHouse, Shading.Building);
    public static Model PointedHouse { get; } = Modeller.Make(BuildPointedHouse, Shading.Building);

    /// <summary>A hedge, 1.5 metres along x.</summary>
    public static Model RoundHedge { get; } = Modeller.Make(() => BuildHedge(Garden.Round));
    public static Model PointedHedge { get; } = Modeller.Make(() => BuildHedge(Garden.Pointed));

    /// <summary>A clipped bush beside a gate.</summary>
    public static Model RoundTopiary { get; } = Modeller.Make(() => BuildTopiary(Garden.Round));
    public static Model PointedTopiary { get; } = Modeller.Make(() => BuildTopiary(Garden.Pointed));
    public static Model Sunflowers { get; } = Modeller.Make(BuildSunflowers);
    public static Model Delphiniums { get; } = Modeller.Make(BuildDelphiniums);

    /// <summary>Huts for clerks: a tent, a shed, then a shed with an upper floor. The cloth takes the tint.</summary>
    public static IReadOnlyList<Model> Huts { get; } =
    [
        Modeller.Make(() => BuildHut(1), name: "Clerks' tent"),
        Modeller.Make(() => BuildHut(2), name: "Clerks' shed"),
        Modeller.Make(() => BuildHut(3), name: "Clerks' villa"),
    ];

    /// <summary>An agency that rents out clerks by the hour. Its awning takes the tint.</summary>
    public static Model Agency { get; } = Modeller.Make(BuildAgency, name: "Temp agency");

    /// <summary>The vegetables that will win the prize this year: pumpkins here, leeks there.</summary>
    public static Model RoundVegetables { get; } = Modeller.Make(() => BuildVegetables(Garden.Round));
    public static Model PointedVegetables { get; } = Modeller.Make(() => BuildVegetables(Garden.Pointed));

    /// <summary>A wheelbarrow whose tub takes the tint.</summary>
    public static Model Wheelbarrow { get; } = Modeller.Make(BuildWheelbarrow, name: "Garden wheelbarrow");

    /// <summary>
    /// Three rows of five plants, centred on the bed: the rows lie at z -.54, 0 and .54, the plants
    /// at x -1.08 to 1.08.
    /// </summary>
    private static Geometry BuildVegetables(Garden garden)
    {
        var bed = Cube(2.9f, .12f, 1.7f, Color.Hex(0x7A5840), .04f).Move(0, .04f, 0);
        for (var row = 0; row < 3; row++)
        {
            bed.Add(Cube(2.7f, .12f, .34f, Color.Hex(0x6A4A36), .04f), 0, .1f, (row - 1) * .54f);
            for (var i = 0; i < 5; i++)
            {
                // The team is part of the hash, so that the two beds don't grow in the same
                // pattern.
                var size = .8f + .5f * Noise.Hash(row, i, garden.Team);
                // The points of a Lathe are radius, then height. The leek's leaves begin at .18
                // while its white stem ends at .2, so no gap shows between them.
                var plant = garden.IsRound
                    ? Ball(.2f, .16f, .2f, Color.Hex(0xF08A34), 1)
                        .Move(0, .13f, 0)
                        .Add(Ball(.2f, .03f, .12f, garden.Leaf, 0), .14f, .04f, .08f)
                    : Lathe(5, Color.Hex(0xF1F4E6), (.07f, 0), (.06f, .2f))
                        .Add(Lathe(4, garden.Leaf, (.06f, .18f), (.13f, .34f), (0, .66f)));
                // Scaled before it is placed, so a plant grows from its foot and not away from its
                // row. The soil of a row reaches up to .16, and plants of each size stand .02 deep
                // in it.
                bed.Add(plant.Scale(size), (i - 2) * .54f, .14f, (row - 1) * .54f);
            }
        }
        return bed;
    }

    private static Geometry BuildWheelbarrow()
    {
        // A Lathe with four sides has its corners on the axes. The turn by 45 degrees brings the
        // sides there, and only then does the stretch along z give an oblong tub; the other way
        // round it would be skewed. Tint comes before the soil and the handles are added, so they
        // keep their colours.
        var barrow = Lathe(4, ColorMath.Grey(.9f), (.34f, .38f), (.62f, .78f)).Turn(0, 45, 0).Scale(1, 1, 1.3f).Tint();
        barrow.Add(Lathe(6, Color.Hex(0x6A4A36), (.46f, .74f), (.2f, .88f), (0, .9f)).Scale(1, 1, 1.2f));
        foreach (var side in (float[])[-1, 1])
        {
            barrow.Add(Bar(new(side * .2f, .3f, .95f), new(side * .42f, .62f, -1.25f), .05f, Paints.Wood));
            barrow.Add(Bar(new(side * .34f, .45f, -.4f), new(side * .36f, 0, -.5f), .04f, Paints.IronLow));
        }
        // The wheel is made lying down and set upright with its axle along x. Its outer radius and
        // its height are both .26, so it just touches the ground; change them together.
        return barrow.Add(
            Hoop(9, Paints.IronLow, (.16f, -.05f), (.26f, -.03f), (.26f, .03f), (.16f, .05f)).Turn(0, 0, 90),
            0,
            .26f,
            1
        );
    }

    private static Geometry BuildRoundHouse()
    {
        var roof = Garden.Round.Color;
        var house = Lathe(14, Color.Hex(0xA8A0AA), (1.95f, 0), (1.95f, .32f), (1.85f, .4f)).Jitter(.06f);
        house.Add(Lathe(14, Plaster, (1.8f, .36f), (1.86f, 1.2f), (1.74f, 2.2f)).Jitter(.02f));
        // Thatch, in courses like a cake.
        (float Radius, float Height)[] courses =
        [
            (2.3f, 1.95f),
            (2.02f, 2.65f),
            (1.55f, 3.25f),
            (.98f, 3.7f),
            (.44f, 3.98f),
        ];
        // Each course starts a little inside its edge, goes out to it and then up to just past the
        // next edge. The first runs through (2.18, 1.87), (2.3, 1.95) and (2.06, 2.69), and so
        // closes over the edge of the second at (2.02, 2.65). The shade rises from .86 to 1.1 of
        // the roof's colour towards the top.
        for (var i = 0; i < courses.Length; i++)
        {
            var (radius, height) = courses[i];
            // The last course has no successor and closes towards a tip at 4.16. With the .04 that
            // is added below, a small hole remains at 4.2, which the golden ball covers.
            var next = i + 1 < courses.Length ? courses[i + 1] : (0, 4.16f);
            house.Add(
                Lathe(
                        14,
                        roof.Times(.86f + i * .06f),
                        (radius - .12f, height - .08f),
                        (radius, height),
                        (next.Radius + .04f, next.Height + .04f)
                    )
                    .Jitter(.05f, i)
            );
        }
        house.Add(Ball(.2f, Paints.Gold, 1).Gloss(.6f), 0, 4.24f, 0);
        // Made lying flat, as a Lathe grows upwards, and turned by 90 degrees below to face the
        // front.
        var door = Lathe(12, Color.Hex(0x3F8F7A), (.68f, 0), (.68f, .1f))
            .Add(Hoop(12, Paints.WoodHigh, (.7f, 0), (.78f, .06f), (.7f, .14f)));
        house.Add(door.Turn(90, 0, 0), -.2f, 1.02f, 1.76f).Add(Ball(.07f, Paints.Gold, 0), .16f, 1.0f, 1.92f);
        foreach (var angle in (float[])[42, -48, 84])
        {
            var window = Lathe(10, Paints.WindowLight, (.34f, 0), (.34f, .05f)).Glow(.45f);
            window.Add(Hoop(10, Paints.WoodHigh, (.34f, 0), (.42f, .04f), (.34f, .1f)));
            // The order carries the window round the house: set upright, moved out to the wall,
            // then turned about the middle of the house. Turned before the move, it would only
            // spin on the front wall. The door is at angle 0, so keep the angles clear of it.
            house.Add(window.Turn(90, 0, 0).Move(0, 1.42f, 1.78f).Turn(0, angle, 0));
        }
        // The chimney starts at 2.6, under the thatch, so its open foot is hidden.
        house.Add(
            Tube(
                    8,
                    Color.Hex(0xB9A8A4),
                    (new(1.1f, 2.6f, -.5f), .26f),
                    (new(1.2f, 3.7f, -.5f), .24f),
                    (new(1.5f, 4.3f, -.4f), .3f)
                )
                .Flat()
        );
        return house.Add(Lathe(10, Color.Hex(0xB9B0B4), (.62f, 0), (.6f, .14f)), -.2f, 0, 2.25f);
    }

    private static Geometry BuildPointedHouse()
    {
        var builder = new HouseBuilder(Garden.Pointed.Color, 41)
        {
            Width = 3.2f,
            Depth = 2.8f,
            Height = 1.6f,
            RoofHeight = 3.1f,
            Plaster = Plaster,
            Door = Color.Hex(0x8E4F36),
        };
        var house = builder.Build();
        house.Add(HouseBuilder.BuildWindow().Scale(.9f), 0, 3.1f, 1.4f);
        // One spike at the front and one at the back. Their 3.3 goes with the RoofHeight of 3.1
        // above: change one and the other has to follow.
        foreach (var z in (float[])[-1.8f, 1.8f])
            house.Add(Lathe(4, Paints.Gold, (.09f, 0), (0, .62f)).Gloss(.6f), 0, builder.Eaves + 3.3f, z);
        // Everything that is left over is sharpened.
        for (var i = 0; i < 5; i++)
            house.Add(Lathe(4, Color.Hex(0xE9EEF8), (.12f, 0), (.12f, .62f), (0, .84f)), -.3f + i * .36f, 0, 1.75f);
        return house;
    }

    private static Geometry BuildHedge(Garden garden)
    {
        const float Length = 1.5f;
        const int Tops = 3;

        // The extra .04 lets neighbouring pieces, set 1.5 apart, overlap instead of showing a
        // slit.
        var hedge = Cube(Length + .04f, .82f, 1.2f, garden.Leaf, .12f).Move(0, .41f, 0).Jitter(.1f, garden.Team);
        for (var i = 0; i < Tops; i++)
        {
            var top = garden.IsRound
                ? Ball(.3f, garden.Leaf.Times(1.16f), 1).Flat().Jitter(.08f, i)
                : Lathe(5, garden.Leaf.Times(1.2f), (.29f, -.08f), (0, .62f)).Jitter(.08f, i);
            // The tops stand at x -.5, 0 and .5. The shift by 1 centres just three of them, so
            // another number of Tops needs another shift.
            hedge.Add(top, (i - 1) * Length / Tops, garden.IsRound ? .96f : .86f, 0);
        }
        // Leaves out the faces on the underside, which nobody sees. The test has some room because
        // Jitter has moved the corners, and an exact one would miss them.
        return hedge.Drop((middle, normal) => normal.Y < -.9f && middle.Y < .05f);
    }

    private static Geometry BuildTopiary(Garden garden)
    {
        var tub = Lathe(garden.IsRound ? 10 : 4, garden.Color.Times(.9f), (.36f, 0), (.46f, .5f), (.46f, .58f));
        tub.Add(Lathe(5, Paints.WoodLow, (.07f, .5f), (.06f, 1.1f)));
        if (garden.IsRound)
            return tub.Add(Ball(.56f, garden.Leaf, 2).Flat().Jitter(.1f), 0, 1.3f, 0)
                .Add(Ball(.36f, garden.Leaf.Times(1.15f), 1).Flat().Jitter(.1f), 0, 2.0f, 0);
        // Two tiers in one outline: the lower narrows to .26 at 1.7, then the line steps out to .4
        // and slightly down to 1.68, which gives the upper tier an overhanging edge.
        return tub.Add(Lathe(6, garden.Leaf, (.58f, .9f), (.26f, 1.7f), (.4f, 1.68f), (0, 2.7f)).Jitter(.1f));
    }

    /// <summary>Sunflowers. They follow the sun, and everybody who passes by.</summary>
    private static Geometry BuildSunflowers()
    {
        var bed = new Geometry();
        foreach (
            var (x, z, height) in ((float, float, float)[])[(-.5f, 0, 1.35f), (.05f, .12f, 1.7f), (.55f, -.05f, 1.2f)]
        )
        {
            var flower = Lathe(10, Color.Hex(0xFFC12E), (.12f, -.03f), (.34f, 0), (.12f, .05f))
                .Add(Lathe(8, Color.Hex(0x7A4A2C), (.17f, .04f), (.12f, .09f)));
            bed.Add(Bar(new(x, 0, z), new(x, height, z), .035f, Color.Hex(0x6E9A3C)).Sway(.1f));
            // Each head turns by its own angle, here -10, 1 and 11 degrees, and sits .06 in front
            // of its stem. It sways more than the stem does.
            bed.Add(flower.Turn(52, x * 20, 0).Sway(.25f), x, height, z + .06f);
            bed.Add(Ball(.18f, .03f, .1f, Color.Hex(0x7FAE44), 0).Turn(0, x * 80, 14), x + .14f, height * .5f, z);
        }
        return bed;
    }

    private static Geometry BuildDelphiniums()
    {
        var bed = new Geometry();
        Color[] colors = [Color.Hex(0x6A8CFF), Color.Hex(0x9A8CFF), Color.Hex(0x4FA8FF)];
        for (var i = 0; i < 5; i++)
        {
            var height = 1 + Noise.Hash(i, 6) * .6f;
            var spike = Lathe(5, colors[i % 3], (.05f, height * .35f), (.17f, height * .42f), (0, height))
                .Jitter(.1f, i);
            spike.Add(Lathe(4, Color.Hex(0x4F8A5A), (.14f, 0), (.03f, height * .4f)));
            // Every second spike stands further forward, at z .14 instead of -.1, so the five
            // don't form a straight line.
            bed.Add(spike.Sway(.15f), (i - 2) * .27f, 0, i % 2 * .24f - .1f);
        }
        return bed;
    }

    /// <summary>
    /// Level 1 is the tent; from level 2 on there are level - 1 storeys. GardenHuts takes the
    /// finished models by index, together with three kinds of clerks and three group sizes, so a
    /// fourth hut without a fourth entry there would run past the end of those arrays.
    /// </summary>
    private static Geometry BuildHut(int level)
    {
        var cloth = ColorMath.Grey(.92f);
        if (level == 1)
        {
            // The radius of 1.35 reaches the corners; the sides are only about .95 from the
            // middle. So the dark opening at z .99 lies just in front of the cloth. It is added
            // after Tint, like the pole, and stays untinted.
            var tent = Lathe(4, cloth, (1.35f, 0), (.16f, 1.75f)).Turn(0, 45, 0).Jitter(.05f).Tint();
            tent.Add(
                Extrude(.04f, 0, Paints.Ink.Times(1.6f), new(-.34f, 0), new(.34f, 0), new(0, 1.0f)).Turn(-28, 0, 0),
                0,
                .02f,
                .99f
            );
            return tent.Add(Lathe(5, Paints.Wood, (.05f, 1.5f), (.04f, 2.2f)));
        }

        var storeys = level - 1;
        var hut = new Geometry();
        for (var storey = 0; storey < storeys; storey++)
        {
            // Each storey is .34 narrower than the one below and stands 1.5 higher. The depth is
            // .8 of the width, so width * .4 + .02 puts the door, or the smaller window upstairs,
            // just in front of the boards.
            var (width, foot) = (2 - storey * .34f, storey * 1.5f);
            hut.Add(Boards(width, 1.45f, width * .8f, 6, storey), 0, foot + .74f, 0);
            hut.Add(
                Cube(.56f, storey == 0 ? 1 : .5f, .06f, Paints.Ink.Times(1.6f), 0),
                0,
                foot + (storey == 0 ? .52f : .85f),
                width * .4f + .02f
            );
            hut.Add(Plank(width + .2f, .12f, width * .8f + .2f, 4), 0, foot + 1.5f, 0);
        }
        var top = storeys * 1.5f + .05f;
        // Narrows by the same .34 as the storeys, so the roof fits the topmost one: 2.3 over one
        // storey, 1.96 over two. Change both numbers together.
        var span = 2.3f - (storeys - 1) * .34f;
        foreach (var side in (float[])[-1, 1])
            hut.Add(
                Cube(span * .64f, .1f, span * .96f, cloth, .02f).Turn(0, 0, side * -34).Tint(),
                side * span * .25f,
                top + .36f,
                0
            );
        hut.Add(Lathe(5, Paints.Wood, (.05f, 0), (.04f, 1.7f)), -.6f, top, -.4f);
        return hut.Add(
            Extrude(.03f, 0, cloth, new(0, 0), new(.9f, .24f), new(0, .5f)).Tint().Sway(.2f),
            -.57f,
            top + 1.15f,
            -.4f
        );
    }

    private static Geometry BuildAgency()
    {
        // The plank is .1 thick around height 1, so the counter ends at 1.05. The things on it and
        // the small doors behind it are placed by that height.
        var agency = Boards(2.3f, .95f, .8f, 6, 3).Move(0, .48f, .2f).Add(Plank(2.6f, .1f, 1.1f, 4, .02f), 0, 1, .2f);
        agency.Add(Boards(2.3f, 2.2f, .12f, 6, 5), 0, 1.1f, -.7f);
        foreach (var side in (float[])[-1, 1])
            agency.Add(Plank(.12f, 2.3f, .12f, 6), side * 1.15f, 1.15f, .5f);
        // The awning alone is tinted, before it is added; its grey leaves the colour to the tint.
        agency.Add(TownBuildings.Awning(2.8f, 1.6f, ColorMath.Grey(.8f), 7).Tint(), 0, 2.4f, -.05f);
        // Three small doors: short, medium and long notice.
        for (var i = 0; i < 3; i++)
        {
            var height = .72f + i * .2f;
            // A Cube is placed by its middle, so half the height is added: doors of .72, .92 and
            // 1.12 all start at 1.05.
            agency.Add(Cube(.5f, height, .05f, Paints.WoodLow, 0), (i - 1) * .68f, 1.05f + height / 2, -.62f);
            agency.AddFine(Ball(.04f, Paints.Gold, 0), (i - 1) * .68f + .16f, 1.3f, -.58f);
        }
        agency.Add(Lathe(8, Paints.Gold, (.16f, 0), (.14f, .08f), (.03f, .13f)).Gloss(.7f), .8f, 1.06f, .4f);
        return agency.Add(Cube(.5f, .06f, .36f, Paints.Paper, 0).Turn(0, 16, 0), -.5f, 1.08f, .4f);
    }
}
