/*
 * Models a lobster-like secretary out of simple shapes and ties them to the joints of a rig. Body
 * adds three extra pivots to the figure's rig, for thumb, feelers and tail, and hands over Build
 * as the way to make the mesh. Build dresses the standard figure first and then adds coat, claws,
 * tail, head and feelers from their own methods. Those methods work around a local origin, and the
 * pieces are moved to wrist, waist, chest or head afterwards. Add changes the geometry it is
 * called on, which is why many results are dropped.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Enemies;

/// <summary>Private secretary, of an old family from the sea. Nobody has ever shaken his hand twice.</summary>
[Content]
public static class MrPinch
{
    private static readonly Color Shell = Color.Hex(0xF0566E);
    private static readonly Color Deep = Color.Hex(0xB42C50);
    private static readonly Color Tailcoat = Color.Hex(0x3B3152);
    private static readonly Color Linen = Color.Hex(0xFFF4EC);

    /// <summary>
    /// Static fields are set in the order they are written: Wrist and Waist read Figure, and Body
    /// reads all three. Moving Figure below them would leave it null when they are worked out.
    /// </summary>
    private static readonly Figure Figure = new()
    {
        Legs = .62f,
        Torso = .58f,
        Girth = .98f,
        Arms = 1.25f,
        Limbs = .80f,
        Head = 1.05f,
    };

    /// <summary>
    /// The rig's pivot is divided by UnitsPerMetre to bring it to the scale the shapes are modelled
    /// in. Both the thumb's pivot and the claw meshes start from this point, so they stay together
    /// if the arms change length.
    /// </summary>
    private static readonly Vector3 Wrist = Figure.Rig.Pivots[(int)J.HandR] / WorldScale.UnitsPerMetre;
    /// <summary>
    /// Serves twice, as the pivot of J.Pack and as the place the tail is moved to, so the tail
    /// swings from its root. With Legs at .62 it lies .76 up and .20 behind the middle.
    /// </summary>
    private static readonly Vector3 Waist = new(0, Figure.Legs + .14f, -.20f);

    /// <summary>
    /// The thumb of the right claw is <see cref="J.Tool"/>: 34 about z opens it. The feelers hang on
    /// <see cref="J.Jaw"/>, the tail on <see cref="J.Pack"/>.
    /// </summary>
    public static Character Body { get; } =
        new(
            "MrPinch",
            Figure
                .Rig.With(J.Tool, Wrist + new Vector3(.10f, -.10f, 0))
                .With(J.Jaw, new(0, Figure.Neck + .36f, .12f))
                .With(J.Pack, Waist),
            () => Build(Figure)
        );

    private static Geometry Build(Figure figure)
    {
        var body = figure.BuildLegs(Color.Hex(0x6A6384)).Add(figure.BuildHips(Tailcoat)).Add(BuildShoes(figure));
        // One torso gives both shirt and coat: what lies behind Z .08 is painted as tailcoat, and
        // the front keeps its linen.
        body.Add(figure.BuildTorso(Linen).Paint((point, _, color) => point.Z < .08f ? Tailcoat : color));
        body.Add(figure.BuildArms(Tailcoat)).Add(figure.BuildCuffs(Linen));
        body.Add(BuildCoat(figure)).Add(BuildClaws()).Add(BuildTail().Move(Waist).On(J.Pack));
        return body.Add(figure.OnHead(BuildHead())).Add(figure.OnHead(BuildFeelers(), J.Jaw));
    }

    private static Geometry BuildShoes(Figure figure) =>
        figure.BuildFeet(_ =>
            Figure
                .Toe(Paints.Ink.Times(1.3f), .10f, .20f)
                .Gloss(1)
                .Add(Lathe(8, Linen, (.10f, .11f), (.11f, .20f)).Smooth(30))
        );

    private static Geometry BuildCoat(Figure figure)
    {
        // Drop runs before Move, so its limits are in the blob's own space. It opens the front (Z
        // above .10 and X within .14 of the middle) and cuts off the top above Y .25, which ends
        // up at .53 after the move.
        var coat = Blob(.355f, .30f, .28f, Tailcoat, .70f, 12, 7)
            .Drop((middle, _) => middle.Z > .10f && MathF.Abs(middle.X) < .14f || middle.Y > .25f)
            .Move(0, .28f, 0);
        // A rose in the buttonhole, and a bow as wide as his patience.
        coat.Add(Ball(.062f, Shell).Flat(), .20f, .41f, .24f);
        // The outline covers just one half of the bow, from X -.13 to the knot at 0; Mirror
        // supplies the other.
        var bow = Extrude(.05f, 0, Paints.Gold, new(0, .02f), new(-.13f, .08f), new(-.13f, -.08f), new(0, -.02f));
        coat.Add(bow.Mirror(), 0, .49f, .255f).Add(Clothes.Buttons(Paints.Gold, 3, .36f));
        return figure.OnChest(coat);
    }

    /// <summary>Claws that hang from the wrist; the left one is for the diary.</summary>
    private static Geometry BuildClaws()
    {
        // The outline hangs down from the wrist at the origin, to a tip at Y -.50. It has to stay
        // around the origin, because the left claw is made by flipping it there.
        var palm = Extrude(
            .15f,
            .035f,
            Shell,
            new(.07f, .03f),
            new(-.08f, .03f),
            new(-.17f, -.14f),
            new(-.165f, -.32f),
            new(-.04f, -.50f),
            new(.01f, -.47f),
            new(-.025f, -.32f),
            new(.02f, -.20f),
            new(.12f, -.08f)
        );
        // A separate shape, so that on the right hand it can follow J.Tool while the palm follows
        // J.HandR. Its upper end lies near the Tool pivot, .10 out and .10 below the wrist, which
        // makes it hinge there.
        var thumb = Extrude(
            .13f,
            .03f,
            Deep.Mix(Shell, .5f),
            new(.13f, -.05f),
            new(.035f, -.16f),
            new(.05f, -.30f),
            new(.025f, -.45f),
            new(.12f, -.40f),
            new(.185f, -.26f),
            new(.195f, -.12f)
        );
        // Fades the tips towards linen: nothing above Y -.36, then more with depth, so the lowest
        // point at -.50 gets .14 * 3 = .42. Painted before the copy is taken, so both claws have
        // it.
        palm.Paint((point, _, color) => color.Mix(Linen, MathF.Max(0, -.36f - point.Y) * 3)).Gloss(.9f);
        thumb.Paint((point, _, color) => color.Mix(Linen, MathF.Max(0, -.34f - point.Y) * 3)).Gloss(.9f);
        var left = Wrist with { X = -Wrist.X };
        // The right claw needs copies, because the left one uses up the originals on the next
        // line.
        var claws = palm.Copy().Move(Wrist).On(J.HandR).Add(thumb.Copy().Move(Wrist).On(J.Tool));
        // Flip first, then move: scaling X by -1 after the move would throw the claw over to the
        // other side of the body. Palm and thumb both go on J.HandL, so the left claw doesn't
        // open.
        claws.Add(palm.Add(thumb).Scale(-1, 1, 1).Move(left).On(J.HandL));
        return claws.Add(BuildDiary().Move(left + new Vector3(-.015f, -.46f, .02f)).On(J.HandL));
    }

    /// <summary>A diary. Every minute of it is taken.</summary>
    private static Geometry BuildDiary()
    {
        // The pages are .004 thicker than the cover and so show .002 on either face. Shifted by
        // .012, they reach X .122, just inside the cover's edge at .125.
        var diary = Cube(.25f, .31f, .06f, Paints.Gold, .012f).Add(Cube(.22f, .28f, .064f, Linen, 0), .012f, 0, 0);
        diary.Add(Cube(.03f, .15f, .01f, Paints.Wax, 0), .05f, -.14f, .034f);
        // Four written lines, .05 apart, from Y .09 down to -.06.
        for (var i = 0; i < 4; i++)
            diary.AddFine(Cube(.15f, .012f, .008f, Paints.Iron, 0), .01f, .09f - i * .05f, .035f);
        return diary.Turn(-30, 0, 12);
    }

    /// <summary>Other people's tailcoats end in two points.</summary>
    private static Geometry BuildTail()
    {
        var tail = new Geometry();
        for (var i = 0; i < 4; i++)
        {
            // The rings shrink as they go down, with widths .21, .18, .15 and .12, while their
            // tilt runs from 38 to -7, so the tail curls as it tapers.
            var width = .21f - i * .030f;
            var ring = Blob(width, .095f, .13f - i * .012f, i % 2 == 0 ? Shell : Deep.Mix(Shell, .55f), .8f, 9, 5)
                .Gloss(.9f);
            tail.Add(ring.Turn(38 - i * 15, 0, 0), 0, -.03f - i * .115f, -.06f - i * .052f);
        }
        // Five fins, spread at -68, -34, 0, 34 and 68 degrees. The spread about Z comes before the
        // tilt about X, so the whole fan leans as one. They start at Y -.40, just below the last
        // ring at -.375.
        for (var i = 0; i < 5; i++)
        {
            var fin = Extrude(
                .035f,
                0,
                i % 2 == 0 ? Shell : Deep,
                new(-.045f, 0),
                new(-.085f, -.16f),
                new(0, -.235f),
                new(.085f, -.16f),
                new(.045f, 0)
            );
            tail.Add(fin.Turn(0, 0, (i - 2) * 34).Turn(-46, 0, 0), 0, -.40f, -.24f);
        }
        // Scaled while its root is still at the origin, so the tail grows away from the waist.
        // Build moves it there afterwards.
        return tail.Scale(1.2f);
    }

    private static Geometry BuildHead()
    {
        var head = Blob(.225f, .25f, .235f, Shell, .88f, 12, 8).Move(0, .22f, .01f).Gloss(.8f);
        // The head has already been raised by .22, so these heights are measured after the move.
        // The underside below .12 is paler, and the crown darkens with height: at Y .45 the share
        // of Deep is .3.
        head.Paint((point, _, color) => point.Y < .12f ? color.Mix(Linen, .35f) : color.Mix(Deep, (point.Y - .3f) * 2));
        head.Add(Lathe(5, Deep, (.07f, 0), (.05f, .14f), (0, .27f)).Turn(64, 0, 0).Gloss(.9f), 0, .35f, .14f);
        foreach (var side in Side.Both)
        {
            head.Add(
                Carpentry.Bar(new(side.Sign * .11f, .32f, .12f), new(side.Sign * .16f, .43f, .22f), .04f, Deep, 6)
            );
            head.Add(Ball(.088f, Color.Hex(0xFFE36B)).Glow(.55f), side.Sign * .165f, .455f, .235f);
            head.Add(Ball(.032f, .044f, .018f, Paints.Ink, 0), side.Sign * .160f, .440f, .320f);
            var lid = Blob(.098f, .05f, .095f, Deep, .9f, 8, 4);
            head.Add(lid.Turn(12, 0, side.Sign * 14), side.Sign * .168f, .505f, .225f);
        }
        // The small feelers are worn as a moustache.
        head.Add(Faces.Moustache(Deep, .95f).Move(0, .01f, -.03f)).Add(Faces.Mouth(-1.2f, .05f).Move(0, -.035f, .01f));
        // The profile ends where it began, which gives a ring. Drop removes faces that look
        // straight along the lathe's axis, so no lid covers the eye; it must come before the turn
        // of 84, while that axis is still Y.
        var monocle = Lathe(12, Paints.Gold, (.095f, -.01f), (.118f, 0), (.095f, .01f), (.090f, 0), (.095f, -.01f))
            .Drop((_, normal) => MathF.Abs(normal.Y) > .98f);
        head.Add(monocle.Turn(84, 0, 0), -.160f, .445f, .325f);
        head.Add(Carpentry.Bar(new(-.26f, .39f, .31f), new(-.20f, .02f, .20f), .008f, Paints.Gold, 3));
        head.Add(Lathe(10, Linen, (.17f, -.05f), (.195f, -.04f), (.205f, .07f), (.18f, .075f)).Smooth(30));
        // Tips everything added to the head so far. The feelers are built apart and don't get this
        // turn.
        return head.Turn(-8, 0, 0);
    }

    /// <summary>Feelers that are longer than he is polite.</summary>
    private static Geometry BuildFeelers()
    {
        // Kept apart from the head so they can move on J.Jaw. Their roots at Y .36, Z .14 lie
        // close to that pivot; shift one without the other and they swing from the wrong place.
        var feelers = new Geometry();
        foreach (var side in Side.Both)
            feelers.Add(
                Tube(
                    5,
                    Deep,
                    (new(side.Sign * .06f, .36f, .14f), .028f),
                    (new(side.Sign * .17f, .66f, .16f), .022f),
                    (new(side.Sign * .36f, .88f, .02f), .017f),
                    (new(side.Sign * .55f, .90f, -.20f), .012f),
                    (new(side.Sign * .66f, .80f, -.38f), .006f)
                )
            );
        return feelers;
    }
}
