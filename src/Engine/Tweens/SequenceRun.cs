/*
 * Plays a list of tweens and calls, sorted by start, against one clock. Show turns its value into
 * seconds and compares them with _shown, the moment shown last: GoForward or GoBack then seeks the
 * parts and raises the calls that lie between. A call may kill the sequence, so the loops check
 * IsDead before they go on. Clear must come before the first part is added.
 */
namespace Engine;

/// <summary>Tweens and calls at their places in time. It can be moved to any moment, forward and back.</summary>
internal sealed class SequenceRun : TweenRun
{
    /// <summary>
    /// Below 0, so that a call at 0 still counts as not yet raised.
    /// </summary>
    private const double BeforeStart = -1;

    private readonly List<Part> _parts = [];
    private double _shown;

    /// <summary>Where the next appended part begins.</summary>
    public double AppendAt { get; private set; }

    /// <summary>Where the part that was appended last began.</summary>
    public double LastStart { get; private set; }

    protected override bool CanIncrease => false;

    /// <summary>
    /// Recycle empties the parts but leaves the clock and the append places of the last use, which
    /// are reset here. The ease is linear because value * Duration has to be real seconds.
    /// </summary>
    public void Clear()
    {
        _shown = BeforeStart;
        AppendAt = LastStart = 0;
        Ease = Ease.Linear;
    }

    public void Append(TweenRun run)
    {
        LastStart = AppendAt;
        Insert(LastStart, run);
    }

    public void Insert(double start, TweenRun run)
    {
        run.IsOwned = true;
        // One unscaled part makes the whole sequence unscaled, as there is only one clock.
        Unscaled |= run.Unscaled;
        Add(new(start, run, null));
        Reach(start + run.Span);
    }

    public void Insert(double start, Action call)
    {
        Add(new(start, null, call));
        Reach(start);
    }

    public void Wait(double seconds)
    {
        // The pause counts as the last part: after Wait(1) at 2, a Join starts at 2 and an Append
        // at 3.
        LastStart = AppendAt;
        Reach(AppendAt + seconds);
    }

    public override void ReturnToStart()
    {
        // Last part first, so that where two parts change the same value, the start of the earlier
        // one is what remains.
        for (var i = _parts.Count - 1; i >= 0; i--)
            _parts[i].Run?.ReturnToStart();
        _shown = BeforeStart;
        base.ReturnToStart();
    }

    public override void Recycle()
    {
        foreach (var part in _parts)
            part.Run?.Recycle();
        _parts.Clear();
        base.Recycle();
    }

    protected override void ReadStart() { }

    protected override void Show(float value)
    {
        var time = value * Duration;
        if (time < _shown)
            GoBack(time);
        else if (value > 0)
            GoForward(time);
    }

    protected override void EndLoop(float value)
    {
        Show(value);
        // A Yoyo goes back from where the parts stand. Otherwise they are reset, and their calls
        // can be raised again in the next loop.
        if (LoopType == LoopType.Yoyo || IsDead)
            return;

        for (var i = _parts.Count - 1; i >= 0; i--)
            _parts[i].Run?.ReturnToStart();
        _shown = BeforeStart;
    }

    /// <summary>After an even number of ways back and forth the parts stand at their start and stay there.</summary>
    protected override void CompleteParts()
    {
        if (_shown < Duration - Soon)
            KillParts();
        else
            foreach (var part in _parts)
                part.Run?.Complete();
    }

    protected override void KillParts()
    {
        foreach (var part in _parts)
            part.Run?.Kill();
    }

    private void Add(Part part)
    {
        var place = _parts.Count;
        // Stops behind parts with the same start, so calls at one moment keep the order in which
        // they were added.
        while (place > 0 && _parts[place - 1].Start > part.Start)
            place--;
        _parts.Insert(place, part);
    }

    private void Reach(double end)
    {
        AppendAt = Math.Max(AppendAt, end);
        Duration = Math.Max(AppendAt, Shortest);
    }

    /// <summary>When a call is due, everything stands where it belongs at that moment.</summary>
    private void GoForward(double time)
    {
        // MoveForward changes _shown, so the old moment is kept to tell which calls were already
        // raised.
        var before = _shown;
        for (var i = 0; i < _parts.Count && _parts[i].Start <= time + Soon; i++)
        {
            var (start, _, call) = _parts[i];
            if (call == null || start <= before)
                continue;

            if (start > _shown)
                MoveForward(start);
            Raise(call);
            if (IsDead)
                return;
        }
        // A call up to Soon after time may have moved _shown past it; Max keeps the clock from
        // stepping back.
        MoveForward(Math.Max(time, _shown));
    }

    private void MoveForward(double time)
    {
        _shown = time;
        for (var i = 0; i < _parts.Count && _parts[i].Start <= time + Soon && !IsDead; i++)
            if (_parts[i].Run is { HasCompleted: false } run)
                run.Seek(time - _parts[i].Start);
    }

    private void GoBack(double time)
    {
        var before = _shown;
        _shown = time;
        for (var i = _parts.Count - 1; i >= 0 && !IsDead; i--)
        {
            var (start, run, call) = _parts[i];
            // A call at the turning point itself is not raised again: going back from 3 to 1 takes
            // those at 1 up to just before 3.
            if (call != null && start >= time && start < before)
                Raise(call);
            if (run != null && start < before && start + run.Span > time)
                run.Seek(time - start);
        }
    }

    private readonly record struct Part(double Start, TweenRun? Run, Action? Call);
}
