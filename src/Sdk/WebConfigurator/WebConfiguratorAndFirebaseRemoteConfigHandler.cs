/*
 * Merges two sources of configuration changes and applies the result, first at the start and again
 * when either source brings news. Initialize leads to Start, at once or after the core is ready,
 * and Start runs ApplyAsync. The last remote change is kept in the preferences and the web's in
 * its service, so Merged can be called at any time and takes the newest known state of both.
 */
using Orlith.Firebase;

namespace Orlith.WebConfigurator;

/// <summary>
/// Applies the web's change of the configuration together with the one among the remote values. Where both set a value,
/// the remote one wins. If one can't be fetched, the last known one is used.
/// </summary>
public sealed class WebConfiguratorAndFirebaseRemoteConfigHandler : IRemoteConfigHandler
{
    private const string CachePreference = "firebaseConfigDiffHandlerCache";

    private WebConfiguratorService? _web;
    private IFirebaseRemoteConfigService? _remote;
    private Action? _ready;

    public bool IsAwaitable => false;

    public void Initialize(Action? onReady)
    {
        _ready += onReady;
        if (Core.IsInitialized)
            Start();
        else
            Core.InitializationSucceeded += Start;
    }

    public void Deinitialize(Action? onDone)
    {
        Core.InitializationSucceeded -= Start;
        if (_web != null)
            _web.ConfigDiffDownloaded -= OnDownloaded;
        if (_remote != null)
            _remote.RemoteConfigUpdated -= OnRemoteConfigUpdated;
        onDone?.Invoke();
    }

    private void Start()
    {
        // Keeps a later success of the core from subscribing and applying a second time. It does
        // nothing if Initialize called Start directly.
        Core.InitializationSucceeded -= Start;
        _web = Core.GetService<WebConfiguratorService>();
        _remote = Core.GetService<IFirebaseRemoteConfigService>();
        if (_remote != null)
            _remote.RemoteConfigUpdated += OnRemoteConfigUpdated;
        ApplyAsync().Forget();
    }

    private async Task ApplyAsync()
    {
        if (_web != null)
        {
            // Begun but not awaited yet, so that it runs while the remote values are fetched.
            var download = _web.DownloadConfigDiffAsync();
            if (_remote != null && await _remote.FetchRemoteConfigAsync() is { } values)
                Remember(values);
            // The web's change may take long, since it waits for the player's consent.
            ApplyKnown(_web);
            // The result is not needed here, since Merged reads the last download from the
            // service.
            await download;
            _web.ApplyConfigDiff(Merged(_web));
            // Subscribed only now, so that the first download is applied by the line above and not
            // by the event as well.
            _web.ConfigDiffDownloaded += OnDownloaded;
        }
        // Also reached without the web service, so that whoever waits for readiness isn't left
        // hanging.
        _ready?.Invoke();
        _ready = null;
    }

    private void OnDownloaded(string diff) => _web!.ApplyConfigDiff(Merged(_web));

    private void OnRemoteConfigUpdated(IReadOnlyDictionary<string, string> values, IReadOnlyList<string> changedKeys)
    {
        if (!changedKeys.Contains(_remote!.GetCoreDiffKey()))
            return;
        Remember(values);
        if (_web != null)
            ApplyKnown(_web);
    }

    private static void ApplyKnown(WebConfiguratorService service)
    {
        if (Merged(service) is { Length: > 0 } diff)
            ConfigTools.ApplyPatch(diff, permanent: true);
    }

    /// <summary>
    /// A missing key is stored as empty text, so a change withdrawn from the remote values doesn't
    /// live on in the preferences.
    /// </summary>
    private void Remember(IReadOnlyDictionary<string, string> values) =>
        Preferences.SetString(CachePreference, values.GetValueOrDefault(_remote!.GetCoreDiffKey(), ""));

    private static string Merged(WebConfiguratorService service)
    {
        var web = service.GetLastDownloadedConfigDiff() ?? "";
        var remote = Preferences.GetString(CachePreference);
        if (remote.Length == 0 || remote == web)
            return web;
        if (web.Length == 0)
            return remote;

        try
        {
            var merged = Json.GetPropertyTreeFromJson(web);
            // The order decides who wins: {"a":1,"b":2} from the web and {"b":3} from remote give
            // {"a":1,"b":3}.
            merged.Update(Json.GetPropertyTreeFromJson(remote));
            return Json.GetJsonFromPropertyTree(merged);
        }
        catch (InvalidJsonFormatException error)
        {
            // The web's change was checked when it came, so the remote one must be damaged.
            Log.ErrorFormat("The remote change of the configuration is left out: {0}", error.Message);
            return web;
        }
    }
}
