using Torvik.Cameras;
using Torvik.Enemies.Zones;
using Torvik.Hero;
using Torvik.Hud;
using Torvik.Ui;

namespace Torvik.StandingStill;

/// <summary>
/// Lets the player use places by standing still in them: a circle fills, then the place opens. It belongs on the
/// player's object.
/// </summary>
public sealed class PlayerUiTriggerInteractor : NetworkBehaviourSingleton<PlayerUiTriggerInteractor>
{
    public enum State
    {
        None = 0,
        Selecting = 1,
        Selected = 2,

        /// <summary>
        /// The place is closed and the player is still in it. Nothing opens again before he has left.
        /// </summary>
        UnSelectedButInTrigger = 3,
    }

    private const float SecondsToFlee = 2;

    private readonly List<UiTrigger> _registered = new(2);
    private PlayerFacade? _player;
    private UiAnimState? _state;
    private UiAnimState? _originDefaultState;
    private GameObject? _moveTo;
    private CameraState? _cameraState;
    private bool _canHideByJoystick;
    private float _elapsed;

    /// <summary>
    /// True if a film or a screen has stopped the player in this place, and he has not taken a step since.
    /// </summary>
    private bool _wasStopped;

    /// <summary>When the player took his last step.</summary>
    private double _standsSince;

    /// <summary>Seconds for which the player must stand still until a place opens.</summary>
    public float TimeToPopUp { get; set; } = 1;

    /// <summary>The screen to which the game returns.</summary>
    public UiAnimState? DefaultState { get; set; }

    /// <summary>
    /// The screen during films. It goes when the film ends, even if the player is carried elsewhere meanwhile.
    /// </summary>
    public UiAnimState? FilmState { get; init; }

    /// <summary>The screens in which standing still counts.</summary>
    public List<UiAnimState> WorkingOnStates { get; init; } = [];

    /// <summary>Raised when the player has come to a place that he can use. Now he only has to stand still.</summary>
    public event Action? StartedSelecting;

    public event Action? Hidden;

    [Runtime]
    public State CurrentState { get; private set; }

    public UiTrigger? CurrentTrigger => _registered.Count > 0 ? _registered[0] : null;

    /// <summary>How far the circle has filled, from 0 to 1; 0 if there is none to show.</summary>
    public float Progress => _elapsed > 0 && _elapsed < Patience ? _elapsed / Patience : 0;

    public bool IsCorrectState => UiAnimStateMachine.CurrentState is { } current && IsWorkingStatesContains(current);

    /// <summary>
    /// True if the player sees where he stands and can walk on. That can't be told by the screen alone: offers and
    /// other windows have no screen state of their own.
    /// </summary>
    public bool IsInSight => IsCorrectState && !ButtonFocus.HoldsPlayer;

    /// <summary>
    /// Seconds for which the player must stand still here. In a fight, a ride such as a raft takes longer to set off:
    /// it takes along players who flee, but not those who only wait for the next enemy.
    /// </summary>
    private float Patience =>
        CurrentTrigger is { RestsDuring: Unrest.Prize } && _player is { IsInCombatZone: true }
            ? SecondsToFlee
            : TimeToPopUp;

    /// <summary>
    /// True if the player has just won, or still stands where he fought and has not taken a step since. Once he takes a
    /// step, or comes back later, he wants to use the place and not to take his prize.
    /// </summary>
    private bool IsAtPrize => CombatZoneRegister.IsPrizeAwaited || CombatZoneRegister.IsPrizeLeftSince(_standsSince);

    public void Register(UiTrigger trigger)
    {
        if (_registered.Contains(trigger))
            return;

        _registered.Add(trigger);
        SelectTheOnlyOne();
    }

    public void UnRegister(UiTrigger trigger)
    {
        var wasOpen = CurrentState == State.Selected && CurrentTrigger == trigger;
        if (!_registered.Remove(trigger))
            return;

        trigger.OnTogglerHide();
        // Another place may wait already, but the screen of this one must go first. If this place had no screen, the
        // player may have opened one by other means. That one stays.
        if (wasOpen || _registered.Count == 0)
            Restart(resetToDefault: wasOpen && trigger.State != null);
        SelectTheOnlyOne();
    }

    public void Selecting()
    {
        if (CurrentState == State.UnSelectedButInTrigger)
            return;

        CurrentState = State.Selecting;
        StartedSelecting?.Invoke();
    }

    /// <summary>Opens the place in which the player stands at once.</summary>
    public void Select()
    {
        if (CurrentTrigger is not { } trigger)
            return;

        CurrentState = State.Selected;
        trigger.OnTogglerSelected(this);
        if (_registered.Count > 1)
            _registered.RemoveRange(1, _registered.Count - 1);
        if (_state != null)
            UiAnimStateMachine.ChangeAndRegisterState(_state);
        if (_moveTo.Exists())
            _player?.Movement.MoveTo(_moveTo.Transform);
        if (_cameraState is { } view)
            CameraStateManager.Instance?.ChangeState(view);
    }

    /// <summary>Closes the open place. It opens again when the player comes back.</summary>
    public void Hide()
    {
        if (CurrentState != State.Selected)
            return;

        Restart(resetToDefault: false);
        CurrentState = State.UnSelectedButInTrigger;
        foreach (var trigger in _registered)
            trigger.OnTogglerHide();
        Hidden?.Invoke();
    }

    /// <summary>
    /// Closes the open place so that something else can be seen. It opens again afterwards if the player still stands
    /// there.
    /// </summary>
    public void Interrupt()
    {
        if (CurrentState != State.Selected)
            return;

        Hide();
        CurrentState = State.None;
        Selecting();
    }

    public void Restart(bool resetToDefault)
    {
        CurrentState = State.None;
        _elapsed = 0;
        _wasStopped = false;
        _player.OrNull()?.Movement.RestorePlayerControl();
        CameraStateManager.Instance?.ChangeState(CameraState.Player);
        if (resetToDefault)
            ResetToDefaultState();
    }

    /// <summary>Forgets where the player stands. Call it when he is carried elsewhere.</summary>
    public void ClearAllRegistered()
    {
        foreach (var trigger in _registered)
            trigger.OnTogglerHide();
        _registered.Clear();
        Restart(resetToDefault: true);
    }

    public void OverrideDefaultState(UiAnimState state) => DefaultState = state;

    public void RestoreDefaultState() => DefaultState = _originDefaultState;

    public void ResetToDefaultState()
    {
        var isInFilm = FilmState is { IsActive: true } && _player.OrNull() is { Films.IsLocked: true };
        if (DefaultState != null && !isInFilm)
            UiAnimStateMachine.ResetToState(DefaultState);
    }

    public void AddWorkingState(UiAnimState state)
    {
        if (!IsWorkingStatesContains(state))
            WorkingOnStates.Add(state);
    }

    public void RemoveWorkingState(UiAnimState state)
    {
        var index = WorkingOnStates.FindIndex(known => known.CompareWith(state));
        if (index >= 0)
            WorkingOnStates.RemoveAt(index);
    }

    public bool IsWorkingStatesContains(UiAnimState state)
    {
        foreach (var known in WorkingOnStates)
        {
            if (known.CompareWith(state))
                return true;
        }
        return false;
    }

    // A player who is held still, such as by a scene at a door, has not chosen to stand there. So a place that acts
    // without a screen goes on waiting after the scene. Otherwise the lever would take away the door that he has just
    // seen open.
    public bool IsPlayerAbleToSelecting(UiTrigger trigger) =>
        _player is { IsMoving: false, Control.IsLocked: false }
        && (trigger.CanSelectWhileAttacking || !_player.IsAttacking)
        && (trigger.State != null || !_wasStopped)
        && !(trigger.WaitsForCards && Attention.IsOn(Sight.Cards | Sight.Winnings))
        && !(trigger.RestsDuring >= Unrest.Prize && IsAtPrize)
        && !(trigger.RestsDuring >= Unrest.Fight && _player.IsAbsorbed && !CombatZoneRegister.IsLull)
        && !(trigger.RestsDuring >= Unrest.Pursuit && CombatZoneRegister.IsPlayerFollowed);

    /// <summary>
    /// A place sets this and the next three values when it opens. Listeners of its <see cref="UiTrigger.OnSelected"/>
    /// may change them.
    /// </summary>
    public void SetState(UiAnimState? state) => _state = state;

    public void SetMoveTo(GameObject? spot) => _moveTo = spot;

    public void SetHideByJoystick(bool canHide) => _canHideByJoystick = canHide;

    /// <param name="state">The view that the camera takes; null leaves it as it is.</param>
    public void SetCustomCamera(CameraState? state) => _cameraState = state;

    protected override void OnStart()
    {
        base.OnStart();
        PlayerFacade.OnInitialized(Init);
        UiAnimStateMachine.StateChanged += OnStateChanged;
    }

    protected override void OnFrame()
    {
        if (!IsLocal || _player is null)
            return;

        if (_player.IsMoving)
            _standsSince = Time.Now;
        if (CurrentState == State.Selecting && CurrentTrigger is { } trigger)
        {
            _wasStopped = _player.Films.IsLocked || ButtonFocus.HoldsPlayer || _wasStopped && !_player.IsMoving;
            _elapsed = IsPlayerAbleToSelecting(trigger) && IsInSight ? _elapsed + Time.Delta : 0;
            if (_elapsed > Patience)
                Select();
        }
        ShowProgress();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        UiAnimStateMachine.StateChanged -= OnStateChanged;
        PlayerFacade.Forget(Init);
        if (_player.Exists())
            _player.Movement.OnJoystickMoved -= HideByJoystick;
    }

    private void Init()
    {
        _originDefaultState = DefaultState;
        _player = PlayerFacade.Instance!;
        _player.Movement.OnJoystickMoved += HideByJoystick;
    }

    private void ShowProgress()
    {
        if (PlayerProgressCircle.Instance is not { } circle)
            return;

        var progress = Progress;
        if (progress > 0)
            circle.ProgressBar.DisplayedProgress = progress;
        if (progress > 0 != circle.UiAnim.IsShowed)
            circle.UiAnim.Toggle();
    }

    /// <summary>
    /// Closes the place when its screen was left, by whatever button: the player is done with the place.
    /// </summary>
    private void OnStateChanged(UiAnimState? state)
    {
        if (IsLocal && _state is { IsActive: false } && IsCorrectState)
            Hide();
    }

    private void SelectTheOnlyOne()
    {
        if (_registered.Count == 1)
            Selecting();
    }

    private void HideByJoystick()
    {
        if (CurrentState != State.Selected || !_canHideByJoystick)
            return;

        Hide();
        ResetToDefaultState();
        CurrentState = State.None;
    }
}
