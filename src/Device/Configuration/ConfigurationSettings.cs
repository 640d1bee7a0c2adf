using System.Text.Json.Nodes;

namespace Device;

/// <summary>How the configuration service behaves. The file may be edited while the game runs.</summary>
public sealed class ConfigurationSettings
{
    public string About { get; set; } =
        "The service from which a released game gets changes of its configuration. A change looks like Core/config.json.";

    /// <summary>The change that games are told to make.</summary>
    public JsonObject Change { get; set; } = [];

    /// <summary>Seconds until each answer.</summary>
    public float Delay { get; set; }

    /// <summary>Whether the service refuses everything.</summary>
    public bool IsBroken { get; set; }
}
