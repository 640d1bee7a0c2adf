namespace Torvik.Content.Models;

/// <summary>Paints stone: dark and cool below, light above, every edge lighter, no two faces alike.</summary>
public sealed record StonePaint(Color Low, Color Middle, Color High)
{
    public static readonly StonePaint Rock = new(Paints.RockLow, Paints.Rock, Paints.RockHigh);
    public static readonly StonePaint Mountain = new(Color.Hex(0x6A6178), Color.Hex(0x9E939E), Color.Hex(0xCFC3BF));

    public StonePaint(uint low, uint middle, uint high)
        : this(Color.Hex(low), Color.Hex(middle), Color.Hex(high)) { }

    /// <param name="height">The height of the whole thing, in metres: its foot is darker.</param>
    public Geometry Paint(Solid solid, float height) =>
        solid.Paint((kind, normal, middle) => ColorOf(kind, normal, middle.Y / height));

    private Color ColorOf(SideKind kind, Vector3 normal, float height)
    {
        if (kind == SideKind.Break)
            return Paints.FreshBreak.Mix(Middle, .25f).Times(1 + normal.Y * .12f);

        const float MiddleAt = .62f;
        var up = normal.Y * .5f + .5f;
        var color = up > MiddleAt ? Middle.Mix(High, (up - MiddleAt) / .34f) : Low.Mix(Middle, up / MiddleAt);
        var uneven = Noise.Hash((int)(normal.X * 99), (int)(normal.Y * 99), (int)(normal.Z * 99)) - .5f;
        var light = (.86f + .14f * Math.Clamp(height, 0, 1)) * (1 + uneven * .12f);
        return color.Times(kind == SideKind.Bevel ? light * 1.2f : light);
    }
}
