using Torvik.Combat;
using Torvik.Content.Economy;
using Torvik.Economy;
using Torvik.Multiplayer;

namespace Torvik.Content.Matches;

/// <summary>
/// The things that diggers buy together in the market at night: they help everybody, and end with the match.
/// </summary>
[Content]
public static class SharedTools
{
    /// <summary>Lets both lamp-posts say more clearly what they think.</summary>
    public static UpgradeNode LampOil =>
        Assets.Asset<UpgradeNode>(static oil =>
        {
            Begin(oil, "lamp_oil", "lamp", Palette.Gold);
            oil.Values = new("match_lamp_damage", 10, 10, 26, 42, 64, 92, 128);
            oil.PriceValues = new("match_lamp_price", 50, 50, 90, 140, 200, 270);
        });

    /// <summary>
    /// An iron apron for Barnaby's till. It adds that much health to the till, and mends it by as much.
    /// </summary>
    public static UpgradeNode IronApron =>
        Assets.Asset<UpgradeNode>(static apron =>
        {
            Begin(apron, "iron_apron", "till", Palette.Red);
            apron.Values = new("match_till_health", 0, 0, 250, 520, 800, 999);
            apron.PriceValues = new("match_till_price", 60, 60, 110, 170, 240, 320);
        });

    /// <summary>All upgrades, with the text keys that say what their numbers mean.</summary>
    internal static IReadOnlyList<(UpgradeNode Upgrade, string Effect)> All =>
        [(LampOil, "lamp_oil_effect"), (IronApron, "iron_apron_effect")];

    internal static GameObject Build(LegacyHealth till, IReadOnlyList<NexusDefender> lamps)
    {
        var oil = new SharedUpgrade { Upgrade = LampOil };
        var apron = new SharedUpgrade { Upgrade = IronApron };
        oil.Raised += _ =>
        {
            foreach (var lamp in lamps)
                lamp.Damage = (int)LampOil.Value;
        };
        apron.Raised += more =>
        {
            till.SetMaxHealth(Nexuses.Usual.MaxHealth + (int)IronApron.Value);
            till.Add((int)more);
        };
        return new("Shared tools")
        {
            new GameObject("Lamp oil") { new NetworkObject(), oil },
            new GameObject("Iron apron") { new NetworkObject(), apron },
        };
    }

    private static void Begin(UpgradeNode upgrade, string name, string icon, Color color)
    {
        (upgrade.Id, upgrade.LocalizationId, upgrade.Icon) = ("match_" + name, name, icon);
        (upgrade.ThemeColor, upgrade.PriceCurrency) = (color, Currencies.MatchCoins);
    }
}
