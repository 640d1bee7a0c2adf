namespace Engine;

/// <summary>What this machine can show in letters.</summary>
public static class Lettering
{
    /// <summary>Whether there is a font for each letter of a text. Others are drawn as boxes.</summary>
    /// <param name="language">As in "ja".</param>
    public static bool CanWrite(string text, string language) => Fonts.Know(text, language);
}
