namespace Torvik.Ui;

/// <summary>
/// Shows and hides a part of the interface by moving it between two poses. It goes on while the game stands still; its
/// delays count game time unless they are set otherwise.
/// </summary>
public sealed class UiAnimScalable : Component
{
    /// <summary>Seconds of the animation that go by in a second: one step of 0.02 in each of 60 frames.</summary>
    private const float Pace = 1.2f;

    private CanvasGroup? _group;
    private UiMove _move;
    private int _moves;
    private bool _isMoving;
    private float _elapsed;
    private double _startsAt;
    private int _lastFrame;

    public enum States
    {
        Hidden,
        IsShowing,
        Showed,
        IsHiding,
    }

    public enum StartState
    {
        Nothing,
        Showed,
        Hidden,
    }

    /// <summary>The properties that the poses change.</summary>
    public UiChannels Channels { get; set; }

    public UiPose Shown { get; set; } = new();
    public UiPose Hidden { get; set; } = new() { Alpha = 0 };
    public UiCurves ShowCurves { get; set; } = UiCurves.Linear;
    public UiCurves HideCurves { get; set; } = UiCurves.Linear;
    public float ShowDelay { get; set; }
    public float HideDelay { get; set; }

    /// <summary>True if its delays go on while the game stands still.</summary>
    public bool DelaysInRealTime { get; set; }

    public float ShowDuration { get; set; } = 0.5f;
    public float HideDuration { get; set; } = 0.5f;

    /// <summary>The pose that it takes when it starts.</summary>
    public StartState StartAction { get; set; }

    /// <summary>True if the object is inactive while hidden.</summary>
    public bool ToggleActivation { get; set; }

    /// <summary>True if the pointer goes through it unless it is shown.</summary>
    public bool ToggleRaycast { get; set; }

    /// <summary>True if its controls react only while it is shown.</summary>
    public bool ToggleInteractable { get; set; }

    /// <summary>True if it raises none of its events. The three switches above don't work then either.</summary>
    public bool DontPassEvents { get; set; }

    /// <summary>True if it is shown anew each time it is enabled.</summary>
    public bool OnEnableShow { get; set; }

    /// <summary>True if its first child is inactive while it is hidden.</summary>
    public bool OnShowHideDisableFirstChild { get; set; }

    /// <summary>True if <see cref="Show"/> leaves an inactive object inactive.</summary>
    public bool DisableAlwaysSetActive { get; set; }

    public Signal OnShow { get; set; } = [];
    public Signal OnShowAfterDelay { get; set; } = [];
    public Signal OnShown { get; set; } = [];
    public Signal OnHide { get; set; } = [];
    public Signal OnHideAfterDelay { get; set; } = [];
    public Signal OnHidden { get; set; } = [];

    public event Action? OnShowAction;
    public event Action? OnShowAfterDelayAction;
    public event Action? OnShownAction;
    public event Action? OnHideAction;
    public event Action? OnHideAfterDelayAction;
    public event Action? OnHiddenAction;

    [Runtime]
    public States State { get; set; }

    public bool IsShown => State is States.IsShowing or States.Showed;

    public bool IsPlayingAnimation => State is States.IsShowing or States.IsHiding;

    /// <summary>The group whose alpha it changes; it is created if it is missing.</summary>
    public CanvasGroup Group => _group ??= Get<CanvasGroup>() ?? GameObject.Add(new CanvasGroup());

    private bool ShowsWhenEnabled { get; set; }

    private double Now => DelaysInRealTime ? Time.RealNow : Time.Now;

    /// <summary>Shows it from the hidden pose on, whatever its present pose is.</summary>
    public void Show()
    {
        if (!DisableAlwaysSetActive)
            GameObject.Active = true;
        if (!GameObject.IsActive)
            return;

        SetFirstChildActive(true);
        RaiseShow();
        Settle();
        SetUsable(true);
        Begin(new(IsShow: true, Channels, Hidden, Shown));
        ShowsWhenEnabled = false;
    }

    /// <summary>Shows it unless it is already seen. If it is just being hidden, it stays, without a gap.</summary>
    public void ShowOn()
    {
        if (State == States.IsHiding)
            InstantShowed();
        else if (!IsShown)
            Show();
    }

    public void Hide()
    {
        if (!IsShown)
            return;

        RaiseHide();
        Settle();
        SetUsable(false);
        if (IsActive)
        {
            Begin(new(IsShow: false, Channels, Shown, Hidden));
            return;
        }

        // Nobody sees it go, but it must not be there again when its screen comes back.
        InstantHidden();
        if (ToggleActivation)
            GameObject.Active = false;
    }

    /// <summary>Plays once with other poses.</summary>
    public void ShowCustom(UiChannels channels, UiPose hidden, UiPose shown)
    {
        Settle();
        Begin(new(IsShow: true, channels, hidden, shown));
    }

    /// <inheritdoc cref="ShowCustom"/>
    public void HideCustom(UiChannels channels, UiPose hidden, UiPose shown)
    {
        Settle();
        Begin(new(IsShow: false, channels, shown, hidden));
    }

    /// <summary>Shows it at once, without events.</summary>
    public void InstantShowed()
    {
        GameObject.Active = true;
        Stand(States.Showed);
    }

    /// <summary>Hides it at once, without events; the object stays active.</summary>
    public void InstantHidden() => Stand(States.Hidden);

    /// <summary>Shows it when its object next becomes active.</summary>
    public void ShowAsSoonAsEnabled() => ShowsWhenEnabled = true;

    /// <summary>Sets a pose between hidden (0) and shown (1).</summary>
    public void Animate(float percent, bool withShowCurves = true, UiChannels channels = UiChannels.All) =>
        Apply(percent, withShowCurves ? ShowCurves : HideCurves, Channels & channels, Hidden, Shown);

    /// <summary>Saves the present pose of the object as the shown one.</summary>
    public void SaveShowPosition() => Shown = ReadPose(Shown);

    /// <summary>Saves the present pose as the hidden one.</summary>
    public void SaveHidePosition() => Hidden = ReadPose(Hidden);

    /// <summary>Shows it together with all active animations below it.</summary>
    public void ShowWithNestedAnims()
    {
        foreach (var animation in GetAllInChildren<UiAnimScalable>())
            animation.Show();
    }

    public void HideWithNestedAnims()
    {
        foreach (var animation in GetAllInChildren<UiAnimScalable>())
            animation.Hide();
    }

    protected override void OnEnable()
    {
        if (OnEnableShow || ShowsWhenEnabled)
            Show();
    }

    protected override void OnStart()
    {
        // If other code has already shown it in the first frame, that counts.
        if (StartAction == StartState.Hidden && !IsPlayingAnimation)
            InstantHidden();
        else if (StartAction == StartState.Showed && !OnEnableShow)
            InstantShowed();
    }

    protected override void OnFrame()
    {
        // An animation that begins in this frame has already had its first step.
        if (!_isMoving || _lastFrame == Time.Frame)
            return;

        if (_startsAt <= 0)
            Advance();
        else if (Now >= _startsAt)
            SetOff();
    }

    protected override void OnDisable() => Settle();

    /// <summary>Ends an animation that is broken off: it jumps to its end pose, without its last events.</summary>
    private void Settle()
    {
        _isMoving = false;
        if (IsPlayingAnimation)
            Stand(IsShown ? States.Showed : States.Hidden);
    }

    private void Stand(States state)
    {
        _isMoving = false;
        State = state;
        Animate(IsShown ? 1 : 0);
        SetUsable(IsShown);
    }

    /// <summary>Sets whether it takes the pointer. While it is hidden, players can't see what would catch it.</summary>
    private void SetUsable(bool isUsable)
    {
        if (DontPassEvents)
            return;
        if (ToggleRaycast)
            Group.TakesPointer = isUsable;
        if (ToggleInteractable)
            Group.IsInteractable = isUsable;
    }

    private void Begin(in UiMove move)
    {
        _move = move;
        _moves++;
        _isMoving = true;
        _elapsed = 0;
        State = move.IsShow ? States.IsShowing : States.IsHiding;
        Apply(0);
        var delay = move.IsShow ? ShowDelay : HideDelay;
        _startsAt = delay == 0 ? 0 : Now + delay;
        if (delay == 0)
            SetOff();
    }

    private void SetOff()
    {
        _startsAt = 0;
        var move = _moves;
        RaiseAfterDelay(_move.IsShow);
        // A listener may have ended the animation or begun another one.
        if (_isMoving && _moves == move)
            Advance();
    }

    private void Advance()
    {
        var duration = _move.IsShow ? ShowDuration : HideDuration;
        if (_elapsed > duration)
        {
            End();
            return;
        }
        _elapsed += Time.RealDelta * Pace;
        _lastFrame = Time.Frame;
        Apply(duration > 0 ? _elapsed / duration : 1);
    }

    private void End()
    {
        _isMoving = false;
        Apply(1);
        State = _move.IsShow ? States.Showed : States.Hidden;
        if (!_move.IsShow)
            SetFirstChildActive(false);
        RaiseEnd(_move.IsShow);
    }

    private void Apply(float progress) =>
        Apply(progress, _move.IsShow ? ShowCurves : HideCurves, _move.Channels, _move.From, _move.To);

    private void Apply(float progress, UiCurves curves, UiChannels channels, in UiPose from, in UiPose to)
    {
        if ((channels & UiChannels.Pos) != 0)
            Rect.Position = from.Pos + (to.Pos - from.Pos) * curves.Pos.At(progress);
        if ((channels & UiChannels.Rot) != 0)
            Transform.LocalRotation = Quaternion.Slerp(
                Angles.ToRotation(from.Rot),
                Angles.ToRotation(to.Rot),
                curves.Rot.At(progress)
            );
        if ((channels & UiChannels.Scale) != 0)
            Transform.LocalScale = from.Scale + (to.Scale - from.Scale) * curves.Scale.At(progress);
        if ((channels & UiChannels.Alpha) != 0)
            Group.Alpha = from.Alpha + (to.Alpha - from.Alpha) * curves.Alpha.At(progress);
        if ((channels & UiChannels.SizeDelta) != 0)
            Rect.SizeDelta = from.SizeDelta + (to.SizeDelta - from.SizeDelta) * curves.SizeDelta.At(progress);
    }

    private UiPose ReadPose(UiPose old) =>
        new()
        {
            Pos = (Channels & UiChannels.Pos) != 0 ? Rect.Position : old.Pos,
            Rot = (Channels & UiChannels.Rot) != 0 ? Transform.LocalAngles : old.Rot,
            Scale = (Channels & UiChannels.Scale) != 0 ? Transform.LocalScale : old.Scale,
            Alpha = (Channels & UiChannels.Alpha) != 0 ? Group.Alpha : old.Alpha,
            SizeDelta = (Channels & UiChannels.SizeDelta) != 0 ? Rect.SizeDelta : old.SizeDelta,
        };

    private void SetFirstChildActive(bool active)
    {
        if (OnShowHideDisableFirstChild && GameObject.FirstOrDefault() is { } child)
            child.Active = active;
    }

    private void RaiseShow()
    {
        if (DontPassEvents)
            return;
        OnShow.Raise();
        if (ToggleActivation)
            GameObject.Active = true;
        OnShowAction?.Invoke();
    }

    private void RaiseHide()
    {
        if (DontPassEvents)
            return;
        OnHide.Raise();
        OnHideAction?.Invoke();
    }

    private void RaiseAfterDelay(bool isShow)
    {
        if (DontPassEvents)
            return;
        (isShow ? OnShowAfterDelay : OnHideAfterDelay).Raise();
        (isShow ? OnShowAfterDelayAction : OnHideAfterDelayAction)?.Invoke();
    }

    private void RaiseEnd(bool isShow)
    {
        if (DontPassEvents)
            return;
        (isShow ? OnShown : OnHidden).Raise();
        if (!isShow && ToggleActivation)
            GameObject.Active = false;
        (isShow ? OnShownAction : OnHiddenAction)?.Invoke();
    }

    /// <summary>A movement from one pose to another.</summary>
    private readonly record struct UiMove(bool IsShow, UiChannels Channels, UiPose From, UiPose To);
}
