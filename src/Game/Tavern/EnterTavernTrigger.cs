using Torvik.Caves;
using Torvik.Hero;
using Torvik.Ui;

namespace Torvik.Tavern;

/// <summary>
/// The door of the tavern. A player who walks into it comes out on its other side after a moment in the dark.
/// </summary>
public sealed class EnterTavernTrigger : PlayerDetector
{
    private const float ShowFadeDuration = .2f;
    private const float HideFadeDuration = 1;

    /// <summary>Where the player stands afterwards, and where he looks.</summary>
    public required Transform OtherSide { get; init; }

    /// <summary>
    /// The inside of the tavern, which is there only while the player is in it; null for the way out.
    /// </summary>
    public GameObject? Interior { get; init; }

    protected override void OnPlayerDetected()
    {
        base.OnPlayerDetected();
        if (PlayerFacade.Instance is not { } player)
            return;

        player.Control.Lock(this);
        player.Movement.ResetMotion();
        if (FadeView.Instance is { } curtain)
            curtain.Blink(ShowFadeDuration, 0, HideFadeDuration, GoThrough);
        else
            GoThrough();
    }

    private void GoThrough()
    {
        if (Interior.Exists())
            Interior.Active = true;
        else
            TownAndHub.Instance?.FadeIn();
        if (PlayerFacade.Instance is not { } player)
            return;

        player.Control.Unlock(this);
        player.Warp(OtherSide.Position);
        player.Transform.Rotation = OtherSide.Rotation;
    }
}
