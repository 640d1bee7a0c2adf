/*
 * Builds lists of StatChange lines, each with an icon, a label key, a current value and an
 * optional next value. Compare sets two stat objects side by side, choosing the overload by the
 * runtime type of the first. Of starts from the player's totals and adds the signed changes that
 * Difference packs into a Gain, while BonusesOf sums worn items twice, once with the candidate
 * swapped in. The weapon and armour comparisons and BonusesOf pass through Seen, which drops empty
 * lines; Of and the backpack comparison do not. Nothing is kept between calls.
 */
using Torvik.Hero;
using Torvik.Items;
using Torvik.Statistics;
using Torvik.Ui;

namespace Torvik.Equipment;

/// <summary>Turns the numbers of things to wear into lines to read and to compare.</summary>
public static class ItemFigures
{
    /// <param name="now">The numbers to compare with.</param>
    /// <param name="next">The other numbers; null shows <paramref name="now"/> alone.</param>
    /// <param name="isMining">True for a pickaxe.</param>
    public static IReadOnlyList<StatChange> Compare(IItemStats now, IItemStats? next, bool isMining) =>
        now switch
        {
            InventoryWeaponStats weapon => Compare(weapon, next as InventoryWeaponStats, isMining),
            InventoryArmorStats armour => Compare(armour, next as InventoryArmorStats),
            InventoryBackpackStats bag =>
            [
                new StatChange("backpack", "stat_room", bag.Capacity, (next as InventoryBackpackStats)?.Capacity),
            ],
            _ => [],
        };

    /// <summary>The player's numbers with everything that he wears, and with another thing in its slot.</summary>
    /// <param name="candidate">The other thing; null shows only what he wears.</param>
    public static IReadOnlyList<StatChange> Of(PlayerFacade player, InventoryItem? candidate)
    {
        var inventory = player.Inventory;
        // Without a candidate the default Gain is all zeros, so each line below gets a next value
        // equal to its current one, not null.
        var more = candidate is null ? default : Difference(inventory.Controller, candidate);
        // Both tools' damage is read straight from their slots, with 0 for a slot without stats,
        // and added below to totals from which WithoutTool has removed the equipment part.
        var weapon = inventory.WeaponSlot.Stats?.AttackDamage ?? 0;
        var pickaxe = inventory.PickaxeSlot.Stats?.AttackDamage ?? 0;
        return
        [
            Line("sword", "weapon_effect", WithoutTool(player, StatsNames.Damage) + weapon, more.Power),
            Line("pickaxe", "pickaxe_effect", WithoutTool(player, StatsNames.MiningDamage) + pickaxe, more.Digging),
            Line("heart", "stat_health", player.Health.MaxValue, more.Health),
            Line("armour", "stat_armour", player.Hittable.HitReduction, more.Armour),
            Line("boots", "stat_pace", player.Statistics.GetModifiedStatValue(StatsNames.Speed), more.Pace),
            Line("backpack", "stat_room", player.Backpack.Size, more.Room),
        ];
    }

    /// <summary>
    /// The speed of the tool that the player looks at, and bonuses that only some things give. Bonuses that neither the
    /// worn things nor the candidate have are left out.
    /// </summary>
    /// <inheritdoc cref="Of"/>
    public static IReadOnlyList<StatChange> BonusesOf(PlayerFacade player, InventoryItem? candidate)
    {
        var worn = player.Inventory.Controller;
        // No candidate counts as not mining, so the pickaxe is then left out of the sums.
        var isMining = candidate is not null && worn.IsItemMining(candidate);
        // The condition reads as (slot == PickaxeSlot) == isMining: true keeps the pickaxe slot
        // alone, false keeps the slots other than it.
        var now = worn
            .Slots.Where(slot => slot == worn.PickaxeSlot == isMining)
            .Select(static slot => slot.Item)
            .ToList();
        // A separate list, so that putting the candidate in leaves the current sums untouched.
        var next = now.ToList();
        if (candidate is not null)
            next[next.FindIndex(item => item?.Type.Id == candidate.Type.Id)] = candidate;
        return Seen(
            Bonus("bolt", "stat_speed", Speed, "%"),
            Bonus("star", "stat_critical", static weapon => Percent(weapon.CriticalChance), "%"),
            Bonus("shield", "stat_block", static weapon => Percent(weapon.BlockChance), "%", ofArmour: true),
            Bonus("hammer", "stat_knock_back", static weapon => weapon.KnockBack)
        );

        StatChange Bonus(
            string icon,
            string name,
            Func<InventoryWeaponStats, float> ofWeapon,
            string unit = "",
            bool ofArmour = false
        )
        {
            return new(icon, name, now.Sum(Worth), next.Sum(Worth), unit);

            // Rounding happens per item, before the sum: two chances of 0.0126 give 1.3 + 1.3 =
            // 2.6, not 2.5. Empty slots and backpacks add 0, and armour counts only for the block
            // line.
            float Worth(InventoryItem? item) =>
                item?.Upgrades.Stats switch
                {
                    InventoryWeaponStats weapon => ofWeapon(weapon),
                    InventoryArmorStats armour when ofArmour => Percent(armour.BlockChance),
                    _ => 0,
                };
        }
    }

    /// <summary>
    /// The last argument is a change, not a new total: 20 with -3 shows 20 and 17.
    /// </summary>
    private static StatChange Line(string icon, string name, float now, float more) => new(icon, name, now, now + more);

    // Only the tool in hand counts in the player's own numbers, and here both tools are to be shown.
    private static float WithoutTool(PlayerFacade player, string statistic)
    {
        // With a modified value of 25, of which equipment gives 15, the result is 10; Of then adds
        // the damage of the slot it is showing. A missing statistic gives 0, and a missing
        // equipment modifier takes nothing off.
        var all = player.Statistics.GetStatistic(statistic);
        return all is null ? 0 : all.ModifiedValue - (all.GetModificator(ModificatorCollection.Equipment)?.Value ?? 0);
    }

    /// <summary>
    /// Fills only the fields that belong to the candidate's kind; the others stay 0 and leave their
    /// lines in Of unchanged.
    /// </summary>
    private static Gain Difference(InventoryController worn, InventoryItem candidate)
    {
        var now = worn.GetItemForType(candidate.Type)?.Upgrades.Stats;
        // Where nothing comparable is worn, the baseline is 0 or fresh armour stats, so the
        // candidate counts in full. The "is var more" test matches whatever GetDiff returns and
        // only names the result.
        return candidate.Upgrades.Stats switch
        {
            InventoryWeaponStats weapon => worn.IsItemMining(candidate)
                ? new() { Digging = weapon.AttackDamage - ((now as InventoryWeaponStats)?.AttackDamage ?? 0) }
                : new() { Power = weapon.AttackDamage - ((now as InventoryWeaponStats)?.AttackDamage ?? 0) },
            InventoryArmorStats armour when (now as InventoryArmorStats ?? new()).GetDiff(armour) is var more => new()
            {
                Health = more.Health,
                Armour = more.HitReduction,
                Pace = more.MoveSpeed,
            },
            InventoryBackpackStats bag => new()
            {
                Room = bag.Capacity - ((now as InventoryBackpackStats)?.Capacity ?? 0),
            },
            _ => default,
        };
    }

    /// <summary>
    /// The flag picks just the icon and label of the damage line. A null next, also the outcome
    /// when the other stats are of another kind, leaves each next value null.
    /// </summary>
    private static IReadOnlyList<StatChange> Compare(
        InventoryWeaponStats now,
        InventoryWeaponStats? next,
        bool isMining
    ) =>
        Seen(
            new(
                isMining ? "pickaxe" : "sword",
                isMining ? "pickaxe_effect" : "weapon_effect",
                now.AttackDamage,
                next?.AttackDamage
            ),
            new("bolt", "stat_speed", Speed(now), next is null ? null : Speed(next), "%"),
            new("search", "stat_reach", now.AttackRange, next?.AttackRange),
            new("star", "stat_critical", Percent(now.CriticalChance), Percent(next?.CriticalChance), "%"),
            new("shield", "stat_block", Percent(now.BlockChance), Percent(next?.BlockChance), "%"),
            new("hammer", "stat_knock_back", now.KnockBack, next?.KnockBack)
        );

    private static IReadOnlyList<StatChange> Compare(InventoryArmorStats now, InventoryArmorStats? next) =>
        Seen(
            new("heart", "stat_health", now.Health, next?.Health),
            new("armour", "stat_armour", now.HitReduction, next?.HitReduction),
            new("boots", "stat_pace", now.MoveSpeed, next?.MoveSpeed),
            new("shield", "stat_block", Percent(now.BlockChance), Percent(next?.BlockChance), "%")
        );

    /// <summary>
    /// Whole percent: 1.234 becomes 123.
    /// </summary>
    private static float Speed(InventoryWeaponStats tool) => MathF.Round(tool.AttackSpeed * 100);

    /// <summary>
    /// One decimal is kept: 0.1234 becomes 12.3.
    /// </summary>
    private static float Percent(float chance) => MathF.Round(chance * 100, 1);

    /// <summary>
    /// Null must stay null, since a 0 would read as a comparison with something that has no chance
    /// at all.
    /// </summary>
    private static float? Percent(float? chance) => chance is null ? null : Percent(chance.Value);

    /// <summary>Leaves out lines in which both values are 0.</summary>
    private static IReadOnlyList<StatChange> Seen(params IEnumerable<StatChange> lines) =>
        [.. lines.Where(static line => line.Now != 0 || line.Next is not (null or 0))];

    /// <summary>
    /// Signed changes, to be added to current values; the default value means no change.
    /// </summary>
    private readonly record struct Gain(int Power, int Digging, int Health, int Armour, float Pace, int Room);
}
