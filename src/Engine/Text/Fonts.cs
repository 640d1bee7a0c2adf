using System.Collections.Concurrent;
using System.Reflection;
using System.Text;
using SkiaSharp;

namespace Engine;

/// <summary>
/// The interface font from its package, and fonts of the system for letters that it lacks. Without either, the system's
/// default is used, so a missing font never stops the game.
/// </summary>
internal static class Fonts
{
    private const int ManyGlyphs = 5000;
    private static readonly string[] PreferredFamilies =
    [
        "Noto Sans Arabic",
        "Noto Sans Hebrew",
        "Noto Sans Thai",
        "Noto Sans Devanagari",
    ];
    private static readonly ConcurrentDictionary<nint, FontFace> Faces = new();
    private static readonly ConcurrentDictionary<string, SKTypeface?> Families = new();
    private static readonly ConcurrentDictionary<(int Character, string Language), SKTypeface> Matches = new();
    private static readonly Lazy<FontFace> Loaded = new(() => new FontFace(LoadMain(), 1));

    public static FontFace Main => Loaded.Value;

    public static FontFace Face(SKTypeface typeface) =>
        typeface.Handle == Main.Typeface.Handle
            ? Main
            : Faces.GetOrAdd(
                typeface.Handle,
                static (_, face) => new FontFace(face, face.GlyphCount > ManyGlyphs ? 0 : 0.5f),
                typeface
            );

    /// <summary>The font to take for a character that the main font lacks.</summary>
    /// <param name="character">Its code point.</param>
    /// <param name="language">
    /// The language, such as "ja". It decides on the shape of characters that several languages share.
    /// </param>
    public static SKTypeface Match(int character, string language) =>
        Matches.GetOrAdd(
            (character, language),
            static wish =>
                Preferred(wish.Character, wish.Language)
                ?? SKFontManager.Default.MatchCharacter(
                    null,
                    SKFontStyleWeight.Bold,
                    SKFontStyleWidth.Normal,
                    SKFontStyleSlant.Upright,
                    [wish.Language],
                    wish.Character
                )
                ?? Main.Typeface
        );

    public static bool Know(string text, string language)
    {
        foreach (var letter in text.EnumerateRunes())
            if (
                !Rune.IsWhiteSpace(letter)
                && !Knows(Main.Typeface, letter.Value)
                && !Knows(Match(letter.Value, language), letter.Value)
            )
                return false;
        return true;
    }

    /// <summary>The best font with that character: one whose letters go well with the main font.</summary>
    private static SKTypeface? Preferred(int character, string language)
    {
        foreach (var family in (string[])[.. PreferredFamilies, HanFamily(language)])
            if (Find(family) is { } typeface && Knows(typeface, character))
                return typeface;
        return null;
    }

    /// <summary>
    /// This is remembered: asking the system takes a millisecond, and a page in Chinese has hundreds of letters.
    /// </summary>
    private static SKTypeface? Find(string family) =>
        Families.GetOrAdd(
            family,
            static family =>
                SKFontManager.Default.MatchFamily(family, SKFontStyle.Bold) is { } typeface
                && typeface.FamilyName == family
                    ? typeface
                    : null
        );

    private static bool Knows(SKTypeface typeface, int character)
    {
        using var font = new SKFont(typeface);
        return font.ContainsGlyph(character);
    }

    private static string HanFamily(string language) =>
        language switch
        {
            "ja" => "Noto Sans CJK JP",
            "ko" => "Noto Sans CJK KR",
            _ => "Noto Sans CJK SC",
        };

    private static SKTypeface LoadMain()
    {
        try
        {
            if (ReadResource("/Assets/Inter-Bold.ttf") is { } font)
                return SKTypeface.FromData(SKData.CreateCopy(font));
            GameLog.Current.Warning("The interface font is not in its package; the system's default stands in.");
        }
        catch (IOException error)
        {
            GameLog.Current.Warning(
                $"The interface font can't be read; the system's default stands in. {error.Message}"
            );
        }

        return SKTypeface.Default;
    }

    /// <summary>
    /// The package keeps its files in one resource: length of the index, version, count, then name, start and length of
    /// each.
    /// </summary>
    internal static byte[]? ReadResource(string name)
    {
        using var stream = Assembly.Load("Avalonia.Fonts.Inter").GetManifestResourceStream("!AvaloniaResources");
        if (stream is null)
            return null;
        using var reader = new BinaryReader(stream);
        var dataStart = reader.ReadInt32() + sizeof(int);
        _ = reader.ReadInt32();
        for (var left = reader.ReadInt32(); left > 0; left--)
        {
            var isWanted = reader.ReadString() == name;
            var start = reader.ReadInt32();
            var length = reader.ReadInt32();
            if (!isWanted)
                continue;
            stream.Position = dataStart + start;
            return reader.ReadBytes(length);
        }

        return null;
    }
}
