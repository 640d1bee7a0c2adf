/*
 * Builds the geometry of a raft, its mooring, a fountain, a tonic stand and a vault door, with the
 * points where their separate pieces attach. A static property hands a private Build method to
 * Modeller.Make, and that method joins simple solids into one Geometry. A piece that moves is a
 * model of its own with its pivot at its origin, and a Place property says where that origin goes.
 * The Place values repeat numbers from the Build methods and nothing links the two, so change them
 * together.
 */
using Torvik.Content.Models;
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Floors;

/// <summary>The pieces of the machines that the Drains run on.</summary>
[Content]
public static class Waterworks
{
    /// <summary>
    /// Static initialisers run from top to bottom, so this stays above the models: BuildMug and
    /// BuildVaultLeaf read it.
    /// </summary>
    private static readonly Color Steel = Color.Hex(0x8E9DAE);

    /// <summary>
    /// Two front doors side by side, 2.4 metres square, afloat on hot-water bottles. To stand on at height 0.
    /// </summary>
    public static Model RaftDeck { get; } = Modeller.Make(BuildRaftDeck);

    /// <summary>
    /// A shower curtain as a sail. It hangs from its origin; place it at <see cref="SailPlace"/>, behind the rider.
    /// </summary>
    public static Model RaftSail { get; } = Modeller.Make(BuildRaftSail, Shading.Part);
    /// <summary>
    /// The height and depth of the yard that BuildRaftDeck lays across the mast.
    /// </summary>
    public static Vector3 SailPlace { get; } = WorldScale.ToObject(new(0, 2.45f, 1.05f));

    /// <summary>
    /// The sign of a raft. Green says vacant, red says engaged: half a turn about y, at <see cref="RaftSignPlace"/>.
    /// </summary>
    public static Model RaftSign { get; } = Modeller.Make(BuildRaftSign, Shading.Part);
    public static Vector3 RaftSignPlace { get; } = WorldScale.ToObject(new(1.0f, 1.05f, -1.0f));

    /// <summary>The place where a raft lands: a post with a bell.</summary>
    public static Model Mooring { get; } = Modeller.Make(BuildMooring);

    /// <summary>The bowl of a fountain, 2.8 metres across.</summary>
    public static Model FountainBowl { get; } = Modeller.Make(BuildFountainBowl);

    /// <summary>
    /// A cushion of foam that throws the player who steps on it. It grows up from its origin at
    /// <see cref="FoamPlace"/>.
    /// </summary>
    public static Model FountainCushion { get; } = Modeller.Make(BuildCushion, Shading.Part);

    /// <summary>The fountain's jet, 4 metres of foam at full size, from the same place.</summary>
    public static Model FountainJet { get; } = Modeller.Make(BuildJet, Shading.None);
    /// <summary>
    /// The height of the water's middle in BuildFountainBowl, so that growing foam comes out of the
    /// surface.
    /// </summary>
    public static Vector3 FoamPlace { get; } = WorldScale.ToObject(new(0, .3f, 0));

    /// <summary>The stand of a barrel of tonic, with a glass that shows how much is left.</summary>
    public static Model TonicStand { get; } = Modeller.Make(BuildTonicStand);

    /// <summary>
    /// The tonic in the glass. Full at its own height; shrinks towards its origin at <see cref="TonicLevelPlace"/>.
    /// </summary>
    public static Model TonicLevel { get; } = Modeller.Make(BuildTonicLevel, Shading.None);
    /// <summary>
    /// The top of the brass foot in BuildTonicStand. A full column of .9 reaches 1.4 from here,
    /// just under the cap at 1.42.
    /// </summary>
    public static Vector3 TonicLevelPlace { get; } = WorldScale.ToObject(new(.86f, .5f, .3f));

    /// <summary>A mug that tips forwards about x at <see cref="TonicMugPlace"/>.</summary>
    public static Model TonicMug { get; } = Modeller.Make(BuildMug, Shading.Part);
    /// <summary>
    /// The mug's origin is at its rim, so it hangs from here down to .32 and tips about the rim,
    /// not the bottom.
    /// </summary>
    public static Vector3 TonicMugPlace { get; } = WorldScale.ToObject(new(-.78f, .62f, .46f));

    /// <summary>The frame of the Vault's door, 5 metres wide, with five egg cups where others have a keyhole.</summary>
    public static Model VaultFrame { get; } = Modeller.Make(BuildVaultFrame, Shading.Building);

    /// <summary>
    /// The leaf of the Vault's door. Its hinge is at the origin; place it at <see cref="VaultLeafPlace"/>.
    /// </summary>
    public static Model VaultLeaf { get; } = Modeller.Make(BuildVaultLeaf, Shading.Part);
    /// <summary>
    /// The hinge line. BuildVaultLeaf moves its disc 1.62 along x, so -1.62 brings the middle back
    /// to x 0; 1.95 is the centre of the ring in BuildVaultFrame.
    /// </summary>
    public static Vector3 VaultLeafPlace { get; } = WorldScale.ToObject(new(-1.62f, 1.95f, .2f));

    /// <summary>
    /// The wheel and the bolts on the leaf, at <see cref="VaultWheelPlace"/>. The wheel turns about z, the bolts shrink
    /// to .86.
    /// </summary>
    public static Model VaultWheel { get; } = Modeller.Make(BuildVaultWheel, Shading.Part);
    public static Model VaultBolts { get; } = Modeller.Make(BuildVaultBolts, Shading.Part);
    /// <summary>
    /// Measured from the leaf's hinge, not from the frame: 1.62 along x is the middle of the disc.
    /// </summary>
    public static Vector3 VaultWheelPlace { get; } = WorldScale.ToObject(new(1.62f, 0, .2f));

    private static Geometry BuildRaftDeck()
    {
        var raft = new Geometry();
        foreach (var side in Side.Both)
        {
            var paint = side.Sign > 0 ? Color.Hex(0x4E7FA6) : Color.Hex(0xB5573F);
            // A door is .12 thick and goes in .06 below zero, which puts its top at height 0. It
            // is 1.14 wide and centred .6 from the middle, so a gap of .06 stays between the two.
            var door = Cube(1.14f, .12f, 2.4f, paint, .02f);
            foreach (var z in (float[])[-.62f, .5f])
                door.Add(Cube(.74f, .03f, .84f, paint.Times(.78f), 0), 0, .065f, z);
            // The sign is turned round so that both knobs sit beside the seam, at x .18 and -.18.
            door.Add(Ball(.08f, Paints.Gold, 0), side.Sign * -.42f, .12f, -.08f);
            door.Add(Cube(.36f, .03f, .1f, Paints.Gold.Times(.85f), 0), 0, .075f, -.08f);
            raft.Add(door, side.Sign * .6f, -.06f, 0);
            foreach (var z in (float[])[-.66f, .66f])
                raft.Add(Blob(.42f, .2f, .56f, Drains.Soap.Times(.92f), .6f, 10, 5), side.Sign * 1.02f, -.3f, z);
        }
        foreach (var z in (float[])[-1.05f, 1.05f])
            raft.Add(Plank(2.5f, .1f, .18f, 3), 0, .05f, z);
        raft.Add(Bar(new(0, 0, 1.05f), new(0, 2.6f, 1.05f), .06f, Drains.Brass));
        raft.Add(Bar(new(-1.05f, 2.45f, 1.05f), new(1.05f, 2.45f, 1.05f), .05f, Drains.Brass));
        return raft.Add(Bar(new(1, 0, -1), new(1, 1.05f, -1), .04f, Drains.Brass));
    }

    private static Geometry BuildRaftSail()
    {
        const int Folds = 12;
        const float Half = .98f;

        var sail = new Geometry();
        // Runs to Folds inclusive, since 12 folds have 13 edges. An edge adds three points from
        // top to bottom, and the faces below rely on that order: a point's index is edge * 3 +
        // row.
        for (var i = 0; i <= Folds; i++)
        {
            var x = (i / (float)Folds * 2 - 1) * Half;
            // The belly is 1 in the middle and about .23 at the sides. The middle row thus stands
            // out .39 at x 0 (.34 + .05), but only .13 at the sides. Even and odd edges lie .05 to
            // either side of the curve, which makes the pleats.
            var belly = 1 - x * x * .8f;
            foreach (var (y, bulge) in ((float, float)[])[(-.04f, -.02f), (-.9f, .34f), (-1.7f, .12f)])
                sail.Points.Add(new(x, y, bulge * belly + (i % 2 == 0 ? .05f : -.05f)));
        }
        for (var i = 0; i < Folds; i++)
        for (var row = 0; row < 2; row++)
        {
            // Fold 2, row 1 gives the points 7, 8, 11, 10: down its own edge, across to the next,
            // and up again.
            var here = i * 3 + row;
            var color = (i / 2 % 2 == 0 ? Drains.Soap : Drains.Foam).Times(i % 2 == 0 ? 1 : .86f);
            int[] points = [here, here + 1, here + 4, here + 3];
            sail.AddFace(color, points);
            // The same corners in reverse order face the other way, so the sail also shows from
            // behind. They go into a new array, and the front face's array keeps its order.
            sail.AddFace(color.Times(.8f), [.. points.Reverse()]);
        }
        return sail;
    }

    private static Geometry BuildRaftSign()
    {
        var sign = Cube(.5f, .28f, .05f, Paints.Paper, .01f);
        sign.Add(Cube(.42f, .2f, .02f, Color.Hex(0x4FA86A), 0), 0, 0, -.03f);
        return sign.Add(Cube(.42f, .2f, .02f, Paints.Wax, 0), 0, 0, .03f);
    }

    private static Geometry BuildMooring()
    {
        // Jitter comes before the rings and the brass are added, so only the wood is uneven. The
        // rings are .12 high and .12 apart, and so lie on one another without a gap.
        var post = Lathe(8, Paints.Wood, (.2f, 0), (.17f, 1.1f), (.22f, 1.14f), (.16f, 1.24f)).Jitter(.05f);
        foreach (var height in (float[])[.56f, .68f, .8f])
            post.Add(Lathe(8, Drains.Soap, (.2f, -.06f), (.25f, 0), (.2f, .06f)), 0, height, 0);
        post.Add(Bar(new(0, 1.2f, 0), new(0, 1.75f, 0), .04f, Drains.Brass))
            .Add(Bar(new(0, 1.75f, 0), new(.34f, 1.75f, 0), .035f, Drains.Brass));
        return post.Add(Lathe(8, Paints.Gold, (.17f, 0), (.12f, .1f), (.1f, .2f), (0, .24f)).Gloss(.6f), .3f, 1.46f, 0);
    }

    private static Geometry BuildFountainBowl()
    {
        const int Sides = 16;

        var bowl = Lathe(Sides, Drains.Enamel, (1.4f, 0), (1.4f, .3f), (1.3f, .38f), (1.12f, .38f), (1.06f, .22f));
        var tile = 0;
        // Colours go by a running count of faces. This runs while the bowl is alone, so the water
        // and the brass keep their own colours.
        bowl.Each(face =>
        {
            var isDark = tile++ % 2 == 0;
            Array.Fill(
                face.Colors,
                isDark ? Drains.Enamel.Times(.86f) : Drains.Soap.Mix(Drains.Enamel, .3f).Times(.9f)
            );
        });
        // Opens the bowl by removing faces that look up from below .3; the rim, at .38, stays. It
        // has to run before the water is added, which lies between .26 and .3, looks up too, and
        // would be removed as well.
        bowl.Drop((middle, normal) => normal.Y > .9f && middle.Y < .3f);
        bowl.Add(Lathe(Sides, Drains.Soap, (1.08f, .26f), (0, .3f)).Drop((_, normal) => normal.Y < 0).Glow(.5f));
        for (var i = 0; i < 4; i++)
        {
            // The half step puts the four at 45, 135, 225 and 315 degrees. Radius 1.24 is on the
            // flat rim, which runs from 1.12 to 1.3, and a foot at .34 sinks .04 into it.
            var (sine, cosine) = MathF.SinCos((i + .5f) * MathF.PI / 2);
            bowl.Add(
                Lathe(6, Drains.Brass, (.11f, 0), (.08f, .14f), (.14f, .2f), (0, .28f)),
                cosine * 1.24f,
                .34f,
                sine * 1.24f
            );
        }
        return bowl;
    }

    private static Geometry BuildCushion()
    {
        var cushion = Ball(.86f, .5f, .86f, Drains.Soap.Mix(Drains.Foam, .45f)).Glow(Drains.FoamGlow * .6f);
        for (var i = 0; i < 12; i++)
        {
            // Steps of 2.4 radians, about 137.5 degrees, do not line up, so the balls spread
            // evenly as they move out from .2 to .805. The farther out, the lower they sit, to
            // follow the dome.
            var (sine, cosine) = MathF.SinCos(i * 2.4f);
            var away = .2f + .055f * i;
            var size = .2f + .12f * Noise.Hash(i, 3);
            var color = Drains.Foam.Mix(Drains.Soap, Noise.Hash(i, 5) * .6f);
            cushion.Add(
                Ball(size, color).Glow(Drains.FoamGlow * .6f),
                cosine * away,
                .46f - away * away * .42f,
                sine * away
            );
        }
        // Comes last, to cut the balls as well as the dome. At FoamPlace and full size the cut is
        // at .2, under the water, which hides the open underside.
        return cushion.Drop((middle, _) => middle.Y < -.1f);
    }

    private static Geometry BuildJet()
    {
        var jet = Lathe(9, Drains.Foam, (.5f, 0), (.34f, .9f), (.32f, 2.6f), (.5f, 3.4f), (.3f, 3.8f), (0, 3.9f))
            .Gradient(0, 3.6f, Drains.Soap, Drains.Foam)
            .Jitter(.08f)
            .Glow(.35f);
        for (var i = 0; i < 14; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * 2.4f);
            // Balls 0 to 6 climb the column from .3 to 2.82. Balls 7 to 13 are bigger and make the
            // crown, between 3.35 and 3.71.
            var isTop = i > 6;
            var size = isTop ? .3f : .17f;
            var away = isTop ? .42f : .36f;
            var height = isTop ? 3.35f + .12f * (i % 4) : .3f + i * .42f;
            jet.Add(
                Ball(size, i % 3 == 0 ? Drains.Soap.Mix(Drains.Foam, .4f) : Drains.Foam, 0).Glow(.3f),
                cosine * away,
                height,
                sine * away
            );
        }
        return jet;
    }

    private static Geometry BuildTonicStand()
    {
        var stand = Lathe(8, Drains.Enamel, (.98f, 0), (.98f, .14f), (.88f, .2f)).Jitter(.06f);
        stand.Add(Lathe(8, Drains.Verdigris, (.92f, .2f), (.7f, .26f)));
        stand.Add(Bar(new(.86f, .2f, .3f), new(.86f, .5f, .3f), .09f, Drains.Brass, 6));
        stand.Add(Lathe(7, Drains.Brass, (.12f, 0), (.13f, .05f), (0, .12f)), .86f, 1.42f, .3f);
        foreach (var side in Side.Both)
            stand.Add(
                Bar(
                    new(.86f + side.Sign * .1f, .5f, .3f),
                    new(.86f + side.Sign * .1f, 1.44f, .3f),
                    .02f,
                    Drains.Brass,
                    4
                )
            );
        return stand.Add(Bar(new(-.78f, .2f, .4f), new(-.78f, .74f, .4f), .05f, Drains.Brass));
    }

    /// <summary>
    /// The foot is at y 0, so scaling y lowers only the top: at half scale the tonic is .45 high
    /// and still stands on its brass foot.
    /// </summary>
    private static Geometry BuildTonicLevel() => Lathe(7, Color.Hex(0x5FEFA6), (.075f, 0), (.075f, .9f)).Glow(.9f);

    private static Geometry BuildMug()
    {
        var mug = Lathe(8, Steel, (.13f, -.3f), (.15f, 0), (.12f, 0), (.1f, -.06f)).Gloss(.6f);
        return mug.Add(
            Tube(4, Steel, (new(.13f, -.05f, 0), .025f), (new(.26f, -.12f, 0), .025f), (new(.13f, -.24f, 0), .025f))
        );
    }

    private static Vector3 CupAt(int cup) => new((cup - 2) * .62f, 0, 1.5f + MathF.Abs(cup - 2) * -.12f);

    private static Geometry BuildVaultFrame()
    {
        const int Stones = 11;

        var frame = new Geometry();
        for (var i = 0; i < Stones; i++)
        {
            // Counts from straight up, in steps of 22 degrees from -110 to 110: stone 0 lands at x
            // -1.99, y 1.22, and stone 5 on top at y 4.07. Without the f the division would be
            // whole, and give 0 for all stones but the last.
            var angle = (i / (Stones - 1f) * 220 - 110) * MathF.PI / 180;
            var stone = Cube(1.02f, .62f, .9f, Paints.CutStone.Times(.68f + .12f * Noise.Hash(i, 2)), .05f);
            // Neighbours are .81 apart but 1.02 wide, so they overlap. Every second one is set
            // back by .012, or their faces would share a plane and flicker.
            frame.Add(
                stone.Turn(0, 0, -angle * 180 / MathF.PI),
                MathF.Sin(angle) * 2.12f,
                1.95f + MathF.Cos(angle) * 2.12f,
                -.1f - i % 2 * .012f
            );
        }
        // The outline ends where it began, which closes the ring all round. Its inner radius of
        // 1.72 leaves .04 free round the leaf, and its outer one of 1.86 covers the inner faces of
        // the stones at 1.81.
        frame.Add(
            Hoop(20, Drains.Brass, (1.72f, -.1f), (1.86f, -.1f), (1.86f, .42f), (1.72f, .42f), (1.72f, -.1f))
                .Turn(90, 0, 0)
                .Gloss(.6f),
            0,
            1.95f,
            0
        );
        frame.Add(Cube(4.4f, .2f, 1.1f, Paints.CutStone.Times(.7f), .04f), 0, .1f, .2f);
        // Behind the door it is warm and bright.
        frame.Add(Lathe(20, Paints.WindowLight, (1.72f, 0), (0, .01f)).Turn(90, 0, 0).Glow(.9f), 0, 1.95f, -.08f);
        frame.Add(Cube(3.1f, .26f, .5f, Paints.WoodLow, .04f), 0, .13f, 1.42f);
        // CupAt spaces the cups .62 apart, from x -1.24 to 1.24. Z is replaced with 1.42, the
        // middle of the bench, so they stand in a straight row; their outline begins at .26, the
        // bench's top.
        for (var cup = 0; cup < 5; cup++)
            frame.Add(
                Lathe(
                    8,
                    Drains.Enamel,
                    (.15f, .26f),
                    (.06f, .34f),
                    (.06f, .4f),
                    (.17f, .52f),
                    (.19f, .6f),
                    (.13f, .5f)
                ),
                CupAt(cup) with
                {
                    Z = 1.42f,
                }
            );
        return frame;
    }

    private static Geometry BuildVaultLeaf()
    {
        var leaf = Lathe(
                20,
                Steel,
                (1.6f, -.16f),
                (1.68f, -.1f),
                (1.68f, .06f),
                (1.5f, .16f),
                (1.36f, .16f),
                (1.3f, .1f),
                (0, .1f)
            )
            .Turn(90, 0, 0)
            .Gloss(.7f);
        // This outline is left open: the missing side lies against the leaf's raised rim at .16,
        // where nobody sees it.
        leaf.Add(
            Hoop(20, Drains.Brass, (1.46f, .16f), (1.46f, .2f), (1.38f, .2f), (1.38f, .16f)).Turn(90, 0, 0).Gloss(.6f)
        );
        // A hen, the only animal that the Office trusts with money.
        leaf.Add(
            Extrude(
                    .08f,
                    .015f,
                    Drains.Brass,
                    new(-.62f, .26f),
                    new(-.5f, -.06f),
                    new(-.2f, -.3f),
                    new(.2f, -.3f),
                    new(.42f, -.06f),
                    new(.44f, .2f),
                    new(.6f, .26f),
                    new(.46f, .36f),
                    new(.4f, .5f),
                    new(.24f, .48f),
                    new(.14f, .16f),
                    new(-.2f, .1f),
                    new(-.4f, .4f)
                )
                .Scale(.72f),
            0,
            .94f,
            .14f
        );
        // Moves all that has been added so far away from the hinge line. The hinges are added
        // afterwards, so they stay at x 0 and turn on the spot.
        leaf.Move(1.62f, 0, 0);
        foreach (var y in (float[])[-.7f, .7f])
            leaf.Add(Lathe(8, Paints.IronLow, (.13f, -.26f), (.13f, .26f)), 0, y, 0)
                .Add(Cube(.5f, .2f, .12f, Paints.IronLow, .02f), .24f, y, .1f);
        return leaf;
    }

    private static Geometry BuildVaultWheel()
    {
        var wheel = Hoop(12, Paints.Gold, (.46f, 0), (.54f, .04f), (.46f, .08f), (.42f, .04f), (.46f, 0))
            .Turn(90, 0, 0)
            .Gloss(.6f);
        for (var spoke = 0; spoke < 5; spoke++)
        {
            var turn = spoke * 72;
            var arm = Lathe(5, Paints.Gold, (.04f, 0), (.04f, .66f)).Add(Ball(.08f, Paints.Wax, 0), 0, .68f, 0);
            // The arm is turned about the hub first and then moved to z .04, the middle of the
            // hoop's thickness. Its knob at .68 stands clear of the hoop, which ends at .54.
            wheel.Add(arm.Turn(0, 0, turn), 0, 0, .04f);
        }
        return wheel.Add(Lathe(8, Drains.Brass, (.14f, -.1f), (.14f, .1f), (0, .14f)).Turn(90, 0, 0));
    }

    private static Geometry BuildVaultBolts()
    {
        var bolts = new Geometry();
        // At full size the tips reach 1.84, past the leaf's 1.68 and into the ring that begins at
        // 1.72. At .86 they end at 1.58, inside the leaf's edge, so they clear the ring when the
        // door swings.
        for (var i = 0; i < 8; i++)
            bolts.Add(Lathe(6, Paints.IronHigh, (.1f, 1.2f), (.1f, 1.84f)).Turn(0, 0, i * 45 + 22), 0, 0, -.04f);
        return bolts.Gloss(.6f);
    }
}
