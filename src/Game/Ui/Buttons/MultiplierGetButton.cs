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

    protected override void OnCreate() =>
        _text = GetInChildren<Label>(inactive: true) ?? throw new InvalidOperationException($"{this} has no text.");

    protected override void OnEnable() =>
        _text.Text = RewardedVideosDisabled is { IsMet: true }
            ? LocalizationController.GetString("free")
            : $"<sprite name={IconName}>{LocalizationController.GetString("get")}";
}
