using System.Text.Json.Nodes;

namespace Device;

/// <summary>How the configuration service behaves. Its file may be edited while the game runs.</summary>
public sealed class ConfigurationSettings
{
    public string About { get; set; } =
        "The service from which a released game gets changes of its configuration. A change looks like Core/config.json.";

    /// <summary>What games are told to change.</summary>
    public JsonObject Change { get; set; } = [];

    /// <summary>Seconds before each answer.</summary>
    public float Delay { get; set; }

    /// <summary>It refuses everything.</summary>
    public bool IsBroken { get; set; }
}
