/*
 * Fills a fixed set of lines with the numbers of a weapon, an armour or a backpack, each with its
 * difference from what is worn. Draw chooses by the type of the shown numbers and passes them one
 * after another to DrawStat, which takes the next free line. Lines left over are hidden, so the
 * same view can be drawn again for another kind.
 */
using Torvik.Localization;

namespace Torvik.Items;

/// <summary>What a thing gives, each line compared with what is worn.</summary>
public sealed class InventoryItemDetailStatsView : Component
{
    /// <summary>
    /// Counts the lines filled in this drawing, and so is also the index of the next free one.
    /// </summary>
    private int _drawn;

    /// <summary>
    /// A weapon can fill six; with fewer lines than numbers to show, DrawStat would run past the
    /// end.
    /// </summary>
    public required IReadOnlyList<StatLine> Lines { get; init; }
    public Color Better { get; set; } = Color.White;
    public Color Worse { get; set; } = Color.White;

    /// <param name="worn">Null when nothing of the kind is worn.</param>
    /// <param name="shown">Of the same kind.</param>
    public void Draw(IItemStats? worn, IItemStats shown)
    {
        _drawn = 0;
        switch (shown)
        {
            case InventoryWeaponStats weapon:
                // With nothing worn, the item is compared with itself, so all differences are 0
                // and stay blank.
                DrawWeapon(worn as InventoryWeaponStats ?? weapon, weapon);
                break;
            case InventoryArmorStats armour:
                DrawArmour(worn as InventoryArmorStats ?? armour, armour);
                break;
            case InventoryBackpackStats bag:
                var room = (worn as InventoryBackpackStats ?? bag).Capacity;
                DrawStat("backpack", "stat_room", bag.Capacity, bag.Capacity - room);
                break;
        }

        for (var i = _drawn; i < Lines.Count; i++)
            Lines[i].Root.Active = false;
    }

    private void DrawWeapon(InventoryWeaponStats worn, InventoryWeaponStats shown)
    {
        var more = worn.GetDiff(shown);
        DrawStat("sword", "stat_power", shown.AttackDamage, more.AttackDamage);
        DrawStat("bolt", "stat_speed", shown.AttackSpeed, more.AttackSpeed);
        DrawStat("search", "stat_reach", shown.AttackRange, more.AttackRange);
        DrawStat("star", "stat_critical", shown.CriticalChance, more.CriticalChance, isPercent: true);
        DrawStat("shield", "stat_block", shown.BlockChance, more.BlockChance, isPercent: true);
        DrawStat("hammer", "stat_knock_back", shown.KnockBack, more.KnockBack);
    }

    private void DrawArmour(InventoryArmorStats worn, InventoryArmorStats shown)
    {
        var more = worn.GetDiff(shown);
        DrawStat("heart", "stat_health", shown.Health, more.Health);
        DrawStat("armour", "stat_armour", shown.HitReduction, more.HitReduction);
        DrawStat("boots", "stat_pace", shown.MoveSpeed, more.MoveSpeed);
        DrawStat("shield", "stat_block", shown.BlockChance, more.BlockChance, isPercent: true);
    }

    private void DrawStat(string icon, string name, float value, float more, bool isPercent = false)
    {
        // A number takes no line only if it is 0 on both sides: a fall from 5 to 0 has a
        // difference of -5 and is still shown.
        if (value == 0 && more == 0)
            return;

        var line = Lines[_drawn++];
        var (factor, unit) = isPercent ? (100, "%") : (1, "");
        line.Root.Active = true;
        line.Icon.Sprite = Canvases.Current.Icons?.Find(icon);
        line.Name.Text = LocalizationController.GetString(name);
        line.Value.Text = string.Create(NumberText.Format, $"{value * factor:0.##}{unit}");
        // Subtracting floats can leave a tiny remainder, which would appear as +0. The limit is
        // tested before the factor, so for percentages it means 0.1 points.
        line.Difference.Text =
            MathF.Abs(more) < 0.001f ? "" : string.Create(NumberText.Format, $"{more * factor:+0.##;-0.##}{unit}");
        line.Difference.Color = more > 0 ? Better : Worse;
    }

    public sealed record StatLine(GameObject Root, Image Icon, Label Name, Label Value, Label Difference);
}
