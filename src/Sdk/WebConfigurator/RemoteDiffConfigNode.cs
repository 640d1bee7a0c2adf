namespace Orlith.WebConfigurator;

/// <summary>Comes with each change of the configuration and says which change it is.</summary>
public sealed class RemoteDiffConfigNode : ConfigNode
{
    public const string ConfigKey = "diffInfo";

    public override string Key => ConfigKey;

    /// <summary>The experiment's identifier; empty for a change outside of experiments.</summary>
    public string ExperimentUuid { get; set; } = "";

    public string ExperimentDiffShortId { get; set; } = "";
    public string DiffUuid { get; set; } = "";
    public string GroupName { get; set; } = "";
}
