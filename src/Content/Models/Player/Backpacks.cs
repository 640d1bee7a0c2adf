/*
 * Builds four packs as Models for the player's back. Each builder models its pack round its own
 * middle, with the wearer towards +z and the visible side towards -z, and adds the result of
 * Straps in a colour of its own. Digger.OnBack comes last, since it moves the whole pack into
 * place and ties it to the pack bone. Details meant to be seen from behind therefore have a
 * negative z.
 */
using static Kits.Shape;

namespace Torvik.Content.Models;

[Content]
public static class Backpacks
{
    public static Model BreadBag { get; } = Modeller.Make(BuildBreadBag, Shading.Body);
    public static Model LaundryBasket { get; } = Modeller.Make(BuildLaundryBasket, Shading.Body);
    public static Model WheeledTrunk { get; } = Modeller.Make(BuildWheeledTrunk, Shading.Body);
    public static Model BottomlessPocket { get; } = Modeller.Make(BuildBottomlessPocket, Shading.Body);

    /// <summary>
    /// Makes a new Geometry on each call, so a pack can take the straps in without sharing them.
    /// The tubes bulge to z .17 in the middle, towards the wearer, and side.Sign mirrors them.
    /// </summary>
    private static Geometry Straps(Color color)
    {
        var straps = new Geometry();
        foreach (var side in Side.Both)
            straps.Add(
                Tube(
                        4,
                        color,
                        (new(side.Sign * .15f, -.14f, .14f), .026f),
                        (new(side.Sign * .17f, .10f, .17f), .026f),
                        (new(side.Sign * .15f, .23f, .12f), .026f)
                    )
                    .Flat()
            );
        return straps;
    }

    private static Geometry BuildBreadBag()
    {
        var linen = Color.Hex(0xE9DCC2);
        var crust = Color.Hex(0xC98A45);
        var bag = Blob(.25f, .27f, .17f, linen, .65f, 12, 7).Jitter(.03f);
        bag.Add(
                Lathe(10, linen.Times(.9f), (.17f, .18f), (.20f, .27f), (.16f, .27f), (.14f, .22f)).Scale(1.15f, 1, .8f)
            )
            .Add(Cube(.34f, .05f, .02f, Color.Hex(0x7FA0C8), 0), 0, .02f, -.175f);
        // The loaves fan out: their lean runs over -20, 0 and 20 degrees while x runs over .09, 0
        // and -.09, so the tops point away from each other. The small shift in z keeps them from
        // lying in one plane.
        for (var i = 0; i < 3; i++)
        {
            var loaf = Blob(.065f, .26f, .065f, crust.Times(.95f + i * .07f), .85f, 8, 6);
            // The cuts go on at heights .04, .105 and .17 before the loaf is turned, so they lean
            // with it. Their z of -.06 puts them on the visible side.
            for (var cut = 0; cut < 3; cut++)
                loaf.AddFine(
                    Cube(.08f, .02f, .02f, Color.Hex(0xF3D9A0), 0).Turn(0, 0, 24),
                    0,
                    .04f + cut * .065f,
                    -.06f
                );
            bag.Add(loaf.Turn(i * 5 - 8, 0, i * 20 - 20), (i - 1) * -.09f, .32f, (i - 1) * .03f);
        }
        return Digger.OnBack(bag.Add(Straps(Paints.Leather)));
    }

    private static Geometry BuildLaundryBasket()
    {
        var wicker = Color.Hex(0xC89A5A);
        var basket = new Geometry();
        // Six rings widen from radius .20 to .27. They are .08 high but only .078 apart, so each
        // overlaps the next a little and no gap shows. The top one ends at .21, just above the
        // start of the rim at .20.
        for (var i = 0; i < 6; i++)
        {
            var radius = .20f + i * .014f;
            basket.Add(
                Lathe(11, wicker.Times(i % 2 == 0 ? 1 : .84f), (radius, 0), (radius + .02f, .04f), (radius, .08f))
                    .Scale(1.15f, 1, .8f),
                0,
                -.26f + i * .078f,
                0
            );
        }
        basket.Add(
            Lathe(11, wicker.Times(1.15f), (.28f, .20f), (.30f, .225f), (.28f, .25f), (.25f, .23f)).Scale(1.1f, 1, .8f)
        );
        Color[] washing = [Color.Hex(0x4FA8FF), Color.White, Color.Hex(0xF0857A), Color.Hex(0xFFE08A)];
        // Whole-number division makes two layers: i / 3 is 0 for the first three pieces and 1 for
        // the rest, which lie .08 higher. The 4 in i % 4 is the length of washing and must change
        // with it.
        for (var i = 0; i < 6; i++)
            basket.Add(
                Blob(.12f, .07f, .10f, washing[i % 4], .75f, 8, 5).Turn(i * 21, i * 50, 12),
                (i % 3 - 1) * .14f,
                .25f + i / 3 * .08f,
                i % 2 * .1f - .05f
            );
        basket.Add(Cube(.10f, .24f, .03f, washing[2], .01f).Turn(12, 0, 8), .12f, .16f, -.235f);
        return Digger.OnBack(basket.Add(Straps(Color.Hex(0x4FA8FF))));
    }

    private static Geometry BuildWheeledTrunk()
    {
        var hide = Color.Hex(0x6F48A8);
        var trunk = Cube(.52f, .60f, .30f, hide, .05f).Move(0, -.02f, -.01f);
        foreach (var side in Side.Both)
        {
            // The bands share the trunk's centre and are .02 taller and deeper, so they stand out
            // by .01 at top, bottom, front and back. With equal sizes the faces would coincide and
            // flicker.
            trunk.Add(Cube(.06f, .62f, .32f, Paints.Gold.Times(.9f), .015f), side.Sign * .17f, -.02f, -.01f);
            // The turn depends on the side, so the narrow end of the wheel, its hub, points
            // outwards on both.
            trunk.Add(
                Lathe(10, Paints.IronLow, (.09f, -.03f), (.09f, .03f), (.04f, .04f)).Turn(0, 0, -90 * side.Sign),
                side.Sign * .24f,
                -.34f,
                -.08f
            );
            trunk.Add(Cube(.03f, .24f, .03f, Paints.IronHigh, 0), side.Sign * .11f, .38f, -.02f);
        }
        // The grip is .27 wide and sits at .50, where the two rods at x .11 and -.11 end. The dark
        // slab is slightly larger than the trunk, so it shows all round as the seam of the lid,
        // and the lock below sits at the same height.
        trunk
            .Add(Cube(.27f, .045f, .05f, Paints.Leather, .01f), 0, .50f, -.02f)
            .Add(Cube(.54f, .03f, .31f, hide.Times(.6f), 0), 0, .06f, -.01f);
        trunk
            .Add(Cube(.12f, .10f, .04f, Paints.Gold, .01f), 0, .06f, -.17f)
            .AddFine(Cube(.13f, .09f, .01f, Paints.Paper, 0).Turn(0, 0, 12), .02f, -.16f, -.165f)
            .AddFine(Lathe(8, Color.Hex(0xF0857A), (.05f, 0), (.05f, .01f)).Turn(-90, 0, 0), -.07f, .2f, -.165f);
        return Digger.OnBack(trunk.Add(Straps(Paints.Gold.Times(.8f))));
    }

    private static Geometry BuildBottomlessPocket()
    {
        var night = Color.Hex(0x2A2F6E);
        var pocket = Extrude(
                .24f,
                .05f,
                night,
                new(-.27f, .26f),
                new(-.29f, -.12f),
                new(-.18f, -.32f),
                new(0, -.36f),
                new(.18f, -.32f),
                new(.29f, -.12f),
                new(.27f, .26f)
            )
            .Gradient(-.35f, .28f, Color.Hex(0x6A3FA8), night);
        // Added after the gradient, so the rim and the glowing slab keep their own colours. The
        // slab rises to .305, just above the rim's top at .29, and is therefore seen from above.
        pocket
            .Add(Cube(.60f, .08f, .28f, Paints.Gold, .025f).Gloss(.7f), 0, .25f, 0)
            .Add(Cube(.48f, .02f, .17f, Color.Hex(0xB98CFF), 0).Glow(1), 0, .295f, 0);
        // A step of 2.4 radians, about 137 degrees, scatters the stars sideways without an obvious
        // pattern while they descend evenly from .14 to about -.24. For i = 0, 1, 2 the x is 0,
        // .13 and -.19, and the radius is .014, .021 and .028.
        for (var i = 0; i < 9; i++)
        {
            var star = Ball(.014f + i % 3 * .007f, Color.Hex(0xFFF0B0), 0).Glow(1);
            pocket.Add(star, MathF.Sin(i * 2.4f) * .19f, .14f - i * .048f, -.122f);
        }
        pocket.Add(
            Lathe(6, Color.Hex(0xFFF0B0), (.05f, 0), (.05f, .012f)).Turn(-90, 0, 0).Glow(.8f),
            .10f,
            .05f,
            -.125f
        );
        return Digger.OnBack(pocket.Add(Straps(Paints.Gold)));
    }
}
