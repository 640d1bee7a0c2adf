namespace Velmora.Achievements;

/// <summary>Something that the player is remembered for.</summary>
public sealed class AchievementDefinition : ConfigAsset
{
    /// <summary>The key under which it is saved and reported, and finds its texts.</summary>
    public string Key { get; set; } = "";

    public string Icon { get; set; } = "";

    /// <summary>The progress at which it is done.</summary>
    public float TargetValue { get; set; } = 1;

    /// <summary>True if only players who have done it are told what it is for.</summary>
    public bool IsHidden { get; set; }

    public AchievementRarity Rarity { get; set; }

    public int Points =>
        Rarity switch
        {
            AchievementRarity.Legendary => 100,
            AchievementRarity.Epic => 50,
            AchievementRarity.Rare => 25,
            _ => 10,
        };
}

public enum AchievementRarity
{
    Common,
    Rare,
    Epic,
    Legendary,
}
