namespace Engine;

/// <summary>A part of an object's behaviour. Override only the hooks that you need: others are never called.</summary>
#pragma warning disable CS0660, CS0661 // the operators compare references, like those of every other class
public abstract class Component
#pragma warning restore CS0660, CS0661
{
    internal GameObject? Owner;
    internal ComponentType Kind = null!;
    internal Life Life;
    internal int FrameSlot = -1;
    internal int LateSlot = -1;
    internal int StepSlot = -1;
    internal int NetworkTickSlot = -1;
    internal List<Routine>? Routines;

    private CancellationTokenSource? _destroyed;
    private bool _enabled = true;

    public GameObject GameObject =>
        Owner ?? throw new InvalidOperationException($"{GetType().Name} is not on an object yet.");

    public Transform Transform => GameObject.Transform;

    public Rect Rect => GameObject.Rect;

    /// <summary>The object's name.</summary>
    public string Name => GameObject.Name;

    /// <summary>True if it is enabled, on an object that is active with all objects above it.</summary>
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
            if (Owner is not null)
                Activation.Refresh(this);
        }
    }

    /// <summary>Cancelled when this component is destroyed.</summary>
    public CancellationToken Destroyed
    {
        get
        {
            if (_destroyed == null)
            {
                _destroyed = new CancellationTokenSource();
                if ((Life & Life.Dead) != 0)
                    _destroyed.Cancel();
            }
            return _destroyed.Token;
        }
    }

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

    public List<T> GetAllInParents<T>(bool inactive = false)
        where T : class => GameObject.GetAllInParents<T>(inactive);

    /// <summary>
    /// Starts a routine: it runs to its first wait inside this call, and ends when the object is deactivated or
    /// destroyed. Disabling only the component lets it go on.
    /// </summary>
    public Routine Run(IEnumerator<Wait> body) => Game.Current.Routines.Start(body, this);

    /// <summary>
    /// Makes a call after that many seconds, unless the object is deactivated or the call cancelled first.
    /// </summary>
    public Routine Later(float seconds, Action call, bool real = false) =>
        Game.Current.Routines.Later(seconds, call, real, this);

    /// <summary>Makes a call again and again, the first time after one interval.</summary>
    public Routine Every(float seconds, Action call, bool real = false) =>
        Game.Current.Routines.Every(seconds, call, real, this);

    /// <summary>Whether a call ordered with <see cref="Later"/> or <see cref="Every"/> is still to come.</summary>
    public bool AnyPendingCall => Routines?.Exists(static routine => routine.IsCall && !routine.IsDone) ?? false;

    public void CancelCalls()
    {
        for (int i = (Routines?.Count ?? 0) - 1; i >= 0; i--)
            if (Routines![i].IsCall)
                Routines[i].Stop();
    }

    /// <summary>Stops all routines of this component, delayed calls too.</summary>
    public void StopRoutines()
    {
        for (int i = (Routines?.Count ?? 0) - 1; i >= 0; i--)
            Routines![i].Stop();
    }

    /// <summary>Ends them for good: their bodies let go of what they hold.</summary>
    internal void AbandonRoutines()
    {
        for (int i = (Routines?.Count ?? 0) - 1; i >= 0; i--)
            Routines![i].Abandon();
    }

    /// <summary>Destroys the component. It counts as absent at once; its last hooks run when the frame ends.</summary>
    public void Destroy() => Game.Current.Destruction.Order(this);

    public override string ToString() => $"{Owner?.Path}({GetType().Name})";

    /// <summary>
    /// Called once, when the object first becomes active, even if the component is disabled. Look up neighbours here.
    /// </summary>
    protected virtual void OnCreate() { }

    /// <summary>Called each time the component becomes active. Subscribe to events here.</summary>
    protected virtual void OnEnable() { }

    /// <summary>
    /// Called once, before the first call of a frame or physics step. All neighbours are created and enabled.
    /// </summary>
    protected virtual void OnStart() { }

    protected virtual void OnFrame() { }

    /// <summary>Called each frame after all routines and animations, just before the picture is drawn.</summary>
    protected virtual void OnLateFrame() { }

    /// <summary>
    /// Called every <see cref="Time.FixedDelta"/> of game time: never, once or several times a frame.
    /// </summary>
    protected virtual void OnPhysicsStep() { }

    /// <summary>
    /// Called each time the component stops being active, also before its destruction. Unsubscribe here.
    /// </summary>
    protected virtual void OnDisable() { }

    /// <summary>Called once, if the component was ever created.</summary>
    protected virtual void OnDestroy() { }

    /// <summary>Also called while the component is disabled.</summary>
    protected virtual void OnTriggerEnter(Collider other) { }

    /// <summary>
    /// Also called while the component is disabled; not when the other collider was switched off inside.
    /// </summary>
    protected virtual void OnTriggerExit(Collider other) { }

    /// <summary>Called when a solid collider of this object or of its rigid body began to touch another.</summary>
    protected virtual void OnCollisionEnter(Collision collision) { }

    protected virtual void OnCollisionExit(Collider other) { }

    /// <summary>Called when the application goes to the background or comes back.</summary>
    protected virtual void OnPause(bool paused) { }

    protected virtual void OnFocus(bool focused) { }

    /// <summary>Called when the application ends. This is the last chance to save.</summary>
    protected virtual void OnQuit() { }

    /// <summary>Goes on in the next frame; cancelled when this component is destroyed, like the two below.</summary>
    protected Task NextFrame() => Frames.Next(Destroyed);

    protected Task Seconds(float seconds) => Frames.Seconds(seconds, Destroyed);

    protected Task RealSeconds(float seconds) => Frames.RealSeconds(seconds, Destroyed);

    protected Task Until(Func<bool> test) => Frames.Until(test, Destroyed);

    // The engine calls the hooks through these, so that they can stay plain "protected override" everywhere.
    internal static readonly Action<Component> Create = static component => component.OnCreate();
    internal static readonly Action<Component> Enable = static component => component.OnEnable();
    internal static readonly Action<Component> Start = static component => component.OnStart();
    internal static readonly Action<Component> Disable = static component => component.OnDisable();
    internal static readonly Action<Component> Die = static component => component.OnDestroy();

    internal void TriggerEnter(Collider other) => OnTriggerEnter(other);

    internal void TriggerExit(Collider other) => OnTriggerExit(other);

    internal void CollisionEnter(in Collision collision) => OnCollisionEnter(collision);

    internal void CollisionExit(Collider other) => OnCollisionExit(other);

    internal void Pause(bool paused) => OnPause(paused);

    internal void Focus(bool focused) => OnFocus(focused);

    internal void Quit() => OnQuit();

    /// <summary>
    /// The hottest loops of the engine. <paramref name="index"/> tells where to go on after an error.
    /// </summary>
    internal static void CallAll(Phase phase, Component?[] items, ref int index, int limit)
    {
        switch (phase)
        {
            case Phase.Frame:
                for (; index < limit; index++)
                    items[index]?.OnFrame();
                break;
            case Phase.Late:
                for (; index < limit; index++)
                    items[index]?.OnLateFrame();
                break;
            case Phase.Step:
                for (; index < limit; index++)
                    items[index]?.OnPhysicsStep();
                break;
            case Phase.NetworkTick:
                for (; index < limit; index++)
                    ((NetworkBehaviour?)items[index])?.Tick();
                break;
        }
    }

    internal void MarkDead()
    {
        Life |= Life.Dead | Life.Doomed;
        _destroyed?.Cancel();
    }

    internal enum Phase
    {
        Frame,
        Late,
        Step,
        NetworkTick,
    }

    // "component == null" would be true for null only, and a destroyed component is not null. So it must not compile.
    internal const string CompareAdvice =
        "A destroyed object is not null: use Exists() or OrNull() (or 'is null' if null itself is meant).";

    public static bool operator ==(Component? left, Component? right) => ReferenceEquals(left, right);

    public static bool operator !=(Component? left, Component? right) => !ReferenceEquals(left, right);

    [Obsolete(CompareAdvice, true)]
    public static bool operator ==(Component? left, Null? right) => false;

    [Obsolete(CompareAdvice, true)]
    public static bool operator !=(Component? left, Null? right) => false;

    /// <summary>What the compiler takes a bare <c>null</c> for. There are no objects of it.</summary>
    public abstract class Null : Component;
}
