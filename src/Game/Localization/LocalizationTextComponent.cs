namespace Torvik.Localization;

/// <summary>Shows the text of a key and follows the player's language.</summary>
public abstract class LocalizationTextComponent : Component
{
    private bool _isListening;

    public string LocalizationKey { get; set; } = "";

    public string LocalizedText => LocalizationController.GetString(LocalizationKey);

    // A hidden screen follows too, so it listens until its end.
    protected override void OnStart()
    {
        Redraw();
        LocalizationController.LanguageChanged += Redraw;
        _isListening = true;
    }

    protected override void OnDestroy()
    {
        if (_isListening)
            LocalizationController.LanguageChanged -= Redraw;
    }

    protected abstract void TextUpdated(string text);

    private void Redraw() => TextUpdated(LocalizedText);
}
