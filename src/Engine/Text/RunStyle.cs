/*
 * Carries a run's looks through the layout library and back: RichLayout sets size, line height and
 * letter spacing for the layout, then reads Size, ExtraWeight, Color and Icon off each laid-out
 * run to build its glyphs.
 */
using SkiaSharp;
using Topten.RichTextKit;

namespace Engine;

/// <summary>Tells the layout library of one stretch of text with equal looks.</summary>
internal sealed record RunStyle : IStyle
{
    public float Size { get; init; }

    /// <summary>
    /// Added to the text style's weight when glyphs are built, then multiplied by the face's
    /// stoutness; the library's own FontWeight stays fixed.
    /// </summary>
    public float ExtraWeight { get; init; }

    public Color? Color { get; init; }

    public Sprite? Icon { get; init; }

    public string FontFamily => "interface";

    public float FontSize => Size;

    public int FontWeight => 700;

    public SKFontStyleWidth FontWidth => SKFontStyleWidth.Normal;

    public bool FontItalic => false;

    public UnderlineStyle Underline => UnderlineStyle.None;

    public StrikeThroughStyle StrikeThrough => StrikeThroughStyle.None;

    public float LineHeight { get; init; } = 1;

    public SKColor TextColor => SKColors.White;

    public SKColor BackgroundColor => SKColor.Empty;

    public SKColor HaloColor => SKColor.Empty;

    public float HaloWidth => 0;

    public float HaloBlur => 0;

    public float LetterSpacing { get; init; }

    public FontVariant FontVariant => FontVariant.Normal;

    public TextDirection TextDirection => TextDirection.Auto;

    /// <summary>An icon is laid out as a space of its width.</summary>
    public char ReplacementCharacter => Icon is null ? '\0' : ' ';
}
