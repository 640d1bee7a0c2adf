/*
 * Shapes the furnaces from simple solids, in metres, as static models. The big furnace comes in
 * pieces: the body stands still, while fire, jaw and lids are each built round an origin of their
 * own, so that they can move. The matching place says where that origin sits on the body, already
 * converted by WorldScale. Piece and place therefore belong together, and a change to the mouth or
 * eyes in the body has to be carried over to both. The stovelet is a single model with its fire
 * and ticket built in.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Floors;

/// <summary>
/// The furnaces of the sixth floor. They are alive, they are hungry, and they have all taken a number.
/// </summary>
[Content]
public static class Furnaces
{
    /// <summary>
    /// Static initialisers run from top to bottom, so the colours have to stay above the models
    /// whose builders read them.
    /// </summary>
    private static readonly Color Iron = Color.Hex(0x55495A);
    private static readonly Color Brass = Paints.Gold.Times(.78f);
    private static readonly Color Ember = Color.Hex(0xFF7A2E);

    /// <summary>
    /// The body of a furnace, 3 metres high. Its chimney bends back into the wall. Without fire, jaw and lids.
    /// </summary>
    public static Model Body { get; } = Modeller.Make(BuildBody);

    /// <summary>The fire behind its teeth; grows and shrinks with its breath.</summary>
    public static Model Fire { get; } = Modeller.Make(BuildFire, Shading.None);
    /// <summary>
    /// The height is that of the mouth in BuildBody. The front of the fire comes to 1.08 + .08 +
    /// .05 = 1.21, just behind the backs of the teeth at 1.2 + .08 - .04 = 1.24, before the mouth
    /// is tilted.
    /// </summary>
    public static Vector3 FirePlace { get; } = WorldScale.ToObject(new(0, 1.02f, 1.08f));

    /// <summary>The ash drawer: a lower lip that drops.</summary>
    public static Model Jaw { get; } = Modeller.Make(BuildJaw, Shading.Part);
    /// <summary>
    /// The jaw's top lies at .55 + .1 = .65, a hair under the mouth's lower bar, which ends at 1.02
    /// - .29 - .06 = .67.
    /// </summary>
    public static Vector3 JawPlace { get; } = WorldScale.ToObject(new(0, .55f, 1.06f));

    /// <summary>Two shutters: brows as long as they are up, lids when they have come down.</summary>
    public static Model Lids { get; } = Modeller.Make(BuildLids, Shading.Part);
    /// <summary>
    /// This is .34 above the middle of the eyes at 1.86, so the lids must sink about that far to
    /// cover them.
    /// </summary>
    public static Vector3 LidsPlace { get; } = WorldScale.ToObject(new(0, 2.2f, .93f));

    /// <summary>A small furnace of a metre, with its ticket between its teeth.</summary>
    public static Model Stovelet { get; } = Modeller.Make(BuildStovelet);

    private static Geometry BuildBody()
    {
        // Pairs are radius and height. The paint, darker below and lighter above, goes on before
        // anything is added, so it touches the iron shell alone.
        var body = Lathe(
                14,
                Iron,
                (.72f, .28f),
                (1.04f, .55f),
                (1.2f, 1.0f),
                (1.17f, 1.5f),
                (.98f, 2.05f),
                (.66f, 2.42f),
                (.4f, 2.52f)
            )
            .Smooth(35)
            .Paint((point, normal, color) => color.Times(.8f + .14f * point.Y + .12f * normal.Y));
        body.Add(Lathe(14, Brass, (1.09f, .52f), (1.13f, .5f), (1.15f, .64f), (1.1f, .66f)));
        body.Add(Lathe(14, Brass, (.72f, 2.36f), (.77f, 2.38f), (.72f, 2.47f), (.6f, 2.5f)));
        body.Add(BuildChimney()).Add(BuildFeet()).Add(BuildMouth().Turn(-8, 0, 0), 0, 1.02f, 1.2f);
        foreach (var side in (float[])[-1, 1])
        {
            // BuildLids repeats this tilt, outward turn and sideways distance; change them
            // together or the lids no longer fit the eyes.
            body.Add(BuildEye().Turn(-24, side * 17, 0), side * .4f, 1.86f, .94f);
            body.AddFine(Rivets(side));
        }
        return body;
    }

    private static Geometry BuildChimney()
    {
        // The pipe starts at 2.4, below the shell's upper edge at 2.52, so that no gap shows
        // between them.
        var pipe = Tube(
            9,
            Iron.Times(1.15f),
            (new(0, 2.4f, 0), .3f),
            (new(0, 3.0f, -.02f), .28f),
            (new(0, 3.4f, -.25f), .28f),
            (new(0, 3.55f, -.75f), .28f),
            (new(0, 3.55f, -1.7f), .28f)
        );
        return pipe.Add(Lathe(9, Brass, (.34f, 2.72f), (.36f, 2.76f), (.36f, 2.88f), (.34f, 2.92f)));
    }

    private static Geometry BuildFeet()
    {
        var feet = new Geometry();
        foreach (var side in (float[])[-1, 1])
        foreach (var end in (float[])[-1, 1])
        {
            var foot = Blob(.24f, .22f, .3f, Brass, .55f, 8, 5).Move(0, .16f, .06f);
            // The foot was moved forward before this turn, so it points out of its corner: 28
            // degrees in front, 180 - 28 = 152 behind, mirrored by the side.
            feet.Add(foot.Turn(0, side * (end > 0 ? 28 : 152), 0), side * .66f, 0, end * .62f);
        }
        return feet;
    }

    /// <summary>A gauge that looks at passers-by.</summary>
    private static Geometry BuildEye()
    {
        // A lathe stands upright, so each disc is turned by 90 degrees to face +z, and its heights
        // become depths.
        var eye = Lathe(12, Brass, (.3f, -.06f), (.3f, .08f), (.24f, .1f)).Turn(90, 0, 0);
        eye.Add(Lathe(12, Paints.Paper, (.24f, .085f), (.22f, .105f)).Turn(90, 0, 0).Glow(.25f));
        eye.Add(Lathe(8, Paints.Ink, (.105f, .1f), (.09f, .125f)).Turn(90, 0, 0), 0, -.05f, 0);
        return eye.AddFine(Ball(.03f, Color.White, 0).Glow(.6f), .04f, .0f, .125f);
    }

    private static Geometry BuildMouth()
    {
        var mouth = new Geometry();
        foreach (var side in (float[])[-1, 1])
            mouth.Add(Cube(.13f, .62f, .24f, Brass, .03f).Turn(0, 0, side * -7), side * .6f, .02f, 0);
        mouth
            .Add(Cube(1.34f, .13f, .26f, Brass, .03f), 0, .33f, 0)
            .Add(Cube(1.16f, .12f, .24f, Brass, .03f), 0, -.29f, 0);
        // Five teeth stand at -.42 to .42 with gaps of .21 - .09 = .12, through which the fire
        // shows. They reach slightly into both bars.
        for (var tooth = -2; tooth <= 2; tooth++)
            mouth.Add(Cube(.09f, .52f, .08f, Paints.IronLow, 0), tooth * .21f, .01f, .08f);
        return mouth;
    }

    private static Geometry Rivets(float side)
    {
        var rivets = new Geometry();
        for (var i = 0; i < 4; i++)
        {
            // Angles count from the front, about 43 to 98 degrees, which keeps the rivets clear of
            // the mouth. The side flips only the sine, so both rows mirror each other.
            var (sine, cosine) = MathF.SinCos((.75f + i * .32f) * side);
            rivets.Add(Ball(.05f, Iron.Times(1.4f), 0), sine * 1.2f, 1.2f, cosine * 1.2f);
        }
        return rivets;
    }

    private static Geometry BuildFire()
    {
        var fire = Cube(1.12f, .56f, .1f, Ember, 0).Move(0, 0, .08f);
        // The limits are half the cube's height of .56 and must follow it.
        fire.Gradient(-.28f, .28f, Paints.FlameHigh, Color.Hex(0xFF5A1E));
        return fire.Glow(1);
    }

    private static Geometry BuildJaw()
    {
        var jaw = Cube(1.0f, .2f, .5f, Iron.Times(1.2f), .05f).Move(0, 0, .12f);
        // The drawer's front is at .12 + .25 = .37, so the handle, from .35 to .45, is sunk in by
        // .02.
        return jaw.Add(Cube(.34f, .07f, .1f, Brass, .02f), 0, 0, .4f);
    }

    private static Geometry BuildLids()
    {
        var lids = new Geometry();
        foreach (var side in (float[])[-1, 1])
            lids.Add(
                Blob(.32f, .1f, .16f, Iron.Times(.72f), .5f, 8, 4).Turn(-24, side * 17, side * -9),
                side * .4f,
                0,
                .02f
            );
        return lids;
    }

    private static Geometry BuildStovelet()
    {
        var stove = Lathe(10, Iron.Times(1.12f), (.26f, .2f), (.4f, .34f), (.42f, .62f), (.3f, .86f), (.14f, .92f))
            .Smooth(35);
        stove.Add(Lathe(7, Iron.Times(1.3f), (.1f, .88f), (.1f, 1.16f), (.16f, 1.18f), (.16f, 1.26f)));
        stove.Add(Lathe(10, Brass, (.4f, .3f), (.425f, .32f), (.425f, .38f), (.4f, .4f)));
        foreach (var side in (float[])[-1, 1])
        {
            // The legs reach .24, a little into the shell that begins at .2. With the one behind
            // they make three.
            stove.Add(Lathe(6, Brass, (.05f, 0), (.09f, .24f)), side * .2f, 0, .14f);
            stove.Add(Ball(.085f, Paints.Paper, 1).Glow(.3f), side * .14f, .73f, .32f);
            stove.Add(Ball(.042f, Paints.Ink, 0), side * .14f, .725f, .4f);
        }
        stove.Add(Lathe(6, Brass, (.05f, 0), (.09f, .24f)), 0, 0, -.24f);
        stove.Add(Cube(.36f, .15f, .06f, Ember, 0).Glow(1), 0, .53f, .39f);
        stove
            .Add(Cube(.44f, .05f, .1f, Brass, .01f), 0, .63f, .39f)
            .Add(Cube(.44f, .05f, .1f, Brass, .01f), 0, .44f, .4f);
        // QueueMachines enlarges the same ticket for its number machine, so a change to its shape
        // shows in both.
        return stove.Add(BuildTicket().Scale(.9f).Turn(24, 10, 8), .1f, .5f, .48f);
    }

    /// <summary>A number on paper; nobody has ever seen it called.</summary>
    internal static Geometry BuildTicket() =>
        Cube(.3f, .2f, .015f, Paints.Paper, 0).Add(Cube(.2f, .07f, .018f, Paints.Wax, 0), 0, 0, .002f);
}
