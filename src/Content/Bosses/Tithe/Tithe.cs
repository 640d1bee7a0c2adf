using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Bosses;

/// <summary>
/// Lord Tithe, auditor: a moth of rank, whose wings are his ledger. He collects with a net on a long pole and never
/// touches the floor.
/// </summary>
[Content]
public static class Tithe
{
    internal static readonly Color Velvet = Color.Hex(0x7A2F5E);
    internal static readonly Color Ink = Color.Hex(0x3C2348);
    internal static readonly Color Page = Color.Hex(0xE9D8B6);
    internal static readonly Color Coin = Color.Hex(0xFFC94A);
    private static readonly Color Fluff = Color.Hex(0xD5CAC6);
    private static readonly Color Skin = Color.Hex(0xBBA6C8);
    private static readonly Color Ruled = Color.Hex(0x7C9CCB);

    private static readonly Figure Figure = new()
    {
        Legs = .98f,
        Torso = .90f,
        Girth = 1.34f,
        Depth = .95f,
        Arms = 1.95f,
        Limbs = 1.2f,
        Head = 1.42f,
        Stoop = .12f,
    };

    /// <summary>The root of the right wing: all its pages turn there.</summary>
    private static readonly Vector3 WingRoot = new(-.16f, 1.62f, -.30f);

    /// <summary>
    /// Each wing is a fan of three leaves on the joints of a leg: upper, middle, lower. The antennae are the jaw.
    /// </summary>
    public static Rig Rig { get; } = MakeRig();

    public static Character Body { get; } = new("Tithe", Rig, Build);

    /// <summary>The net in his right hand, drawn on the body's joints.</summary>
    public static Model Net { get; } =
        Modeller.Make(() => Figure.InHand(TitheThings.BuildNet().Move(0, -.35f, 0)), Shading.Body);

    /// <summary>The same net on his head, once it has turned on him: show one or the other.</summary>
    public static Model NetOnHead { get; } = Modeller.Make(BuildNetOnHead, Shading.Body);

    /// <summary>The middle of the net, seen from the tool's bone: moths leave from here, and coins arrive.</summary>
    public static Vector3 NetPlace { get; } = WorldScale.ToObject(new(0, -.64f, 1.21f));

    private static Rig MakeRig()
    {
        var rig = Figure.Rig;
        foreach (var side in Side.Both)
        {
            foreach (var joint in (J[])[side.Leg, side.Shin, side.Foot])
            {
                rig.Parents[(int)joint] = J.Chest;
                rig.Pivots[(int)joint] = WingRoot with { X = -WingRoot.X * side.Sign } * rig.Scale;
            }
        }
        rig.Pivots[(int)J.Jaw] = new Vector3(0, Figure.Neck + .58f, Figure.Stoop + .12f) * rig.Scale;
        return rig;
    }

    private static Geometry BuildNetOnHead()
    {
        var net = TitheThings.BuildNet().Move(0, -TitheThings.NetLength, 0).Turn(72, 0, 0).Turn(0, 0, 6);
        return net.Move(0, Figure.Neck + .44f, Figure.Stoop + .04f).On(J.Head);
    }

    private static Geometry Build()
    {
        var body = Figure.BuildTorso(Velvet).Add(Figure.BuildArms(Velvet.Times(1.08f))).Add(Figure.BuildCuffs(Coin));
        body.Add(Figure.BuildHands(Fluff, 1.05f)).Add(BuildCoat()).Add(BuildFront()).Add(BuildRuff());
        body.Add(Figure.OnHead(BuildHead())).Add(Figure.OnHead(BuildAntennae(), J.Jaw));
        foreach (var side in Side.Both)
            body.Add(BuildWing(side));
        return body;
    }

    /// <summary>Pleats down to a hand's breadth above the floor, where two small shoes hang.</summary>
    private static Geometry BuildCoat()
    {
        const int Pleats = 11;

        var coat = Lathe(
                Pleats * 2,
                Velvet.Times(.86f),
                (.66f, .20f),
                (.64f, .30f),
                (.46f, .72f),
                (.40f, Figure.Legs + .12f)
            )
            .Drop((_, normal) => MathF.Abs(normal.Y) > .95f);
        coat.Each(face =>
        {
            // The waistcoat goes on below, as accounts do.
            if (coat.Middle(face) is { Z: > 0, X: > -.1f and < .1f })
                Array.Fill(face.Colors, Page.Times(.9f));
        });
        coat.Paint((point, _, color) => point.Y < .24f ? Coin.Times(.9f) : color);
        coat.Warp(point =>
        {
            var angle = MathF.Atan2(point.X, point.Z);
            var depth = 1 + .13f * MathF.Sin(angle * Pleats) * (1 - point.Y / Figure.Legs);
            return new(point.X * depth, point.Y, point.Z * depth * .88f);
        });
        foreach (var side in Side.Both)
        {
            var shoe = Figure.Toe(Ink, .10f, .17f).Turn(24, 0, 0);
            coat.Add(shoe.Add(Cube(.09f, .05f, .03f, Coin, 0), 0, .12f, .18f), side.Sign * .17f, .05f, .16f);
        }
        return coat.On(J.Hips);
    }

    /// <summary>A waistcoat in columns, and what they add up to.</summary>
    private static Geometry BuildFront()
    {
        var front = Blob(.30f, .30f, .275f, Page, .72f, 14, 8)
            .Drop((middle, _) => middle.Z < .10f || MathF.Abs(middle.X) > .15f)
            .Move(0, .25f, .004f);
        front.Add(Clothes.Buttons(Coin, 4, .36f).Move(0, 0, .03f));
        foreach (var side in Side.Both)
        {
            var lapel = Extrude(
                .035f,
                0,
                Velvet.Times(1.35f),
                new(0, -.17f),
                new(.10f, .02f),
                new(.08f, .20f),
                new(-.03f, .20f)
            );
            front.Add(lapel.Scale(side.Sign, 1, 1).Turn(-8, side.Sign * 24, 0), side.Sign * .13f, .30f, .268f);
        }
        return Figure.OnChest(front);
    }

    /// <summary>Moth's fur, brushed daily.</summary>
    private static Geometry BuildRuff()
    {
        var tufts = DetailScope.IsLow ? 8 : 11;
        var ruff = Lathe(12, Fluff.Times(.9f), (.34f, .02f), (.40f, .12f), (.30f, .24f), (.16f, .26f)).Smooth(60);
        for (var row = 0; row < 2; row++)
        {
            for (var i = 0; i < tufts; i++)
            {
                var tuft = Lathe(
                    6,
                    Fluff.Times(.94f + row * .06f),
                    (.10f, 0),
                    (.145f, .14f),
                    (.08f, .27f),
                    (.001f, .33f)
                );
                tuft.Scale(1, 1, .62f).Smooth(50).Turn(row == 0 ? 118 : 88, 0, 0).Move(0, .06f + row * .13f, .28f);
                ruff.Add(tuft.Turn(0, (i + row * .5f) * 360 / tufts, 0));
            }
        }
        return ruff.Scale(1, 1, .92f).Move(0, Figure.Neck - .17f, .02f).On(J.Chest);
    }

    private static Geometry BuildHead()
    {
        var head = Blob(.245f, .25f, .225f, Skin, .86f, 12, 8)
            .Warp(point => point with { X = point.X * (1 + .16f * point.Y) })
            .Move(0, .24f, 0);
        // Swept back into two points, as his father wore it.
        var hair = Blob(.262f, .24f, .25f, Ink, .86f, 12, 8)
            .Drop((middle, _) => middle.Z > .05f && middle.Y < .10f - MathF.Abs(middle.X) * .3f || middle.Y < -.14f)
            .Move(0, .28f, -.03f);
        head.Add(hair.Smooth(30));
        foreach (var side in Side.Both)
            head.Add(
                Tube(
                    5,
                    Ink.Times(1.25f),
                    (new(side.Sign * .12f, .42f, -.06f), .10f),
                    (new(side.Sign * .21f, .46f, -.22f), .07f),
                    (new(side.Sign * .25f, .56f, -.36f), .005f)
                )
            );
        head.Add(Tube(5, Skin.Times(1.06f), (new(0, .24f, .21f), .022f), (new(0, .16f, .27f), .04f)));
        head.Add(
            Tube(5, Ink, (new(-.07f, .085f, .20f), .012f), (new(0, .10f, .225f), .016f), (new(.08f, .07f, .20f), .01f))
        );
        foreach (var side in Side.Both)
            head.Add(BuildEye(side).Turn(0, side.Sign * 18, 0), side.Sign * .115f, .27f, .20f);
        head.Add(BuildMonocle().Turn(0, 18, 0), .115f, .27f, .235f);
        return head.Turn(-10, 0, 0);
    }

    /// <summary>Moths see every light. He also knows what it costs.</summary>
    private static Geometry BuildEye(Side side)
    {
        var eye = Ball(.088f, .092f, .03f, Ink);
        eye.Add(Lathe(10, Coin, (.074f, .02f), (.068f, .036f), (0, .040f)).Turn(90, 0, 0).Glow(.75f));
        eye.Add(Ball(.028f, .042f, .012f, Paints.Ink, 0), side.Sign * -.01f, -.006f, .042f);
        var lid = Cube(.19f, .055f, .06f, Skin.Times(.82f), .015f).Turn(0, 0, side.Sign * 9);
        return eye.Add(lid, 0, .062f, .025f);
    }

    private static Geometry BuildMonocle()
    {
        var monocle = Lathe(12, Coin, (.098f, -.012f), (.118f, 0), (.098f, .012f))
            .Drop((_, normal) => MathF.Abs(normal.Y) > .98f);
        monocle.Turn(90, 0, 0);
        return monocle.AddFine(
            Tube(
                4,
                Coin,
                (new(.11f, -.03f, 0), .009f),
                (new(.16f, -.17f, -.02f), .009f),
                (new(.12f, -.30f, .02f), .009f)
            )
        );
    }

    private static Geometry BuildAntennae()
    {
        var antennae = new Geometry();
        foreach (var side in Side.Both)
            antennae.Add(BuildFeather(side.Sign).Turn(-26, 0, side.Sign * 4).Move(side.Sign * .07f, .41f, .10f));
        return antennae;
    }

    /// <summary>A comb that bends aside, nearly a metre long.</summary>
    private static Geometry BuildFeather(float aside)
    {
        const int Teeth = 7;

        var outline = new List<Vector2> { new(.012f, 0) };
        for (var i = 0; i < Teeth; i++)
            outline.AddRange(Tooth(i, 1));
        outline.Add(new(0, .60f));
        for (var i = Teeth - 1; i >= 0; i--)
            outline.AddRange(Tooth(i, -1).Reverse());
        outline.Add(new(-.012f, 0));
        return Extrude(.022f, 0, Coin, [.. outline])
            .Gradient(0, .6f, Coin.Times(.7f), Coin.Times(1.05f))
            .Turn(0, 90, 0)
            .Bend(110)
            .Turn(0, aside * 90, 0);

        static Vector2[] Tooth(int number, float sign)
        {
            var width = .045f + .07f * MathF.Sin((number + .8f) / Teeth * MathF.PI);
            var height = .07f + number * .072f;
            return [new(sign * .016f, height), new(sign * width, height + .058f), new(sign * .016f, height + .044f)];
        }
    }

    private static Geometry BuildWing(Side side)
    {
        var wing = BuildLeaf(side.Leg, 3, 34, 16, 1.72f, spot: 1)
            .Add(BuildLeaf(side.Shin, 3, -13, 16, 1.52f, spot: -1))
            .Add(BuildLeaf(side.Foot, 3, -58, 17, 1.34f, spot: 1));
        return wing.Scale(side.Sign, 1, 1).Move(WingRoot with { X = -WingRoot.X * side.Sign });
    }

    /// <summary>Some pages of the fan, the uppermost first.</summary>
    /// <param name="spot">The page with a coin on it; below 0 for none.</param>
    private static Geometry BuildLeaf(J joint, int pages, float angle, float step, float length, int spot)
    {
        var leaf = new Geometry();
        for (var i = 0; i < pages; i++)
        {
            var page = BuildPage(length * (1 - .05f * MathF.Abs(i - 1)), i);
            if (i == spot)
                page.Add(BuildSpot(), length * .70f, 0, 0);
            // The last page lies hindmost: players behind him see its coin.
            if (spot >= 0 && i == pages - 1)
                page.AddFine(BuildSpot().Scale(.85f, .85f, 1), length * .62f, .04f, -.032f);
            page.Warp(point => point with { Z = point.Z - point.X * point.X * .10f });
            leaf.Add(page.Turn(0, 0, angle - i * step), 0, 0, i * -.022f - (joint is J.ShinR or J.ShinL ? .07f : 0));
        }
        return leaf.On(joint);
    }

    /// <summary>A page that lies along x: ruled, with a velvet edge and gilt on it.</summary>
    private static Geometry BuildPage(float length, int seed)
    {
        var width = length * .155f;
        var paper = Page.Times(1 - seed * .05f);
        var page = Extrude(
            .016f,
            0,
            paper,
            new(0, -.03f),
            new(length * .5f, -width * .86f),
            new(length * .86f, -width),
            new(length * .86f, width),
            new(length * .5f, width * .86f),
            new(0, .03f)
        );
        page.Paint((point, _, color) => color.Mix(Velvet, .55f - point.X / length * 1.3f));
        page.Add(
            Extrude(
                .026f,
                0,
                Velvet,
                new(length * .86f, -width * 1.02f),
                new(length * .95f, -width * .92f),
                new(length, 0),
                new(length * .95f, width * .92f),
                new(length * .86f, width * 1.02f)
            )
        );
        page.Add(Cube(.03f, width * 2.04f, .034f, Coin, 0), length * .86f, 0, 0);
        // Within one straight piece of the page, or they would sink into it where it bends.
        foreach (var line in (float[])[-.45f, 0, .45f])
            page.AddFine(Cube(length * .32f, .014f, .024f, Ruled, 0), length * .68f, line * width, 0);
        return page;
    }

    /// <summary>A spot that is an eye from afar, and a coin from close by.</summary>
    private static Geometry BuildSpot()
    {
        var spot = Lathe(12, Coin, (.17f, -.026f), (.17f, .026f)).Add(Lathe(12, Ink, (.12f, -.032f), (.12f, .032f)));
        return spot.Add(Lathe(8, Coin, (.055f, -.038f), (.055f, .038f)).Glow(.7f)).Turn(90, 0, 0);
    }
}
