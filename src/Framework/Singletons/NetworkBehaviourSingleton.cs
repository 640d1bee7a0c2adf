namespace Velmora;

/// <summary>
/// A shared component of which this game knows one: that of its own player, or the first one without a player. Without
/// a match it is the one in the scene.
/// </summary>
[Order(-30)]
public abstract class NetworkBehaviourSingleton<T> : NetworkBehaviour
    where T : NetworkBehaviourSingleton<T>
{
    private static readonly PerGame<Registration> Known = new(() => new());

    /// <summary>The instance; null when there is none.</summary>
    public static T? Instance => Known.Value.Instance.OrNull();

    public static bool InstanceExists => Known.Value.Instance.Exists();

    /// <summary>True for this game's own one.</summary>
    [Runtime]
    public bool IsLocal { get; protected set; }

    /// <summary>Raised whenever one becomes the instance.</summary>
    public static event Action? Initialized
    {
        add => Known.Value.Initialized += value;
        remove => Known.Value.Initialized -= value;
    }

    /// <summary>Calls at once if there is an instance, else once as soon as there is one.</summary>
    public static void OnInitialized(Action call)
    {
        if (InstanceExists)
            call();
        else
            Known.Value.WhenInitialized += call;
    }

    /// <summary>Calls once when the instance goes.</summary>
    public static void OnDeinitialized(Action call) => Known.Value.WhenDeinitialized += call;

    /// <summary>
    /// Removes calls that still wait in <see cref="OnInitialized"/> and <see cref="OnDeinitialized"/>.
    /// </summary>
    public static void Forget(Action call)
    {
        Known.Value.WhenInitialized -= call;
        Known.Value.WhenDeinitialized -= call;
    }

    /// <summary>Removes all calls that still wait for an instance, or for its end.</summary>
    public static void UnRegister() => Known.Value.WhenInitialized = Known.Value.WhenDeinitialized = null;

    /// <summary>
    /// Calls for the present instance and for each later one, and again when it or the follower goes.
    /// </summary>
    public static void Follow(Component follower, Action<T> came, Action<T>? gone = null)
    {
        var known = Known.Value;
        var one = new Follower(came, gone);
        known.Followers.Add(one);
        follower.Destroyed.Register(() =>
        {
            known.Followers.Remove(one);
            one.Leave();
        });
        if (Instance is { } instance)
            one.Accompany(instance);
    }

    protected override void Spawned()
    {
        base.Spawned();
        IsLocal = HasInputAuthority;
        if (IsLocal)
            LocalSpawned();
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (InstanceExists || IsSpawned && IsSomebodyElses)
            return;

        IsLocal = true;
        LocalSpawned();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (!IsLocal)
            return;

        var known = Known.Value;
        var calls = known.WhenDeinitialized;
        UnRegister();
        if (known.Instance == this)
            known.Instance = null;
        calls?.Invoke();
        foreach (var follower in known.Followers.ToArray())
            follower.Leave();
    }

    /// <summary>Called when it has become the instance.</summary>
    protected virtual void LocalSpawned()
    {
        var known = Known.Value;
        known.Instance = (T)this;
        var calls = known.WhenInitialized;
        known.WhenInitialized = null;
        calls?.Invoke();
        known.RaiseInitialized();
        foreach (var follower in known.Followers.ToArray())
            follower.Accompany((T)this);
    }

    /// <summary>
    /// True for the copy of another player's component. It may start before this game's own one has arrived.
    /// </summary>
    private bool IsSomebodyElses => Object!.InputAuthority != default && !HasInputAuthority;

    private sealed class Follower(Action<T> came, Action<T>? gone)
    {
        private T? _instance;

        public void Accompany(T instance)
        {
            Leave();
            _instance = instance;
            came(instance);
        }

        public void Leave()
        {
            if (_instance is not { } instance)
                return;

            _instance = null;
            gone?.Invoke(instance);
        }
    }

    private sealed class Registration
    {
        public readonly List<Follower> Followers = [];
        public T? Instance;
        public Action? WhenInitialized;
        public Action? WhenDeinitialized;

        public event Action? Initialized;

        public void RaiseInitialized() => Initialized?.Invoke();
    }
}
