using Orlith.Localization;

namespace Torvik.Localization;

/// <summary>Chooses another language. The button is highlighted while that is the active one.</summary>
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
