using Torvik.Hero;
using Torvik.Ui;

namespace Torvik.Hud;

/// <summary>The player's health at the edge of the screen. It shakes at every loss.</summary>
public sealed class PlayerHealthView : MonoSingleton<PlayerHealthView>
{
    private const float ShakeSeconds = .25f;
    private const float ShakeDegrees = 6;
    private const float LowShare = .3f;

    /// <summary>The speed at which the lost part follows, in bars a second.</summary>
    private const float TrailSpeed = .7f;

    private (int Current, int Full) _shown = (-1, -1);

    public required Image Bar { get; set; }

    /// <summary>The bar. The part that was lost follows slowly.</summary>
    public required SimpleProgressBar Fill { get; set; }
    public required Label Text { get; set; }

    /// <summary>The usual fill of the bar, and that for little health.</summary>
    public required Sprite UsualFill { get; set; }
    public required Sprite LowFill { get; set; }

    /// <summary>A heart that beats while little health is left.</summary>
    public Floating? Heart { get; set; }

    // The player comes after the screen, and may be another object after a change of scene.
    protected override void OnFrame()
    {
        if (PlayerFacade.Instance?.Health is not { } health)
            return;

        var now = (Math.Max(health.CurrentValue, 0), health.MaxValue);
        if (now == _shown)
            return;

        if (now.Item1 < _shown.Current)
            Shake();
        _shown = now;
        Text.Text = $"{_shown.Current}/{_shown.Full}";
        var share = _shown.Full > 0 ? (float)_shown.Current / _shown.Full : 0;
        Fill.SetFill(share, IProgressBar.Animation.Clamped, TrailSpeed);
        Bar.Sprite = share <= LowShare ? LowFill : UsualFill;
        if (Heart.Exists())
            Heart.Breath = share <= LowShare ? .22f : 0;
    }

    private void Shake()
    {
        Tween.KillAll(Transform, complete: true);
        Transform.ShakeRotation(ShakeSeconds, new Vector3(0, 0, ShakeDegrees));
    }
}
