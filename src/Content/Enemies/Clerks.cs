using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Enemies;

/// <summary>The small staff of the Deep Office.</summary>
[Content]
public static class Clerks
{
    internal static readonly Color Shirt = Color.Hex(0xEFE8DA);

    /// <summary>A puddle with a tie. It has no legs: see the clips made for it.</summary>
    public static Character Damp { get; } = new("Damp", MakeDampRig(), BuildDamp);

    /// <summary>A rat that has eaten a contract.</summary>
    public static Character Shredder { get; } =
        new(
            "Shredder",
            new()
            {
                Legs = .20f,
                Torso = .24f,
                Girth = .58f,
                Arms = .55f,
                Limbs = .6f,
                Stoop = .14f,
            },
            BuildShredder
        );

    public static IReadOnlyList<Character> All { get; } = [Damp, Shredder];

    public static IReadOnlyList<Model> Models { get; } = [.. All.Select(clerk => clerk.Model)];

    internal static Geometry BuildBody(Figure figure, Color skin, Color vest, Color trousers)
    {
        var body = figure.BuildLegs(trousers).Add(figure.BuildHips(trousers));
        body.Add(figure.BuildFeet(_ => Figure.Toe(skin, .115f, .22f)));
        body.Add(figure.BuildTorso(Shirt)).Add(figure.BuildArms(Shirt, .2f)).Add(figure.BuildForearms(skin));
        body.Add(figure.BuildHands(skin.Times(1.05f), 1.1f));
        var waistcoat = Blob(.345f, .285f, .272f, vest, .70f, 12, 7)
            .Drop((middle, _) => middle.Z > .10f && MathF.Abs(middle.X) < .12f || middle.Y > .22f);
        return body.Add(figure.OnChest(waistcoat.Move(0, .265f, 0)));
    }

    internal static Geometry Tie(Color color)
    {
        var tie = Extrude(
            .04f,
            .01f,
            color,
            new(0, -.36f),
            new(.075f, -.27f),
            new(.035f, 0),
            new(-.035f, 0),
            new(-.075f, -.27f)
        );
        return tie.Add(Cube(.10f, .08f, .06f, color.Times(1.15f), .015f), 0, .01f, .01f);
    }

    /// <summary>A feather whose point writes in red.</summary>
    internal static Geometry Quill(Color feather, float length)
    {
        var quill = Lathe(5, Paints.Paper, (.004f, -.14f), (.022f, -.02f), (.016f, length));
        quill.Add(Lathe(5, Paints.IronLow, (.001f, -.24f), (.03f, -.12f), (.024f, -.06f)));
        var vane = Extrude(
            .025f,
            0,
            feather,
            new(-.01f, length * .28f),
            new(.10f, length * .42f),
            new(.11f, length * .8f),
            new(.01f, length * 1.12f),
            new(-.08f, length * .85f),
            new(-.09f, length * .5f)
        );
        return quill.Add(vane.Gradient(length * .3f, length * 1.1f, feather.Times(.85f), feather.Times(1.15f)));
    }

    static Rig MakeDampRig() =>
        new(
            WorldScale.UnitsPerMetre,
            (J.Hips, 0, .05f, 0),
            (J.Chest, 0, .22f, 0),
            (J.Head, 0, .40f, 0),
            (J.ArmR, -.44f, .26f, .06f),
            (J.ForeR, -.56f, .22f, .10f),
            (J.HandR, -.64f, .18f, .14f),
            (J.Tool, -.66f, .18f, .14f),
            (J.Pack, 0, .4f, -.2f),
            (J.Jaw, 0, .26f, .45f)
        );

    static Geometry BuildDamp()
    {
        var low = Color.Hex(0x159A78);
        var high = Color.Hex(0x5FEFA6);
        var eye = Color.Hex(0x14303A);
        var body = Lathe(
                16,
                low,
                (.50f, 0),
                (.60f, .05f),
                (.58f, .15f),
                (.48f, .32f),
                (.37f, .48f),
                (.21f, .60f),
                (0, .645f)
            )
            .Gradient(0, .62f, low, high)
            .Smooth(70);
        for (var i = 0; i < 7; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * .9f + .3f);
            body.Add(Ball(.15f + .04f * (i % 2), .045f, .13f, low).Glow(.1f), cosine * .60f, .025f, sine * .56f);
        }
        body.Add(
            Lathe(6, high, (.05f, .58f), (.055f, .66f), (.03f, .76f), (0, .82f))
                .Smooth()
                .Glow(.25f)
                .Warp(point => point with { X = point.X + MathF.Max(0, point.Y - .64f) * .5f })
        );
        body.Gloss(1).Between(J.Chest, J.Hips, point => (point.Y - .05f) / .25f);
        foreach (var side in Side.Both)
        {
            var hand = Ball(.12f, .10f, .13f, high.Mix(low, .4f)).Gloss(1).Move(side.Sign * .60f, .22f, .12f);
            body.Add(hand.On(side.Arm));
            var face = Ball(.078f, .10f, .05f, eye)
                .Add(Ball(.026f, .03f, .02f, Color.White).Glow(.8f), .022f, .045f, .04f);
            face.Add(Cube(.14f, .03f, .05f, low.Times(.7f), .01f).Turn(0, 0, side.Sign * -14), 0, .13f, 0);
            body.Add(face.Move(side.Sign * .16f, .37f, .395f).On(J.Chest));
        }
        body.Add(
            Tube(5, eye, (new(-.06f, .235f, .50f), .012f), (new(0, .25f, .51f), .018f), (new(.06f, .235f, .50f), .012f))
                .On(J.Chest)
        );
        return body.Add(Tie(Paints.Wax).Scale(.66f).Turn(-24, 0, 0).Move(0, .185f, .585f).On(J.Chest));
    }

    static Geometry BuildShredder(Figure figure)
    {
        var fur = Color.Hex(0x8A6F74);
        var body = figure
            .BuildLegs(fur)
            .Add(figure.BuildHips(fur))
            .Add(figure.BuildTorso(fur))
            .Add(figure.BuildArms(fur));
        body.Add(figure.BuildHands(Color.Hex(0xE0A8A0), 1.1f))
            .Add(figure.BuildFeet(_ => Figure.Toe(Color.Hex(0xE0A8A0), .10f, .22f)));
        body.Add(
            figure.OnChest(
                Blob(.35f, .28f, .28f, Color.Hex(0x6C7A9A), .7f, 10, 6)
                    .Drop((middle, _) => middle.Z > .1f || middle.Y > .18f)
                    .Move(0, .26f, 0)
            )
        );

        var head = Blob(.27f, .20f, .24f, fur, .85f, 12, 7)
            .Move(0, .18f, .04f)
            .Add(Blob(.15f, .12f, .20f, fur.Times(1.12f), .85f, 10, 6), 0, .14f, .27f);
        head.Add(Ball(.05f, Color.Hex(0xE0808A)), 0, .20f, .47f);
        foreach (var side in Side.Both)
        {
            head.Add(
                Lathe(9, fur, (.15f, -.02f), (.17f, 0), (.15f, .02f)).Turn(78, side.Sign * 18, 0),
                side.Sign * .24f,
                .36f,
                -.02f
            );
            head.Add(
                Lathe(9, Color.Hex(0xE0A8A0), (.11f, 0), (.11f, .012f)).Turn(78, side.Sign * 18, 0),
                side.Sign * .243f,
                .36f,
                .005f
            );
            head.Add(Ball(.045f, .055f, .03f, Color.Hex(0xFFE36B)).Glow(.55f), side.Sign * .11f, .27f, .235f)
                .Add(Ball(.02f, .03f, .012f, Paints.Ink, 0), side.Sign * .10f, .27f, .265f);
            for (var i = 0; i < 2; i++)
                head.AddFine(
                    Carpentry.Bar(
                        new(side.Sign * .08f, .16f, .40f),
                        new(side.Sign * .30f, .20f - i * .08f, .40f),
                        .006f,
                        Paints.Paper,
                        3
                    )
                );
        }
        body.Add(figure.OnHead(head));
        // The grin: a strip of paper cut into teeth, right across the snout.
        var grin = new Vector2[17];
        for (var i = 0; i < 15; i++)
            grin[i] = new((i - 7) * .034f, i % 2 == 0 ? -.07f : 0);
        grin[15] = new(.24f, .035f);
        grin[16] = new(-.24f, .035f);
        var teeth = Extrude(.02f, 0, Color.White, grin)
            .Warp(point => point with { Z = point.Z - point.X * point.X * 4.2f });
        body.Add(figure.OnHead(teeth.Glow(.1f).Move(0, .07f, .43f)));
        body.Add(figure.OnHead(Blob(.16f, .05f, .17f, fur.Times(.8f), .8f, 10, 5).Move(0, .015f, .22f), J.Jaw));
        var tail = Tube(
            5,
            Color.Hex(0xE0A8A0),
            (new(0, .22f, -.12f), .045f),
            (new(.08f, .12f, -.36f), .035f),
            (new(-.05f, .2f, -.58f), .024f),
            (new(.06f, .34f, -.68f), .008f)
        );
        return body.Add(tail.On(J.Hips));
    }
}
