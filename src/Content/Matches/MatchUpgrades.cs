using Torvik.Content.Economy;
using Torvik.Economy;

namespace Torvik.Content.Matches;

/// <summary>Tools that are sharp until the morning. Everybody begins with the first level of each.</summary>
[Content]
public static class MatchUpgrades
{
    public static UpgradeNode Pickaxe =>
        Assets.Asset<UpgradeNode>(static upgrade =>
        {
            Begin(upgrade, "pickaxe", "pickaxe", Palette.Gold);
            upgrade.Values = new("match_pickaxe_damage", 6, 6, 9, 13, 18, 24, 31, 40, 50, 62) { Least = 1 };
            upgrade.PriceValues = new("match_pickaxe_price", 40, 40, 70, 110, 160, 220, 290, 370, 460);
        });

    public static UpgradeNode Weapon =>
        Assets.Asset<UpgradeNode>(static upgrade =>
        {
            Begin(upgrade, "weapon", "shovel", Palette.Red);
            upgrade.Values = new("match_weapon_damage", 12, 12, 17, 23, 30, 39, 50, 64, 80, 100) { Least = 1 };
            upgrade.PriceValues = new("match_weapon_price", 40, 40, 75, 120, 175, 240, 315, 400, 500);
        });

    public static UpgradeNode Backpack =>
        Assets.Asset<UpgradeNode>(static upgrade =>
        {
            Begin(upgrade, "backpack", "backpack", Palette.Blue);
            upgrade.Values = new("match_backpack_size", 0, 0, 25, 55, 90, 130, 180) { Least = 0 };
            upgrade.PriceValues = new("match_backpack_price", 30, 30, 60, 100, 150, 210);
        });

    /// <summary>The health of a digger. It comes with the weapon: players who strike harder hold out longer.</summary>
    public static UpgradeNode Health =>
        Assets.Asset<UpgradeNode>(static upgrade =>
        {
            upgrade.Id = "match_health";
            upgrade.PriceCurrency = Currencies.MatchCoins;
            upgrade.Values = new("match_health", 0, 0, 15, 30, 45, 65, 85, 110, 135, 165) { Least = 0 };
        });

    /// <param name="name">The text key of the tool at home, whose name it shares.</param>
    private static void Begin(UpgradeNode upgrade, string name, string icon, Color color)
    {
        (upgrade.Id, upgrade.LocalizationId, upgrade.Icon) = ("match_" + name, name, icon);
        (upgrade.ThemeColor, upgrade.PriceCurrency) = (color, Currencies.MatchCoins);
    }
}
