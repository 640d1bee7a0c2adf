using Orlith.Serialization.JsonSchema;

namespace Orlith.WebConfigurator;

/// <summary>Says where this build finds its changes of configuration on the web.</summary>
public sealed class WebConfiguratorConfigNode : ConfigNode
{
    private const int LongestTimeout = 600;

    public override string Key => "ConfigServiceConfigNode";

    public List<PlatformVersionConfig> PlatformVersionConfigs { get; set; } = [];

    /// <summary>A version that the service is asked for instead of the application's own.</summary>
    public string CustomVersionName { get; set; } = "";

    public bool UseCustomVersionName { get; set; }
    public string FennickHubAppId { get; set; } = "";
    public string FirebaseProjectId { get; set; } = "";
    public string PanelApplicationId { get; set; } = "";
    public ApplicationIdSource PanelApplicationIdSource { get; set; } = ApplicationIdSource.ImportedFennickHubAppId;
    public WebRequestConfiguration WebRequestConfiguration { get; set; } = new();

    /// <summary>Waits with the download until the player was asked for consent.</summary>
    public bool WaitForConsentBeforeDiffDownload { get; set; } = true;

    /// <summary>Lets a remote value decide whether to ask the service at all.</summary>
    public bool EnableFirebaseFallback { get; set; }

    /// <summary>The stroke through the corners of the screen that opens the hidden menu.</summary>
    public string SecretMenuSequence { get; set; } = "BR;BR;BR;BR;BR";

    /// <summary>Whether attribution also hears of changes outside of experiments.</summary>
    public bool SendGroupDiffToAppsFlyer { get; set; }

    [DontSerializeToJson]
    public string ApplicationVersionName => UseCustomVersionName ? CustomVersionName : Application.Version;

    [DontSerializeToJson]
    public string ApplicationId =>
        PanelApplicationIdSource switch
        {
            ApplicationIdSource.Manual => PanelApplicationId,
            ApplicationIdSource.ImportedFirebaseProjectId => FirebaseProjectId,
            _ => FennickHubAppId,
        };

    /// <summary>
    /// Keeps the timeout in bounds. After a change that leaves no time for an answer, the service could never take it
    /// back.
    /// </summary>
    public override bool Validate()
    {
        var web = WebRequestConfiguration;
        var timeout = web.TimeoutSeconds;
        web.TimeoutSeconds = Math.Clamp(timeout, 1, LongestTimeout);
        return timeout != web.TimeoutSeconds;
    }

    /// <returns>The service's identifier of this version's configuration; null if it wasn't uploaded.</returns>
    public string? FindVersionConfigUuid(string platform)
    {
        var uploaded = PlatformVersionConfigs.Find(config =>
            config.PlatformName == platform && (config.ApplicationId == ApplicationId || config.ApplicationId == "")
        );
        return uploaded?.VersionName == ApplicationVersionName ? uploaded.PlatformVersionConfigUuid : null;
    }
}

public enum ApplicationIdSource
{
    Manual,
    ImportedFennickHubAppId,
    ImportedFirebaseProjectId,
}

/// <summary>The configuration of one version that was uploaded to the service.</summary>
public sealed class PlatformVersionConfig
{
    public string ApplicationId { get; set; } = "";
    public string PlatformName { get; set; } = "";
    public string VersionName { get; set; } = "";
    public string PlatformVersionConfigUuid { get; set; } = "";
}

/// <summary>The service's addresses.</summary>
public sealed class WebRequestConfiguration
{
    /// <summary>
    /// The service's address, with a slash at the end. If it is empty, the phone's own service is asked.
    /// </summary>
    [JsonDisableRemoteChanges]
    public string RequestUrl { get; set; } = "";

    [DontSerializeToJson]
    public string Server => RequestUrl.Length > 0 ? RequestUrl : Device.Handset.Current.Configuration.Address;

    [JsonDisableRemoteChanges]
    public string GetDiffEndpoint { get; set; } = "runtime/get-diff";

    [JsonDisableRemoteChanges]
    public string GetDiffByNameEndpoint { get; set; } = "runtime/get-diff-by-name";

    [JsonDisableRemoteChanges]
    public string CancelExperimentDiffDistributionEndpoint { get; set; } = "runtime/cancel-diff-distribution";

    [JsonMinimum(0, exclusive: true)]
    public int TimeoutSeconds { get; set; } = 10;
}
