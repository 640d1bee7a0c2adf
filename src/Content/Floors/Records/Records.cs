/*
 * Builds the meshes of the fifth floor in code: each Build method puts simple shapes together into
 * one Geometry, and Modeller.Make turns it into the Model that a static property holds. Small
 * builders feed larger ones: single files make up stacks, and stacks carry the candles and lie on
 * the shelf. Variety comes from Noise.Hash over loop indices and a seed, so reordering or
 * renumbering a loop changes how a model looks. Builders measure in metres, while a place that
 * scene code needs goes through WorldScale.ToObject. The index machines borrow the oak, the tape
 * colour and the drawer front from here.
 */
using Torvik.Content.Models;
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Floors;

/// <summary>
/// The fifth floor: canyons of filing cabinets laced with red tape, and a candle for people who still read.
/// </summary>
[Content]
public static class Records
{
    /// <summary>
    /// Static initialisers run from top to bottom, so the colours stand above the models: a builder
    /// that ran during initialisation would otherwise still read default colours.
    /// </summary>
    internal static readonly Color Tape = Color.Hex(0xD8324A);
    internal static readonly Color Folder = Color.Hex(0xD9AE6E);
    internal static readonly Color Oak = Color.Hex(0x96633F);
    /// <summary>
    /// Paints for BuildCabinets, which wraps its index at the array's length, so a shade may be
    /// added without touching the loop there.
    /// </summary>
    private static readonly Color[] Shades =
    [
        Color.Hex(0x6E7A5C),
        Color.Hex(0x5D6F86),
        Color.Hex(0x8A5148),
        Color.Hex(0x8C7A5A),
    ];

    /// <summary>Filing cabinets, 2 metres wide, 2.6 high: stand them side by side and on each other.</summary>
    public static IReadOnlyList<Model> Cabinets { get; } =
    [
        .. Enumerable
            .Range(0, 4)
            .Select(seed => Modeller.Make(() => BuildCabinets(seed), name: $"Filing cabinets {seed}")),
    ];

    /// <summary>A candle on the books that were read by its light: put a light at 1.3 metres.</summary>
    public static Model Candle { get; } = Modeller.Make(BuildCandle);

    /// <summary>Three candles on a tall heap.</summary>
    public static Model CandleHeap { get; } = Modeller.Make(BuildCandleHeap);

    /// <summary>Files that have slid down, 2.6 metres across.</summary>
    public static Model Landslide { get; } = Modeller.Make(BuildLandslide);
    /// <summary>
    /// Nine files reach about .7 metres, since each one adds .078.
    /// </summary>
    public static Model FileStack { get; } = Modeller.Make(() => BuildStack(9, 1));
    /// <summary>
    /// Twenty-two files reach about 1.7 metres, and the top one leans out by nearly half a metre;
    /// see BuildStack.
    /// </summary>
    public static Model FileTower { get; } = Modeller.Make(() => BuildStack(22, 2));

    /// <summary>2 metres of boxes along x, for the foot of a wall. Nobody knows what is in them.</summary>
    public static Model BoxRow { get; } = Modeller.Make(BuildBoxRow);

    /// <summary>Loose files that players walk over.</summary>
    public static Model LooseFiles { get; } = Modeller.Make(BuildLooseFiles);
    public static Model TapeSpool { get; } = Modeller.Make(BuildSpool);

    /// <summary>A ribbon of red tape over the floor, 3 metres long.</summary>
    public static Model TapeTrail { get; } = Modeller.Make(BuildTrail, Shading.None);

    /// <summary>Red tape that hangs across a way along x: 11 metres, 3.4 metres up at its ends.</summary>
    public static Model TapeSwag { get; } = Modeller.Make(BuildSwag, Shading.None);

    /// <summary>A knot of 3 metres: somebody pulled at the wrong end.</summary>
    public static Model RedKnot { get; } = Modeller.Make(BuildKnot);

    /// <summary>Cards on a wheel of 3 metres, which turns about x at <see cref="CardWheelPlace"/>.</summary>
    public static Model CardWheel { get; } = Modeller.Make(BuildCardWheel, Shading.Part);
    /// <summary>
    /// Holds base, legs, bearings and crank. It is separate from the wheel, so these stay still
    /// while the cards turn.
    /// </summary>
    public static Model CardWheelStand { get; } = Modeller.Make(BuildCardWheelStand);
    /// <summary>
    /// The 1.75 is also the height of the bearings and the crank in BuildCardWheelStand; change
    /// them together or the wheel leaves its axle.
    /// </summary>
    public static Vector3 CardWheelPlace { get; } = WorldScale.ToObject(new(0, 1.75f, 0));

    /// <summary>A loose card.</summary>
    public static Model Card { get; } = Modeller.Make(() => Cube(.3f, .015f, .2f, Color.White, 0), Shading.None);

    /// <summary>Your file. Everybody has one. In yours the likeness is better than the spelling.</summary>
    public static Model YourFile { get; } = Modeller.Make(BuildYourFile);

    /// <summary>A shelf of 2.4 metres, as high as a digger's belt.</summary>
    public static Model LowShelf { get; } = Modeller.Make(BuildLowShelf);

    /// <summary>The rest of a fine floor, flat, to walk on.</summary>
    public static IReadOnlyList<Model> Parquet { get; } =
    [
        .. Enumerable
            .Range(0, 3)
            .Select(seed => Modeller.Make(() => BuildParquet(seed), Shading.None, $"Parquet {seed}")),
    ];

    /// <summary>
    /// A drawer's front with its label and handle, in the plane of z = 0. Nothing of it is seen from behind.
    /// </summary>
    internal static Geometry Drawer(float width, float height, Color color)
    {
        // Drop removes the faces for which the test is true. The front always stays; the top edge
        // stays only above low detail, where it shows on a drawer that is pulled out. Callers have
        // to cover the open back with a body or with files.
        var drawer = Cube(width, height, .06f, color, 0)
            .Drop((_, normal) => normal.Z < .5f && (DetailScope.IsLow || normal.Y < .5f));
        var label = Cube(width * .34f, height * .28f, .02f, Paints.Paper.Times(.92f), 0)
            .Drop((_, normal) => normal.Z < .5f);
        // The label's face lies at z = .045, in front of the plate's at .03, so the two never
        // share a plane.
        drawer.Add(label, 0, height * .16f, .035f);
        return drawer.AddFine(Cube(width * .26f, .04f, .06f, Paints.Gold.Times(.8f), 0), 0, -height * .16f, .05f);
    }

    /// <summary>
    /// Three columns of .66 with gaps of .01 give the 2 metres that let blocks stand side by side.
    /// The two straps cross at plus and minus 32 degrees or more, depending on the seed, and lie
    /// .02 apart in depth so that their faces don't coincide.
    /// </summary>
    private static Geometry BuildCabinets(int seed)
    {
        const int Columns = 3;
        const int Rows = 5;
        const float Width = .66f;
        const float Height = 2.6f;

        var cabinets = new Geometry();
        for (var column = 0; column < Columns; column++)
        {
            // Steps of two through four shades give both outer columns the same base paint: seed 1
            // picks 1, 3 and 1. Only the noise factor then tells them apart.
            var paint = Shades[(column * 2 + seed) % Shades.Length].Times(.9f + .2f * Noise.Hash(column, seed));
            // One column is .34 lower, which breaks the skyline. Seeds 0 to 3 lower columns 0, 1,
            // 2 and 0.
            var height = Height - (column == seed % Columns ? .34f : 0);
            var x = (column - 1) * (Width + .01f);
            cabinets.Add(Cube(Width, height, .7f, paint.Times(.7f), .03f), x, height / 2, 0);
            for (var row = 0; row < Rows; row++)
            {
                var isOpen = Noise.Hash(row, column, seed + 3) > .84f;
                // Rows divide the column's own height, so the lower column gets flatter drawers
                // instead of fewer. At 2.6 metres the centres lie at .26, .78 and so on.
                var (y, out01) = ((row + .5f) * height / Rows, isOpen ? .36f : 0);
                // The body ends at z = .35. A closed front is centred at .37, with its missing
                // back sunk into the body; an open one stands at .73.
                cabinets.Add(Drawer(Width - .08f, height / Rows - .05f, paint), x, y, .37f + out01);
                if (isOpen)
                    cabinets.Add(Cube(Width - .16f, height / Rows - .14f, .38f, Folder, 0), x, y, .2f + out01 / 2);
            }
        }
        // Laced up, so that nothing gets out.
        foreach (var side in Side.Both)
            cabinets.Add(
                Cube(2.5f, .07f, .03f, Tape, 0).Turn(0, 0, side.Sign * (32 + seed * 4)).Glow(.12f),
                0,
                1.35f + seed * .06f,
                .44f + side.Sign * .01f
            );
        return cabinets;
    }

    /// <summary>
    /// One file, lying flat with its centre at the origin. The seed picks its colour and its tape,
    /// so consecutive seeds give a mixed heap.
    /// </summary>
    private static Geometry BuildFile(int seed)
    {
        var color = seed % 5 == 0 ? Color.Hex(0xA9B7A0) : Folder.Times(.82f + .22f * Noise.Hash(seed, 3));
        var file = Cube(.62f, .075f, .44f, color, 0);
        // The band is a little higher and deeper than the file, or its faces would lie in the
        // file's own and flicker.
        if (seed % 3 == 0)
            file.AddFine(Cube(.07f, .08f, .45f, Tape, 0));
        return file;
    }

    /// <summary>
    /// Piles up files from the floor. Other builders set candles on top by fixed numbers, so a
    /// change to the pitch or the lean here has to be carried over to them.
    /// </summary>
    private static Geometry BuildStack(int count, int seed)
    {
        var stack = new Geometry();
        for (var i = 0; i < count; i++)
        {
            // The lean grows with the square of the height, so the foot stands straight and the
            // top tips over: .07 for file 8, .49 for file 21.
            var lean = i * i * .0011f;
            // The seed skips seven files ahead, so that stacks don't all begin with the same
            // colours. Subtracting .5 from the noise lets files turn either way.
            var file = BuildFile(i + seed * 7).Turn(0, (Noise.Hash(i, seed) - .5f) * 34, 0);
            stack.Add(
                file,
                lean + (Noise.Hash(i, seed, 1) - .5f) * .08f,
                .04f + i * .078f,
                (Noise.Hash(i, seed, 2) - .5f) * .08f
            );
        }
        return stack;
    }

    private static Geometry BuildFlame(float height) =>
        Lathe(6, Paints.FlameHigh, (.03f, 0), (.065f, .07f), (.04f, .16f), (0, .28f)).Glow(1).Move(0, height, 0);

    /// <summary>
    /// The profile runs up the outside and then dips by .02 towards the wick, which leaves a hollow
    /// for the flame. The height must stay above .08, where the foot ends, or the outline would
    /// fold back on itself.
    /// </summary>
    private static Geometry BuildWax(float height) =>
        Lathe(8, Color.Hex(0xF1DFC0), (.2f, 0), (.14f, .04f), (.11f, .08f), (.105f, height), (.07f, height - .02f))
            .Gradient(0, height, Color.Hex(0xC99E76), Color.Hex(0xFFEBC4))
            .Glow(.12f)
            .Add(BuildFlame(height));

    /// <summary>
    /// The sideways .05 follows the lean of the eighth file, 7 * 7 * .0011. The flame spans 1.08 to
    /// 1.36 metres, which is why the light belongs at 1.3.
    /// </summary>
    private static Geometry BuildCandle() => BuildStack(8, 3).Add(BuildWax(.42f), .05f, .66f, 0);

    private static Geometry BuildCandleHeap()
    {
        // Three stacks of 13, 7 and 5 files; the two smaller ones start from the floor beside the
        // tall one.
        var heap = BuildStack(13, 4).Add(BuildStack(7, 5), .58f, 0, .22f).AddFine(BuildStack(5, 6), -.5f, 0, .3f);
        // Each candle is placed by hand for its stack: 13 files end at about 1.01, and the wax
        // starts at 1.04. The smallest candle is added with AddFine like the stack under it, so
        // that both come and go together.
        return heap.Add(BuildWax(.5f), .18f, 1.04f, 0)
            .Add(BuildWax(.3f), .62f, .57f, .22f)
            .AddFine(BuildWax(.24f), -.5f, .42f, .3f);
    }

    private static Geometry BuildBoxRow()
    {
        var row = new Geometry();
        for (var i = 0; i < 5; i++)
        {
            // Boxes 0 to 2 stand on the floor, 3 and 4 on top of them.
            var isUpper = i > 2;
            var color = i % 3 == 1 ? Color.Hex(0x8C9A7E) : Folder.Times(.62f + .16f * Noise.Hash(i, 7));
            var box = Cube(.6f, .42f, .62f, color, .02f).Add(Cube(.64f, .1f, .66f, color.Times(1.2f), 0), 0, .2f, 0);
            // The band is taller than the box and deeper than its lid, so it shows all the way
            // round.
            if (i % 2 == 0)
                box.Add(Cube(.08f, .54f, .67f, Tape.Times(.85f), 0), .1f, 0, 0);
            // The lower boxes stand at -.66, 0 and .66, the upper ones at -.45 and .45, so each
            // upper box rests across a joint.
            var x = isUpper ? (i - 3.5f) * .9f : (i - 1) * .66f;
            row.Add(
                box.Turn(0, (Noise.Hash(i, 4) - .5f) * 16, 0),
                x,
                isUpper ? .72f : .22f,
                (Noise.Hash(i, 5) - .5f) * .1f
            );
        }
        return row;
    }

    private static Geometry BuildLandslide()
    {
        const int Count = 30;

        // The rock is cut off at the ground and serves as the core of the heap, so no holes show
        // between the files laid over it.
        var slide = Solid
            .Rock(new(1.3f, .8f, 1.05f), 14, 5, .1f)
            .Cut(-Vector3.UnitY, 0)
            .Paint((_, normal, _) => Folder.Times(.5f + .16f * normal.Y));
        // Low detail stops after 16 files, but the distance below still divides by Count. The
        // files that remain keep their places, the outer ones go, and the rock shows at the rim.
        for (var i = 0; i < (DetailScope.IsLow ? 16 : Count); i++)
        {
            // 2.4 radians is close to the golden angle, so successive files never line up in
            // spokes.
            var (sine, cosine) = MathF.SinCos(i * 2.4f);
            // The square root gives every ring of equal area the same number of files; without it
            // they would crowd in the middle.
            var away = MathF.Sqrt((i + .5f) / Count);
            // Serves both as the drop in height and as the tilt. The first file lies nearly flat
            // at about .8 metres; the last lies at .06, tipped by almost 40 degrees.
            var slope = away * away;
            var file = BuildFile(i).Turn(slope * 40, i * 47, slope * 24);
            slide.Add(file, cosine * away * 1.3f, .8f * (1 - slope) * .95f + .05f, sine * away * 1.05f);
        }
        return slide;
    }

    private static Geometry BuildLooseFiles()
    {
        var files = new Geometry();
        // Files are squashed to half their thickness and end below .04 metres, so that feet don't
        // visibly sink into them.
        for (var i = 0; i < 3; i++)
            files.Add(
                BuildFile(i + 2).Scale(.9f, .5f, .9f).Turn(0, i * 67, 0),
                (Noise.Hash(i, 1) - .5f) * 1.4f,
                .02f,
                (Noise.Hash(i, 2) - .5f) * 1.4f
            );
        // Sheets end at .02 metres, lower than the files, so a file covers a sheet wherever they
        // cross.
        for (var i = 0; i < 4; i++)
            files.Add(
                Cube(.24f, .015f, .32f, Paints.Paper, 0).Turn(0, i * 53, 0),
                (Noise.Hash(i, 4) - .5f) * 1.9f,
                .012f,
                (Noise.Hash(i, 5) - .5f) * 1.9f
            );
        return files;
    }

    private static Geometry BuildSpool()
    {
        var spool = Lathe(9, Oak, (.4f, 0), (.4f, .08f), (.16f, .1f))
            .Add(Lathe(9, Oak, (.16f, .52f), (.4f, .54f), (.4f, .62f)));
        // The winding starts at .08 and ends at .54, just inside both oak discs, so no gap opens
        // between tape and wood.
        return spool.Add(Lathe(9, Tape, (.3f, .08f), (.35f, .2f), (.35f, .42f), (.3f, .54f)).Jitter(.1f));
    }

    /// <summary>
    /// Makes the ribbon point by point, as a flat strip that winds along z.
    /// </summary>
    private static Geometry BuildTrail()
    {
        const int Steps = 9;
        const float Half = .055f;

        var trail = new Geometry();
        // Nine faces need ten pairs of points, hence the inclusive end. Each step adds two points,
        // so step i owns points 2i and 2i + 1, which the face loop relies on.
        for (var i = 0; i <= Steps; i++)
        {
            // Runs from -1 to 1; times 1.5 it gives the 3 metres of length.
            var along = i / (float)Steps * 2 - 1;
            var x = MathF.Sin(along * 4.2f) * .42f;
            foreach (var side in Side.Both)
                trail.Points.Add(
                    new(x + side.Sign * Half * 1.2f, .03f, along * 1.5f + side.Sign * Half * MathF.Cos(along * 4.2f))
                );
        }
        for (var i = 0; i < Steps; i++)
        {
            // Joins pair i with pair i + 1, going round the edge: the second pair is taken in
            // reverse, or the quad would cross itself. The two alternating shades look like folds.
            var face = trail.AddFace(Tape.Times(i % 2 == 0 ? .9f : .74f), i * 2, i * 2 + 2, i * 2 + 3, i * 2 + 1);
            face.Glow = .1f;
            // A face that looks down would not be seen from above. Checking the normal makes the
            // result independent of the order of the two sides.
            if (trail.Normal(face).Y < 0)
                face.Points.AsSpan().Reverse();
        }
        return trail;
    }

    private static Geometry BuildSwag()
    {
        var swag = Rope(new(-5.6f, 3.4f, 0), new(5.6f, 3.4f, 0), .9f, .04f, Tape).Glow(.15f);
        for (var i = 0; i < 7; i++)
        {
            var part = (i + .7f) / 7.4f;
            // A parabola that is 0 at both ends and .9 in the middle, the same sag that the rope
            // is given. Change both together, or the slips leave the rope.
            var drop = part * (1 - part) * 4 * .9f;
            var slip = Cube(.26f, .36f, .02f, i % 3 == 1 ? Folder : Paints.Paper, 0)
                .Turn(0, i * 25 - 60, i * 11 % 20 - 10);
            // A slip is .36 high, so .22 puts its top edge at the rope's underside. The middle one
            // reaches down to about 2.1 metres, which limits the headroom.
            swag.Add(slip, part * 11.2f - 5.6f, 3.4f - drop - .22f, 0);
        }
        return swag;
    }

    private static Geometry BuildKnot()
    {
        // Loops take their turn, place and colour from their own number, so low detail shows the
        // first seven of the same ten, with coarser bends.
        var (loops, sides) = DetailScope.IsLow ? (7, 6) : (10, 8);
        // A dark core fills the knot, so one can't look through between the bands.
        var knot = Lathe(9, Tape.Times(.55f), (.5f, .2f), (1.08f, .75f), (1.16f, 1.3f), (.8f, 2.05f), (0, 2.3f));
        for (var loop = 0; loop < loops; loop++)
        {
            // One point more than there are sides: the last falls on the first and closes the
            // loop.
            var path = new (Vector3, float)[sides + 1];
            for (var i = 0; i <= sides; i++)
            {
                var (sine, cosine) = MathF.SinCos(i * MathF.Tau / sides);
                path[i] = (new(cosine * 1.16f, sine * 1.08f, 0), .2f);
            }
            var band = Tube(DetailScope.IsLow ? 3 : 5, Tape.Times(.78f + .3f * Noise.Hash(loop, 2)), path).Glow(.08f);
            knot.Add(
                band.Turn(loop * 41, loop * 67, 0),
                (Noise.Hash(loop, 5) - .5f) * .3f,
                1.25f,
                (Noise.Hash(loop, 6) - .5f) * .3f
            );
        }
        // Somebody's feet: he is being processed.
        foreach (var side in Side.Both)
            knot.Add(
                Tube(6, Paints.WoodLow, (new(0, 0, .9f), .12f), (new(0, .1f, 1.6f), .11f))
                    .Add(Blob(.13f, .2f, .12f, Paints.Ink, .7f, 8, 5), 0, .2f, 1.66f),
                side.Sign * .24f,
                .7f,
                0
            );
        return knot;
    }

    private static Geometry BuildCardWheel()
    {
        const int Cards = 22;

        // A lathe turns about y; the quarter turn about z lays the hub along x, the wheel's axle.
        var wheel = Lathe(10, Oak, (.24f, -.7f), (.24f, .7f)).Turn(0, 0, 90);
        foreach (var side in Side.Both)
            wheel.Add(
                Hoop(
                        14,
                        Paints.Gold.Times(.85f),
                        (.84f, -.04f),
                        (.96f, -.04f),
                        (.96f, .04f),
                        (.84f, .04f),
                        (.84f, -.04f)
                    )
                    .Turn(0, 0, 90),
                side.Sign * .74f,
                0,
                0
            );
        for (var i = 0; i < Cards; i++)
        {
            // The order matters: multiples of six are even too, and would become paper if that
            // were asked first.
            var color =
                i % 6 == 0 ? Tape
                : i % 2 == 0 ? Paints.Paper
                : Folder.Mix(Paints.Paper, .4f);
            // The card is moved out before it is turned, so the turn below carries it round the
            // hub. It reaches from .85 to 1.47, which makes the wheel almost 3 metres across.
            var card = Cube(1.3f, .62f, .035f, color, 0).Move(0, 1.16f, 0);
            // Tabs sit in four places across the card, as in a real index: cards 0, 3, 6 and 9 get
            // -.42, .42, .14 and -.14.
            if (i % 3 == 0)
                card.Add(Cube(.34f, .14f, .04f, color.Times(.86f), 0), (i % 4 - 1.5f) * .28f, 1.52f, 0);
            wheel.Add(card.Turn(i * 360f / Cards, 0, 0));
        }
        return wheel;
    }

    private static Geometry BuildCardWheelStand()
    {
        var stand = Cube(2.5f, .24f, 1.8f, Oak.Times(.7f), .04f).Move(0, .12f, 0);
        foreach (var side in Side.Both)
        {
            // The outline is drawn in x and y, wide at the foot; the quarter turn about y then
            // lets the leg spread along z, beside the wheel.
            var leg = Extrude(.16f, .02f, Oak, new(-.62f, 0), new(.62f, 0), new(.18f, 1.9f), new(-.18f, 1.9f));
            stand.Add(leg.Turn(0, 90, 0), side.Sign * 1.0f, .2f, 0);
            stand.Add(
                Lathe(8, Paints.Gold, (.2f, 0), (.2f, .1f)).Turn(0, 0, side.Sign * -90),
                side.Sign * 1.08f,
                1.75f,
                0
            );
        }
        return stand
            .Add(Bar(new(-1.3f, 1.75f, 0), new(-1.3f, 1.3f, .2f), .05f, Paints.Gold))
            .Add(Ball(.11f, Tape, 0), -1.4f, 1.26f, .22f);
    }

    private static Geometry BuildYourFile()
    {
        var desk = Lathe(6, Oak.Times(.75f), (.62f, 0), (.5f, .1f), (.24f, .2f), (.2f, 1.05f), (.4f, 1.2f));
        // The file is built flat, layer upon layer in y, and only tilted at the end. Work on it as
        // if it lay on a table, with -z as the top of the page.
        var file = Cube(2.1f, .08f, 1.3f, Folder, 0);
        foreach (var side in Side.Both)
            file.Add(Cube(.94f, .05f, 1.16f, Paints.Paper, 0), side.Sign * .5f, .06f, 0);
        // The likeness: a helmet, a beard, and a moustache that you never had.
        var face = Cube(.6f, .02f, .7f, Color.Hex(0xBFD0C8), 0);
        // Helmet, beard and moustache each end a little higher than the skin; these heights decide
        // what covers what.
        face.Add(Cube(.34f, .03f, .3f, Paints.Skin, 0), 0, .01f, -.02f)
            .Add(Cube(.42f, .03f, .16f, Paints.Gold, 0), 0, .02f, -.2f);
        face.Add(Cube(.34f, .03f, .2f, Color.Hex(0xC4713C), 0), 0, .02f, .18f)
            .Add(Cube(.44f, .03f, .07f, Paints.Ink, 0).Turn(0, 8, 0), 0, .04f, .06f);
        file.Add(face, -.5f, .09f, -.12f);
        // A name, crossed out twice, and written worse.
        for (var line = 0; line < 5; line++)
        {
            // Three short, thick lines of .56, .5 and .44, then two long, thin ones.
            var length = line < 3 ? .56f - line * .06f : .7f;
            file.Add(Cube(length, .02f, line < 3 ? .07f : .035f, Paints.Ink, 0), .5f, .09f, -.42f + line * .17f);
            // Only the first two lines are struck out. The tape lies at .11, on top of ink at .09,
            // and is .16 longer than the word.
            if (line < 2)
                file.Add(
                    Cube(length + .16f, .02f, .035f, Tape, 0).Turn(0, line * 6 - 4, 0),
                    .5f,
                    .11f,
                    -.42f + line * .17f
                );
        }
        file.Add(Lathe(8, Tape, (.15f, 0), (.12f, .04f)), .76f, .09f, .42f);
        return desk.Add(file.Turn(24, 0, 0), 0, 1.36f, 0);
    }

    private static Geometry BuildLowShelf()
    {
        var shelf = Cube(2.4f, .08f, .6f, Oak, 0)
            .Move(0, .05f, 0)
            .Add(Cube(2.4f, .08f, .6f, Oak.Times(1.15f), 0), 0, .98f, 0);
        shelf.Add(Cube(2.36f, .06f, .56f, Oak.Times(.8f), 0), 0, .52f, 0);
        foreach (var x in (float[])[-1.17f, 0, 1.17f])
            shelf.Add(Cube(.07f, 1, .6f, Oak.Times(.9f), 0), x, .5f, 0);
        for (var i = 0; i < 18; i++)
        {
            // Nine files to a board: 0 to 8 stand on the lowest, 9 to 17 on the middle one.
            var (column, row) = (i % 9, i / 9);
            var height = .3f + .1f * Noise.Hash(i, 3);
            var color = i % 7 == 0 ? Tape.Times(.9f) : Folder.Times(.7f + .35f * Noise.Hash(i, 4));
            // Half the height is added because a cube is placed by its centre; so files of
            // different heights share one foot line, .01 above their board.
            shelf.Add(Cube(.19f, height, .5f, color, 0), column * .25f - 1, .1f + row * .46f + height / 2, 0);
        }
        // 1.02 is the upper face of the top board.
        return shelf.Add(BuildStack(3, 8), .6f, 1.02f, 0);
    }

    private static Geometry BuildParquet(int seed)
    {
        const float Length = .84f;
        const float Width = .28f;
        const float Step = .0025f;

        var parquet = new Geometry();
        for (var row = -4; row <= 4; row++)
        for (var column = -2; column <= 2; column++)
        {
            // In C# the remainder keeps its sign, so odd rows below zero shift by -.1 and those
            // above by .1.
            var (x, z) = (column * Length * .94f + row % 2 * .1f, row * Width * 1.36f);
            // Squared distance in an ellipse: 0 in the middle, about 1.8 in the corners.
            var away = new Vector2(x / 1.8f, z / 1.5f).LengthSquared();
            // The further out, the likelier a gap, so the patch frays towards its edge instead of
            // ending in a straight line.
            if (Noise.Hash(row, column, seed) < away * .8f)
                continue;
            foreach (var side in Side.Both)
            {
                // The side goes into the noise as well, so the two boards of a pair get different
                // shades.
                var board = Cube(
                    Length * .62f,
                    .03f,
                    Width,
                    Oak.Times(.6f + .24f * Noise.Hash(row, column, seed + (int)side.Sign)),
                    0
                );
                // Only the upper face is kept, since the rest lies against the floor.
                board.Drop((_, normal) => normal.Y < .5f);
                // The ends overlap. No two have the same height, or they would flicker.
                var depth = (row & 1) * 2 + (side.Sign > 0 ? 1 : 0);
                // Depth runs from 0 to 3, so tops lie between .03 and .0225. The bit test, unlike
                // a remainder, gives 1 for negative odd rows too. Rows of equal depth are .76
                // apart, and a turned board spans only about .57, so boards of one height don't
                // meet.
                parquet.Add(board.Turn(0, side.Sign * 45, 0), x + side.Sign * .2f, .015f - depth * Step, z);
            }
        }
        return parquet;
    }
}
