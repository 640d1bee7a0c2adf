using Orlith.Localization;

namespace Orlith.Tests;

public sealed class LocalizationServiceTests
{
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
        Assert.True(game.RunUntil(() => Core.IsInitialized, 5));
        return Core.GetService<ILocalizationService>()!;
    }

    [Fact]
    public void TextsFollowTheChosenLanguageWhichIsRemembered()
    {
        using var game = new TestGame();
        Preferences.SetString(GameLanguages.Preference, "Latin");
        var service = Start(game);
        service.SetActiveLanguage("English");
        var changes = new List<string>();
        service.LanguageChanged += language => changes.Add(language.Code);

        service.SetActiveLanguage("FRENCH");
        service.SetActiveLanguage("French");
        service.SetActiveLanguage("Klingon");

        Assert.Equal(["fr"], changes);
        Assert.Equal("Bonjour, Odd", service.GetStringFormat("greeting", "Odd"));
        Assert.Equal("farewell", service.GetString("farewell"));
        Assert.Equal("French", Preferences.GetString(GameLanguages.Preference));
    }
}
