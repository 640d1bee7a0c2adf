/*
 * Builds the mesh of a walking ink bottle, of the blot it throws and of the burning puddle. Build
 * ties the bottle to the chest joint and the lid to J.Pack, so the clips can open the lid alone.
 * There is no torso or head: the bottle stands for both and carries the face. Blot and Puddle have
 * their own builders and share only the colours.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Enemies;

/// <summary>A bottle with legs and a lid on a hinge. What is in it was meant for signatures.</summary>
[Content]
public static class Inkwell
{
    private static readonly Color Ink = Color.Hex(0x3F4A78);
    private static readonly Color Glass = Color.Hex(0x8FA0D8);
    private static readonly Color Brass = Color.Hex(0xC79A45);
    private static readonly Color Burning = Color.Hex(0x7A5CFF);

    /// <summary>
    /// Must stay above Body, which takes it at once. Legs also sets how high the bottle stands,
    /// while the heights of Pack and of the lid are written out, so a change to Legs means moving
    /// those two by hand.
    /// </summary>
    private static readonly Figure Figure = new()
    {
        Legs = .20f,
        Torso = .56f,
        Girth = .98f,
        Arms = .72f,
        Limbs = .62f,
        // The hinge of his lid, behind the neck.
        Pack = new(0, .88f, -.15f),
    };

    public static Character Body { get; } = new("Inkwell", Figure, Build);

    /// <summary>The blot that he throws, turning about its middle.</summary>
    public static Model Blot { get; } = Modeller.Make(BuildBlot, Shading.Part);

    /// <summary>The puddle where the blot has landed, one metre in radius; it burns.</summary>
    public static Model Puddle { get; } = Modeller.Make(BuildPuddle, Shading.None);

    private static Geometry Build(Figure figure)
    {
        var body = figure.BuildLegs(Ink.Times(.8f)).Add(figure.BuildShoes(Paints.Ink.Times(1.3f)));
        body.Add(figure.BuildArms(Glass.Times(.8f))).Add(figure.BuildHands(Glass, 1.25f));
        return body.Add(BuildBottle().Move(0, figure.Legs, 0).On(J.Chest)).Add(BuildLid().On(J.Pack));
    }

    /// <summary>
    /// Paint comes after Move, so its limits of .30 and .45 count from the foot of the bottle and
    /// not from the middle of the blob.
    /// </summary>
    private static Geometry BuildBottle()
    {
        // Dark up to where the ink stands, glass above.
        var bottle = Blob(.40f, .30f, .34f, Ink, .5f, 16, 9)
            .Move(0, .29f, 0)
            .Paint(
                (point, _, color) =>
                    point.Y > .45f ? Glass
                    : point.Y > .3f ? color.Times(1.25f)
                    : color
            )
            .Gloss(1);
        bottle.Add(
            Lathe(12, Glass, (.22f, .54f), (.17f, .60f), (.17f, .66f), (.22f, .68f), (.22f, .71f), (.15f, .71f))
                .Smooth(30)
                .Gloss(1)
        );
        // Closes the neck with a disc of ink as wide as the inner edge of the lip, .15, and only
        // .015 below its top.
        bottle.Add(Lathe(12, Ink.Times(.5f), (.15f, .695f), (0, .695f)));
        var label = Cube(.46f, .19f, .03f, Paints.Paper, .01f)
            .Add(Cube(.30f, .025f, .01f, Paints.RockLow, 0), 0, .035f, .018f)
            .Add(Cube(.20f, .025f, .01f, Paints.RockLow, 0), 0, -.035f, .018f);
        bottle.Add(label, 0, .14f, .335f);
        foreach (var side in Side.Both)
        {
            // Pupil and brow are added before the eye is placed, so they go along with it. Both
            // pupils shift .012 towards the middle.
            var eye = Ball(.085f, .10f, .05f, Color.Hex(0xFFE36B))
                .Glow(.55f)
                .Add(Ball(.032f, .05f, .02f, Paints.Ink, 0), -side.Sign * .012f, -.005f, .042f);
            // The sign makes each brow slope down towards the middle, which gives the scowl on
            // both sides.
            eye.Add(Cube(.19f, .05f, .07f, Ink.Times(.75f), .015f).Turn(0, 0, side.Sign * 16), 0, .115f, .01f);
            bottle.Add(eye, side.Sign * .135f, .36f, .325f);
        }
        return bottle;
    }

    private static Geometry BuildLid()
    {
        var lid = Lathe(
                12,
                Brass,
                (.235f, 0),
                (.25f, .02f),
                (.25f, .06f),
                (.17f, .13f),
                (.05f, .155f),
                (.05f, .18f),
                (.075f, .21f),
                (0, .25f)
            )
            .Smooth(35);
        lid.Add(Cube(.12f, .07f, .08f, Paints.IronLow, .01f), 0, .01f, -.235f);
        // The lip of the bottle ends at .71 + .20 for the legs = .91, so the lid rests .005 above
        // it and does not cut into the glass.
        return lid.Move(0, .915f, 0);
    }

    private static Geometry BuildBlot()
    {
        var blot = Ball(.24f, .22f, .24f, Ink).Gloss(1);
        for (var i = 0; i < 7; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * 2.4f);
            // Spaces the seven drops evenly from top to bottom, from .857 through 0 to -.857,
            // never quite at a pole.
            var height = 1 - 2 * (i + .5f) / 7;
            // Completes the direction to length 1, so no normalising is needed: a height of .857
            // leaves a width of .515.
            var width = MathF.Sqrt(1 - height * height);
            var drop = Lathe(6, i % 2 == 0 ? Burning : Ink.Times(1.3f), (.09f, 0), (.05f, .11f), (0, .20f)).Smooth();
            var direction = new Vector3(cosine * width, height, sine * width);
            // The drops start at .17, inside the ball, so no gap shows at their feet; with a
            // length of .20 the tips reach .37.
            blot.Add(drop.Glow(i % 2 == 0 ? .8f : 0).Aim(direction), direction * .17f);
        }
        return blot;
    }

    private static Geometry BuildPuddle()
    {
        var outline = new Vector2[18];
        for (var i = 0; i < outline.Length; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / outline.Length);
            // Even points start at .98 and are drawn in, odd ones start at .78 and are pushed out,
            // which makes nine uneven lobes.
            outline[i] =
                new Vector2(cosine, sine)
                * (i % 2 == 0 ? .98f - .1f * Noise.Hash(i, 2) : .78f + .1f * Noise.Hash(i, 4));
        }
        var puddle = Extrude(.03f, 0, Ink.Times(.8f), outline).Turn(-90, 0, 0).Gloss(1);
        // The glowing pool is the same outline at .72, lifted by .008 so that the two tops do not
        // flicker.
        puddle.Add(
            Extrude(.03f, 0, Burning.Times(.6f), [.. outline.Select(point => point * .72f)]).Turn(-90, 0, 0).Glow(.5f),
            0,
            .008f,
            0
        );
        for (var i = 0; i < 7; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * 2.4f);
            // The gradient has a fixed height of .38 for all flames, so short and tall ones have
            // the same colour at the same height.
            var flame = Lathe(5, Burning, (.09f, 0), (.07f, .12f), (0, .30f + .12f * Noise.Hash(i, 3)))
                .Gradient(0, .38f, Burning, Color.Hex(0xC9B4FF))
                .Glow(.9f);
            // Flames wind outwards from .16 to .70, well inside the one metre.
            puddle.Add(flame, cosine * (.16f + .09f * i), 0, sine * (.16f + .09f * i));
        }
        return puddle;
    }
}
