using Torvik.Localization;
using Condition = Torvik.Conditions.Condition;

namespace Torvik.Ui;

/// <summary>The caption of a button that multiplies a reward for a film: "free" while films are switched off.</summary>
public sealed class MultiplierGetButton : Component
{
    private Label _text = null!;

    /// <summary>In front of the text.</summary>
    public string IconName { get; set; } = "video";

    public Condition? RewardedVideosDisabled { get; set; }

    /// <summary>Whoever judges the game for a shop must see that it is about a film.</summary>
    public Condition? ReviewMode { get; set; }

    protected override void OnCreate() =>
        _text = GetInChildren<Label>(inactive: true) ?? throw new InvalidOperationException($"{this} has no text.");

    protected override void OnEnable() => _text.Text = ChooseText();

    private string ChooseText()
    {
        if (RewardedVideosDisabled is { IsMet: true })
            return LocalizationController.GetString("free");
        var caption = ReviewMode is { IsMet: true } ? "video ad" : LocalizationController.GetString("get");
        return $"<sprite name={IconName}>{caption}";
    }
}
