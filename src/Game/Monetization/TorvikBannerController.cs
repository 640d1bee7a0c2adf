using Orlith;
using Torvik.Hero;
using Torvik.Luck;
using Torvik.Multiplayer;
using Torvik.Places;
using Torvik.Ui;

namespace Torvik.Monetization;

/// <summary>Shows the banner where it doesn't disturb, and hides it everywhere else.</summary>
public sealed class TorvikBannerController : Component
{
    /// <summary>
    /// Seconds after a fight without a banner. Along a camp's edge it would come and go, and all buttons above it would
    /// jump.
    /// </summary>
    private const float SecondsToCalm = 6;

    private readonly BoolRemoteValue _showsOnlyInCaves = new("show_banner_only_in_cave");
    private readonly StringRemoteValue _moreStates = new("show_banner_states");
    private bool _isCalm = true;

    /// <summary>
    /// The modes of the screen that have room for the banner. The remote configuration can name more.
    /// </summary>
    public required UiAnimState[] ShowBannerStates { get; init; }

    /// <summary>
    /// The window in which the player waits for a match. A player who leaves it may be back in the town without any
    /// other change.
    /// </summary>
    public required WindowConfig Lobby { get; init; }

    private static WindowConfig LoadingWindow => WindowsManager.Generic.LoadingWindow;

    private bool HasRoom =>
        UiAnimStateMachine.CurrentState is { } state
        && (Array.Exists(ShowBannerStates, state.CompareWith) || _moreStates.Value.Split(',').Contains(state.Name));

    public void RefreshBanner()
    {
        var isInPlace = !_showsOnlyInCaves.Value || CaveTrigger.IsPlayerInCave;
        // The banner would hide fighters at the lower edge.
        isInPlace &= _isCalm && PlayerFacade.Instance is not { IsInCombatZone: true };
        // A match has no room for it either, from the lobby on.
        isInPlace &= MultiplayerGame.Instance is null;
        isInPlace &= ChestPanel.Instance is not { IsOpen: true };
        if (isInPlace && HasRoom && !LoadingWindow.IsShown && !WaitingScreen.IsShown)
            AdsConfig.Instance.ShowBanner();
        else
            AdsConfig.Instance.HideBanner();
    }

    protected override void OnCreate()
    {
        CaveTrigger.PlayerLocationChanged += RefreshBanner;
        UiAnimStateMachine.StateChanged += OnStateChanged;
        Core.InitializationSucceeded += RefreshBanner;
        foreach (var window in new[] { LoadingWindow, WaitingScreen.WindowConfig, Lobby })
        {
            window.Shown += RefreshBanner;
            window.Hidden += RefreshBanner;
        }
        PlayerFacade.Follow(
            this,
            player =>
            {
                player.IsInCombatZoneChanged += OnFightChanged;
                // A camp is won a moment before the weapon is put away, and the banner waits for that.
                player.IsInCombatChanged += RefreshBanner;
            },
            player =>
            {
                player.IsInCombatZoneChanged -= OnFightChanged;
                player.IsInCombatChanged -= RefreshBanner;
            }
        );
        RefreshBanner();
    }

    protected override void OnStart() => ChestPanel.Instance?.Page.Follow(_ => RefreshBanner());

    protected override void OnDestroy()
    {
        CaveTrigger.PlayerLocationChanged -= RefreshBanner;
        UiAnimStateMachine.StateChanged -= OnStateChanged;
        Core.InitializationSucceeded -= RefreshBanner;
        foreach (var window in new[] { LoadingWindow, WaitingScreen.WindowConfig, Lobby })
        {
            window.Shown -= RefreshBanner;
            window.Hidden -= RefreshBanner;
        }
        // Nothing else hides it.
        AdsConfig.Instance.HideBanner();
    }

    private void OnFightChanged()
    {
        CancelCalls();
        _isCalm = false;
        Later(SecondsToCalm, CalmDown);
        RefreshBanner();
    }

    private void CalmDown()
    {
        _isCalm = true;
        RefreshBanner();
    }

    private void OnStateChanged(UiAnimState? state) => RefreshBanner();
}
