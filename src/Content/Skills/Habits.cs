using Torvik.Content.Economy;
using Torvik.Economy;
using Torvik.Skills;

namespace Torvik.Content.Skills;

/// <summary>
/// Habits of the digger, which work by themselves. None of them makes a blow stronger, so floors take as long as
/// before.
/// </summary>
[Content]
public static class Habits
{
    private static readonly int[] Prices = [40, 60, 80];

    public static PlayerModifyUpgradeSkill SecondCup => Habit("second_cup", CupRest, "stat_rest", isLessBetter: true);

    public static PlayerModifyUpgradeSkill LongBreath => Habit("long_breath", Breath, "stat_frenzy");

    public static PlayerModifyUpgradeSkill LongWick => Habit("long_wick", Wick, "lamp_juice");

    /// <summary>The part of the usual time until the next cup of tea.</summary>
    public static UpgradeNode CupRest => Part("second_cup", 100, 80, 65, 50);

    /// <summary>How much longer than usual a frenzy lasts.</summary>
    public static UpgradeNode Breath => Part("long_breath", 100, 110, 120, 130);

    /// <summary>How much longer than usual lamp juice lasts.</summary>
    public static UpgradeNode Wick => Part("long_wick", 100, 125, 150, 200);

    /// <param name="percents">The percents before the habit is learned, and on each of its levels.</param>
    private static UpgradeNode Part(string id, params int[] percents) =>
        Assets.Asset<UpgradeNode>(
            upgrade =>
            {
                upgrade.Id = id;
                upgrade.PriceCurrency = Currencies.Gems;
                // Levels of upgrades begin with 1.
                upgrade.Values = new($"{id}_percent", [percents[0], .. percents]);
                upgrade.ValueMultiplier = new($"{id}_multiplier", .01f);
            },
            $"{id}_upgrade"
        );

    private static PlayerModifyUpgradeSkill Habit(
        string id,
        UpgradeNode upgrade,
        string stat,
        bool isLessBetter = false
    ) =>
        Assets.Asset<PlayerModifyUpgradeSkill>(
            habit =>
            {
                habit.Id = id;
                habit.Kind = SkillKind.Habit;
                habit.PriceCurrency = Currencies.Gems;
                habit.Prices = Prices;
                habit.UpgradeNode = upgrade;
                habit.BaseLevel = 2;
                habit.Stat = stat;
                habit.IsLessBetter = isLessBetter;
            },
            id
        );
}
