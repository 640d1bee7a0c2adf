/*
 * Builds a clerk's badge and the parts of a ruined hut: floor, wall, roof and a loose drawer, each
 * a model of its own. The builders add small boxes to a larger one, or to an empty Geometry, which
 * changes in place. The wall, the roof's sign and the drawer look towards -z, the badge towards
 * +z. BuildHutDrawer also supplies the heap on the floor, so a change to it shows in both places.
 * The disorder comes from arithmetic on loop counters, not from chance.
 */
using static Kits.Shape;

namespace Torvik.Content.Models;

/// <summary>Things that the staff leaves behind, and the huts in which it lives.</summary>
[Content]
public static class CampProps
{
    /// <summary>
    /// Static initialisers run in textual order, so these colours have to stay above the models: a
    /// builder that ran during Make would otherwise read them unset.
    /// </summary>
    private static readonly Color Steel = Color.Hex(0x6E7A94);
    private static readonly Color SteelHigh = Color.Hex(0x8D9AB4);
    private static readonly Color Paper = Color.Hex(0xF3E6C8);

    /// <summary>The badge that a clerk wears on the chest. It takes the tint: each floor has its own.</summary>
    public static Model NameBadge { get; } = Modeller.Make(BuildNameBadge, Shading.Part);

    /// <summary>All that is left of a filing hut.</summary>
    public static Model HutFloor { get; } = Modeller.Make(BuildHutFloor);
    public static Model HutWall { get; } = Modeller.Make(BuildHutWall);
    public static Model HutRoof { get; } = Modeller.Make(BuildHutRoof);
    public static Model HutDrawer { get; } = Modeller.Make(BuildHutDrawer, Shading.Part);

    private static Geometry BuildNameBadge()
    {
        // Tint is called while the badge is still only its backing, so the paper, line and gold
        // ball added later keep their own colours.
        var badge = Cube(.34f, .22f, .05f, ColorMath.Grey(.9f), .03f).Tint().Glow(.3f).Gloss(.8f);
        badge.Add(Cube(.26f, .09f, .02f, Paper, .01f), 0, -.02f, .03f);
        badge.AddFine(Cube(.18f, .02f, .02f, Paints.Iron, 0), 0, -.02f, .04f);
        return badge.Add(Ball(.035f, Paints.Gold, 0), 0, .08f, .03f);
    }

    private static Geometry BuildHutFloor()
    {
        var floor = Cube(2.5f, .12f, 2.1f, Paints.Wood.Times(.7f), .03f).Move(0, .06f, 0);
        for (var i = 0; i < 9; i++)
        {
            // Steps of 2.4 radians with a growing distance lay the sheets in a spiral that ends at
            // .94 by .78, inside the floor's 1.25 by 1.05. Each sheet lies .002 higher than the
            // last, so overlapping ones do not share a surface. As i * 7 % 9 takes each value from
            // 0 to 8 once, no two have the same shade.
            var (sine, cosine) = MathF.SinCos(i * 2.4f);
            floor.Add(
                Cube(.26f, .012f, .34f, Paper.Times(.8f + .02f * (i * 7 % 9)), 0).Turn(0, i * 47, 0),
                cosine * (.3f + .08f * i),
                .13f + i * .002f,
                sine * (.3f + .06f * i)
            );
        }
        // Nobody gets across, so players must see something to go round.
        floor.Add(BuildHutDrawer().Turn(0, 25, 0), -.12f, .28f, -.42f);
        floor.Add(BuildHutDrawer().Turn(0, -70, 0), .1f, .28f, .3f);
        // The lower two have their rims at .28 + .16 = .44, and .6 - .16 is .44 as well, so this
        // one rests on them.
        floor.Add(BuildHutDrawer().Turn(12, 110, 16), -.02f, .6f, -.05f);
        return floor;
    }

    /// <summary>A cabinet of four drawers, one of which never shuts.</summary>
    private static Geometry BuildHutWall()
    {
        var wall = Cube(.7f, 1.6f, 1.7f, Steel, .04f).Move(0, .8f, 0);
        for (var i = 0; i < 4; i++)
        {
            var drawer = Cube(.6f, .34f, .06f, SteelHigh, .02f);
            drawer.Add(Cube(.2f, .05f, .06f, Paints.Gold, .01f), 0, -.04f, .05f);
            drawer.AddFine(Cube(.16f, .07f, .02f, Paper, 0), 0, .08f, .035f);
            // The third drawer from below stands .14 further out, and the paper added behind it
            // fills the gap.
            var isOpen = i == 2;
            wall.Add(drawer, 0, .24f + i * .39f, -.88f - (isOpen ? .14f : 0));
            if (isOpen)
                wall.Add(Cube(.5f, .1f, .2f, Paper, 0), 0, .24f + i * .39f + .1f, -.85f);
        }
        return wall;
    }

    private static Geometry BuildHutRoof()
    {
        var roof = new Geometry();
        uint[] covers = [0xC8455A, 0x4489C8, 0xD9A441, 0x86BF3F, 0xA45CFF];
        foreach (var side in (float[])[-1, 1])
            for (var i = 0; i < 5; i++)
            {
                // The right side starts two colours further on, so binders that face each other
                // differ: for i = 4 the left takes cover 4, the right 6 % 5 = 1.
                var binder = Cube(.92f, .16f, .36f, Color.Hex(covers[(i + (side > 0 ? 2 : 0)) % covers.Length]), .03f);
                binder.Add(Cube(.84f, .1f, .38f, Paper, .01f), 0, 0, 0);
                // The small turns are -4, 1, -3, 2 and -2 degrees; side * -24 makes both halves
                // slope down and outwards.
                roof.Add(binder.Turn(0, i * 5 % 9 - 4, side * -24), side * .62f, .3f, -.8f + i * .4f);
            }
        roof.Add(Cube(.34f, .1f, 2.1f, Paints.WoodHigh, .03f), 0, .56f, 0);
        var sign = Cube(.9f, .34f, .07f, Paints.WoodHigh, .03f);
        sign.Add(Cube(.74f, .2f, .04f, Paper, .01f), 0, 0, -.03f);
        // An arrow that points inwards.
        sign.Add(Cube(.3f, .05f, .03f, Paints.Iron, 0), 0, .03f, -.06f);
        sign.Add(Cube(.12f, .12f, .03f, Paints.Iron, 0).Turn(0, 0, 45), 0, -.02f, -.06f);
        return roof.Add(sign, 0, .18f, -1.02f);
    }

    private static Geometry BuildHutDrawer()
    {
        var drawer = Cube(.6f, .32f, .5f, SteelHigh, .03f);
        // The paper reaches y .20 while the box ends at .16, so the drawer looks overfull.
        drawer.Add(Cube(.5f, .1f, .42f, Paper, .01f), 0, .15f, 0);
        return drawer.Add(Cube(.2f, .05f, .06f, Paints.Gold, .01f), 0, -.02f, -.27f);
    }
}
