using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Enemies;

/// <summary>A small man behind one enormous eyeglass. It finds something every time.</summary>
[Content]
public static class Inspector
{
    private static readonly Color Coat = Color.Hex(0x5C4A8C);
    private static readonly Color Violet = Color.Hex(0xA45CFF);
    private static readonly Color Skin = Color.Hex(0xB4A3C8);
    private static readonly Color Signal = Color.Hex(0xFF3B4E);

    /// <summary>The glass's middle, seen from the neck.</summary>
    private static readonly Vector3 Glass = new(.085f, .27f, .40f);

    private static readonly Figure Figure = new()
    {
        Legs = .44f,
        Torso = .46f,
        Girth = .74f,
        Arms = 1.1f,
        Limbs = .7f,
        Head = .92f,
        Stoop = .10f,
    };

    public static Character Body { get; } = new("Inspector", Figure, Build);

    /// <summary>A finding. It flies at the player to whom it belongs.</summary>
    public static Model Finding { get; } = Modeller.Make(BuildFinding, Shading.None);

    /// <summary>
    /// The place where the beam leaves the glass, for an object on the head's joint. The three lamps sit .43 round it.
    /// </summary>
    public static Vector3 Lens => WorldScale.ToObject(Glass * Figure.Head);

    private static Geometry Build(Figure figure)
    {
        var body = figure.BuildLegsInSkirt(Color.Hex(0x3B3550)).Add(figure.BuildShoes(Paints.Ink.Times(1.5f)));
        body.Add(figure.BuildTorso(Coat)).Add(figure.BuildArms(Coat)).Add(figure.BuildHands(Skin, 1.2f));
        body.Add(figure.OnChest(Clothes.Skirt(Coat, .10f, -.30f, .42f), J.Hips));
        body.Add(figure.OnChest(Blob(.29f, .19f, .25f, Coat.Times(.9f), .75f, 8, 4).Move(0, .03f, 0), J.Hips));
        body.Add(figure.OnChest(Clothes.Buttons(Paints.Gold, 3, .36f)));
        body.Add(figure.OnHead(BuildHead()));
        return body.Add(BuildNotebook(figure));
    }

    private static Geometry BuildHead()
    {
        var head = ClerkHead.Build(Skin, .6f);
        var bowler = Lathe(
                12,
                Coat.Times(.75f),
                (.37f, .02f),
                (.385f, 0),
                (.27f, .02f),
                (.265f, .12f),
                (.19f, .23f),
                (0, .27f)
            )
            .Smooth(40);
        bowler.Add(Lathe(12, Violet.Times(.8f), (.277f, .02f), (.275f, .07f)));
        head.Add(bowler.Scale(1, 1, .92f).Turn(-9, 0, -4), 0, .35f, .02f);
        return head.Add(BuildGlass().Turn(-14, 0, 0), Glass);
    }

    /// <summary>An eyeglass that faces forwards; the eye behind it is as large as a plate.</summary>
    private static Geometry BuildGlass()
    {
        var rim = Lathe(12, Paints.Gold, (.235f, -.03f), (.285f, -.02f), (.285f, .03f), (.235f, .04f), (.235f, -.03f))
            .Drop((_, normal) => MathF.Abs(normal.Y) > .98f)
            .Smooth(30);
        var eye = Lathe(12, Color.Hex(0xEDE6FF), (.24f, 0), (.20f, .045f), (.11f, .07f), (0, .078f))
            .Smooth(60)
            .Glow(.25f);
        eye.Add(Lathe(10, Violet, (.125f, .06f), (.12f, .085f), (0, .095f)).Glow(.85f).Gloss(1), .02f, 0, .015f);
        eye.Add(Lathe(9, Paints.Ink, (.052f, .09f), (.05f, .102f)), .02f, 0, .015f);
        eye.Add(Ball(.03f, .012f, .03f, Color.White, 0).Glow(.9f), -.035f, .102f, -.045f);
        var glass = rim.Add(eye);
        for (var i = 0; i < 3; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / 3);
            glass.Add(Ball(.048f, Signal, 0).Glow(.9f), sine * .285f, .02f, -cosine * .285f);
            glass.Add(Lathe(6, Paints.IronLow, (.05f, -.05f), (.05f, .0f)), sine * .285f, .0f, -cosine * .285f);
        }
        return glass.Turn(90, 0, 0);
    }

    /// <summary>A notebook for the left hand; the pencil is red.</summary>
    private static Geometry BuildNotebook(Figure figure)
    {
        var book = Cube(.22f, .28f, .05f, Violet.Times(.6f), 0)
            .Add(Cube(.19f, .25f, .052f, Paints.Paper, 0), .008f, 0, .004f);
        book.Add(Lathe(5, Signal, (.018f, -.13f), (.018f, .10f)).Turn(0, 0, 20), .02f, .0f, .045f);
        return figure.InLeftHand(book.Turn(-40, 0, 0).Move(0, .08f, .05f));
    }

    /// <summary>A cross, drawn in a temper.</summary>
    private static Geometry BuildFinding()
    {
        var stroke = Extrude(.06f, 0, Signal, new(-.05f, -.30f), new(.035f, -.28f), new(.06f, .26f), new(-.015f, .31f));
        var cross = stroke.Copy().Turn(0, 0, 42).Add(stroke.Copy().Scale(1, .88f, 1).Turn(0, 0, -47));
        return cross.Glow(.8f);
    }
}
