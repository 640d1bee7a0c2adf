/*
 * Holds the fixed text styles that screens share, in two families. Those from Outlined have an
 * outline and a drop and differ by size and colour; the others are built directly and set a weight
 * instead. Some are what Ui falls back on when no style is given, so a change here reaches many
 * screens at once.
 */
namespace Kits;

/// <summary>The lettering of the interface.</summary>
public static class TextStyles
{
    public static readonly TextStyle Title = Outlined(34, 3.2f, 3) with { ColorBelow = Color.Hex(0xFFE9A6) };
    public static readonly TextStyle Heading = Outlined(24, 2.4f, 2);
    public static readonly TextStyle Button = Outlined(24, 2.4f, 2.2f);
    public static readonly TextStyle ButtonSmall = Outlined(19, 2.1f, 1.8f);
    public static readonly TextStyle Number = Outlined(20, 2.2f, 1.6f);
    public static readonly TextStyle NumberSmall = Outlined(16, 2, 1.2f);
    public static readonly TextStyle Small = Outlined(15, 1.8f, 1);
    /// <summary>
    /// Ui.Badge falls back on this in a box of only 34 by 26, which leaves little room for a larger
    /// size.
    /// </summary>
    public static readonly TextStyle Tiny = Outlined(13, 1.6f, 0.8f);
    public static readonly TextStyle Gold = Outlined(24, 2.4f, 2) with
    {
        Color = Color.Hex(0xFFF3A0),
        ColorBelow = Color.Hex(0xFFB923),
    };
    /// <summary>
    /// Has the same measures as Worse, so one can take the other's place without the text changing
    /// size.
    /// </summary>
    public static readonly TextStyle Better = Outlined(18, 2, 1.4f) with { Color = Palette.TextGood };
    public static readonly TextStyle Worse = Outlined(18, 2, 1.4f) with { Color = Palette.TextBad };

    /// <summary>The text on a grey button that says what the player still needs.</summary>
    public static readonly TextStyle Lacking = Outlined(17, 1.9f, 1.4f) with { Color = Color.Hex(0xFFD0B8) };
    public static readonly TextStyle TabOff = Outlined(17, 1.8f, 1.4f) with { Color = Color.Hex(0xB4C2EE) };

    public static readonly TextStyle Body = new(17)
    {
        Color = Palette.Text,
        Weight = 0.008f,
        LineHeight = 1.15f,
    };

    /// <summary>Dark text for paper and speech bubbles.</summary>
    public static readonly TextStyle Written = new(18)
    {
        Color = Palette.Writing,
        Weight = 0.014f,
        LineHeight = 1.12f,
    };

    /// <summary>The red ink of a rubber stamp.</summary>
    public static readonly TextStyle Stamped = new(28) { Color = Palette.StampInk, Weight = 0.05f };
    public static readonly TextStyle Dim = new(15) { Color = Palette.TextDim, Weight = 0.01f };

    /// <summary>Numbers that jump out when somebody is hit.</summary>
    public static readonly TextStyle Damage = Outlined(27, 3.2f, 2.4f) with { ColorBelow = Color.Hex(0xFFE04A) };

    /// <summary>
    /// The outline doesn't grow in step with the size: Title has 3.2 for 34, about 0.09 of it, and
    /// Tiny 1.6 for 13, about 0.12.
    /// </summary>
    private static TextStyle Outlined(float size, float outline, float drop) =>
        new(size) { Outline = outline, Drop = drop };
}
