/*
 * Models the mole Trundle and his crate of glowing bottles out of simple shapes. Trundle hands his
 * measures and Build to a Character, and Build puts legs, torso, arms and head together at the
 * places that the Figure gives. The crate is a model of its own and can be set down apart from
 * him.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Trundle;

/// <summary>A mole in a waistcoat, with a crate of bottles that he would rather not talk about.</summary>
[Content]
public static class TrundleFigure
{
    private static readonly Color Fur = Color.Hex(0x6E5548);
    private static readonly Color Nose = Color.Hex(0xF2909C);

    public static Character Trundle { get; } =
        new(
            "Trundle",
            new()
            {
                Legs = .26f,
                Torso = .5f,
                Girth = 1.12f,
                Depth = 1.2f,
                Arms = .8f,
                Limbs = 1.15f,
                Head = .95f,
            },
            Build
        );

    public static IReadOnlyList<Model> Models { get; } = [Trundle.Model];

    private static Geometry Build(Figure figure)
    {
        var body = figure.BuildLegs(Fur).Add(figure.BuildHips(Fur)).Add(figure.BuildShoes(Fur.Times(.7f)));
        body.Add(figure.BuildTorso(Color.Hex(0xB8384A)))
            .Add(figure.BuildArms(Fur))
            .Add(figure.BuildHands(Nose.Mix(Fur, .2f), 1.35f));
        body.Add(figure.OnChest(Clothes.Buttons(Paints.Gold, 3)));

        // The head is made around its own origin and lifted by .24, so that its underside is near
        // zero. OnHead moves the finished head to the figure, so everything added to it uses these
        // same coordinates.
        var head = Blob(.27f, .25f, .27f, Fur, .85f, 11, 7).Move(0, .24f, 0);
        head.Add(Tube(9, Fur.Times(1.12f), (new(0, .2f, .14f), .17f), (new(0, .19f, .32f), .09f)));
        // The snout ends at .32 and the nose is centred at .35, so the nose closes the snout's
        // end.
        head.Add(Ball(.075f, .065f, .07f, Nose, 1).Gloss(.7f), 0, .2f, .35f);
        foreach (var side in Side.Both)
        {
            head.Add(Ball(.03f, Paints.Ink, 0), side.Sign * .13f, .31f, .22f)
                .Add(Ball(.045f, .05f, .03f, Fur.Times(.8f), 0), side.Sign * .22f, .38f, 0);
            // Three whiskers for each side, at heights .17, .19 and .21 and turned by -12, 0 and
            // 12 degrees.
            for (var i = -1; i <= 1; i++)
                head.AddFine(
                    Cube(.16f, .008f, .008f, Cream, 0).Turn(0, 0, i * 12),
                    side.Sign * .17f,
                    .19f + i * .02f,
                    .34f
                );
        }
        // The lamp looks as it does when the player wears it.
        head.Add(Lathe(10, Paints.Gold, (.2f, .42f), (.19f, .47f), (.1f, .52f), (0, .53f)).Gloss(.6f));
        // The cap's wall is about .17 from the middle at this height, so the lamp at .18 sticks
        // out in front by roughly half.
        head.Add(Ball(.06f, Color.Hex(0xFFF2B8), 1).Glow(1), 0, .48f, .18f);
        return body.Add(figure.OnHead(head));
    }

    private static readonly Color Cream = Color.Hex(0xF7EBD6);

    /// <summary>A crate of bottles that shine by themselves.</summary>
    public static Model Crate { get; } = Modeller.Make(BuildCrate, name: "Juice crate");

    private static Geometry BuildCrate()
    {
        // Lifted by half its height of .34, so that the crate stands on the ground.
        var crate = Carpentry.Boards(.8f, .34f, .5f, 3, 2).Move(0, .17f, 0);
        for (var i = 0; i < 6; i++)
        {
            var bottle = Lathe(7, Color.Hex(0xFFD45A), (.07f, 0), (.07f, .2f), (.028f, .28f), (.03f, .36f)).Glow(.8f);
            // The remainder picks one of three columns and the whole division one of two rows.
            // Bottle 4 gets column 1 and row 1, which puts it at x 0 and z .1.
            crate.Add(bottle, (i % 3 - 1) * .23f, .22f, (i / 3 - .5f) * .2f);
        }
        return crate;
    }
}
