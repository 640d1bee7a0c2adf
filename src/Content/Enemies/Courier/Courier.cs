/*
 * Builds the courier's body and the letter he loses as geometry, in code. Body hands his
 * proportions and Build to Character; Build dresses the figure from the legs up, hangs the jaw on
 * J.Jaw and the satchel on J.Pack, and gets the cap and the satchel from their own methods. Letter
 * comes from BuildLetter alone. Radius and Middle tie the model to its motion: the satchel is
 * shaped and placed by them, and CourierClips works out the roll from the same two values.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Enemies;

/// <summary>All satchel, hardly any legs. It is round for a reason.</summary>
[Content]
public static class Courier
{
    /// <summary>The radius of the ball that he makes of himself, in metres.</summary>
    internal const float Radius = .44f;
    internal static readonly Vector3 Middle = new(0, .56f, -.27f);

    /// <summary>
    /// Blue and Skin must stay above Body. Static initialisers run from top to bottom, so if
    /// Character called Build at once, colours declared lower down would still be unset.
    /// </summary>
    private static readonly Color Blue = Color.Hex(0x4489C8);
    private static readonly Color Skin = Color.Hex(0xC99A72);

    public static Character Body { get; } =
        new(
            "Courier",
            new()
            {
                Legs = .22f,
                Torso = .46f,
                Girth = .66f,
                Arms = .85f,
                Limbs = .7f,
                Head = .96f,
                Stoop = .12f,
            },
            Build
        );

    /// <summary>A letter that he loses on the way.</summary>
    public static Model Letter { get; } = Modeller.Make(BuildLetter, Shading.Part);

    private static Geometry Build(Figure figure)
    {
        var trousers = Color.Hex(0x34476E);
        var body = figure.BuildLegs(trousers).Add(figure.BuildShoes(Paints.Ink.Times(1.6f)));
        body.Add(figure.BuildTorso(Blue.Times(.72f)))
            .Add(figure.BuildArms(Blue.Times(.9f)))
            .Add(figure.BuildHands(Skin, 1.15f));
        // The strap holds him more than he holds it.
        var strap = Tube(
                5,
                Paints.Leather,
                (new(.20f, .53f, .12f), .035f),
                (new(.10f, .42f, .262f), .042f),
                (new(-.06f, .27f, .29f), .042f),
                (new(-.22f, .12f, .24f), .035f)
            )
            .Flat();
        body.Add(figure.OnChest(strap.Add(Cube(.12f, .12f, .05f, Paints.Gold, 0).Turn(-6, 0, 42), .03f, .355f, .315f)));
        // The cap joins the head before OnHead, so both get the same placing; the jaw is added
        // apart, on its own joint, so that it can move without the skull.
        body.Add(figure.OnHead(ClerkHead.Build(Skin, .6f).Add(BuildCap())))
            .Add(figure.OnHead(ClerkHead.Jaw(Skin), J.Jaw));
        return body.Add(BuildSatchel().Move(Middle).On(J.Pack));
    }

    private static Geometry BuildCap()
    {
        var cap = Lathe(12, Blue, (.285f, 0), (.30f, .06f), (.35f, .13f), (.27f, .19f), (0, .21f)).Smooth(35);
        // The band is some .006 wider than the cap beneath it, so the two surfaces do not
        // coincide. Drop takes away the faces that look almost straight up or down and leaves the
        // upright ring.
        cap.Add(Lathe(12, Paints.Gold, (.292f, .005f), (.305f, .05f)).Drop((_, normal) => MathF.Abs(normal.Y) > .9f));
        return cap.Turn(-16, 0, 0).Move(0, .335f, -.01f);
    }

    private static Geometry BuildSatchel()
    {
        var satchel = Blob(Radius, Radius * .97f, Radius, Blue, .9f, 12, 7);
        // The flap lies over the top and the back, so that the player sees it roll.
        var flap = Blob(Radius * 1.05f, Radius * 1.03f, Radius * 1.05f, Blue.Times(.78f), .9f, 12, 7)
            .Drop((middle, _) => middle.Y < -.12f || middle.Z > .12f);
        satchel.Add(flap);
        foreach (var side in (float[])[-1, 1])
        {
            var strap = Lathe(
                8,
                Paints.Leather,
                175,
                (Radius * 1.06f, -.05f),
                (Radius * 1.10f, -.04f),
                (Radius * 1.10f, .04f),
                (Radius * 1.06f, .05f)
            );
            // The two turns come before the move, so the ring is tipped on its side about its own
            // centre and only then shifted to x = ±.17. The warp brings its outer edge to 1.10 ×
            // .44 × .96 ≈ .465, just proud of the flap's .462.
            satchel.Add(
                strap
                    .Turn(0, 40, 0)
                    .Turn(0, 0, 90)
                    .Scale(1, .97f, 1)
                    .Move(side * .17f, 0, 0)
                    .Warp(point => point * new Vector3(1, .96f, .96f))
            );
            satchel.Add(Cube(.15f, .12f, .07f, Paints.Gold, 0).Turn(-22, 0, 0), side * .17f, -.17f, -Radius * .99f);
        }
        for (var i = 0; i < 5; i++)
        {
            var letter = Cube(.25f, .20f, .02f, i % 2 == 0 ? Paints.Paper : Color.Hex(0xCFE0EC), 0);
            // The five letters fan out about i = 2: x runs from -.26 to .26, the roll from -44 to
            // 44 degrees, and the height falls from .41 in the middle to .31 at the ends. Odd
            // letters sit .035 further along z, so that neighbours do not share a plane.
            satchel.Add(
                letter
                    .Turn(14 + i * 3, 0, i * 22 - 44)
                    .Move((i - 2) * .13f, Radius - .03f - MathF.Abs(i - 2) * .05f, .13f + i % 2 * .035f)
            );
        }
        return satchel;
    }

    private static Geometry BuildLetter() =>
        Cube(.34f, .02f, .23f, Paints.Paper, 0)
            .Add(
                Extrude(.012f, 0, Paints.Paper.Times(.86f), new(-.16f, .11f), new(0, -.02f), new(.16f, .11f))
                    .Turn(-90, 0, 0),
                0,
                .014f,
                0
            )
            .Add(Lathe(6, Paints.Wax, (.035f, 0), (.03f, .012f)), 0, .018f, -.01f);
}
