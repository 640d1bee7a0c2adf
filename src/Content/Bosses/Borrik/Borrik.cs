/*
 * Models Borrik in code: his body, the two queue posts, a post planted in the floor and the ticket
 * he ends up holding. Build assembles the body from pieces shaped in metres, each bound to one
 * joint or shared between two. Beside the models it keeps points of his soles and post rims, and
 * KnotFrom works out where a rope is tied, so that other code can find these places without
 * reading the meshes. The points are made by sending a bare ring through the same placing calls as
 * the real pieces, so they follow changes to the Figure.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Bosses;

/// <summary>
/// Grand Usher Borrik: a bull in the livery of a very good house. The ropes of the queue hook into his nose ring, and
/// two of their posts are all he needs to keep order.
/// </summary>
[Content]
public static class Borrik
{
    internal static readonly Color Livery = Color.Hex(0xE9A22E);
    internal static readonly Color Velvet = Color.Hex(0xA8283E);
    internal static readonly Color Plum = Color.Hex(0x4A2A44);
    internal static readonly Color Ember = Color.Hex(0xFF8A2A);
    private static readonly Color Hide = Color.Hex(0x5A4A5A);
    private static readonly Color Muzzle = Color.Hex(0xC49A94);
    private static readonly Color Horn = Color.Hex(0xF0DDBC);
    private static readonly Color Glove = Color.Hex(0xFFF4E2);

    /// <summary>
    /// Points in one ring. The soles are cut apart by this count, so Rim has to yield exactly that
    /// many.
    /// </summary>
    private const int RimPoints = 8;

    /// <summary>
    /// Has to stay above the fields and properties that use it, since static initialisers run from
    /// top to bottom.
    /// </summary>
    private static readonly Figure Figure = new()
    {
        Legs = .74f,
        Torso = 1.16f,
        Girth = 2.3f,
        Depth = 1,
        Arms = 2.2f,
        Limbs = 2,
        Head = 1.75f,
        Stoop = .36f,
    };

    public static Character Body { get; } = new("Borrik", Figure, Build);

    /// <summary>The post in his right fist, its foot foremost. The part that glows on it is hot.</summary>
    public static Model PostRight { get; } = Modeller.Make(() => Figure.InHand(QueuePosts.BuildPost()), Shading.Body);

    /// <summary>
    /// A model of its own, apart from the body, because the left hand doesn't hold its post all the
    /// time; PostAside is the same post standing in the floor.
    /// </summary>
    public static Model PostLeft { get; } =
        Modeller.Make(() => Figure.InLeftHand(QueuePosts.BuildPost()), Shading.Body);

    /// <summary>The post for his left hand, planted in the floor while he needs that hand.</summary>
    public static Model PostAside { get; } =
        Modeller.Make(
            () =>
                QueuePosts
                    .BuildPost()
                    .Turn(180, 0, 0)
                    .Move(0, QueuePosts.Reach, 0)
                    .Turn(0, 0, 12)
                    .Move(1.26f, 0, .32f)
                    .On(J.Root),
            Shading.Body
        );

    /// <summary>
    /// The ticket that he holds in his right hand at the end: he has drawn a number like everybody else.
    /// </summary>
    public static Model OwnTicket { get; } =
        Modeller.Make(
            () => Figure.InHand(QueueNumbers.BuildTicket("013").Turn(-70, 0, 0).Move(0, .30f, 0)),
            Shading.None
        );

    /// <summary>
    /// BuildFeet places one ring for each foot, 16 points in all: the first eight belong to the
    /// right foot and the last eight to the left. The radius of .29 keeps just inside the hoof's
    /// .30, so the two should change together.
    /// </summary>
    private static readonly Vector3[] SoleRight = [.. Figure.BuildFeet(_ => Rim(.29f, 0)).Points.Take(RimPoints)];
    private static readonly Vector3[] SoleLeft = [.. Figure.BuildFeet(_ => Rim(.29f, 0)).Points.TakeLast(RimPoints)];
    /// <summary>
    /// The ring is put .05 short of the post's Reach and then goes through the same grip as the
    /// post, so it ends up where the rim is in his fist.
    /// </summary>
    private static readonly Vector3[] RimRight = [.. Figure.InHand(Rim(.42f, QueuePosts.Reach - .05f)).Points];
    private static readonly Vector3[] RimLeft = [.. Figure.InLeftHand(Rim(.42f, QueuePosts.Reach - .05f)).Points];

    /// <summary>The points of his foot that touch the floor, in metres on the standing body.</summary>
    internal static ReadOnlySpan<Vector3> Sole(Side side) => side.Sign < 0 ? SoleRight : SoleLeft;

    /// <summary>The same for the rim of the post in that hand.</summary>
    internal static ReadOnlySpan<Vector3> PostRim(Side side) => side.Sign < 0 ? RimRight : RimLeft;

    /// <summary>Where the rope is tied to the post in that hand, seen from the hand's joint.</summary>
    internal static Vector3 KnotFrom(J joint)
    {
        // In the fist a post leans forwards; its head is behind the elbow.
        var head = new Vector3(0, -.47f, .88f) * QueuePosts.HeadHeight;
        // The same joint serves for either hand, because the sum below leaves out the sideways
        // distance and counts height and depth alone.
        var fist = Figure.Rig.Pivots[(int)J.Tool];
        var pivot = Figure.Rig.Pivots[(int)joint];
        // The head's offset is in metres and the pivots in world units, so their difference is
        // divided first and the sum converted back as a whole. Asked from J.Tool itself, the
        // difference is zero and the head's offset remains.
        return WorldScale.ToObject(
            head + new Vector3(0, fist.Y - pivot.Y, fist.Z - pivot.Z) / WorldScale.UnitsPerMetre
        );
    }

    /// <summary>
    /// A ring of bare points without faces: it serves for measuring and draws nothing. Point 0 lies
    /// straight ahead at (0, height, radius), and the next ones follow at steps of 45 degrees, so
    /// point 2 is at (radius, height, 0).
    /// </summary>
    private static Geometry Rim(float radius, float height)
    {
        var rim = new Geometry();
        for (var i = 0; i < RimPoints; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / RimPoints);
            rim.Points.Add(new(sine * radius, height, cosine * radius));
        }
        return rim;
    }

    /// <summary>
    /// The pieces come back already bound to their joints. The chin goes to the jaw instead of the
    /// head, so that he can open his mouth.
    /// </summary>
    private static Geometry Build(Figure figure)
    {
        var body = BuildTrunk(figure).Add(BuildTails(figure));
        body.Add(figure.BuildLegs(Plum)).Add(figure.BuildFeet(BuildHoof));
        body.Add(figure.BuildArms(Livery)).Add(figure.BuildCuffs(Plum)).Add(figure.BuildHands(Glove, 1.12f));
        body.Add(BuildEpaulettes(figure));
        return body.Add(figure.OnHead(BuildHead())).Add(figure.OnHead(BuildChin(), J.Jaw));
    }

    /// <summary>All chest, and a belly that has been sat upon for years.</summary>
    private static Geometry BuildTrunk(Figure figure)
    {
        (float, float)[] profile =
        [
            (.38f, .48f),
            (.66f, .58f),
            (.80f, .84f),
            (.90f, 1.20f),
            (.92f, 1.54f),
            (.72f, 1.88f),
            (.34f, 2.06f),
        ];
        // The profile gives pairs of radius and height, widest with .92 at 1.54. Flattened to .86,
        // the chest is about .79 deep from the axis there; the braid, belt and seam are placed by
        // hand against this surface and have to follow if it changes.
        var trunk = Lathe(16, Livery, profile).Scale(1, 1, .86f).Smooth(50);
        trunk.Gradient(.5f, 1.9f, Livery.Times(.80f), Livery.Times(1.06f));
        // Shares each point between chest and hips by height: 0 at .62, a half at .82 and 1 at
        // 1.02. The belly bends softly, and the lowest bar of the braid, at 1.02, sits where the
        // chest has full hold.
        trunk.Between(J.Chest, J.Hips, point => (point.Y - .62f) / .4f);
        // The waistcoat is the trunk's own profile again, cut down to a strip: faces at the back,
        // more than .30 from the middle, or pointing almost straight up or down are dropped.
        // Scaled slightly larger (.885 deep against .86), it lies over the livery without
        // flickering through it.
        var front = Lathe(16, Plum, profile)
            .Drop((middle, normal) => middle.Z < 0 || MathF.Abs(middle.X) > .30f || MathF.Abs(normal.Y) > .9f)
            .Scale(1.02f, 1, .885f)
            .Smooth(50);
        // Needs the same sharing as the trunk, or the two layers would come apart when he bends.
        trunk.Add(front.Between(J.Chest, J.Hips, point => (point.Y - .62f) / .4f));
        return trunk.Add(BuildBraid().On(J.Chest)).Add(BuildBack());
    }

    /// <summary>The tailor knew which side would be seen by those who had been served.</summary>
    private static Geometry BuildBack()
    {
        const float Belt = 1.02f;
        // Half the belt's arc, in radians: about 52 degrees to each side of the spine.
        const float Half = .9f;

        var back = Lathe(12, Plum, (.46f, 1.90f), (.50f, 1.98f), (.40f, 2.08f)).Scale(1, 1, .86f).Smooth(40);
        // The seam runs about .01 to .02 behind the trunk. At height 1.20, for example, the cloth
        // is at .90 * .86 = .774 and the seam at .785.
        back.AddFine(
            Tube(
                4,
                Livery.Times(.7f),
                (new(0, 1.90f, -.60f), .018f),
                (new(0, 1.54f, -.80f), .022f),
                (new(0, 1.20f, -.785f), .022f),
                (new(0, .86f, -.70f), .018f)
            )
        );
        var belt = new (Vector3, float)[5];
        for (var i = 0; i < belt.Length; i++)
        {
            // i / 2f - 1 goes from -1 to 1 in steps of a half. The middle point is (0, 1.02,
            // -.75), and the ends come to about .68 to either side and -.47 in depth.
            var (sine, cosine) = MathF.SinCos((i / 2f - 1) * Half);
            belt[i] = (new(sine * .87f, Belt, cosine * -.75f), .055f);
        }
        back.Add(Tube(4, Plum, belt));
        // The first and last points of the belt get a button each, so they hide its open ends.
        foreach (var (place, _) in (ReadOnlySpan<(Vector3, float)>)[belt[0], belt[^1]])
            back.Add(Ball(.075f, Paints.Gold, 1), place);
        return back.On(J.Chest);
    }

    /// <summary>Four bars of gold across the chest, each between two buttons.</summary>
    private static Geometry BuildBraid()
    {
        var braid = new Geometry();
        for (var i = 0; i < 4; i++)
        {
            var height = 1.02f + i * .20f;
            // The two lower bars stay at .80; the third and fourth draw back to .765 and .73. The
            // widths grow by .025 a bar, from .25 to .325.
            var depth = .80f - MathF.Max(0, i - 1) * .035f;
            var width = .25f + i * .025f;
            braid.AddFine(
                Tube(
                    4,
                    Paints.Gold,
                    (new(-width, height + .05f, depth - .07f), .03f),
                    (new(0, height, depth), .034f),
                    (new(width, height + .05f, depth - .07f), .03f)
                )
            );
            // The buttons use the bar's own width and height and sit .01 further forward than its
            // ends, so they cover them.
            foreach (var side in Side.Both)
                braid.Add(Ball(.07f, .07f, .045f, Paints.Gold, 1), side.Sign * width, height + .05f, depth - .06f);
        }
        return braid;
    }

    /// <summary>The tails of his coat. They swing behind him when he turns.</summary>
    private static Geometry BuildTails(Figure figure)
    {
        var tails = new Geometry();
        foreach (var side in Side.Both)
        {
            var panel = Extrude(
                .07f,
                .02f,
                Livery.Times(.9f),
                new(-.30f, -.72f),
                new(.30f, -.72f),
                new(.34f, .12f),
                new(-.34f, .12f)
            );
            panel.Add(Cube(.52f, .06f, .09f, Plum, 0), 0, -.64f, 0);
            // 180 turns the panel to face backwards, and the 24 degrees, mirrored by the side,
            // splay the two apart.
            tails.Add(panel.Turn(14, 180 - side.Sign * 24, 0), side.Sign * .33f, figure.Legs + .16f, -.62f);
        }
        var tail = Tube(
            5,
            Hide,
            (new(0, .86f, -.72f), .05f),
            (new(.04f, .78f, -.98f), .04f),
            (new(.16f, .52f, -1.12f), .032f),
            (new(.30f, .36f, -1.10f), .03f)
        );
        tail.Add(Ball(.10f, .13f, .10f, Hide.Times(.6f), 1), .33f, .28f, -1.09f);
        // The coat tails are bound to their joint before the bull's own tail is added. That one is
        // bound to the hips, so the two can swing apart; added first, it would be bound along with
        // the cloth.
        return tails.On(J.Pack).Add(tail.On(J.Hips));
    }

    /// <summary>
    /// Both hooves are alike, so the side isn't used. Height 0 is the sole, as in the rings for
    /// Sole.
    /// </summary>
    private static Geometry BuildHoof(Side side)
    {
        var hoof = Lathe(9, Paints.Ink.Times(1.5f), (.30f, 0), (.29f, .06f), (.235f, .22f)).Smooth(30);
        hoof.Add(Lathe(9, Glove, (.25f, .20f), (.27f, .24f), (.26f, .34f), (.22f, .38f)).Smooth(30));
        return hoof.Add(Cube(.04f, .16f, .10f, Paints.Ink, 0), 0, .08f, .26f);
    }

    private static Geometry BuildEpaulettes(Figure figure)
    {
        var epaulettes = new Geometry();
        // The left shoulder's pivot stands for both: its X is mirrored by the side's sign below.
        var shoulder = figure.Rig.Pivots[(int)J.ArmL] / WorldScale.UnitsPerMetre;
        foreach (var side in Side.Both)
        {
            var pad = Blob(.30f, .10f, .28f, Paints.Gold, .75f, 10, 5);
            for (var i = 0; i < 9; i++)
            {
                // The angle in radians and the turn of 24 degrees below are the same step in two
                // units, as .42 is about 24 degrees. Changed singly, the tassels would no longer
                // face outwards from the pad. Nine of them span about 96 degrees to either side of
                // the outermost one, at i = 4.
                var (sine, cosine) = MathF.SinCos((i - 4) * .42f);
                pad.Add(
                    Cube(.075f, .20f, .06f, Paints.Gold.Times(i % 2 == 0 ? .86f : 1), 0).Turn(0, (i - 4) * 24, 0),
                    side.Sign * cosine * .28f,
                    -.10f,
                    sine * .26f
                );
            }
            // Shared evenly over the whole pad instead of by height, so it stays stiff and goes
            // along with a raised arm only in part.
            epaulettes.Add(
                pad.Turn(0, 0, side.Sign * -24)
                    .Move(side.Sign * (shoulder.X + .02f), shoulder.Y + .17f, 0)
                    .Between(side.Arm, J.Chest, _ => .45f)
            );
        }
        return epaulettes;
    }

    private static Geometry BuildHead()
    {
        var head = Blob(.25f, .23f, .24f, Hide, .85f, 12, 8).Move(0, .22f, 0);
        head.Gradient(0, .45f, Hide.Times(.85f), Hide.Times(1.12f));
        head.Add(Blob(.205f, .135f, .17f, Muzzle, .82f, 12, 7).Move(0, .115f, .245f));
        head.Add(QueuePosts.BuildRing(.085f, .018f, Paints.Gold).Turn(-12, 0, 0), 0, .035f, .425f);
        // The half is modelled for positive X and mirrored by a scale of -1 for the other side. It
        // is built afresh each time, since scaling changes the piece itself.
        foreach (var side in Side.Both)
            head.Add(BuildHalfHead().Scale(side.Sign, 1, 1));
        // The turn and the shift of -.03 set the cap askew on purpose-built numbers of its own; it
        // is tilted about its rim before it is lifted on to the head.
        return head.Add(BuildCap().Turn(-6, 0, -9).Move(-.03f, .425f, -.03f));
    }

    private static Geometry BuildHalfHead()
    {
        var half = Ball(.045f, .032f, .02f, Ember, 0).Glow(.8f).Turn(0, 20, 20).Move(.085f, .145f, .405f);
        half.Add(Ball(.060f, .058f, .03f, Color.Hex(0xFFD25A)).Glow(.6f), .115f, .29f, .215f);
        // The pupil is centred .029 in front of the eye and .01 nearer the nose. The lid below
        // comes down over the top of both.
        half.Add(Ball(.024f, .036f, .015f, Paints.Ink, 0), .105f, .285f, .244f);
        // Lids and brows that have seen everybody before.
        half.Add(Cube(.16f, .055f, .08f, Hide.Times(.66f), .02f).Turn(0, 16, 12), .12f, .348f, .205f);
        half.Add(Blob(.145f, .05f, .055f, Hide.Times(.9f), .8f, 8, 5).Turn(0, 20, -22), .335f, .235f, -.02f);
        var horn = Tube(
            8,
            Horn,
            (new(.15f, .37f, -.02f), .075f),
            (new(.30f, .41f, -.03f), .072f),
            (new(.43f, .50f, 0), .056f),
            (new(.475f, .64f, .05f), .034f),
            (new(.44f, .76f, .10f), .006f)
        );
        // Darkens the horn towards its root: a factor of .72 up to X = .12, .86 at .22 and full
        // colour from .32 on. The clamp keeps the tip from growing brighter than its paint.
        horn.Paint((point, _, color) => color.Times(.72f + .28f * Math.Clamp((point.X - .12f) / .2f, 0, 1)));
        // A ring round the horn near its tip, a little thicker than the horn there. It goes to the
        // half and not to the horn, so the paint above doesn't reach it.
        half.Add(Tube(8, Paints.Gold, (new(.465f, .60f, .035f), .048f), (new(.475f, .65f, .055f), .042f)));
        return half.Add(horn);
    }

    /// <summary>A cap two sizes too small: it was made when he began.</summary>
    private static Geometry BuildCap()
    {
        var cap = Lathe(12, Velvet, (.165f, 0), (.172f, .03f), (.172f, .12f), (.15f, .145f)).Smooth(30);
        // The gold band has to stay wider than the velvet, .178 and more against at most .172, to
        // be seen.
        cap.Add(Lathe(12, Paints.Gold, (.178f, 0), (.182f, .015f), (.178f, .035f)));
        return cap.Add(Ball(.032f, Paints.Gold, 0), 0, .155f, 0)
            .Add(Cube(.09f, .06f, .02f, Paints.Gold, .005f), 0, .08f, .17f);
    }

    /// <summary>
    /// Made about the head's origin, so that it closes against the muzzle although it hangs from
    /// the jaw.
    /// </summary>
    private static Geometry BuildChin() =>
        Blob(.165f, .065f, .145f, Muzzle.Times(.88f), .8f, 10, 5)
            .Move(0, .005f, .235f)
            .Add(Cube(.20f, .03f, .10f, Color.Hex(0x5A2330), 0), 0, .052f, .28f);
}
