/*
 * Gives static access to one SDK state per game and runs its start and end. The public events only
 * forward to that state, so subscriptions belong to the game in which they were made. Initialize
 * collects callbacks and lets StartAsync do the work through CoreInitializer; ShutDown does the
 * same through EndAsync. The two are linked by State.Ending, which a start awaits before it
 * touches the services.
 */
using Orlith.Localization;

namespace Orlith;

/// <summary>The SDK: starts its services, ends them, and gives access to them.</summary>
public static class Core
{
    private static readonly PerGame<State> Current = new(() => new State());

    private sealed class State
    {
        /// <summary>
        /// Covers the whole of StartAsync up to the result, including the wait for a running
        /// shutdown, when IsInitializing is still false.
        /// </summary>
        public bool IsStarting;
        /// <summary>
        /// Completed from the beginning, so the first start has nothing to wait for.
        /// </summary>
        public Task Ending = Task.CompletedTask;
        public CoreInitializer Initializer = new(() => [.. ReflectionUtility.AllTypes]);
        public Config? Config;
        /// <summary>
        /// The callbacks of all who asked for the start that is under way.
        /// </summary>
        public Action<bool>? Finished;
        public Action? WillInitialize;
        public Action? InitializationSucceeded;
        public Action? InitializationFailed;
        public Action? WillDeinitialize;
        public Action? Deinitialized;
    }

    public static event Action WillInitialize
    {
        add => Current.Value.WillInitialize += value;
        remove => Current.Value.WillInitialize -= value;
    }

    public static event Action InitializationSucceeded
    {
        add => Current.Value.InitializationSucceeded += value;
        remove => Current.Value.InitializationSucceeded -= value;
    }

    public static event Action InitializationFailed
    {
        add => Current.Value.InitializationFailed += value;
        remove => Current.Value.InitializationFailed -= value;
    }

    public static event Action WillDeinitialize
    {
        add => Current.Value.WillDeinitialize += value;
        remove => Current.Value.WillDeinitialize -= value;
    }

    public static event Action Deinitialized
    {
        add => Current.Value.Deinitialized += value;
        remove => Current.Value.Deinitialized -= value;
    }

    public static bool IsInitialized => Current.Value.Initializer.IsInitialized;
    public static bool IsInitializing => Current.Value.Initializer.IsInitializing;
    public static bool IsDeinitializing => Current.Value.Initializer.IsDeinitializing;

    /// <summary>The configuration, loaded when it is first asked for.</summary>
    public static Config Config => Current.Value.Config ??= ConfigTools.LoadConfig();

    public static IMonoBehaviourHostService? MonoBehaviourHost => GetService<IMonoBehaviourHostService>();

    public static ILocalizationService? Localization => GetService<ILocalizationService>();

    /// <returns>The service; null before the SDK has started, or when there is none of that kind.</returns>
    public static T? GetService<T>()
        where T : class => Current.Value.Initializer.GetService<T>();

    /// <summary>Starts the SDK.</summary>
    /// <param name="onFinished">
    /// Called once, whatever happens: when the start ends, even one that runs already, or at once if the SDK runs.
    /// </param>
    public static void Initialize(Action<bool>? onFinished = null)
    {
        var state = Current.Value;
        // During a shutdown IsInitialized is still true, so IsDeinitializing is checked as well.
        // Such a call goes on to StartAsync, which waits for the end and then starts again.
        if (state.Initializer is { IsInitialized: true, IsDeinitializing: false })
        {
            Log.Warning("Core is already initialized. Cannot initialize it again until it's deinitialized.");
            onFinished?.Invoke(true);
            return;
        }

        // Added before StartAsync is called, because that may run to its end without a real wait
        // and would then miss the callback.
        state.Finished += onFinished;
        if (state.IsStarting)
            Log.Warning(
                "Core is in process of initialization. Cannot Initialize it again until current initialization process fails or until it's deinitialized."
            );
        else
            StartAsync(state).Forget();
    }

    public static void Deinitialize(Action? onFinished = null) => ShutDown(true, onFinished);

    /// <summary>
    /// With false the instances stay in the list after their end, so GetService still finds them;
    /// with true it returns null until the next start creates new ones.
    /// </summary>
    public static void ShutDown(bool clearServiceInstances, Action? onFinished = null) =>
        EndAsync(Current.Value, clearServiceInstances, onFinished).Forget();

    /// <summary>Calls each listener, even if those before it fail.</summary>
    private static void Tell(Action? listeners)
    {
        // A null delegate has an empty invocation list, so an event without listeners needs no
        // check.
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            Guard(listener);
    }

    /// <summary>
    /// Logs the exception instead of passing it on. A failing WillInitialize listener would
    /// otherwise end StartAsync with IsStarting still true, and later calls of Initialize would
    /// start nothing.
    /// </summary>
    private static void Guard(Action call)
    {
        try
        {
            call();
        }
        catch (Exception error)
        {
            GameLog.Current.Exception(error, nameof(Core));
        }
    }

    /// <summary>Lets a test decide which services there are.</summary>
    internal static void UseServices(params Type[] types) => Current.Value.Initializer = new(() => types);

    /// <summary>
    /// If set before the first read of Config, the packaged document isn't loaded for it.
    /// </summary>
    internal static void UseConfig(Config config) => Current.Value.Config = config;

    private static async Task StartAsync(State state)
    {
        // Set before the first await, so that a second Initialize joins this start instead of
        // beginning another.
        state.IsStarting = true;
        await state.Ending;
        Tell(state.WillInitialize);
        // The configuration is passed as a function so that it loads inside InitializeAsync, where
        // a damaged document is caught and becomes false.
        var success = await state.Initializer.InitializeAsync(() => Config);
        state.IsStarting = false;
        Tell(success ? state.InitializationSucceeded : state.InitializationFailed);

        // Taken out and cleared before the calls, so a callback that calls Initialize again adds
        // to a fresh list and this round doesn't call it.
        var finished = state.Finished;
        state.Finished = null;
        foreach (var answer in Delegate.EnumerateInvocationList(finished))
            Guard(() => answer(success));
    }

    private static async Task EndAsync(State state, bool clearServiceInstances, Action? onFinished)
    {
        if (state.Initializer is { IsInitialized: true, IsDeinitializing: false })
        {
            Tell(state.WillDeinitialize);
            // The task is stored before it is awaited, so that a start requested in the meantime
            // can wait for it.
            state.Ending = state.Initializer.DeinitializeAsync(clearServiceInstances);
            await state.Ending;
            Config.ClearWeakReferences();
            Tell(state.Deinitialized);
        }
        else
        {
            Log.Warning("Cannot start deinitialization process until Core is initialized.");
        }
        // Reached from both branches: the caller gets its answer even if there was nothing to end.
        Tell(onFinished);
    }
}
