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

        Assert.Equal("Yes", Find("yes"));
        table.Language = "de";
        Assert.Equal(("Ja", "Only here", "missing: missing"), (Find("yes"), Find("only"), Find("missing")));
        table.Language = "unknown";
        Assert.Equal("Yes", Find("yes"));

        string Find(string key) => table.TryGetString(key, out var text) ? text : $"missing: {text}";
    }
}
