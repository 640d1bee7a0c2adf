namespace Torvik.Statistics;

/// <summary>How much of an item's damage counts; matches begin everybody on a like footing.</summary>
public sealed class PlayerStatsModificationConfig : ConfigAsset
{
    public float WeaponDamageMultiplier { get; set; } = 1;
    public float PickaxeDamageMultiplier { get; set; } = 1;
}
