using Torvik.Content.Enemies;
using Torvik.Content.Models;
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Bosses;

/// <summary>The things that Miss Tangle throws, spins and keeps.</summary>
[Content]
public static class TangleThings
{
    internal static readonly Color Tape = Color.Hex(0xD8324A);
    private static readonly Color Steel = Color.Hex(0xB9C2D2);
    private static readonly Color Ink = Color.Hex(0x3A2F9C);
    private static readonly Color InkLight = Color.Hex(0x7C6BFF);
    private static readonly Color Oak = Color.Hex(0x8A5A3E);

    /// <summary>A pin with a rest of thread. It flies towards +z.</summary>
    public static Model Needle { get; } = Modeller.Make(BuildNeedle, Shading.Part);

    /// <summary>A spool of tape. It lands as a <see cref="Snare"/>.</summary>
    public static Model Spool { get; } = Modeller.Make(BuildSpool, Shading.Part);

    /// <summary>A pot of ink. It lands as a <see cref="Puddle"/>.</summary>
    public static Model Inkpot { get; } = Modeller.Make(BuildInkpot, Shading.Part);

    /// <summary>Red tape on the floor, with a radius of one metre. It slows players who step into it.</summary>
    public static Model Snare { get; } = Modeller.Make(() => BuildWeb(1, 9, 4, .035f, 5).Glow(.45f), Shading.None);

    /// <summary>Spilt ink with a radius of one metre. It hurts players who step into it.</summary>
    public static Model Puddle { get; } = Modeller.Make(BuildPuddle, Shading.None);

    /// <summary>Tape round the digger, on the digger's joints, while he is bound.</summary>
    public static Model Bonds { get; } = Modeller.Make(BuildBonds, Shading.Part);

    /// <summary>
    /// The web over the hub: 14 metres across, flat, to walk on. Old and dull, so that a fresh <see cref="Snare"/>
    /// shows.
    /// </summary>
    public static Model Web { get; } = Modeller.Make(() => BuildWeb(7, 12, 6, .028f, 2), Shading.None);

    /// <summary>
    /// Filed for later: a clerk, a cabinet, somebody's hen. They hang from 5 metres up; turn them a little.
    /// </summary>
    public static IReadOnlyList<Model> Cocoons { get; } =
    [
        Modeller.Make(() => BuildCocoon(BuildClerk()), Shading.Part, "Cocoon clerk"),
        Modeller.Make(() => BuildCocoon(BuildChair()), Shading.Part, "Cocoon chair"),
        Modeller.Make(() => BuildCocoon(BuildHen()), Shading.Part, "Cocoon hen"),
    ];

    /// <summary>Cabinets with three metres of index cards.</summary>
    public static IReadOnlyList<Model> Cabinets { get; } =
    [.. Enumerable.Range(0, 3).Select(seed => Modeller.Make(() => BuildCabinet(seed), name: $"Card cabinet {seed}"))];

    /// <summary>A strand from a cabinet's top to the web: 3 metres up, 3.5 metres forwards.</summary>
    public static Model Strand { get; } = Modeller.Make(BuildStrand, Shading.None);

    /// <summary>A lamp whose bulb glows: a renderer's glow of 0 puts it out.</summary>
    public static Model ReadingLamp { get; } = Modeller.Make(BuildLamp);

    private static Geometry BuildNeedle()
    {
        var needle = Tube(6, Steel, (new(0, 0, -.5f), .035f), (new(0, 0, .5f), .03f), (new(0, 0, .85f), .003f))
            .Gloss(.8f);
        needle.Add(Ball(.11f, Paints.Paper).Gloss(1), 0, 0, -.52f);
        return needle.Add(
            Tube(
                    5,
                    Tape,
                    (new(0, 0, -.55f), .03f),
                    (new(.10f, .06f, -.85f), .03f),
                    (new(-.08f, -.02f, -1.15f), .025f),
                    (new(.05f, .05f, -1.4f), .01f)
                )
                .Glow(.4f)
        );
    }

    private static Geometry BuildSpool()
    {
        var spool = Lathe(
            10,
            Oak.Times(1.25f),
            (.26f, -.24f),
            (.28f, -.20f),
            (.28f, -.15f),
            (.12f, -.14f),
            (.12f, .14f),
            (.28f, .15f),
            (.28f, .20f),
            (.26f, .24f)
        );
        return spool.Add(
            Lathe(12, Tape, (.20f, -.14f), (.25f, -.08f), (.25f, .08f), (.20f, .14f)).Smooth(40).Jitter(.1f)
        );
    }

    private static Geometry BuildInkpot()
    {
        var pot = Lathe(
                8,
                Ink.Times(.8f),
                (.22f, -.20f),
                (.26f, -.16f),
                (.26f, .06f),
                (.12f, .14f),
                (.12f, .22f),
                (.15f, .24f)
            )
            .Gloss(1);
        pot.Add(Lathe(8, InkLight, (.11f, .23f), (0, .25f)).Glow(.6f));
        return pot.Add(Cube(.22f, .14f, .02f, Paints.Paper, 0), 0, -.05f, .25f);
    }

    /// <summary>Bands of tape on the floor: spokes that sag between rings that do not quite meet.</summary>
    private static Geometry BuildWeb(float radius, int spokes, int rings, float width, int seed)
    {
        var web = new Geometry();
        Vector3 At(int spoke, float part)
        {
            var angle = (spoke % spokes + .35f * (Noise.Hash(spoke % spokes, seed) - .5f)) / spokes * MathF.Tau;
            var away = radius * part * (.9f + .12f * Noise.Hash(spoke % spokes, seed, 2));
            return new(MathF.Sin(angle) * away, .03f, MathF.Cos(angle) * away);
        }

        for (var spoke = 0; spoke < spokes; spoke++)
        {
            Lay(At(spoke, .04f), At(spoke, 1.08f), width * 1.3f, Tape.Times(.9f));
            for (var ring = 1; ring <= rings; ring++)
            {
                var part = MathF.Pow(ring / (float)rings, .9f) * .96f;
                var (from, to) = (At(spoke, part), At(spoke + 1, part));
                var middle = (from + to) / 2 * .90f;
                var color = Tape.Times(.78f + .2f * Noise.Hash(spoke, ring, seed));
                Lay(from, middle with { Y = .03f }, width, color);
                Lay(middle with { Y = .03f }, to, width, color);
            }
        }
        return web;

        void Lay(Vector3 from, Vector3 to, float half, Color color)
        {
            var side = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, to - from)) * half;
            var first = web.Points.Count;
            web.Points.AddRange([from - side, from + side, to + side, to - side]);
            web.AddFace(color, first, first + 3, first + 2, first + 1);
            if (web.Normal(web.Faces[^1]).Y < 0)
                web.Faces[^1].Points.AsSpan().Reverse();
        }
    }

    private static Geometry BuildPuddle()
    {
        var puddle = Lathe(18, InkLight, (1, 0), (.94f, .03f), (.84f, .035f), (0, .035f))
            .Drop((_, normal) => normal.Y < -.9f)
            .Paint((point, _, _) => point.AsXZ().Length() < .88f ? Ink : InkLight);
        puddle.Warp(point =>
        {
            var angle = MathF.Atan2(point.X, point.Z);
            var out01 = .86f + .07f * MathF.Sin(angle * 4 + 1) + .07f * MathF.Sin(angle * 7);
            return new(point.X * out01, point.Y, point.Z * out01);
        });
        puddle.Smooth(40).Gloss(1).Glow(.35f);
        for (var i = 0; i < 5; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * 1.3f + .5f);
            puddle.Add(
                Lathe(7, InkLight, (.06f + .03f * (i % 2), 0), (0, .03f)).Glow(.35f),
                sine * 1.08f,
                0,
                cosine * 1.08f
            );
        }
        return puddle.Add(Cube(.34f, .02f, .22f, Paints.Paper, 0).Turn(0, 30, 0), .2f, .045f, .15f);
    }

    private static Geometry BuildBonds()
    {
        var bonds = new Geometry();
        for (var i = 0; i < 5; i++)
        {
            var height = .30f + i * .15f;
            var width = i is 0 or 4 ? .47f : .53f;
            var band = Lathe(
                    14,
                    Tape.Times(.86f + i % 2 * .2f),
                    (width - .04f, -.055f),
                    (width, -.03f),
                    (width, .03f),
                    (width - .04f, .055f)
                )
                .Drop((_, normal) => MathF.Abs(normal.Y) > .99f)
                .Smooth(40)
                .Scale(1, 1, .82f)
                .Turn(i % 2 * 12 - 6, i * 40, i % 3 * 9 - 9);
            bonds.Add(band.Move(0, height, 0).On(i < 2 ? J.Hips : J.Chest));
        }
        var bow = Ball(.06f, Tape.Times(1.2f), 0);
        foreach (var side in Side.Both)
            bow.Add(
                Blob(.15f, .09f, .05f, Tape.Times(1.15f), .7f, 8, 4).Turn(0, 0, side.Sign * 18),
                side.Sign * .15f,
                .03f,
                0
            );
        return bonds.Add(bow.Move(0, .66f, .45f).On(J.Chest));
    }

    /// <summary>A thing or a being, wrapped up to the neck.</summary>
    private static Geometry BuildCocoon(Geometry head)
    {
        const float Top = 5;

        var cocoon = Lathe(
                10,
                Tape.Times(.7f),
                (.10f, 1.5f),
                (.34f, 1.7f),
                (.46f, 2.1f),
                (.42f, 2.6f),
                (.24f, 3.0f),
                (.06f, 3.2f)
            )
            .Smooth(50);
        for (var i = 0; i < 5; i++)
        {
            var height = 1.74f + i * .2f;
            var width = .37f + .12f * MathF.Sin((height - 1.6f) / 1.5f * MathF.PI);
            var band = Lathe(
                    11,
                    Tape.Times(.85f + i % 3 * .13f),
                    (width - .04f, -.07f),
                    (width, -.04f),
                    (width, .04f),
                    (width - .05f, .07f)
                )
                .Drop((_, normal) => MathF.Abs(normal.Y) > .99f);
            cocoon.Add(band.Turn(i % 2 * 16 - 8, i * 50, i % 3 * 9 - 9), 0, height, 0);
        }
        cocoon.Add(Bar(new(0, 3.1f, 0), new(0, Top, 0), .03f, Tape));
        cocoon.Add(Cube(.20f, .30f, .02f, Paints.Paper, 0).Turn(0, 0, 9), .05f, 2.25f, .50f);
        return cocoon.Add(head.Turn(0, 0, 180), 0, 1.60f, 0);
    }

    /// <summary>A clerk, head down, with the quill still behind the ear.</summary>
    private static Geometry BuildClerk()
    {
        var head = ClerkHead.Build(Color.Hex(0x86BF3F)).Add(ClerkHead.Jaw(Color.Hex(0x86BF3F)));
        return head.Add(Clerks.Quill(Color.White, .4f).Turn(-12, 0, 0).Turn(0, 0, -62), .20f, .36f, .10f);
    }

    private static Geometry BuildChair()
    {
        var chair = new Geometry();
        foreach (var side in Side.Both)
        foreach (var end in (float[])[-.18f, .18f])
            chair.Add(
                Bar(
                    new(side.Sign * .16f, -.1f, end * .8f),
                    new(side.Sign * .24f, .55f, end * 1.2f),
                    .035f,
                    Paints.WoodHigh
                )
            );
        return chair;
    }

    private static Geometry BuildHen()
    {
        var hen = Blob(.15f, .20f, .15f, Paints.Paper, .85f, 9, 6).Move(0, .18f, .05f);
        hen.Add(Lathe(5, Paints.Flame, (.05f, 0), (0, .16f)).Turn(90, 0, 0), 0, .20f, .17f);
        for (var i = 0; i < 3; i++)
            hen.Add(Ball(.05f, .07f, .05f, Tape, 0), 0, .38f, .08f - i * .07f);
        foreach (var side in Side.Both)
            hen.Add(Ball(.025f, Paints.Ink, 0), side.Sign * .10f, .24f, .16f);
        return hen;
    }

    private static Geometry BuildCabinet(int seed)
    {
        const int Rows = 6;

        var wood = Oak.Times(.85f + .12f * seed);
        var cabinet = Cube(1.5f, 2.7f, .7f, wood.Times(.72f), .03f).Move(0, 1.5f, 0);
        cabinet.Add(Cube(1.62f, .14f, .82f, wood.Times(1.2f), .03f), 0, 2.92f, 0);
        cabinet.Add(Cube(1.58f, .16f, .78f, wood.Times(.6f), .02f), 0, .08f, 0);
        for (var i = 0; i < Rows * 3; i++)
        {
            var (column, row) = (i % 3, i / 3);
            var isOpen = Noise.Hash(i, seed, 4) > .86f;
            var front = isOpen ? .62f : .37f;
            var drawer = Cube(.44f, .38f, .06f, wood.Times(.95f + .2f * Noise.Hash(i, seed)), .015f);
            drawer.AddFine(Cube(.20f, .10f, .02f, Paints.Paper, 0), 0, .07f, .035f);
            drawer.Add(Ball(.035f, Paints.Gold, 0), 0, -.07f, .05f);
            if (isOpen)
                drawer.Add(
                    Cube(.36f, .26f, .40f, Paints.Paper, 0).Paint((_, normal, color) => normal.Y > .5f ? color : wood),
                    0,
                    .04f,
                    -.2f
                );
            cabinet.Add(drawer, (column - 1) * .47f, .42f + row * .43f, front);
        }
        // The open drawers of somebody who was looking for something, and gave up.
        for (var i = 0; i < 4; i++)
            cabinet.AddFine(
                Cube(.26f, .02f, .18f, Paints.Paper, 0).Turn(0, i * 50 + seed * 20, 0),
                i * .3f - .5f,
                .012f,
                .6f + i % 2 * .2f
            );
        return cabinet;
    }

    private static Geometry BuildStrand() =>
        Rope(new(0, 2.95f, .2f), new(0, .05f, 3.6f), .45f, .045f, Tape)
            .Add(Cube(.20f, .28f, .02f, Paints.Paper, 0).Turn(0, 20, 8), 0, 1.55f, 1.45f);

    private static Geometry BuildLamp()
    {
        var lamp = Lathe(9, Paints.Gold.Times(.8f), (.30f, 0), (.30f, .06f), (.06f, .14f), (.045f, 1.5f)).Smooth(35);
        lamp.Add(
            Tube(
                6,
                Paints.Gold.Times(.8f),
                (new(0, 1.45f, 0), .045f),
                (new(0, 1.75f, .06f), .045f),
                (new(0, 1.84f, .26f), .045f)
            )
        );
        var shade = Lathe(10, Color.Hex(0x2F7A5C), (.34f, -.16f), (.30f, -.02f), (.12f, .10f), (0, .12f))
            .Smooth(35)
            .Gloss(.7f);
        shade.Add(Ball(.13f, Paints.LampLight).Glow(1), 0, -.12f, 0);
        return lamp.Add(shade.Turn(12, 0, 0), 0, 1.80f, .34f);
    }
}
