/*
 * Checks how TextTable looks up a key over several JSON texts: it takes the wanted language first,
 * then English, and for an unknown key it returns false and hands back the key itself as the text.
 */
using Orlith.Localization;

namespace Orlith.Tests;

public sealed class TextTableTests
{
    [Fact]
    public void ATextThatALanguageLacksIsReadInEnglish()
    {
        var table = new TextTable(() =>
            ["""{ "yes": { "en": "Yes", "de": "Ja" } }""", """{ "only": { "en": "Only here" } }"""]
        );

        Assert.Equal("Yes", Find("yes", "en"));
        Assert.Equal("Ja", Find("yes", "de"));
        Assert.Equal("Only here", Find("only", "de"));
        Assert.Equal("missing: missing", Find("missing", "de"));
        // A language that no text mentions falls back to English just like a known one with a gap.
        Assert.Equal("Yes", Find("yes", "unknown"));

        string Find(string key, string language) =>
            table.TryGetString(key, language, out var text) ? text : $"missing: {text}";
    }
}
