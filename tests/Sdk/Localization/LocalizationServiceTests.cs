/*
 * Covers translated texts from the service that looks them up to the labels that show them. The
 * settings give two usable languages and one that is not supported; the tests load them either
 * through a started core or directly through GameLanguages and GameTexts. Texts may come from the
 * configuration or from a packaged table beneath it, and labels have to follow changes of
 * language, key and parameters.
 */
using Orlith.Localization;

namespace Orlith.Tests;

public sealed class LocalizationServiceTests
{
    /// <summary>
    /// Languages are named "English" and "French" but their texts sit under small letters, so the
    /// two must be matched without regard to case.
    /// </summary>
    private const string Settings = """
        {
          "localization": {
            "languages": [
              { "name": "English", "translatedName": "English" },
              { "name": "French", "translatedName": "Français" },
              { "name": "Klingon", "isSupported": false }
            ],
            "languageTranslationsCollection": {
              "english": { "greeting": "Good day, {0}" },
              "french": { "greeting": "Bonjour, {0}" }
            }
          }
        }
        """;

    private static ILocalizationService Start(TestGame game)
    {
        ConfigTools.UsePackagedText(Settings);
        Core.UseServices(typeof(LocalizationService));
        Core.Initialize();
        game.WaitFor(() => Core.IsInitialized, 5);
        return Core.GetService<ILocalizationService>()!;
    }

    [Fact]
    public void TextsFollowTheChosenLanguageWhichIsRemembered()
    {
        using var game = new TestGame();
        // A remembered language that is not on offer must not disturb the start. English is then
        // chosen explicitly, so the test does not depend on which language the service falls back
        // to.
        Preferences.SetString(GameLanguages.Preference, "Latin");
        var service = Start(game);
        service.SetActiveLanguage("English");
        var changes = new List<string>();
        service.LanguageChanged += language => changes.Add(language.Code);

        // Of the three calls only this one is a change: the name matches despite its capitals, the
        // next repeats the active language, and Klingon is not supported. The list therefore holds
        // "fr" once.
        service.SetActiveLanguage("FRENCH");
        service.SetActiveLanguage("French");
        service.SetActiveLanguage("Klingon");

        Assert.Equal(["fr"], changes);
        Assert.Equal("Bonjour, Odd", service.GetStringFormat("greeting", "Odd"));
        // A key without a text is returned as it is.
        Assert.Equal("farewell", service.GetString("farewell"));
        var english = service.GetLanguage("English")!;
        // French is active here, so a language passed in takes precedence. Without parameters the
        // {0} stays in the text.
        Assert.Equal("Good day, {0}", service.GetString("greeting", english));
        Assert.Equal("Good day, {0}", service.GetAllStrings(english)["greeting"]);
        Assert.Equal("French", Preferences.GetString(GameLanguages.Preference));
    }

    [Fact]
    public void ATextThatWasMendedFromAfarCanHaveItsOwnWordsBack()
    {
        using var game = new TestGame();
        var service = Start(game);
        GameTexts.Current.Packaged = new TextTable(static () => ["""{ "sign": { "en": "Danger" } }"""]);
        // The first round puts a text over the packaged "Danger". The second patches the key with
        // null, which removes that text and lets "Danger" show again. The order matters, since
        // null has nothing to undo before the first round.
        foreach (
            var (change, said) in (ReadOnlySpan<(string, string)>)
                [("\"Mind the gap\"", "Mind the gap"), ("null", "Danger")]
        )
        {
            ConfigTools.ApplyPatch(
                $$"""{ "localization": { "languageTranslationsCollection": { "english": { "sign": {{change}} } } } }""",
                permanent: true
            );
            Assert.Equal((said, said), (service.GetString("sign"), service.GetAllStrings("English")["sign"]));
        }
    }

    [Fact]
    public void ALanguageWhoseLettersTheMachineLacksIsToldWithTheTextThatShowsIt()
    {
        using var game = new TestGame();
        var service = Start(game);
        // U+0378 is not an assigned character, so no font can be expected to have it. The log
        // names it by its decimal value: 3 * 256 + 7 * 16 + 8 = 888.
        Core.Config.Update(
            Json.GetPropertyTreeFromJson(
                """{ "localization": { "languageTranslationsCollection": { "french": { "rune": "Un \u0378" } } } }"""
            )
        );
        var lines = new List<string>();
        game.Game.Log.Arrived += line => lines.Add(line.Text);

        Assert.True(service.FontSupportsLanguage(service.GetLanguage("English")!));
        Assert.False(service.FontSupportsLanguage(service.GetLanguage("French")!));

        Assert.Contains(lines, static line => line.Contains("(888) in text \"Un", StringComparison.Ordinal));
    }

    [Fact]
    public void ALocalizedTextFollowsItsContentAndTheLanguage()
    {
        using var game = new TestGame();
        ConfigTools.UsePackagedText(Settings);
        var languages = GameLanguages.Current;
        languages.Speak(languages.Offered[0]);
        GameTexts.Current.Packaged = new TextTable(static () =>
            ["""{ "gift": { "en": "{1} of {0}" }, "tea": { "en": "Tea" } }"""]
        );
        // Raw marks "Odd" as finished text, whereas the plain string "tea" further down is a key
        // that is looked up.
        var text = new LocalizedText("greeting", LocalizedEntry.Raw("Odd"));
        var label = new Label();
        var voice = "";
        game.Add(
            new GameObject("Sign")
            {
                label,
                new LocalizedLabel { Text = text },
                new LocalizedTextSetter { Text = text, TextChanged = said => voice = said },
            }
        );
        Assert.Equal("Good day, Odd", label.Text);

        languages.Speak(languages.Offered[1]);
        Assert.Equal("Bonjour, Odd", label.Text);

        var changes = 0;
        text.ValueUpdated += () => changes++;
        // Until EndBatchEdit the label keeps its old text, so no mixture of old key and new
        // parameters is shown, and the three edits raise one ValueUpdated.
        text.BeginBatchEdit();
        text.SetParameterValue(1, LocalizedEntry.Raw("A cup"));
        text.SetParameterValue(0, "tea");
        text.SetLocalizedStringKey("gift");
        Assert.Equal("Bonjour, Odd", label.Text);
        text.EndBatchEdit();
        // French is still active, but "gift" and "tea" exist only in English, so that text is
        // used. In "{1} of {0}" the second parameter comes first, which gives "A cup of Tea".
        Assert.Equal(("A cup of Tea", "A cup of Tea", 1), (label.Text, voice, changes));

        // One parameter is left for two placeholders. The text cannot be filled, so it is shown
        // with its placeholders instead of throwing.
        text.SetParameters("tea");
        Assert.Equal("{1} of {0}", label.Text);
    }

    [Fact]
    public void AFittedLabelThatWasHiddenSpeaksTheNewLanguage()
    {
        using var game = new TestGame();
        ConfigTools.UsePackagedText(Settings);
        var languages = GameLanguages.Current;
        languages.Speak(languages.Offered[0]);
        var label = new Label();
        var sign = new GameObject("Sign")
        {
            label,
            new FittedLabel { Key = "greeting" },
        };
        (sign.Rect.AnchorMin, sign.Rect.AnchorMax) = (Vector2.Zero, Vector2.One);
        game.Add(new GameObject("Canvas") { new Canvas(), sign });
        game.RunFor(0.1f);
        Assert.Equal("Good day, {0}", label.Text);

        sign.Active = false;
        // The language changes while the sign is inactive. The label has to catch up as soon as it
        // is active again, since no frame runs before the check.
        languages.Speak(languages.Offered[1]);
        sign.Active = true;

        Assert.Equal("Bonjour, {0}", label.Text);
    }
}
