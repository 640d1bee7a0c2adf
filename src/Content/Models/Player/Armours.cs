/*
 * Builds four pieces of chest wear as meshes and offers them as Models. Modeller.Make receives a
 * private builder for each; three builders start from Shell, the coat from Clothes.Coat. Parts
 * gather in one Geometry, whose Add, Turn, Move and Scale change it in place and return it, so the
 * order of calls decides where a part ends up. The shapes are modelled round the vertical axis
 * with the chest towards +z, and Digger.Figure.OnChest then puts them on the shared body.
 */
using static Kits.Shape;

namespace Torvik.Content.Models;

[Content]
public static class Armours
{
    public static Model PotatoSack { get; } = Modeller.Make(BuildPotatoSack, Shading.Body);
    public static Model QuiltedWaistcoat { get; } = Modeller.Make(BuildQuiltedWaistcoat, Shading.Body);
    public static Model BoilerPlate { get; } = Modeller.Make(BuildBoilerPlate, Shading.Body);
    public static Model CoatOfManyReceipts { get; } = Modeller.Make(BuildCoatOfManyReceipts, Shading.Body);

    /// <summary>
    /// The neck is cut before the shell is moved up, so the limit of .25 ends at a height of .515.
    /// Only width and depth follow grow: 1.06 makes the half width .371 but leaves the height
    /// alone, so collars and shoulders still fit.
    /// </summary>
    private static Geometry Shell(Color color, float grow = 1) =>
        Blob(.35f * grow, .295f, .278f * grow, color, .70f, 14, 8)
            .Drop((middle, _) => middle.Y > .25f)
            .Move(0, .265f, 0);

    private static Geometry BuildPotatoSack()
    {
        var burlap = Color.Hex(0xB8925E);
        var sack = Shell(burlap).Jitter(.05f).Add(Clothes.Skirt(burlap.Times(.95f), .10f, -.13f, .345f).Jitter(.07f));
        sack.Add(Lathe(12, Color.Hex(0xE3CFA0), (.30f, .055f), (.325f, .075f), (.30f, .095f)).Scale(1.06f, 1, .9f));
        sack.Add(Blob(.10f, .075f, .02f, Color.Hex(0x6E4A30), .85f, 9, 5).Turn(0, 0, 18), 0, .28f, .272f);
        sack.Add(Cube(.11f, .11f, .03f, Color.Hex(0xC8455A), .01f).Turn(0, 22, 8), .20f, .18f, .235f);
        return Digger.Figure.OnChest(
            sack.Add(Lathe(9, burlap.Times(1.15f), (.17f, .50f), (.23f, .53f), (.21f, .56f), (.15f, .56f)).Smooth(30))
        );
    }

    private static Geometry BuildQuiltedWaistcoat()
    {
        var blue = Color.Hex(0x4F86D8);
        // Shell has already moved the shape up, but the test reads only x and z, so the open front
        // strip, .12 wide, is not affected by that.
        var vest = Shell(blue).Drop((middle, _) => middle.Z > .12f && MathF.Abs(middle.X) < .06f);
        var patch = 0;
        // The counter is shared by the calls for all faces, so the two blues alternate in face
        // order. This must run before the buttons and scarf are added, or they would be painted
        // over as well.
        vest.Flat().Each(face => Array.Fill(face.Colors, patch++ % 2 == 0 ? blue : blue.Times(1.22f)));
        vest.Add(Clothes.Buttons(Paints.Gold, 4)).Add(Clothes.Scarf(Color.Hex(0xF3E6C8), .53f));
        foreach (var side in Side.Both)
            vest.Add(
                Tube(
                    6,
                    Color.Hex(0x2F5FA8),
                    (new(side.Sign * .07f, .50f, .20f), .03f),
                    (new(side.Sign * .065f, .27f, .285f), .032f),
                    (new(side.Sign * .08f, .04f, .28f), .03f)
                )
            );
        return Digger.Figure.OnChest(vest);
    }

    private static Geometry BuildBoilerPlate()
    {
        var iron = Color.Hex(0x6B6386);
        var plate = Shell(iron, 1.06f).Gloss(.6f);
        foreach (var height in (float[])[.06f, .27f, .45f])
            plate.Add(
                Lathe(14, Paints.IronHigh.Mix(Paints.Violet, .2f), (.345f, -.02f), (.375f, 0), (.345f, .02f))
                    .Scale(height > .4f ? .93f : 1.03f, 1, .84f),
                0,
                height,
                0
            );
        // Ten rivets, 36 degrees apart, sit on the middle band at height .27. Their oval is that
        // band's own: .375 * 1.03 gives about .385 sideways and .375 * .84 gives .315 in depth.
        // Change the band's scale and these must follow.
        for (var i = 0; i < 10; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / 10);
            plate.AddFine(Ball(.022f, Paints.Gold, 0), sine * .385f, .27f, cosine * .315f);
        }
        plate
            .Add(Lathe(12, Paints.Gold, (.11f, 0), (.11f, .04f)).Turn(90, 0, 0), 0, .29f, .285f)
            .Add(Lathe(12, Color.White, (.085f, 0), (.085f, .01f)).Turn(90, 0, 0).Glow(.3f), 0, .29f, .325f);
        // The needle's centre at z .34 lies just before the white dial, which ends at .335;
        // further back it would sink into the dial.
        plate.Add(Cube(.015f, .08f, .01f, Color.Hex(0xD8453F), 0).Turn(0, 0, -40), .02f, .305f, .34f);
        foreach (var side in Side.Both)
            plate.Add(Blob(.14f, .09f, .15f, iron.Times(1.15f), .7f, 10, 5).Gloss(.6f), side.Sign * .33f, .48f, 0);
        return Digger.Figure.OnChest(
            plate.Add(Lathe(8, Paints.IronLow, (.05f, .45f), (.05f, .66f), (.075f, .67f), (.07f, .73f)), .24f, 0, -.14f)
        );
    }

    private static Geometry BuildCoatOfManyReceipts()
    {
        Color[] papers =
        [
            Color.Hex(0xFFF3D6),
            Color.Hex(0xFFD58A),
            Color.Hex(0xFFB6A0),
            Color.Hex(0xBFE3D0),
            Color.Hex(0xCFD6FF),
        ];
        var coat = Clothes.Coat(Digger.Figure, Color.Hex(0xE8A93C), Color.Hex(0xB0304A), -.34f);
        for (var row = 0; row < 3; row++)
        {
            const int Count = 11;
            for (var i = 0; i < Count; i++)
            {
                // Angle 0 is the front, and 24 degrees on either side of it stay free for the
                // opening. Odd rows shift by half a step: row 0 runs from 24 to about 321 degrees,
                // row 1 from about 39 to 336.
                var turn = 24 + (i + row % 2 * .5f) * (360 - 48) / (Count - .5f);
                var receipt = Cube(.13f, .22f, .012f, papers[(i * 2 + row) % papers.Length], 0);
                receipt
                    .AddFine(Cube(.09f, .014f, .014f, Paints.IronLow, 0), 0, .03f, .002f)
                    .AddFine(Cube(.09f, .014f, .014f, Paints.IronLow, 0), 0, -.02f, .002f);
                // The paper is tilted about its own middle first and then moved out from the axis.
                // The later turn can therefore swing it round the body, and the scale after that
                // presses the circle into the oval of the coat.
                receipt
                    .Turn(-6, 0, Noise.Hash(i, row) * 24 - 12)
                    .Move(0, .44f - row * .16f, .34f - (row == 0 ? .035f : 0));
                coat.Add(Digger.Figure.OnChest(receipt.Turn(0, turn, 0).Scale(1.03f, 1, .85f)));
            }
        }
        return coat.Add(Digger.Figure.OnChest(Clothes.Scarf(Paints.Gold, .54f).Gloss(.5f)));
    }
}
