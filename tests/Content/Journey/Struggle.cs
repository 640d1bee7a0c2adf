using Torvik.Bosses;
using Torvik.Content.Bosses.Tests;
using Torvik.Content.Enemies.Tests;
using Torvik.Enemies;
using Torvik.Enemies.Zones;
using Torvik.Hero;
using Torvik.Hero.Healing;
using Torvik.Skills;

namespace Torvik.Content.Journey.Tests;

/// <summary>One fight for a camp or with a boss, in the manner of a player.</summary>
internal sealed class Struggle(Game game, CombatZone camp, Temper temper)
{
    private readonly Fighter _fighter = new(game, camp, temper.Manner);
    private readonly Duellist _duellist = new(temper.Skill, game.Random);
    private Enemy? _boss;

    public CombatZone Camp => camp;

    public override string ToString() => _fighter.ToString();

    /// <returns>Where to push the stick in this frame.</returns>
    public Vector2 Act(PlayerFacade player)
    {
        player.UseSkills(SkillKind.Fight);
        if (!_boss.Exists())
            _boss = game.Scenes.Find<Boss>()?.Get<Enemy>();
        if (_boss is { Health.IsDead: false })
            return _duellist.Act(player, _boss);

        if (player.Health.Percent < temper.Thirst)
            player.Tea.Drink();
        return _fighter.Act();
    }
}
