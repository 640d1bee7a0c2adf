namespace Kits;

/// <summary>The colours of a rarity: the frame, and the face from top to bottom.</summary>
public sealed record CardLook(string Name, Color Frame, Color Above, Color Below)
{
    public static readonly CardLook Common = new("common", Hex(0x8FA3C4), Hex(0x7D8FB8), Hex(0x46547E));
    public static readonly CardLook Rare = new("rare", Hex(0x2F9BFF), Hex(0x2F86EC), Hex(0x1D3F9E));
    public static readonly CardLook Epic = new("epic", Hex(0xB04DFF), Hex(0xA544EC), Hex(0x55209C)) { IsFine = true };
    public static readonly CardLook Legendary = new("legendary", Hex(0xFFA51F), Hex(0xFF9A22), Hex(0xB5401C))
    {
        IsFine = true,
    };
    public static readonly CardLook Mythic = new("mythic", Hex(0xFF4460), Hex(0xEE3F63), Hex(0x86123F));

    /// <summary>The look of things that are counted: gems, tea, cards.</summary>
    public static readonly CardLook Stock = new("stock", Hex(0x46CDB0), Hex(0x35A894), Hex(0x175A66));

    /// <summary>
    /// Whether the frame has a second line. Players who can't tell red from green need it: to them an epic card is as
    /// blue as a rare one.
    /// </summary>
    public bool IsFine { get; private init; }

    private static Color Hex(uint rgb) => Color.Hex(rgb);
}
