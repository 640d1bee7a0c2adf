namespace Device;

/// <summary>Which versions of the SDK's modules there are. The file may be edited while the game runs.</summary>
public sealed class ModuleReleaseSettings
{
    /// <summary>Seconds before each answer.</summary>
    public float Delay { get; set; }

    /// <summary>It answers with an error.</summary>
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
    /// <summary>Why nobody should use it any more.</summary>
    public string Flaw { get; init; } = "";
}
