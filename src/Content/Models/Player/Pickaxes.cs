/*
 * Builds four pickaxes as Models. Each starts with a handle and grip from Tools, standing upright
 * along y, and gets a head between about .6 and .8 of its height, with one end towards +z and the
 * other towards -z. Two of them drop the rear half of the pick head and put a horn or a hammer
 * there, with a block over the joint. Digger.Figure.InHand comes last, because it takes the
 * finished tool to the hand.
 */
using static Kits.Shape;

namespace Torvik.Content.Models;

[Content]
public static class Pickaxes
{
    public static Model HandMeDown { get; } = Modeller.Make(BuildHandMeDown, Shading.Body);
    public static Model BorrowedForever { get; } = Modeller.Make(BuildBorrowedForever, Shading.Body);
    public static Model TheLoudOne { get; } = Modeller.Make(BuildTheLoudOne, Shading.Body);
    public static Model Foreclosure { get; } = Modeller.Make(BuildForeclosure, Shading.Body);

    /// <summary>A pickaxe that was patched by three generations.</summary>
    private static Geometry BuildHandMeDown()
    {
        var pickaxe = Tools.Handle(Paints.WoodHigh).Add(Tools.Grip(Color.Hex(0xC94F34)));
        // The head is scaled round its own origin and only then set at .62, so a new scale does
        // not shift its place on the handle.
        pickaxe.Add(Tools.PickHead(Paints.Iron, Paints.IronHigh).Scale(1.05f), 0, .62f, 0);
        return Digger.Figure.InHand(pickaxe.Add(Cube(.13f, .18f, .15f, Paints.Gold, .025f), 0, .72f, 0));
    }

    /// <summary>A pickaxe, polished, painted, and still with the label of its owner.</summary>
    private static Geometry BuildBorrowedForever()
    {
        var pickaxe = Tools.Handle(Color.Hex(0x6A4A3C), .84f).Add(Tools.Grip(Color.Hex(0x4FA8FF), 4));
        pickaxe.Add(Tools.PickHead(Color.Hex(0x5F8FC8), Color.White, 1.1f).Scale(1.12f).Gloss(.7f), 0, .64f, 0);
        pickaxe.Add(Cube(.15f, .22f, .17f, Paints.IronHigh, .03f), 0, .74f, 0);
        // The string runs from the handle down to (.10, .46), the height where the label begins:
        // its middle is at .38 and it is .16 high. Move the label and this end must follow.
        pickaxe.Add(Tube(4, Paints.Paper, (new(.04f, .56f, 0), .008f), (new(.10f, .46f, 0), .008f)));
        pickaxe
            .Add(Cube(.12f, .16f, .015f, Paints.Paper, 0).Turn(0, 0, 12), .12f, .38f, 0)
            .AddFine(Cube(.07f, .02f, .02f, Paints.Wax, 0), .12f, .39f, 0);
        return Digger.Figure.InHand(pickaxe);
    }

    /// <summary>A pickaxe whose one half digs. The other half is a horn.</summary>
    private static Geometry BuildTheLoudOne()
    {
        var brass = Color.Hex(0xE8B040);
        var pickaxe = Tools.Handle(Color.Hex(0x4A3A66), .86f, 1.1f).Add(Tools.Grip(Paints.Violet, 4));
        // The faces are dropped before the scaling, so the cut at -.04 ends at -.048. The violet
        // block is .20 deep and covers it, along with the root of the horn.
        var point = Tools
            .PickHead(Color.Hex(0x8F7FD0), Color.White, 1.25f)
            .Drop((middle, _) => middle.Z < -.04f)
            .Scale(1.2f);
        pickaxe.Add(point.Gloss(.6f), 0, .64f, 0);
        // The profile climbs the outside to the rim at .45 and then returns inside to (.05, .2).
        // That way back forms the inner wall, so the horn looks hollow from the front.
        var horn = Lathe(
                12,
                brass,
                (.06f, 0),
                (.07f, .14f),
                (.11f, .30f),
                (.23f, .44f),
                (.25f, .45f),
                (.21f, .43f),
                (.05f, .2f)
            )
            .Smooth(40)
            .Gloss(.9f);
        // A turn of -90 degrees would point the horn straight back; the 6 more let its mouth dip
        // slightly.
        pickaxe.Add(horn.Turn(-96, 0, 0), 0, .74f, -.04f);
        pickaxe.Add(Cube(.18f, .26f, .20f, Paints.Violet, .035f).Glow(.15f), 0, .75f, 0);
        return Digger.Figure.InHand(pickaxe.Add(Lathe(10, brass, (.06f, .52f), (.075f, .55f), (.06f, .58f))));
    }

    /// <summary>A pickaxe of gold, sealed, with a judge's hammer at the back.</summary>
    private static Geometry BuildForeclosure()
    {
        var pickaxe = Tools.Handle(Color.Hex(0x5C2E36), .9f, 1.15f).Add(Tools.Grip(Paints.Gold, 4));
        // Here the scaling comes before the cut, so -.10 is measured at the final size. The gold
        // block reaches .11 to the back and hides the edge.
        pickaxe.Add(
            Tools
                .PickHead(Paints.Gold, Color.Hex(0xFFF3C0), 1.35f)
                .Scale(1.25f)
                .Drop((middle, _) => middle.Z < -.10f)
                .Gloss(.9f),
            0,
            .66f,
            0
        );
        var hammer = Lathe(
                10,
                Color.Hex(0x7A3A36),
                (.12f, 0),
                (.15f, .03f),
                (.15f, .08f),
                (.11f, .12f),
                (.11f, .22f),
                (.15f, .26f),
                (.15f, .32f)
            )
            .Smooth(30);
        // The gold band sits in the narrow waist of the hammer, between .12 and .22. It is added
        // before the hammer is turned, so it goes to the back with it.
        hammer.Add(Lathe(10, Paints.Gold, (.155f, .14f), (.125f, .15f), (.125f, .19f), (.155f, .20f)));
        pickaxe
            .Add(hammer.Turn(-90, 0, 0), 0, .78f, -.05f)
            .Add(Cube(.20f, .28f, .22f, Paints.Gold, .04f).Gloss(.9f), 0, .78f, 0);
        // A seal is built anew for each side, since scaling and turning change it in place. The
        // turn makes it face outwards, and x .115 sets it just off the block's side at .10.
        foreach (var side in Side.Both)
            pickaxe.Add(CaveMachines.BuildSeal().Scale(.55f).Turn(0, side.Sign * 90, 0), side.Sign * .115f, .78f, 0);
        // The block ends at .92, so the ball of radius .05 at .95 sinks in by .02 and does not
        // float.
        return Digger.Figure.InHand(pickaxe.Add(Ball(.05f, Paints.Amber, 0).Glow(1), 0, .95f, 0));
    }
}
