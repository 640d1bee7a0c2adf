using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Bosses;

/// <summary>
/// The net of Lord Tithe, the coins that he collects, and the paper of which he is made when nobody looks.
/// </summary>
[Content]
public static class TitheThings
{
    /// <summary>Metres from the grip to the middle of the ring.</summary>
    internal const float NetLength = 1.72f;

    /// <summary>A coin of light, half a metre across: a tenth of somebody.</summary>
    public static Model LightCoin { get; } = Modeller.Make(BuildCoin, Shading.None);

    /// <summary>
    /// One of his moths, folded from a receipt, its wings half up. Narrower and higher is a beat of its wings.
    /// </summary>
    public static Model Moth { get; } = Modeller.Make(BuildMoth, Shading.None);

    /// <summary>A loose page of his wings.</summary>
    public static Model Sheet { get; } = Modeller.Make(BuildSheet, Shading.None);

    /// <summary>
    /// The shadow that he throws on the floor when the light stands behind him: it falls towards +z, and it is a
    /// moth's. For a surface that lets the floor through.
    /// </summary>
    public static Model Shadow { get; } = Modeller.Make(BuildShadow, Shading.None);

    /// <summary>A velvet bag on a gilt ring, of the kind that is held under the player's nose.</summary>
    internal static Geometry BuildNet()
    {
        var net = Tube(
            6,
            Tithe.Ink.Times(1.3f),
            (new(0, -.75f, 0), .03f),
            (new(0, .5f, 0), .038f),
            (new(0, NetLength - .36f, 0), .032f)
        );
        foreach (var height in (float[])[-.74f, .30f, 1.3f])
            net.Add(Lathe(7, Tithe.Coin, (.03f, -.05f), (.055f, 0), (.03f, .05f)), 0, height, 0);
        var ring = Lathe(14, Tithe.Coin, (.34f, -.03f), (.40f, 0), (.34f, .03f))
            .Drop((_, normal) => MathF.Abs(normal.Y) > .98f);
        var bag = Lathe(
                12,
                Tithe.Velvet.Times(1.15f),
                (.001f, -.74f),
                (.13f, -.66f),
                (.28f, -.40f),
                (.33f, -.12f),
                (.355f, 0)
            )
            .Smooth(50);
        bag.Add(Lathe(12, Tithe.Ink, (.34f, -.05f), (0, -.16f)));
        for (var i = 0; i < (DetailScope.IsLow ? 2 : 5); i++)
        {
            var (sine, cosine) = MathF.SinCos(i * 2.4f);
            var coin = BuildCoin().Scale(.42f).Turn(60 + i * 20, i * 70, 0);
            bag.Add(coin, sine * .16f, -.06f, cosine * .16f);
        }
        bag.Add(Lathe(6, Tithe.Coin, (.001f, -1.0f), (.06f, -.94f), (.03f, -.74f)));
        return net.Add(ring.Add(bag).Turn(90, 0, 0), 0, NetLength, 0);
    }

    private static Geometry BuildCoin()
    {
        var coin = Lathe(12, Tithe.Coin, (.20f, -.035f), (.25f, -.02f), (.25f, .02f), (.20f, .035f)).Glow(.8f);
        coin.Add(Cube(.035f, .08f, .18f, Paints.LampLight, 0).Glow(1), -.06f, 0, 0);
        return coin.Add(Lathe(8, Paints.LampLight, (.065f, -.04f), (.065f, .04f)).Glow(1), .06f, 0, 0).Turn(90, 0, 0);
    }

    private static Geometry BuildMoth()
    {
        var moth = Tube(4, Tithe.Ink, (new(0, 0, -.14f), .018f), (new(0, 0, 0), .035f), (new(0, 0, .13f), .014f))
            .Flat();
        foreach (var side in Side.Both)
        {
            var wing = Extrude(
                .008f,
                0,
                Tithe.Page,
                new(0, -.10f),
                new(.13f, -.24f),
                new(.25f, -.16f),
                new(.22f, -.02f),
                new(.36f, .16f),
                new(.20f, .22f),
                new(0, .08f)
            );
            wing.Paint((point, _, color) => point.X > .24f ? Tithe.Velvet : color).Glow(.16f);
            wing.Add(Lathe(6, Tithe.Coin, (.045f, -.008f), (.045f, .008f)).Turn(90, 0, 0).Glow(.6f), .17f, .10f, 0);
            moth.Add(wing.Turn(-90, 0, 0).Turn(0, 0, 45).Scale(side.Sign, 1, 1));
        }
        return moth;
    }

    /// <summary>The outline of the shadow, without overlaps, so that it is equally dark everywhere.</summary>
    private static Geometry BuildShadow()
    {
        Vector2[] half =
        [
            new(.58f, .02f),
            new(.56f, .22f),
            new(.46f, .56f),
            new(.70f, .46f),
            new(.92f, .52f),
            new(1.10f, .66f),
            new(1.30f, .78f),
            new(1.34f, 1.0f),
            new(1.26f, 1.24f),
            new(1.52f, 1.30f),
            new(1.74f, 1.50f),
            new(1.98f, 1.68f),
            new(2.06f, 1.94f),
            new(2.18f, 2.18f),
            new(2.12f, 2.46f),
            new(1.84f, 2.62f),
            new(1.36f, 2.58f),
            new(.82f, 2.34f),
            new(.44f, 2.12f),
            new(.34f, 2.24f),
            new(.38f, 2.50f),
            new(.30f, 2.78f),
            new(.44f, 3.00f),
            new(.70f, 3.18f),
            new(1.00f, 3.22f),
            new(.96f, 3.34f),
            new(.62f, 3.34f),
            new(.32f, 3.14f),
            new(.12f, 2.88f),
        ];
        var shadow = new Geometry();
        foreach (var point in half)
            shadow.Points.Add(new(point.X, 0, point.Y - .2f));
        foreach (var point in half.Reverse())
            shadow.Points.Add(new(-point.X, 0, point.Y - .2f));
        shadow.AddFace(Color.White, [.. Enumerable.Range(0, shadow.Points.Count).Reverse()]);
        return shadow;
    }

    private static Geometry BuildSheet()
    {
        var sheet = Cube(.34f, .46f, .012f, Tithe.Page, 0);
        for (var i = 0; i < 3; i++)
            sheet.Add(Cube(.24f, .02f, .016f, Paints.RoofBlue, 0), 0, .12f - i * .10f, 0);
        return sheet.Add(Cube(.09f, .05f, .018f, Paints.Wax, 0), .07f, -.16f, 0);
    }
}
