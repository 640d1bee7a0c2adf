namespace Velmora.Leaderboards;

/// <summary>A list in which players compare their scores.</summary>
public sealed class LeaderboardDefinition : ConfigAsset
{
    /// <summary>The key under which it is saved and reported, and finds its name in the text table.</summary>
    public string Key { get; set; } = "";

    public string Icon { get; set; } = "";

    public ScoreOrder Order { get; set; }

    public ScoreSubmissionType SubmissionType { get; set; }

    /// <summary>The highest score that counts; 0 for no limit.</summary>
    public int MaxScore { get; set; }

    /// <summary>Whether a score is better than another one. 0 stands for no score and is never better.</summary>
    public bool IsBetter(int score, int than) =>
        score > 0 && (than <= 0 || (Order == ScoreOrder.LowerIsBetter ? score < than : score > than));
}

public enum ScoreOrder
{
    HigherIsBetter,

    /// <summary>The scores are seconds.</summary>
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
