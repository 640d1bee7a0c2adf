/*
 * Offers the shared RemoteValueFetcher as a service and holds no values of its own. Events, states
 * and values all pass straight through, so subscribers also hear of fetches that
 * FirebaseRemoteConfigHandler began. The methods that fetch differ only in how they deliver the
 * result: by callbacks, as a task or not at all.
 */
namespace Orlith.Firebase;

[RequiredServices]
[InitializeAfterServices(typeof(IFirebaseService))]
public sealed class FirebaseRemoteConfigService : CoreService, IFirebaseRemoteConfigService
{
    private readonly RemoteValueFetcher _fetcher = RemoteValueFetcher.Current;

    public event Action? FirebaseRemoteConfigInitializedSuccessful
    {
        // Handlers are attached to the fetcher itself, here and in the events below. They remain
        // there until they are removed, even after this service has ended.
        add => _fetcher.Started += value;
        remove => _fetcher.Started -= value;
    }

    public event Action<IDictionary<string, string>>? RemoteConfigLoadingSucceeded
    {
        add => _fetcher.Succeeded += value;
        remove => _fetcher.Succeeded -= value;
    }

    public event Action? RemoteConfigLoadingFailed
    {
        add => _fetcher.Failed += value;
        remove => _fetcher.Failed -= value;
    }

    public event Action<IReadOnlyDictionary<string, string>, IReadOnlyList<string>>? RemoteConfigUpdated
    {
        add => _fetcher.Updated += value;
        remove => _fetcher.Updated -= value;
    }

    public bool IsRemoteConfigInitialized => _fetcher.HasStarted;
    /// <summary>
    /// Judged by the number of values: a fetch that succeeded with none still counts as not loaded.
    /// </summary>
    public bool IsRemoteConfigLoaded => _fetcher.Values.Count > 0;
    public bool IsFetching => _fetcher.IsFetching;
    public IDictionary<string, string> RemoteConfig => _fetcher.Values;

    public void FetchRemoteConfig() => FetchRemoteConfig(null, null);

    /// <summary>
    /// Returns at once; the callbacks come when the fetch ends.
    /// </summary>
    public void FetchRemoteConfig(Action<IDictionary<string, string>>? onSuccess, Action? onFailure) =>
        FetchAndTellAsync(onSuccess, onFailure).Forget();

    /// <summary>
    /// Comparing with true sends both false and null to the null result, so a caller can't tell a
    /// failure from a cancelled fetch here. The callbacks can.
    /// </summary>
    public async Task<IReadOnlyDictionary<string, string>?> FetchRemoteConfigAsync() =>
        await _fetcher.FetchAsync() == true ? _fetcher.Values : null;

    public string GetCoreDiffKey() => Core.Config.GetConfigNode<FirebaseRemoteConfigConfigNode>().CoreDiffKey;

    /// <summary>
    /// The handler may have started the same fetcher earlier in the SDK's start, so Start has to
    /// bear a second call.
    /// </summary>
    protected override void Initialize() => _fetcher.Start();

    /// <summary>
    /// Stops the shared instance, and so affects everyone who uses it.
    /// </summary>
    protected override void Deinitialize() => _fetcher.Stop();

    private async Task FetchAndTellAsync(Action<IDictionary<string, string>>? onSuccess, Action? onFailure)
    {
        var result = await _fetcher.FetchAsync();
        // Compared with true and false separately, because null must call neither of the two.
        if (result == true)
            onSuccess?.Invoke(_fetcher.Values);
        else if (result == false)
            onFailure?.Invoke();
    }
}
