/*
 * Builds a broad courtier in striped breeches, ruff and cobwebbed cap, and the rope post he
 * carries upside down. Build starts from the figure's plain legs, torso and arms and hangs the
 * costume on the joints it should follow: puffs on arms and legs, ruff and ticket on the chest,
 * beard on the jaw. Post is made separately and then joined to the body in Armed. Initialisers run
 * in the order they are written, so colours, Figure, Body and Post must come before what reads
 * them.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Enemies;

/// <summary>First in the queue since 1604. His collar was the fashion, and the post was holding the rope.</summary>
[Content]
public static class NumberOne
{
    private static readonly Color Velvet = Color.Hex(0x4F7552);
    private static readonly Color Slash = Color.Hex(0xD9A441);
    private static readonly Color Linen = Color.Hex(0xF4EEE0);
    private static readonly Color Skin = Color.Hex(0xCDB79A);
    private static readonly Color Hair = Color.Hex(0xD8D2D0);

    private static readonly Figure Figure = new()
    {
        Legs = .56f,
        Torso = .72f,
        Girth = 1.30f,
        Depth = 1.08f,
        Arms = 1.62f,
        Limbs = 1.2f,
        Head = .95f,
        Stoop = .08f,
    };

    public static Character Body { get; } = new("NumberOne", Figure, Build);

    /// <summary>The post in his hands. Its heavy foot is the upper end.</summary>
    public static Model Post { get; } = Modeller.Make(() => Figure.InHand(BuildPost()), Shading.Body);

    /// <summary>The body with the post, of which he never lets go.</summary>
    public static Model Armed { get; } = SkinnedMeshCombiner.CombineMeshes(Body.Model, Post);

    private static Geometry Build(Figure figure)
    {
        var body = figure
            .BuildLegs(Linen.Times(.85f))
            .Add(figure.BuildShoes(Paints.Leather))
            .Add(BuildBreeches(figure));
        body.Add(figure.BuildTorso(Velvet)).Add(BuildSleeves(figure)).Add(figure.BuildHands(Skin, 1.05f));
        body.Add(figure.BuildCuffs(Linen)).Add(Clothes.Belt(figure, Paints.Leather, Paints.Gold));
        // The ruff is placed by the head but follows the chest, so the head can turn above it
        // without taking the collar along.
        body.Add(figure.OnHead(BuildHead())).Add(figure.OnHead(BuildRuff(), J.Chest));
        // On the jaw, the beard swings whenever a clip moves that joint, and the clips use it for
        // just that.
        return body.Add(figure.OnHead(BuildBeard(), J.Jaw)).Add(BuildTicket(figure));
    }

    /// <summary>Breeches like two pumpkins.</summary>
    private static Geometry BuildBreeches(Figure figure)
    {
        var breeches = new Geometry();
        foreach (var side in Side.Both)
        {
            var leg = Blob(.235f, .20f, .235f, Velvet, .85f, 12, 6);
            // Counted anew for each leg, so both begin with the same colour.
            var stripe = 0;
            // Fills all corners of a face with one colour, which gives hard stripes instead of a
            // blend. Face 0 is Velvet, face 1 Slash, face 2 Velvet again; the colour given to Blob
            // is replaced.
            leg.Each(face => Array.Fill(face.Colors, stripe++ % 2 == 0 ? Velvet : Slash));
            // Each half hangs on its own leg and swings with it. The height is .56 - .06 = .50,
            // just under the top of the legs.
            breeches.Add(leg.Move(side.Sign * .20f, figure.Legs - .06f, 0).On(side.Leg));
        }
        return breeches;
    }

    private static Geometry BuildSleeves(Figure figure)
    {
        var sleeves = figure.BuildArms(Velvet);
        foreach (var side in Side.Both)
        {
            // The rig keeps its pivots in world units, while the shapes are built in metres.
            // Without the division the puffs would land away from the shoulders by that factor.
            var shoulder = figure.Rig.Pivots[(int)side.Arm] / WorldScale.UnitsPerMetre;
            var puff = Blob(.18f, .16f, .18f, Velvet, .85f, 10, 5);
            var stripe = 0;
            puff.Each(face => Array.Fill(face.Colors, stripe++ % 2 == 0 ? Velvet : Slash));
            // Set .04 outwards and .03 down from the pivot, and hung on the arm so that the puff
            // stays on the shoulder when the arm lifts.
            sleeves.Add(puff.Move(shoulder + new Vector3(side.Sign * .04f, -.03f, 0)).On(side.Arm));
        }
        return sleeves;
    }

    private static Geometry BuildHead()
    {
        var head = ClerkHead.Build(Skin, .62f, -14).Add(Faces.Moustache(Hair, 1.35f).Move(0, -.02f, .07f));
        foreach (var side in Side.Both)
            head.Add(Blob(.06f, .13f, .10f, Hair, .8f, 7, 5), side.Sign * .27f, .20f, -.05f);
        // A velvet cap, a feather, and somebody who has moved in.
        var cap = Lathe(12, Velvet.Times(.85f), (.33f, 0), (.37f, .05f), (.35f, .12f), (.20f, .18f), (0, .19f))
            .Smooth(40);
        // Band, feather and web are added before the cap is tilted, so they tilt with it as one
        // piece.
        cap.Add(Lathe(12, Slash, (.325f, -.02f), (.345f, 0), (.345f, .035f), (.32f, .05f)));
        cap.Add(Clerks.Quill(Color.Hex(0xE8E2D6), .44f).Turn(-50, 30, 0), .20f, .10f, .06f);
        cap.Add(BuildWeb().Turn(0, 0, -20), -.28f, .03f, .17f);
        return head.Add(cap.Turn(-8, 0, 7), 0, .35f, 0).Turn(-8, 0, 0);
    }

    /// <summary>A cobweb from the cap to the shoulder, with its tenant.</summary>
    private static Geometry BuildWeb()
    {
        var web = new Geometry();
        // Three threads run from the web's origin to these points. They belong to the head and
        // follow it; nothing ties them to the shoulder.
        Vector3[] ends = [new(-.20f, -.34f, -.04f), new(-.10f, -.36f, .05f), new(-.28f, -.26f, -.10f)];
        foreach (var end in ends)
            web.AddFine(Carpentry.Bar(default, end, .005f, Linen, 3));
        // As the threads start at zero, scaling an end by .6 gives a point on the thread itself,
        // and the cross threads meet it exactly. The spider uses the same trick at .75.
        web.AddFine(Carpentry.Bar(ends[0] * .6f, ends[1] * .6f, .004f, Linen, 3));
        web.AddFine(Carpentry.Bar(ends[0] * .6f, ends[2] * .6f, .004f, Linen, 3));
        return web.Add(Ball(.035f, .03f, .035f, Paints.Ink, 0), ends[1] * .75f);
    }

    /// <summary>A ruff: a plate for his head, folded in eights.</summary>
    private static Geometry BuildRuff()
    {
        // Must be even. Shade and height alternate by i % 2, and the last fold lies next to the
        // first: with 23, folds 22 and 0 would match and leave a visible seam.
        const int Folds = 22;
        var ruff = new Geometry();
        for (var i = 0; i < Folds; i++)
        {
            // A flat profile from .12 to .61 out from the neck, .13 thick. At the rim the folds
            // are 2 * pi * .61 / 22 = .174 apart, so gaps show between them; near the neck they
            // overlap and close.
            var fold = Extrude(
                .13f,
                0,
                i % 2 == 0 ? Linen : Linen.Times(.86f),
                new(.12f, -.03f),
                new(.57f, -.06f),
                new(.61f, 0),
                new(.57f, .06f),
                new(.12f, .04f)
            );
            // Every second fold sits .03 higher. 360f keeps the division in fractions, about 16.36
            // degrees a fold.
            ruff.Add(fold.Move(0, i % 2 * .03f, 0).Turn(0, i * 360f / Folds, 0));
        }
        return ruff.Turn(9, 0, 0).Move(0, -.01f, .03f);
    }

    /// <summary>A beard that has reached the belt, after four centuries.</summary>
    private static Geometry BuildBeard()
    {
        // Each pair is a point on the middle line and the radius there. The line runs forward to
        // .47 before it drops, and thins from .15 to .02 at the tip.
        var beard = Tube(
            8,
            Hair,
            (new(0, .10f, .20f), .13f),
            (new(0, .02f, .34f), .15f),
            (new(0, -.20f, .47f), .12f),
            (new(.02f, -.46f, .46f), .08f),
            (new(-.02f, -.62f, .43f), .02f)
        );
        // Shades by height, from darker hair at -.6 to lighter at .1, and so replaces the single
        // colour given to Tube.
        beard.Flat().Gradient(-.6f, .1f, Hair.Times(.8f), Hair.Times(1.06f));
        // The ring is fitted by hand to the beard: at height -.42 the tube is about .086 thick in
        // radius with its middle at z .46. Move the points above and the ring has to follow.
        return beard.Add(Lathe(7, Paints.Wax, (.085f, -.02f), (.10f, 0), (.085f, .03f)), .015f, -.42f, .462f);
    }

    /// <summary>A ticket. The number on it is known to everybody behind him.</summary>
    private static Geometry BuildTicket(Figure figure)
    {
        var ticket = Cube(.30f, .36f, .02f, Color.Hex(0xFFF0B8), 0).Glow(.22f);
        // The points walk once round the outline of the figure 1. Keep them in that order, or its
        // edges cross.
        var one = Extrude(
            .02f,
            0,
            Paints.Wax,
            new(-.07f, -.12f),
            new(.07f, -.12f),
            new(.07f, -.085f),
            new(.025f, -.085f),
            new(.025f, .13f),
            new(-.02f, .13f),
            new(-.07f, .08f),
            new(-.055f, .055f),
            new(-.02f, .075f),
            new(-.02f, -.085f),
            new(-.07f, -.085f)
        );
        // The card's face lies at .01, half its thickness; .018 brings the one out in front of it.
        ticket.Add(one.Scale(1.1f), 0, 0, .018f).Add(Ball(.03f, Paints.Gold, 0), 0, .16f, .02f);
        // Carried by the chest, off to one side, at height .56 + .22 = .78.
        return ticket.Scale(1.18f).Turn(-8, 24, 6).Move(.29f, figure.Legs + .22f, .375f).On(J.Chest);
    }

    private static Geometry BuildPost()
    {
        // The grip is at height 0, so the post reaches .42 below the hand and about 1.03 above it,
        // foot included. The profile has no closing radius of 0; the ball covers the lower end and
        // the foot the upper.
        var post = Lathe(9, Paints.Gold, (.035f, -.42f), (.035f, .88f)).Gloss(.8f);
        post.Add(Ball(.065f, Paints.Gold).Gloss(.8f), 0, -.45f, 0);
        post.Add(Lathe(9, Paints.Gold, (.06f, -.34f), (.075f, -.32f), (.06f, -.28f)));
        post.Add(
            Lathe(14, Paints.Gold.Times(.85f), (.05f, .84f), (.20f, .88f), (.29f, .94f), (.30f, 1.00f), (.26f, 1.03f))
                .Smooth(25)
                .Gloss(.8f)
        );
        var rope = Tube(
            6,
            Paints.Wax,
            (new(.05f, -.30f, 0), .032f),
            (new(.13f, -.12f, .03f), .034f),
            (new(.11f, .12f, .05f), .034f),
            (new(.16f, .30f, .03f), .032f)
        );
        // The gold end sits at (.15, .28, .03), over the rope's last point at (.16, .30, .03), and
        // leans along with it.
        return post.Add(rope).Add(Lathe(7, Paints.Gold, (.045f, 0), (.05f, .09f)).Turn(0, 0, -20), .15f, .28f, .03f);
    }
}
