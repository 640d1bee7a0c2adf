namespace Engine;

/// <summary>What can be set on tweens and sequences, and how they are stopped. Callbacks add up.</summary>
public static class TweenSettings
{
    /// <summary>True if it has neither completed nor been killed.</summary>
    public static bool IsAlive<T>(this T tween)
        where T : struct, ITween => tween.Run != null;

    public static bool IsPaused<T>(this T tween)
        where T : struct, ITween => tween.Run?.IsPaused ?? false;

    public static T SetEase<T>(this T tween, Ease ease)
        where T : struct, ITween
    {
        if (tween.Run is { } run)
            (run.Ease, run.CustomEase) = (ease, null);
        return tween;
    }

    /// <summary>A curve from 0 to 1 over the time 0 to 1.</summary>
    public static T SetEase<T>(this T tween, Curve curve)
        where T : struct, ITween => tween.SetEase(curve.At);

    public static T SetEase<T>(this T tween, Func<float, float> ease)
        where T : struct, ITween
    {
        if (tween.Run is { } run)
            run.CustomEase = ease;
        return tween;
    }

    /// <param name="count">The number of loops; -1 goes on for ever.</param>
    public static T SetLoops<T>(this T tween, int count, LoopType type = LoopType.Restart)
        where T : struct, ITween
    {
        if (tween.Run is { } run)
            (run.Loops, run.LoopType) = (count < 0 ? -1 : count, type);
        return tween;
    }

    public static T SetDelay<T>(this T tween, float seconds)
        where T : struct, ITween
    {
        if (tween.Run is { } run)
            run.Delay = Math.Max(0, seconds);
        return tween;
    }

    /// <param name="isIndependentUpdate">
    /// True for real time: it also runs while the game is paused. A sequence with such a tween runs on real time as a
    /// whole.
    /// </param>
    public static T SetUpdate<T>(this T tween, bool isIndependentUpdate)
        where T : struct, ITween
    {
        if (tween.Run is { } run)
            run.Unscaled = isIndependentUpdate;
        return tween;
    }

    /// <summary>True if it shows only whole numbers on the way.</summary>
    public static T SetSnap<T>(this T tween, bool snaps = true)
        where T : struct, ITween
    {
        if (tween.Run is { } run)
            run.Snaps = snaps;
        return tween;
    }

    /// <summary>
    /// The tween is killed when that object or component is destroyed. Tweens of an object do so by themselves.
    /// </summary>
    public static T EndWith<T>(this T tween, object target)
        where T : struct, ITween
    {
        if (tween.Run is { } run)
            run.Owner = target;
        return tween;
    }

    /// <summary>Called when the delay is over, before the first value.</summary>
    public static T OnStart<T>(this T tween, Action call)
        where T : struct, ITween
    {
        if (tween.Run is { } run)
            run.Started += call;
        return tween;
    }

    /// <summary>Called after each new value.</summary>
    public static T OnUpdate<T>(this T tween, Action call)
        where T : struct, ITween
    {
        if (tween.Run is { } run)
            run.Updated += call;
        return tween;
    }

    /// <summary>Called at the end of every loop.</summary>
    public static T OnStep<T>(this T tween, Action call)
        where T : struct, ITween
    {
        if (tween.Run is { } run)
            run.Stepped += call;
        return tween;
    }

    /// <summary>Called at the end of the last loop.</summary>
    public static T OnComplete<T>(this T tween, Action call)
        where T : struct, ITween
    {
        if (tween.Run is { } run)
            run.Completed += call;
        return tween;
    }

    /// <summary>Called when it ends in any way, even after it has completed.</summary>
    public static T OnKill<T>(this T tween, Action call)
        where T : struct, ITween
    {
        if (tween.Run is { } run)
            run.Killed += call;
        return tween;
    }

    /// <summary>Ends it where it is.</summary>
    /// <param name="complete">True to jump to the end first, as <see cref="Complete"/> does.</param>
    public static void Kill<T>(this T tween, bool complete = false)
        where T : struct, ITween
    {
        if (complete)
            tween.Run?.Complete();
        else
            tween.Run?.Kill();
    }

    /// <summary>Jumps to the end. The callbacks run inside the call.</summary>
    public static void Complete<T>(this T tween)
        where T : struct, ITween => tween.Run?.Complete();

    public static T Pause<T>(this T tween)
        where T : struct, ITween
    {
        if (tween.Run is { } run)
            run.IsPaused = true;
        return tween;
    }

    public static void Resume<T>(this T tween)
        where T : struct, ITween
    {
        if (tween.Run is { } run)
            run.IsPaused = false;
    }

    /// <summary>Starts from the beginning, with the delay and the first start value.</summary>
    public static void Restart<T>(this T tween)
        where T : struct, ITween => tween.Run?.Restart();

    /// <summary>Lets the caller go on when the tween has completed or was killed.</summary>
    public static TweenAwaiter GetAwaiter<T>(this T tween)
        where T : struct, ITween => new(tween.Run);
}
