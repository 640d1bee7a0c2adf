using Torvik.Caves;
using Torvik.Controls;
using Torvik.Guidance;
using Torvik.Hero;
using Torvik.Items;
using Torvik.Monetization;
using Torvik.Places;
using Torvik.StandingStill;

namespace Torvik.Travel;

/// <summary>
/// The player's own way back to town: he leaps home from wherever he is. It belongs on the player's object.
/// </summary>
public sealed class TeleportTrigger : MonoSingleton<TeleportTrigger>
{
    private readonly FloatRemoteValue _interstitialDelay = new("back_to_town_ad_delay", 1.5f)
    {
        Most = AdsConfig.LongestDelay,
    };
    private Tween _drop;

    /// <summary>How far above the ground the player comes out of the light.</summary>
    public float TeleportHeight { get; set; } = 2;

    /// <summary>Seconds that he falls from there.</summary>
    public float JumpDuration { get; set; } = .26f;

    public Ease JumpEase { get; set; } = Ease.InQuad;

    /// <summary>True if there is a way back: the player is outside the town, awake, and not on his way yet.</summary>
    public bool CanTeleport =>
        PlayerFacade.Instance is { IsInTown: false, Health: not { IsDead: true } }
        && TeleportController.Instance is { IsTeleporting: false };

    /// <summary>
    /// True if something holds the player here, such as ice, a lift, an open map, or a cave that is still loading. A
    /// player who only sits can get up and go.
    /// </summary>
    public bool IsHeld => PlayerFacade.Instance is not { Control.IsLocked: false } && Leaving is null;

    private static bool IsFilmShown =>
        PlayerFacade.Instance is { Films.IsLocked: true }
        || PlayerUiTriggerInteractor.Instance is { FilmState.IsActive: true };

    /// <summary>
    /// Raised when the player wants to go home. A listener that only offers him a seat must let him go now.
    /// </summary>
    public event Action? Leaving;

    public void StartTeleport()
    {
        if (!CanTeleport)
            return;

        Leaving?.Invoke();
        if (PlayerFacade.Instance is { Control.IsLocked: false } && FirstWayHome.Instance?.Begin() != true)
            TriggerPortal();
    }

    /// <summary>Brings the player to the <see cref="TeleportController"/>.</summary>
    public void TriggerPortal()
    {
        // The news of an open floor is more important than an advertisement, which would cut it short.
        if (
            TeleportController.Instance is { } journey
            && journey.Teleport(useCustomAnim: BonusCaveTrigger.IsPlayerIn)
            && FloorNotice.Instance is not { Panel.IsShown: true }
        )
            AdsConfig.Instance.ShowInterstitial("back_to_town", _interstitialDelay.Value, showTeaser: true);
    }

    /// <summary>Called by the animation clip of the landing while the player is still high above the ground.</summary>
    public void JumpTopReached()
    {
        var ground = Transform.Position;
        PlayerFacade.Instance?.Movement.DisableCharacterController();
        Transform.Position = ground + new Vector3(0, TeleportHeight, 0);
        _drop.Kill();
        // A player who was frozen in the leap lands only when he can walk again. His first step may break off the clip,
        // so the fall also ends by itself.
        _drop = Transform.MoveTo(ground, JumpDuration).SetEase(JumpEase).OnComplete(Stand);
    }

    /// <summary>Called by the animation clip of the landing when the feet touch the ground.</summary>
    public void JumpBottomReached() => _drop.Kill(complete: true);

    protected override void OnEnable()
    {
        base.OnEnable();
        MainInput.Current.Player.Teleport.Enable();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        MainInput.Current.Player.Teleport.Disable();
    }

    protected override void OnFrame()
    {
        // The key that leads home also skips films and hurries cards, and not every film can be skipped. So it doesn't
        // count for a while afterwards.
        if (IsFilmShown || WinningsView.IsOverAll && InputState.Current.WasConfirmPressed)
            InputState.Current.ExpectHammering();
        else if (MainInput.Current.Player.Teleport.Triggered)
            StartTeleport();
    }

    private static void Stand()
    {
        // A player who has fainted on the way would be hit again and again.
        if (PlayerFacade.Instance is { Health.IsDead: false } player)
            player.Movement.EnableCharacterController();
    }
}
