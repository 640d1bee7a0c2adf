using Torvik.Combat;
using Torvik.Economy;
using Torvik.Hero;
using Torvik.Hero.Attacks;
using Torvik.Statistics;

namespace Torvik.Multiplayer;

/// <summary>During a match its digger, a player or a bot, holds out longer the better the weapon is.</summary>
public sealed class MultiplayerAdditionalHealthUpgrade : Component
{
    private PlayerUpgradeNodeHolder _weapon = null!;
    private float _given;

    /// <summary>Its value at the level of the weapon is the health that comes on top.</summary>
    public required UpgradeNode HealthUpgradeNode { get; init; }

    protected override void OnCreate()
    {
        _weapon = Need<PlayerAttack>().CombatUpgrade;
        _weapon.LevelChanged += Grow;
    }

    protected override void OnDestroy() => _weapon.LevelChanged -= Grow;

    private void Grow()
    {
        var more = HealthUpgradeNode.GetValueForLevel(_weapon.Level) - _given;
        if (more <= 0)
            return;
        _given += more;
        var player = Need<PlayerFacade>();
        player.EffectsHandler.TryAddBuff(new BuffInfo { StatId = StatsNames.Hp, Value = more });
        // Whoever was lost while he lay there gets his tools back first, and would get up with nothing but this.
        if (!player.Health.IsDead)
            player.Health.Add((int)more);
    }
}
