/*
 * Takes a snapshot of a player's lasting progress as one flat table of names and whole numbers, so
 * that two moments can be compared. Now fills the table through Count, while Write and Read carry
 * it as JSON from one program to the next. Differences and LossesTo go through the keys of this
 * snapshot and look each one up in the other, so both need the same keys; a key that only this one
 * has makes them throw.
 */
using System.Globalization;
using System.Text.Json;
using Torvik.Caves;
using Torvik.Content.Economy;
using Torvik.Content.Pass;
using Torvik.Content.Relics;
using Torvik.Content.Skills;
using Torvik.Economy;
using Torvik.Items;
using Torvik.Levels;
using Torvik.Mining;
using Torvik.Pass;
using Velmora;

namespace Bench.Play;

/// <summary>Everything that a player has gained and spent, as it is saved at one moment.</summary>
internal sealed class Belongings
{
    private readonly Dictionary<string, int> _counts;

    private Belongings(Dictionary<string, int> counts) => _counts = counts;

    /// <summary>Counts what the player has now. Things that he only has within a match don't count.</summary>
    public static Belongings Now()
    {
        var belongings = new Belongings([]);
        PlayedValues.Current.InEarnest(() => Count(belongings._counts));
        return belongings;
    }

    /// <summary>
    /// Expects text from Write; malformed text throws.
    /// </summary>
    public static Belongings Read(string written) => new(JsonSerializer.Deserialize<Dictionary<string, int>>(written)!);

    public string Write() => JsonSerializer.Serialize(_counts);

    /// <summary>
    /// The groups share one table, so their ids must differ from each other: a later group
    /// overwrites an equal key.
    /// </summary>
    private static void Count(Dictionary<string, int> counts)
    {
        foreach (var currency in Currencies.All.List)
            counts[currency.Id] = currency.Value;
        foreach (var upgrade in (UpgradeNode[])[Upgrades.Pickaxe, Upgrades.Weapon, Upgrades.Backpack])
            counts[upgrade.Id] = upgrade.Level;
        counts["level"] = LevelNodes.Main.Value;
        // The sum keeps the total from falling when a level is gained. With level value 2, 100 and
        // 150 points for the first two levels, 30 points now and 5 under way, it is 285.
        counts["experience"] = CountExperience(LevelNodes.Main);
        foreach (var season in (PassSeason[])[PassSeasons.FirstLease, PassSeasons.NightShift])
            (counts[$"level of {season.Id}"], counts[season.Id]) = (
                season.Level.Value,
                season.Rewards.Concat(season.FreeRewards).Count(static reward => reward.IsClaimed)
            );
        foreach (var item in InventoryItemsCollection.Instance.List)
            (counts[item.Id], counts[$"level of {item.Id}"]) = (item.Upgrades.TotalCards, item.Upgrades.Level);
        foreach (var skill in Lessons.All.Everything)
            counts[skill.Id] = skill.Level;
        foreach (var relic in RelicList.All)
            counts[relic.Id] = relic.FullTrophy.Count(static part => part.IsFound);
        // Gives 0 for a locked floor, 1 if it is open in one of the two modes and 2 if in both.
        foreach (var floor in CaveLoadSettingsCollection.Instance.List)
            counts[floor.Id] = (floor.IsUnlockedInNormal ? 1 : 0) + (floor.IsUnlockedInHard ? 1 : 0);
        var ore = DataSaveManager.Instance.GetProperty("player_backpack", new BackpackData());
        counts["ore"] = ore.Value.Items.Sum(static item => item.Count);
    }

    /// <summary>
    /// Counts all experience since the beginning, with the points that are still flying to the player. Each new level
    /// begins at 0.
    /// </summary>
    private static int CountExperience(LevelNode level) =>
        Enumerable.Range(0, level.Value).Sum(level.ExpPerLevel.GetValue)
        + level.CurrentExp
        + DataSaveManager.Instance.GetProperty("experience_under_way", 0).Value;

    /// <summary>Lists the things whose numbers differ.</summary>
    public IEnumerable<string> Differences(Belongings other) =>
        _counts
            .Where(count => other._counts[count.Key] != count.Value)
            .Select(count => $"{count.Key} {count.Value} instead of {other._counts[count.Key]}");

    /// <summary>Lists the things of which there are fewer later.</summary>
    public IEnumerable<string> LossesTo(Belongings later) =>
        _counts
            .Where(count => later._counts[count.Key] < count.Value)
            .Select(count => $"{later._counts[count.Key]} of {count.Value} {count.Key}");

    /// <summary>
    /// The stored level begins at 0 and the shown one at 1, so a stored 4 reads as level 5.
    /// </summary>
    public override string ToString() =>
        string.Create(
            CultureInfo.InvariantCulture,
            $"level {_counts["level"] + 1}, {_counts[Currencies.Coins.Id]} coins, {_counts[Currencies.Gems.Id]} gems, {_counts["ore"]} ore"
        );
}
