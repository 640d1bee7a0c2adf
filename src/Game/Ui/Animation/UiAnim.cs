/*
 * Moves an object between a hidden pose (0) and a shown pose (1), fading its group along with
 * whichever of position, rotation and scale are switched on. Show and Hide stop the running
 * routine and go through ShowAndEvent or HideAndEvent to Play, which waits out the delay, steps
 * Animate and FadeElements by Time.Delta, and raises the end signal. InstantShowed and
 * InstantHidden set an end state at once, without signals. IsShowed tells which state was last
 * aimed at, not whether the movement is over.
 */
namespace Torvik.Ui;

/// <summary>
/// Shows and hides an object with a group in a simple way: it fades, and can move, turn or grow.
/// <see cref="UiAnimScalable"/> can do more.
/// </summary>
public sealed class UiAnim : Component
{
    private static readonly Curve Straight = Curve.Linear((0, 0), (1, 1));

    public float ShowDelay { get; set; }
    public float HideDelay { get; set; }
    public float ShowDuration { get; set; } = 0.5f;
    public float HideDuration { get; set; } = 0.5f;

    /// <summary>True if it hides again as soon as it is shown.</summary>
    public bool PingPong { get; set; }

    /// <summary>True if showing a shown object, and hiding a hidden one, does nothing.</summary>
    public bool DontRepeatAction { get; set; }

    public bool AnimPosition { get; set; }
    /// <summary>
    /// The local position itself, not an offset from where the object was placed.
    /// </summary>
    public Vector3 ShowPos { get; set; }
    public Vector3 HidePos { get; set; }
    public Curve CustomPosLerp { get; set; } = Straight;
    public bool AnimRotation { get; set; }

    /// <summary>The rotation in degrees, shown and hidden.</summary>
    public Vector3 ShowRot { get; set; }
    public Vector3 HideRot { get; set; }
    public Curve CustomRotLerp { get; set; } = Straight;
    public bool AnimScale { get; set; }
    /// <summary>
    /// Both scales start at zero, so with AnimScale on, this one must be set or the shown object
    /// has no size.
    /// </summary>
    public Vector3 ShowScale { get; set; }
    public Vector3 HideScale { get; set; }
    public Curve CustomScaleLerp { get; set; } = Straight;

    public bool StartHidden { get; set; }
    public bool OnEnableShow { get; set; }
    public bool OnStartShow { get; set; }

    /// <summary>The group whose alpha is changed.</summary>
    public CanvasGroup? Group { get; set; }

    public Signal OnShow { get; set; } = [];
    public Signal OnShowEnd { get; set; } = [];
    public Signal OnHide { get; set; } = [];
    public Signal OnHideEnd { get; set; } = [];

    [Runtime]
    public bool IsShowed { get; private set; }

    public void Show()
    {
        StopRoutines();
        if (!DontRepeatAction || !IsShowed)
            ShowAndEvent(fireEvents: true);
    }

    public void Hide()
    {
        StopRoutines();
        if (!DontRepeatAction || IsShowed)
            HideAndEvent(fireEvents: true);
    }

    public void Toggle()
    {
        if (IsShowed)
            Hide();
        else
            Show();
    }

    public void ShowAndEvent(bool fireEvents)
    {
        // On an inactive object the signal is still raised, but no routine runs, so the pose and
        // IsShowed stay as they were.
        if (fireEvents)
            OnShow.Raise();
        if (GameObject.IsActive)
            Run(Play(isShow: true, ShowDelay, ShowDuration, fireEvents));
    }

    public void HideAndEvent(bool fireEvents)
    {
        if (fireEvents)
            OnHide.Raise();
        if (GameObject.IsActive)
            Run(Play(isShow: false, HideDelay, HideDuration, fireEvents));
    }

    public void InstantShowed()
    {
        Animate(1);
        FadeElements(1);
        IsShowed = true;
    }

    public void InstantHidden()
    {
        Animate(0);
        FadeElements(0);
        IsShowed = false;
    }

    public void FadeElements(float alpha)
    {
        if (Group is not null)
            Group.Alpha = alpha;
    }

    /// <summary>Sets a pose between hidden (0) and shown (1).</summary>
    public void Animate(float percent)
    {
        if (AnimPosition)
            Transform.LocalPosition = Vector3.Lerp(HidePos, ShowPos, Share(CustomPosLerp, percent));
        if (AnimRotation)
            Transform.LocalRotation = Quaternion.Slerp(
                Angles.ToRotation(HideRot),
                Angles.ToRotation(ShowRot),
                Share(CustomRotLerp, percent)
            );
        if (AnimScale)
            Transform.LocalScale = Vector3.Lerp(HideScale, ShowScale, Share(CustomScaleLerp, percent));
    }

    /// <summary>
    /// A group set beforehand is kept; without any group only the pose changes.
    /// </summary>
    protected override void OnCreate() => Group ??= Get<CanvasGroup>();

    protected override void OnEnable()
    {
        if (OnEnableShow)
            ShowAndEvent(fireEvents: false);
    }

    protected override void OnStart()
    {
        // The hidden pose is set first, so that the object stays unseen during ShowDelay.
        if (StartHidden)
            InstantHidden();
        if (OnStartShow)
            ShowAndEvent(fireEvents: true);
    }

    /// <summary>
    /// A curve that overshoots is cut off: 1.2 becomes 1.
    /// </summary>
    private static float Share(Curve curve, float percent) => Math.Clamp(curve.At(percent), 0, 1);

    private IEnumerator<Wait> Play(bool isShow, float delay, float duration, bool fireEvents)
    {
        IsShowed = isShow;
        var elapsed = 0f;
        // Even with a delay of 0, one frame passes before the first step.
        do
        {
            elapsed += Time.Delta;
            yield return Wait.Frame;
        } while (elapsed <= delay);

        // The loop ends only after a step beyond the duration, whose share is cut to 1, so the end
        // pose is reached. With 0.5 seconds and frames of 0.2, the shares are 0.4, 0.8 and 1. A
        // duration of 0 takes a single step.
        for (elapsed = 0; elapsed <= duration; )
        {
            elapsed += Time.Delta;
            var share = duration > 0 ? Math.Min(1, elapsed / duration) : 1;
            Animate(isShow ? share : 1 - share);
            FadeElements(isShow ? share : 1 - share);
            yield return Wait.Frame;
        }

        if (!isShow)
            InstantHidden();
        if (fireEvents)
            (isShow ? OnShowEnd : OnHideEnd).Raise();
        // The way back raises neither OnHide nor OnHideEnd, even if the showing raised its
        // signals.
        if (isShow && PingPong)
            HideAndEvent(fireEvents: false);
    }
}
