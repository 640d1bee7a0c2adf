using Torvik.Cameras;
using Torvik.Caves;
using Torvik.Combat;
using Torvik.Hero;
using Torvik.Lighting;
using Torvik.Localization;
using Torvik.Places;
using Torvik.StandingStill;
using Torvik.Travel;
using Torvik.Ui;

namespace Torvik.Minimap;

/// <summary>
/// The map, which shows the cave itself from far above. Opened at a cave's door it offers the waypoints to travel to;
/// opened in the cave it only shows them.
/// </summary>
public sealed class MinimapUi : UIPanel
{
    private const float SecondsToDark = .2f;
    private const float SecondsOfDark = .1f;
    private const float SecondsToLight = .3f;

    private static readonly PerGame<Shared> OfGame = new(static () => new Shared());

    private readonly InputAction _closeKey = MapKey("Close Map");
    private bool _isOpened;
    private bool _isMapSeen;

    /// <summary>Everything that lies over the map; it is off while the map is closed.</summary>
    public required GameObject View { get; init; }

    /// <summary>The buttons of waypoints. If there are more waypoints, the others have none.</summary>
    public required MinimapViewWayPointButton[] WayPointButtons { get; init; }
    public required MinimapViewDiscoverIcon[] IconItems { get; init; }
    public required UIButton CloseButton { get; init; }

    /// <summary>The cave's name.</summary>
    public required Label Title { get; init; }

    /// <summary>The question where to go; hidden if there is nothing to choose.</summary>
    public required GameObject Question { get; init; }

    /// <summary>Raised when the player has chosen a waypoint and is on the way there.</summary>
    public Signal OnTeleportToWaypoint { get; } = [];

    /// <summary>True if the next map that opens is for travelling.</summary>
    public static bool TeleportsShouldBeActive
    {
        get => OfGame.Value.AreTeleportsActive;
        set => OfGame.Value.AreTeleportsActive = value;
    }

    public static bool InMinimapView
    {
        get => OfGame.Value.IsInView;
        private set
        {
            OfGame.Value.IsInView = value;
            OfGame.Value.ViewChanged?.Invoke();
        }
    }

    public static event Action? InMinimapViewChanged
    {
        add => OfGame.Value.ViewChanged += value;
        remove => OfGame.Value.ViewChanged -= value;
    }

    /// <summary>The light of the loaded cave's map.</summary>
    public static RenderSettingsData? CurrentRenderSettings => CaveLoader.CurrentSettings?.MinimapRenderSettings;

    /// <summary>
    /// The key that opens and closes the map. It is the M, also in the place where French keyboards have it.
    /// </summary>
    public static InputAction MapKey(string name) => new(name) { Key.M, Key.Semicolon, PadButton.Select };

    public void TeleportToWaypoint(WayPointTransform waypoint)
    {
        OnTeleportToWaypoint.Raise();
        Blink(() =>
        {
            // A player who clicks twice travels only once.
            if (!_isOpened)
                return;

            TeleportToCaveTrigger.TeleportToWaypoint(waypoint);
            LeaveMap();
            // The cave's own light comes back before the cave is seen again.
            CaveModel.Instance?.GetInChildren<CaveTrigger>()?.Set.Apply();
        });
    }

    public void Close() => Blink(LeaveMap);

    protected override void OnCreate()
    {
        base.OnCreate();
        CloseButton.Clicked += Close;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        CloseButton.Clicked -= Close;
        if (_isOpened)
            Restore();
    }

    protected override void OnAnimShow()
    {
        base.OnAnimShow();
        if (_isOpened)
            return;

        _isOpened = true;
        _closeKey.Enable();
        // No other screen may replace the map.
        UiAnimStateMachine.LockStateChange = true;
        PlayerFacade.Instance?.Control.Lock(this);
        PlayerFacade.Instance?.Hittable.HitEvent += LookUp;
        Blink(ShowMap);
    }

    protected override void OnAnimHide()
    {
        base.OnAnimHide();
        if (_isOpened)
            Restore();
    }

    protected override void OnFrame()
    {
        if (_isOpened && PlayerFacade.Instance is { Health.IsDead: true })
            LeaveMap();
        else if (_isMapSeen && _closeKey.Triggered)
            Close();
    }

    private static void Blink(Action inTheDark)
    {
        if (FadeView.Instance is { } fader)
            fader.Blink(SecondsToDark, SecondsOfDark, SecondsToLight, inTheDark);
        else
            inTheDark();
    }

    private void ShowMap()
    {
        if (!_isOpened)
            return;

        _isMapSeen = true;
        View.Active = true;
        InMinimapView = true;
        Title.Text = LocalizationController.GetString(CaveLoader.CurrentSettings?.LocalizationId ?? "");
        Question.Active = TeleportsShouldBeActive;
        CurrentRenderSettings?.Apply(0);
        PlayerFacade.Instance?.OffLight();
        CaveModel.Instance?.ToggleGameplayBackground(false);
        CameraStateManager.Instance?.ChangeState(CameraState.Minimap);
        CameraRig.Main?.Settle();
        Display.Current.IsWorldStill = true;
        SetupMarkers();
    }

    private void SetupMarkers()
    {
        var (button, icon) = (0, 0);
        // Later items lie above earlier ones.
        foreach (var marker in MinimapMarker.Markers.OrderBy(IsOnTop))
        {
            if (marker is WayPointTransform waypoint && button < WayPointButtons.Length)
                WayPointButtons[button++].Setup(waypoint, TeleportToWaypoint, TeleportsShouldBeActive);
            else if (marker is MinimapDiscoverIconMarker found && icon < IconItems.Length)
                IconItems[icon++].Set(found);
        }
        for (; button < WayPointButtons.Length; button++)
            WayPointButtons[button].Hide();
        for (; icon < IconItems.Length; icon++)
            IconItems[icon].Hide();
    }

    private static bool IsOnTop(MinimapMarker marker) => marker is MinimapDiscoverIconMarker { RendersOnTop: true };

    /// <summary>
    /// Closes the map when the player is struck. In a match time does not stop for the map, and he can't see from up
    /// there who strikes him.
    /// </summary>
    private void LookUp(HitResult hit) => LeaveMap();

    /// <summary>Goes back to the screen of the game, which hides this panel.</summary>
    private void LeaveMap()
    {
        // The map may have been closed before it was dark.
        if (!_isOpened)
            return;

        UiAnimStateMachine.LockStateChange = false;
        PlayerUiTriggerInteractor.Instance?.ResetToDefaultState();
        if (_isOpened)
            Restore();
    }

    private void Restore()
    {
        _isOpened = false;
        _closeKey.Disable();
        UiAnimStateMachine.LockStateChange = false;
        TeleportsShouldBeActive = true;
        PlayerFacade.Instance?.Control.Unlock(this);
        PlayerFacade.Instance?.Hittable.HitEvent -= LookUp;
        if (!_isMapSeen)
            return;

        _isMapSeen = false;
        Display.Current.IsWorldStill = false;
        CaveModel.Instance?.ToggleGameplayBackground(true);
        View.Active = false;
        InMinimapView = false;
        CameraStateManager.Instance?.ChangeState(CameraState.Player);
        CameraRig.Main?.Settle();
        // If the player has travelled, the light of the new place counts.
        if (RenderSettingsDataChanger.Current == CurrentRenderSettings)
        {
            CurrentRenderSettings?.Undo(0);
            PlayerFacade.Instance?.UndoLightChange();
        }
    }

    private sealed class Shared
    {
        public bool AreTeleportsActive = true;
        public bool IsInView;
        public Action? ViewChanged;
    }
}
