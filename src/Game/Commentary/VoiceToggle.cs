using Torvik.Localization;

namespace Torvik.Commentary;

/// <summary>The player's switch for remarks.</summary>
public sealed class VoiceToggle : Component
{
    private VoicePlayer? _player;

    /// <summary>Says whether they are on.</summary>
    public required Label Text { get; init; }

    private VoicePlayer? Player => _player.OrNull() ?? (_player = Game.Current.Scenes.Find<VoicePlayer>());

    public void Toggle()
    {
        if (Player is { } player)
            player.IsOn = !player.IsOn;
        Redraw();
    }

    protected override void OnEnable()
    {
        LocalizationController.LanguageChanged += Redraw;
        Redraw();
    }

    protected override void OnDisable() => LocalizationController.LanguageChanged -= Redraw;

    private void Redraw() => Text.Text = LocalizationController.GetString(Player is { IsOn: true } ? "on" : "off");
}
