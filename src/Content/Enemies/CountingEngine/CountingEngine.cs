/*
 * Models the engine from lathed, boxed and tubed shapes, and its button as a model of its own.
 * Build hangs each part on the bone that carries it: the drum on the hips, desk and pipes on the
 * chest, the drawer on the pack. Those parts are modelled about the axle and then moved there,
 * while arms and legs take their joints from the figure's rig. Add changes the geometry it is
 * called on, so the build methods gather their parts in one and return it. Axle and Figure have to
 * stay above Body, whose initialiser reads them.
 */
using Torvik.Content.Bosses;
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Enemies;

/// <summary>All brass. Its body is a wheel, so that it can roll; its drawer opens when it has an opinion.</summary>
[Content]
public static class CountingEngine
{
    private static readonly Color Brass = Color.Hex(0xE0A73E);
    private static readonly Color Dark = Color.Hex(0x8E5F2C);
    private static readonly Color Iron = Color.Hex(0x4C4658);
    private static readonly Color Digit = Color.Hex(0xFF5A3C);

    /// <summary>The place of the wheel's axle, standing, in metres.</summary>
    internal static readonly Vector3 Axle = new(0, .92f, 0);

    /// <summary>
    /// Body replaces three pivots of this rig: hips, chest and pack. BuildLegs and BuildArms read
    /// the knees, elbows and the rest from it, so bars and joints follow when these numbers change.
    /// </summary>
    private static readonly Figure Figure = new()
    {
        Legs = .52f,
        Torso = .86f,
        Girth = 1.62f,
        Arms = 1.6f,
        Limbs = 1.35f,
        Head = 1.05f,
        Stoop = .04f,
    };

    /// <summary>
    /// The wheel turns with the hips and all the rest with the chest, about the same axle: turn one against the other
    /// to roll. The drawer hangs on <see cref="J.Pack"/> and comes out by turning it to -24 about x.
    /// </summary>
    public static Character Body { get; } =
        new(
            "CountingEngine",
            Figure.Rig.With(J.Hips, Axle).With(J.Chest, Axle).With(J.Pack, Axle + new Vector3(0, .62f, -.1f)),
            () => Build(Figure)
        );

    /// <summary>A button: small change, at speed.</summary>
    public static Model Button { get; } = Modeller.Make(BuildButton, Shading.Part);

    private static Geometry Build(Figure figure)
    {
        // Move(Axle) lifts each of these parts by .92 m, from zero to the shared pivot. With the
        // drum on the hips and the desk on the chest, the wheel can turn while the keys stay in
        // front.
        var body = BuildLegs(figure).Add(BuildDrum().Move(Axle).On(J.Hips)).Add(BuildDesk().Move(Axle).On(J.Chest));
        body.Add(BuildDrawer().Move(Axle).On(J.Pack)).Add(BuildArms(figure)).Add(BuildPipes().Move(Axle).On(J.Chest));
        return body.Add(figure.OnHead(BuildHead()));
    }

    private static Geometry BuildLegs(Figure figure)
    {
        var legs = figure.BuildFeet(side =>
            Cube(.30f, .13f, .42f, Iron, .04f)
                .Move(0, .065f, .06f)
                .Add(Cube(.24f, .10f, .12f, Brass, .03f), 0, .12f, .22f)
        );
        foreach (var side in Side.Both)
        {
            // Pivots are in world units and the shapes in metres, hence the division; without it
            // the bars would miss their joints.
            var hip = figure.Rig.Pivots[(int)side.Leg] / WorldScale.UnitsPerMetre;
            var knee = figure.Rig.Pivots[(int)side.Shin] / WorldScale.UnitsPerMetre;
            legs.Add(Carpentry.Bar(hip + new Vector3(0, .12f, 0), knee, .085f, Dark, 8).On(side.Leg));
            legs.Add(Lathe(8, Brass, (.11f, -.07f), (.11f, .07f)).Turn(0, 0, 90).Move(knee).On(side.Shin));
            // Straight down from the knee to .10, which is inside the foot: that block is .13 high
            // and stands on zero, so no gap shows at the ankle.
            legs.Add(Carpentry.Bar(knee, knee with { Y = .10f }, .075f, Iron, 8).On(side.Shin));
        }
        return legs;
    }

    /// <summary>Two cogwheels with a barrel of numbers between them.</summary>
    private static Geometry BuildDrum()
    {
        // A lathe turns its profile about y; the quarter turn about z lays the barrel along x, as
        // an axle lies.
        var drum = Lathe(16, Dark, (.47f, -.40f), (.50f, -.38f), (.50f, .38f), (.47f, .40f)).Smooth(30).Turn(0, 0, 90);
        foreach (var side in Side.Both)
        {
            var cog = Lathe(16, Brass, (.46f, -.07f), (.55f, -.06f), (.55f, .06f), (.46f, .07f));
            // Twelve teeth at 30 degrees close the circle, every other one a little darker so that
            // the turning can be seen. A tooth spans .52 to .65 from the centre: its root sits in
            // the rim of .55, and its tip is about where CountingEngineClips.RollRadius puts the
            // floor.
            for (var i = 0; i < 12; i++)
                cog.Add(
                    Cube(.13f, .11f, .13f, Brass.Times(i % 2 == 0 ? 1 : .92f), .02f)
                        .Move(0, 0, .585f)
                        .Turn(0, i * 30, 0)
                );
            // The hub is modelled towards +y, and the quarter turn below sends +y to -x. For the
            // side with Sign 1 the scale of -1 flips it first, so it ends up towards +x; with Sign
            // -1 it stays and ends up towards -x. Both hubs face outwards.
            cog.Add(Lathe(10, Iron, (.16f, .06f), (.14f, .13f), (.05f, .15f)).Scale(1, -side.Sign, 1));
            drum.Add(cog.Gloss(.7f).Turn(0, 0, 90), side.Sign * .43f, 0, 0);
        }
        return drum;
    }

    /// <summary>The front of a till: the sum in red, and keys that are never asked.</summary>
    private static Geometry BuildDesk()
    {
        var desk = Cube(.72f, .24f, .14f, Iron, .03f).Move(0, .27f, .45f);
        desk.Add(Cube(.62f, .16f, .03f, Paints.Ink, 0), 0, .275f, .522f);
        // The digits stand at -.21, -.07, .07 and .21, centred on the plate. The plate's face is
        // at .537 and the digits reach .546, so they stand clear of it and do not flicker.
        for (var i = 0; i < 4; i++)
            desk.Add(BuildZero().Move(-.21f + i * .14f, .275f, .54f));
        for (var row = 0; row < 2; row++)
        for (var i = 0; i < 5; i++)
        {
            var key = Lathe(6, i == 4 ? Paints.Wax : Paints.Paper, (.045f, 0), (.04f, .035f)).Turn(74, 0, 0);
            desk.Add(key, -.24f + i * .12f, .09f - row * .10f, .485f - row * .01f);
        }
        return desk;
    }

    private static Geometry BuildZero()
    {
        var zero = new Geometry();
        // One pass sets an upright at the side and a crossbar above or below, with the same sign
        // for x and y; two passes close the ring.
        foreach (var side in Side.Both)
            zero.Add(Cube(.020f, .115f, .012f, Digit, 0), side.Sign * .034f, 0, 0)
                .Add(Cube(.085f, .020f, .012f, Digit, 0), 0, side.Sign * .050f, 0);
        return zero.Glow(1);
    }

    /// <summary>The drawer under the keys; there is a button in it.</summary>
    private static Geometry BuildDrawer()
    {
        // The hinge is .62 above the axle and .1 behind it, so the drawer's middle hangs .82 below
        // and .40 ahead of it. At -24 degrees that becomes about .59 below and .70 ahead: it
        // swings out by .3 m and rises a little.
        var drawer = Cube(.70f, .19f, .42f, Dark, .025f).Move(0, -.20f, .30f);
        drawer.Add(Cube(.74f, .21f, .06f, Brass, .025f), 0, -.20f, .52f).Add(Ball(.05f, Iron), 0, -.20f, .58f);
        // The buttons lie on the drawer's top at -.105. Growing turns and a depth that changes
        // between .30 and .38 make them look tossed in.
        for (var i = 0; i < 5; i++)
            drawer.Add(BuildButton().Scale(.55f).Turn(8 * i, 40 * i, 0), -.24f + i * .12f, -.095f, .30f + i % 2 * .08f);
        return drawer.Gloss(.4f);
    }

    private static Geometry BuildArms(Figure figure)
    {
        var arms = new Geometry();
        foreach (var side in Side.Both)
        {
            var shoulder = figure.Rig.Pivots[(int)side.Arm] / WorldScale.UnitsPerMetre;
            var elbow = figure.Rig.Pivots[(int)side.Forearm] / WorldScale.UnitsPerMetre;
            var wrist = figure.Rig.Pivots[(int)side.Hand] / WorldScale.UnitsPerMetre;
            // The ball is centred on the pivot, so the shoulder stays closed at whatever angle the
            // arm takes.
            arms.Add(Ball(.16f, Brass).Gloss(.7f).Move(shoulder).On(side.Arm));
            arms.Add(Carpentry.Bar(shoulder, elbow, .075f, Iron, 8).On(side.Arm));
            arms.Add(Lathe(8, Brass, (.12f, -.06f), (.12f, .06f)).Turn(0, 0, 90).Move(elbow).On(side.Forearm));
            arms.Add(Carpentry.Bar(elbow, wrist, .115f, Brass.Times(.94f), 8).Gloss(.6f).On(side.Forearm));
            // Boxing gloves of iron, with rivets for knuckles.
            var fist = Cube(.27f, .28f, .30f, Iron, .06f);
            // The rivets are centred on the fist's front face, at half its depth of .30, so half
            // of each stands out.
            for (var i = 0; i < 3; i++)
                fist.AddFine(Ball(.035f, Brass, 0), -.08f + i * .08f, -.05f, .15f);
            arms.Add(fist.Move(wrist + new Vector3(0, -.13f, .02f)).On(side.Hand));
        }
        return arms;
    }

    /// <summary>Pipes that whistle once it has less than half of its health.</summary>
    private static Geometry BuildPipes()
    {
        var pipes = new Geometry();
        foreach (var side in Side.Both)
        {
            var pipe = Tube(
                8,
                Dark.Times(1.1f),
                (new(side.Sign * .20f, .30f, -.36f), .075f),
                (new(side.Sign * .22f, .58f, -.46f), .075f),
                (new(side.Sign * .24f, .86f, -.40f), .075f)
            );
            pipes
                .Add(pipe)
                .Add(Lathe(8, Brass, (.075f, 0), (.11f, .05f), (.10f, .08f)), side.Sign * .245f, .84f, -.39f);
            // The mouth of the pipe: a dark disc .001 above the collar's top, enough to keep the
            // two faces apart.
            pipes.Add(Lathe(8, Paints.Ink, (.08f, .081f), (.08f, .083f)), side.Sign * .245f, .84f, -.39f);
        }
        return pipes;
    }

    /// <summary>A desk bell with eyes. It rings when it is hit.</summary>
    private static Geometry BuildHead()
    {
        var head = Lathe(14, Brass, (.30f, .02f), (.33f, .05f), (.31f, .16f), (.23f, .29f), (.08f, .36f), (0, .365f))
            .Smooth(45)
            .Gloss(1);
        head.Add(Lathe(10, Iron, (.20f, -.08f), (.20f, .04f)))
            .Add(Lathe(8, Iron, (.035f, .35f), (.035f, .41f), (.07f, .42f), (.05f, .46f)));
        foreach (var side in Side.Both)
        {
            head.Add(
                Lathe(10, Iron, (.10f, -.03f), (.10f, .05f)).Turn(84, side.Sign * 14, 0),
                side.Sign * .125f,
                .155f,
                .255f
            );
            // Same turn and same place as the socket before it, so both share one axis, and the
            // light begins at .05, where the socket ends.
            head.Add(
                Lathe(10, Color.Hex(0xFFE36B), (.075f, .05f), (.06f, .07f)).Glow(.9f).Turn(84, side.Sign * 14, 0),
                side.Sign * .125f,
                .155f,
                .255f
            );
            head.Add(Ball(.026f, .038f, .014f, Paints.Ink, 0), side.Sign * .132f, .155f, .33f);
            head.Add(
                Cube(.18f, .045f, .09f, Dark, .012f).Turn(8, side.Sign * 14, side.Sign * 18),
                side.Sign * .135f,
                .255f,
                .27f
            );
        }
        // Tips the face up by 8 degrees. It comes last so that bell, eyes and brows tip as one.
        return head.Turn(-8, 0, 0);
    }

    private static Geometry BuildButton()
    {
        var button = Lathe(10, Brass, (.13f, -.025f), (.15f, -.01f), (.15f, .025f), (.12f, .03f), (.11f, .015f))
            .Smooth(25)
            .Gloss(.9f);
        // The four holes are iron discs. They rise .004 above the sunken face at .015 and stay
        // under the rim at .03.
        foreach (var (x, z) in ((float, float)[])[(-.035f, -.035f), (.035f, -.035f), (-.035f, .035f), (.035f, .035f)])
            button.AddFine(Lathe(4, Iron, (.017f, .015f), (.017f, .019f)), x, 0, z);
        return button;
    }
}
