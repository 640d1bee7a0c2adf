namespace Torvik.Ui;

/// <summary>
/// Covers the whole screen and uncovers it again. It uses game time, but a <see cref="Blink"/> uses real time.
/// </summary>
public sealed class FadeView : MonoSingleton<FadeView>
{
    private const float Duration = 0.5f;

    private CanvasGroup _group = null!;
    private Tween _tween;
    private Sequence _sequence;
    private Action? _inTheDark;

    /// <param name="completed">Called when nothing else is seen.</param>
    /// <param name="timeToHide">Seconds after which it uncovers the screen by itself; with 0 it does not.</param>
    public void Show(Action? completed = null, float timeToHide = 0)
    {
        _tween.Kill();
        _group.TakesPointer = true;
        _tween = _group
            .FadeTo(1, Duration)
            .OnComplete(() =>
            {
                completed?.Invoke();
                if (timeToHide > 0)
                    Hide(timeToHide);
            });
    }

    public void Hide(float delay = 0, Action? completed = null)
    {
        _group.TakesPointer = false;
        _tween.Kill();
        _tween = _group.FadeTo(0, Duration).SetDelay(delay).OnComplete(() => completed?.Invoke());
    }

    /// <summary>
    /// Covers the screen, waits and uncovers it. It doesn't block the pointer. If another blink begins before the
    /// screen is dark, the actions of the first still happen in the dark: one of them may have to let the player go.
    /// </summary>
    public void Blink(
        float showDuration,
        float waitDuration,
        float hideDuration,
        Action? onShown = null,
        Action? onBlinkCompleted = null
    )
    {
        _sequence.Kill();
        _inTheDark += onShown;
        _sequence = new Sequence()
            .Append(_group.FadeTo(1, showDuration).OnComplete(ActInTheDark))
            .Append(_group.FadeTo(0, hideDuration).SetDelay(waitDuration))
            .SetUpdate(isIndependentUpdate: true)
            .OnComplete(() => onBlinkCompleted?.Invoke());
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _group = Need<CanvasGroup>();
    }

    private void ActInTheDark()
    {
        var waiting = _inTheDark;
        _inTheDark = null;
        waiting?.Invoke();
    }
}
