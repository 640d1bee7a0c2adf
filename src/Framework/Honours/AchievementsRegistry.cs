namespace Velmora.Achievements;

/// <summary>All that can be achieved, in the order of its page.</summary>
public sealed class AchievementsRegistry : ConfigAssetSingleton<AchievementsRegistry>
{
    public List<AchievementDefinition> Achievements { get; set; } = [];
}
