namespace Torvik.Hero.Stats;

/// <summary>How much of the player's gear counts; matches begin everybody on a like footing.</summary>
public sealed class PlayerStatsModificationConfig : ConfigAsset
{
    public float WeaponDamageMultiplier { get; set; } = 1;
    public float PickaxeDamageMultiplier { get; set; } = 1;

    /// <summary>0 to 1: how much counts of what gear gives beyond the plain things with which everybody begins.</summary>
    public float Share { get; set; } = 1;
}
