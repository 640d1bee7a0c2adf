namespace Torvik.Hero.Healing;

public sealed class PotionUsageConfig : ConfigAsset
{
    /// <summary>Seconds until the next cup can be drunk.</summary>
    public int UseCooldown { get; set; } = 5;

    /// <summary>The same in a match, where cups are few.</summary>
    public int CooldownInMatches { get; set; } = 5;
}
