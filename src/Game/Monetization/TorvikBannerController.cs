using Orlith;
using Torvik.Hero;
using Torvik.Luck;
using Torvik.Multiplayer;
using Torvik.Places;
using Torvik.Ui;

namespace Torvik.Monetization;

/// <summary>Puts the banner up where it doesn't disturb, and takes it away from everywhere else.</summary>
public sealed class TorvikBannerController : Component
{
    /// <summary>After a fight. Along a camp's edge it would come and go, and all buttons that stand on it would jump.</summary>
    private const float SecondsToCalm = 6;

    private readonly BoolRemoteValue _showsOnlyInCaves = new("show_banner_only_in_cave");
    private readonly StringRemoteValue _moreStates = new("show_banner_states");
    private bool _isCalm = true;

    /// <summary>The modes of the screen that have room for it. The remote configuration can name more.</summary>
    public required UiAnimState[] ShowBannerStates { get; init; }

    /// <summary>Where the player waits for a match. Whoever leaves it may be back in the town without any other change.</summary>
    public required WindowConfig Lobby { get; init; }

    private static WindowConfig LoadingWindow => WindowsManager.Generic.LoadingWindow;

    private bool HasRoom =>
        UiAnimStateMachine.CurrentState is { } state
        && (Array.Exists(ShowBannerStates, state.CompareWith) || _moreStates.Value.Split(',').Contains(state.Name));

    public void RefreshBanner()
    {
        var isInPlace = !_showsOnlyInCaves.Value || CaveTrigger.IsPlayerInCave;
        // It would hide who fights at the lower edge.
        isInPlace &= _isCalm && PlayerFacade.Instance is not { IsInCombatZone: true };
        // Nor has a match any room for it, from the lobby on.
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
                // A camp is won a moment before the weapon is put away, and until then no banner may come.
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
        // Nobody else takes it away.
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
