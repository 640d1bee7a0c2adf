using static Kits.Shape;

namespace Torvik.Content.Models;

/// <summary>The clothes in which the digger slept when the letter came. The lamp was never off.</summary>
[Content]
public static class Nightclothes
{
    private static readonly Color Linen = Color.Hex(0xEFE8DA);
    private static readonly Color Stripe = Color.Hex(0x2FA6A0);

    public static Model Nightshirt { get; } =
        Modeller.Make(static () => Digger.Figure.OnChest(BuildShirt()), Shading.Body);

    public static Model Nightcap { get; } = Modeller.Make(static () => Digger.OnTop(BuildCap()), Shading.Body);

    private static Geometry BuildShirt()
    {
        // The shirt is wide enough for the belt that he forgot to take off.
        var shirt = Striped(
            14,
            (.415f, -.27f),
            (.41f, -.235f),
            (.395f, -.10f),
            (.39f, -.065f),
            (.378f, .07f),
            (.374f, .105f),
            (.365f, .24f),
            (.36f, .275f),
            (.325f, .40f),
            (.30f, .435f),
            (.20f, .53f)
        );
        // The shirt was mended once with what was at hand.
        shirt.Add(Cube(.12f, .12f, .03f, Color.Hex(0xC8455A), .01f).Turn(0, -24, 10), -.17f, .17f, .335f);
        return shirt.Scale(1, 1, .9f).Add(Clothes.Scarf(Linen.Times(1.04f), .52f));
    }

    private static Geometry BuildCap()
    {
        var cap = Lathe(13, Linen, (.325f, -.03f), (.35f, -.01f), (.35f, .05f), (.325f, .07f)).Smooth(40);
        cap.Add(Striped(13, (.325f, .06f), (.30f, .14f), (.24f, .22f), (.17f, .29f), (.11f, .34f)));
        // The tip hangs down at the back, where the player sees it swing.
        cap.Add(
            Tube(
                8,
                Stripe,
                (new(0, .31f, 0), .12f),
                (new(.06f, .37f, -.13f), .10f),
                (new(.14f, .31f, -.28f), .075f),
                (new(.18f, .17f, -.36f), .045f)
            )
        );
        cap.Add(Ball(.075f, Linen), .185f, .10f, -.375f);
        return cap.Add(Digger.BuildLamp(), 0, .06f, .325f);
    }

    /// <param name="rings">Radius and height, from below; each second band is coloured.</param>
    private static Geometry Striped(int sides, params (float Radius, float Height)[] rings)
    {
        var cloth = new Geometry();
        for (var i = 0; i + 1 < rings.Length; i++)
            cloth.Add(
                Lathe(sides, i % 2 == 0 ? Stripe : Linen, rings[i], rings[i + 1])
                    .Drop(static (_, normal) => MathF.Abs(normal.Y) > .97f)
            );
        return cloth.Smooth(40);
    }
}
