using Torvik.Content.Models;
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Floors;

/// <summary>
/// The fourth floor: bath tubs, soap falls, pipes as thick as houses, and a duck that has seen better ponds.
/// </summary>
[Content]
public static class Drains
{
    internal static readonly Color Enamel = Color.Hex(0xD3E0DC);
    internal static readonly Color Copper = Color.Hex(0xA5634A);
    internal static readonly Color Brass = Color.Hex(0xC99A3E);
    internal static readonly Color Verdigris = Color.Hex(0x4E9586);
    internal static readonly Color Water = Color.Hex(0x4FE0C8);
    internal static readonly Color Foam = Color.Hex(0xE8F4F2);
    internal static readonly Color Soap = Color.Hex(0xF29CBE);

    /// <summary>With few faces foam looks like broken stone, unless it glows so much that its edges vanish.</summary>
    internal static float FoamGlow => DetailScope.IsLow ? .8f : .3f;

    /// <summary>
    /// A pipe whose mouth, 4.6 metres across, opens to the front, 60 centimetres of it below the ground.
    /// </summary>
    public static Model GiantPipe { get; } = Modeller.Make(BuildGiantPipe, Shading.Building);

    /// <summary>The soap that runs out of a <see cref="GiantPipe"/>, at the same place.</summary>
    public static Model SoapFall { get; } = Modeller.Make(BuildSoapFall, Shading.None);

    /// <summary>A bath tub, 2.8 metres long, on feet.</summary>
    public static Model Tub { get; } = Modeller.Make(() => BuildTub(Enamel, Water));
    public static Model TubPink { get; } = Modeller.Make(() => BuildTub(Enamel.Mix(Soap, .4f), Soap));

    /// <summary>2 metres of wall with basins to wash at.</summary>
    public static Model Washstand { get; } = Modeller.Make(BuildWashstand);

    /// <summary>A shower of the same width, which nobody has turned off.</summary>
    public static Model Shower { get; } = Modeller.Make(BuildShower);

    /// <summary>2.44 metres of pipe along x, for the foot of a wall.</summary>
    public static Model PipeRun { get; } = Modeller.Make(BuildPipeRun);

    /// <summary>A pipe across the way, with two showers for lamps; its feet stand 2.6 metres from its middle.</summary>
    public static Model PipeArch { get; } = Modeller.Make(BuildPipeArch);

    /// <summary>A hydrant that blows bubbles of light: put one at 1.3 metres.</summary>
    public static Model BubbleLamp { get; } = Modeller.Make(BuildBubbleLamp);

    /// <summary>A grating, 3.6 metres across, to walk on. It glows from below.</summary>
    public static Model Grating { get; } = Modeller.Make(BuildGrating, Shading.None);

    /// <summary>2 metres of tiled bank along x, its edge to the front.</summary>
    public static Model Curb { get; } = Modeller.Make(BuildCurb, Shading.None);

    /// <summary>Duckboards, 6 metres along z, to walk on, afloat on corks.</summary>
    public static Model Duckboards { get; } = Modeller.Make(BuildDuckboards);

    /// <summary>A duck, 3 metres high. It sits in the water: its line of water is at height 0.</summary>
    public static Model BigDuck { get; } = Modeller.Make(BuildBigDuck, Shading.Building);
    public static Model SoapKettle { get; } = Modeller.Make(BuildSoapKettle);
    public static Model SoapStack { get; } = Modeller.Make(BuildSoapStack);
    public static Model Duck { get; } = Modeller.Make(BuildDuck);

    /// <summary>Foam that swims on the water.</summary>
    public static IReadOnlyList<Model> Froth { get; } =
    [.. Enumerable.Range(0, 2).Select(seed => Modeller.Make(() => BuildFroth(seed), Shading.None, $"Froth {seed}"))];
    public static Model Suds { get; } = Modeller.Make(BuildSuds);
    public static Model Brush { get; } = Modeller.Make(BuildBrush);

    /// <summary>The rest of a fine floor, flat, to walk on.</summary>
    public static IReadOnlyList<Model> Tiles { get; } =
    [
        .. Enumerable
            .Range(0, 3)
            .Select(seed => Modeller.Make(() => BuildTiles(seed), Shading.None, $"Bath tiles {seed}")),
    ];

    private static Geometry BuildGiantPipe()
    {
        const float Middle = 1.7f;

        var pipe = Lathe(
                16,
                Copper,
                (2.05f, -3.4f),
                (2.05f, -1.9f),
                (2.22f, -1.85f),
                (2.22f, -1.55f),
                (2.05f, -1.5f),
                (2.05f, -.45f),
                (2.34f, -.4f),
                (2.34f, 0),
                (1.86f, .02f),
                (1.76f, -.3f),
                (1.7f, -1.7f),
                (0, -1.7f)
            )
            .Turn(90, 0, 0);
        pipe.Paint(
            (point, normal, color) =>
            {
                var isInside = new Vector2(point.X, point.Y).Length() < 1.9f;
                if (isInside && point.Z < -.02f)
                    return Paints.Ink.Mix(Water, .22f);
                var rust = Noise.At(new(point.X * .9f, point.Z * 1.4f, point.Y * .9f));
                return color.Mix(Verdigris, rust > .1f ? .75f : .25f).Times(.86f + .2f * normal.Y);
            }
        );
        for (var i = 0; i < 10; i++)
        {
            var (sine, cosine) = MathF.SinCos((i + .5f) / 10 * MathF.Tau);
            pipe.AddFine(Lathe(6, Brass, (.13f, 0), (.11f, .08f)).Turn(90, 0, 0), cosine * 2.1f, sine * 2.1f, 0);
        }
        return pipe.Move(0, Middle, 0).Add(BuildWheel(.55f), 1.3f, Middle + 2.2f, -1.1f);
    }

    /// <summary>The wheel of a valve; turns about y.</summary>
    internal static Geometry BuildWheel(float radius)
    {
        var wheel = Hoop(
            10,
            Paints.Wax,
            (radius * .82f, -.05f),
            (radius, -.05f),
            (radius, .05f),
            (radius * .82f, .05f),
            (radius * .82f, -.05f)
        );
        wheel.Add(Cube(radius * 1.7f, .07f, .09f, Paints.Wax, 0)).Add(Cube(.09f, .07f, radius * 1.7f, Paints.Wax, 0));
        return wheel.Add(Lathe(7, Brass, (.09f, -.4f), (.09f, .1f)));
    }

    private static Geometry BuildSoapFall()
    {
        const int Columns = 13;
        (float Z, float Y)[] path = [(-1.6f, .62f), (-.1f, .56f), (.45f, .36f), (.78f, -.1f), (.9f, -.75f)];

        var fall = new Geometry();
        for (var column = 0; column <= Columns; column++)
        {
            var side = column / (float)Columns * 2 - 1;
            var swell = column % 2 * .06f;
            foreach (var (z, y) in path)
                fall.Points.Add(new(side * 1.35f, y + side * side * .12f + swell, z - side * side * .2f + swell));
        }
        // It falls in ribbons, each of one colour and paler towards its foot.
        for (var column = 0; column < Columns; column++)
        for (var row = 0; row + 1 < path.Length; row++)
        {
            var here = column * path.Length + row;
            var ribbon = Noise.Hash(column, 4);
            var color = ribbon > .75f ? Foam.Mix(Soap, .35f) : Water.Times(.6f + .4f * ribbon);
            var face = fall.AddFace(color, here, here + 1, here + path.Length + 1, here + path.Length);
            for (var corner = 0; corner < 4; corner++)
                face.Colors[corner] = color.Mix(Foam, (corner is 1 or 2 ? row + 1 : row) * .1f);
            face.Glow = .4f;
        }
        for (var i = 0; i < 11; i++)
        {
            var size = .2f + .2f * Noise.Hash(i, 7);
            fall.Add(
                Ball(size, size * .7f, size, i % 3 == 0 ? Soap.Mix(Foam, .5f) : Foam).Glow(.4f),
                (i - 5) * .29f,
                -.62f,
                .92f + .36f * Noise.Hash(i, 8)
            );
        }
        return fall;
    }

    private static Geometry BuildTub(Color enamel, Color water)
    {
        const float Length = 1.62f;

        var tub = Lathe(
                14,
                enamel,
                (.42f, .2f),
                (.66f, .32f),
                (.80f, .74f),
                (.84f, 1.04f),
                (.94f, 1.06f),
                (.94f, 1.13f),
                (.80f, 1.13f),
                (.76f, .94f)
            )
            .Drop((middle, normal) => normal.Y > .9f && middle.Y < 1)
            .Scale(Length, 1, 1)
            .Smooth(40)
            .Gloss(.7f);
        tub.Add(
            Lathe(14, water, (.77f, .94f), (0, .97f)).Drop((_, normal) => normal.Y < 0).Scale(Length, 1, 1).Glow(.55f)
        );
        foreach (var side in Side.Both)
        foreach (var end in Side.Both)
            tub.Add(
                Lathe(6, Brass, (.13f, 0), (.08f, .12f), (.15f, .34f)).Turn(end.Sign * -14, 0, side.Sign * 14),
                side.Sign * .86f,
                0,
                end.Sign * .4f
            );
        for (var i = 0; i < 8; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * 2.4f);
            var size = .16f + .13f * Noise.Hash(i, 3);
            tub.Add(Ball(size, size * .7f, size, Foam.Times(.85f)).Glow(FoamGlow), cosine * .9f, .98f, sine * .5f);
        }
        tub.Add(
            Tube(6, Brass, (new(1.5f, .7f, 0), .06f), (new(1.58f, 1.5f, 0), .06f), (new(1.3f, 1.56f, 0), .07f))
                .Gloss(.6f)
        );
        return tub.Add(BuildWheel(.13f), 1.56f, 1.62f, .2f);
    }

    /// <summary>A wall of tiles, dark joints between them.</summary>
    private static Geometry BuildTiledWall(float width, float height, int seed)
    {
        const int Columns = 4;
        const int Rows = 5;

        var wall = Cube(width + .16f, height + .12f, .2f, Verdigris.Times(.45f), .02f).Move(0, height / 2, -.1f);
        for (var row = 0; row < Rows; row++)
        for (var column = 0; column < Columns; column++)
        {
            if (Noise.Hash(row, column, seed) < .14f)
                continue;
            var color =
                row == Rows - 2 ? Soap.Times(.8f) : Enamel.Times(.72f + .16f * Noise.Hash(column, row, seed + 1));
            wall.Add(
                Cube(width / Columns - .04f, height / Rows - .04f, .05f, color, 0),
                (column + .5f) / Columns * width - width / 2,
                (row + .5f) / Rows * height,
                .02f
            );
        }
        return wall;
    }

    private static Geometry BuildWashstand()
    {
        var stand = BuildTiledWall(1.9f, 2.5f, 1);
        var basin = Lathe(10, Enamel, (.16f, 0), (.2f, .66f), (.5f, .84f), (.56f, .96f), (.46f, .96f), (.4f, .86f))
            .Smooth(40)
            .Gloss(.7f);
        stand.Add(basin.Add(Lathe(10, Water, (.42f, .87f), (0, .89f)).Glow(.5f)), 0, 0, .5f);
        stand.Add(
            Tube(5, Brass, (new(0, 1.1f, .05f), .05f), (new(0, 1.26f, .3f), .05f), (new(0, 1.12f, .42f), .06f))
                .Gloss(.6f)
        );
        var mirror = Hoop(14, Brass, (.44f, 0), (.44f, .06f), (.37f, .08f)).Turn(90, 0, 0);
        mirror.Add(Lathe(14, Color.Hex(0x9FD8D6), (.37f, .06f), (0, .07f)).Turn(90, 0, 0).Glow(.25f).Gloss(1));
        stand.Add(mirror.Scale(1, 1.25f, 1), 0, 1.86f, .05f);
        return stand
            .Add(Ball(.1f, Paints.WindowLight, 0).Glow(1), -.72f, 2.2f, .14f)
            .Add(Ball(.1f, Paints.WindowLight, 0).Glow(1), .72f, 2.2f, .14f);
    }

    private static Geometry BuildShower()
    {
        var shower = BuildTiledWall(1.9f, 2.9f, 6);
        shower.Add(Lathe(12, Enamel, (.8f, 0), (.86f, .16f), (.74f, .16f), (.72f, .1f)).Smooth(40), 0, 0, .8f);
        shower.Add(Lathe(12, Water, (.74f, .11f), (0, .12f)).Glow(.5f), 0, 0, .8f);
        shower.Add(
            Tube(6, Brass, (new(0, .6f, .1f), .05f), (new(0, 2.7f, .1f), .05f), (new(0, 2.86f, .5f), .05f)).Gloss(.6f)
        );
        shower.Add(Lathe(10, Brass, (.34f, 0), (.3f, .06f), (.06f, .2f)), 0, 2.6f, .78f);
        for (var i = 0; i < 6; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / 6);
            shower.Add(
                Cube(.035f, 2.35f, .035f, Water.Mix(Foam, i % 2 * .6f), 0).Glow(.6f),
                cosine * .2f,
                1.3f,
                .78f + sine * .2f
            );
        }
        return shower.Add(BuildWheel(.16f).Turn(90, 0, 0), .4f, 1.3f, .2f);
    }

    private static Geometry BuildPipeRun()
    {
        const float Half = 1.26f;

        var run = new Geometry();
        foreach (
            var (y, z, radius, color) in ((float, float, float, Color)[])
                [(.4f, 0, .38f, Copper), (.24f, .5f, .2f, Verdigris)]
        )
        {
            run.Add(
                Lathe(8, color.Times(.85f), (radius, -Half), (radius, Half)).Smooth(50).Gloss(.4f).Turn(0, 0, 90),
                0,
                y,
                z
            );
            run.Add(
                Lathe(8, color.Times(1.15f), (radius * 1.25f, -.1f), (radius * 1.25f, .1f)).Turn(0, 0, 90),
                -Half + .08f,
                y,
                z
            );
        }
        return run;
    }

    private static Geometry BuildPipeArch()
    {
        const float Half = 2.6f;
        const float Height = 3.3f;

        var pipe = Copper.Mix(Verdigris, .35f);
        var arch = Tube(
                8,
                pipe,
                (new(-Half, 0, 0), .27f),
                (new(-Half, Height - .7f, 0), .27f),
                (new(-Half + .7f, Height, 0), .27f),
                (new(Half - .7f, Height, 0), .27f),
                (new(Half, Height - .7f, 0), .27f),
                (new(Half, 0, 0), .27f)
            )
            .Gloss(.4f);
        foreach (var side in Side.Both)
        {
            foreach (var height in (float[])[.12f, 1.5f, Height - .7f])
                arch.Add(Lathe(8, Brass, (.36f, -.09f), (.36f, .09f)), side.Sign * Half, height, 0);
            arch.Add(Lathe(8, Brass, (.3f, 0), (.1f, .3f)), side.Sign * 1.2f, Height - .6f, 0);
            arch.Add(Ball(.24f, Water.Mix(Foam, .4f)).Glow(1), side.Sign * 1.2f, Height - .68f, 0);
        }
        return arch.Add(BuildWheel(.34f).Turn(90, 0, 0), 0, Height, .38f);
    }

    private static Geometry BuildBubbleLamp()
    {
        var lamp = Lathe(
                9,
                Copper,
                (.34f, 0),
                (.34f, .1f),
                (.22f, .16f),
                (.2f, .62f),
                (.3f, .68f),
                (.3f, .76f),
                (.12f, .9f)
            )
            .Gloss(.4f);
        lamp.Add(BuildWheel(.15f).Turn(90, 0, 0), 0, .42f, .28f);
        lamp.Add(Ball(.34f, Water.Mix(Foam, .35f)).Glow(.8f), 0, 1.18f, 0);
        lamp.Add(Ball(.13f, Water.Mix(Foam, .6f), 0).Glow(1), .3f, 1.5f, .05f);
        return lamp.AddFine(Ball(.08f, Soap.Mix(Foam, .4f), 0).Glow(1), .16f, 1.72f, .1f);
    }

    private static Geometry BuildGrating()
    {
        const float Radius = 1.8f;
        const int Bars = 9;

        // Dark, like deep water: players who stand on it must not stand in the light.
        var grating = Lathe(20, Water.Times(.32f), (Radius, .02f), (0, .02f))
            .Drop((_, normal) => normal.Y < 0)
            .Glow(.25f);
        grating.Add(
            Hoop(
                20,
                Paints.IronLow,
                (Radius - .1f, .03f),
                (Radius - .1f, .09f),
                (Radius + .16f, .09f),
                (Radius + .2f, .01f)
            )
        );
        for (var i = 0; i < Bars; i++)
        {
            var x = ((i + .5f) / Bars * 2 - 1) * Radius;
            var length = 2 * MathF.Sqrt(Radius * Radius - x * x);
            grating.Add(Cube(.13f, .06f, length, Paints.Iron.Times(.75f), 0), x, .06f, 0);
        }
        return grating.Add(Cube(Radius * 2, .05f, .16f, Paints.Iron.Times(.75f), 0), 0, .075f, 0);
    }

    private static Geometry BuildCurb()
    {
        const int Count = 4;
        const float Each = 2f / Count;

        var curb = new Geometry();
        AddTile(curb, Verdigris.Times(.42f), new(0, .015f, -.62f), 1.02f, .68f);
        for (var i = 0; i < Count; i++)
        {
            var x = (i + .5f) * Each - 1;
            var color = i % 2 == 0 ? Enamel.Times(.8f) : Verdigris.Mix(Enamel, .25f);
            var stone = Cube(Each - .03f, .3f, .4f, color.Times(.92f + .14f * Noise.Hash(i, 5)), .03f);
            if (DetailScope.IsLow)
                stone.Drop((_, normal) => normal.Y < -.5f || MathF.Abs(normal.X) > .5f);
            curb.Add(stone, x, -.08f, .12f);
            for (var row = 0; row < 2; row++)
                if (Noise.Hash(i, row, 9) > .12f)
                    AddTile(
                        curb,
                        Enamel.Mix(Verdigris, (i + row) % 2 * .6f).Times(.5f + .1f * Noise.Hash(i, row)),
                        new(x, .03f, -.34f - row * .56f),
                        Each / 2 - .02f,
                        .26f
                    );
        }
        return curb;
    }

    /// <summary>A flat tile, seen only from above.</summary>
    private static void AddTile(Geometry tiles, Color color, Vector3 middle, float halfWidth, float halfDepth)
    {
        var first = tiles.Points.Count;
        foreach (var (x, z) in ((float, float)[])[(-1, -1), (-1, 1), (1, 1), (1, -1)])
            tiles.Points.Add(middle + new Vector3(x * halfWidth, 0, z * halfDepth));
        tiles.AddFace(color, first, first + 1, first + 2, first + 3).Gloss = .4f;
    }

    private static Geometry BuildDuckboards()
    {
        const int Count = 13;

        var boards = new Geometry();
        for (var i = 0; i < Count; i++)
        {
            var board = Plank(2.5f, .1f, .4f, i, .02f).Turn(0, (Noise.Hash(i, 4) - .5f) * 4, 0);
            boards.Add(board, (Noise.Hash(i, 6) - .5f) * .12f, .08f, ((i + .5f) / Count * 2 - 1) * 3);
        }
        foreach (var side in Side.Both)
        {
            boards.Add(Plank(.16f, .1f, 6, 4), side.Sign * 1.02f, .16f, 0);
            foreach (var z in (float[])[-1.6f, 0, 1.6f])
                boards.Add(Lathe(8, Paints.WoodHigh, (.27f, 0), (.34f, .5f)), side.Sign * 1.3f, -.62f, z);
        }
        return boards;
    }

    /// <summary>A duck: round, content, and employed by nobody.</summary>
    private static Geometry BuildDuckBody(Color yellow)
    {
        var duck = Blob(.62f, .42f, .8f, yellow, .85f, 12, 7).Move(0, .3f, 0);
        duck.Add(Blob(.2f, .26f, .3f, yellow.Times(1.06f), .8f, 8, 5).Turn(40, 0, 0), 0, .58f, -.72f);
        foreach (var side in Side.Both)
            duck.Add(
                Blob(.12f, .24f, .42f, yellow.Times(.9f), .8f, 8, 5).Turn(12, side.Sign * 8, 0),
                side.Sign * .58f,
                .4f,
                -.12f
            );
        duck.Add(Ball(.4f, yellow.Times(1.05f)), 0, .98f, .42f);
        var beak = Color.Hex(0xE8743B);
        duck.Add(Blob(.22f, .07f, .2f, beak, .7f, 8, 4), 0, .94f, .84f)
            .Add(Blob(.18f, .05f, .14f, beak.Times(.8f), .7f, 8, 4), 0, .85f, .8f);
        foreach (var side in Side.Both)
            duck.Add(Ball(.065f, Paints.Ink, 0).Gloss(1), side.Sign * .2f, 1.1f, .74f);
        return duck;
    }

    private static Geometry BuildDuck() => BuildDuckBody(Color.Hex(0xF2BE45)).Scale(.42f);

    private static Geometry BuildBigDuck()
    {
        var duck = BuildDuckBody(Color.Hex(0xE6B143)).Glow(.16f);
        // The cap of a harbour master, one size too small.
        duck.Add(Lathe(10, Color.Hex(0x39506B), (.26f, 0), (.26f, .1f), (.34f, .2f), (0, .24f)), 0, 1.32f, .38f);
        duck.Add(Cube(.3f, .03f, .16f, Paints.Ink, 0), 0, 1.34f, .68f).Add(Ball(.05f, Paints.Gold, 0), 0, 1.42f, .66f);
        return duck.Scale(2);
    }

    private static Geometry BuildSoapKettle()
    {
        var kettle = Lathe(
                14,
                Copper,
                (.7f, .3f),
                (1.15f, .55f),
                (1.3f, 1.1f),
                (1.2f, 1.6f),
                (1.34f, 1.66f),
                (1.34f, 1.78f),
                (1.12f, 1.78f),
                (1.08f, 1.5f)
            )
            .Smooth(30)
            .Gloss(.6f);
        kettle.Add(Lathe(14, Soap, (1.1f, 1.5f), (.7f, 1.62f), (0, 1.68f)).Smooth(50).Glow(.4f));
        for (var i = 0; i < 9; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * 2.4f);
            var size = .16f + .16f * Noise.Hash(i, 3);
            kettle.Add(
                Ball(size, Soap.Mix(Foam, .3f + .5f * Noise.Hash(i, 4))).Glow(.25f),
                cosine * .72f,
                1.66f,
                sine * .72f
            );
        }
        for (var i = 0; i < 3; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / 3 + .5f);
            kettle.Add(Lathe(6, Paints.IronLow, (.16f, 0), (.1f, .6f)), cosine * .8f, 0, sine * .8f);
        }
        kettle.Add(Lathe(8, Paints.Flame, (.5f, .04f), (.3f, .2f), (0, .34f)).Glow(1));
        return kettle.Add(Bar(new(.2f, 1.5f, .3f), new(1.1f, 2.9f, -.3f), .07f, Paints.WoodHigh));
    }

    private static Geometry BuildSoapStack()
    {
        var stack = Plank(1.9f, .12f, 1.2f, 3).Move(0, .12f, 0);
        Color[] colors = [Soap, Color.Hex(0x9ED9C8), Color.Hex(0xE9D7A0)];
        for (var layer = 0; layer < 3; layer++)
        for (var i = 0; i < 4 - layer; i++)
        {
            var bar = Cube(.42f, .26f, .8f, colors[(layer + i) % 3].Times(.95f), .06f);
            bar.AddFine(Cube(.2f, .02f, .44f, colors[(layer + i) % 3].Times(.78f), 0), 0, .135f, 0);
            stack.Add(
                bar.Turn(0, (Noise.Hash(layer, i) - .5f) * 12, 0),
                (i - (3 - layer) / 2f) * .47f,
                .32f + layer * .27f,
                0
            );
        }
        return stack;
    }

    private static Geometry BuildSuds()
    {
        var suds = new Geometry();
        for (var i = 0; i < 7; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * 2.4f);
            var size = .3f - .03f * i;
            var away = i == 0 ? 0 : .2f + .07f * i;
            suds.Add(
                Ball(size, size * .8f, size, i % 4 == 3 ? Soap.Mix(Foam, .45f) : Foam.Times(.85f)).Glow(FoamGlow),
                cosine * away,
                size * .4f,
                sine * away
            );
        }
        return suds;
    }

    private static Geometry BuildFroth(int seed)
    {
        var froth = new Geometry();
        for (var i = 0; i < 6; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * 2.4f + seed);
            var size = .36f - .04f * i + .1f * Noise.Hash(i, seed);
            var away = i == 0 ? 0 : .3f + .09f * i;
            var color = Foam.Mix(i % 3 == 1 ? Soap : Water, .25f).Times(.9f);
            var bubble = Lathe(7, color, (size, .03f), (0, .09f)).Drop((_, normal) => normal.Y < 0).Glow(.3f);
            froth.Add(bubble, cosine * away, 0, sine * away * 1.3f);
        }
        return froth;
    }

    private static Geometry BuildBrush()
    {
        var brush = Plank(.16f, .07f, 1.1f, 2).Move(0, .2f, .2f).Add(Plank(.3f, .08f, .5f, 5), 0, .2f, -.4f);
        return brush.Add(Cube(.26f, .16f, .46f, Paints.Paper.Times(.9f), 0), 0, .08f, -.4f);
    }

    private static Geometry BuildTiles(int seed)
    {
        const float Size = .52f;

        var tiles = new Geometry();
        for (var row = -3; row <= 3; row++)
        for (var column = -3; column <= 3; column++)
        {
            var away = new Vector2(row, column).Length() / 3.6f;
            if (Noise.Hash(row, column, seed) < away * away)
                continue;
            var isDark = (row + column) % 2 == 0;
            var color = (isDark ? Verdigris.Mix(Enamel, .1f) : Enamel).Times(
                .62f + .12f * Noise.Hash(column, row, seed + 2)
            );
            var height = .025f + .02f * Noise.Hash(row, column, seed + 3);
            AddTile(tiles, color, new(row * Size, height, column * Size), Size / 2 - .02f, Size / 2 - .02f);
        }
        return tiles;
    }
}
