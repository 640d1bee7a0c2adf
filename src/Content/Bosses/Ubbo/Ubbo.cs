/*
 * Models the king in code: his proportions, his rig, his body and two separate hands. Figure gives
 * the measures, MakeRig adapts its joints, and Body pairs that rig with Build, which gathers the
 * parts. Each part is shaped round its own origin, then moved into place and bound to a joint with
 * On, so the order of turns, scales and moves decides where it ends up. The hands stay out of
 * Build, as models of their own, so that they can be hidden while the body remains.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Bosses;

/// <summary>
/// King Ubbo, the previous owner: put to rest in his own bed linen, his pillow tied on behind. He walks in his sleep.
/// Nobody has told his hands that he sleeps.
/// </summary>
[Content]
public static class Ubbo
{
    /// <summary>How much larger than <see cref="UbboHand"/> the hands on his body are.</summary>
    public const float HandSize = 1.3f;

    internal static readonly Color Linen = Color.Hex(0xDCCDAF);
    internal static readonly Color Quilt = Color.Hex(0x2F5FB0);
    internal static readonly Color Night = Color.Hex(0x24407E);
    private static readonly Color Skin = Color.Hex(0xA58BA6);
    private static readonly Color Beard = Color.Hex(0xE2DAE8);

    /// <summary>
    /// Must stay above Rig, and Rig above Body: static initialisers run from top to bottom, and
    /// each of these reads the one before. OnHead also uses Head and Stoop, so a change here moves
    /// the pivots of lids and crown as well.
    /// </summary>
    private static readonly Figure Figure = new()
    {
        Legs = .60f,
        Torso = 1.12f,
        Girth = 2.0f,
        Depth = 1.1f,
        Arms = 1.9f,
        Limbs = 1.75f,
        Head = 1.72f,
        Stoop = .26f,
    };

    /// <summary>The eyelids are the jaw: 62 degrees shut them. The crown is the pack, and slips.</summary>
    public static Rig Rig { get; } = MakeRig();

    public static Character Body { get; } = new("Ubbo", Rig, Build);

    /// <summary>His hands, drawn on the body's joints. Hide them while they are at work elsewhere.</summary>
    public static Model RightHand { get; } = Modeller.Make(() => BuildHand(Side.Right), Shading.Body);
    public static Model LeftHand { get; } = Modeller.Make(() => BuildHand(Side.Left), Shading.Body);

    /// <summary>
    /// Hangs the pack on the head, so that the crown follows each nod, and sets two pivots. The one
    /// for the crown lies towards its back rim, where it tips when it slips; the one for the lids
    /// lies at the height of the eyes.
    /// </summary>
    private static Rig MakeRig()
    {
        var rig = Figure.Rig;
        rig.Parents[(int)J.Pack] = J.Head;
        rig.Pivots[(int)J.Pack] = OnHead(0, .46f, -.24f) * rig.Scale;
        rig.Pivots[(int)J.Jaw] = OnHead(0, .27f, .185f) * rig.Scale;
        return rig;
    }

    /// <summary>
    /// Turns a point in the head's own measures into one on the body, before the rig's scale. For
    /// the lids, z is .185 * 1.72 + .26 + .02, about .598.
    /// </summary>
    private static Vector3 OnHead(float x, float y, float z) =>
        new Vector3(x, y, z) * Figure.Head + new Vector3(0, Figure.Neck, Figure.Stoop + .02f);

    /// <summary>
    /// Add changes the geometry it is called on and returns it, which is why the middle lines can
    /// drop their result. Lids and crown are bound to Jaw and Pack instead of the head, so that
    /// they can move by themselves.
    /// </summary>
    private static Geometry Build()
    {
        var body = BuildTrunk().Add(Figure.BuildArms(Linen.Times(.94f))).Add(BuildSleeves()).Add(BuildMantle());
        body.Add(Figure.BuildLegs(Linen.Times(.9f))).Add(Figure.BuildFeet(_ => BuildSlipper()));
        body.Add(Figure.OnHead(BuildHead())).Add(Figure.OnHead(BuildLids(), J.Jaw));
        return body.Add(Figure.OnHead(BuildCrown(), J.Pack));
    }

    /// <summary>Bands of linen, each a little crooked: he was in no hurry, and neither were they.</summary>
    private static Geometry BuildTrunk()
    {
        (float Radius, float Height)[] shape =
        [
            (.50f, .42f),
            (.66f, .56f),
            (.76f, .74f),
            (.79f, .93f),
            (.76f, 1.12f),
            (.69f, 1.31f),
            (.60f, 1.49f),
            (.46f, 1.66f),
        ];
        // A darker core at .95 of the radius. The bands' edges tuck in to .96, just outside it, so
        // a gap between crooked bands shows shadow and not a hole.
        var trunk = Lathe(12, Linen.Times(.62f), [.. shape.Select(ring => (ring.Radius * .95f, ring.Height))]);
        for (var i = 0; i + 1 < shape.Length; i++)
        {
            var (below, above) = (shape[i], shape[i + 1]);
            // Eight rings give seven bands. Each starts .03 below its lower ring and so overlaps
            // the band beneath: the first spans .39 to .56, the second .53 to .74. The shades
            // repeat after three. Faces that look almost straight up or down are dropped.
            var band = Lathe(
                    14,
                    Linen.Times(1.04f - .09f * (i % 3)),
                    (below.Radius * .96f, below.Height - .03f),
                    (below.Radius * 1.02f, below.Height),
                    (above.Radius * 1.02f, above.Height - .035f),
                    (above.Radius * .96f, above.Height)
                )
                .Drop((_, normal) => MathF.Abs(normal.Y) > .97f)
                .Smooth(38);
            var tilt = i % 2 == 0 ? 5 : -4;
            // Brought down to the origin first, so that the band tilts about its own lower ring.
            // Turned where it stands, the top band at 1.49 would slide about .13 sideways.
            trunk.Add(band.Move(0, -below.Height, 0).Turn(tilt * .6f, 0, tilt).Move(0, below.Height, 0));
        }
        // The trunk is bound to the chest before the loose end joins it, so the end keeps its own
        // joint, the hips.
        trunk.Scale(1, 1, .94f).On(J.Chest);
        return trunk.Add(BuildLooseEnd().On(J.Hips));
    }

    /// <summary>A loose end of linen at his left hip. Nobody has dared to pull it.</summary>
    private static Geometry BuildLooseEnd()
    {
        // The straight edge at y 0 is where the strip hangs from; the three points below make the
        // ragged end. Bend and turns therefore work from the hip.
        var end = Extrude(
            .03f,
            0,
            Linen,
            new(-.09f, -.46f),
            new(.02f, -.40f),
            new(.09f, -.50f),
            new(.08f, 0),
            new(-.08f, 0)
        );
        return end.Bend(30).Turn(-14, 62, 0).Move(.60f, .62f, .30f);
    }

    private static Geometry BuildSleeves()
    {
        var sleeves = new Geometry();
        foreach (var side in Side.Both)
        {
            // Pivots are in world units, while the shapes here are in metres, hence the division.
            var elbow = Figure.Rig.Pivots[(int)side.Forearm] / WorldScale.UnitsPerMetre;
            var wrist = Figure.Rig.Pivots[(int)side.Hand] / WorldScale.UnitsPerMetre;
            for (var i = 0; i < 3; i++)
            {
                var band = Lathe(
                    9,
                    Linen.Times(i == 1 ? .84f : 1.02f),
                    (.17f, -.07f),
                    (.205f, -.05f),
                    (.205f, .05f),
                    (.17f, .07f)
                );
                // Turned before it is moved, so each band tilts about its own middle. The three
                // sit at .12, .40 and .68 of the way from elbow to wrist, which leaves the end
                // free for the gold ring.
                band.Smooth(40).Turn(i * 9 - 8, 0, side.Sign * (i % 2 * 16 - 4));
                sleeves.Add(band.Move(Vector3.Lerp(elbow, wrist, .12f + i * .28f)).On(side.Forearm));
            }
            var ring = Lathe(10, Paints.Gold, (.19f, -.06f), (.235f, -.04f), (.235f, .04f), (.19f, .06f));
            ring.Add(Cube(.10f, .09f, .06f, Quilt.Times(1.3f), .02f), 0, 0, .235f);
            sleeves.Add(ring.Move(wrist + new Vector3(0, .05f, 0)).On(side.Forearm));
        }
        return sleeves;
    }

    /// <summary>His quilt, worn as kings do: stars on the back, and a collar of down.</summary>
    private static Geometry BuildMantle()
    {
        const int Panels = 7;

        var mantle = new Geometry();
        for (var i = 0; i < Panels; i++)
        {
            var panel = Extrude(
                .07f,
                .02f,
                i % 2 == 0 ? Quilt : Night.Times(1.2f),
                new(-.27f, -1.30f),
                new(.27f, -1.30f),
                new(.24f, -.62f),
                new(.12f, .10f),
                new(-.12f, .10f),
                new(-.24f, -.62f)
            );
            panel.Add(Blob(.29f, .085f, .085f, Beard, .7f, 8, 4), 0, -1.30f, 0);
            panel.Add(BuildStar(.13f), 0, i % 2 == 0 ? -.40f : -.88f, .045f);
            panel.Turn(-17, 0, 0).Move(0, 1.62f, .60f);
            // Front is +z, so 180 is the middle of his back. Seven panels, 25 degrees apart, reach
            // from 105 to 255 and leave the front open. Another number of panels stays centred but
            // covers more or less of him.
            mantle.Add(panel.Turn(0, 180 + (i - (Panels - 1) / 2f) * 25, 0));
        }
        for (var i = 0; i < 14; i++)
        {
            // Fourteen tufts close the ring. The number must be even for the two shades to
            // alternate all the way round, and the half step keeps a tuft from sitting exactly in
            // front.
            var down = Blob(.19f, .13f, .17f, Beard.Times(i % 2 == 0 ? 1 : .93f), .85f, 8, 5);
            mantle.Add(down.Move(0, 0, .56f).Turn(0, (i + .5f) * 360 / 14, 0).Scale(1, 1, .92f), 0, 1.62f, .02f);
        }
        return mantle.On(J.Chest);
    }

    /// <summary>
    /// Ten corners, 36 degrees apart, start with a point at the top. Even ones lie at the full
    /// radius, odd ones at .45 of it: .13 and .0585 on the mantle. With the minus before sine the
    /// outline runs counterclockwise, like the others given to Extrude.
    /// </summary>
    internal static Geometry BuildStar(float radius)
    {
        var outline = new Vector2[10];
        for (var i = 0; i < outline.Length; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / outline.Length);
            outline[i] = new Vector2(-sine, cosine) * radius * (i % 2 == 0 ? 1 : .45f);
        }
        return Extrude(.03f, 0, Paints.Gold, outline);
    }

    /// <summary>
    /// One shape serves both feet, since Build ignores the side, so it is kept symmetrical about x
    /// 0.
    /// </summary>
    private static Geometry BuildSlipper()
    {
        var slipper = Figure.Toe(Quilt, .19f, .31f).Add(Lathe(9, Night, (.15f, .05f), (.17f, .15f), (.13f, .17f)));
        return slipper.Add(Ball(.075f, Beard, 0), 0, .20f, .22f);
    }

    /// <summary>
    /// The whole head, pillow included, tips back by 9 degrees at the end. BuildLids repeats that
    /// turn and the eyes' positions; change them together, or the lids leave the eyes.
    /// </summary>
    private static Geometry BuildHead()
    {
        var head = Blob(.27f, .26f, .24f, Skin, .84f, 12, 8).Move(0, .22f, 0);
        head.Add(Blob(.085f, .08f, .085f, Skin.Mix(Color.Hex(0xE8704A), .35f), .9f, 9, 6), 0, .185f, .275f);
        head.Add(BuildBeard()).Add(Faces.Moustache(Beard, 1.12f));
        foreach (var side in Side.Both)
        {
            head.Add(Ball(.052f, .09f, .05f, Skin.Times(.9f)), side.Sign * .275f, .21f, -.01f);
            head.Add(Ball(.068f, .068f, .05f, Color.Hex(0xFBF3E2)), side.Sign * .108f, .27f, .20f);
            head.Add(Ball(.030f, .036f, .014f, Paints.Ink, 0), side.Sign * .100f, .258f, .244f);
            head.Add(
                Blob(.095f, .034f, .05f, Beard, .8f, 8, 4).Turn(0, side.Sign * 18, side.Sign * -16),
                side.Sign * .125f,
                .372f,
                .205f
            );
        }
        return head.Add(BuildPillow()).Turn(-9, 0, 0);
    }

    /// <summary>His eyelids, half down even when he is awake.</summary>
    private static Geometry BuildLids()
    {
        var lids = new Geometry();
        foreach (var side in Side.Both)
        {
            // Cuts the ball to its upper half while it is still centred on the origin; after the
            // move the limit of .006 would mean nothing. Its radius of .080 clears the eye's .068.
            var lid = Ball(.080f, .080f, .064f, Skin.Times(.80f)).Drop((middle, _) => middle.Y < .006f);
            lids.Add(lid.Turn(-4, 0, side.Sign * -7), side.Sign * .108f, .27f, .20f);
        }
        return lids.Turn(-9, 0, 0);
    }

    /// <summary>A beard in three plaits, ringed with gold.</summary>
    private static Geometry BuildBeard()
    {
        var beard = Blob(.255f, .15f, .21f, Beard.Times(.92f), .8f, 10, 5).Move(0, .05f, .03f);
        for (var i = -1; i <= 1; i++)
        {
            // The middle plait has four knots, the outer two three. Each knot is .012 narrower,
            // hangs .125 lower and stands .045 further forward than the last, and i * i sets both
            // outer plaits back by the same .045.
            var length = i == 0 ? 4 : 3;
            for (var knot = 0; knot < length; knot++)
            {
                var width = .105f - knot * .012f;
                var plait = Ball(width, width * .86f, width * .9f, Beard.Times(1 - knot * .03f)).Flat();
                beard.Add(plait, i * (.15f + knot * .008f), -.02f - knot * .125f, .205f + knot * .045f - i * i * .045f);
            }
            var end = -.02f - length * .125f;
            var ring = Lathe(8, Paints.Gold, (.05f, -.035f), (.075f, 0), (.05f, .035f));
            ring.Add(Lathe(6, Beard, (.001f, -.12f), (.055f, -.03f)));
            beard.Add(
                ring.Turn(-16, 0, 0),
                i * (.15f + length * .008f),
                end + .03f,
                .205f + length * .045f - i * i * .045f
            );
        }
        return beard;
    }

    /// <summary>A pillow, striped, tasselled, and always at hand.</summary>
    private static Geometry BuildPillow()
    {
        // The rings lie at half multiples of this width, so each row of faces has its middle near
        // a whole multiple and takes a single colour.
        const float Stripe = .125f;

        var pillow = Lathe(
                12,
                Quilt,
                (.001f, -.58f),
                (.30f, -4.5f * Stripe),
                (.39f, -3.5f * Stripe),
                (.41f, -2.5f * Stripe),
                (.42f, -1.5f * Stripe),
                (.42f, -.5f * Stripe),
                (.42f, .5f * Stripe),
                (.42f, 1.5f * Stripe),
                (.41f, 2.5f * Stripe),
                (.39f, 3.5f * Stripe),
                (.30f, 4.5f * Stripe),
                (.001f, .58f)
            )
            .Turn(0, 0, 90)
            .Scale(1, 1, .38f)
            .Smooth(60);
        pillow.Each(face =>
        {
            // The pillow now lies along x. A face between .0625 and .1875 has its middle at .125,
            // gives 1 and becomes linen. Comparing with 0 also works left of the middle, where -1
            // % 2 is -1 in C#.
            var stripe = (int)MathF.Round(pillow.Middle(face).X / Stripe);
            Array.Fill(face.Colors, stripe % 2 == 0 ? Quilt : Linen);
        });
        // Added after the painting, or the tassels would be striped too. A tassel hangs down from
        // its origin, so 50 degrees points it out and down at the lower corners, and 130 out and
        // up at the upper ones.
        foreach (var side in Side.Both)
        foreach (var height in (float[])[-.34f, .34f])
            pillow.Add(BuildTassel().Turn(0, 0, side.Sign * (height > 0 ? 130 : 50)), side.Sign * .52f, height, 0);
        return pillow.Turn(-14, 0, 0).Move(0, .30f, -.26f);
    }

    private static Geometry BuildTassel() =>
        Lathe(6, Paints.Gold, (.02f, -.17f), (.055f, -.15f), (.03f, -.07f), (.035f, -.03f), (.001f, 0));

    private static Geometry BuildCrown()
    {
        const int Points = 7;

        var crown = Lathe(14, Paints.Gold, (.262f, 0), (.285f, .02f), (.285f, .09f), (.262f, .11f)).Smooth(30);
        crown.Add(Blob(.25f, .16f, .25f, Night.Times(1.25f), .9f, 10, 5), 0, .06f, 0);
        for (var i = 0; i < Points; i++)
        {
            var spike = Extrude(
                .045f,
                .008f,
                Paints.Gold,
                new(-.12f, 0),
                new(.12f, 0),
                new(.07f, .09f),
                new(0, .25f),
                new(-.07f, .09f)
            );
            spike.Add(Ball(.042f, Paints.Gold.Times(1.15f), 0), 0, .265f, 0);
            var jewel = i % 2 == 0 ? Paints.Rose : Color.Hex(0x58B7F2);
            spike.Add(Ball(.042f, .042f, .02f, jewel, 0).Glow(.35f), 0, .045f, .035f);
            // The spikes at the back are pressed into the pillow.
            var height = i is 3 or 4 ? .5f : 1;
            // Shortened while its foot is at y 0, so a low spike still starts at the rim. Then it
            // leans, moves out to the rim and goes round by i * 360 / 7: 3 and 4 land at about 154
            // and 206 degrees, either side of the back.
            crown.Add(spike.Scale(1, height, 1).Turn(9, 0, 0).Move(0, .08f, .268f).Turn(0, i * 360f / Points, 0));
        }
        return crown.Turn(-16, 0, 5).Move(0, .42f, -.03f);
    }

    /// <summary>
    /// Mirrors one hand to make the other: x is flipped where Sign is 1. That has to come before
    /// the move to the wrist, which would otherwise be flipped to the wrong side along with it.
    /// </summary>
    private static Geometry BuildHand(Side side)
    {
        var wrist = Rig.Pivots[(int)side.Hand] / WorldScale.UnitsPerMetre;
        // Built upright and to the front: it hangs, and its palm looks inwards.
        var hand = UbboHand.BuildRelaxed().Scale(HandSize).Turn(0, 90, 180).Scale(-side.Sign, 1, 1);
        return hand.Move(wrist).On(side.Hand);
    }
}
