using Torvik.Localization;

namespace Torvik.Monetization;

/// <summary>
/// The caption of a button that multiplies a reward if the player watches a film. It is "free" while films are switched
/// off.
/// </summary>
public sealed class MultiplierGetButton : Component
{
    private Label _text = null!;

    /// <summary>The icon in front of the text.</summary>
    public string IconName { get; set; } = "video";

    protected override void OnCreate() =>
        _text = GetInChildren<Label>(inactive: true) ?? throw new InvalidOperationException($"{this} has no text.");

    protected override void OnEnable()
    {
        LocalizationController.LanguageChanged += Redraw;
        Redraw();
    }

    protected override void OnDisable() => LocalizationController.LanguageChanged -= Redraw;

    private void Redraw() => _text.Text = ChooseText();

    private string ChooseText()
    {
        if (AdsConfig.Instance.IsRewardedVideosDisabled)
            return LocalizationController.GetString("free");
        // A person who examines the game for a store must see that the button is about a film.
        var caption = AdsConfig.Instance.ReviewMode ? "video ad" : LocalizationController.GetString("get");
        return $"<sprite name={IconName}>\u2009{caption}";
    }
}
