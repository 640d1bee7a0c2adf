using Orlith;
using Torvik.Enemies;

namespace Torvik.Multiplayer;

/// <summary>
/// The numbers of an enemy: those of its kind, or those that one group of it has instead. -1 keeps the number of the
/// kind.
/// </summary>
public class EnemyTemplateStats : IEnemyStats
{
    [SerializeToJsonAs("hp")]
    public int Health { get; set; } = -1;

    [SerializeToJsonAs("dmg")]
    public int Damage { get; set; } = -1;

    /// <summary>Here 0 counts, too: a group without a value has no such damage.</summary>
    [SerializeToJsonAs("pD")]
    public float PercentageDamage { get; set; }

    [SerializeToJsonAs("hR")]
    public int HitReduction { get; set; } = -1;

    [SerializeToJsonAs("aS")]
    public float AttackSpeed { get; set; } = -1;

    [SerializeToJsonAs("aR")]
    public float AttackRange { get; set; } = -1;

    /// <summary>Less than 1 keeps the number of the kind.</summary>
    [SerializeToJsonAs("c")]
    public int CurrencyDrop { get; set; } = 1;

    [SerializeToJsonAs("lv")]
    public int DisplayLevel { get; set; } = -1;

    /// <summary>The numbers of a kind, with those that are set here in their place.</summary>
    public EnemyTemplateStats Over(IEnemyStats kind) =>
        new()
        {
            Health = Health < 0 ? kind.Health : Health,
            Damage = Damage < 0 ? kind.Damage : Damage,
            PercentageDamage = PercentageDamage >= 0 ? PercentageDamage : kind.PercentageDamage,
            HitReduction = HitReduction < 0 ? kind.HitReduction : HitReduction,
            AttackSpeed = AttackSpeed >= 0 ? AttackSpeed : kind.AttackSpeed,
            AttackRange = AttackRange >= 0 ? AttackRange : kind.AttackRange,
            CurrencyDrop = CurrencyDrop < 1 ? kind.CurrencyDrop : CurrencyDrop,
            DisplayLevel = DisplayLevel < 0 ? kind.DisplayLevel : DisplayLevel,
        };
}
