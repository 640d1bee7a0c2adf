namespace Device;

/// <summary>
/// The versions of the SDK's modules that have been released. The file may be edited while the game runs.
/// </summary>
public sealed class ModuleReleaseSettings
{
    /// <summary>Seconds until each answer.</summary>
    public float Delay { get; set; }

    /// <summary>Whether the service answers with an error.</summary>
    public bool IsBroken { get; set; }

    public IReadOnlyList<ModuleRelease> Releases { get; set; } =
    [
        new("ironsource", "1.0.0", new(2026, 9, 14)),
        new("ironsource", "1.0.1", new(2026, 10, 5)),
        new("ironsource", "1.1.0", new(2026, 11, 30)),
        new("appsflyer_sdk", "1.0.0", new(2026, 10, 19)),
        new("quillan_cross_promotion", "1.0.0", new(2026, 11, 2)) { Flaw = "Counts clicks twice on slow networks." },
        new("quillan_cross_promotion", "1.0.1", new(2026, 11, 9)),
        new("advertisements_pattern_selector", "1.0.0", new(2026, 11, 23)),
    ];
}

public sealed record ModuleRelease(string ModuleId, string Version, DateTime Date)
{
    /// <summary>The reason why nobody should use this version any more; empty if it is fine.</summary>
    public string Flaw { get; init; } = "";
}
