/*
 * Builds the walrus's models from code. Build joins trunk, flippers, feet, head, telephone and
 * tail on one Figure, and BuildOnCord makes the receiver and its cord for the same proportions, so
 * that Armed can merge the two into one skinned model. The icicle is a separate model without a
 * skeleton. Static members are filled from top to bottom, so colours and Figure must stay above
 * Body, and Body and Receiver above Armed.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Enemies;

/// <summary>A walrus who is calling about your windows. The telephone is his hat.</summary>
[Content]
public static class ColdCaller
{
    private static readonly Color Hide = Color.Hex(0x7E93B4);
    private static readonly Color Muzzle = Color.Hex(0xC9D3DF);
    private static readonly Color Ivory = Color.Hex(0xFFF3DC);
    private static readonly Color Red = Color.Hex(0xE2483A);
    private static readonly Color Waistcoat = Color.Hex(0x3F4A78);

    /// <summary>
    /// Body hands this to Build, while BuildOnCord reads it directly. Both need the same
    /// proportions, or the cord would miss the hat and the hand.
    /// </summary>
    private static readonly Figure Figure = new()
    {
        Legs = .30f,
        Torso = .98f,
        Girth = 1.55f,
        Depth = 1.1f,
        Arms = 1.55f,
        Limbs = 1.5f,
        Head = 1.22f,
        Stoop = .08f,
    };

    public static Character Body { get; } = new("ColdCaller", Figure, Build);

    /// <summary>The receiver in the right flipper. Its cord follows from the hat wherever it goes.</summary>
    public static Model Receiver { get; } = Modeller.Make(BuildOnCord, Shading.Body);

    /// <summary>The body with the receiver, of which he never lets go.</summary>
    public static Model Armed { get; } = SkinnedMeshCombiner.CombineMeshes(Body.Model, Receiver);

    /// <summary>An icicle that comes down when he raises his voice.</summary>
    public static Model Icicle { get; } = Modeller.Make(BuildIcicle, Shading.Part);

    private static Geometry Build(Figure figure)
    {
        var body = BuildTrunk(figure).Add(BuildFlippers(figure)).Add(figure.BuildFeet(BuildFoot));
        body.Add(figure.OnHead(BuildHead())).Add(figure.OnHead(BuildPhone()));
        return body.Add(BuildTail(figure));
    }

    /// <summary>All blubber, and a waistcoat that has given up on its buttons.</summary>
    private static Geometry BuildTrunk(Figure figure)
    {
        var trunk = Lathe(
                14,
                Hide,
                (.34f, .05f),
                (.56f, .14f),
                (.65f, .38f),
                (.63f, .66f),
                (.52f, .96f),
                (.38f, 1.18f),
                (.26f, 1.30f)
            )
            .Scale(1, 1, .92f)
            .Smooth(50);
        trunk.Gradient(.05f, 1.2f, Hide.Times(.82f), Hide.Times(1.06f));
        // Shares the trunk between two joints so that it bends instead of breaking: the chest's
        // part grows from 0 at Y .2 to 1 at Y .55, and is one half at .375.
        trunk.Between(J.Chest, J.Hips, point => (point.Y - .2f) / .35f);
        var vest = Lathe(14, Waistcoat, (.60f, .26f), (.675f, .40f), (.655f, .68f), (.545f, .97f), (.43f, 1.14f))
            .Scale(1, 1, .92f)
            .Drop((middle, _) => middle.Z > 0 && MathF.Abs(middle.X) < .17f)
            .Smooth(50);
        // Takes away the flat lids at the two ends of the lathe. The sides stay, since even the
        // steepest slope, at the top, has a normal of only about .56 in Y.
        vest.Drop((_, normal) => MathF.Abs(normal.Y) > .97f);
        trunk.Add(vest.On(J.Chest));
        // Collar and tie: he is at work.
        var tie = Extrude(
            .05f,
            .012f,
            Red,
            new(0, -.46f),
            new(.085f, -.36f),
            new(.04f, 0),
            new(-.04f, 0),
            new(-.085f, -.36f)
        );
        tie.Add(Cube(.12f, .10f, .07f, Red.Times(1.12f), .02f), 0, .01f, .01f);
        // Turned while the knot is still at the origin, so the knot stays put and the tip swings
        // about .13 forward, to Z .61. That clears the belly, which reaches about .58 there.
        return trunk.Add(tie.Turn(-17, 0, 0).Move(0, 1.06f, .475f).On(J.Chest));
    }

    private static Geometry BuildFlippers(Figure figure)
    {
        var flippers = figure.BuildArms(Hide);
        foreach (var side in Side.Both)
        {
            // The pivot is in world units and the geometry in metres, hence the division. One tool
            // pivot serves both hands: multiplying X by -Sign keeps it on one side and mirrors it
            // to the other.
            var fist = figure.Rig.Pivots[(int)J.Tool] / WorldScale.UnitsPerMetre;
            var paddle = Blob(.15f, .22f, .075f, Hide.Times(.9f), .8f, 9, 6);
            flippers.Add(paddle.Move(fist.X * -side.Sign, fist.Y + .02f, fist.Z).On(side.Hand));
        }
        return flippers;
    }

    private static Geometry BuildFoot(Side side) =>
        Blob(.17f, .07f, .25f, Hide.Times(.85f), .8f, 9, 5)
            .Turn(0, side.Sign * 24, 0)
            .Move(side.Sign * .08f, .075f, .20f);

    private static Geometry BuildHead()
    {
        var head = Blob(.29f, .27f, .27f, Hide.Times(1.06f), .9f, 12, 7).Move(0, .22f, .02f);
        foreach (var side in Side.Both)
        {
            head.Add(Blob(.155f, .125f, .14f, Muzzle, .9f, 10, 6), side.Sign * .115f, .12f, .26f);
            var tusk = Tube(
                6,
                Ivory,
                (new(side.Sign * .10f, .06f, .34f), .042f),
                (new(side.Sign * .13f, -.14f, .38f), .036f),
                (new(side.Sign * .12f, -.34f, .34f), .006f)
            );
            head.Add(tusk);
            // The whiskers fan out downwards: the first is level at Y .15, while the third runs
            // from .07 down to -.05.
            for (var i = 0; i < 3; i++)
                head.AddFine(
                    Carpentry.Bar(
                        new(side.Sign * .16f, .15f - i * .04f, .38f),
                        new(side.Sign * .36f, .15f - i * .10f, .40f),
                        .007f,
                        Paints.Ink,
                        3
                    )
                );
            head.Add(Ball(.052f, .056f, .03f, Color.Hex(0xFFE36B)).Glow(.55f), side.Sign * .115f, .315f, .255f);
            head.Add(Ball(.021f, .033f, .014f, Paints.Ink, 0), side.Sign * .108f, .31f, .283f);
            head.Add(
                Cube(.15f, .045f, .07f, Hide.Times(.62f), .015f).Turn(0, side.Sign * 14, side.Sign * 14),
                side.Sign * .125f,
                .385f,
                .235f
            );
        }
        head.Add(Ball(.065f, .05f, .05f, Paints.Ink.Times(1.6f)), 0, .215f, .365f);
        // Tilts everything on the head at once, tusks and whiskers included. The telephone is not
        // part of it and has its own tilt.
        return head.Turn(-8, 0, 0);
    }

    /// <summary>A telephone with a dial, and a fork where the receiver would lie.</summary>
    private static Geometry BuildPhone()
    {
        var phone = Cube(.40f, .17f, .32f, Red, .045f).Taper(-.09f, .09f, .74f).Gloss(.7f);
        phone.Add(Lathe(12, Ivory, (.105f, 0), (.105f, .03f)).Turn(62, 0, 0), 0, -.005f, .135f);
        // Six holes at steps of .9 radians cover about 258 degrees and leave the rest of the ring
        // open, as on a real dial. They are laid out flat and then given the dial's own turn and
        // place; starting at .031, just above its face at .03, they are not hidden in it.
        for (var i = 0; i < 6; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * .9f);
            phone.AddFine(
                Lathe(5, Paints.Ink, (.018f, .031f), (.018f, .036f)).Move(sine * .07f, 0, cosine * .07f).Turn(62, 0, 0),
                0,
                -.005f,
                .135f
            );
        }
        foreach (var side in Side.Both)
            phone.Add(Cube(.05f, .09f, .14f, Red.Times(.85f), .012f), side.Sign * .115f, .115f, -.01f);
        // The box is .17 high, so its underside comes to about .475, slightly below the crown at
        // .49, and no gap shows.
        return phone.Turn(-12, 0, 4).Move(0, .56f, 0);
    }

    private static Geometry BuildTail(Figure figure)
    {
        // The front end sits inside the trunk's back, and the flukes are set at Z -.84, where the
        // tail ends. All of it follows the hips.
        var tail = Blob(.20f, .13f, .26f, Hide.Times(.86f), .85f, 9, 5).Move(0, .17f, -.58f);
        foreach (var side in Side.Both)
            tail.Add(
                Blob(.17f, .05f, .11f, Hide.Times(.8f), .8f, 8, 4).Turn(0, side.Sign * 32, 0),
                side.Sign * .15f,
                .13f,
                -.84f
            );
        return tail.On(J.Hips);
    }

    /// <summary>
    /// Runs a coiled tube from the hat to the hand. The hat's end is worked out from the head size
    /// and neck height, the other end from the tool pivot, and the skin weights then let each end
    /// follow its own joint.
    /// </summary>
    private static Geometry BuildOnCord()
    {
        var receiver = Figure.InHand(BuildReceiver());
        var hand = Figure.Rig.Pivots[(int)J.Tool] / WorldScale.UnitsPerMetre;
        var hat = new Vector3(-.20f * Figure.Head, Figure.Neck + .52f * Figure.Head, .02f);
        const int Turns = 9;
        // Four points to a turn and one more to close the last: 37 points for 9 turns.
        var path = new (Vector3, float)[Turns * 4 + 1];
        for (var i = 0; i < path.Length; i++)
        {
            var part = i / (path.Length - 1f);
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / 4);
            // The coil's radius is 0 at both ends, so the cord really meets hat and hand, and full
            // from about .15 to .85 of the way. The offset has no Y, which the weights below
            // depend on.
            var coil = new Vector3(cosine, 0, sine) * (.035f * MathF.Min(1, 8 * part * (1 - part)));
            path[i] = (Vector3.Lerp(hat, hand, part) + coil, .011f);
        }
        var cord = Tube(3, Red.Times(.8f), path).Flat();
        // The head's share is 1 at the hat and 0 at the hand. Since the coil never shifts Y, it
        // falls evenly along the cord. The hat has to be higher than the hand, because the
        // difference is the divisor.
        return receiver.Add(cord.Between(J.Head, J.Tool, point => (point.Y - hand.Y) / (hat.Y - hand.Y)));
    }

    /// <summary>A receiver as long as a forearm, and heavier.</summary>
    private static Geometry BuildReceiver()
    {
        var receiver = Tube(
            7,
            Red,
            (new(0, -.26f, -.03f), .05f),
            (new(0, -.12f, .03f), .045f),
            (new(0, .16f, .03f), .045f),
            (new(0, .30f, -.03f), .05f)
        );
        // Turns of 70 and 110 lie equally far from 90, so the two cups lean towards each other, as
        // ear and mouth need.
        foreach (var (height, turn) in ((float, float)[])[(-.29f, 70), (.33f, 110)])
            receiver.Add(
                Lathe(10, Red, (.09f, -.05f), (.125f, .0f), (.125f, .05f), (.09f, .07f)).Turn(turn, 0, 0),
                0,
                height,
                -.05f
            );
        // The move comes after the scaling and is not enlarged by it. The cups end up centred at
        // about Y -.18 and .51, so the hand holds the receiver below its middle.
        return receiver.Gloss(.7f).Scale(1.12f).Move(0, .14f, 0);
    }

    private static Geometry BuildIcicle()
    {
        // The tip is at Y 0, so the model is placed by the point that strikes. Colour goes from
        // pale at the tip to almost the full blue at the top.
        var (low, high) = (Color.Hex(0x6FA9DC), Color.Hex(0xE4F8FF));
        var icicle = Lathe(6, high, (0, 0), (.14f, .45f), (.24f, .95f), (.20f, 1.12f), (0, 1.2f))
            .Paint((point, _, _) => high.Mix(low, point.Y / 1.3f));
        // Added after the painting, so the splinters keep one plain colour each. Their tips begin
        // at .30 and .42, which leaves the main point the lowest.
        icicle.Add(Lathe(5, high, (0, .30f), (.08f, .65f), (.12f, 1.0f), (0, 1.1f)), .20f, 0, .05f);
        return icicle
            .Add(Lathe(5, low, (0, .42f), (.07f, .75f), (.10f, 1.0f), (0, 1.1f)), -.17f, 0, -.08f)
            .Gloss(1)
            .Glow(.15f);
    }
}
