using Orlith.Localization;

namespace Torvik.Localization;

/// <summary>Lets the game speak another language. Stands out while it is the spoken one.</summary>
public sealed class LanguageButton : Component
{
    private Image _ground = null!;

    public required Language Language { get; init; }
    public required Sprite Spoken { get; init; }
    public required Sprite Other { get; init; }

    public void Choose() => ChosenLanguage.Choose(Language);

    protected override void OnCreate() => _ground = Need<Image>();

    protected override void OnEnable() => _ground.Sprite = GameLanguages.Current.Active == Language ? Spoken : Other;
}
