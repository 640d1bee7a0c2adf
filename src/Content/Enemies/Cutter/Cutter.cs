using Torvik.Content.Bosses;
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Enemies;

/// <summary>
/// The paper guillotine of the third floor, promoted. It throws its own blade, with the deadline tied to it.
/// </summary>
[Content]
public static class Cutter
{
    private static readonly Color Frame = Color.Hex(0x84778A);
    private static readonly Color Mat = Color.Hex(0x62A58F);
    private static readonly Color Trousers = Color.Hex(0x3E3A55);

    /// <summary>Degrees by which the board leans back, so that it is read from above.</summary>
    private const float Lean = -16;

    private static readonly Figure Figure = new()
    {
        Legs = .46f,
        Torso = .74f,
        Girth = .98f,
        Arms = 1.25f,
        Limbs = .72f,
    };

    /// <summary>Where the sheet comes out, in metres.</summary>
    private static readonly Vector3 Slot = new(0, .845f, .045f);

    /// <summary>The sheet in its mouth hangs on <see cref="J.Pack"/>.</summary>
    public static Character Body { get; } = new("Cutter", Figure.Rig.With(J.Pack, Slot), () => Build(Figure));

    /// <summary>The blade in the right hand; hide it while it flies.</summary>
    public static Model Blade { get; } = Modeller.Make(() => Figure.InHand(BuildBlade()), Shading.Body);

    /// <summary>The same blade in flight, turning about its middle.</summary>
    public static Model FlyingBlade { get; } =
        Modeller.Make(() => BuildBlade().Move(0, -.42f, 0).Turn(0, 90, 0), Shading.Part);

    private static Geometry Build(Figure figure)
    {
        var body = figure.BuildLegs(Trousers).Add(figure.BuildShoes(Paints.Ink));
        body.Add(figure.BuildArms(Color.Hex(0xEFE8DA), .5f)).Add(figure.BuildForearms(Frame));
        body.Add(figure.BuildHands(Frame.Times(1.1f), 1.35f));
        body.Add(Blob(.24f, .13f, .16f, Trousers, .75f, 10, 5).Move(0, figure.Legs + .02f, .03f).On(J.Hips));
        body.Add(BuildBoard().Turn(Lean, 0, 0).Move(0, figure.Legs + .02f, .06f).On(J.Chest));
        body.Add(BuildEyes().Turn(Lean, 0, 0).Move(0, figure.Neck - .02f, -.13f).On(J.Head));
        return body.Add(BuildTongue().Move(Slot).On(J.Pack));
    }

    /// <summary>A cutting mat in a frame, with a slot for a mouth. It stands on the hips.</summary>
    private static Geometry BuildBoard()
    {
        var board = Cube(.78f, .80f, .10f, Frame, .03f).Move(0, .40f, 0);
        board.Add(Cube(.66f, .66f, .02f, Mat, .01f), 0, .40f, .052f);
        for (var i = 0; i < 4; i++)
        {
            board.AddFine(Cube(.64f, .010f, .008f, Mat.Times(1.45f), 0), 0, .15f + i * .165f, .066f);
            board.AddFine(Cube(.010f, .64f, .008f, Mat.Times(1.45f), 0), -.245f + i * .165f, .40f, .066f);
        }
        // The ruler along the top, and the hinge that the blade once had.
        board.Add(Cube(.86f, .09f, .15f, Paints.WoodHigh, .02f), 0, .80f, .01f);
        for (var i = 0; i < 8; i++)
            board.AddFine(Cube(.008f, i % 2 == 0 ? .05f : .03f, .008f, Paints.Ink, 0), -.37f + i * .106f, .80f, .088f);
        board.Add(Lathe(8, Paints.IronHigh, (.07f, -.10f), (.07f, .10f)).Turn(90, 0, 0), -.38f, .06f, .02f);
        board.Add(Cube(.46f, .10f, .03f, Paints.Ink, .01f), 0, .34f, .068f);
        board.Add(Cube(.50f, .03f, .05f, Paints.IronHigh, 0), 0, .40f, .08f);
        return board.Add(BuildNote().Turn(0, 180, 7), .06f, .46f, -.056f);
    }

    /// <summary>A note that a colleague has stuck on the back: an arrow down, and two exclamation marks.</summary>
    private static Geometry BuildNote()
    {
        var note = Cube(.34f, .30f, .012f, Paints.Paper, 0).Add(Cube(.13f, .05f, .016f, Paints.Amber, 0), 0, .15f, 0);
        note.Add(Cube(.045f, .12f, .008f, Paints.Wax, 0), 0, .03f, .009f);
        note.Add(Extrude(.008f, 0, Paints.Wax, new(-.075f, 0), new(0, -.09f), new(.075f, 0)), 0, -.02f, .009f);
        foreach (var side in Side.Both)
            note.AddFine(Cube(.02f, .07f, .008f, Paints.Wax, 0), side.Sign * .12f, .03f, .009f)
                .AddFine(Cube(.02f, .02f, .008f, Paints.Wax, 0), side.Sign * .12f, -.04f, .009f);
        return note;
    }

    /// <summary>Eyes that look over the upper edge, as a frog's do.</summary>
    private static Geometry BuildEyes()
    {
        var eyes = new Geometry();
        foreach (var side in Side.Both)
        {
            eyes.Add(Ball(.115f, .12f, .10f, Frame.Times(1.15f)), side.Sign * .155f, .12f, -.02f);
            eyes.Add(Ball(.082f, .085f, .05f, Color.Hex(0xFFE36B)).Glow(.55f), side.Sign * .15f, .135f, .055f);
            eyes.Add(Ball(.030f, .044f, .018f, Paints.Ink, 0), side.Sign * .135f, .135f, .098f);
            var lid = Cube(.21f, .05f, .12f, Frame.Times(.62f), .015f).Turn(8, 0, side.Sign * 16);
            eyes.Add(lid, side.Sign * .155f, .215f, .03f);
        }
        return eyes;
    }

    /// <summary>A sheet that never comes out straight.</summary>
    private static Geometry BuildTongue()
    {
        var sheet = Cube(.38f, .012f, .34f, Paints.Paper, 0).Move(0, 0, .17f).Turn(38, 0, 0);
        for (var i = 0; i < 3; i++)
            sheet.AddFine(Cube(.24f, .008f, .02f, Paints.Iron, 0).Move(0, .010f, .13f + i * .06f).Turn(38, 0, 0));
        return sheet.Move(.01f, 0, 0);
    }

    /// <summary>A blade as long as an arm, with a red knob to pull and an alarm clock for the deadline.</summary>
    private static Geometry BuildBlade()
    {
        var blade = Extrude(
            .045f,
            .012f,
            Paints.Iron,
            new(-.05f, .02f),
            new(.11f, .10f),
            new(.20f, .36f),
            new(.17f, .68f),
            new(.02f, .98f),
            new(-.07f, .96f),
            new(-.06f, .50f)
        );
        blade.Paint((point, _, color) => color.Mix(Color.Hex(0xE6EEF6), (point.X - .02f) / .14f)).Gloss(.6f);
        blade.Add(Lathe(8, Paints.Wax, (.05f, -.20f), (.06f, -.14f), (.045f, .04f)).Smooth(40));
        var clock = Lathe(10, Paints.Wax, (.10f, -.05f), (.115f, -.03f), (.115f, .03f), (.10f, .05f));
        clock.Add(Lathe(10, Color.Hex(0xFFF6DC), (.088f, .051f), (.088f, .056f)).Glow(.45f));
        clock.Add(Cube(.014f, .012f, .07f, Paints.Ink, 0), 0, .06f, -.025f);
        clock.Add(Cube(.05f, .012f, .014f, Paints.Ink, 0), .02f, .06f, 0);
        foreach (var side in Side.Both)
            clock.Add(Ball(.042f, Paints.Gold), side.Sign * .07f, 0, -.11f);
        return blade.Turn(0, -90, 0).Add(clock.Turn(0, 0, -90).Turn(-90, 0, 0), .055f, .30f, .02f);
    }
}
