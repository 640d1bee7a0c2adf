using Torvik.Hero;
using Torvik.Hero.Spawning;
using Torvik.Ui;
using LoadPoint = Torvik.Hero.Spawning.SinglePlayerLoader.LoadPoint;

namespace Torvik.Tavern;

/// <summary>A door: whoever walks into it is on its other side, after a blink in the dark.</summary>
public sealed class EnterTavernTrigger : PlayerDetector
{
    private const float ShowFadeDuration = .2f;
    private const float HideFadeDuration = .6f;

    /// <summary>Where one stands then, and where one looks.</summary>
    public required Transform OtherSide { get; init; }

    /// <summary>Only there for whoever is inside; null for the way out.</summary>
    public GameObject? Opens { get; init; }

    /// <summary>Gone for whoever goes out; null for the way in.</summary>
    public GameObject? Closes { get; init; }

    protected override void OnPlayerDetected()
    {
        base.OnPlayerDetected();
        if (PlayerFacade.Instance is not { } player)
            return;

        SinglePlayerLoader.OverrideLoadPoint(Opens is null ? LoadPoint.Default : LoadPoint.TavernInterior);
        player.Control.Lock(this);
        player.Movement.ResetMotion();
        if (FadeView.Instance is { } curtain)
            curtain.Blink(ShowFadeDuration, 0, HideFadeDuration, GoThrough);
        else
            GoThrough();
    }

    private void GoThrough()
    {
        Opens.OrNull()?.Active = true;
        if (PlayerFacade.Instance is { } player)
        {
            player.Control.Unlock(this);
            player.Warp(OtherSide.Position);
            player.Transform.Rotation = OtherSide.Rotation;
        }
        Closes.OrNull()?.Active = false;
    }
}
