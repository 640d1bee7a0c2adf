namespace Orlith.Firebase;

/// <summary>
/// Texts by key that can be changed after the game was released. Everything happens on the main thread.
/// </summary>
[ServiceIdentifyingType]
public interface IFirebaseRemoteConfigService : ICoreService
{
    event Action? FirebaseRemoteConfigInitializedSuccessful;

    /// <summary>Raised once a fetch, with all values.</summary>
    event Action<IDictionary<string, string>>? RemoteConfigLoadingSucceeded;

    event Action? RemoteConfigLoadingFailed;

    /// <summary>Raised when values have changed without a fetch, with the keys of those.</summary>
    event Action<IReadOnlyDictionary<string, string>, IReadOnlyList<string>>? RemoteConfigUpdated;

    bool IsRemoteConfigInitialized { get; }
    bool IsRemoteConfigLoaded { get; }
    bool IsFetching { get; }
    IDictionary<string, string> RemoteConfig { get; }

    void FetchRemoteConfig();

    /// <summary>
    /// Fetches the values, or joins a fetch that runs. If it is cancelled, neither of the two is called.
    /// </summary>
    void FetchRemoteConfig(Action<IDictionary<string, string>>? onSuccess, Action? onFailure);

    /// <returns>Null after a failure.</returns>
    Task<IReadOnlyDictionary<string, string>?> FetchRemoteConfigAsync();

    /// <summary>The key whose value changes the SDK's own configuration.</summary>
    string GetCoreDiffKey();
}
