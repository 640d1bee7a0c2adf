using SkiaSharp;
using Topten.RichTextKit;

namespace Engine;

/// <summary>Gives the layout library the game's fonts.</summary>
internal sealed class FontChoice : FontMapper, ICharacterMatcher
{
    /// <summary>The language of the text that is laid out now; see <see cref="TextShaper.Language"/>.</summary>
    public string Language { get; set; } = "";

    public override SKTypeface TypefaceFromStyle(IStyle style, bool ignoreFontVariants) => Fonts.Main.Typeface;

    public SKTypeface MatchCharacter(
        string familyName,
        int weight,
        int width,
        SKFontStyleSlant slant,
        string[] languages,
        int character
    ) => Fonts.Match(character, Language);
}
