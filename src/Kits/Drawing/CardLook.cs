namespace Kits;

/// <summary>The colours of a rarity: frame, and face from above to below.</summary>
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

    /// <summary>What is counted instead of owned: gems, tea, cards.</summary>
    public static readonly CardLook Stock = new("stock", Hex(0x46CDB0), Hex(0x35A894), Hex(0x175A66));

    /// <summary>Has a second line in its frame: whoever takes red for green sees what is epic as blue as what is rare.</summary>
    public bool IsFine { get; private init; }

    private static Color Hex(uint rgb) => Color.Hex(rgb);
}
