namespace Torvik.Localization;

/// <summary>Shows the text of a key, and changes it with the player's language.</summary>
public abstract class LocalizationTextComponent : Component
{
    public string LocalizationKey { get; set; } = "";

    public string LocalizedText => LocalizationController.GetString(LocalizationKey);

    public void Show(string key)
    {
        LocalizationKey = key;
        Redraw();
    }

    // The text is set here, because the code that makes a screen may write another one right after. Hidden labels
    // follow the language, too, so this listens until it is destroyed.
    protected override void OnCreate()
    {
        Redraw();
        LocalizationController.LanguageChanged += Redraw;
    }

    protected override void OnDestroy() => LocalizationController.LanguageChanged -= Redraw;

    protected abstract void TextUpdated(string text);

    private void Redraw() => TextUpdated(LocalizedText);
}
