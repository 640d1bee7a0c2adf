/*
 * Keeps the remote values of a source in one dictionary and tells listeners and waiting callers
 * how each fetch ended. Start must come before a fetch can bring values, since it attaches the
 * handlers; Stop detaches them. FetchAsync hands out a shared task and lets AskSourceAsync wait
 * for consent, ask the source and watch the time. The source's answer comes back through OnFetched
 * or OnFetchFailed, and Finish completes the task. _fetch is set only while a fetch runs.
 */
using Device;

namespace Orlith.Firebase;

/// <summary>
/// Speaks to the source of remote values, before and after the SDK's services exist. Callers who ask during a fetch
/// join it.
/// </summary>
internal sealed class RemoteValueFetcher
{
    private const string Prefix = "[FirebaseRemoteConfig]";
    private const string ForcedVersionPreference = "firebaseRemoteConfig_lastForcedFetchApplicationVersion";

    private static readonly TimeSpan MinimumFetchInterval = TimeSpan.FromHours(1);

    /// <summary>A source that never answers must not keep all later fetches waiting.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    private static readonly PerGame<RemoteValueFetcher> OfGame = new(() => new RemoteValueFetcher());

    private readonly FirebaseRemoteConfigConfigNode _settings =
        Core.Config.GetConfigNode<FirebaseRemoteConfigConfigNode>();

    private IRemoteValueSource? _source;
    /// <summary>
    /// The result is true for values, false for a failure and null for a cancelled fetch.
    /// </summary>
    private TaskCompletionSource<bool?>? _fetch;
    private string? _forcedVersion;

    public event Action? Started;
    public event Action<IDictionary<string, string>>? Succeeded;
    public event Action? Failed;
    public event Action<IReadOnlyDictionary<string, string>, IReadOnlyList<string>>? Updated;

    public static RemoteValueFetcher Current => OfGame.Value;

    /// <summary>
    /// Changed in place and never replaced, so a reference to it stays current.
    /// </summary>
    public Dictionary<string, string> Values { get; } = [];
    public bool HasStarted { get; private set; }
    public bool IsFetching => _fetch != null;

    public void Start()
    {
        if (_source != null)
            return;
        _source = RemoteValueFile.Current;
        // The handlers are attached before the source starts, so that an event raised during its
        // start isn't missed.
        _source.Started += OnStarted;
        _source.Fetched += OnFetched;
        _source.FetchFailed += OnFetchFailed;
        _source.Updated += OnUpdated;
        Game.Current.Quitting += Cancel;
        _source.Start(MinimumFetchInterval);
    }

    public void Stop()
    {
        if (_source == null)
            return;
        // Ends a running fetch with null, so that its callers needn't sit out the timeout once the
        // source's events are detached.
        Cancel();
        Game.Current.Quitting -= Cancel;
        _source.Started -= OnStarted;
        _source.Fetched -= OnFetched;
        _source.FetchFailed -= OnFetchFailed;
        _source.Updated -= OnUpdated;
        _source.Stop();
        _source = null;
        HasStarted = false;
    }

    /// <returns>Whether values came; null if the fetch was cancelled.</returns>
    public Task<bool?> FetchAsync()
    {
        if (_fetch != null)
            return _fetch.Task;
        _fetch = new TaskCompletionSource<bool?>();
        // Taken before the source is asked: AskSourceAsync runs at once up to its first wait and
        // may already finish the fetch, which sets _fetch to null.
        var result = _fetch.Task;
        AskSourceAsync().Forget();
        return result;
    }

    private async Task AskSourceAsync()
    {
        if (_settings.DelayFetchUntilConsent)
            await WaitUntilAskedForConsentAsync();
        // True if Start hasn't run, or if Stop came during the wait for consent.
        if (_source == null)
        {
            Finish(false);
            return;
        }
        _forcedVersion = VersionToForce();
        var fetch = _fetch;
        _source.Fetch(ignoreCache: _forcedVersion != null);
        if (fetch == null)
            return;
        // An answer clears or replaces _fetch, so the comparison below fails. After 30 seconds
        // without one, both are still the same and the fetch counts as failed.
        await Task.WhenAny(fetch.Task, Task.Delay(Patience, Game.Current.Clock));
        if (fetch == _fetch)
            OnFetchFailed();
    }

    private static async Task WaitUntilAskedForConsentAsync()
    {
        if (Core.GetService<IFirebaseService>() is not { HasAskedForConsent: false } consumer)
            return;
        Log.WarningFormat("{0} Waiting for consent. Fetch will be started when consent is granted.", Prefix);
        await Frames.Until(() => consumer.HasAskedForConsent);
    }

    private void Cancel() => Finish(null);

    private void Finish(bool? result)
    {
        // _fetch is cleared first, because setting the result can run waiting callers at once, and
        // a FetchAsync from there must begin a new fetch.
        var fetch = _fetch;
        _fetch = null;
        fetch?.TrySetResult(result);
    }

    private void OnStarted()
    {
        HasStarted = true;
        Listeners.Tell(Started);
    }

    private void OnFetched(IReadOnlyDictionary<string, string> values)
    {
        // An empty answer counts as a failure, which leaves the earlier values in place.
        if (values.Count == 0)
        {
            OnFetchFailed();
            return;
        }
        Values.Clear();
        foreach (var (key, value) in values)
            Values[key] = value;
        RememberForcedVersion();
        // Overrides come after the fetched values, so that they win, and before the listeners are
        // told.
        ApplyOverrides();
        Listeners.Tell(Succeeded, Values);
        Finish(true);
    }

    private void OnFetchFailed()
    {
        Log.WarningFormat("{0} The remote values could not be fetched.", Prefix);
        Listeners.Tell(Failed);
        Finish(false);
    }

    private void OnUpdated(RemoteValueChanges changes)
    {
        foreach (var (key, value) in changes.Changed)
            Values[key] = value;
        foreach (var key in changes.Removed)
            Values.Remove(key);
        string[] keys = [.. changes.Changed.Select(pair => pair.Key), .. changes.Removed];
        Listeners.Tell(Updated, listener => listener(Values, keys));
    }

    private void ApplyOverrides()
    {
        if (!_settings.UseOverrideValues)
            return;
        var active = _settings.OverrideValues.Where(pair => pair.IsActive).ToList();
        foreach (var pair in active)
            Values[pair.Key] = pair.Value;
        Log.InfoFormat("{0} Loaded {1} override values.", Prefix, active.Count);
    }

    /// <returns>Null if remembered values will do.</returns>
    private string? VersionToForce()
    {
        // With "1.1" remembered and version "1.2", this returns "1.2" and the cache is ignored.
        // The version is stored only after values came, so a failed fetch is forced again next
        // time.
        var version = Application.Version;
        if (!_settings.ForceFetchAfterApplicationUpdate || Preferences.GetString(ForcedVersionPreference) == version)
            return null;
        Log.InfoFormat("{0} Ignoring cached Remote Config values for application version '{1}'.", Prefix, version);
        return version;
    }

    private void RememberForcedVersion()
    {
        if (_forcedVersion == null)
            return;
        Preferences.SetString(ForcedVersionPreference, _forcedVersion);
        Preferences.Save();
        _forcedVersion = null;
    }
}
