using System.Collections;

namespace Engine;

/// <summary>A cutscene as data: tracks with names, to which objects are bound. Belongs to one player, so clips may be changed.</summary>
public sealed class Timeline(double length = 0) : IEnumerable<Track>
{
    public List<Track> Tracks { get; } = [];

    /// <summary>Moments at which a skip stops, for example where a line of dialogue waits.</summary>
    public List<double> Stops { get; init; } = [];

    public void Add(Track t) => Tracks.Add(t);

    public double Length => Math.Max(length, Tracks.Count == 0 ? 0 : Tracks.Max(t => t.End));

    public IEnumerator<Track> GetEnumerator() => Tracks.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

public enum Wrap
{
    Stop,
    Hold,
    Loop,
}

/// <summary>Plays a timeline. It runs before the animators, without a window too, and on real time where asked.</summary>
public sealed class TimelinePlayer : Component
{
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
    Timeline? _timeline;
    public Wrap Wrap;
    public bool Unscaled,
        PlayOnEnable;

    /// <summary>0 freezes the picture, 10 skips; signals come in order and at their own moment at any speed.</summary>
    [Runtime]
    public float Speed = 1;
    public event Action? Started,
        Stopped,
        Ended;

    const double Soon = 1e-4;
    double _time,
        _length,
        _until = double.NaN;
    float _speedBefore;
    int _next,
        _plays,
        _born;
    (double at, Track track, int cue)[] _cues = [];
    bool _ended;
    static readonly PerGame<LiveList<TimelinePlayer>> Live = new(() => new());

    public bool IsPlaying { get; private set; }
    public bool IsPaused { get; private set; }
    public double Length => IsPlaying ? _length : Timeline?.Length ?? 0;
    public IReadOnlyList<Track> Outputs => Timeline?.Tracks ?? [];

    /// <summary>Setting it shows that moment at once; what lies between is not signalled.</summary>
    public double Time
    {
        get => _time;
        set
        {
            _time = Math.Clamp(value, 0, Length);
            _ended = false;
            if (IsPlaying)
            {
                FindNext();
                Show();
            }
        }
    }

    /// <summary>Goes on when paused, otherwise starts from the beginning; while it plays, nothing changes.</summary>
    public void Play()
    {
        if (IsPaused)
        {
            IsPaused = false;
            return;
        }
        if (IsPlaying && !_ended)
            return;
        if (Timeline == null || !IsActive)
            throw new InvalidOperationException($"{this} has no timeline, or is not active.");
        _length = Timeline.Length;
        if (_time >= _length)
            _time = 0;
        _ended = false;
        IsPlaying = true;
        _plays++;
        _born = Engine.Time.Frame;
        _until = double.NaN;
        _cues = [.. Timeline.Tracks.SelectMany(t => t.Cues.Select((at, i) => (at, t, i))).OrderBy(c => c.at)]; // stable: equal moments in track order
        FindNext();
        Show();
        Started?.Invoke();
    }

    public void Pause() => IsPaused = IsPlaying;

    public void Stop()
    {
        if (!IsPlaying)
            return;
        IsPlaying = IsPaused = false;
        _time = 0;
        Speed = 1;
        foreach (var t in Timeline!.Tracks)
            t.Release(this);
        Stopped?.Invoke();
    }

    /// <summary>Runs fast up to that moment, lands on it exactly and goes on at the former speed.</summary>
    public void RunTo(double time, float speed = 10)
    {
        if (!(time > _time))
            return;
        if (double.IsNaN(_until))
            _speedBefore = Speed;
        _until = time;
        Speed = speed;
    }

    /// <summary>Runs to the next stop of the timeline.</summary>
    public bool Skip(float speed = 10)
    {
        foreach (var s in Timeline!.Stops.Order())
            if (s > _time + Soon)
            {
                RunTo(s, speed);
                return true;
            }
        return false;
    }

    public bool IsSkipping => !double.IsNaN(_until);

    /// <summary>Binds an object to every track of that name, also while it plays; a name that no track has binds nothing.</summary>
    public int Bind(string track, object? target)
    {
        int n = 0;
        foreach (var t in Outputs)
            if (t.Name == track)
            {
                n++;
                if (IsPlaying)
                    t.Release(this);
                t.Target = target;
            }
        if (n > 0 && IsPlaying)
            Show();
        return n;
    }

    /// <summary>Ends when the timeline has stopped or holds its last frame.</summary>
    public async Task PlayAsync()
    {
        Play();
        int run = _plays;
        await Frames.Until(() => !IsPlaying || _ended || _plays != run || !this.Exists());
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

    internal static void UpdateAll(Game game) => Live.Value.Run(game, static c => ((TimelinePlayer)c).Advance());

    void FindNext()
    {
        _next = 0;
        while (_next < _cues.Length && _cues[_next].at < _time - Soon)
            _next++;
    }

    void Show()
    {
        foreach (var t in Timeline!.Tracks)
            t.Show(_time, this);
    }

    /// <summary>At the end of a held or stopping timeline, what reaches the end still counts as running.</summary>
    public bool Runs(double start, double end) =>
        _time >= start - 1e-6 && (_time < end - 1e-6 || end >= Length - 1e-6 && _time >= Length - 1e-6);

    void Advance()
    {
        if (!IsPlaying || IsPaused || _ended)
            return;
        double left =
            _born == Engine.Time.Frame ? 0
            : Unscaled ? Engine.Time.RealDelta
            : Engine.Time.Delta;
        int run = _plays;
        while (IsPlaying && !IsPaused && run == _plays)
        {
            double stop = Length;
            var what = 'e';
            if (_until <= stop)
            {
                stop = _until;
                what = 's';
            }
            if (_next < _cues.Length && _cues[_next].at <= stop)
            {
                stop = _cues[_next].at;
                what = 'c';
            }
            double due = Speed <= 0 ? double.PositiveInfinity : Math.Max(0, (stop - _time) / Speed);
            if (due > left + Soon)
            {
                if (Speed > 0)
                    _time += left * Speed;
                Show();
                return;
            }
            left -= due;
            _time = stop;
            if (what == 'c')
            {
                var (_, track, cue) = _cues[_next++];
                Show();
                track.Fire(cue, this);
            } // everything stands where it belongs when the signal is heard
            else if (what == 's')
            {
                _until = double.NaN;
                Speed = _speedBefore;
            }
            else if (Wrap == Wrap.Loop)
            {
                _time = 0;
                FindNext();
                if (Length <= 0)
                    return;
            }
            else
            {
                Show();
                _ended = true;
                Ended?.Invoke();
                if (_ended && run == _plays && Wrap == Wrap.Stop)
                    Stop();
                return;
            }
        }
    }
}

/// <summary>One output of a timeline. The name is what objects are bound to at run time.</summary>
public abstract class Track(string name, object? target)
{
    public string Name => name;
    public object? Target = target;
    public abstract double End { get; }
    protected internal virtual IEnumerable<double> Cues => [];

    protected internal virtual void Fire(int cue, TimelinePlayer player) { }

    protected internal virtual void Show(double time, TimelinePlayer player) { }

    protected internal virtual void Release(TimelinePlayer player) { }

    protected GameObject? Object =>
        Target switch
        {
            GameObject g => g.OrNull(),
            Component c => c.Exists() ? c.GameObject : null,
            Transform t => t.Exists() ? t.GameObject : null,
            _ => null,
        };

    protected T? Find<T>()
        where T : class => Target is T t ? t.OrNull() : Object?.Get<T>() ?? Object?.GetInChildren<T>(true);
}
