/*
 * Builds the models of a small fire creature: its body, the fire it holds while aiming and the
 * memo it throws. Build joins the arms, hands, feet, legs, flame, face and clipboard into one
 * geometry and ties them to joints, while Handful and Memo are made as models of their own. Add
 * changes the geometry it is called on, which is why Build can ignore most of its results. The
 * colours at the top are shared by the builders.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Enemies;

/// <summary>A spark that was given a clipboard. The paper does not like it. Tint it grey when it goes out.</summary>
[Content]
public static class Cinder
{
    private static readonly Color Low = Color.Hex(0xE8431C);
    private static readonly Color Middle = Color.Hex(0xFF7A2E);
    private static readonly Color High = Color.Hex(0xFFD858);
    private static readonly Color Coal = Color.Hex(0x4B3B46);

    /// <summary>
    /// Must stay above Body, which takes its value as the class is initialised, from top to bottom.
    /// </summary>
    private static readonly Figure Figure = new()
    {
        Legs = .15f,
        Torso = .22f,
        Girth = .66f,
        Arms = .42f,
        Limbs = .62f,
    };

    public static Character Body { get; } = new("Cinder", Figure, Build);

    /// <summary>The fire in its right hand while it aims.</summary>
    public static Model Handful { get; } =
        Modeller.Make(() => Figure.InHand(BuildFire().Turn(-118, 0, 0).Move(0, 0, .08f)), Shading.None);

    /// <summary>What it throws: a memo, urgent.</summary>
    public static Model Memo { get; } = Modeller.Make(BuildMemo, Shading.Part);

    private static Geometry Build(Figure figure)
    {
        // Arms, legs and flame are marked with Tint; feet, face and clipboard are not.
        var body = figure.BuildArms(Middle.Mix(Low, .3f)).Glow(.5f).Tint();
        body.Add(figure.BuildHands(Coal, 1.25f)).Add(figure.BuildFeet(BuildFoot)).Add(BuildLegs(figure));
        // The share between head and chest goes by height: 0 at .22, a half at .32 and 1 at .42.
        // So the flame bends between the two joints instead of breaking at a seam.
        body.Add(BuildFlame().Between(J.Head, J.Chest, point => (point.Y - .22f) / .2f));
        body.Add(BuildFace().On(J.Head));
        return body.Add(figure.InLeftHand(BuildClipboard()));
    }

    /// <summary>
    /// The side goes into the last number for Rock, so the two feet are not built alike. The paint
    /// is shaded by the normal: 1.2 times Coal on top, .85 at the sides and .5 underneath.
    /// </summary>
    private static Geometry BuildFoot(Side side) =>
        Solid
            .Rock(new(.085f, .06f, .115f), 9, 3 + (int)side.Sign)
            .Paint((_, normal, _) => Coal.Times(.85f + normal.Y * .35f))
            .Move(0, .06f, .03f);

    private static Geometry BuildLegs(Figure figure)
    {
        var legs = new Geometry();
        foreach (var side in Side.Both)
        {
            // The top lies at .06 above the leg length, at height .21. The flame begins at .10, so
            // the open end of the leg is hidden inside it.
            var leg = Lathe(6, Low, (.05f, .06f), (.06f, figure.Legs + .06f)).Glow(.5f).Tint();
            legs.Add(leg.Move(side.Sign * .125f, 0, 0).On(side.Leg));
        }
        return legs;
    }

    /// <summary>A drop of fire whose tip leans back, with smaller tongues round it.</summary>
    private static Geometry BuildFlame()
    {
        var flame = Lathe(
                12,
                Middle,
                (0, .10f),
                (.17f, .13f),
                (.27f, .22f),
                (.305f, .34f),
                (.285f, .46f),
                (.21f, .58f),
                (.12f, .70f),
                (0, .86f)
            )
            .Smooth(60);
        // Seven tongues stand about 51 degrees apart. The first is at 180, behind the head, so the
        // two nearest to the front stand some 26 degrees to either side and leave the face free.
        for (var i = 0; i < 7; i++)
        {
            var turn = i * 360f / 7 + 180;
            var length = .26f + .12f * Noise.Hash(i, 5);
            var tongue = Lathe(5, Middle, (.02f, 0), (.085f, .07f), (.055f, .6f * length), (0, length)).Smooth(40);
            // Tilt, then move outwards, then turn about the middle. Turned before the move, the
            // tongues would all stand in the same place.
            flame.Add(tongue.Turn(24 + 14 * Noise.Hash(i, 8), 0, 0).Move(0, .44f, .17f).Turn(0, turn, 0));
        }
        // Only points above .5 lean back; the tip at .86 goes back by about .12. The Max is needed
        // because a negative number to the power 1.5 is NaN. Painting after the tongues are added
        // colours them by height together with the drop.
        return flame
            .Warp(point => point with { Z = point.Z - MathF.Pow(MathF.Max(0, point.Y - .5f), 1.5f) * .55f })
            .Paint((point, _, _) => Shade(point.Y))
            .Glow(.62f)
            .Tint();
    }

    /// <summary>Yellow in the belly, red at the tips, as on a candle.</summary>
    private static Color Shade(float height) =>
        height < .34f ? High.Mix(Middle, height / .34f) : Middle.Mix(Low, (height - .34f) / .42f);

    private static Geometry BuildFace()
    {
        var face = new Geometry();
        foreach (var side in Side.Both)
        {
            face.Add(Ball(.062f, .078f, .035f, Color.Hex(0x3A1420)), side.Sign * .115f, .415f, .268f);
            // The shift of .02 is not multiplied by the side, so both glints sit on the same side
            // of their eyes, as from one light.
            face.Add(Ball(.022f, .026f, .015f, Color.White, 0).Glow(.9f), side.Sign * .115f + .02f, .445f, .298f);
            var brow = Cube(.125f, .034f, .05f, Color.Hex(0x8E1F14), .01f).Turn(-14, side.Sign * 18, side.Sign * 26);
            face.Add(brow, side.Sign * .125f, .51f, .252f);
        }
        // A grin from cheek to cheek.
        var grin = Extrude(
            .03f,
            0,
            Color.Hex(0x5A1020),
            new(-.13f, .045f),
            new(-.07f, -.045f),
            new(0, -.065f),
            new(.07f, -.045f),
            new(.13f, .045f),
            new(0, .012f)
        );
        grin.Add(Cube(.11f, .024f, .02f, Color.White, 0).Glow(.3f), 0, .004f, .012f);
        // The teeth are added before the bend so that they follow it. The bend comes before the
        // move because it measures from the middle of the grin: at the corners, .13 out, it pulls
        // back by about .04.
        return face.Add(grin.Warp(point => point with { Z = point.Z - point.X * point.X * 2.4f }), 0, .318f, .305f);
    }

    private static Geometry BuildClipboard()
    {
        var board = Cube(.30f, .40f, .028f, Paints.WoodHigh, .012f);
        var paper = Extrude(
            .012f,
            0,
            Paints.Paper,
            new(-.12f, -.165f),
            new(.02f, -.165f),
            new(.035f, -.11f),
            new(.075f, -.125f),
            new(.07f, -.06f),
            new(.12f, -.05f),
            new(.12f, .15f),
            new(-.12f, .15f)
        );
        // The layers are stepped forward in z, paper at .02 and writing at .029, because half the
        // board's thickness already reaches .014.
        board.Add(paper, 0, 0, .02f);
        for (var i = 0; i < 3; i++)
            board.AddFine(Cube(.16f, .014f, .006f, Paints.IronLow, 0), -.015f, .09f - i * .05f, .029f);
        // Still smouldering where the corner was.
        board.Add(Cube(.15f, .022f, .02f, Paints.Flame, 0).Glow(1).Turn(0, 0, 44), .072f, -.10f, .024f);
        board.Add(Cube(.13f, .055f, .05f, Paints.IronHigh, .012f), 0, .18f, .02f);
        return board.Turn(-62, 0, 0).Move(0, .10f, .12f);
    }

    private static Geometry BuildFire()
    {
        var fire = Lathe(8, High, (0, -.11f), (.10f, -.06f), (.13f, .02f), (.09f, .13f), (0, .30f));
        return fire.Paint((point, _, _) => High.Mix(Middle, (point.Y + .05f) / .25f)).Smooth(50).Glow(1);
    }

    private static Geometry BuildMemo()
    {
        var memo = Solid
            .Rock(new(.15f, .13f, .14f), 13, 5, .2f)
            .Paint((_, normal, _) => Paints.Paper.Times(.8f + .2f * normal.Y));
        memo.Add(Cube(.16f, .02f, .17f, Paints.Wax, 0).Turn(20, 30, 10).Scale(.8f), .02f, .09f, .03f);
        // Paint and Drop work on the upright tail, where height runs along the flame and the
        // underside faces down; only afterwards is it laid along z. Either of them after the turn
        // would pick the wrong faces or colours.
        var tail = Lathe(8, Middle, (.10f, -.06f), (.19f, .04f), (.16f, .20f), (.07f, .40f), (0, .62f))
            .Drop((_, normal) => normal.Y < -.9f)
            .Paint((point, _, _) => High.Mix(Low, point.Y / .5f))
            .Smooth(50)
            .Glow(.9f);
        return memo.Add(tail.Turn(-90, 0, 0));
    }
}
