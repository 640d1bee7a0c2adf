namespace Engine;

/// <summary>
/// Tweens one after another or together. What is added belongs to the sequence: it follows the sequence's clock and
/// ends with it.
/// </summary>
public readonly struct Sequence : ITween
{
    private readonly SequenceRun _run;
    private readonly int _life;

    /// <summary>Starts by itself in the next frame; an empty one then completes.</summary>
    public Sequence()
    {
        _run = TweenPool<SequenceRun>.Take(0, null);
        _run.Clear();
        _life = _run.Life;
    }

    TweenRun? ITween.Run => Live;

    private SequenceRun? Live => _run is { IsDead: false } run && run.Life == _life ? run : null;

    /// <summary>Adds a tween after all that was added so far.</summary>
    public Sequence Append<T>(T tween)
        where T : struct, ITween
    {
        if (tween.Run is { } added)
            Live?.Append(added);
        return this;
    }

    /// <summary>Adds a tween that starts together with the part that was appended last.</summary>
    public Sequence Join<T>(T tween)
        where T : struct, ITween => Insert((float)(Live?.LastStart ?? 0), tween);

    /// <param name="at">Seconds from the start of the sequence.</param>
    public Sequence Insert<T>(float at, T tween)
        where T : struct, ITween
    {
        if (tween.Run is { } added)
            Live?.Insert(at, added);
        return this;
    }

    public Sequence AppendInterval(float seconds)
    {
        Live?.Wait(seconds);
        return this;
    }

    public Sequence AppendCallback(Action call)
    {
        if (Live is { } run)
            run.Insert(run.AppendAt, call);
        return this;
    }

    /// <param name="at">Seconds from the start of the sequence.</param>
    public Sequence InsertCallback(float at, Action call)
    {
        Live?.Insert(at, call);
        return this;
    }
}
