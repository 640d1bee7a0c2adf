namespace Torvik.Localization;

/// <summary>Shows the text of a key and follows the player's language.</summary>
public abstract class LocalizationTextComponent : Component
{
    public string LocalizationKey { get; set; } = "";

    public string LocalizedText => LocalizationController.GetString(LocalizationKey);

    public void Show(string key)
    {
        LocalizationKey = key;
        Redraw();
    }

    // Whoever makes a screen may write another text right after. A hidden one follows too, so it listens until its end.
    protected override void OnCreate()
    {
        Redraw();
        LocalizationController.LanguageChanged += Redraw;
    }

    protected override void OnDestroy() => LocalizationController.LanguageChanged -= Redraw;

    protected abstract void TextUpdated(string text);

    private void Redraw() => TextUpdated(LocalizedText);
}
