namespace Torvik.Statistics;

/// <summary>Which statistics characters have, and the numbers with which a player begins.</summary>
public sealed class StatisticsCollection : ConfigAssetSingleton<StatisticsCollection>
{
    public IReadOnlyList<PlayerDefaultStat> PlayerDefaultStats { get; set; } = [];

    /// <summary>The ids of a player's statistics.</summary>
    public IReadOnlyList<string> List { get; set; } = [];

    public IReadOnlyList<string> EnemyList { get; set; } = [];

    /// <returns>0 if the statistic is not listed.</returns>
    public float GetDefaultStat(string statId) => PlayerDefaultStats.FirstOrDefault(stat => stat.Id == statId).Value;
}

public readonly record struct PlayerDefaultStat(string Id, float Value);
