/*
 * Defines three rented clerks, each as a Character made of a name, proportions and a method that
 * builds its shape. The builders start with a body, add head and jaw, and end with the tool in the
 * hand; every piece is tied to the figure through OnHead, OnChest, InHand or a joint, so it
 * follows the proportions. Trowel and rake share BuildBody, while the pot clerk puts his limbs
 * together himself because the pot stands in for the trunk. Parts in the colour of the side are
 * made of Cloth and marked with Tint.
 */
using Torvik.Content.Enemies;
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Matches;

/// <summary>
/// Clerks that are rented by the hour. Hats, aprons and pots take the colour of the side that pays; the larger the pot,
/// the longer the contract.
/// </summary>
[Content]
public static class TempModels
{
    /// <summary>
    /// Nearly white, as the parts made of it are to take on another colour. Times makes darker
    /// shades of it.
    /// </summary>
    private static readonly Color Cloth = ColorMath.Grey(.95f);
    private static readonly Color Straw = Color.Hex(0xE8C878);

    /// <summary>A clerk with a bucket on the head and a trowel in the fist.</summary>
    public static Character Trowel { get; } =
        new(
            "TrowelTemp",
            new()
            {
                Legs = .32f,
                Torso = .40f,
                Girth = .74f,
                Limbs = .72f,
                Head = 1.02f,
                Stoop = .07f,
            },
            BuildTrowel
        );

    /// <summary>A tall, thin clerk who is mostly rake.</summary>
    public static Character Rake { get; } =
        new(
            "RakeTemp",
            new()
            {
                Legs = .52f,
                Torso = .50f,
                Girth = .70f,
                Arms = 1.3f,
                Limbs = .66f,
                Head = .92f,
                Stoop = .12f,
            },
            BuildRake
        );

    /// <summary>A clerk who lives in a flower-pot. It was larger than his flat.</summary>
    public static Character Pot { get; } =
        new(
            "PotTemp",
            new()
            {
                Legs = .30f,
                Torso = .74f,
                Girth = 1.26f,
                Depth = 1.2f,
                Arms = 1.4f,
                Limbs = 1.15f,
                Head = .98f,
            },
            BuildPot
        );

    private static Geometry BuildTrowel(Figure figure)
    {
        var skin = Color.Hex(0x9CC24A);
        var body = BuildBody(figure, skin);
        // Tint comes before the handle is added, so that the iron keeps its own colour. The other
        // builders keep the same order.
        var bucket = Lathe(9, Cloth, (.36f, -.02f), (.33f, .06f), (.24f, .32f), (.2f, .34f)).Tint();
        bucket.Add(
            Tube(
                5,
                Paints.IronHigh,
                (new(-.33f, .05f, 0), .018f),
                (new(-.22f, -.02f, .3f), .018f),
                (new(.22f, -.02f, .3f), .018f),
                (new(.33f, .05f, 0), .018f)
            )
        );
        body.Add(figure.OnHead(ClerkHead.Build(skin).Add(bucket.Turn(-14, 0, 8), 0, .36f, 0)));
        // The jaw is a piece of its own on J.Jaw, so it can move apart from the head.
        body.Add(figure.OnHead(ClerkHead.Jaw(skin), J.Jaw));

        // The pieces of the tool overlap, so no gap shows: the wood ends at .12 and the iron neck
        // starts at .1, which ends at .24 while the blade starts at .2.
        var trowel = Lathe(6, Paints.WoodHigh, (.045f, -.2f), (.055f, -.04f), (.04f, .12f));
        trowel.Add(Lathe(5, Paints.IronLow, (.022f, .1f), (.022f, .24f)));
        trowel.Add(
            Extrude(
                .04f,
                .01f,
                Paints.IronHigh,
                new(-.12f, .2f),
                new(.12f, .2f),
                new(.1f, .4f),
                new(0, .62f),
                new(-.1f, .4f)
            )
        );
        return body.Add(figure.InHand(trowel.Scale(1.25f)));
    }

    private static Geometry BuildRake(Figure figure)
    {
        var skin = Color.Hex(0xC79A5C);
        var body = BuildBody(figure, skin);
        // From above the hat hides nearly all of him.
        var hat = Lathe(12, Cloth, (.58f, -.03f), (.56f, .01f), (.28f, .05f), (.24f, .22f), (.1f, .26f))
            .Jitter(.04f)
            .Tint();
        // Added after Tint, so the straw stays straw-coloured on either side.
        hat.Add(Lathe(12, Straw, (.3f, .05f), (.28f, .13f)));
        body.Add(figure.OnHead(ClerkHead.Build(skin, .7f).Add(hat.Turn(-16, 0, 0), 0, .36f, 0)));
        body.Add(figure.OnHead(ClerkHead.Jaw(skin), J.Jaw));

        var rake = Tube(6, Paints.Wood, (new(0, -.5f, 0), .03f), (new(0, 1.1f, 0), .03f));
        // The beam is .07 thick around 1.12 and thus reaches down to 1.085, a little over the end
        // of the handle at 1.1.
        rake.Add(Cube(.62f, .07f, .07f, Paints.IronHigh, .01f), 0, 1.12f, 0);
        // Subtracting 2.5 centres the six teeth: they stand from -.275 to .275, inside the beam,
        // which reaches .31 to each side. With another number of teeth, the 2.5 has to become half
        // of one less than that number.
        for (var i = 0; i < 6; i++)
            rake.Add(Cube(.035f, .05f, .2f, Paints.IronHigh, 0), (i - 2.5f) * .11f, 1.12f, .11f);
        return body.Add(figure.InHand(rake));
    }

    private static Geometry BuildPot(Figure figure)
    {
        var skin = Color.Hex(0x8FA7C4);
        // Legs, shoes, arms and hands are built one by one here, with no trunk and no apron.
        var body = figure.BuildLegs(Color.Hex(0x4A4258)).Add(figure.BuildShoes(Paints.Ink.Times(1.5f)));
        body.Add(figure.BuildArms(Clerks.Shirt, .3f))
            .Add(figure.BuildForearms(skin))
            .Add(figure.BuildHands(skin.Times(1.05f), 1.15f));
        var pot = Lathe(12, Cloth.Times(.9f), (.30f, -.06f), (.50f, .58f), (.50f, .6f)).Tint();
        pot.Add(Lathe(12, Cloth, (.56f, .52f), (.58f, .7f), (.5f, .71f)).Tint());
        // The earth closes the pot: its outline runs in to radius 0 at .69, just below the rim at
        // .71. It isn't tinted.
        pot.Add(Lathe(10, Color.Hex(0x5C4032), (.5f, .62f), (.3f, .68f), (0, .69f)));
        // Raised by the length of the legs so that the pot sits on them, and tied to the chest so
        // that it moves with it.
        body.Add(pot.Move(0, figure.Legs, 0).On(J.Chest));
        var head = ClerkHead.Build(skin, .8f);
        // It has been watered daily.
        head.Add(Bar(new(0, .36f, 0), new(.03f, .78f, 0)));
        var flower = new Geometry();
        // Each petal is first moved .15 outwards and then turned by a further 60 degrees, which
        // spreads six of them over the full circle. Turned first, they would all be moved the same
        // way.
        for (var i = 0; i < 6; i++)
            flower.Add(Ball(.1f, .045f, .14f, Cloth, 0).Tint().Move(0, 0, .15f).Turn(0, i * 60, 0));
        flower.Add(Ball(.09f, Color.Hex(0xFFC93A), 0));
        // Sits at .8, just over the upper end of the stem at .78.
        head.Add(flower.Turn(38, 0, 0), .03f, .8f, .04f);
        body.Add(figure.OnHead(head)).Add(figure.OnHead(ClerkHead.Jaw(skin), J.Jaw));

        var spade = Tube(6, Paints.Wood, (new(0, -.4f, 0), .04f), (new(0, .72f, 0), .04f))
            .Add(Cube(.24f, .07f, .07f, Paints.WoodLow, .01f), 0, -.42f, 0);
        spade.Add(
            Extrude(
                .05f,
                .012f,
                Paints.IronHigh,
                new(-.2f, .68f),
                new(.2f, .68f),
                new(.19f, 1.06f),
                new(0, 1.22f),
                new(-.19f, 1.06f)
            )
        );
        return body.Add(figure.InHand(spade));

        // A local stem-maker that hides any imported Bar within this method.
        static Geometry Bar(Vector3 from, Vector3 to) => Carpentry.Bar(from, to, .025f, Color.Hex(0x5FA04A));
    }

    /// <summary>A clerk in an apron with the colour of its side.</summary>
    private static Geometry BuildBody(Figure figure, Color skin)
    {
        var body = Clerks.BuildBody(figure, skin, Color.Hex(0x6A6478), Color.Hex(0x4A4258));
        // Drop removes what has its middle behind .06 in Z or above .2 in Y, so only the lower
        // front of the blob is left as an apron.
        var apron = Blob(.36f, .33f, .29f, Cloth, .70f, 14, 8)
            .Drop((middle, _) => middle.Z < .06f || middle.Y > .2f)
            .Tint();
        // A slightly wider, darker band around the waist, tinted as well so that it takes a deeper
        // shade of the same colour.
        apron.Add(Blob(.37f, .04f, .30f, Cloth.Times(.75f), .70f, 14, 3).Tint(), 0, -.05f, 0);
        return body.Add(figure.OnChest(apron.Move(0, .24f, .012f)));
    }
}
