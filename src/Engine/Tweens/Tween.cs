namespace Engine;

/// <summary>
/// Moves a value to an end value over time: <c>Tween.To(lamp, l => l.Glow, (l, v) => l.Glow = v, 2, .5f)</c>. It starts
/// by itself, reads the start value when its delay is over, and ends with its object. This is only a handle: one that
/// is left over from an ended tween does no harm.
/// </summary>
public readonly struct Tween : ITween
{
    private readonly TweenRun? _run;
    private readonly int _life;

    internal Tween(TweenRun run)
    {
        _run = run;
        _life = run.Life;
    }

    TweenRun? ITween.Run => _run is { IsDead: false } run && run.Life == _life ? run : null;

    /// <summary>
    /// Changes a value of an object: an int, float, vector, rotation or colour. Write the functions without captured
    /// variables, and nothing is allocated.
    /// </summary>
    public static Tween To<TTarget, T>(
        TTarget target,
        Func<TTarget, T> get,
        Action<TTarget, T> set,
        T end,
        float seconds
    )
        where TTarget : class
    {
        var run = TweenPool<PropertyRun<TTarget, T>>.Take(seconds, target);
        (run.Get, run.Set, run.To) = (get, set, end);
        return new(run);
    }

    /// <summary>
    /// Changes a value that belongs to no object. <see cref="TweenSettings.EndWith"/> binds it to one.
    /// </summary>
    public static Tween To<T>(Func<T> get, Action<T> set, T end, float seconds) =>
        Start(get, set, default!, end, seconds);

    /// <summary>Calls back with every value on the way from one number to another.</summary>
    public static Tween Value(float from, float to, float seconds, Action<float> set) =>
        Start(null, set, from, to, seconds);

    /// <summary>Calls back with every whole number on the way from one to another.</summary>
    public static Tween Count(int from, int to, float seconds, Action<int> set) => Start(null, set, from, to, seconds);

    /// <summary>
    /// Ends all tweens that move something of that object. Those in sequences end with their sequence.
    /// </summary>
    public static void KillAll(object target, bool complete = false) => TweenRunner.Main.KillAll(target, complete);

    private static Tween Start<T>(Func<T>? get, Action<T> set, T from, T to, float seconds)
    {
        var run = TweenPool<CallbackRun<T>>.Take(seconds, null);
        (run.Get, run.Set, run.From, run.To) = (get, set, from, to);
        return new(run);
    }
}
