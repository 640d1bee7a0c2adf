namespace Device;

/// <summary>How the promotion server behaves. The file may be edited while the game runs.</summary>
public sealed class PromotionSettings
{
    /// <summary>Seconds until each answer.</summary>
    public float Delay { get; set; }

    /// <summary>Whether the server doesn't answer at all.</summary>
    public bool IsAway { get; set; }

    /// <summary>Whether the server answers only that it can't help.</summary>
    public bool IsFailing { get; set; }

    /// <summary>Whether the server has no advertisements.</summary>
    public bool IsEmpty { get; set; }

    /// <summary>Whether the server answers with something that is no list of advertisements.</summary>
    public bool IsWrong { get; set; }

    /// <summary>Whether only half of each file arrives.</summary>
    public bool CutsFilesOff { get; set; }

    /// <summary>
    /// The order in which the providers of advertisements take turns: m for the networks, c for the studio's own games.
    /// </summary>
    public string Pattern { get; set; } = "mmc";
}
