namespace Torvik.Hero.Stats;

/// <summary>How much the player's gear counts; in matches all begin equally strong.</summary>
public sealed class PlayerStatsModificationConfig : ConfigAsset
{
    public float WeaponDamageMultiplier { get; set; } = 1;
    public float PickaxeDamageMultiplier { get; set; } = 1;

    /// <summary>How much gear counts beyond the plain things with which everybody begins, from 0 to 1.</summary>
    public float Share { get; set; } = 1;
}
