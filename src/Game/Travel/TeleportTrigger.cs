using Torvik.Caves;
using Torvik.Controls;
using Torvik.Guidance;
using Torvik.Hero;
using Torvik.Items;
using Torvik.Monetization;
using Torvik.Places;
using Torvik.StandingStill;

namespace Torvik.Travel;

/// <summary>The player's own way back to town: a jump, from wherever it is. It belongs on the player's object.</summary>
public sealed class TeleportTrigger : MonoSingleton<TeleportTrigger>
{
    private readonly FloatRemoteValue _interstitialDelay = new("back_to_town_ad_delay", 1.5f)
    {
        Most = AdsConfig.LongestDelay,
    };
    private Tween _drop;

    /// <summary>How far above the ground the player comes out of the light.</summary>
    public float TeleportHeight { get; set; } = 2;

    /// <summary>Seconds of the fall from there.</summary>
    public float JumpDuration { get; set; } = .26f;

    public Ease JumpEase { get; set; } = Ease.InQuad;

    /// <summary>A way back exists only outside the town.</summary>
    public bool CanTeleport =>
        PlayerFacade.Instance is { IsInTown: false, Health: not { IsDead: true } }
        && TeleportController.Instance is { IsTeleporting: false };

    /// <summary>
    /// Whatever holds the player also holds it here: ice, a lift, an open map, a cave that is still loading. Only who sits may
    /// get up.
    /// </summary>
    public bool IsHeld => PlayerFacade.Instance is not { Control.IsLocked: false } && Leaving is null;

    private static bool IsFilmShown =>
        PlayerFacade.Instance is { Films.IsLocked: true }
        || PlayerUiTriggerInteractor.Instance is { FilmState.IsActive: true };

    /// <summary>The player wants to go home. Whatever only offers it a seat lets it go now.</summary>
    public event Action? Leaving;

    public void StartTeleport()
    {
        if (!CanTeleport)
            return;

        Leaving?.Invoke();
        if (PlayerFacade.Instance is { Control.IsLocked: false } && FirstWayHome.Instance?.Begin() != true)
            TriggerPortal();
    }

    /// <summary>Brings the player to wherever the <see cref="TeleportController"/> stands.</summary>
    public void TriggerPortal()
    {
        // An open floor is greater news than an advertisement, which would cut it short.
        if (
            TeleportController.Instance is { } journey
            && journey.Teleport(useCustomAnim: BonusCaveTrigger.IsPlayerIn)
            && FloorNotice.Instance is not { Panel.IsShown: true }
        )
            AdsConfig.Instance.ShowInterstitial("back_to_town", _interstitialDelay.Value, showTeaser: true);
    }

    /// <summary>Called by the clip of the landing, while the ground is still far below.</summary>
    public void JumpTopReached()
    {
        var ground = Transform.Position;
        PlayerFacade.Instance?.Movement.DisableCharacterController();
        Transform.Position = ground + new Vector3(0, TeleportHeight, 0);
        _drop.Kill();
        // Whoever was frozen in the leap lands only when he can walk again, and his first step breaks off the clip.
        _drop = Transform.MoveTo(ground, JumpDuration).SetEase(JumpEase).OnComplete(Stand);
    }

    /// <summary>Called by the clip of the landing, as the feet touch the ground.</summary>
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
        // The key that leads home also skips films and hurries cards, and not every film can be skipped.
        if (IsFilmShown || WinningsView.IsOverAll && InputState.Current.WasConfirmPressed)
            InputState.Current.ExpectHammering();
        else if (MainInput.Current.Player.Teleport.Triggered)
            StartTeleport();
    }

    private static void Stand()
    {
        // Whoever has fainted on the way would be hit on and on.
        if (PlayerFacade.Instance is { Health.IsDead: false } player)
            player.Movement.EnableCharacterController();
    }
}
