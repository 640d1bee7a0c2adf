/*
 * Models the furniture of a royal tomb from simple solids: cubes, blobs, balls, lathed rings and
 * extruded outlines. The public models are set once, when the class is initialised, by handing
 * private builders to Modeller.Make. A builder starts with one geometry and adds the rest to it;
 * Add changes the geometry it is called on and returns it, so calls can be chained or their result
 * dropped. Parts are mostly turned about their own origin and then added at an offset, with y up
 * and the front at +z.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Bosses;

/// <summary>What a king is buried with, if he is the one who draws up the list.</summary>
[Content]
public static class BedroomProps
{
    /// <summary>
    /// The height of the rug above the ground, in metres. What is painted on floors, such as shades and warnings, must
    /// lie higher.
    /// </summary>
    private const float RugHeight = .034f;

    /// <summary>
    /// Static initialisers run in the order of the text, so the colours have to stay above the
    /// models, whose builders read them.
    /// </summary>
    private static readonly Color Stone = Color.Hex(0xA08779);
    private static readonly Color StoneHigh = Color.Hex(0xC7AE94);
    private static readonly Color Wool = Color.Hex(0xDCCDBB);
    private static readonly Color Down = Color.Hex(0xDDD5E4);
    /// <summary>
    /// BuildPillows uses one index for its places and for these, so there must be at least as many
    /// colours as places: four.
    /// </summary>
    private static readonly Color[] Cushions = [Ubbo.Quilt, Color.Hex(0xD8B45C), Ubbo.Linen, Color.Hex(0x7E9BD8)];

    /// <summary>His tomb, a bed with a good mattress. Its foot is at the front; four metres long.</summary>
    public static Model Bed { get; } = Modeller.Make(BuildBed, Shading.Building);

    /// <summary>The sheep in the order in which they are counted.</summary>
    public static IReadOnlyList<Model> Sheep { get; } =
    [.. Enumerable.Range(1, 5).Select(number => Modeller.Make(() => BuildSheep(number), name: $"Sheep{number}"))];

    /// <summary>An alarm that is set to five centuries. It has two bells.</summary>
    public static Model AlarmGlass { get; } = Modeller.Make(BuildAlarmGlass);

    /// <summary>A jar that keeps something of him, and a candle.</summary>
    public static Model NightLight { get; } = Modeller.Make(BuildNightLight);

    /// <summary>A rug to tiptoe on: moon and stars, 15 metres across.</summary>
    public static Model Rug { get; } = Modeller.Make(BuildRug, Shading.None);
    public static Model Slippers { get; } = Modeller.Make(BuildSlippers);
    public static Model Pillows { get; } = Modeller.Make(BuildPillows);

    /// <summary>
    /// The stone parts overlap a little so that no gap shows: the plinth ends at .34 and the block
    /// on it begins at .31.
    /// </summary>
    private static Geometry BuildBed()
    {
        const float Half = 2;

        var bed = Cube(3.0f, .34f, 4.5f, Stone.Times(.8f), .07f).Move(0, .17f, 0);
        bed.Add(Cube(2.7f, .42f, 4.2f, Stone, .06f), 0, .52f, 0)
            .Add(Cube(2.9f, .12f, 4.4f, StoneHigh, .04f), 0, .74f, 0);
        for (var i = 0; i < 5; i++)
        {
            foreach (var side in Side.Both)
                bed.AddFine(Ubbo.BuildStar(.13f).Turn(0, side.Sign * 90, 0), side.Sign * 1.36f, .52f, i * .78f - 1.56f);
        }
        bed.Add(Blob(1.22f, .20f, 2.0f, Ubbo.Linen, .42f, 16, 6), 0, .86f, 0);
        // The quilt is wider than the mattress, 1.30 against 1.22, and covers the foot half from z
        // .10 to 2.0; the roll added after it hides its upper edge. Its top, .94 + .17 = 1.11, is
        // the height at which the stars lie.
        bed.Add(Blob(1.30f, .17f, .95f, Ubbo.Quilt, .42f, 16, 6), 0, .94f, 1.05f);
        bed.Add(Blob(1.31f, .13f, .16f, Down, .5f, 14, 5), 0, 1.0f, .14f);
        for (var i = 0; i < 3; i++)
            bed.Add(Ubbo.BuildStar(.17f).Turn(-90, 0, 0), i * .72f - .72f, 1.11f, 1.0f + i % 2 * .35f);
        bed.Add(BuildHeadboard(), 0, 0, -Half - .22f);
        foreach (var side in Side.Both)
        {
            var post = Lathe(8, StoneHigh, (.20f, 0), (.20f, .3f), (.13f, .42f), (.11f, 1.2f), (.18f, 1.32f));
            bed.Add(post.Add(Ball(.19f, Paints.Gold), 0, 1.48f, 0), side.Sign * 1.42f, 0, Half + .16f);
        }
        return bed;
    }

    /// <summary>Sun above, moon below: one of them is always right.</summary>
    private static Geometry BuildHeadboard()
    {
        var outline = new List<Vector2> { new(-1.5f, 0), new(1.5f, 0), new(1.5f, 1.9f) };
        // Steps 0 and 8 are left out, because the arch begins and ends at the corners (1.5, 1.9)
        // and (-1.5, 1.9), which are added by themselves and would otherwise occur twice. Step 4
        // is the top: 1.9 + .95 = 2.85.
        for (var i = 1; i < 8; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.PI / 8);
            outline.Add(new(cosine * 1.5f, 1.9f + sine * .95f));
        }
        outline.Add(new(-1.5f, 1.9f));
        var board = Extrude(.34f, .05f, Stone, [.. outline]);
        board.Add(Lathe(16, Paints.Gold, (.50f, -.05f), (.55f, 0), (.50f, .05f)).Turn(90, 0, 0), 0, 2.0f, .20f);
        for (var i = 0; i < 9; i++)
        {
            // Moved out before it is turned, so that the ray swings about the middle of the sun;
            // it starts at .60, clear of the rim at .55. Nine rays in steps of 22.5 degrees run
            // from -90 to 90, the upper half only.
            var ray = Extrude(.07f, 0, Paints.Gold, new(-.10f, 0), new(.10f, 0), new(0, .30f)).Move(0, .60f, 0);
            board.Add(ray.Turn(0, 0, i * 22.5f - 90), 0, 2.0f, .20f);
        }
        // Shut eyes: even the sun sleeps here.
        foreach (var side in Side.Both)
            board.Add(Cube(.22f, .045f, .05f, Ubbo.Night, 0).Turn(0, 0, side.Sign * 14), side.Sign * .20f, 2.03f, .26f);
        return board.Add(Cube(.16f, .04f, .05f, Ubbo.Night, 0), 0, 1.78f, .26f);
    }

    /// <summary>
    /// Numbers from 1 to 5 give different tallies: up to four strokes, then a slanting bar across
    /// them, set .02 further forward. Anything above 5 would get the same tally as 5. The sheep
    /// turns with its number too, from 25 degrees for the first to -11 for the fifth.
    /// </summary>
    private static Geometry BuildSheep(int number)
    {
        var sheep = Cube(1.7f, .50f, .90f, Stone, .07f).Move(0, .25f, 0);
        sheep.Add(Cube(1.85f, .12f, 1.02f, StoneHigh, .04f), 0, .54f, 0);
        // Counted on the plinth, as prisoners count days.
        for (var i = 0; i < Math.Min(number, 4); i++)
            sheep.Add(Cube(.07f, .30f, .05f, Paints.Gold, 0), i * .17f - .26f, .26f, .46f);
        if (number > 4)
            sheep.Add(Cube(.74f, .07f, .06f, Paints.Gold, 0).Turn(0, 0, 26), 0, .26f, .48f);

        // The legs end .56 below the origin of the sheep, so at 1.14 its feet are at .58, sunk .02
        // into the plinth, whose top is at .60.
        return sheep.Add(BuildWool().Turn(0, 34 - number * 9, 0), 0, 1.14f, 0);
    }

    /// <summary>A sheep that stands. It has been asleep for longer than he has.</summary>
    private static Geometry BuildWool()
    {
        const int Curls = 20;

        var dark = Color.Hex(0x6A5458);
        var sheep = Blob(.46f, .30f, .62f, Wool.Times(.86f), .9f, 10, 6);
        for (var i = 0; i < Curls; i++)
        {
            // Falls from .97 for the first curl to -.22 for the last, which leaves the belly bare.
            // It has to stay between -1 and 1, or the root below is not a number. The width is
            // that of a unit sphere at this height, and steps of 2.4 radians, close to the golden
            // angle, spread the curls evenly.
            var height = 1 - (i + .5f) / Curls * 1.25f;
            var width = MathF.Sqrt(1 - height * height);
            var (sine, cosine) = MathF.SinCos(i * 2.4f);
            var curl = Ball(.19f, Wool.Times(.95f + i % 3 * .06f), 0);
            sheep.Add(curl, sine * width * .40f, height * .26f + .03f, cosine * width * .56f);
        }
        foreach (var side in Side.Both)
        foreach (var end in (float[])[-.32f, .34f])
            sheep.Add(Lathe(6, dark, (.07f, -.56f), (.08f, -.2f)), side.Sign * .22f, 0, end);
        return sheep.Add(BuildSheepHead(dark), 0, .30f, .70f);
    }

    private static Geometry BuildSheepHead(Color dark)
    {
        var head = Blob(.17f, .20f, .24f, dark, .8f, 8, 6).Turn(18, 0, 0).Add(Ball(.19f, Wool, 0), 0, .17f, -.06f);
        foreach (var side in Side.Both)
        {
            head.Add(
                Blob(.15f, .05f, .08f, dark.Times(1.2f), .8f, 7, 4).Turn(0, 0, side.Sign * -24),
                side.Sign * .27f,
                .04f,
                -.02f
            );
            head.Add(
                Cube(.11f, .028f, .03f, Wool, 0).Turn(0, side.Sign * 30, side.Sign * 12),
                side.Sign * .105f,
                .03f,
                .175f
            );
        }
        return head;
    }

    private static Geometry BuildAlarmGlass()
    {
        var glass = Cube(.74f, .50f, .74f, Stone, .05f)
            .Move(0, .25f, 0)
            .Add(Cube(.86f, .08f, .86f, StoneHigh, .03f), 0, .54f, 0);
        // The caps reach .05 up and down from these heights. The sand therefore stands on the
        // lower one at .68, the upper bulb ends below the other at 1.50, and the rods end inside
        // both.
        foreach (var height in (float[])[.63f, 1.55f])
            glass.Add(Lathe(10, Paints.Gold, (.34f, -.05f), (.34f, .05f)), 0, height, 0);
        for (var i = 0; i < 3; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / 3 + .5f);
            glass.Add(Lathe(5, Paints.Gold.Times(.85f), (.03f, .62f), (.03f, 1.55f)), sine * .29f, 0, cosine * .29f);
        }
        var sand = Color.Hex(0xF0B95A);
        glass.Add(Lathe(10, sand, (.23f, .68f), (.24f, .80f), (.03f, .98f)).Glow(.25f));
        glass.Add(Lathe(10, Color.Hex(0xBFD9EE), (.03f, 1.09f), (.22f, 1.30f), (.24f, 1.50f)).Gloss(1).Glow(.2f));
        foreach (var side in Side.Both)
        {
            var bell = Lathe(9, Paints.Gold, (.19f, 0), (.18f, .06f), (.12f, .15f), (0, .18f)).Smooth(50);
            glass.Add(bell.Turn(0, 0, side.Sign * -24), side.Sign * .19f, 1.64f, 0);
        }
        return glass.Add(Ball(.06f, Paints.IronLow, 0), 0, 1.78f, 0);
    }

    private static Geometry BuildNightLight()
    {
        var jar = Lathe(10, StoneHigh, (.24f, 0), (.34f, .12f), (.40f, .55f), (.30f, .88f), (.26f, .92f)).Smooth(40);
        for (var i = 0; i < 5; i++)
        {
            var moon = Lathe(7, Paints.FlameHigh, (.075f, -.02f), (.075f, .02f)).Glow(1).Turn(90, 0, 0);
            // Pushed out to the wall first and then turned about the axis of the jar, so that each
            // moon faces outwards. Its face, at .385 + .02 = .405, is just in front of the widest
            // ring of the jar at .40.
            jar.Add(moon.Move(0, .56f, .385f).Turn(0, i * 72, 0));
        }
        jar.Add(Lathe(10, Ubbo.Quilt, (.31f, .30f), (.385f, .33f), (.385f, .38f), (.31f, .40f)));
        // The lid is his third cousin, asleep.
        var lid = Blob(.25f, .24f, .23f, Stone, .85f, 10, 6).Add(Ball(.05f, Stone.Times(1.2f), 0), 0, -.02f, .24f);
        foreach (var side in Side.Both)
            lid.Add(Cube(.10f, .02f, .03f, Ubbo.Night, 0).Turn(0, 0, side.Sign * 12), side.Sign * .10f, .04f, .215f);
        lid.Add(Lathe(9, Paints.Gold, (.20f, .12f), (.22f, .16f), (.20f, .24f)));
        // The lid reaches .24 above its middle, so 1.08 + .24 = 1.32 is where the flame has to
        // stand.
        return jar.Add(lid, 0, 1.08f, 0)
            .Add(Lathe(6, Paints.FlameHigh, (.05f, 0), (.07f, .08f), (0, .24f)).Glow(1), 0, 1.32f, 0);
    }

    private static Geometry BuildRug()
    {
        const int Pieces = 32;

        // Faded: it has been here as long as he has.
        var gold = Color.Hex(0xA98450);
        var rug = new Geometry();
        AddRing(rug, Pieces, 6.9f, 7.5f, gold);
        AddRing(rug, Pieces, 5.4f, 6.86f, Color.Hex(0x46598A));
        AddRing(rug, Pieces, 5.2f, 5.38f, Color.Hex(0xB7A58C));
        AddRing(rug, Pieces, 2.7f, 5.18f, Color.Hex(0x3A4570));
        AddRing(rug, Pieces, 0, 2.68f, Color.Hex(0x46517C));
        for (var i = 0; i < 12; i++)
        {
            var star = BuildFlatStar(i % 2 == 0 ? .42f : .26f, gold).Move(0, RugHeight, 6.12f);
            rug.Add(star.Turn(0, i * 30, 0));
        }
        for (var i = 0; i < 7; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * 2.1f);
            rug.Add(BuildFlatStar(.16f + .05f * (i % 3), gold), sine * 3.9f, RugHeight, cosine * 3.9f);
        }
        return rug.Add(BuildMoon().Turn(-90, 0, 0), 0, RugHeight, 0);
    }

    /// <summary>
    /// The star is built upright and facing z, so its thickness has to be squeezed along z before
    /// it is laid on its back.
    /// </summary>
    private static Geometry BuildFlatStar(float radius, Color color) =>
        Ubbo.BuildStar(radius).Paint(color).Scale(1, 1, .1f).Turn(-90, 0, 0);

    /// <summary>
    /// Each piece gets four points of its own, going round so that the face looks up; the other way
    /// round it would look at the ground. The last piece ends at a full turn, where the first
    /// begins, and an even number of pieces keeps light and dark alternating there too. With from
    /// at 0, two corners meet in the middle and the piece is a triangle.
    /// </summary>
    private static void AddRing(Geometry rug, int pieces, float from, float to, Color color)
    {
        for (var i = 0; i < pieces; i++)
        {
            var first = rug.Points.Count;
            foreach (var (radius, turn) in ((float, int)[])[(from, i), (to, i), (to, i + 1), (from, i + 1)])
            {
                var (sine, cosine) = MathF.SinCos(turn * MathF.Tau / pieces);
                // The ornaments lie at RugHeight; .006 less keeps the cloth below them, so that
                // the two surfaces don't flicker through each other.
                rug.Points.Add(new(sine * radius, RugHeight - .006f, cosine * radius));
            }
            rug.AddFace(color.Times(i % 2 == 0 ? 1 : .95f), first, first + 1, first + 2, first + 3);
        }
    }

    private static Geometry BuildMoon()
    {
        const int Steps = 9;

        var outline = new List<Vector2>();
        for (var i = 0; i <= Steps; i++)
        {
            // Without the cast this would divide integers, and all steps but the last would give
            // the first point.
            var (sine, cosine) = MathF.SinCos(float.Lerp(-2.1f, 2.1f, i / (float)Steps));
            outline.Add(new Vector2(cosine, sine) * 1.9f);
        }
        // Goes back along a narrower, shifted curve to close the crescent. Both its ends are left
        // out, so the ends of the outer arc are the tips. Along the x axis the moon is 1.9 - (1.25
        // - .55) = 1.2 thick.
        for (var i = Steps - 1; i > 0; i--)
        {
            var (sine, cosine) = MathF.SinCos(float.Lerp(-1.75f, 1.75f, i / (float)Steps));
            outline.Add(new Vector2(cosine * 1.25f - .55f, sine * 1.62f));
        }
        return Extrude(.003f, 0, Color.Hex(0x97794E), [.. outline]);
    }

    private static Geometry BuildSlippers()
    {
        var slippers = new Geometry();
        foreach (var side in Side.Both)
        {
            var slipper = Figure
                .Toe(Ubbo.Quilt, .30f, .50f)
                .Add(Blob(.27f, .07f, .34f, Ubbo.Linen, .7f, 9, 4), 0, .06f, -.12f);
            slipper.Add(Ball(.13f, Down, 0), 0, .24f, .40f);
            // One mould serves for both feet: the sign turns them opposite ways and puts one .24
            // ahead of the other.
            slippers.Add(slipper.Turn(0, side.Sign * 13, 0), side.Sign * .38f, .02f, side.Sign * .12f);
        }
        return slippers;
    }

    private static Geometry BuildPillows()
    {
        var pillows = new Geometry();
        (float X, float Y, float Z, float Turn)[] places =
        [
            (-.42f, .16f, .1f, 12),
            (.44f, .16f, -.05f, -24),
            (.02f, .46f, 0, 48),
            (.06f, .74f, .02f, 8),
        ];
        for (var i = 0; i < places.Length; i++)
        {
            var (x, y, z, turn) = places[i];
            var pillow = Blob(.50f, .17f, .38f, Cushions[i], .5f, 12, 5);
            // The tassels are added before the pillow is turned, so they stay at its corners
            // however it lies.
            foreach (var side in Side.Both)
                pillow
                    .AddFine(Ball(.06f, Paints.Gold, 0), side.Sign * .47f, 0, .33f)
                    .AddFine(Ball(.06f, Paints.Gold, 0), side.Sign * .47f, 0, -.33f);
            pillows.Add(pillow.Turn(i * 4 - 4, turn, i * 3 - 5), x, y, z);
        }
        return pillows;
    }
}
