/*
 * Builds a stooped chemist out of lathed and boxed shapes and keeps the results as finished
 * models. Build puts legs, torso, arms, hands, apron, cross, head and shelf together for Body,
 * while the pestle and the flask have builders of their own. Armed joins the pestle to the body
 * for good; the flask stays a separate model, held or loose, so it can leave the hand. Static
 * initialisers run from top to bottom, so colours and Figure must stand above the models, and Body
 * and Pestle above Armed.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Enemies;

/// <summary>On duty until six. He wears the mortar and walks with the pestle; the flask is for you.</summary>
[Content]
public static class NightChemist
{
    private static readonly Color Coat = Color.Hex(0x33406E);
    private static readonly Color Apron = Color.Hex(0xE8EDF2);
    private static readonly Color Green = Color.Hex(0x7CF05A);
    private static readonly Color Marble = Color.Hex(0xE4DEE8);
    private static readonly Color Skin = Color.Hex(0xA9B79A);

    private static readonly Figure Figure = new()
    {
        Legs = .46f,
        Torso = .66f,
        Girth = .98f,
        Depth = .95f,
        Arms = 1.4f,
        Limbs = .85f,
        Head = 1.06f,
        Stoop = .17f,
    };

    public static Character Body { get; } = new("NightChemist", Figure, Build);
    public static Model Pestle { get; } = Modeller.Make(() => Figure.InHand(BuildPestle()), Shading.Body);

    /// <summary>The body with the pestle, of which he never lets go.</summary>
    public static Model Armed { get; } = SkinnedMeshCombiner.CombineMeshes(Body.Model, Pestle);

    /// <summary>The flask in the left hand, and the flask by itself in the air.</summary>
    public static Model HeldFlask { get; } =
        Modeller.Make(() => Figure.InLeftHand(BuildFlask().Turn(-90, 0, 0).Move(0, .05f, .05f)), Shading.Body);
    /// <summary>
    /// Left around its own origin instead of being placed in a hand, so that the flying object can
    /// carry it.
    /// </summary>
    public static Model Flask { get; } = Modeller.Make(BuildFlask, Shading.Part);

    private static Geometry Build(Figure figure)
    {
        var body = figure
            .BuildLegs(Coat.Times(.7f))
            .Add(figure.BuildShoes(Paints.Leather))
            .Add(figure.BuildTorso(Coat));
        // Add changes the geometry it is called on, so the results can be dropped here and the
        // parts still stay on the body.
        body.Add(figure.OnChest(Clothes.Skirt(Coat, .12f, -.36f, .43f), J.Hips)).Add(figure.BuildArms(Coat));
        body.Add(figure.BuildHands(Skin, 1.2f)).Add(Clothes.Apron(figure, Apron)).Add(BuildCross(figure));
        // The jaw hangs on a joint of its own, so a clip can move it without turning the head.
        body.Add(figure.OnHead(BuildHead())).Add(figure.OnHead(ClerkHead.Jaw(Skin), J.Jaw));
        return body.Add(BuildShelf(figure));
    }

    /// <summary>A cross: the sign over a door that is open at night.</summary>
    private static Geometry BuildCross(Figure figure)
    {
        var cross = Cube(.22f, .075f, .04f, Green, 0).Add(Cube(.075f, .22f, .04f, Green, 0)).Glow(.95f);
        return figure.OnChest(cross.Turn(-6, 0, 0).Move(0, .31f, .30f));
    }

    private static Geometry BuildHead()
    {
        var head = ClerkHead.Build(Skin, .8f, 4);
        // Multiplying by side.Sign mirrors the goggles, at .125 to either side. A lathe turns
        // about its upright axis, and the 86 degrees tip that axis almost straight to the front.
        foreach (var side in Side.Both)
        {
            // Goggles: the light behind them is his own.
            head.Add(
                Lathe(10, Paints.Leather, (.115f, -.06f), (.115f, .04f), (.09f, .05f)).Turn(86, side.Sign * 12, 0),
                side.Sign * .125f,
                .25f,
                .265f
            );
            // The lens starts at radius .088, just within the rim's .09, so it fills the opening
            // without cutting through the leather.
            head.Add(
                Lathe(10, Green, (.088f, .045f), (.05f, .062f)).Glow(.9f).Turn(86, side.Sign * 12, 0),
                side.Sign * .125f,
                .25f,
                .265f
            );
            // The lens reaches to about .265 + .062 = .327; at .335 the pupil lies just in front
            // and isn't swallowed by the glow.
            head.Add(Ball(.024f, .036f, .012f, Paints.Ink, 0), side.Sign * .128f, .248f, .335f);
        }
        head.Add(
            Lathe(12, Paints.Leather, (.30f, -.03f), (.315f, -.02f), (.315f, .02f), (.30f, .03f)).Scale(1, 1, .86f),
            0,
            .25f,
            .04f
        );
        // The mortar, upside down, with its lip for pouring.
        var mortar = Lathe(
                12,
                Marble,
                (.31f, -.02f),
                (.37f, .0f),
                (.37f, .055f),
                (.32f, .08f),
                (.30f, .22f),
                (.20f, .31f),
                (.20f, .36f),
                (.25f, .38f),
                (.24f, .42f)
            )
            .Smooth(30)
            .Gloss(.6f);
        // Only points in front of .24 and below .10 move. At Z .37 and Y 0 the push is .13 * .10 *
        // 7 = .091. Both Max calls are needed: without them two negative factors at the back of
        // the foot would multiply to a positive push.
        mortar.Warp(point =>
            point with
            {
                Z = point.Z + MathF.Max(0, point.Z - .24f) * MathF.Max(0, .10f - point.Y) * 7,
            }
        );
        // Added after the warp, so the green band stays round while the rim runs out into the lip.
        mortar.Add(Lathe(12, Green.Times(.75f), (.325f, .085f), (.315f, .125f)));
        return head.Add(mortar.Turn(-10, 0, -6), 0, .345f, .0f).Turn(-10, 0, 0);
    }

    /// <summary>A shelf. Everything in it is for external use.</summary>
    private static Geometry BuildShelf(Figure figure)
    {
        var shelf = new Geometry();
        foreach (var height in (float[])[0, .28f, .56f])
            shelf.Add(Cube(.60f, .035f, .20f, Paints.Wood, 0), 0, height, 0);
        // The sides are .66 high around .30, from -.03 to .63, and so cover the ends of all three
        // boards.
        foreach (var side in Side.Both)
            shelf.Add(Cube(.035f, .66f, .20f, Paints.WoodLow, 0), side.Sign * .30f, .30f, 0);
        Color[] contents =
        [
            Color.Hex(0xFF7A9C),
            Green,
            Color.Hex(0x5FC8F0),
            Color.Hex(0xFFC23A),
            Color.Hex(0xB98CFF),
            Green,
        ];
        for (var i = 0; i < contents.Length; i++)
        {
            var bottle = Lathe(6, contents[i], (.062f, 0), (.07f, .10f), (.03f, .15f), (.03f, .19f))
                .Glow(.35f)
                .Gloss(1);
            // i % 3 picks the column and the whole-number division i / 3 the board. Bottle 4 gets
            // x 0 and height .018 + .28 = .298. The .018 is half a board's thickness, so that the
            // glass stands on the wood.
            shelf.Add(bottle, -.19f + i % 3 * .19f, .018f + i / 3 * .28f, 0);
        }
        return shelf.Turn(-6, 0, 0).Move(0, figure.Legs + .03f, -.31f).On(J.Pack);
    }

    private static Geometry BuildPestle()
    {
        // The hand is at height 0, which is where the leather grip goes, from -.09 to .10. The
        // thick end points up, and the radius 0 closes its top.
        var pestle = Lathe(
                9,
                Marble,
                (.05f, -.62f),
                (.04f, -.56f),
                (.035f, .55f),
                (.06f, .72f),
                (.13f, .90f),
                (.135f, 1.0f),
                (.08f, 1.08f),
                (0, 1.09f)
            )
            .Smooth(40)
            .Gloss(.6f);
        return pestle
            .Add(Lathe(9, Green, (.136f, .97f), (.125f, 1.03f)).Glow(.8f))
            .Add(Lathe(8, Paints.Leather, (.045f, -.09f), (.048f, .10f)));
    }

    private static Geometry BuildFlask()
    {
        // The belly ends at (.10, .07), exactly where the neck begins, so no gap shows. The
        // stopper starts at .23, a little inside the neck's end at .24.
        var flask = Lathe(10, Green, (.05f, -.16f), (.16f, -.13f), (.175f, -.05f), (.10f, .07f))
            .Smooth(50)
            .Glow(.85f)
            .Gloss(1);
        flask.Add(
            Lathe(8, Color.Hex(0xCFEFE0), (.10f, .07f), (.045f, .13f), (.045f, .23f), (.06f, .24f))
                .Smooth(40)
                .Gloss(1)
                .Glow(.2f)
        );
        return flask.Add(Lathe(7, Paints.Wood, (.04f, .23f), (.05f, .30f)));
    }
}
