namespace Orlith.Localization;

/// <summary>
/// The languages that the game offers, and the present one. They are known before the SDK runs, since the first pages
/// have texts too.
/// </summary>
public sealed class GameLanguages
{
    /// <summary>The key under which the player's choice is saved.</summary>
    public const string Preference = "game_language";

    private static readonly PerGame<GameLanguages> One = new(static () => new GameLanguages());

    private IReadOnlyList<Language> _supported = [];
    private IReadOnlyList<Language>? _offered;

    private GameLanguages() => Read();

    public static GameLanguages Current => One.Value;

    public event Action<Language>? Changed;

    /// <summary>The present language. It is null only if the configuration offers none.</summary>
    public Language? Active { get; private set; }

    /// <summary>The languages in the order of menus, without those whose letters this machine lacks.</summary>
    public IReadOnlyList<Language> Offered => _offered ??= [.. _supported.Where(CanBeWritten)];

    internal LocalizationConfigNode Settings { get; private set; } = new();

    /// <summary>Changes to another language, and remembers that.</summary>
    public void Speak(Language language)
    {
        if (language == Active)
            return;
        Active = language;
        Preferences.SetString(Preference, language.Name);
        Changed?.Invoke(language);
    }

    /// <summary>The configuration may have changed since the first page was shown.</summary>
    internal void Read()
    {
        Settings = Core.Config.GetConfigNode<LocalizationConfigNode>();
        _supported = [.. Settings.Languages.Where(static language => language.IsSupported)];
        _offered = null;
        var before = Active;
        Active = FindFirst();
        if (before != null && Active != null && !Active.IsCalled(before.Name))
            Changed?.Invoke(Active);
    }

    private static bool CanBeWritten(Language language) => Lettering.CanWrite(language.TranslatedName, language.Code);

    /// <summary>
    /// The language at the start: the player's choice, else the machine's language, else the default one, else English,
    /// else any.
    /// </summary>
    private Language? FindFirst()
    {
        var wishes = new List<string> { Preferences.GetString(Preference) };
        if (!Settings.ForceDefaultLanguage)
            wishes.Add(Machine.Locale.LanguageName);
        wishes.Add(Settings.DefaultLanguage);

        foreach (var wish in wishes)
        {
            // Only the requested language is checked, because looking through all fonts takes its time.
            if (_supported.FirstOrDefault(language => language.IsCalled(wish)) is { } found && CanBeWritten(found))
                return found;
        }
        return Offered.FirstOrDefault(language => language.Name.Contains("english", StringComparison.OrdinalIgnoreCase))
            ?? Offered.FirstOrDefault();
    }
}
