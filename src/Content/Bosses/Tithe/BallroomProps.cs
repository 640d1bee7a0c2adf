using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Bosses;

/// <summary>Lord Tithe gives one ball a year. Guests leave a tenth of themselves at the door.</summary>
[Content]
public static class BallroomProps
{
    /// <summary>
    /// The height of the floor above the ground, in metres. What is painted on floors, such as shades and warnings,
    /// must lie higher.
    /// </summary>
    private const float FloorHeight = .034f;

    private static readonly Color Velvet = Color.Hex(0x7A2F5E);
    private static readonly Color Dark = Color.Hex(0x35243F);
    private static readonly Color Brass = Color.Hex(0xD9A441);

    /// <summary>A cool colour: he comes in plum, with wings of cream.</summary>
    private static readonly Color Parquet = Color.Hex(0x97A3AC);
    private static readonly Color ParquetLow = Color.Hex(0x6B7F92);

    /// <summary>The floor to dance on: a cake of ten pieces, one of which is his. 18 metres across.</summary>
    public static Model DanceFloor { get; } = Modeller.Make(BuildFloor, Shading.None);

    /// <summary>Frame and curtains of a double door; the leaves hang in it at <see cref="LeafPlace"/>.</summary>
    public static Model DoorFrame { get; } = Modeller.Make(BuildFrame, Shading.Building);

    /// <summary>
    /// One leaf of the door. It is the same on both sides: turned round, it is the other leaf. It turns about its outer
    /// edge.
    /// </summary>
    public static Model DoorLeaf { get; } = Modeller.Make(BuildLeaf, Shading.Part);

    /// <summary>
    /// The place of the right leaf, as players see it who stand in front of the door. In world units.
    /// </summary>
    public static Vector3 LeafPlace { get; } = WorldScale.ToObject(new(-.88f, 0, .02f));

    /// <summary>A wheel of coins that hangs from its origin: put a light two units below it.</summary>
    public static Model Chandelier { get; } = Modeller.Make(BuildChandelier, Shading.Part);

    public static Model Abacus { get; } = Modeller.Make(BuildAbacus);
    public static Model GiltChair { get; } = Modeller.Make(BuildChair);

    /// <summary>The change.</summary>
    public static Model Buttons { get; } = Modeller.Make(BuildButtons);

    private static Geometry BuildFloor()
    {
        const int Pieces = 10;
        const int Cuts = 4;
        float[] rings = [.9f, 2.5f, 4.1f, 5.7f, 7.3f];

        var floor = Disc(9.1f, .022f, Dark).Add(BuildEdge(7.45f, 8.15f, Velvet)).Add(BuildEdge(8.25f, 8.5f, Brass));
        for (var piece = 0; piece < Pieces; piece++)
        {
            var isHis = piece == Pieces / 2;
            for (var ring = 0; ring + 1 < rings.Length; ring++)
            for (var cut = 0; cut < Cuts; cut++)
            {
                var wood = (piece + ring) % 2 == 0 ? Parquet : ParquetLow;
                var color = (isHis ? Brass.Times(.74f) : wood).Times(
                    .92f + .16f * Noise.Hash(piece * 9 + cut, ring, 3)
                );
                var gap = cut == 0 ? .05f / rings[ring] : 0;
                var (from, to) = (piece + cut / (float)Cuts + gap, piece + (cut + 1) / (float)Cuts);
                AddTile(floor, rings[ring] + .05f, rings[ring + 1], from / Pieces, to / Pieces, color);
            }
        }
        return floor
            .Add(Disc(.86f, FloorHeight, Brass.Times(.8f)))
            .Add(Disc(.62f, FloorHeight + .002f, Dark))
            .Add(Disc(.26f, FloorHeight + .004f, Brass.Times(.8f)));
    }

    private static Geometry Disc(float radius, float height, Color color) =>
        Lathe(40, color, (radius, height), (0, height + .0005f));

    /// <summary>An edge in pieces small enough for lamps to be seen on it.</summary>
    private static Geometry BuildEdge(float from, float to, Color color)
    {
        const int Pieces = 40;

        var edge = new Geometry();
        for (var i = 0; i < Pieces; i++)
            AddTile(edge, from, to, i / (float)Pieces, (i + 1f) / Pieces, color.Times(i % 2 == 0 ? 1 : .92f));
        return edge;
    }

    /// <param name="start">Where the tile begins, as a part of the whole round, from the front to the left.</param>
    private static void AddTile(Geometry floor, float from, float to, float start, float end, Color color)
    {
        var first = floor.Points.Count;
        foreach (var (radius, turn) in ((float, float)[])[(from, start), (to, start), (to, end), (from, end)])
        {
            var (sine, cosine) = MathF.SinCos(turn * MathF.Tau);
            floor.Points.Add(new(sine * radius, FloorHeight, cosine * radius));
        }
        floor.AddFace(color, first, first + 1, first + 2, first + 3);
    }

    private static Geometry BuildFrame()
    {
        var frame = Cube(2.3f, 2.9f, .10f, Dark.Times(.5f), 0).Move(0, 1.5f, -.36f);
        foreach (var side in Side.Both)
        {
            var post = Cube(.30f, 2.9f, .42f, Velvet.Times(.8f), .05f).Move(0, 1.45f, 0);
            post.Add(Cube(.14f, 2.5f, .46f, Brass, .03f), 0, 1.45f, 0)
                .Add(Cube(.42f, .26f, .54f, Brass.Times(.9f), .05f), 0, .13f, 0)
                .Add(Cube(.42f, .20f, .54f, Brass, .05f), 0, 2.86f, 0);
            frame.Add(post, side.Sign * 1.08f, 0, 0);
            frame.Add(BuildCurtain().Scale(side.Sign, 1, 1), side.Sign * 1.42f, 0, .14f);
        }
        frame
            .Add(Cube(2.7f, .28f, .46f, Velvet, .05f), 0, 3.08f, 0)
            .Add(Cube(2.9f, .09f, .54f, Brass, .03f), 0, 3.26f, 0);
        var crest = Lathe(16, Brass, (.44f, -.07f), (.50f, 0), (.44f, .07f))
            .Add(Lathe(14, Dark, (.36f, -.08f), (.36f, .08f)));
        crest.Add(Lathe(10, Paints.LampLight, (.17f, -.10f), (.17f, .10f)).Glow(1));
        return frame.Add(crest.Turn(90, 0, 0), 0, 3.34f, .14f);
    }

    /// <summary>A curtain, gathered by a cord at the height of a hand.</summary>
    private static Geometry BuildCurtain()
    {
        var curtain = new Geometry();
        for (var fold = 0; fold < 4; fold++)
        {
            var cloth = Velvet.Times(fold % 2 == 0 ? 1.05f : .8f);
            curtain.Add(
                Tube(
                    6,
                    cloth,
                    (new(fold * .12f - .10f, 0, 0), .10f),
                    (new(fold * .07f + .02f, 1.15f, .03f), .065f),
                    (new(fold * .10f - .08f, 2.2f, 0), .09f),
                    (new(fold * .13f - .16f, 3.1f, 0), .10f)
                ),
                // The dark ones lie deeper, or both flicker.
                0,
                0,
                fold % 2 * -.02f
            );
        }
        return curtain.Add(Lathe(8, Brass, (.20f, -.05f), (.24f, 0), (.20f, .05f)).Scale(1, 1, .6f), .12f, 1.15f, .03f);
    }

    private static Geometry BuildLeaf()
    {
        var leaf = Cube(.86f, 2.72f, .09f, Velvet.Times(.9f), .02f).Move(.43f, 1.38f, 0);
        foreach (var (height, size) in ((float, float)[])[(.72f, 1.05f), (2.02f, 1.1f)])
            leaf.Add(Cube(.62f, size, .12f, Brass, .02f), .43f, height, 0)
                .Add(Cube(.52f, size - .10f, .13f, Velvet.Times(1.15f), .02f), .43f, height, 0);
        return leaf.Add(Ball(.06f, .06f, .15f, Brass, 0), .76f, 1.32f, 0);
    }

    private static Geometry BuildChandelier()
    {
        var chandelier = Carpentry.Bar(new(0, 0, 0), new(0, 3.4f, 0), .035f, Brass);
        foreach (var (radius, height, coins) in ((float, float, int)[])[(1.35f, .05f, 14), (.80f, .62f, 9)])
        {
            var wheel = Lathe(18, Brass, (radius - .05f, -.05f), (radius + .03f, 0), (radius - .05f, .05f));
            chandelier.Add(wheel.Drop((_, normal) => MathF.Abs(normal.Y) > .98f), 0, height, 0);
            for (var i = 0; i < coins; i++)
            {
                var (sine, cosine) = MathF.SinCos(i * MathF.Tau / coins);
                var coin = Lathe(9, Tithe.Coin, (.13f, -.015f), (.13f, .015f)).Glow(.85f).Turn(90, 0, 0);
                coin.Turn(0, i * 360f / coins, 0);
                chandelier.Add(coin, sine * radius, height - .22f - i % 2 * .10f, cosine * radius);
                if (i % 3 == 0)
                    chandelier.AddFine(
                        Carpentry.Bar(new(sine * radius, height, cosine * radius), new(0, 1.7f, 0), .014f, Brass, 4)
                    );
            }
        }
        return chandelier.Add(Lathe(8, Brass, (.001f, -.45f), (.13f, -.30f), (.05f, 0), (.15f, .6f), (.04f, .9f)));
    }

    private static Geometry BuildAbacus()
    {
        Color[] beads = [Brass, Velvet.Times(1.3f), Paints.Paper];

        var abacus = new Geometry();
        foreach (var side in Side.Both)
            abacus.Add(
                Cube(.20f, 2.3f, .30f, Paints.WoodLow, .04f).Add(Ball(.16f, Brass), 0, 1.25f, 0),
                side.Sign * 1.5f,
                1.15f,
                0
            );
        foreach (var height in (float[])[.28f, 2.1f])
            abacus.Add(Cube(3.1f, .16f, .22f, Paints.Wood, .03f), 0, height, 0);
        for (var rod = 0; rod < 4; rod++)
        {
            var height = .58f + rod * .40f;
            abacus.Add(Carpentry.Bar(new(-1.45f, height, 0), new(1.45f, height, 0), .025f, Brass));
            for (var i = 0; i < 8; i++)
            {
                var gap = i < 2 + rod * 5 % 4 + 1 ? -1.22f : .02f;
                var bead = Ball(.10f, .17f, .17f, beads[(rod + i / 5) % 3]).Gloss(.6f);
                abacus.Add(bead, gap + i * .17f, height, 0);
            }
        }
        return abacus;
    }

    private static Geometry BuildChair()
    {
        var chair = Blob(.34f, .10f, .32f, Velvet.Times(1.15f), .6f, 10, 5).Move(0, .62f, 0);
        chair.Add(Cube(.70f, .07f, .66f, Brass, .02f), 0, .54f, 0);
        foreach (var side in Side.Both)
        {
            foreach (var end in (float[])[-.27f, .27f])
                chair.Add(Lathe(6, Brass, (.03f, 0), (.05f, .3f), (.035f, .52f)), side.Sign * .28f, 0, end);
            chair.Add(
                Carpentry.Bar(new(side.Sign * .28f, .55f, -.28f), new(side.Sign * .32f, 1.35f, -.36f), .04f, Brass)
            );
        }
        var back = Lathe(14, Brass, (.34f, -.04f), (.38f, 0), (.34f, .04f))
            .Add(Lathe(12, Velvet, (.30f, -.05f), (.30f, .05f)));
        return chair.Add(back.Turn(84, 0, 0), 0, 1.22f, -.35f);
    }

    private static Geometry BuildButtons()
    {
        var heap = Lathe(9, Brass.Times(.6f), (.80f, 0), (.45f, .22f), (0, .36f)).Flat();
        for (var i = 0; i < 22; i += DetailScope.IsLow ? 2 : 1)
        {
            var (sine, cosine) = MathF.SinCos(i * 2.4f);
            var away = .10f + .042f * i;
            var button = Lathe(
                8,
                Brass.Times(.85f + .35f * Noise.Hash(i, 5)),
                (.10f, 0),
                (.12f, .02f),
                (.12f, .04f),
                (.08f, .05f)
            );
            button.AddFine(Cube(.03f, .02f, .08f, Dark, 0), 0, .05f, 0);
            button.Scale(1 + .5f * Noise.Hash(i, 8)).Turn(Noise.Hash(i, 2) * 50 - 10, i * 40, 0);
            heap.Add(button, sine * away, MathF.Max(.02f, .36f - away * .42f), cosine * away);
        }
        return heap.Gloss(.5f);
    }
}
