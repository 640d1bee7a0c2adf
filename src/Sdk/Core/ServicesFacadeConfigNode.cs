using Orlith.Assets;
using Orlith.Localization;
using Orlith.Serialization.JsonSchema;

namespace Orlith;

/// <summary>How the SDK starts.</summary>
public sealed class ServicesFacadeConfigNode : ConfigNode
{
    public const string ConfigKey = "servicesFacade";

    public override string Key => ConfigKey;

    /// <summary>The class that may change the configuration before services read it.</summary>
    [TypeSelector(typeof(IRemoteConfigHandler))]
    public string RemoteConfigHandlerTypeName { get; set; } = "";

    /// <summary>Whether services wait for that class, where it can be waited for.</summary>
    public bool WaitForRemoteConfig { get; set; }

    public ServicesConfig ServicesConfig { get; set; } = new();

    /// <summary>Full names of classes that may fail: the SDK starts all the same.</summary>
    public List<string> IgnoredInitializationFailureTypes { get; set; } = [];
}

/// <summary>Full names of the classes that replace the usual ones. They are read when the services are made.</summary>
public sealed class ServicesConfig
{
    [TypeSelector(typeof(IActivityService))]
    public string ActivityModuleType { get; set; } = "";

    [TypeSelector(typeof(IAssetsService))]
    public string AssetsServiceType { get; set; } = "";

    [TypeSelector(typeof(ILocalizationService))]
    public string LocalizationServiceType { get; set; } = "";

    [TypeSelector(typeof(IMonoBehaviourHostService))]
    public string MonoBehaviourHostServiceType { get; set; } = "";
}
