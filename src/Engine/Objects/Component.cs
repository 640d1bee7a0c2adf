using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;
using System.Reflection;

namespace Engine;

/// <summary>Classes with a lower number are created, enabled, started and called before the others. Inherited.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class OrderAttribute(int value) : Attribute
{
    public int Value => value;
}

[Flags]
internal enum Hooks
{
    Create = 1,
    Enable = 2,
    Start = 4,
    Frame = 8,
    Late = 16,
    Step = 32,
    Disable = 64,
    Destroy = 128,
    TriggerEnter = 256,
    TriggerExit = 512,
    Pause = 1024,
    Focus = 2048,
    Quit = 4096,
}

[Flags]
internal enum Life
{
    Created = 1,
    Enabled = 2,
    Started = 4,
    StartQueued = 8,
    Doomed = 16,
    Dead = 32,
}

/// <summary>What the engine knows of a component class: which hooks it overrides and its order.</summary>
internal sealed class ComponentType
{
    static readonly ConcurrentDictionary<Type, ComponentType> All = new();
    public readonly Hooks Hooks;
    public readonly int Order;

    ComponentType(Type t)
    {
        Order = t.GetCustomAttribute<OrderAttribute>(true)?.Value ?? 0;
        foreach (var (hook, name) in Names)
            if (
                t.GetMethod(name, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public)!.DeclaringType
                != typeof(Component)
            )
                Hooks |= hook;
    }

    internal static readonly (Hooks, string)[] Names =
    [
        (Hooks.Create, "OnCreate"),
        (Hooks.Enable, "OnEnable"),
        (Hooks.Start, "OnStart"),
        (Hooks.Frame, "OnFrame"),
        (Hooks.Late, "OnLateFrame"),
        (Hooks.Step, "OnPhysicsStep"),
        (Hooks.Disable, "OnDisable"),
        (Hooks.Destroy, "OnDestroy"),
        (Hooks.TriggerEnter, "OnTriggerEnter"),
        (Hooks.TriggerExit, "OnTriggerExit"),
        (Hooks.Pause, "OnPause"),
        (Hooks.Focus, "OnFocus"),
        (Hooks.Quit, "OnQuit"),
    ];

    public static ComponentType Of(Type t) => All.GetOrAdd(t, static t => new ComponentType(t));
}

#pragma warning disable CS0660, CS0661
public abstract class Component
{
    /// <summary>Only there so that "component == null" does not compile.</summary>
    public abstract class Null : Component;

    internal const string Say =
        "A destroyed object is not null: use Exists() or OrNull() (or 'is null' if null itself is meant).";

    public static bool operator ==(Component? a, Component? b) => ReferenceEquals(a, b);

    public static bool operator !=(Component? a, Component? b) => !ReferenceEquals(a, b);

    [Obsolete(Say, true)]
    public static bool operator ==(Component? a, Null? b) => false;

    [Obsolete(Say, true)]
    public static bool operator !=(Component? a, Null? b) => false;

    internal GameObject? Owner;
    internal ComponentType Kind = null!;
    internal Life Life;
    internal int FrameSlot = -1,
        LateSlot = -1,
        StepSlot = -1;
    internal List<Routine>? Routines;
    CancellationTokenSource? _destroyed;
    bool _enabled = true;

    public GameObject GameObject =>
        Owner ?? throw new InvalidOperationException($"{GetType().Name} is not on an object yet.");
    public Transform Transform => GameObject.Transform;
    public string Name => GameObject.Name;
    public bool IsActive => (Life & Life.Enabled) != 0;

    [Authored]
    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value)
                return;
            _enabled = value;
            Owner?.Refresh(this);
        }
    }

    // ---- hooks: override what is needed; only overriding classes are scheduled
    protected virtual void OnCreate() { }

    protected virtual void OnEnable() { }

    protected virtual void OnStart() { }

    protected virtual void OnFrame() { }

    protected virtual void OnLateFrame() { }

    protected virtual void OnPhysicsStep() { }

    protected virtual void OnDisable() { }

    protected virtual void OnDestroy() { }

    protected virtual void OnTriggerEnter(Collider other) { }

    protected virtual void OnTriggerExit(Collider other) { }

    protected virtual void OnPause(bool paused) { }

    protected virtual void OnFocus(bool focused) { }

    protected virtual void OnQuit() { }

    // the engine calls the hooks through these, so that they can stay plain "protected override" everywhere, tests included
    internal static readonly Action<Component> Create = c => c.OnCreate(),
        Enable = c => c.OnEnable(),
        Start = c => c.OnStart(),
        Disable = c => c.OnDisable(),
        Die = c => c.OnDestroy();

    internal void TriggerEnter(Collider o) => OnTriggerEnter(o);

    internal void TriggerExit(Collider o) => OnTriggerExit(o);

    internal void Pause(bool v) => OnPause(v);

    internal void Focus(bool v) => OnFocus(v);

    internal void Quit() => OnQuit();

    internal enum Phase
    {
        Frame,
        Late,
        Step,
    }

    /// <summary>The hot loops; i is where to go on after an error.</summary>
    internal static void CallAll(Phase phase, Component?[] items, ref int i, int limit)
    {
        switch (phase)
        {
            case Phase.Frame:
                for (; i < limit; i++)
                    items[i]?.OnFrame();
                break;
            case Phase.Late:
                for (; i < limit; i++)
                    items[i]?.OnLateFrame();
                break;
            case Phase.Step:
                for (; i < limit; i++)
                    items[i]?.OnPhysicsStep();
                break;
        }
    }

    // ---- lookup, by class or interface
    public T? Get<T>()
        where T : class => GameObject.Get<T>();

    public T Need<T>()
        where T : class => GameObject.Need<T>();

    public T? GetInChildren<T>(bool inactive = false)
        where T : class => GameObject.GetInChildren<T>(inactive);

    public T? GetInParents<T>(bool inactive = false)
        where T : class => GameObject.GetInParents<T>(inactive);

    public List<T> GetAll<T>()
        where T : class => GameObject.GetAll<T>();

    public List<T> GetAllInChildren<T>(bool inactive = false)
        where T : class => GameObject.GetAllInChildren<T>(inactive);

    // ---- routines and delayed calls: end when the object is deactivated or destroyed
    public Routine Run(IEnumerator<Wait> body) => Game.Current.Routines.Start(body, this);

    public Routine Later(float seconds, Action call)
    {
        static IEnumerator<Wait> R(float s, Action c)
        {
            yield return Wait.Seconds(s);
            c();
        }
        var r = Run(R(seconds, call));
        r.IsCall = true;
        return r;
    }

    public bool AnyPendingCall => Routines?.Exists(r => r.IsCall && !r.IsDone) ?? false;

    public void CancelCalls()
    {
        if (Routines != null)
            foreach (var r in Routines.ToArray())
                if (r.IsCall)
                    r.Stop();
    }

    public void StopRoutines()
    {
        if (Routines != null)
            foreach (var r in Routines.ToArray())
                r.Stop();
    }

    // ---- awaits that end (OperationCanceledException) when this component is destroyed
    public CancellationToken Destroyed
    {
        get
        {
            if (_destroyed == null)
            {
                _destroyed = new();
                if ((Life & (Life.Doomed | Life.Dead)) != 0)
                    _destroyed.Cancel();
            }
            return _destroyed.Token;
        }
    }

    protected Task NextFrame() => Frames.Next(Destroyed);

    protected Task Seconds(float s) => Frames.Seconds(s, Destroyed);

    protected Task Until(Func<bool> test) => Frames.Until(test, Destroyed);

    public void Destroy() => Game.Current.Destroy(this);

    internal void Kill()
    {
        Life |= Life.Dead | Life.Doomed;
        _destroyed?.Cancel();
    }

    public override string ToString() => $"{Owner?.Name}({GetType().Name})";
}

public static class Existence
{
    /// <summary>False for null and for anything destroyed, also through an interface. The only test for presence to use.</summary>
    public static bool Exists<T>([NotNullWhen(true)] this T? o)
        where T : class =>
        o switch
        {
            null => false,
            Component c => (c.Life & Life.Doomed) == 0,
            GameObject g => !g.IsDestroyed,
            Transform t => !t.GameObject.IsDestroyed,
            _ => true,
        };

    /// <summary>Null when destroyed, so that ?. and ?? work.</summary>
    public static T? OrNull<T>(this T? o)
        where T : class => o.Exists() ? o : null;
}
