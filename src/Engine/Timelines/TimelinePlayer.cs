namespace Engine;

/// <summary>
/// Plays a timeline. It runs before the animators, without a window too, and on real time where asked.
/// </summary>
public sealed class TimelinePlayer : Component
{
    private const double Soon = 1e-4;
    private static readonly PerGame<LiveList<TimelinePlayer>> Live = new(() => new());

    private Timeline? _timeline;
    private Cue[] _cues = [];
    private double _time;
    private double _length;
    private double? _skipTo;
    private float _speedBeforeSkip;
    private int _nextCue;
    private int _run;
    private int _bornFrame;
    private bool _hasEnded;

    public event Action? Started;

    /// <summary>Raised when it has let go of everything: at its end, or because it was stopped.</summary>
    public event Action? Stopped;

    /// <summary>
    /// Raised when it has reached its end. With <see cref="Wrap.Hold"/> it goes on showing its last picture.
    /// </summary>
    public event Action? Ended;

    private enum Moment
    {
        End,
        SkipEnd,
        Cue,
    }

    /// <summary>Another timeline stops the one that plays.</summary>
    [Authored]
    public Timeline? Timeline
    {
        get => _timeline;
        set
        {
            Stop();
            _timeline = value;
        }
    }

    public Wrap Wrap { get; set; }

    /// <summary>True if it runs on real time, also while the game is paused.</summary>
    public bool Unscaled { get; set; }

    public bool PlayOnEnable { get; set; }

    /// <summary>
    /// 0 freezes the picture, 10 runs fast; signals come in order and at their own moment at any speed. Stopping sets
    /// it back to 1.
    /// </summary>
    [Runtime]
    public float Speed { get; set; } = 1;

    public bool IsPlaying { get; private set; }
    public bool IsPaused { get; private set; }
    public bool IsSkipping => _skipTo != null;
    public double Length => IsPlaying ? _length : Timeline?.Length ?? 0;
    public IReadOnlyList<Track> Outputs => Timeline?.Tracks ?? [];

    /// <summary>The present time. Setting it shows that moment at once; signals on the way are left out.</summary>
    [Runtime]
    public double Time
    {
        get => _time;
        set
        {
            _time = Math.Clamp(value, 0, Length);
            _hasEnded = false;
            if (!IsPlaying)
                return;

            FindNextCue();
            Show();
        }
    }

    internal static void UpdateAll(Game game) =>
        Live.Value.Run(game, static component => ((TimelinePlayer)component).Advance());

    /// <summary>Goes on when paused, otherwise starts from the beginning; while it plays, nothing changes.</summary>
    public void Play()
    {
        if (IsPaused)
        {
            IsPaused = false;
            return;
        }
        if (IsPlaying && !_hasEnded)
            return;

        if (Timeline == null || !IsActive)
            throw new InvalidOperationException($"{this} has no timeline, or is not active.");

        _length = Timeline.Length;
        if (_time >= _length)
            _time = 0;
        _cues = CollectCues(Timeline);
        _run++;
        _bornFrame = Engine.Time.Frame;
        _skipTo = null;
        _hasEnded = false;
        IsPlaying = true;
        FindNextCue();
        Show();
        Started?.Invoke();
    }

    public void Pause() => IsPaused = IsPlaying;

    /// <summary>Lets go of everything; the next start is from the beginning.</summary>
    public void Stop()
    {
        if (!IsPlaying)
            return;

        IsPlaying = IsPaused = false;
        _time = 0;
        _skipTo = null;
        Speed = 1;
        foreach (var track in Timeline!.Tracks)
            track.Release(this);
        Stopped?.Invoke();
    }

    /// <summary>Runs fast up to that moment, lands on it exactly and goes on at the former speed.</summary>
    public void RunTo(double time, float speed = 10)
    {
        if (time <= _time)
            return;

        if (!IsSkipping)
            _speedBeforeSkip = Speed;
        _skipTo = time;
        Speed = speed;
    }

    /// <summary>Runs to the next stop of the timeline.</summary>
    /// <returns>False when no stop lies ahead.</returns>
    public bool Skip(float speed = 10)
    {
        double? next = null;
        foreach (var stop in Timeline?.Stops ?? [])
            if (stop > _time + Soon && !(stop > next))
                next = stop;
        if (next is not { } time)
            return false;

        RunTo(time, speed);
        return true;
    }

    /// <summary>Binds an object to every track of that name, also while it plays.</summary>
    /// <returns>The number of tracks; a name that no track has binds nothing.</returns>
    public int Bind(string track, object? target)
    {
        var bound = 0;
        foreach (var output in Outputs)
        {
            if (output.Name != track)
                continue;

            bound++;
            if (IsPlaying)
                output.Release(this);
            output.Target = target;
        }
        if (bound > 0 && IsPlaying)
            Show();
        return bound;
    }

    /// <summary>Ends when the timeline has stopped or holds its last picture.</summary>
    public async Task PlayAsync()
    {
        Play();
        var run = _run;
        await Frames.Until(() => !IsPlaying || _hasEnded || _run != run || !this.Exists());
    }

    /// <summary>At the end of a held or stopping timeline, what reaches the end still counts as running.</summary>
    public bool Runs(double start, double end)
    {
        const double tolerance = 1e-6;
        if (_time < start - tolerance)
            return false;

        return _time < end - tolerance || end >= Length - tolerance && _time >= Length - tolerance;
    }

    protected override void OnEnable()
    {
        Live.Value.Add(this);
        if (PlayOnEnable)
            Play();
    }

    protected override void OnDisable()
    {
        Live.Value.Remove(this);
        Stop();
    }

    /// <summary>Equal moments stay in the order of the tracks.</summary>
    private static Cue[] CollectCues(Timeline timeline) =>
        [
            .. timeline
                .Tracks.SelectMany(track => track.Cues.Select((at, index) => new Cue(at, track, index)))
                .OrderBy(cue => cue.At),
        ];

    private void FindNextCue()
    {
        _nextCue = 0;
        while (_nextCue < _cues.Length && _cues[_nextCue].At < _time - Soon)
            _nextCue++;
    }

    private void Show()
    {
        foreach (var track in Timeline!.Tracks)
            track.Show(_time, this);
    }

    private void Advance()
    {
        if (!IsPlaying || IsPaused || _hasEnded)
            return;

        var run = _run;
        var left = SecondsOfFrame();
        while (IsPlaying && !IsPaused && !_hasEnded && run == _run)
        {
            var moment = FindNext(out var next);
            var due = Speed <= 0 ? double.PositiveInfinity : Math.Max(0, (next - _time) / Speed);
            if (due > left + Soon)
            {
                _time += left * Math.Max(0, Speed);
                Show();
                return;
            }
            left -= due;
            _time = next;
            if (!Reach(moment))
                return;
        }
    }

    private double SecondsOfFrame()
    {
        // A timeline that began in this frame shows its beginning in it.
        if (_bornFrame == Engine.Time.Frame)
            return 0;

        return Unscaled ? Engine.Time.RealDelta : Engine.Time.Delta;
    }

    private Moment FindNext(out double time)
    {
        time = _length;
        var moment = Moment.End;
        if (_skipTo <= time)
        {
            time = _skipTo.Value;
            moment = Moment.SkipEnd;
        }
        if (_nextCue < _cues.Length && _cues[_nextCue].At <= time)
        {
            time = _cues[_nextCue].At;
            moment = Moment.Cue;
        }
        return moment;
    }

    /// <returns>False when the frame is over.</returns>
    private bool Reach(Moment moment)
    {
        switch (moment)
        {
            case Moment.Cue:
                var cue = _cues[_nextCue++];
                Show(); // everything stands where it belongs when the signal is heard
                cue.Track.Fire(cue.Index, this);
                return true;
            case Moment.SkipEnd:
                _skipTo = null;
                Speed = _speedBeforeSkip;
                return true;
            default:
                return ReachEnd();
        }
    }

    private bool ReachEnd()
    {
        if (Wrap == Wrap.Loop)
        {
            _time = 0;
            FindNextCue();
            return _length > 0;
        }
        var run = _run;
        Show();
        _hasEnded = true;
        Ended?.Invoke();
        if (_hasEnded && run == _run && Wrap == Wrap.Stop)
            Stop();
        return false;
    }
}
