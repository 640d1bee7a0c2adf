using Torvik.Economy;

namespace Torvik.Content.Economy;

/// <summary>
/// What coins make stronger. Levels begin with 1, so the first entry of each table only repeats the second. Past its
/// end a table goes on in a straight line. Prices and values are tuned together with ore and caves.
/// </summary>
[Content]
public static class Upgrades
{
    /// <summary>Each fifth level is seen in the air that the tool cuts.</summary>
    private static MilestoneRewardConfig FinerTool =>
        Assets.Asset<MilestoneRewardConfig>(static reward => reward.RewardConfig = Ceremony);

    /// <summary>The tailor forgets a cup in every third backpack.</summary>
    private static MilestoneRewardConfig CupInTheBag =>
        Assets.Asset<MilestoneRewardConfig>(static reward =>
        {
            reward.RewardType = MilestoneRewardType.CurrencyReward;
            (reward.CurrencyReward, reward.CurrencyAmount) = (Currencies.Tea, 1);
        });

    /// <summary>True if the smith could do something for the player.</summary>
    public static bool CanSharpen => Pickaxe.CanAfford || Weapon.CanAfford;

    private static UpgradeRewardConfig Ceremony => Assets.Asset<UpgradeRewardConfig>(static _ => { });

    /// <summary>What a swing takes from a rock.</summary>
    public static UpgradeNode Pickaxe =>
        Assets.Asset<UpgradeNode>(upgrade =>
        {
            upgrade.Id = "pickaxe";
            upgrade.LocalizationId = "pickaxe";
            upgrade.Icon = "pickaxe";
            upgrade.ThemeColor = Palette.Gold;
            upgrade.PriceCurrency = Currencies.Coins;
            upgrade.VideoAdConfig = Advertisements.PickaxeLevel;
            upgrade.Milestones = new(FinerTool, 5);
            // csharpier-ignore
            upgrade.Values = new("pickaxe_damage",
                4, 4, 6, 8, 10, 13, 16, 19, 23, 28, 33, 39, 46, 53, 63, 76, 92, 109, 128, 143, 168, 198, 233,
                273, 322, 376, 443, 523, 617) { Least = 1 };
            // csharpier-ignore
            upgrade.PriceValues = new("pickaxe_price",
                60, 60, 110, 190, 320, 500, 750, 1100, 1500, 2100, 2800, 3700, 4900, 6400, 8200, 10500, 14500,
                20500, 29000, 41000, 58000, 82000, 115000, 160000, 205000, 250000, 300000, 350000);
        });

    /// <summary>What a blow takes from an enemy.</summary>
    public static UpgradeNode Weapon =>
        Assets.Asset<UpgradeNode>(upgrade =>
        {
            upgrade.Id = "weapon";
            upgrade.LocalizationId = "weapon";
            upgrade.Icon = "shovel";
            upgrade.ThemeColor = Palette.Red;
            upgrade.PriceCurrency = Currencies.Coins;
            upgrade.VideoAdConfig = Advertisements.WeaponLevel;
            upgrade.Milestones = new(FinerTool, 5);
            // csharpier-ignore
            upgrade.Values = new("weapon_damage",
                10, 10, 13, 16, 20, 25, 31, 39, 49, 61, 76, 95, 119, 149, 186, 233, 291, 364, 455, 568, 710,
                888, 1110, 1340, 1600, 1900, 2250, 2650, 3130, 3700, 4350, 5150, 6050, 7100, 8400, 9900) { Least = 1 };
            // csharpier-ignore
            upgrade.PriceValues = new("weapon_price",
                60, 60, 100, 180, 300, 480, 720, 1050, 1450, 2000, 2700, 3500, 4500, 5800, 7400, 9200, 11500,
                14500, 18000, 22500, 28000, 35000, 43000, 53000, 65000, 79000, 95000, 113000, 134000, 158000,
                180000, 200000, 220000, 240000, 260000);
        });

    /// <summary>Room for ore, on top of what the digger always carries.</summary>
    public static UpgradeNode Backpack =>
        Assets.Asset<UpgradeNode>(upgrade =>
        {
            upgrade.Id = "backpack";
            upgrade.LocalizationId = "backpack";
            upgrade.Icon = "backpack";
            upgrade.ThemeColor = Palette.Blue;
            upgrade.PriceCurrency = Currencies.Coins;
            upgrade.VideoAdConfig = Advertisements.BackpackLevel;
            upgrade.Milestones = new(CupInTheBag, 3);
            // csharpier-ignore
            upgrade.Values = new("backpack_size",
                0, 0, 20, 45, 75, 110, 150, 200, 260, 330, 410, 460, 510, 550, 590, 630, 665, 700, 735, 770,
                805, 840, 875, 910, 945, 980) { Least = 0 };
            // csharpier-ignore
            upgrade.PriceValues = new("backpack_price",
                90, 90, 180, 360, 700, 1300, 2400, 4300, 7500, 14000, 15000, 17000, 23000, 25000, 27000, 38000,
                41000, 44000, 47000, 70000, 74000, 77000, 79000, 80000, 158000, 230000);
        });
}
