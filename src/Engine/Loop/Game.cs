using System.Diagnostics;
using System.Reflection;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// One running game. Everything that would otherwise be static lives here, so a test makes a new one and starts clean.
/// </summary>
public sealed class Game : IDisposable
{
    /// <summary>After a long stop the world goes on slower for a moment instead of hanging in physics.</summary>
    private const int MostStepsPerFrame = 50;

    private const int MostErrorsOfAKind = 100;

    [ThreadStatic]
    private static Game? _current;

    public readonly Clock Clock = new();
    public readonly Physics Physics = new();
    public readonly Navigation Navigation = new();
    public readonly Routines Routines = new();
    public readonly SceneList Scenes = new();
    public readonly Loader Loader = new();
    public readonly AudioMixer Audio = new();

    /// <summary>Errors that did not stop the game. Tests assert that there were none.</summary>
    public readonly List<(Exception error, object? source)> Errors = [];

    /// <summary>
    /// Raised at the beginning of each frame, before physics and components. Devices then report what has happened
    /// since.
    /// </summary>
    public event Action? FrameStarted;

    public event Action<bool>? Paused;
    public event Action? Quitting;

    /// <summary>
    /// Raised when the machine is short of memory. Code that keeps things only for speed should let go of them.
    /// </summary>
    public event Action? MemoryIsLow;

    /// <summary>The last thing that a game raises. Services close their files here.</summary>
    public event Action? Ended;

    /// <summary>Draws the picture; missing in tests.</summary>
    public Action? Render;

    /// <summary>Whether the log is also written to the console.</summary>
    public bool LogErrors = true;

    /// <summary>
    /// Whether work that can wait is spread over frames, by the time it takes. Without this a game takes the same
    /// course on every machine, however busy it is.
    /// </summary>
    public bool KeepsFrameRate = true;

    internal readonly FrameContext Context = new();
    internal readonly FrameWaits Waits = new();
    internal readonly Destruction Destruction = new();
    internal readonly FrameCalls Calls = new();
    internal readonly NetworkClock NetworkClock = new();
    internal object?[] Slots = new object?[64];

    private readonly Game? _outerGame = _current;
    private readonly SynchronizationContext? _outerContext = SynchronizationContext.Current;
    private readonly Stack<ComponentBatch> _batches = new();
    private readonly Dictionary<(Type? Source, Type Error, MethodBase? Place), int> _errorCounts = [];
    private float _timeForSteps;

    public Game()
    {
        _current = this;
        SynchronizationContext.SetSynchronizationContext(Context);
        Log = new GameLog(this);
    }

    /// <summary>The game that runs on this thread. Game code runs on the main thread only.</summary>
    public static Game Current =>
        _current
        ?? throw new InvalidOperationException("No game runs on this thread: post the call to the main thread.");

    public static bool Running => _current != null;

    public GameLog Log { get; }

    /// <summary>The source of <see cref="Dice"/>. With a seed the game takes the same course again.</summary>
    public Random Random { get; set; } = new();

    /// <summary>
    /// Runs all start hooks around the load of the first scene. Tests that need less load a scene directly.
    /// </summary>
    public void Start(string firstScene)
    {
        var hooks = Registry.All.CreateStartHooks();
        foreach (var hook in hooks)
            Tell(hook.BeforeFirstScene);
        Scenes.Load(firstScene);
        foreach (var hook in hooks)
            Tell(hook.AfterFirstScene);
    }

    /// <summary>One frame of the given real length. Works without a window.</summary>
    public void Step(float seconds = 1 / 60f)
    {
        Clock.Advance(seconds);
        Tell(FrameStarted);
        NetworkClock.Advance(this);
        Do(static game => game.RunPhysicsSteps());

        Do(static _ => TweenRunner.Main.Advance());
        Calls.Run(this, Component.Phase.Frame);
        Do(static game => game.Navigation.Update(game.Clock.Delta));
        Routines.Resume(WaitKind.Frame);
        Waits.Resume(Clock);
        Clock.FireTimers();
        Context.Pump();
        Do(static game => game.Loader.Update(game.Clock));

        Do(TimelinePlayer.UpdateAll);
        Do(Animator.UpdateAll);
        Calls.Run(this, Component.Phase.Late);

        Do(static game => game.Audio.Update(game.Clock.RealDelta));
        Render?.Invoke();
        Routines.Resume(WaitKind.EndOfFrame);
        Do(static game => game.Destruction.Sweep());
    }

    public void RunFor(float seconds, float step = 1 / 60f)
    {
        for (float time = 0; time < seconds - step / 2; time += step)
            Step(step);
    }

    /// <summary>Runs frames until the condition holds; false when it did not within the limit of seconds.</summary>
    public bool RunUntil(Func<bool> done, float limit = 60, float step = 1 / 60f)
    {
        for (float time = 0; time < limit; time += step)
        {
            if (done())
                return true;
            Step(step);
        }
        return done();
    }

    /// <summary>Makes a call on the main thread, in the coming frame. Any thread may ask for it.</summary>
    public void Post(Action call) => Context.Post(static call => ((Action)call!)(), call);

    /// <summary>Lets a task come to its end when no more frames run, as while the game quits.</summary>
    /// <returns>
    /// False if other code kept the task waiting for longer than the given real seconds. Its own work may take its
    /// time.
    /// </returns>
    public bool Finish(Task task, float seconds)
    {
        var waiting = new Stopwatch();
        while (!task.IsCompleted && waiting.Elapsed.TotalSeconds < seconds)
        {
            Context.Pump();
            waiting.Start();
            Thread.Sleep(1);
            waiting.Stop();
        }
        return task.IsCompleted;
    }

    /// <summary>
    /// Tells all listeners of something. If one fails, the others are still told, and the sender goes on.
    /// </summary>
    public void Tell<T>(T? listeners, Action<T> call)
        where T : Delegate
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            try
            {
                call(listener);
            }
            catch (Exception error)
            {
                Report(error, listener.Target);
            }
    }

    /// <summary>
    /// Keeps and logs an error that must not stop the frame. An error that comes in every frame is no longer logged
    /// after a while, so that new ones are still seen. Cancellation is no error.
    /// </summary>
    public void Report(Exception error, object? source)
    {
        if (error is OperationCanceledException)
            return;
        var kind = (source?.GetType(), error.GetType(), error.TargetSite);
        int count = ++CollectionsMarshal.GetValueRefOrAddDefault(_errorCounts, kind, out _);
        if (count > MostErrorsOfAKind)
            return;
        Errors.Add((error, source));
        Log.Exception(error, source);
        if (count == MostErrorsOfAKind)
            Log.Error("There were too many errors of this kind: no more of them are kept.");
    }

    /// <summary>Tells all components that the application goes to the background or comes back.</summary>
    public void Pause(bool paused)
    {
        Tell(Hooks.Pause, component => component.Pause(paused));
        if (Paused != null)
            Tell(() => Paused(paused));
    }

    public void Focus(bool focused) => Tell(Hooks.Focus, component => component.Focus(focused));

    public void Quit()
    {
        Tell(Hooks.Quit, static component => component.Quit());
        Tell(Quitting);
    }

    /// <summary>The host calls this when the system warns. Developers may do so to try it.</summary>
    public void WarnOfMemory() => Tell(MemoryIsLow);

    public void Dispose()
    {
        Scenes.UnloadAll();
        Destruction.Sweep();
        Tell(Ended);
        Physics.Dispose();
        SynchronizationContext.SetSynchronizationContext(_outerContext);
        _current = _outerGame;
    }

    internal void Guard(Component component, Action<Component> call)
    {
        try
        {
            call(component);
        }
        catch (Exception error)
        {
            Report(error, component);
        }
    }

    internal ComponentBatch RentBatch() => _batches.Count > 0 ? _batches.Pop() : new ComponentBatch();

    internal void ReturnBatch(ComponentBatch batch)
    {
        batch.Clear();
        _batches.Push(batch);
    }

    private void RunPhysicsSteps()
    {
        float length = Clock.FixedDelta;
        _timeForSteps = MathF.Min(_timeForSteps + Clock.Delta, length * MostStepsPerFrame);
        Clock.IsInPhysicsStep = true;
        Physics.ShowTruePoses();
        for (; _timeForSteps >= length * 0.9999f; _timeForSteps -= length)
        {
            Calls.Run(this, Component.Phase.Step);
            Physics.Step(length);
            Routines.Resume(WaitKind.PhysicsStep);
        }
        Physics.ShowSmoothPoses(_timeForSteps / length);
        Clock.IsInPhysicsStep = false;
    }

    /// <summary>If a part of the frame fails, such as over a position that is no number, the others go on.</summary>
    private void Do(Action<Game> part)
    {
        try
        {
            part(this);
        }
        catch (Exception error)
        {
            Report(error, part.Method.DeclaringType);
        }
    }

    private void Tell(Action? services)
    {
        try
        {
            services?.Invoke();
        }
        catch (Exception error)
        {
            Report(error, "service");
        }
    }

    private void Tell(Hooks hook, Action<Component> call)
    {
        foreach (var component in Scenes.FindAll<Component>(inactive: true))
            if ((component.Kind.Hooks & hook) != 0 && (component.Life & Life.Created) != 0)
                Guard(component, call);
    }
}
