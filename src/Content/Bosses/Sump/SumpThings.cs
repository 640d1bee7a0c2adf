/*
 * Models the slime, the barrel of tonic and the fittings of the bath hall, partly from ready
 * shapes and partly point by point. Each builder returns one Geometry, which Modeller.Make turns
 * into a Model; only the barrel is a Junk, whose parts can fly apart. Where points are laid by
 * hand, faces refer to them by index, so the loop that adds points and the loop that adds faces
 * must agree on the order. Finishing calls such as Smooth, Gloss and Glow come before details that
 * are to keep a surface of their own.
 */
using Torvik.Content.Models;
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Bosses;

/// <summary>Things that flow, break and stand about where Uncle Sump bathes.</summary>
[Content]
public static class SumpThings
{
    /// <summary>
    /// These stand above the models because static initialisers run from top to bottom, and the
    /// builders read them.
    /// </summary>
    private static readonly Color Low = Color.Hex(0x128A6C);
    private static readonly Color High = Color.Hex(0x5FEFA6);
    private static readonly Color Foam = Color.Hex(0xE2EEEE);
    private static readonly Color Pink = Color.Hex(0xE26F9F);

    /// <summary>The colour of what is good for him. What hurts others is greener.</summary>
    private static readonly Color Lime = Color.Hex(0xD2F04E);
    private static readonly Color Tile = Color.Hex(0xB4C4C0);

    /// <summary>The wave of a slam: two metres wide, rolls towards +z on its own.</summary>
    public static Model Wave { get; } = Modeller.Make(BuildWave, Shading.Part);

    /// <summary>The wave of a plunge: a ring of one metre, to be scaled outwards.</summary>
    public static Model Ring { get; } = Modeller.Make(BuildRing, Shading.None);

    /// <summary>A puddle of one metre, flat on the ground.</summary>
    public static Model Puddle { get; } = Modeller.Make(() => BuildPuddle(High, Low), Shading.None);

    /// <summary>
    /// The barrel of tonic with which he heals himself. The straw is his own; the umbrella says: hit me.
    /// </summary>
    public static Junk Tonic { get; } =
        new(
            "Tonic",
            [
                .. Enumerable.Range(0, 6).Select(side => new Junk.Part(StavePlace(side), () => BuildStave(side))),
                new(new(0, .28f, 0), BuildHoop),
                new(new(0, .86f, 0), BuildHoop),
                new(new(0, .96f, 0), BuildTonic),
                new(new(.26f, 1.32f, -.12f), BuildUmbrella),
            ]
        );

    /// <summary>The ooze that has run out of the barrel, a metre round it.</summary>
    public static Model Ooze { get; } = Modeller.Make(() => BuildPuddle(Lime, Lime.Times(.86f)), Shading.None);

    /// <summary>Half of a round curtain, 2.4 metres from its middle. Two halves, turned apart, uncover him.</summary>
    public static Model Curtain { get; } = Modeller.Make(BuildCurtain, Shading.Building);

    /// <summary>The ring on which the curtain hangs, with the shower.</summary>
    public static Model CurtainRail { get; } = Modeller.Make(BuildRail, Shading.Part);

    /// <summary>The mosaic in the middle of the hall, 7 metres across, to walk on.</summary>
    public static Model Mosaic { get; } = Modeller.Make(BuildMosaic, Shading.None);
    public static Model TowelRail { get; } = Modeller.Make(BuildTowelRail);
    public static Model Soap { get; } = Modeller.Make(BuildSoap);

    /// <summary>Four metres of brass pipes, which drip.</summary>
    public static Model Pipes { get; } = Modeller.Make(BuildPipes, Shading.Building);

    /// <summary>
    /// Lays the profile once for each of eleven columns across the wave, lower and further back
    /// towards the sides, and then joins neighbouring columns with faces.
    /// </summary>
    private static Geometry BuildWave()
    {
        const int Columns = 10;
        // Seen from the side: it rises slowly behind and breaks in front.
        (float Z, float Y)[] profile =
        [
            (-1.1f, -.04f),
            (-.55f, .22f),
            (-.1f, .62f),
            (.22f, .86f),
            (.44f, .82f),
            (.50f, .66f),
            (.34f, .50f),
            (.30f, .22f),
            (.46f, -.04f),
        ];
        var wave = new Geometry();
        for (var column = 0; column <= Columns; column++)
        {
            var side = column / (float)Columns * 2 - 1;
            // Half an ellipse: full height in the middle and, thanks to the .97, still sqrt(.03) =
            // .17 at the sides, so the ends do not shrink to nothing. The hash makes the crest
            // uneven.
            var height = MathF.Sqrt(MathF.Max(0, 1 - side * side * .97f)) * (.9f + .2f * Noise.Hash(column, 4));
            foreach (var (z, y) in profile)
                wave.Points.Add(new(side, y * height, z * (.5f + .5f * height) - side * side * .45f));
        }
        for (var column = 0; column < Columns; column++)
        for (var row = 0; row + 1 < profile.Length; row++)
        {
            // Points lie column by column, nine to each. Column 2, row 3 is point 21, and its face
            // joins 21, 22, 31 and 30.
            var here = column * profile.Length + row;
            // Rows 3 and 4 are the crest and the lip that breaks. The back brightens towards them
            // in steps of 0, .3 and .6; the hollow front stays dark.
            var color = row is 3 or 4 ? Foam : Low.Mix(High, row < 3 ? row * .3f : .1f);
            wave.AddFace(color, here, here + 1, here + 1 + profile.Length, here + profile.Length);
        }
        wave.Smooth(50).Gloss(1).Glow(.12f);
        // Seven balls of foam follow the crest. Dividing by 3.3 keeps side within ±.91, so the
        // root below stays above zero and no ball hangs beyond the ends. They come after the gloss
        // and the glow, which belong to the slime.
        for (var i = 0; i < 7; i++)
        {
            var side = (i - 3) / 3.3f;
            var height = MathF.Sqrt(1 - side * side * .9f);
            wave.Add(Ball(.10f + .07f * Noise.Hash(i, 6), Foam, i % 2), side, .84f * height, .36f - side * side * .5f);
        }
        return wave;
    }

    private static Geometry BuildRing()
    {
        // The three bands share their edge points, (1.03, .22) and (.93, .20). Move such a point
        // in both bands, or the ring tears open.
        var ring = Lathe(28, High, (1.12f, 0), (1.06f, .16f), (1.03f, .22f))
            .Add(Lathe(28, Foam, (1.03f, .22f), (1.0f, .27f), (.95f, .25f), (.93f, .20f)))
            .Add(Lathe(28, Low, (.93f, .20f), (.84f, .10f), (.62f, 0)));
        // A lathe closes its ends with flat discs, which would fill the hole of the ring. A disc
        // is known by lying flat and having its middle on the axis; the faces of the bands have
        // theirs far outside .1.
        ring.Drop((middle, normal) => MathF.Abs(normal.Y) > .99f && middle.AsXZ().Length() < .1f);
        return ring.Smooth(60).Gloss(1).Glow(.15f);
    }

    /// <summary>
    /// Makes a round disc without an underside, paints it, and only then pushes its edge in and
    /// out. Painted afterwards, the border at .85 would be a plain circle that cuts across the
    /// bays.
    /// </summary>
    private static Geometry BuildPuddle(Color high, Color low)
    {
        const int Sides = 18;
        var puddle = Lathe(Sides, high, (1, 0), (.93f, .035f), (.80f, .045f), (0, .045f))
            .Drop((_, normal) => normal.Y < -.9f)
            .Paint((point, _, _) => high.Mix(low, point.AsXZ().Length() < .85f ? .85f : .1f));
        puddle.Warp(point =>
        {
            var angle = MathF.Atan2(point.X, point.Z);
            // The two waves add up to at most .12, so the factor stays between .76 and 1, and the
            // puddle never reaches beyond the one metre that it promises.
            var out01 = .88f + .07f * MathF.Sin(angle * 3 + .6f) + .05f * MathF.Sin(angle * 5);
            return new(point.X * out01, point.Y, point.Z * out01);
        });
        puddle.Smooth(50).Gloss(1).Glow(.35f);
        for (var i = 0; i < 6; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * 2.4f);
            // Bubbles wind outwards from .25 to .70, so their middles stay inside even the deepest
            // bay at .76.
            var away = .25f + .09f * i;
            puddle.Add(
                Ball(.05f + .04f * Noise.Hash(i, 9), high, 0).Gloss(1).Glow(.3f),
                sine * away,
                .05f,
                cosine * away
            );
        }
        return puddle;
    }

    /// <summary>
    /// The middle of a stave's part, .40 from the axis. Side 0 lies at 30 degrees, which gives
    /// (.20, .56, .35). BuildStave takes off this same distance and angle, so both have to change
    /// together.
    /// </summary>
    private static Vector3 StavePlace(int side)
    {
        var (sine, cosine) = MathF.SinCos((side + .5f) / 6 * MathF.Tau);
        return new(sine * .40f, .56f, cosine * .40f);
    }

    /// <summary>A sixth of the barrel's wall.</summary>
    private static Geometry BuildStave(int side)
    {
        // Two boards are set side by side at ±15 degrees round the barrel's axis. The pair is then
        // drawn in by .40, so that the stave has its origin in itself and can tumble about it, and
        // turned to face outwards from its side.
        var wood = Color.Hex(0x3F8F86);
        var stave = new Geometry();
        for (var half = 0; half < 2; half++)
        {
            var board = Extrude(
                .07f,
                0,
                half == 0 ? wood : wood.Times(.86f),
                new(-.10f, -.56f),
                new(.10f, -.56f),
                new(.135f, 0),
                new(.10f, .56f),
                new(-.10f, .56f),
                new(-.135f, 0)
            );
            // Gives the barrel its belly: .09 further out at mid-height, but only about .005 at
            // the ends, where y is ±.56. At the belly's radius of .50, twelve boards of .27 just
            // close the circle.
            board.Warp(point => point with { Z = point.Z + .09f * (1 - point.Y * point.Y * 3) });
            stave.Add(board.Move(0, 0, .41f).Turn(0, (half - .5f) * 30, 0));
        }
        return stave.Move(0, 0, -.40f).Turn(0, (side + .5f) * 60, 0);
    }

    /// <summary>
    /// Without its end discs the hoop is an open band; with them it would shut the barrel like a
    /// lid.
    /// </summary>
    private static Geometry BuildHoop() =>
        Lathe(12, Paints.Gold, (.50f, -.05f), (.53f, -.04f), (.53f, .04f), (.50f, .05f))
            .Drop((_, normal) => MathF.Abs(normal.Y) > .99f);

    /// <summary>
    /// The surface domes up to .09, which the part's height of .96 brings to 1.05, just under the
    /// barrel's rim at 1.12.
    /// </summary>
    private static Geometry BuildTonic()
    {
        var tonic = Lathe(10, Lime, (.42f, 0), (.40f, .05f), (0, .09f)).Smooth(60).Gloss(1).Glow(.6f);
        for (var i = 0; i < 4; i++)
            tonic.Add(
                Ball(.07f + .03f * (i % 2), Lime, 0).Glow(.5f),
                MathF.Sin(i * 1.7f) * .24f,
                .08f,
                MathF.Cos(i * 1.7f) * .24f
            );
        // A slice of something round.
        var slice = Lathe(10, Paints.Gold, (.17f, -.03f), (.17f, .03f))
            .Add(Lathe(10, Paints.FlameHigh, (.13f, -.035f), (.13f, .035f)));
        // The slice stands on edge by the rim. Its flesh is thicker than its rind by .005 on
        // either face, so that it shows through.
        return tonic.Add(slice.Turn(0, 0, 90).Turn(0, 40, 0), -.28f, .17f, .28f);
    }

    /// <summary>An umbrella of paper, as in all good tonics.</summary>
    private static Geometry BuildUmbrella()
    {
        var umbrella = Lathe(8, Pink, (.50f, 0), (.28f, .13f), (0, .22f)).Drop((_, normal) => normal.Y < -.9f);
        var panel = 0;
        // The counter lives outside the lambda and so alternates from face to face. This runs
        // before the lining and the stick are added, which keep their own colours.
        umbrella.Each(face => Array.Fill(face.Colors, panel++ % 2 == 0 ? Pink : Foam));
        // The lining: its profile runs from the top down, the reverse of the paper above, so its
        // faces look down. It lies slightly lower, so the two surfaces do not coincide.
        umbrella.Add(
            Lathe(8, Pink.Times(.7f), (0, .20f), (.27f, .11f), (.49f, -.01f)).Drop((_, normal) => normal.Y > .9f)
        );
        umbrella.Add(Lathe(5, Paints.WoodHigh, (.025f, -.5f), (.025f, .3f)));
        return umbrella.Turn(-16, 0, -20);
    }

    /// <summary>
    /// Half a circle on the +z side, zigzagging between 2.47 and 2.33 to form the pleats. The
    /// radius of 2.4 is also that of the rail in BuildRail. The top edge, at 4.30 to 4.33, meets
    /// the rail's underside at 4.31.
    /// </summary>
    private static Geometry BuildCurtain()
    {
        const int Folds = 18;
        var curtain = new Geometry();
        for (var i = 0; i <= Folds * 2; i++)
        {
            var (sine, cosine) = MathF.SinCos(i / (Folds * 2f) * MathF.PI);
            var radius = 2.4f + (i % 2 == 0 ? .07f : -.07f);
            // Two points for each step, hem first: the hem of step i is point i * 2 and its top i
            // * 2 + 1. The hem flares by 5%.
            foreach (var (height, wide) in ((float, float)[])[(.14f, 1.05f), (4.3f, 1)])
                curtain.Points.Add(new(-cosine * radius * wide, height + (i % 4 < 2 ? .03f : 0), sine * radius * wide));
        }
        for (var i = 0; i < Folds * 2; i++)
        {
            // Two faces make one fold, and each third fold is white: 0, 3, 6 and so on. The darker
            // second face brings out the pleat.
            var color = (i / 2 % 3 == 0 ? Foam : Pink).Times(i % 2 == 0 ? 1 : .82f);
            int[] points = [i * 2, i * 2 + 2, i * 2 + 3, i * 2 + 1];
            curtain.AddFace(color, points);
            // A face is seen from one side only, so the same points in reverse order make the
            // inside of the curtain, a little darker.
            curtain.AddFace(color.Times(.8f), [.. points.Reverse()]);
        }
        return curtain;
    }

    private static Geometry BuildRail()
    {
        const int Steps = 20;
        // One place more than there are steps: the last point falls on the first again and closes
        // the ring.
        var ring = new (Vector3, float)[Steps + 1];
        for (var i = 0; i <= Steps; i++)
        {
            var (sine, cosine) = MathF.SinCos(i / (float)Steps * MathF.Tau);
            ring[i] = (new(sine * 2.4f, 4.36f, cosine * 2.4f), .05f);
        }
        var rail = Tube(5, Paints.Gold, ring);
        rail.Add(
            Tube(
                6,
                Paints.Gold,
                (new(0, 4.36f, -2.4f), .07f),
                (new(0, 5.2f, -2.4f), .07f),
                (new(0, 5.4f, -1.9f), .07f),
                (new(0, 5.2f, -1.5f), .07f)
            )
        );
        // The neck of the shower head ends at 5.18, where the pipe comes down at 5.2; both are at
        // z -1.5.
        return rail.Add(Lathe(9, Paints.Gold.Times(.85f), (.34f, 4.92f), (.32f, 5.0f), (.08f, 5.18f)), 0, 0, -1.5f);
    }

    private static Geometry BuildMosaic()
    {
        var mosaic = new Geometry();
        float[] rings = [0, .7f, 1.35f, 2.0f, 2.65f, 3.3f, 3.6f];
        for (var ring = 0; ring + 1 < rings.Length; ring++)
        {
            // The rings hold 6, 12, 18, 24, 30 and 36 tiles. An even count keeps the two colours
            // alternating where a ring closes.
            var count = ring == 0 ? 6 : 6 + ring * 6;
            for (var i = 0; i < count; i++)
            {
                var isEdge = ring == rings.Length - 2;
                var color =
                    isEdge ? Low.Times(.8f)
                    : (i + ring) % 2 == 0 ? Tile
                    : Color.Hex(0x5F9C98);
                color = color.Times(.9f + .14f * Noise.Hash(i, ring));
                var (from, to) = (i / (float)count * MathF.Tau + .008f, (i + 1f) / count * MathF.Tau - .008f);
                // The joints are .03 wide between rings. The inset also keeps the innermost tiles
                // at .015 from the middle, so they remain four-cornered.
                var (near, far) = (rings[ring] + .015f, rings[ring + 1] - .015f);
                // Many tiles are missing at the rim.
                if (isEdge && Noise.Hash(i, 77) < .25f)
                    continue;
                // Read before the four points are added, so it is the index of the first of them.
                // A missing tile has already left the loop and adds neither points nor a face.
                var first = mosaic.Points.Count;
                foreach (var (radius, angle) in ((float, float)[])[(near, from), (far, from), (far, to), (near, to)])
                    mosaic.Points.Add(new(MathF.Sin(angle) * radius, .03f, MathF.Cos(angle) * radius));
                mosaic.AddFace(color, first, first + 1, first + 2, first + 3);
            }
        }
        return mosaic.Gloss(.5f);
    }

    private static Geometry BuildTowelRail()
    {
        var rail = new Geometry();
        foreach (var side in Side.Both)
        {
            rail.Add(
                Lathe(7, Paints.Gold, (.20f, 0), (.20f, .05f), (.05f, .10f), (.05f, 1.7f), (.08f, 1.74f), (0, 1.84f)),
                side.Sign * .85f,
                0,
                0
            );
            // The loop does two jobs: its sign sets a post to the left or right, and here a bar to
            // the back or front.
            rail.Add(Bar(new(-.85f, 1.55f, side.Sign * .02f), new(.85f, 1.55f, side.Sign * .02f), .04f, Paints.Gold));
        }
        foreach (
            var (x, width, drop, color) in ((float, float, float, Color)[])
                [(-.38f, .62f, 1.05f, Pink), (.36f, .56f, .8f, Color.Hex(0x5FB8C8))]
        )
        {
            // The towel's origin is on the bar, so it hangs down from 0 and the slight tilt below
            // swings it about the bar. The back is .7 as long as the front; its middle at .35 of
            // the drop brings both to the same top edge, which the fold covers.
            var towel = Cube(width, drop, .05f, color, .01f).Move(0, -drop / 2, .07f);
            towel.Add(Cube(width, drop * .7f, .05f, color.Times(.85f), .01f), 0, -drop * .35f, -.07f);
            towel.Add(Cube(width, .07f, .20f, color.Times(1.1f), .02f), 0, .03f, 0);
            towel.Add(Cube(width, .09f, .06f, Foam, 0), 0, -drop + .2f, .07f);
            rail.Add(towel.Turn(0, 0, x * 6), x, 1.58f, 0);
        }
        return rail;
    }

    /// <summary>A bar of soap as large as a bed, used for forty years.</summary>
    private static Geometry BuildSoap()
    {
        // Raising it by half its height, .34, rests the soap on the floor.
        var soap = Blob(1.0f, .34f, .66f, Color.Hex(0xF0B7C8), .55f, 14, 7).Move(0, .34f, 0).Gloss(.6f);
        soap.Add(Blob(.62f, .05f, .34f, Color.Hex(0xD98FA8), .6f, 10, 4), 0, .66f, 0);
        for (var i = 0; i < 8; i++)
        {
            // Eight steps of .8 radians come to 6.4, just over a full circle, so the foam goes
            // round the soap once, slightly outside its edge.
            var (sine, cosine) = MathF.SinCos(i * .8f + .4f);
            soap.Add(Ball(.14f + .12f * Noise.Hash(i, 2), Foam), sine * 1.02f, .08f, cosine * .72f);
        }
        return soap;
    }

    private static Geometry BuildPipes()
    {
        var brass = Paints.Gold.Times(.72f);
        var copper = Color.Hex(0x9A5B45);
        var pipes = new Geometry();
        foreach (
            var (x, radius, color, height) in ((float, float, Color, float)[])
                [(-.55f, .26f, copper, 4.2f), (.05f, .18f, brass, 3.4f), (.55f, .22f, copper.Times(.85f), 3.9f)]
        )
        {
            pipes.Add(Lathe(9, color, (radius, 0), (radius, height)).Smooth(45).Gloss(.6f), x, 0, 0);
            // Sleeves near the foot, just above the middle and under the top: .5, 2.31 and 4.0 on
            // the tallest pipe.
            foreach (var at in (float[])[.5f, height * .55f, height - .2f])
                pipes.Add(
                    Lathe(9, color.Times(1.2f), (radius * 1.3f, -.08f), (radius * 1.35f, 0), (radius * 1.3f, .08f)),
                    x,
                    at,
                    0
                );
        }
        var wheel = Lathe(10, Paints.Wax, (.30f, -.04f), (.34f, 0), (.30f, .04f), (.24f, 0)).Turn(90, 0, 0);
        // The spokes join after the wheel has been turned upright, so they are laid out directly
        // in x and y.
        wheel.Add(Cube(.54f, .06f, .05f, Paints.Wax, 0)).Add(Cube(.06f, .54f, .05f, Paints.Wax, 0));
        // The wheel, its axle and the spout all use x .05, the place of the middle pipe in the
        // list above; move them with it.
        pipes.Add(wheel, .05f, 1.5f, .42f).Add(Bar(new(.05f, 1.5f, 0), new(.05f, 1.5f, .42f), .05f, brass));
        return pipes.Add(
            Tube(7, brass, (new(.05f, 2.5f, .1f), .13f), (new(.05f, 2.6f, .55f), .13f), (new(.05f, 2.35f, .72f), .14f))
        );
    }
}
