/*
 * Models the rocks, nest, perch, tea table and burning floor around the Landlady, and the sheet
 * and petal that LandladyEffects uses as particles. The static properties hand their builder
 * methods to Modeller.Make, and the builders put shapes together from small solids. Builders
 * measure in metres, of which .62 make one world unit. Variation comes from Noise.Hash with an
 * index and a fixed number, not from a random source, so the same input gives the same shape.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Bosses;

/// <summary>Things that stand and fall where the Landlady lives.</summary>
[Content]
public static class LandladyProps
{
    /// <summary>
    /// Static initialisers run from top to bottom, so these colours are set before a Make call
    /// below could run a builder that reads them.
    /// </summary>
    private static readonly StonePaint Stone = new(Color.Hex(0x6A4866), Color.Hex(0x9A7084), Color.Hex(0xD0A6A8));
    private static readonly Color Tape = Color.Hex(0xB8384E);
    private static readonly Color Porcelain = Color.Hex(0xE2D8D4);
    private static readonly Color Flower = Color.Hex(0xE8709A);

    /// <summary>Overdue rent, as it comes down. The origin of each rock is in its middle, on the ground.</summary>
    public static IReadOnlyList<Model> Rocks { get; } =
    [.. Enumerable.Range(0, 3).Select(seed => Modeller.Make(() => BuildRock(1.15f, seed), name: $"Rent {seed}"))];

    /// <summary>The last reminder: a rock large enough for her to fall onto.</summary>
    public static Model BigRock { get; } = Modeller.Make(BuildBigRock);

    /// <summary>Eleven floors of contracts, with room to sit.</summary>
    public static Model Nest { get; } = Modeller.Make(BuildNest);

    /// <summary>
    /// Ledgers that nobody will open again: she lands on them, 0.62 metres (1 unit) above the ground.
    /// </summary>
    public static Model Perch { get; } = Modeller.Make(BuildPerch);

    /// <summary>A table laid for two. One of them is small.</summary>
    public static Model TeaTable { get; } = Modeller.Make(BuildTeaTable);

    /// <summary>Contracts on fire, 3.6 metres across: lay it where her breath has been.</summary>
    public static Model BurningFloor { get; } = Modeller.Make(BuildBurningFloor, Shading.None);

    /// <summary>A fluttering sheet for particles.</summary>
    public static Model Sheet { get; } = Modeller.Make(BuildSheet, Shading.None);

    /// <summary>A petal for particles.</summary>
    public static Model Petal { get; } = Modeller.Make(BuildPetal, Shading.None);

    private static Geometry BuildRock(float radius, int seed)
    {
        var size = new Vector3(1, 1.02f, .92f) * radius;
        // Band builds its tape from the same size, seed, 15 and .10, only 1.025 times larger. If
        // one of these changes here but not there, the tape sinks into the stone or stands off it.
        // Band then cuts the larger rock down to a slice and drops the flat faces that the cuts
        // leave.
        var body = Solid.Rock(size, 15, seed * 3 + 1, .10f);
        var rock = Stone.Paint(body.Bevel(.07f, 20), radius);
        rock.Add(Band(size, seed * 3 + 1, Vector3.UnitX, radius * .13f))
            .Add(Band(size, seed * 3 + 1, Vector3.UnitZ, radius * .13f));
        // The surface is uneven, so the height for the seal is measured on the body; .02 more
        // keeps the seal from sinking in.
        var top = body.Reach(default, Vector3.UnitY);
        rock.Add(CaveMachines.BuildSeal().Scale(1.6f * radius).Turn(-90, 0, 0), 0, top + .02f, 0);
        // Lifts the rock by only .92 of its reach downwards. With a reach of 1, the lowest .08
        // stays below the ground, so no gap shows under an uneven base.
        return rock.Move(0, body.Reach(default, -Vector3.UnitY) * .92f, 0);
    }

    /// <summary>A tape round the rock: a slice of the same rock, a little larger.</summary>
    private static Geometry Band(Vector3 size, int seed, Vector3 across, float half) =>
        Solid
            .Rock(size * 1.025f, 15, seed, .10f)
            .Cut(across, half)
            .Cut(-across, half)
            .Paint((_, normal, _) => Tape.Times(.9f + .2f * normal.Y))
            .Drop((_, normal) => MathF.Abs(Vector3.Dot(normal, across)) > .99f);

    private static Geometry BuildBigRock()
    {
        var rock = BuildRock(2.1f, 4);
        var notice = Cube(1.5f, 1.0f, .05f, Paints.Paper, .01f);
        notice.Add(Cube(1.1f, .16f, .06f, Tape, 0), 0, .28f, .01f);
        // Each line is .18 shorter than the one before and moves .09 to the left, half of that, so
        // the left edges stay in line at -.55.
        for (var i = 0; i < 3; i++)
            notice.AddFine(Cube(1.1f - i * .18f, .05f, .06f, Paints.Ink, 0), i * -.09f, .05f - i * .15f, .01f);
        return rock.Add(notice.Turn(-18, 0, -5), .1f, 1.75f, 1.92f);
    }

    private static Geometry BuildNest()
    {
        const int Rolls = 72;
        var nest = Lathe(14, Color.Hex(0x9A7450), (2.3f, 0), (2.9f, .14f), (2.7f, .40f), (1.7f, .22f), (0, .14f))
            .Jitter(.05f);
        // Steps of 137.5 degrees, the golden angle, spread the rolls round the nest without lining
        // them up in rows.
        for (var i = 0; i < Rolls; i++)
        {
            // Low in front, where her feet lie; high behind her back.
            var turn = i * 137.5f;
            // Turn 0 is the front, where the cosine is 1 and the height .18; at 180 degrees it is
            // .82.
            var height = .5f - .32f * MathF.Cos(turn * MathF.PI / 180);
            var layer = i % 4;
            // A roll is built upright. The first turn lays it down, give or take 17 degrees, and
            // the second swings it up to 30 degrees either way.
            var roll = BuildRoll(i)
                .Turn(0, 0, 90 + 34 * (Noise.Hash(i, 3) - .5f))
                .Turn(0, 60 * (Noise.Hash(i, 2) - .5f), 0);
            // Move comes before Turn, so the roll is first set out at the rim and then carried
            // round the middle. Each of the four layers sits .16 further in. At the back the top
            // layer lies at .14 + .82 × .875, about .86; in front at about .30.
            nest.Add(roll.Move(0, .14f + height * (layer + .5f) / 4, 2.85f - layer * .16f).Turn(0, turn, 0));
        }
        for (var i = 0; i < 7; i++)
        {
            // The books stand from 64 to 292 degrees in steps of 38, which keeps the front free.
            var book = BuildLedger(.9f + .3f * Noise.Hash(i, 8), .2f, i).Turn(-14, 120 * Noise.Hash(i, 6), 0);
            nest.Add(book.Move(0, .06f + .3f * Noise.Hash(i, 9), 2.95f).Turn(0, 64 + i * 38, 0));
        }
        // The middle is at .32 and the half height is .26, so the top is at .58, where the gold
        // button goes.
        var cushion = Blob(1.55f, .26f, 1.5f, Color.Hex(0x9A78C4), .6f, 14, 6).Move(0, .32f, -.1f);
        return nest.Add(cushion.Add(Ball(.09f, Paints.Gold, 0), 0, .58f, -.1f));
    }

    private static Geometry BuildRoll(int seed)
    {
        // This is half the length, since the lathe runs from -length to length: a roll is 1 to 1.8
        // long.
        var length = .5f + .4f * Noise.Hash(seed, 1);
        var radius = .11f + .05f * Noise.Hash(seed, 5);
        var roll = Lathe(5, Paints.Paper.Times(.84f + .18f * Noise.Hash(seed, 4)), (radius, -length), (radius, length));
        return seed % 3 == 0 ? roll.Add(Lathe(5, Tape, (radius * 1.08f, -.09f), (radius * 1.08f, .09f))) : roll;
    }

    /// <summary>A closed book that lies flat.</summary>
    private static Geometry BuildLedger(float width, float thickness, int seed)
    {
        uint[] covers = [0x8C3550, 0x4F6A78, 0x6A4A8E, 0x7A5A3C];
        // The seed has to be 0 or more, because a negative remainder would fall outside the array.
        var cover = Color.Hex(covers[seed % covers.Length]);
        var book = Cube(width, thickness, width * 1.3f, cover, .02f);
        // Pages reach from -.44 to .52 of the width and the cover ends at .5, so they show only on
        // the side away from the spine.
        book.Add(Cube(width * .96f, thickness * .7f, width * 1.24f, Paints.Paper, 0), width * .04f, 0, 0);
        return book.Add(
                Cube(width * .07f, thickness * 1.04f, width * .16f, Paints.Gold, 0),
                -width * .48f,
                0,
                width * .3f
            )
            .Move(0, thickness / 2, 0);
    }

    private static Geometry BuildPerch()
    {
        // The second ledger lies on the first: .36 + .26 gives the .62 metres at which she lands.
        // Change both thicknesses together or the landing height is off.
        var perch = BuildLedger(2.9f, .36f, 0)
            .Turn(0, 8, 0)
            .Add(BuildLedger(2.5f, .26f, 1).Turn(0, -13, 0), .1f, .36f, .05f);
        for (var i = 0; i < 5; i++)
            perch.Add(
                BuildLedger(.8f, .17f, i + 2).Turn(0, i * 77, 0).Move(0, i % 2 * .17f, 2.15f).Turn(0, 40 + i * 71, 0)
            );
        return perch;
    }

    private static Geometry BuildTeaTable()
    {
        var table = Lathe(12, Paints.WoodLow, (.55f, 0), (.50f, .08f), (.14f, .20f), (.12f, .95f), (.30f, 1.05f))
            .Smooth(30);
        table.Add(Lathe(14, Paints.WoodHigh, (1.05f, 1.05f), (1.10f, 1.09f), (1.05f, 1.14f)));
        table.Add(
            Lathe(16, Porcelain, (1.13f, 1.06f), (1.15f, 1.13f), (1.02f, 1.165f))
                .Paint((point, _, color) => point.Y < 1.1f ? Flower : color)
        );
        table.Add(BuildTeapot(), -.28f, 1.15f, -.22f);
        // The cup goes .15 above its saucer. The second set is half as large, so there the step is
        // .07.
        table.Add(AshworthThings.Saucer(), .46f, 1.18f, -.10f).Add(AshworthThings.Teacup(), .46f, 1.33f, -.10f);
        table
            .Add(AshworthThings.Saucer().Scale(.5f), .05f, 1.17f, .55f)
            .Add(AshworthThings.Teacup().Scale(.5f), .05f, 1.24f, .55f);
        return table.AddFine(
            Cube(.14f, .10f, .14f, Color.White, .01f).Add(Cube(.13f, .1f, .13f, Color.White, .01f), .13f, 0, .05f),
            -.45f,
            1.20f,
            .42f
        );
    }

    /// <summary>A teapot in a knitted cosy.</summary>
    private static Geometry BuildTeapot()
    {
        var pot = Lathe(12, Porcelain, (.26f, 0), (.42f, .14f), (.46f, .32f), (.36f, .52f), (.14f, .60f)).Smooth(50);
        // Stripes are a ninth high: a height of .15 gives 1 and the pale colour, .25 gives 2 and
        // the violet. Spout and handle are added afterwards, so they stay porcelain.
        pot.Paint(
            (point, _, color) =>
                point.Y is > .10f and < .5f ? Color.Hex((int)(point.Y * 9) % 2 == 0 ? 0xB79ADBu : 0xF4ECFAu) : color
        );
        pot.Add(Ball(.085f, Flower, 1), 0, .66f, 0);
        pot.Add(
            Tube(6, Porcelain, (new(.38f, .22f, 0), .10f), (new(.58f, .34f, 0), .07f), (new(.70f, .54f, 0), .055f))
        );
        return pot.Add(
            Tube(
                6,
                Porcelain,
                (new(-.40f, .46f, 0), .045f),
                (new(-.66f, .42f, 0), .05f),
                (new(-.62f, .16f, 0), .045f),
                (new(-.40f, .12f, 0), .04f)
            )
        );
    }

    private static Geometry BuildBurningFloor()
    {
        const int Count = 19;
        var floor = new Geometry();
        for (var i = 0; i < Count; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * 2.4f);
            // The root spreads the flames evenly over the area, from .28 to 1.73 away from the
            // middle. Without it they would crowd together in the centre.
            var away = 1.75f * MathF.Sqrt((i + .5f) / Count);
            var height = (1.5f - away * .45f) * (.6f + .7f * Noise.Hash(i, 2));
            var tongue = Lathe(5, Paints.Flame, (.10f, 0), (.18f, height * .2f), (.10f, height * .55f), (0, height));
            tongue.Gradient(0, height * .85f, Paints.FlameHigh, Color.Hex(0xF0603A)).Scale(1 + .4f * Noise.Hash(i, 3));
            floor.Add(tongue, cosine * away, 0, sine * away);
        }
        // Called before the sheets are added, so that only the flames glow and sway. The sway is 0
        // at the floor and full from a height of about .71.
        floor.Glow(1).Sway(middle => Math.Clamp(middle.Y * 1.4f, 0, 1));
        for (var i = 0; i < 7; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * 2.1f + 1);
            var sheet = Cube(.5f, .02f, .66f, Paints.Paper.Times(.5f + .3f * Noise.Hash(i, 4)), 0).Turn(0, i * 50, 0);
            floor.Add(sheet, cosine * (.5f + i * .18f), .03f, sine * (.5f + i * .18f));
        }
        return floor;
    }

    private static Geometry BuildSheet()
    {
        // Tint is called while only the page is there, before ink and wax are added with colours
        // of their own. Those are thicker than the page, so they show on both sides.
        var sheet = Cube(1, .02f, 1.35f, Color.White, 0).Tint();
        sheet
            .Add(Cube(.62f, .03f, .09f, Paints.Ink, 0), 0, 0, -.36f)
            .Add(Cube(.7f, .03f, .05f, Paints.Ink, 0), 0, 0, -.1f);
        return sheet
            .Add(Cube(.7f, .03f, .05f, Paints.Ink, 0), 0, 0, .1f)
            .Add(Cube(.2f, .04f, .2f, Paints.Wax, 0), .22f, 0, .42f);
    }

    private static Geometry BuildPetal()
    {
        var petal = new Geometry();
        petal.Points.AddRange([
            new(0, 0, -.9f),
            new(.7f, .15f, 0),
            new(0, .25f, .9f),
            new(-.7f, .15f, 0),
            new(0, -.1f, 0),
        ]);
        // Each edge makes two triangles with the middle point, in opposite directions, so the
        // petal is seen from both sides, with the back a little darker.
        foreach (var (a, b) in ((int, int)[])[(0, 1), (1, 2), (2, 3), (3, 0)])
        {
            petal.AddFace(Color.White, a, b, 4);
            petal.AddFace(Color.White.Times(.85f), b, a, 4);
        }
        return petal.Tint();
    }
}
