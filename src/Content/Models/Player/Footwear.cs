/*
 * Builds four kinds of footwear as Models. Each builder passes a callback to
 * Digger.Figure.BuildFeet, which hands it a side and takes back the shape of one foot. The
 * callback models that foot with the toe towards +z and the ground at height 0, and need not place
 * it on the leg. Only the socks look at the side; the others give both feet the same shape. A new
 * Geometry is made on each call, since later steps change it in place.
 */
using static Kits.Shape;

namespace Torvik.Content.Models;

[Content]
public static class Footwear
{
    public static Model OddSocks { get; } = Modeller.Make(BuildOddSocks, Shading.Body);
    public static Model PuddleBoots { get; } = Modeller.Make(BuildPuddleBoots, Shading.Body);
    public static Model SpringHeels { get; } = Modeller.Make(BuildSpringHeels, Shading.Body);
    public static Model LandladysSlippers { get; } = Modeller.Make(BuildLandladysSlippers, Shading.Body);

    private static Geometry BuildOddSocks() =>
        Digger.Figure.BuildFeet(side =>
        {
            var isRight = side == Side.Right;
            var wool = isRight ? Color.Hex(0xE05A4A) : Color.Hex(0x5FA85A);
            var stripe = isRight ? Color.Hex(0xF7EBD6) : Color.Hex(0xF0C35A);
            var sock = Figure.Toe(wool, .125f, .195f);
            // Four bands, each .045 high and set .045 apart, stack without gaps from .08 to .26.
            // Height and step must stay equal.
            for (var i = 0; i < 4; i++)
                sock.Add(Lathe(9, i % 2 == 0 ? wool : stripe, (.132f, 0), (.132f, .045f)), 0, .08f + i * .045f, 0);
            // The right one has seen better years.
            return isRight ? sock.Add(Ball(.05f, Paints.Skin), -.03f, .085f, .235f) : sock;
        });

    private static Geometry BuildPuddleBoots() =>
        Digger.Figure.BuildFeet(side =>
        {
            var rubber = Color.Hex(0xFFCB3A);
            var boot = Lathe(10, rubber, (.135f, .05f), (.135f, .22f), (.155f, .26f), (.16f, .30f), (.12f, .30f))
                .Smooth(35);
            // The gloss is set after the toe joins the boot but before the sole is added, so
            // rubber and toe shine and the blue sole does not.
            boot.Add(Figure.Toe(rubber.Times(1.05f), .14f, .21f))
                .Gloss(.9f)
                .Add(Cube(.28f, .05f, .41f, Color.Hex(0x4FA8FF), .02f), 0, .025f, .07f);
            // The pupils reach z .228 and the eyeballs only .215, so the pupils stay visible in
            // front.
            foreach (var eye in (float[])[-1, 1])
                boot.AddFine(Ball(.035f, Color.White, 0), eye * .055f, .18f, .18f)
                    .AddFine(Ball(.018f, Paints.Ink, 0), eye * .055f, .185f, .21f);
            return boot;
        });

    private static Geometry BuildSpringHeels() =>
        Digger.Figure.BuildFeet(side =>
        {
            var leather = Color.Hex(0x7A4FC0);
            var boot = Lathe(9, leather, (.135f, .06f), (.135f, .20f), (.16f, .23f), (.15f, .27f))
                .Smooth(30)
                .Add(Figure.Toe(leather.Times(1.15f), .135f, .205f));
            // Low detail uses fewer points for the same spring, so the mesh depends on the
            // DetailScope in force while the builder runs. The tube needs at least two points, as
            // the division below is by the length less one.
            var coil = new (Vector3, float)[DetailScope.IsLow ? 6 : 13];
            for (var i = 0; i < coil.Length; i++)
            {
                // The float in the divisor avoids whole-number division, and part runs from 0 to
                // exactly 1. Over 2.5 turns that makes steps of 75 degrees with 13 points; with 6
                // they are 180 degrees, and the coil becomes a flat zigzag. It climbs from .02 to
                // .19, where the gold plate takes over.
                var part = i / (coil.Length - 1f);
                var (sine, cosine) = MathF.SinCos(part * MathF.Tau * 2.5f);
                coil[i] = (new(cosine * .07f, .02f + part * .17f, -.17f + sine * .07f), .016f);
            }
            boot.Add(Tube(4, Paints.IronHigh, coil).Gloss(.8f))
                .Add(Cube(.17f, .03f, .15f, Paints.Gold, .01f), 0, .20f, -.16f);
            return boot.Add(Cube(.27f, .045f, .36f, Paints.IronLow, .015f), 0, .022f, .08f);
        });

    private static Geometry BuildLandladysSlippers() =>
        Digger.Figure.BuildFeet(side =>
        {
            var plush = Color.Hex(0xFF8FB0);
            var slipper = Figure
                .Toe(plush, .15f, .225f)
                .Add(Cube(.28f, .05f, .42f, Paints.Gold, .02f).Gloss(.7f), 0, .025f, .07f);
            // Nine balls stand 40 degrees apart on a circle of radius .12. Their centres are about
            // .08 apart and their radius is .062, so they overlap into one fluffy ring; fewer or
            // smaller balls would open gaps.
            for (var i = 0; i < 9; i++)
            {
                var (sine, cosine) = MathF.SinCos(i * MathF.Tau / 9);
                slipper.Add(Ball(.062f, Color.White.Times(.97f), 0).Flat(), cosine * .12f, .15f, sine * .12f);
            }
            // The gem is added before the crown is turned, so both tip forward together over the
            // toe.
            var crown = Lathe(6, Paints.Gold, (.045f, 0), (.06f, .06f), (.04f, .03f))
                .Gloss(.8f)
                .Add(Ball(.022f, Paints.Rose, 0).Glow(.5f), 0, .06f, 0);
            return slipper.Add(crown.Turn(24, 0, 0), 0, .175f, .17f);
        });
}
