namespace Engine;

/// <summary>
/// A tween at work. Its place in time is absolute, so a sequence can move it there and back. Runs are kept and used
/// again; handles know the life that they belong to.
/// </summary>
internal abstract class TweenRun
{
    /// <summary>Seconds of the shortest possible loop.</summary>
    public const float Shortest = .0001f;

    /// <summary>What ends within this time counts as ended, so that 50 frames of 0.02 s make a second.</summary>
    protected const double Soon = 1e-5;

    private double _position;
    private int _loop;
    private bool _hasBegun;
    private bool _isTold;

    /// <summary>The number of its present life. It grows each time the run goes back to its pool.</summary>
    public int Life { get; private set; }

    public Stack<TweenRun>? Pool { get; set; }
    public bool IsDead { get; private set; }
    public bool IsPaused { get; set; }
    public bool HasCompleted { get; private set; }

    /// <summary>True if a sequence moves it.</summary>
    public bool IsOwned { get; set; }

    public int BornFrame { get; set; }

    /// <summary>Seconds of one loop.</summary>
    public double Duration { get; set; }

    public float Delay { get; set; }

    /// <summary>The number of loops; -1 goes on for ever.</summary>
    public int Loops { get; set; }

    public LoopType LoopType { get; set; }
    public Ease Ease { get; set; }

    /// <summary>A function that takes the place of <see cref="Ease"/>.</summary>
    public Func<float, float>? CustomEase { get; set; }

    public bool Unscaled { get; set; }
    public bool Snaps { get; set; }

    /// <summary>The object that it moves. The tween ends with it.</summary>
    public object? Target { get; set; }

    /// <summary>Another object with which it ends.</summary>
    public object? Owner { get; set; }

    public Action? Started { get; set; }
    public Action? Updated { get; set; }
    public Action? Stepped { get; set; }
    public Action? Completed { get; set; }
    public Action? Killed { get; set; }

    /// <summary>
    /// Seconds of the delay and all loops. An endless tween counts as one loop, as that is what a sequence waits for.
    /// </summary>
    public double Span => Delay + Duration * LoopCount;

    protected virtual bool CanIncrease => true;

    private int LoopCount => Math.Max(1, Loops);
    private int LastLoop => Loops < 0 ? _loop : LoopCount - 1;
    private bool IsTargetGone => IsGone(Target) || IsGone(Owner);

    public void Begin(float seconds, object? target)
    {
        Duration = Math.Max(seconds, Shortest);
        Target = target;
        Owner = null;
        Loops = 1;
        Ease = Ease.Unset;
        IsDead = IsPaused = IsOwned = HasCompleted = false;
        Unscaled = Snaps = false;
        _position = Delay = _loop = 0;
        _hasBegun = _isTold = false;
    }

    public void Advance(double seconds)
    {
        if (!IsPaused)
            Seek(_position + seconds);
        if (HasCompleted)
            Kill();
    }

    /// <summary>Moves to that time, counted from the start of the delay.</summary>
    public void Seek(double position)
    {
        if (IsDead)
            return;
        if (IsTargetGone)
        {
            Kill();
            return;
        }
        _position = position;
        var time = position - Delay;
        if (time < 0)
        {
            if (_isTold)
                ReturnToStart();
            return;
        }
        if (Start() && PassLoops(time))
            ShowAt(time);
    }

    /// <summary>Jumps to the end; all callbacks run inside the call.</summary>
    public void Complete()
    {
        if (IsDead)
            return;
        if (IsTargetGone)
        {
            Kill();
            return;
        }
        if (!HasCompleted && Start())
        {
            _loop = LastLoop;
            Show(ValueAt(1));
            Raise(Updated);
            Finish();
        }
        Kill();
    }

    public void Kill()
    {
        if (IsDead)
            return;

        IsDead = true;
        KillParts();
        Raise(Killed);
    }

    public void Restart()
    {
        ReturnToStart();
        _position = 0;
        IsPaused = false;
    }

    /// <summary>Goes back to the values before the first loop, without any callback.</summary>
    public virtual void ReturnToStart()
    {
        _loop = 0;
        HasCompleted = _isTold = false;
        if (_hasBegun && !IsDead)
            Show(ValueAt(0));
    }

    /// <summary>Forgets everything and goes back to where it came from.</summary>
    public virtual void Recycle()
    {
        Life++;
        Target = Owner = null;
        CustomEase = null;
        Started = Updated = Stepped = Completed = Killed = null;
        Pool?.Push(this);
    }

    /// <summary>Reads the start value. Called once, when the delay is over.</summary>
    protected abstract void ReadStart();

    /// <param name="value">
    /// 0 at the start, 1 at the end; beyond for eases that swing and for loops that go on from the last one.
    /// </param>
    protected abstract void Show(float value);

    /// <summary>Called when another loop follows.</summary>
    protected virtual void EndLoop(float value) { }

    protected virtual void CompleteParts() { }

    protected virtual void KillParts() { }

    /// <summary>An error in a callback is reported and does not stop the tween.</summary>
    protected void Raise(Action? callback)
    {
        try
        {
            callback?.Invoke();
        }
        catch (Exception error)
        {
            Game.Current.Report(error, Target ?? "tween");
        }
    }

    private static bool IsGone(object? thing) => thing != null && !thing.Exists();

    /// <returns>False when the callback ended the tween.</returns>
    private bool Start()
    {
        if (!_hasBegun)
            ReadStart();
        _hasBegun = true;
        if (!_isTold)
        {
            _isTold = true;
            Raise(Started);
        }
        return !IsDead;
    }

    private bool PassLoops(double time)
    {
        var loop = IsOver(time) ? LoopCount - 1 : (int)Math.Min(time / Duration, int.MaxValue);
        while (_loop < loop)
        {
            EndLoop(ValueAt(1));
            _loop++;
            Raise(Stepped);
            if (IsDead)
                return false;
        }
        _loop = loop;
        return true;
    }

    private void ShowAt(double time)
    {
        var isOver = IsOver(time);
        Show(ValueAt(isOver ? 1 : (float)(time / Duration - _loop)));
        Raise(Updated);
        if (IsDead)
            return;

        if (!isOver)
            HasCompleted = false;
        else if (!HasCompleted)
            Finish();
    }

    private void Finish()
    {
        HasCompleted = true;
        Raise(Stepped);
        if (!IsOwned)
            CompleteParts();
        Raise(Completed);
    }

    private bool IsOver(double time) => Loops >= 0 && time >= Duration * LoopCount - Soon;

    private float ValueAt(float part)
    {
        var value = CustomEase != null ? CustomEase(part) : Easing.Apply(part, Ease);
        return LoopType switch
        {
            LoopType.Yoyo when _loop % 2 == 1 => 1 - value,
            LoopType.Incremental when CanIncrease => value + _loop,
            _ => value,
        };
    }
}
