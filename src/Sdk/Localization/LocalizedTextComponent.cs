namespace Orlith.Localization;

/// <summary>Shows a <see cref="LocalizedText"/> in the present language.</summary>
public abstract class LocalizedTextComponent : Component
{
    public required LocalizedText Text { get; init; }

    // A hidden object follows the text too, so that it is right when it appears.
    protected override void OnCreate()
    {
        Text.ValueUpdated += TextUpdated;
        GameLanguages.Current.Changed += OnLanguageChanged;
        TextUpdated();
    }

    protected override void OnDestroy()
    {
        Text.ValueUpdated -= TextUpdated;
        GameLanguages.Current.Changed -= OnLanguageChanged;
    }

    /// <summary>Called at the start, and whenever the text or the language has changed.</summary>
    protected abstract void TextUpdated();

    private void OnLanguageChanged(Language language) => TextUpdated();
}
