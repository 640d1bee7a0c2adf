/*
 * Runs one fetch during the SDK's start and applies the configuration patch that it may contain.
 * Initialize fetches at once or, if the settings ask for a delay, when Core reports that
 * initialization succeeded. FetchAsync then applies the patch and calls onReady last. The fetcher
 * is the instance that FirebaseRemoteConfigService also uses, so both see the same values.
 */
namespace Orlith.Firebase;

/// <summary>
/// Fetches the remote values while the SDK starts. If one of them holds a change of the SDK's configuration, it is
/// applied.
/// </summary>
public sealed class FirebaseRemoteConfigHandler : IRemoteConfigHandler
{
    private readonly RemoteValueFetcher _fetcher = RemoteValueFetcher.Current;
    private readonly FirebaseRemoteConfigConfigNode _settings =
        Core.Config.GetConfigNode<FirebaseRemoteConfigConfigNode>();

    private Action? _ready;

    /// <summary>
    /// With the delay, the fetch begins only after initialization has succeeded, so a start that
    /// waited for onReady would wait for itself.
    /// </summary>
    public bool IsAwaitable => !_settings.DelayFetchUntilConsent;

    public void Initialize(Action? onReady)
    {
        if (_settings.CoreDiffKey.Length == 0)
        {
            Log.Warning(
                "Core remote config key is empty in Firebase Remote Config Config Node. Cannot download remote diff."
            );
            onReady?.Invoke();
            return;
        }
        // Stored because the event calls Fetch without arguments.
        _ready = onReady;
        // Before the services run it isn't known whether the player was asked.
        if (_settings.DelayFetchUntilConsent)
            Core.InitializationSucceeded += Fetch;
        else
            Fetch();
    }

    public void Deinitialize(Action? onDone)
    {
        // Removes a fetch that is still waiting. If none was subscribed, this does nothing.
        Core.InitializationSucceeded -= Fetch;
        onDone?.Invoke();
    }

    private void Fetch()
    {
        // Ensures that a later success of the initialization doesn't fetch again. On the direct
        // path nothing is subscribed and the line has no effect.
        Core.InitializationSucceeded -= Fetch;
        _fetcher.Start();
        FetchAsync(_ready).Forget();
    }

    private async Task FetchAsync(Action? onReady)
    {
        Log.Info("Fetching remote config.");
        // The result has three cases: true for values, false for a failure, and null for neither.
        // Null ends here, without a patch and without onReady.
        if (await _fetcher.FetchAsync() is not { } hasValues)
            return;
        if (hasValues)
            ApplyDiff();
        else
            Log.Warning("Downloading Firebase Remote Config failed.");
        // Called after the patch, so whoever waits sees the changed configuration. A failed
        // download also gets here and doesn't hold up the start.
        onReady?.Invoke();
    }

    private void ApplyDiff()
    {
        // A missing key is only logged, and an empty value is skipped without a message. Success
        // is logged only if ApplyPatch returns true.
        if (!_fetcher.Values.TryGetValue(_settings.CoreDiffKey, out var diff))
            Log.InfoFormat("No Core Config diff with key: {0}", _settings.CoreDiffKey);
        else if (diff.Length > 0 && ConfigTools.ApplyPatch(diff, permanent: true))
            Log.Info("Core Config patched with remote diff from Firebase Remote Config.");
    }
}
