namespace Device;

/// <summary>How the promotion server behaves. Its file may be edited while the game runs.</summary>
public sealed class PromotionSettings
{
    /// <summary>Seconds before each answer.</summary>
    public float Delay { get; set; }

    /// <summary>Nobody answers.</summary>
    public bool IsAway { get; set; }

    /// <summary>It answers only that it can't answer.</summary>
    public bool IsFailing { get; set; }

    /// <summary>It has no advertisements.</summary>
    public bool IsEmpty { get; set; }

    /// <summary>It answers with something that is no list of advertisements.</summary>
    public bool IsWrong { get; set; }

    /// <summary>Only half of each file arrives.</summary>
    public bool CutsFilesOff { get; set; }

    /// <summary>How the providers of advertisements take turns: m the networks, c the studio's own games.</summary>
    public string Pattern { get; set; } = "mmc";
}
