using Torvik.Hero;
using Torvik.Localization;
using Torvik.Ui;

namespace Torvik.Hud;

/// <summary>Shows how much time is left of the player's power-up, and warns when it runs out.</summary>
public sealed class PlayerBuffProgressCircle : MonoSingleton<PlayerBuffProgressCircle>
{
    private const float LittleLeft = 0.25f;

    private PlayerPowerUp? _power;
    private int _shownSeconds = -1;

    public required Image Circle { get; init; }
    public required UiAnimScalable UiAnim { get; init; }
    public required Label BuffTimeText { get; init; }
    public Color NormalColor { get; set; } = Color.White;

    /// <summary>The colour for the last quarter of the time.</summary>
    public Color RedColor { get; set; } = Color.White;

    protected override void OnCreate()
    {
        base.OnCreate();
        Enabled = false;
        PlayerFacade.Follow(this, Watch, Unwatch);
    }

    protected override void OnFrame()
    {
        // The power-up begins in a window, and behind that this part of the screen is hidden.
        if (!UiAnim.IsShown)
            UiAnim.Show();
        var share = _power!.Percent;
        Circle.Amount = share;
        Circle.Color = share > LittleLeft ? NormalColor : RedColor;

        // For an endless power-up there are no seconds to show.
        var seconds = float.IsFinite(_power.TimeLeft) ? (int)_power.TimeLeft : 0;
        if (seconds == _shownSeconds)
            return;
        _shownSeconds = seconds;
        BuffTimeText.Text = seconds > 0 ? TextFormatter.FormatTime(TimeSpan.FromSeconds(seconds)) : "";
    }

    private void Watch(PlayerFacade player)
    {
        _power = player.Get<PlayerPowerUp>();
        if (_power is null)
            return;
        _power.Activated += Count;
        _power.Completed += Hide;
    }

    private void Unwatch(PlayerFacade player)
    {
        if (_power is null)
            return;
        _power.Activated -= Count;
        _power.Completed -= Hide;
        _power = null;
        Hide();
    }

    private void Count() => Enabled = true;

    private void Hide()
    {
        Enabled = false;
        if (UiAnim.Exists())
            UiAnim.Hide();
    }
}
