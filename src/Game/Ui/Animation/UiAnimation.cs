/*
 * Moves an object between its shown and hidden places with tweens, and can turn, scale and fade it
 * alongside. Every show or hide first passes through Init, which sets the starting state once and
 * subscribes to changes of the game's state. From then on OnGameStateChanged and Follow call the
 * same Show and Hide that other code uses. Both record the new direction in _isShownFlag, kill the
 * running tweens and start new ones; the position tween carries the end callback, which tells the
 * signals first and then the child listeners.
 */
using Torvik.States;

namespace Torvik.Ui;

/// <summary>
/// Shows and hides a window or any other object by moving it between two places, in real time. It can follow the state
/// of the game: then it is seen in the states that it lists.
/// </summary>
public class UiAnimation : Component
{
    private readonly List<Tween> _tweens = [];
    private readonly List<SpriteRenderer> _sprites = [];
    private List<IUIAnimationChildListener>? _listeners;
    private CanvasGroup? _group;
    /// <summary>
    /// Null until the first show or hide gets through, so either of them takes effect then. Later
    /// it turns away a repeated call in the same direction, even while the tweens still run.
    /// </summary>
    private bool? _isShownFlag;
    private bool _isInit;
    private bool _isInInitProcess;
    private bool _isOnCanvas;

    public float Delay { get; set; }
    public float OutDelay { get; set; }
    public bool FadeInOut { get; set; }
    public float ShowDuration { get; set; } = 0.5f;

    /// <summary>Seconds in which it hides; below 0 as long as it takes to show it.</summary>
    public float HideDuration { get; set; } = -1;

    /// <summary>The shown place: from the anchors on a canvas, otherwise the local one in the world.</summary>
    public Vector3 ShowPos { get; set; }
    public Vector3 HidePos { get; set; }

    /// <summary>
    /// If set, the shown place is where the object is at first, and the hidden one is this far away from it.
    /// </summary>
    public Vector3 DeltaPos { get; set; }
    public Ease ShowEase { get; set; } = Ease.OutQuad;
    public Ease HideEase { get; set; } = Ease.OutQuad;
    public bool PlayStopOnEnableDisable { get; set; }

    /// <summary>True if it keeps its own speed when the game's state changes.</summary>
    public bool IgnoreChangeSettings { get; set; }
    public bool AnimScale { get; set; }
    /// <summary>
    /// Starts as zero like HideScale, so both need a value that fits wherever AnimScale is on.
    /// </summary>
    public Vector3 ShowScale { get; set; }
    public Vector3 HideScale { get; set; }
    public Ease ScaleEase { get; set; } = Ease.OutQuad;
    public Ease ScaleEaseHide { get; set; } = Ease.OutQuad;
    public GameState[] ShowGameStates { get; set; } = [];
    public bool AnimRot { get; set; }

    /// <summary>The rotation in degrees, shown and hidden.</summary>
    public Vector3 ShowRot { get; set; }
    public Vector3 HideRot { get; set; }
    public Ease RotEase { get; set; } = Ease.OutQuad;
    public Ease RotEaseHide { get; set; } = Ease.OutQuad;
    public bool UseGameStateToShowHide { get; set; } = true;

    /// <summary>True if its buttons can't be used while it hides.</summary>
    public bool DisableButtons { get; set; } = true;

    /// <summary>True if the object is inactive while hidden.</summary>
    public bool EnableDisableObject { get; set; } = true;

    /// <summary>Raised at the start of every hide; with true while the first state is being set.</summary>
    public Signal<bool> OnWillHideIsInInitParam { get; set; } = [];
    public Signal OnWillHide { get; set; } = [];
    public Signal OnHide { get; set; } = [];
    public Signal OnHideEnd { get; set; } = [];
    public Signal OnShow { get; set; } = [];
    public Signal OnShowEnd { get; set; } = [];

    /// <summary>
    /// Changes when a show or hide begins, not when it ends; IsAnimating tells whether the movement
    /// is still under way.
    /// </summary>
    [Runtime]
    public bool IsShowed { get; private set; }

    [Runtime]
    public bool IsAnimating { get; private set; }

    /// <summary>
    /// Lets a subclass refuse a show. A refusal leaves the flag as it was, so a later Show asks
    /// again; Hide doesn't ask.
    /// </summary>
    public virtual bool CanShow => true;

    /// <summary>
    /// On a canvas only X and Y are written, and Z is read from the transform, so a movement there
    /// leaves the depth alone.
    /// </summary>
    [Runtime]
    public Vector3 LocalPosition
    {
        get => _isOnCanvas ? new Vector3(Rect.Position, Transform.LocalPosition.Z) : Transform.LocalPosition;
        set
        {
            if (_isOnCanvas)
                Rect.Position = new Vector2(value.X, value.Y);
            else
                Transform.LocalPosition = value;
        }
    }

    /// <summary>
    /// Off the canvas the first sprite stands for all when read, while writing gives every sprite
    /// the same alpha. Without sprites it reads 1 and writing does nothing.
    /// </summary>
    private float Opacity
    {
        get =>
            _isOnCanvas ? Group.Alpha
            : _sprites.Count > 0 ? _sprites[0].Color.A
            : 1;
        set
        {
            if (_isOnCanvas)
                Group.Alpha = value;
            else
                foreach (var sprite in _sprites)
                    sprite.Color = sprite.Color.WithAlpha(value);
        }
    }

    private CanvasGroup Group => _group ??= Get<CanvasGroup>() ?? GameObject.Add(new CanvasGroup());

    public void Show() => Show(1);

    public void Hide() => Hide(1);

    public void ShowNow() => Show(0);

    public void HideNow() => Hide(0);

    public void SetActive(bool isShown)
    {
        if (isShown)
            Show();
        else
            Hide();
    }

    public void Toggle() => SetActive(!IsShowed);

    /// <param name="durationMultiplier">A factor on the duration; 0 is at once.</param>
    public virtual void Show(float durationMultiplier)
    {
        // Init must come first: it may end in Hide(0), which would otherwise undo this show later.
        // If it has already shown the object, the flag ends the call on the next line.
        Init();
        if (_isShownFlag == true || !CanShow)
            return;

        IsShowed = true;
        // Set before the object is activated, because OnEnable may call Show again and must be
        // turned away here.
        _isShownFlag = true;
        if (EnableDisableObject)
            GameObject.Active = true;
        // Has to precede the next line, since KillTweens also clears IsAnimating.
        KillTweens();
        IsAnimating = true;
        EnableButtons(true);
        var duration = ShowDuration * durationMultiplier;
        if (AnimScale)
            MoveScale(ShowScale, duration, ScaleEase, Delay);
        if (AnimRot)
            MoveRotation(ShowRot, duration, RotEase, Delay);
        if (FadeInOut)
            Fade(1, duration, Delay);
        // Without a duration the delay doesn't count either: everything takes its end value in
        // this call, and both signals follow directly.
        if (duration <= 0)
        {
            LocalPosition = ShowPos;
            TellShow();
            TellShowEnd();
            return;
        }

        // The other tweens share this one's duration and delay, so its completion stands for the
        // whole show. OnShow is raised right away, even if Delay is still to pass; Hide ties
        // OnHide to the start of its tween instead.
        Start(MovePosition(ShowPos, duration), ShowEase, Delay).OnComplete(TellShowEnd);
        TellShow();
    }

    /// <inheritdoc cref="Show(float)"/>
    public void Hide(float durationMultiplier)
    {
        if (!this.Exists())
            return;
        Init();
        // An inactive object is turned away before the flag changes, so it doesn't count as hidden
        // by this call.
        if (_isShownFlag == false || !GameObject.IsActive)
            return;

        IsShowed = false;
        _isShownFlag = false;
        // With HideDuration at -1, ShowDuration at 0.5 and a multiplier of 2 it hides in 1 second;
        // a HideDuration of 0 hides it at once, whatever the multiplier.
        var duration = (HideDuration < 0 ? ShowDuration : HideDuration) * durationMultiplier;
        KillTweens();
        IsAnimating = true;
        OnWillHideIsInInitParam.Raise(_isInInitProcess);
        OnWillHide.Raise();
        EnableButtons(false);
        if (AnimScale)
            MoveScale(HideScale, duration, ScaleEaseHide, OutDelay);
        if (AnimRot)
            MoveRotation(HideRot, duration, RotEaseHide, OutDelay);
        if (FadeInOut)
            Fade(0, duration, OutDelay);
        if (duration <= 0)
        {
            LocalPosition = HidePos;
            TellHide();
            TellHideEnd();
            return;
        }

        Start(MovePosition(HidePos, duration), HideEase, OutDelay).OnStart(TellHide).OnComplete(TellHideEnd);
    }

    protected override void OnCreate()
    {
        // Decided once, when the object is created; LocalPosition, Opacity and EnableButtons rely
        // on it afterwards.
        _isOnCanvas = GameObject.GetInParents<Canvas>(inactive: true) is not null;
        if (FadeInOut && !_isOnCanvas)
            GameObject.GetAllInChildren(_sprites, inactive: true);
    }

    protected override void OnStart() => Init();

    protected override void OnEnable()
    {
        if (PlayStopOnEnableDisable)
            Show();
    }

    protected override void OnDisable()
    {
        if (PlayStopOnEnableDisable)
            Hide();
    }

    protected override void OnDestroy()
    {
        KillTweens();
        if (_isInit)
            GameStateController.OnGameStateChangedEvent -= OnGameStateChanged;
    }

    /// <summary>Sets its first state. That happens by itself before anything is shown or hidden.</summary>
    internal void Init()
    {
        if (_isInit)
            return;
        // Set before any work, because the Show or Hide further down calls Init again.
        _isInit = true;
        _isInInitProcess = true;
        // Children go first, while this object is still active: hiding it may deactivate it, and
        // Hide does nothing on an inactive object.
        foreach (var child in GetAllInChildren<UiAnimation>(inactive: true))
            child.Init();

        // Replaces ShowPos and HidePos. At (100, 50) with a DeltaPos of (0, -300) the hidden place
        // becomes (100, -250). Z of DeltaPos is ignored, so a DeltaPos with nothing but Z leaves
        // both places as they were set.
        if (DeltaPos.X != 0 || DeltaPos.Y != 0)
        {
            ShowPos = LocalPosition;
            HidePos = ShowPos + DeltaPos with { Z = 0 };
        }

        // Subscribes even if UseGameStateToShowHide is off, as Follow checks that switch at each
        // change. The event holds on to this component until the handler is removed.
        GameStateController.OnGameStateChangedEvent += OnGameStateChanged;
        if (UseGameStateToShowHide)
            Follow(GameStateController.Instance.CurrentGameState, 0);
        else
            Hide(0);
        _isInInitProcess = false;
    }

    private void OnGameStateChanged(GameState state, object[] args)
    {
        if (!this.Exists())
        {
            // It was never active, so its OnDestroy was never called.
            GameStateController.OnGameStateChangedEvent -= OnGameStateChanged;
            return;
        }

        // The settings travel among the event's arguments; without them the multiplier is 1, and
        // one of 0 makes the change at once.
        var settings = IgnoreChangeSettings
            ? null
            : Array.Find(args, static one => one is UiAnimationStateChangeSettings) as UiAnimationStateChangeSettings;
        Follow(state, settings?.ShowHideDurationMultipler ?? 1);
    }

    private void Follow(GameState state, float durationMultiplier)
    {
        if (!UseGameStateToShowHide)
            return;
        // Moving between two listed states plays nothing, because the flag turns the second Show
        // away. A popup state that isn't listed leaves the object as it is, so a window stays
        // behind the popup, unless ItIsPopupState holds for its own list.
        if (ShowGameStates.Contains(state))
            Show(durationMultiplier);
        else if (!GameStates.ItIsPopupState(state) || GameStates.ItIsPopupState(ShowGameStates))
            Hide(durationMultiplier);
    }

    private Tween MovePosition(Vector3 end, float duration) =>
        Tween.To(this, static t => t.LocalPosition, static (t, value) => t.LocalPosition = value, end, duration);

    private void MoveScale(Vector3 end, float duration, Ease ease, float delay)
    {
        if (duration <= 0)
            Transform.LocalScale = end;
        else
            Start(Transform.ScaleTo(end, duration), ease, delay);
    }

    private void MoveRotation(Vector3 end, float duration, Ease ease, float delay)
    {
        if (duration <= 0)
            Transform.LocalAngles = end;
        else
            Start(Transform.LocalRotateTo(end, duration), ease, delay);
    }

    private void Fade(float end, float duration, float delay)
    {
        if (duration <= 0)
            Opacity = end;
        else
            Start(
                Tween.To(this, static t => t.Opacity, static (t, value) => t.Opacity = value, end, duration),
                Ease.OutQuad,
                delay
            );
    }

    private Tween Start(Tween tween, Ease ease, float delay)
    {
        // Each tween is kept so that KillTweens can stop it when the direction changes or the
        // object is destroyed.
        _tweens.Add(tween.SetEase(ease).SetDelay(delay).SetUpdate(true));
        return tween;
    }

    private void KillTweens()
    {
        foreach (var tween in _tweens)
            tween.Kill();
        _tweens.Clear();
        IsAnimating = false;
    }

    private void EnableButtons(bool areUsable)
    {
        // The group is switched off, and not each button: some of them may be off for reasons of their own.
        if (DisableButtons && _isOnCanvas)
            Group.IsInteractable = areUsable;
    }

    private void TellShow()
    {
        OnShow.Raise();
        foreach (var listener in FindListeners())
            listener.OnShow();
    }

    private void TellShowEnd()
    {
        // Comes before the signals, so listeners already find IsAnimating false.
        KillTweens();
        OnShowEnd.Raise();
        foreach (var listener in FindListeners())
            listener.OnShowEnd();
    }

    private void TellHide()
    {
        OnHide.Raise();
        foreach (var listener in FindListeners())
            listener.OnHide();
    }

    private void TellHideEnd()
    {
        KillTweens();
        OnHideEnd.Raise();
        foreach (var listener in FindListeners())
            listener.OnHideEnd();
        // Deactivating comes last, after the listeners have been told. The OnDisable that follows
        // may call Hide, which the flag turns away.
        if (EnableDisableObject)
            GameObject.Active = false;
    }

    /// <summary>
    /// Searched once and then kept, so listeners added below after the first call aren't told.
    /// </summary>
    private List<IUIAnimationChildListener> FindListeners() =>
        _listeners ??= GetAllInChildren<IUIAnimationChildListener>(inactive: true)
            .FindAll(listener => IsNearest(listener.GameObject));

    /// <summary>
    /// With nested animations, a listener hears only from the closest UiAnimation above it, not
    /// from the outer ones too.
    /// </summary>
    private bool IsNearest(GameObject below) => below.GetInParents<UiAnimation>(inactive: true) == this;
}
