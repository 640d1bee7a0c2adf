namespace Velmora.Leaderboards;

/// <summary>Something that players compare themselves in.</summary>
public sealed class LeaderboardDefinition : ConfigAsset
{
    /// <summary>Under which it is saved and reported; its name in the text table as well.</summary>
    public string Key { get; set; } = "";

    public string Icon { get; set; } = "";

    public ScoreOrder Order { get; set; }

    public ScoreSubmissionType SubmissionType { get; set; }

    /// <summary>More counts as this; 0 for no limit.</summary>
    public int MaxScore { get; set; }

    /// <summary>Without a score, which counts as 0, one is no better than anybody.</summary>
    public bool IsBetter(int score, int than) =>
        score > 0 && (than <= 0 || (Order == ScoreOrder.LowerIsBetter ? score < than : score > than));
}

public enum ScoreOrder
{
    HigherIsBetter,

    /// <summary>Seconds.</summary>
    LowerIsBetter,
}

/// <summary>Which of a player's scores counts.</summary>
public enum ScoreSubmissionType
{
    BestScore,
    MostRecent,
}

/// <summary>All lists, in the order of their page.</summary>
public sealed class LeaderboardsRegistry : ConfigAssetSingleton<LeaderboardsRegistry>
{
    public List<LeaderboardDefinition> Leaderboards { get; set; } = [];
}
