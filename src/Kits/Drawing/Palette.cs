/*
 * Holds the interface's colours as static fields, filled once from 0xRRGGBB numbers, with
 * WithAlpha for the see-through ones. Panels imports the fields by name and lays them into its
 * layers, and Pen takes its outlines and seams from Ink. No field reads another, so their order is
 * free.
 */
namespace Kits;

/// <summary>The colours of the interface. Screens take them from here and never name one of their own.</summary>
public static class Palette
{
    /// <summary>
    /// Panels.BubbleTail spells this colour as a number, since Pen.Flat takes a uint and not a
    /// Color. Change both together.
    /// </summary>
    public static readonly Color Ink = Color.Hex(0x17122B);
    public static readonly Color InkSoft = Color.Hex(0x2A2350);

    // Controls
    public static readonly Color Green = Color.Hex(0x5FCF35);
    public static readonly Color Gold = Color.Hex(0xFFB41F);
    public static readonly Color Blue = Color.Hex(0x2F94F5);
    public static readonly Color Red = Color.Hex(0xF04A3E);
    public static readonly Color Purple = Color.Hex(0x9A55F0);
    public static readonly Color Navy = Color.Hex(0x4B5EA8);
    public static readonly Color Grey = Color.Hex(0x8893B0);
    public static readonly Color Crimson = Color.Hex(0xD23A5A);

    // Grounds
    public static readonly Color BackdropAbove = Color.Hex(0x3D55B4);
    public static readonly Color BackdropBelow = Color.Hex(0x191B45);
    /// <summary>
    /// Panels.Step has the same number written out, so a change here doesn't reach it.
    /// </summary>
    public static readonly Color Recess = Color.Hex(0x161A3D);
    public static readonly Color WindowAbove = Color.Hex(0x3C4A8A);
    public static readonly Color WindowBelow = Color.Hex(0x2B3468);
    /// <summary>
    /// Alpha is a share from 0 to 1: at 0.7, about 30% of what lies below still shows.
    /// </summary>
    public static readonly Color Veil = Color.Hex(0x0C0822).WithAlpha(0.7f);
    public static readonly Color TabOn = Color.Hex(0x6F87D8);
    public static readonly Color TabOff = Color.Hex(0x3D4B8C);
    public static readonly Color Sunbeam = Color.Hex(0x90B4FF).WithAlpha(0.16f);

    // Lights and shades over icons
    public static readonly Color Chosen = Color.Hex(0xFFE36A).WithAlpha(0.85f);
    public static readonly Color Ready = Color.Hex(0xFFF3B0);
    public static readonly Color Unlearned = Color.Hex(0x565C86);
    public static readonly Color Resting = Color.Hex(0xA4ACC8);

    // Bars
    public static readonly Color Health = Color.Hex(0x5FD636);
    /// <summary>
    /// Equal to Red but a field of its own, so changing one leaves the other as it is.
    /// </summary>
    public static readonly Color Danger = Color.Hex(0xF04A3E);
    public static readonly Color Lost = Color.Hex(0xFFE9C4);
    public static readonly Color Experience = Color.Hex(0x35B4FF);

    // Texts
    public static readonly Color Text = Color.Hex(0xD9E2FF);
    public static readonly Color TextDim = Color.Hex(0x9FB0DE);
    public static readonly Color Writing = Color.Hex(0x3E2A48);
    public static readonly Color StampInk = Color.Hex(0xC22438).WithAlpha(0.85f);
    public static readonly Color TextGood = Color.Hex(0x8CF05A);
    public static readonly Color TextBad = Color.Hex(0xFF7A66);
}
