using System.Collections.Concurrent;

namespace Engine;

/// <summary>One running game: everything that would otherwise be static lives here, so a test makes a new one and starts clean.</summary>
public sealed class Game : IDisposable
{
    [ThreadStatic]
    static Game? _current;
    public static Game Current =>
        _current
        ?? throw new InvalidOperationException("No game runs on this thread (game code runs on the main thread only).");
    public static bool Running => _current != null;

    readonly Game? _outer = _current;
    readonly SynchronizationContext? _outerContext = SynchronizationContext.Current;
    internal object?[] Slots = new object?[64];
    public readonly Clock Clock = new();
    public readonly Physics Physics = new();
    public readonly Routines Routines = new();
    public readonly SceneList Scenes = new();
    public readonly AudioMixer Audio = new();
    internal readonly FrameContext Context = new();
    readonly CallList _frame = new(),
        _late = new(),
        _step = new();
    List<Component> _starts = [],
        _startsNow = [];
    readonly List<object> _doomed = [];
    readonly Stack<Batch> _batches = new();
    public readonly List<(Exception error, object? source)> Errors = [];
    public Action? Render;
    float _physicsDebt;

    /// <summary>At the head of each frame, before physics and components: devices hand over what has happened since.</summary>
    public event Action? FrameStarted;
    public event Action<bool>? Paused;
    public event Action? Quitting;

    /// <summary>The last thing a game does: services close their files here.</summary>
    public event Action? Ended;

    public Game()
    {
        _current = this;
        SynchronizationContext.SetSynchronizationContext(Context);
    }

    public void Dispose()
    {
        Scenes.UnloadAll();
        Sweep();
        Tell(Ended);
        SynchronizationContext.SetSynchronizationContext(_outerContext);
        _current = _outer;
    }

    /// <summary>One frame of the given real length. Works without a window.</summary>
    public void Step(float seconds = 1 / 60f)
    {
        Clock.Advance(seconds);
        Tell(FrameStarted);
        for (_physicsDebt += Clock.Delta; _physicsDebt >= Clock.FixedDelta * 0.9999f; _physicsDebt -= Clock.FixedDelta)
        {
            Starts();
            _step.Run(this, Component.Phase.Step, static c => ref c.StepSlot);
            Physics.Step(Clock.FixedDelta);
            Routines.Resume(WaitKind.PhysicsStep);
        }
        Starts();
        _frame.Run(this, Component.Phase.Frame, static c => ref c.FrameSlot);
        Routines.Resume(WaitKind.Frame);
        Clock.Fire();
        Context.Pump();
        TimelinePlayer.UpdateAll(this);
        Animator.UpdateAll(this);
        Starts();
        _late.Run(this, Component.Phase.Late, static c => ref c.LateSlot);
        Audio.Update(Clock.RealDelta);
        Render?.Invoke();
        Routines.Resume(WaitKind.EndOfFrame);
        Sweep();
    }

    /// <summary>Runs frames until the condition holds; false when it never did.</summary>
    public bool RunUntil(Func<bool> done, float limit = 60, float step = 1 / 60f)
    {
        for (float t = 0; t < limit; t += step)
        {
            if (done())
                return true;
            Step(step);
        }
        return done();
    }

    public void RunFor(float seconds, float step = 1 / 60f)
    {
        for (float t = 0; t < seconds - step / 2; t += step)
            Step(step);
    }

    // ---- component calls
    internal void Guard(Component c, Action<Component> call)
    {
        try
        {
            call(c);
        }
        catch (Exception e)
        {
            Report(e, c);
        }
    }

    public void Report(Exception e, object? source)
    {
        if (e is OperationCanceledException)
            return;
        Errors.Add((e, source));
        if (LogErrors)
            Console.Error.WriteLine($"[{source}] {e}");
    }

    public bool LogErrors = true;

    internal void Schedule(Component c)
    {
        var h = c.Kind.Hooks;
        if ((h & Hooks.Frame) != 0)
            _frame.Add(c, ref c.FrameSlot);
        if ((h & Hooks.Late) != 0)
            _late.Add(c, ref c.LateSlot);
        if ((h & Hooks.Step) != 0)
            _step.Add(c, ref c.StepSlot);
        if ((h & Hooks.Start) != 0 && (c.Life & (Life.Started | Life.StartQueued)) == 0)
        {
            c.Life |= Life.StartQueued;
            _starts.Add(c);
        }
    }

    internal void Unschedule(Component c)
    {
        if (c.FrameSlot >= 0)
            _frame.Remove(c, ref c.FrameSlot);
        if (c.LateSlot >= 0)
            _late.Remove(c, ref c.LateSlot);
        if (c.StepSlot >= 0)
            _step.Remove(c, ref c.StepSlot);
    }

    /// <summary>Runs at the head of every phase, so no component is called per frame, step or late before its start.</summary>
    void Starts()
    {
        while (_starts.Count > 0)
        {
            (_starts, _startsNow) = (_startsNow, _starts);
            foreach (var c in _startsNow)
            {
                c.Life &= ~Life.StartQueued;
                if ((c.Life & Life.Enabled) == 0 || (c.Life & (Life.Started | Life.Dead)) != 0)
                    continue; // disabled meanwhile: queued again when enabled
                c.Life |= Life.Started;
                Guard(c, Component.Start);
            }
            _startsNow.Clear();
        }
    }

    internal Batch Rent() => _batches.Count > 0 ? _batches.Pop() : new Batch();

    internal void Return(Batch b)
    {
        b.Clear();
        _batches.Push(b);
    }

    // ---- destruction: absent at once for Exists(), hooks at the end of the frame
    internal void Destroy(GameObject g)
    {
        if (g.Doomed)
            return;
        g.Doom();
        if (g.Scene == null && g.Parent == null)
            return;
        _doomed.Add(g);
    }

    internal void Destroy(Component c)
    {
        if ((c.Life & Life.Doomed) != 0)
            return;
        c.Life |= Life.Doomed;
        _doomed.Add(c);
    }

    internal void Sweep()
    {
        for (int i = 0; i < _doomed.Count; i++)
            if (_doomed[i] is GameObject g)
            {
                if (!g.Dead)
                    g.Kill();
            }
            else if (_doomed[i] is Component c && (c.Life & Life.Dead) == 0)
            {
                c.Owner!.KillPart(c);
                c.Owner.Parts.Remove(c);
            }
        _doomed.Clear();
    }

    public void Pause(bool paused)
    {
        Tell(Hooks.Pause, c => c.Pause(paused));
        Tell(Paused == null ? null : () => Paused(paused));
    }

    public void Focus(bool focused) => Tell(Hooks.Focus, c => c.Focus(focused));

    public void Quit()
    {
        Tell(Hooks.Quit, c => c.Quit());
        Tell(Quitting);
    }

    void Tell(Action? services)
    {
        try
        {
            services?.Invoke();
        }
        catch (Exception e)
        {
            Report(e, "service");
        }
    }

    void Tell(Hooks h, Action<Component> call)
    {
        foreach (
            var c in Scenes
                .AllComponents()
                .Where(c => (c.Kind.Hooks & h) != 0 && (c.Life & Life.Created) != 0)
                .ToArray()
        )
            Guard(c, call);
    }
}

internal delegate ref int Slot(Component c);

/// <summary>The components one phase calls, in order number, then in the order they were enabled. Safe against changes while it runs.</summary>
internal sealed class CallList
{
    sealed class Group
    {
        public Component?[] Items = new Component?[16];
        public int Count,
            Holes,
            Limit;
    }

    readonly SortedList<int, Group> _groups = [];

    public void Add(Component c, ref int slot)
    {
        if (!_groups.TryGetValue(c.Kind.Order, out var g))
            _groups.Add(c.Kind.Order, g = new());
        if (g.Count == g.Items.Length)
            Array.Resize(ref g.Items, g.Count * 2);
        g.Items[slot = g.Count++] = c;
    }

    public void Remove(Component c, ref int slot)
    {
        var g = _groups[c.Kind.Order];
        g.Items[slot] = null;
        slot = -1;
        g.Holes++;
    }

    public void Run(Game game, Component.Phase phase, Slot slot)
    {
        foreach (var g in _groups.Values)
        {
            if (g.Holes > 32 && g.Holes > g.Count / 4)
                Compact(g, slot);
            g.Limit = g.Count;
        }
        for (int k = 0; k < _groups.Count; k++)
        {
            var g = _groups.Values[k];
            int i = 0;
            while (i < g.Limit)
                try
                {
                    Component.CallAll(phase, g.Items, ref i, g.Limit);
                }
                catch (Exception e)
                {
                    game.Report(e, g.Items[i]);
                    i++;
                }
        }
        foreach (var g in _groups.Values)
            g.Limit = 0;
    }

    static void Compact(Group g, Slot slot)
    {
        int n = 0;
        for (int i = 0; i < g.Count; i++)
            if (g.Items[i] is { } c)
            {
                g.Items[n] = c;
                slot(c) = n++;
            }
        Array.Clear(g.Items, n, g.Count - n);
        g.Count = n;
        g.Holes = 0;
    }
}

/// <summary>Scaled and real time. Also a standard TimeProvider, so Task.Delay(span, clock) follows the simulated time in tests.</summary>
public sealed class Clock : TimeProvider
{
    public double Now,
        RealNow;
    public float Delta,
        RealDelta,
        Scale = 1,
        FixedDelta = 0.02f;
    public int Frame;
    public DateTimeOffset Utc = DateTimeOffset.UnixEpoch;
    readonly List<Timer> _timers = [];

    internal void Advance(float s)
    {
        Frame++;
        RealDelta = s;
        Delta = s * Scale;
        RealNow += s;
        Now += Delta;
    }

    public override DateTimeOffset GetUtcNow() => Utc + TimeSpan.FromSeconds(RealNow);

    public override long GetTimestamp() => (long)(RealNow * TimestampFrequency);

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan due, TimeSpan period)
    {
        var t = new Timer(this, callback, state);
        t.Change(due, period);
        return t;
    }

    internal void Fire()
    {
        Timer[] due;
        lock (_timers)
            due = _timers.Count == 0 ? [] : _timers.Where(t => t.At <= RealNow + 1e-6).OrderBy(t => t.At).ToArray();
        foreach (var t in due)
        {
            if (t.Period > 0)
                t.At += t.Period;
            else
                lock (_timers)
                    _timers.Remove(t);
            t.Call(t.State);
        }
    }

    sealed class Timer(Clock clock, TimerCallback call, object? state) : ITimer
    {
        public TimerCallback Call = call;
        public object? State = state;
        public double At,
            Period;

        public bool Change(TimeSpan due, TimeSpan period)
        {
            lock (clock._timers)
            {
                clock._timers.Remove(this);
                At = clock.RealNow + due.TotalSeconds;
                Period = period > TimeSpan.Zero ? period.TotalSeconds : 0;
                if (due >= TimeSpan.Zero)
                    clock._timers.Add(this);
            }
            return true;
        }

        public void Dispose()
        {
            lock (clock._timers)
                clock._timers.Remove(this);
        }

        public ValueTask DisposeAsync()
        {
            Dispose();
            return default;
        }
    }
}

public static class Time
{
    public static float Delta => Game.Current.Clock.Delta;
    public static float RealDelta => Game.Current.Clock.RealDelta;
    public static float FixedDelta => Game.Current.Clock.FixedDelta;
    public static double Now => Game.Current.Clock.Now;
    public static double RealNow => Game.Current.Clock.RealNow;
    public static int Frame => Game.Current.Clock.Frame;
    public static float Scale
    {
        get => Game.Current.Clock.Scale;
        set => Game.Current.Clock.Scale = value;
    }
}

/// <summary>A static value that belongs to the running game: write "static readonly PerGame&lt;T&gt;" instead of a static field.</summary>
public sealed class PerGame<T>(Func<T>? first = null)
{
    readonly int _slot = PerGame.Take();

    sealed class Box
    {
        public T Value = default!;
    }

    Box Find()
    {
        var game = Game.Current;
        var slots = game.Slots;
        if (_slot < slots.Length && slots[_slot] is Box b)
            return b;
        if (_slot >= slots.Length)
            Array.Resize(ref game.Slots, _slot * 2);
        b = new Box();
        game.Slots[_slot] = b;
        if (first != null)
            b.Value = first();
        return b;
    }

    public T Value
    {
        get => Find().Value;
        set => Find().Value = value;
    }
    public ref T Ref => ref Find().Value;
}

static class PerGame
{
    static int _next;

    public static int Take() => Interlocked.Increment(ref _next);
}

/// <summary>Tasks resume here, on the main thread, once a frame. What is posted while it runs waits for the next frame.</summary>
internal sealed class FrameContext : SynchronizationContext
{
    readonly ConcurrentQueue<(SendOrPostCallback, object?)> _queue = new();

    public override void Post(SendOrPostCallback d, object? state) => _queue.Enqueue((d, state));

    public override void Send(SendOrPostCallback d, object? state)
    {
        if (Current == this)
            d(state);
        else
        {
            using var done = new ManualResetEventSlim();
            Post(
                _ =>
                {
                    d(state);
                    done.Set();
                },
                null
            );
            done.Wait();
        }
    }

    public override SynchronizationContext CreateCopy() => this;

    public void Pump()
    {
        for (int n = _queue.Count; n > 0 && _queue.TryDequeue(out var c); n--)
            try
            {
                c.Item1(c.Item2);
            }
            catch (Exception e)
            {
                Game.Current.Report(e, "async");
            }
    }
}
