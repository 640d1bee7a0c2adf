using System.Runtime.CompilerServices;
using Torvik.Content.Town;
using Torvik.Economy;

namespace Torvik.Content.Economy;

/// <summary>What players own and spend. Cards turn into the dust of their kind of gear, which improves it.</summary>
[Content]
public static class Currencies
{
    public static CurrencyConfig All => Assets.Asset<CurrencyConfig>(config => config.Default = Coins);

    /// <summary>The money of the town: it buys power and buildings.</summary>
    public static CurrencyNode Coins => New("main", "coin");

    /// <summary>They buy skills and comfort; nothing that they buy is needed to go on.</summary>
    public static CurrencyNode Gems => New("gems", "gem");

    /// <summary>They open locked chests and the Vault.</summary>
    public static CurrencyNode NestEggs => Thing("nest_eggs", "nest_egg");

    /// <summary>Heals the player.</summary>
    public static CurrencyNode Tea => Thing("tea", "tea");

    /// <summary>They let players into matches.</summary>
    public static CurrencyNode Tickets => Thing("tickets", "ticket");

    public static CurrencyNode TurboEnergy => Thing("turbo_energy", "bolt");

    /// <summary>The money of one match, worth nothing after it.</summary>
    public static CurrencyNode MatchCoins => New("match_coins", "token");

    public static CurrencyNode PickaxeDust => Thing("dust_pickaxe", "dust");

    public static CurrencyNode WeaponDust => Thing("dust_weapon", "dust");

    public static CurrencyNode HelmetDust => Thing("dust_helmet", "dust");

    public static CurrencyNode ArmourDust => Thing("dust_armour", "dust");

    public static CurrencyNode BootsDust => Thing("dust_boots", "dust");

    public static CurrencyNode BackpackDust => Thing("dust_backpack", "dust");

    [InScene(MainScene.Key)]
    public static GameObject FirstPurse() =>
        new("First Purse")
        {
            new FirstPurse
            {
                Content =
                [
                    new("first_purse_tea", Tea, 3) { Least = 0 },
                    new("first_purse_tickets", Tickets, 5) { Least = 0 },
                ],
            },
        };

    /// <summary>A currency that is counted one by one.</summary>
    private static CurrencyNode Thing(string id, string icon, [CallerMemberName] string name = "") =>
        New(id, icon, isThing: true, name);

    private static CurrencyNode New(
        string id,
        string icon,
        bool isThing = false,
        [CallerMemberName] string name = ""
    ) =>
        Assets.Asset<CurrencyNode>(
            currency =>
            {
                (currency.Id, currency.Icon, currency.IsThing) = (id, icon, isThing);
                currency.TextFormat = "{0:N0}\u2009<sprite name={1}>";
            },
            name
        );
}
