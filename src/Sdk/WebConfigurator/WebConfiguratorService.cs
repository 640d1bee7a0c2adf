using Orlith.Firebase;

namespace Orlith.WebConfigurator;

/// <summary>
/// Brings changes of the configuration, and the variants of experiments, from the web into the running SDK.
/// </summary>
[RequiredServices]
[InitializeAfterServices(typeof(IFirebaseService), typeof(IFirebaseRemoteConfigService), typeof(IConsentService))]
public sealed class WebConfiguratorService : CoreService
{
    private const string NewUserPreference = "webConfiguratorNewUser";
    private const string PermissionKey = "ENABLE_FENNICK_REMOTE_CONFIG";

    private readonly ConfigDiffCancellationHandler _cancellation = new();
    private Task<string?>? _download;
    private WebAnswer? _arrival;
    private bool _isNewUser;

    public event Action<string>? ConfigDiffDownloaded;
    public event Action? ConfigDiffApplied;

    public bool IsDownloadingConfigDiff => _download is { IsCompleted: false };
    public bool HasDownloadedConfigDiff => _download is { IsCompletedSuccessfully: true, Result: not null };
    public bool HasAppliedConfigDiff { get; private set; }

    public bool TesterMode
    {
        get => Preferences.GetInt(DiffRequest.TesterModePreference) == 1;
        set => Preferences.SetInt(DiffRequest.TesterModePreference, value ? 1 : 0);
    }

    public string? GetLastDownloadedConfigDiff() => ConfigDiffCache.Read();

    /// <summary>Downloads the change. Callers who ask during a download share it.</summary>
    /// <returns>Null after a failure.</returns>
    public Task<string?> DownloadConfigDiffAsync() =>
        IsDownloadingConfigDiff ? _download! : _download = DownloadAsync();

    /// <param name="diff">The change; empty if there is nothing to change.</param>
    public void ApplyConfigDiff(string? diff)
    {
        if (!string.IsNullOrEmpty(diff))
            ConfigTools.ApplyPatch(diff, permanent: true);
        if (!string.IsNullOrEmpty(diff) && _arrival != null)
            DiffArrivalReport.SendAsync(_arrival).Forget();
        _arrival = null;
        SetUpConfigAnalytics();
        HasAppliedConfigDiff = true;
        ConfigDiffApplied?.Invoke();
    }

    /// <returns>False after a failed download, which changes nothing.</returns>
    public async Task<bool> DownloadAndApplyConfigDiffAsync()
    {
        if (await DownloadConfigDiffAsync() is not { } diff)
            return false;
        // A handler that listens to downloads has applied the change by now, maybe together with changes from
        // elsewhere.
        if (_arrival != null)
            ApplyConfigDiff(diff);
        return true;
    }

    /// <summary>Lets analytics compare the groups of an experiment.</summary>
    public static void SetUpConfigAnalytics()
    {
        var applied = Core.Config.GetConfigNode<RemoteDiffConfigNode>();
        if (applied.DiffUuid.Length == 0 || Core.GetService<IFirebaseService>() is not { } analytics)
            return;

        var isExperiment = applied.ExperimentUuid.Length > 0;
        analytics.SetUserPropertyString("diffUuid", isExperiment ? applied.DiffUuid : "");
        analytics.SetUserPropertyString("groupDiffUuid", isExperiment ? "" : applied.DiffUuid);
        if (!isExperiment)
            analytics.LogEvent("groupDiff", new Dictionary<string, object?> { ["uuid"] = applied.DiffUuid });
    }

    /// <summary>
    /// Keeps the next download from beginning an experiment. Something was reported about the player that would not be
    /// true any more.
    /// </summary>
    public void ScheduleNextExperimentDiffCancellation() => _cancellation.CancelNextExperimentDiff = true;

    protected override void Initialize()
    {
        _isNewUser = !Preferences.Has(NewUserPreference);
        Preferences.SetInt(NewUserPreference, 1);
    }

    protected override void Deinitialize() { }

    private async Task<string?> DownloadAsync()
    {
        var settings = Core.Config.GetConfigNode<WebConfiguratorConfigNode>();
        var consent = Core.GetService<IConsentService>();
        if (settings.WaitForConsentBeforeDiffDownload && consent?.DidAskForConsent(ConsentType.Legal) == false)
        {
            Log.Info("Web Configurator Remote Config Handler waiting for consent");
            await Frames.Until(() => consent.DidAskForConsent(ConsentType.Legal));
        }
        if (settings.EnableFirebaseFallback && !await IsAllowedAsync())
            return null;

        // There is one answer for each service, and none of them is this one.
        var answers = consent?.GetConsents(ConsentType.Legal) ?? [];
        var hasConsent = answers.Count > 0 && answers.All(static answer => answer.Status == ConsentStatus.Granted);
        if (await new DiffRequest(settings, hasConsent, _isNewUser).SendAsync() is not { } answer)
            return null;
        _arrival = answer;
        var diff = answer.Text;
        if (_cancellation.CancelDiffIfRequested(diff, settings.WebRequestConfiguration))
            diff = GetLastDownloadedConfigDiff() ?? "";
        ConfigDiffCache.Save(diff);
        ConfigDiffDownloaded?.Invoke(diff);
        return diff;
    }

    /// <summary>The remote values can switch the service off.</summary>
    private static async Task<bool> IsAllowedAsync()
    {
        if (Core.GetService<IFirebaseRemoteConfigService>() is not { } remote)
        {
            Log.ErrorFormat(
                "Firebase fallback is enabled, but implementation of '{0}' could not be found.",
                nameof(IFirebaseRemoteConfigService)
            );
            return false;
        }
        return await remote.FetchRemoteConfigAsync() is { } values
            && values.GetValueOrDefault(PermissionKey, "true").Equals("true", StringComparison.OrdinalIgnoreCase);
    }
}
