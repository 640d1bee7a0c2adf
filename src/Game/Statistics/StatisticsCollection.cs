namespace Torvik.Statistics;

/// <summary>Which statistics characters have, and with which numbers a player begins.</summary>
public sealed class StatisticsCollection : ConfigAssetSingleton<StatisticsCollection>
{
    public IReadOnlyList<PlayerDefaultStat> PlayerDefaultStats { get; set; } = [];

    /// <summary>A player's.</summary>
    public IReadOnlyList<string> List { get; set; } = [];

    public IReadOnlyList<string> EnemyList { get; set; } = [];

    /// <returns>0 for a statistic that is not listed.</returns>
    public float GetDefaultStat(string statId) => PlayerDefaultStats.FirstOrDefault(stat => stat.Id == statId).Value;
}

public readonly record struct PlayerDefaultStat(string Id, float Value);
