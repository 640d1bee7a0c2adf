/*
 * Keeps the providers of one kind of advertisement in a list, with the selector that chooses among
 * them. Initialize must run first: it fills the list, subscribes to each provider's StateChanged
 * and sets Selector. A derived controller then calls FindReadyAsync, which asks the selector,
 * prepares its choice and goes on with the rest until one is ready. Reports of the providers come
 * in through OnStateChanged, which checks availability and passes on the states that concern a
 * showing. _wasReady holds the availability that was last told, so listeners hear of it only when
 * it changes.
 */
namespace Orlith.Advertisements;

/// <summary>Holds the providers of one kind of advertisement and finds one that is ready.</summary>
public abstract class AdUnitControllerBase<T> : IAdUnitControllerBase
    where T : class, IAdResult
{
    private readonly List<IAdUnitProvider<T>> _providers = [];
    private bool _wasReady;

    public event Action<AdState>? StateChanged;
    public event Action? Ready;
    public event Action<bool>? AvailabilityChanged;
    public event Action? Showing;
    public event Action? ShowFailed;
    public event Action? Clicked;
    public event Action? Rewarded;

    public AdState State { get; protected set; } = AdState.Default;

    public bool IsReady => _providers.Exists(static provider => provider.IsReady);

    public IAdState? CurrentProvider { get; protected set; }

    protected static AdvertisementsConfigNode Settings => Core.Config.GetConfigNode<AdvertisementsConfigNode>();

    public IReadOnlyList<IAdUnitProvider<T>> Providers => _providers;

    /// <summary>
    /// Null before Initialize. Deinitialize leaves it in place.
    /// </summary>
    protected ISelector<T> Selector { get; private set; } = null!;

    public bool IsProviderReady<TProvider>() =>
        _providers.Exists(static provider => provider is TProvider && provider.IsReady);

    public virtual void Initialize(IAdvertisementsService service)
    {
        var settings = Settings;
        // The query is lazy: the providers are created while the list below is built. OfType drops
        // the nulls that Create returns for those that failed.
        var found =
            from type in ReflectionUtility.GetInheritingTypes(typeof(IAdUnitProvider<T>))
            where settings.Allows(type, typeof(T))
            select Create(type);
        Initialize([.. found.OfType<IAdUnitProvider<T>>()], settings.CreateSelector<T>());
    }

    /// <summary>Uses other providers in place of those that were found.</summary>
    /// <param name="suppliedProviders">
    /// The new providers, which must be ready to prepare something. Those of <see cref="Providers"/> may be among them.
    /// </param>
    public virtual void Initialize(IReadOnlyList<IAdUnitProvider<T>> suppliedProviders, ISelector<T> selector)
    {
        // Copied first, because the caller may pass Providers itself, which RemoveProvidersBut
        // empties.
        IAdUnitProvider<T>[] next = [.. suppliedProviders];
        RemoveProvidersBut(next);
        _providers.AddRange(next);
        // Kept providers were unsubscribed above as well, so this doesn't subscribe them twice.
        foreach (var provider in _providers)
            provider.StateChanged += OnStateChanged;
        Selector = selector;
        TellAvailability();
    }

    public virtual void Deinitialize()
    {
        RemoveProvidersBut([]);
        // With the list empty IsReady is false, so listeners hear false if they last heard true.
        TellAvailability();
    }

    /// <returns>Null when all have failed.</returns>
    protected async Task<IAdUnitProvider<T>?> FindReadyAsync(
        string placement,
        bool immediate,
        CancellationToken cancellation
    )
    {
        // A copy, so that a failure counts for this search only. If the first of two providers
        // can't be prepared, the second round offers the selector the other one alone; if that
        // fails too, the result is null.
        var candidates = _providers.ToList();
        while (candidates.Count > 0 && !cancellation.IsCancellationRequested)
        {
            var provider = await SelectAsync(candidates, placement, immediate, cancellation);
            if (provider == null)
                return null;
            if (await provider.PrepareOrTimeout(placement, cancellation))
            {
                // The token isn't checked again after a success, so a caller that may have been
                // cancelled meanwhile must check it before showing anything.
                Tell(AdState.Ready, Ready);
                return provider;
            }
            candidates.Remove(provider);
        }
        return null;
    }

    protected void Tell(AdState state, Action? listeners)
    {
        // Set first, so that listeners who read State see the new value.
        State = state;
        Listeners.Tell(listeners);
        Listeners.Tell(StateChanged, state);
    }

    protected void TellShowFailed() => Tell(AdState.ShowFailed, ShowFailed);

    /// <summary>Asks the selector. If it fails, no provider is found this time.</summary>
    private async Task<IAdUnitProvider<T>?> SelectAsync(
        List<IAdUnitProvider<T>> candidates,
        string placement,
        bool immediate,
        CancellationToken cancellation
    )
    {
        try
        {
            // Awaited here instead of handing on the task, so that its errors are caught below.
            return await Selector.SelectProvider(candidates, placement, immediate, cancellation);
        }
        catch (OperationCanceledException) when (cancellation.IsCancellationRequested)
        {
            return null;
        }
        catch (Exception error)
        {
            // A cancellation that the caller didn't ask for is logged here, too.
            Log.ErrorFormat("[{0}] {1} can't choose: {2}", GetType().Name, Selector.GetType().Name, error);
            return null;
        }
    }

    private void OnStateChanged(AdState state)
    {
        // Any report may change whether something is ready, even one that has no case below. A
        // provider's own Ready isn't passed on, as FindReadyAsync tells it for the unit.
        TellAvailability();
        // The state of a single provider is not yet the state of the unit.
        switch (state)
        {
            case AdState.Showing:
                Tell(state, Showing);
                break;
            case AdState.ShowFailed:
                TellShowFailed();
                break;
            case AdState.Clicked:
                Tell(state, Clicked);
                break;
            case AdState.Rewarded:
                Tell(state, Rewarded);
                break;
        }
    }

    private void TellAvailability()
    {
        // If two providers are ready and one is used up, IsReady stays true and nothing is told.
        // Once the other is used up it differs from _wasReady, which flips to false and is told.
        if (IsReady == _wasReady)
            return;
        _wasReady = !_wasReady;
        Listeners.Tell(AvailabilityChanged, _wasReady);
    }

    /// <summary>
    /// Kept providers lose their subscription too, so the caller must subscribe them again.
    /// </summary>
    private void RemoveProvidersBut(IAdUnitProvider<T>[] kept)
    {
        foreach (var provider in _providers)
        {
            // Done before Deinitialize, so that what a provider reports while it ends doesn't
            // reach the listeners of the unit.
            provider.StateChanged -= OnStateChanged;
            if (!kept.Contains(provider))
                provider.Deinitialize();
        }
        _providers.Clear();
        CurrentProvider = null;
    }

    /// <returns>The provider; null if it can't start. The others go on without it.</returns>
    private IAdUnitProvider<T>? Create(Type type)
    {
        try
        {
            // A provider needs a constructor without parameters, which may be private.
            var provider = (IAdUnitProvider<T>)Activator.CreateInstance(type, nonPublic: true)!;
            provider.Initialize();
            return provider;
        }
        catch (Exception error)
        {
            Log.ErrorFormat("[{0}] Exception when initializing provider {1} {2}", GetType().Name, type.Name, error);
            return null;
        }
    }
}
