using Torvik.Economy;
using Torvik.Effects;
using Torvik.Hero;
using Torvik.Statistics;

namespace Torvik.Multiplayer;

/// <summary>During a match the player of this game holds out longer the better his weapon is.</summary>
public sealed class MultiplayerAdditionalHealthUpgrade : Component
{
    private PlayerFacade? _player;
    private float _given;

    /// <summary>Its value is the health that comes on top. It has the level of the weapon.</summary>
    public required UpgradeNode HealthUpgradeNode { get; init; }

    protected override void OnCreate()
    {
        base.OnCreate();
        HealthUpgradeNode.SetLevel(1);
        PlayerFacade.Follow(this, Accompany, Leave);
    }

    private void Accompany(PlayerFacade player)
    {
        _player = player;
        player.WeaponUpgrade.LevelChanged += Grow;
    }

    private void Leave(PlayerFacade player) => player.WeaponUpgrade.LevelChanged -= Grow;

    private void Grow()
    {
        HealthUpgradeNode.SetLevel(_player!.WeaponUpgrade.Level);
        var more = HealthUpgradeNode.Value - _given;
        if (more <= 0)
            return;
        _given += more;
        _player.EffectsHandler.TryAddBuff(new BuffInfo { StatId = StatsNames.Hp, Value = more });
        _player.Health.Add((int)more);
    }
}
