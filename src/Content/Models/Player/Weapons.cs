/*
 * Builds the hand weapons and gives each builder to Modeller.Make, which turns it into a Model.
 * The builders work alike: they start with a part near the origin, where the grip is, add the rest
 * along y, and pass the sum through Digger.Figure.InHand as the last step. Calls on a Geometry
 * change it in place and return it, so some statements drop the result. A part must therefore be
 * painted, bent and turned before it is added, or the change would reach the whole weapon.
 */
using static Kits.Shape;

namespace Torvik.Content.Models;

[Content]
public static class Weapons
{
    public static Model TinShovel { get; } = Modeller.Make(BuildTinShovel, Shading.Body);

    public static Model FryingPan { get; } = Modeller.Make(BuildFryingPan, Shading.Body);
    public static Model Doorbreaker { get; } = Modeller.Make(BuildDoorbreaker, Shading.Body);
    public static Model TheLastWord { get; } = Modeller.Make(BuildTheLastWord, Shading.Body);
    public static Model PeaCannon { get; } = Modeller.Make(BuildPeaCannon, Shading.Body);
    public static Model Boomstapler { get; } = Modeller.Make(BuildBoomstapler, Shading.Body);

    private static Geometry BuildTinShovel()
    {
        var shovel = Tools.Handle(Paints.Wood, .62f).Add(Tools.Grip(Color.Hex(0x5E7F8C), 2));
        shovel.Add(Tube(6, Paints.WoodHigh, (new(-.10f, -.28f, 0), .035f), (new(.10f, -.28f, 0), .035f)));
        Vector2[] outline =
        [
            new(-.06f, 0),
            new(.06f, 0),
            new(.17f, .05f),
            new(.18f, .30f),
            new(.10f, .44f),
            new(0, .50f),
            new(-.10f, .44f),
            new(-.18f, .30f),
            new(-.17f, .05f),
        ];
        // The mix amount is 0 at y .28 and 1 at .42, so the bright metal comes in over the cutting
        // end. The warp adds 2.4 times x squared to z: nothing on the middle line, about .078 at x
        // .18, which curls the sides forward into a scoop.
        var blade = Extrude(.045f, .012f, Paints.Iron, outline)
            .Paint((point, _, color) => color.Mix(Paints.IronHigh, (point.Y - .28f) / .14f))
            .Warp(point => point with { Z = point.Z + point.X * point.X * 2.4f });
        // The handle ends at .62 and the blade starts at .54; the iron sleeve from .50 to .70
        // hides the overlap.
        shovel.Add(blade, 0, .54f, 0).Add(Lathe(7, Paints.IronLow, (.05f, .50f), (.06f, .62f), (.03f, .70f)));
        return Digger.Figure.InHand(shovel);
    }

    private static Geometry BuildFryingPan()
    {
        var iron = Color.Hex(0x3F4660);
        // The iron shank spans y .13 to .39, so it runs into the wood, which ends at .16, and into
        // the dish, whose edge begins at .66 - .32 = .34.
        var pan = Lathe(7, Paints.WoodLow, (.035f, -.22f), (.05f, -.18f), (.04f, .16f))
            .Add(Cube(.05f, .26f, .03f, iron, .01f), 0, .26f, 0);
        var dish = Lathe(14, iron, (.24f, 0), (.30f, .08f), (.32f, .08f), (.27f, -.02f), (.24f, -.03f))
            .Smooth(30)
            .Gloss(.6f);
        // Floor and egg are laid in while the dish still lies flat with y up; the turn in the
        // return line then stands them all up together.
        dish.Add(Lathe(14, iron.Times(1.3f), (.24f, -.005f), (.24f, .005f)));
        dish.Add(Blob(.13f, .015f, .12f, Color.White, .8f, 10, 4), .02f, .015f, .02f)
            .Add(Ball(.055f, .035f, .055f, Color.Hex(0xFFC23A)), .03f, .025f, .01f);
        return Digger.Figure.InHand(pan.Add(dish.Turn(90, 0, 0), 0, .66f, 0));
    }

    /// <summary>A battering ram for one person, with the knocker still on.</summary>
    private static Geometry BuildDoorbreaker()
    {
        var maul = Tools.Handle(Color.Hex(0x4A3A66), .6f, 1.2f).Add(Tools.Grip(Paints.Violet, 3));
        // Jitter runs before iron, bands and ring are added, so only the wood gets uneven. The
        // turn about x lays the log along z with its top towards +z, which is why the later places
        // are given in z.
        var log = Lathe(9, Paints.Wood, (.15f, -.34f), (.17f, -.30f), (.17f, .26f)).Jitter(.06f).Turn(90, 0, 0);
        log.Add(
            Lathe(9, Paints.Iron, (.18f, .22f), (.20f, .26f), (.19f, .38f), (.10f, .44f)).Gloss(.5f).Turn(90, 0, 0)
        );
        foreach (var place in (float[])[-.24f, .08f])
            log.Add(
                Lathe(9, Paints.Violet, (.172f, -.03f), (.185f, 0), (.172f, .03f)).Turn(90, 0, 0).Glow(.2f),
                0,
                0,
                place
            );
        log.Add(
            Lathe(9, Paints.Gold, (.07f, -.015f), (.09f, 0), (.07f, .015f), (.055f, 0)).Turn(90, 0, 0),
            0,
            -.02f,
            .46f
        );
        // The log's underside lies at .70 - .17 = .53 and the handle is .6 long, so its end is
        // buried in the wood.
        return Digger.Figure.InHand(maul.Add(log, 0, .70f, 0));
    }

    /// <summary>An exclamation mark with an edge.</summary>
    private static Geometry BuildTheLastWord()
    {
        var gold = Color.Hex(0xFFC94A);
        var sword = Lathe(7, Color.Hex(0x5C2E36), (.04f, -.17f), (.045f, .10f)).Add(Tools.Grip(gold, 2));
        sword
            .Add(Ball(.095f, gold).Gloss(1).Glow(.35f), 0, -.24f, 0)
            .Add(Cube(.34f, .07f, .10f, gold, .025f).Gloss(.8f), 0, .13f, 0);
        // The blade widens from .055 at the foot to .15 at .78, each way from the middle: the
        // stroke of the mark, with the ball under the grip as its dot.
        var blade = Extrude(
            .075f,
            .026f,
            Color.Hex(0xFFF0C4),
            new(-.055f, 0),
            new(.055f, 0),
            new(.15f, .78f),
            new(.09f, .98f),
            new(0, 1.04f),
            new(-.09f, .98f),
            new(-.15f, .78f)
        );
        blade.Gradient(0, 1, Color.Hex(0xFFB02E), Color.Hex(0xFFF6D8)).Glow(.35f).Gloss(.9f);
        return Digger.Figure.InHand(sword.Add(blade.Turn(0, 90, 0), 0, .16f, 0));
    }

    /// <summary>A cannon that is held like a lantern: its mouth looks along the arm.</summary>
    private static Geometry BuildPeaCannon()
    {
        var tin = Color.Hex(0x6FA0C8);
        var pea = Color.Hex(0x7CCB4A);
        // The profile climbs the outside, turns over the lip at .54 and goes back down inside to
        // .40, which leaves a hollow mouth for the pea at .52.
        var cannon = Lathe(
                10,
                tin,
                (.09f, -.22f),
                (.11f, -.18f),
                (.10f, .42f),
                (.13f, .46f),
                (.13f, .54f),
                (.09f, .54f),
                (.08f, .40f)
            )
            .Smooth(30)
            .Gloss(.6f);
        cannon.Add(Lathe(10, Paints.Paper, (.113f, .02f), (.112f, .22f))).Add(Ball(.06f, pea), 0, .52f, 0);
        var funnel = Lathe(9, Paints.IronHigh, (.05f, 0), (.06f, .06f), (.16f, .18f), (.13f, .18f)).Smooth(30);
        // Pea 0 lies in the middle because Min(0, 1) is 0. Peas 1 to 5 sit .075 out, and steps of
        // 1.25 radians spread these five almost evenly round the circle. Odd ones are lighter,
        // 1.06 against .92.
        for (var i = 0; i < 6; i++)
            funnel.Add(
                Ball(.045f, pea.Times(.92f + i % 2 * .14f), 0),
                MathF.Sin(i * 1.25f) * .075f * MathF.Min(i, 1),
                .18f,
                MathF.Cos(i * 1.25f) * .075f * MathF.Min(i, 1)
            );
        // Move lifts the barrel alone, since the funnel is added afterwards; its y of .05 is
        // final. The turn by -90 points its mouth to -z.
        return Digger.Figure.InHand(cannon.Move(0, .1f, 0).Add(funnel.Turn(-90, 0, 0), 0, .05f, -.08f));
    }

    private static Geometry BuildBoomstapler()
    {
        var red = Color.Hex(0x8A55E0);
        // Move shifts only this first box. The rail added next reaches y .66 and the box .61, so
        // the rail's end looks out at the top.
        var stapler = Cube(.18f, .74f, .14f, red, .04f)
            .Move(0, .24f, -.11f)
            .Add(Cube(.15f, .80f, .06f, Paints.IronHigh, .015f), 0, .26f, .03f);
        stapler
            .Add(Cube(.20f, .16f, .26f, Paints.IronLow, .03f), 0, -.10f, -.04f)
            .Add(Lathe(7, Paints.IronLow, (.045f, -.2f), (.05f, .12f)), 0, 0, .06f);
        foreach (var side in Side.Both)
            stapler.Add(
                Lathe(7, Color.Hex(0xE2453F), (.045f, 0), (.045f, .30f), (.02f, .33f)),
                side.Sign * .12f,
                .12f,
                -.12f
            );
        stapler.Add(Cube(.13f, .06f, .09f, Paints.FlameHigh, 0).Glow(.9f), 0, .64f, -.04f);
        return Digger.Figure.InHand(stapler.Add(Cube(.19f, .05f, .15f, Paints.Gold, .01f), 0, .46f, -.11f));
    }
}
