using Torvik.Economy;

namespace Torvik.Content.Economy;

/// <summary>What players own and spend. Cards turn into the dust of their kind of gear, which improves it.</summary>
[Content]
public static class Currencies
{
    public static CurrencyConfig All => Assets.Asset<CurrencyConfig>(config => config.Default = Coins);

    /// <summary>Of the town: power and buildings.</summary>
    public static CurrencyNode Coins =>
        Assets.Asset<CurrencyNode>(currency => (currency.Id, currency.Icon) = ("main", "coin"));

    /// <summary>Skills and comfort; nothing that they buy is needed to go on.</summary>
    public static CurrencyNode Gems =>
        Assets.Asset<CurrencyNode>(currency => (currency.Id, currency.Icon) = ("gems", "gem"));

    /// <summary>Open locked chests and the Vault.</summary>
    public static CurrencyNode NestEggs =>
        Assets.Asset<CurrencyNode>(currency => (currency.Id, currency.Icon) = ("nest_eggs", "nest_egg"));

    /// <summary>Heals.</summary>
    public static CurrencyNode Tea =>
        Assets.Asset<CurrencyNode>(currency => (currency.Id, currency.Icon) = ("tea", "tea"));

    /// <summary>Let into matches.</summary>
    public static CurrencyNode Tickets =>
        Assets.Asset<CurrencyNode>(currency => (currency.Id, currency.Icon) = ("tickets", "ticket"));

    public static CurrencyNode TurboEnergy =>
        Assets.Asset<CurrencyNode>(currency => (currency.Id, currency.Icon) = ("turbo_energy", "bolt"));

    /// <summary>Of one match, and worth nothing after it.</summary>
    public static CurrencyNode MatchCoins =>
        Assets.Asset<CurrencyNode>(currency => (currency.Id, currency.Icon) = ("match_coins", "coin"));

    public static CurrencyNode PickaxeDust =>
        Assets.Asset<CurrencyNode>(currency => (currency.Id, currency.Icon) = ("dust_pickaxe", "dust"));

    public static CurrencyNode WeaponDust =>
        Assets.Asset<CurrencyNode>(currency => (currency.Id, currency.Icon) = ("dust_weapon", "dust"));

    public static CurrencyNode HelmetDust =>
        Assets.Asset<CurrencyNode>(currency => (currency.Id, currency.Icon) = ("dust_helmet", "dust"));

    public static CurrencyNode ArmourDust =>
        Assets.Asset<CurrencyNode>(currency => (currency.Id, currency.Icon) = ("dust_armour", "dust"));

    public static CurrencyNode BootsDust =>
        Assets.Asset<CurrencyNode>(currency => (currency.Id, currency.Icon) = ("dust_boots", "dust"));

    public static CurrencyNode BackpackDust =>
        Assets.Asset<CurrencyNode>(currency => (currency.Id, currency.Icon) = ("dust_backpack", "dust"));
}
