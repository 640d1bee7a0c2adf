using Torvik.Combat;
using Torvik.Economy;
using Torvik.Hero;
using Torvik.Hero.Attacks;
using Torvik.Statistics;

namespace Torvik.Multiplayer;

/// <summary>Gives its digger, a player or a bot, more health in a match the better the weapon is.</summary>
public sealed class MultiplayerAdditionalHealthUpgrade : Component
{
    private PlayerUpgradeNodeHolder _weapon = null!;
    private float _given;

    /// <summary>The upgrade whose value, at the level of the weapon, is the additional health.</summary>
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
        // A player who was lost while he lay on the ground gets his tools back first. He would get up with nothing but
        // this health.
        if (!player.Health.IsDead)
            player.Health.Add((int)more);
    }
}
