namespace Engine;

/// <summary>What this machine can write.</summary>
public static class Lettering
{
    /// <summary>Whether there is a font for each of its letters; others are drawn as boxes.</summary>
    /// <param name="language">As in "ja".</param>
    public static bool CanWrite(string text, string language) => Fonts.Know(text, language);
}
