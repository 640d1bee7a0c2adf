namespace Orlith;

/// <summary>How the SDK starts.</summary>
public sealed class ServicesFacadeConfigNode : ConfigNode
{
    public const string ConfigKey = "servicesFacade";

    public override string Key => ConfigKey;

    /// <summary>The class that may change the configuration before services read it.</summary>
    public string RemoteConfigHandlerTypeName { get; set; } = "";

    /// <summary>Whether services wait for that class, where it can be waited for.</summary>
    public bool WaitForRemoteConfig { get; set; }

    /// <summary>Full names of classes without which the SDK starts all the same.</summary>
    public List<string> IgnoredInitializationFailureTypes { get; set; } = [];
}
