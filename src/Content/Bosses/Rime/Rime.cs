/*
 * Builds the boss's body and the thermometer she holds out of simple shapes, and keeps the colours
 * that the ice around her shares. Body hands its figure to Build, which joins the gown to torso,
 * arms, mittens, stole, head and crown. A part is shaped round its own origin, in metres, then
 * turned and moved into place, and bound to the joint that carries it. That order matters: a cut
 * or a gradient made before a move counts in the part's own coordinates.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Bosses;

/// <summary>
/// Madam Rime, head of heating: her gown is a radiator that nobody has turned on since she took over. She does wear
/// mittens.
/// </summary>
[Content]
public static class Rime
{
    /// <summary>
    /// IceCast.Tone mixes from this colour to IceHigh by the lightness of the paint; a lightness of
    /// .5 lands .36 of the way, nearer to this end.
    /// </summary>
    internal static readonly Color IceLow = Color.Hex(0x5E9AD6);
    internal static readonly Color Ice = Color.Hex(0x9FD4F4);
    /// <summary>
    /// Besides the light end of that mix, this is the edge of a dissolving IceFigure and the colour
    /// of the scratches on the rink.
    /// </summary>
    internal static readonly Color IceHigh = Color.Hex(0xE6F8FF);
    /// <summary>
    /// IceCast lays this over what looks up: a level face gets (1 - .55) * 1.5 = .675 of it.
    /// </summary>
    internal static readonly Color Snow = Color.Hex(0xE8F1FA);
    internal static readonly Color Wool = Color.Hex(0xE2483A);
    private static readonly Color Bodice = Color.Hex(0x3A4C8C);
    private static readonly Color Skin = Color.Hex(0xD3E0F6);
    private static readonly Color Hair = Color.Hex(0xEAF2FF);
    private static readonly Color Lips = Color.Hex(0xC8455A);
    private static readonly Color Lids = Color.Hex(0x8C9BDC);

    /// <summary>
    /// An odd number, together with the half step in BuildGown, leaves a gap at the very front and
    /// sets a rib at the very back, where the pipe begins: 6.5 * 360 / 13 = 180 degrees.
    /// </summary>
    private const int Ribs = 13;
    /// <summary>
    /// The gown's joint, its belt and its upper edge follow this height. The lower points of the
    /// ribs and the place of the valve are plain numbers and have to be moved by hand.
    /// </summary>
    private const float Waist = 1.26f;

    /// <summary>
    /// Body reads the rig from here while the static members are being set, from top to bottom, so
    /// this has to stay above it.
    /// </summary>
    private static readonly Figure Figure = new()
    {
        Legs = 1.10f,
        Torso = .92f,
        Girth = 1.30f,
        Depth = .95f,
        Arms = 1.75f,
        Limbs = 1.14f,
        Head = 1.62f,
        Stoop = .04f,
    };

    /// <summary>The gown swings on the right leg's joint, which sits at her waist.</summary>
    public static Character Body { get; } = new("Rime", Figure.Rig.With(J.LegR, new(0, Waist, 0)), () => Build(Figure));

    /// <summary>The thermometer in her right hand. Its bulb glows, and the beam comes out of it.</summary>
    public static Model Thermometer { get; } =
        Modeller.Make(() => Figure.InHand(RimeThings.BuildThermometer()), Shading.Body);

    /// <summary>The place of the bulb on the tool's bone, in world units.</summary>
    internal static Vector3 BulbOnTool { get; } =
        WorldScale.ToObject(new Vector3(0, -.47f, .88f) * RimeThings.BulbHeight);

    private static Geometry Build(Figure figure)
    {
        // The gown is bound to its joint before anything is added to it, so that torso and arms do
        // not swing along.
        var body = BuildGown().On(J.LegR).Add(figure.BuildTorso(Bodice)).Add(figure.BuildArms(Ice));
        body.Add(BuildMittens(figure)).Add(BuildStole(figure));
        body.Add(figure.OnHead(BuildHead()));
        return body.Add(figure.OnHead(BuildCrown()));
    }

    private static Geometry BuildGown()
    {
        // A dark core closes the gaps between the ribs. It runs close to their middle line, .80
        // wide at height .62 where they are .80 out at .70, so that their outer halves stand free.
        var gown = Lathe(Ribs, Bodice.Times(.8f), (.98f, .12f), (.80f, .62f), (.40f, 1.10f), (.30f, Waist + .05f));
        for (var i = 0; i < Ribs; i++)
        {
            var rib = Tube(
                7,
                Ice,
                (new(0, Waist + .05f, .24f), .075f),
                (new(0, 1.10f, .42f), .125f),
                (new(0, .70f, .80f), .185f),
                (new(0, .26f, 1.04f), .215f),
                (new(0, .12f, 1.07f), .17f),
                (new(0, .05f, 1.05f), .06f)
            );
            // Each rib is drawn straight ahead along z, coloured by height from IceLow at the hem
            // to Snow at the waist, and only then turned to its place in the round.
            gown.Add(rib.Gradient(.05f, 1.2f, IceLow, Snow).Turn(0, (i + .5f) * 360f / Ribs, 0));
        }
        // The ribs end .24 + .075 = .315 from the middle, inside the belt's .36, which hides their
        // upper ends.
        gown.Add(Lathe(16, Paints.Iron, (.36f, Waist - .03f), (.40f, Waist), (.36f, Waist + .05f)).Smooth(40));
        gown.Add(BuildPipe());
        // 27.7 degrees is one whole step between ribs, so the valve sits in the gap between those
        // at 13.8 and 41.5. It is tipped before it is turned, and therefore leans the way it
        // faces.
        gown.Add(BuildValve().Turn(58, 0, 0).Turn(0, 27.7f, 0), .27f, 1.06f, .52f);
        return gown.Gloss(.6f);
    }

    /// <summary>Her train, a pipe that was never connected.</summary>
    private static Geometry BuildPipe()
    {
        // The first point lies inside the rib at the back, whose middle is 1.04 out at this
        // height, so the joint does not show.
        var pipe = Tube(
            7,
            Ice,
            (new(0, .24f, -1.0f), .10f),
            (new(.02f, .16f, -1.34f), .10f),
            (new(.12f, .12f, -1.62f), .10f),
            (new(.34f, .12f, -1.80f), .10f)
        );
        var flange = Lathe(8, Paints.Iron, (.17f, 0), (.17f, .07f)).Turn(90, 0, 0).Turn(0, 50, 0);
        return pipe.Add(flange, .36f, .14f, -1.81f);
    }

    /// <summary>The valve. It has been painted over in the position "off".</summary>
    private static Geometry BuildValve()
    {
        var valve = Lathe(7, Paints.Iron, (.05f, 0), (.05f, .16f));
        // The ring and the two crossing bars share the height .17, just above the stem's end at
        // .16, and so form one wheel.
        valve.Add(QueuePosts.BuildRing(.15f, .035f, Wool).Turn(90, 0, 0), 0, .17f, 0);
        for (var spoke = 0; spoke < 2; spoke++)
            valve.Add(Cube(.28f, .035f, .05f, Wool, 0).Turn(0, spoke * 90, 0), 0, .17f, 0);
        return valve;
    }

    private static Geometry BuildMittens(Figure figure)
    {
        var mittens = figure.BuildHands(Wool, 1.35f);
        foreach (var side in Side.Both)
        {
            // Pivots are in world units and shapes in metres, hence the division.
            var wrist = figure.Rig.Pivots[(int)side.Hand] / WorldScale.UnitsPerMetre;
            var cuff = Lathe(10, Snow, (.13f, -.06f), (.17f, -.02f), (.17f, .06f), (.12f, .10f)).Smooth(50);
            // The cuff is bound to the forearm, so it stays where it is when the hand bends.
            mittens.Add(cuff.Move(wrist + new Vector3(0, .03f, 0)).On(side.Forearm));
        }
        return mittens;
    }

    /// <summary>A stole of fur, or a snow drift that stayed.</summary>
    private static Geometry BuildStole(Figure figure)
    {
        const int Tufts = 13;
        var stole = new Geometry();
        for (var i = 0; i < Tufts; i++)
        {
            // The tufts stand in an oval, .42 to the sides and .30 to front and back, and the
            // front hangs .03 lower than the sides.
            var (sine, cosine) = MathF.SinCos((i + .5f) / Tufts * MathF.Tau);
            var size = .17f + .03f * Noise.Hash(i, 5);
            stole.Add(
                Ball(size, size * .85f, size, Snow.Times(.93f + .07f * (i % 2)), 1),
                sine * .42f,
                cosine * -.03f,
                cosine * .30f
            );
        }
        return stole.Move(0, figure.Neck - .07f, 0).On(J.Chest);
    }

    internal static Geometry BuildHead()
    {
        var head = Blob(.235f, .25f, .225f, Skin, .88f, 12, 8).Move(0, .22f, .02f);
        head.Add(Ball(.028f, .026f, .035f, Color.Hex(0xEBA3B8), 1), 0, .18f, .25f);
        head.Add(Ball(.042f, .018f, .02f, Lips, 1), 0, .095f, .236f);
        foreach (var side in Side.Both)
        {
            // One half is built for positive x and mirrored by the scale below. Nose and mouth lie
            // in the middle and are added once, outside the loop.
            var half = BuildEye().Turn(-4, 16, 0).Move(.105f, .25f, .212f);
            half.AddFine(Ball(.040f, .026f, .016f, Color.Hex(0xDDB4D4), 1), .165f, .145f, .185f);
            // Snowballs, pinned up.
            half.Add(Ball(.135f, Hair, 1).Flat(), .285f, .27f, -.03f);
            half.AddFine(Lathe(4, Ice, (.022f, 0), (0, .30f)).Glow(.2f).Turn(0, 0, -58), .33f, .30f, -.03f);
            head.Add(half.Scale(side.Sign, 1, 1));
        }
        // This leaves the opening for the face. The cut is made before the move, so on the head
        // its limits lie at y = .12 + .285 = .405 and z = .10 - .035 = .065.
        var back = Blob(.262f, .25f, .25f, Hair, .85f, 12, 7).Drop((middle, _) => middle.Z > .10f && middle.Y < .12f);
        head.Add(back.Move(0, .285f, -.035f));
        return head.Add(Ball(.175f, .15f, .17f, Hair, 1).Flat(), 0, .60f, -.08f);
    }

    /// <summary>An eye, half shut: there is a draught.</summary>
    private static Geometry BuildEye()
    {
        // Each layer has to reach further forward than the last, or it disappears: the white to
        // .035, the iris to .022 + .02 = .042, the pupil to .041 + .01 = .051.
        var eye = Ball(.070f, .066f, .035f, Snow);
        eye.Add(Ball(.044f, .050f, .02f, Color.Hex(0x3FC4FF)).Glow(.7f), -.006f, -.008f, .022f);
        eye.AddFine(Ball(.018f, .030f, .01f, Paints.Ink, 0), -.006f, -.008f, .041f);
        // The lid is a shell a little larger than the eyeball. Raising the limit of .022 cuts away
        // more of it and opens the eye.
        eye.Add(Ball(.078f, .070f, .046f, Lids).Drop((middle, _) => middle.Y < .022f).Turn(0, 0, -6));
        eye.Add(Lathe(3, Bodice, (.014f, 0), (0, .07f)).Turn(0, 0, -62), .062f, .018f, .012f);
        return eye.Add(
            Tube(
                4,
                Hair.Times(.78f),
                (new(-.055f, .110f, .01f), .008f),
                (new(.015f, .140f, .005f), .013f),
                (new(.085f, .115f, -.035f), .005f)
            )
        );
    }

    /// <summary>A crown of five icicles that grew the right way up.</summary>
    private static Geometry BuildCrown()
    {
        var crown = new Geometry();
        for (var i = -2; i <= 2; i++)
        {
            // The heights are .40 in the middle, then .315 and .23. Outer spikes also stand lower
            // and further back, and lean outwards by 20 degrees for each step.
            var height = .40f - MathF.Abs(i) * .085f;
            var spike = Lathe(5, Ice, (.035f, 0), (.065f, height * .3f), (0, height))
                .Gradient(0, height, IceLow, IceHigh);
            crown.Add(
                spike.Glow(.25f).Turn(14, 0, -i * 20),
                i * .095f,
                .475f - MathF.Abs(i) * .035f,
                .14f - MathF.Abs(i) * .03f
            );
        }
        return crown.Gloss(1);
    }
}
