/*
 * Models the stamper as geometry, together with the mark his stamp leaves on the floor. Body keeps
 * the proportions and hands over Build, which receives a Figure and joins legs, barrel, arms,
 * head, stamp and ink pad into one Geometry. Arms, stamp and pad find their joints through Place
 * and so follow the rig, while the barrel keeps measures of its own. Print needs no figure: it
 * comes from BuildPrint alone.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Enemies;

/// <summary>A barrel with one fist of rubber. The other hand holds the ink.</summary>
[Content]
public static class Stamper
{
    private static readonly Color Red = Color.Hex(0xC8455A);
    private static readonly Color Ink = Color.Hex(0x4A63C8);
    private static readonly Color Skin = Color.Hex(0xB98A6A);

    /// <summary>
    /// Legs lifts the barrel, but BuildBarrel takes no figure: a new Torso or Girth leaves its size
    /// as it is, and the profile there has to be changed by hand.
    /// </summary>
    public static Character Body { get; } =
        new(
            "Stamper",
            new()
            {
                Legs = .36f,
                Torso = .80f,
                Girth = 1.34f,
                Arms = 1.25f,
                Limbs = 1.25f,
                Head = .92f,
                Stoop = .05f,
            },
            Build
        );

    /// <summary>
    /// The print that stays on the floor: approved. In blue, as red circles are blows that are about to land.
    /// </summary>
    public static Model Print { get; } = Modeller.Make(static () => BuildPrint(Ink).Glow(.15f), Shading.None);

    private static Geometry Build(Figure figure)
    {
        var trousers = Color.Hex(0x4A3F55);
        var body = figure
            .BuildLegs(trousers)
            .Add(figure.BuildHips(trousers))
            .Add(figure.BuildShoes(Paints.Ink.Times(1.4f)));
        // The barrel is built upwards from zero, so it is lifted by the length of the legs. Add
        // changes body in place, which is why its result can be dropped.
        body.Add(BuildBarrel().Move(0, figure.Legs, 0).On(J.Chest));
        body.Add(BuildArm(figure, Side.Right, 1.35f)).Add(BuildArm(figure, Side.Left, .9f));
        var head = ClerkHead.Build(Skin, .5f);
        var cap = Lathe(12, Color.Hex(0x3F3A55), (.29f, 0), (.32f, .08f), (.36f, .15f), (.30f, .19f), (0, .20f))
            .Smooth(35);
        body.Add(figure.OnHead(head.Add(cap.Turn(-14, 0, 6), 0, .345f, -.015f)))
            .Add(figure.OnHead(ClerkHead.Jaw(Skin), J.Jaw));
        return body.Add(BuildStamp(figure)).Add(BuildPad(figure));
    }

    private static Geometry BuildBarrel()
    {
        var barrel = Lathe(
                12,
                Red,
                (.40f, .0f),
                (.52f, .20f),
                (.56f, .42f),
                (.53f, .66f),
                (.42f, .84f),
                (.36f, .80f),
                (0, .80f)
            )
            .Smooth(24);
        var stave = 0;
        // Faces take turns in the order in which Each visits them: 0 is Red, 1 darker, 2 Red
        // again. The hoops come after this step, or they would be painted too.
        barrel.Each(face => Array.Fill(face.Colors, stave++ % 2 == 0 ? Red : Red.Times(.86f)));
        foreach (var (height, width) in ((float, float)[])[(.13f, .50f), (.60f, .545f)])
            barrel.Add(
                Lathe(12, Paints.IronLow, (width, 0), (width + .03f, .015f), (width + .03f, .085f), (width, .1f)),
                0,
                height,
                0
            );
        return barrel;
    }

    private static Geometry BuildArm(Figure figure, Side side, float thickness)
    {
        var shoulder = Place(figure, side.Arm);
        var elbow = Place(figure, side.Forearm);
        var wrist = Place(figure, side.Hand);
        var radius = .12f * thickness;
        var sleeve = Tube(
            8,
            Clerks.Shirt,
            (shoulder + (shoulder - elbow) * .2f, radius * .8f),
            (shoulder, radius * 1.15f),
            (elbow, radius),
            (Vector3.Lerp(elbow, wrist, .25f), radius * 1.05f)
        );
        // The bare arm begins at a tenth of the forearm and the sleeve ends at a quarter. This
        // overlap hides the seam, as the skin is thinner there than the sleeve.
        var skin = Tube(7, Skin, (Vector3.Lerp(elbow, wrist, .1f), radius * .8f), (wrist, radius * .85f));
        // The weight between the two joints is .5 at the height of the elbow and reaches 0 and 1
        // about .07 below and above it (.5 / 7), which spreads the bend over a short stretch.
        return sleeve.Add(skin).Between(side.Arm, side.Forearm, point => .5f + (point.Y - elbow.Y) * 7);
    }

    /// <summary>The stamp below the wrist: a knob of wood, a block, and the rubber.</summary>
    private static Geometry BuildStamp(Figure figure)
    {
        var stamp = Lathe(
                10,
                Paints.WoodHigh,
                (.22f, -.24f),
                (.15f, -.13f),
                (.10f, -.07f),
                (.155f, .02f),
                (.10f, .10f),
                (0, .12f)
            )
            .Smooth(40);
        stamp.Add(Cube(.60f, .17f, .50f, Paints.WoodLow.Times(.8f), .04f), 0, -.30f, 0);
        stamp.Add(Cube(.54f, .08f, .44f, Red.Times(1.1f), .02f).Glow(.15f), 0, -.42f, 0);
        return stamp.Move(Place(figure, J.HandR) + new Vector3(0, -.06f, .01f)).On(J.HandR);
    }

    private static Geometry BuildPad(Figure figure)
    {
        var hand = Blob(.115f, .12f, .125f, Skin, .68f, 9, 6);
        var pad = Lathe(9, Paints.IronLow, (.17f, 0), (.19f, .05f), (.16f, .05f), (0, .04f))
            .Add(Lathe(9, Red, (.155f, .045f), (0, .06f)).Glow(.2f));
        // Level while the forearm is held out.
        hand.Add(pad.Turn(90, 0, 0), 0, -.05f, .10f);
        // Scaled while still around zero: after the move, the same scale would also push the hand
        // away from its joint.
        return hand.Scale(1.1f).Move(Place(figure, J.HandL) + new Vector3(0, -.09f, .01f)).On(J.HandL);
    }

    /// <summary>A tick in a ring, flat on the ground.</summary>
    internal static Geometry BuildPrint(Color ink)
    {
        // Keeps the faces of the ring that look up. A face whose middle lies within .1 of the axis
        // goes as well, since it would cover the hole where the tick belongs.
        var print = Lathe(20, ink, (.78f, .02f), (.90f, .02f), (.90f, .025f), (.78f, .025f))
            .Drop((middle, normal) => normal.Y < .5f || middle.Z * middle.Z + middle.X * middle.X < .01f);
        // The farthest corner, (.52, .34), is about .62 from the middle, so the tick stays clear
        // of the ring, which begins at .78.
        var tick = Extrude(
            .01f,
            0,
            ink,
            new(-.46f, .02f),
            new(-.10f, -.38f),
            new(.52f, .34f),
            new(.38f, .46f),
            new(-.11f, -.12f),
            new(-.33f, .14f)
        );
        return print.Add(tick.Turn(-90, 0, 0), 0, .02f, 0);
    }

    /// <summary>
    /// Pivots are in world units and the shapes here in metres, hence the division. The value of
    /// the joint is its index in Pivots.
    /// </summary>
    private static Vector3 Place(Figure figure, J joint) => figure.Rig.Pivots[(int)joint] / WorldScale.UnitsPerMetre;
}
