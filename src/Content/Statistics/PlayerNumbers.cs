/*
 * Declares which statistics and which kinds of modificator the player and the enemies have, and
 * the numbers the player starts with. Each property asks Assets.Asset for its collection and
 * passes a callback that fills in the lists. Each starting number belongs to a statistic that is
 * also in List, so change the two together.
 */
using Torvik.Statistics;

namespace Torvik.Content.Statistics;

[Content]
public static class PlayerNumbers
{
    /// <summary>The digger's numbers without any gear. Reach and the speed of swings come with the tools.</summary>
    public static StatisticsCollection Statistics =>
        Assets.Asset<StatisticsCollection>(all =>
        {
            all.List =
            [
                StatsNames.Armor,
                StatsNames.Hp,
                StatsNames.BlockChance,
                StatsNames.Speed,
                StatsNames.Damage,
                StatsNames.CriticalChance,
                StatsNames.KnockBack,
                StatsNames.Range,
                StatsNames.AttackSpeed,
                StatsNames.MiningSpeed,
                StatsNames.MiningDamage,
            ];
            // ExpForArena stands only in this list, while critical chance, knock-back and the two
            // mining numbers stand only in the player's.
            all.EnemyList =
            [
                StatsNames.Speed,
                StatsNames.Hp,
                StatsNames.Armor,
                StatsNames.Damage,
                StatsNames.AttackSpeed,
                StatsNames.Range,
                StatsNames.ExpForArena,
                StatsNames.BlockChance,
            ];
            // The other statistics of List get no starting value from this table. Chances are
            // fractions: .05 is one in twenty.
            all.PlayerDefaultStats =
            [
                new(StatsNames.Hp, 100),
                new(StatsNames.Speed, 7.5f),
                new(StatsNames.CriticalChance, .05f),
            ];
        });

    public static ModificatorCollection Modificators =>
        Assets.Asset<ModificatorCollection>(all =>
        {
            all.List = [ModificatorCollection.Equipment, ModificatorCollection.Buff, ModificatorCollection.Knack];
            // Enemies take buffs only; equipment and knacks are left to the player's list.
            all.EnemyList = [ModificatorCollection.Buff];
        });
}
