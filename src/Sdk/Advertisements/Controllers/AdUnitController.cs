namespace Orlith.Advertisements;

/// <summary>
/// Shows advertisements over the whole screen and keeps the next one ready. Each request gets one result, even if a
/// provider answers late, twice or never.
/// </summary>
public abstract class AdUnitController<T> : AdUnitControllerBase<T>, IAdUnitController<T>
    where T : class, IAdResult
{
    private const int FirstDelayMs = 1000;
    private const int LongestDelayMs = 128000;

    private readonly CancellationTokenSource _end = new();

    // Cancelled when a showing needs a provider sooner.
    private CancellationTokenSource _search = new();
    private Task _searching = Task.CompletedTask;

    // The wait until the next search; null while none is planned.
    private CancellationTokenSource? _pause;
    private int _delayMs = FirstDelayMs;

    /// <summary>Raised when a search has begun.</summary>
    public event Action? Preparing;

    /// <summary>Raised when a search has found nothing. The next begins later, as the configuration says.</summary>
    public event Action? PrepareFailed;

    public event Action? WillShow;
    public event Action<T>? Finished;

    public bool IsShowing { get; private set; }

    private AdvertisementsAdUnitConfiguration Config => Settings.GetConfigForAdUnit(typeof(T));

    public override void Initialize(IReadOnlyList<IAdUnitProvider<T>> suppliedProviders, ISelector<T> selector)
    {
        // A search among the former providers would keep the new ones waiting.
        _search.Cancel();
        _searching = Task.CompletedTask;
        base.Initialize(suppliedProviders, selector);
        if (Config.AutoPrepare)
            Prepare("initialPlacement");
    }

    public override void Deinitialize()
    {
        _end.Cancel();
        _search.Cancel();
        _pause?.Cancel();
        base.Deinitialize();
    }

    public void Prepare(string placement = "default")
    {
        if (IsShowing || !_searching.IsCompleted || _end.IsCancellationRequested)
        {
            Log.InfoFormat("[{0}] Prepare was called while showing or preparing, doing nothing.", GetType().Name);
            return;
        }
        _searching = PrepareAsync(placement);
        _searching.Forget();
    }

    public void Prepare(Action<bool> prepared, string placement = "default")
    {
        if (IsReady)
        {
            prepared(true);
            return;
        }
        Prepare(placement);
        AnswerAsync(prepared).Forget();
    }

    public void Show(Action<T>? finished = null, string placement = "default", string? customData = null)
    {
        if (IsShowing)
        {
            Log.InfoFormat("[{0}] Show was called while showing, ignoring.", GetType().Name);
            Game.Current.Post(() => finished?.Invoke(Fail(CreateResult(placement), "Another one is shown")));
            return;
        }
        IsShowing = true;
        ShowAsync(finished, placement, customData).Forget();
    }

    protected abstract T CreateResult(string placement);

    /// <summary>
    /// Decides whether the player has seen the end, for a network that has shown something and never reported how it
    /// ended.
    /// </summary>
    /// <param name="seconds">Seconds for which it covered the game.</param>
    protected virtual bool WasSeen(T result, double seconds) => false;

    private static T Fail(T result, string reason)
    {
        result.WasSuccess = false;
        result.ErrorDescription = string.IsNullOrEmpty(result.ErrorDescription)
            ? reason
            : $"{result.ErrorDescription}. {reason}";
        return result;
    }

    /// <summary>Reports a failure that the provider hasn't reported itself.</summary>
    private T FailToShow(T result, string reason)
    {
        TellShowFailed();
        return Fail(result, reason);
    }

    private async Task PrepareAsync(string placement)
    {
        _search = new CancellationTokenSource();
        var search = _search.Token;
        Tell(AdState.Preparing, Preparing);
        var provider = await FindReadyAsync(placement, immediate: false, search);
        if (search.IsCancellationRequested)
            return;
        CurrentProvider = provider;
        if (provider != null)
            EndPause();
        else
            TellNobodyFound(placement);
    }

    /// <summary>Ends the wait. After a successful search the next one comes soon.</summary>
    private void EndPause()
    {
        _pause?.Cancel();
        _pause = null;
        _delayMs = FirstDelayMs;
    }

    private void TellNobodyFound(string placement)
    {
        Tell(AdState.PrepareFailed, PrepareFailed);
        if (Config.AutoRetryOnPrepareFailed)
            PrepareLaterAsync(placement).Forget();
    }

    private async Task AnswerAsync(Action<bool> prepared)
    {
        await Task.WhenAny(_searching);
        prepared(IsReady);
    }

    private async Task PrepareLaterAsync(string placement)
    {
        if (_pause != null || Providers.Count == 0 || _end.IsCancellationRequested)
            return;
        _pause = new CancellationTokenSource();
        await Task.Delay(TimeSpan.FromMilliseconds(_delayMs), Game.Current.Clock, _pause.Token);
        _pause = null;
        _delayMs = Math.Min(_delayMs * 2, LongestDelayMs);
        Prepare(placement);
    }

    private async Task ShowAsync(Action<T>? finished, string placement, string? customData)
    {
        // The caller doesn't get his answer inside his own call.
        await Frames.Next();
        T result;
        try
        {
            var patience = Math.Max(1, Settings.TimeoutShowPrepareAfterMs);
            using var limit = new CancellationTokenSource(Timeout.InfiniteTimeSpan, Game.Current.Clock);
            var provider = await FindAtOnceAsync(placement, TimeSpan.FromMilliseconds(patience), limit);
            if (provider != null)
            {
                result = await ShowAsync(provider, placement, customData);
            }
            else if (limit.IsCancellationRequested)
            {
                result = FailToShow(CreateResult(placement), $"Show prepare timed out after {patience}ms");
            }
            else
            {
                TellNobodyFound(placement);
                result = FailToShow(CreateResult(placement), "No provider available");
            }
        }
        catch (Exception error)
        {
            Log.ErrorFormat("[{0}] Exception while showing {1}", GetType().Name, error);
            result = FailToShow(CreateResult(placement), $"Exception while showing: {error.Message}");
        }

        Log.InfoFormat("[{0}] Finished with {1}", GetType().Name, result);
        (IsShowing, State, CurrentProvider) = (false, AdState.Default, null);
        Selector.OnFinished(result);
        Listeners.Tell(Finished, result);
        Listeners.Tell(finished, result);
        if (Config is { AutoPrepare: true } or { AutoPrepareOnFinished: true })
            PrepareLaterAsync(placement).Forget();
    }

    /// <summary>
    /// Finds a provider for a player who waits. So it first looks at a running search, then takes whatever is ready
    /// soon.
    /// </summary>
    /// <param name="limit">Cancelled when that takes too long.</param>
    private async Task<IAdUnitProvider<T>?> FindAtOnceAsync(
        string placement,
        TimeSpan patience,
        CancellationTokenSource limit
    )
    {
        if (!IsReady)
            await Task.WhenAny(_searching, Task.Delay(patience, Game.Current.Clock));
        _search.Cancel();
        limit.CancelAfter(patience);
        // Since the search, a purchase may have changed whose turn it is, or a provider that pays more has become
        // ready.
        var provider = await FindReadyAsync(placement, immediate: true, limit.Token);
        if (provider != null)
            EndPause();
        return provider;
    }

    private async Task<T> ShowAsync(IAdUnitProvider<T> provider, string placement, string? customData)
    {
        CurrentProvider = provider;
        Tell(AdState.WillShow, WillShow);
        var (end, seconds) = await ShowWatch.ShowAsync(provider, placement, customData);
        var result = provider.CurrentResult ?? CreateResult(placement);
        result.ProviderType = provider.GetType();
        return end switch
        {
            AdState.Finished => result,
            AdState.ShowFailed => Fail(result, "Show Failed"),
            null when WasSeen(result, seconds) => result,
            _ => FailToShow(result, "Nobody reported the end"),
        };
    }
}
