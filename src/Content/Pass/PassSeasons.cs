using Torvik.Content.Economy;
using Torvik.Content.Items;
using Torvik.Content.Shop;
using Torvik.Items;
using Torvik.Levels;
using Torvik.Pass;
using Torvik.Shop;

namespace Torvik.Content.Pass;

/// <summary>
/// The prizes of the seasons. Every tenth level brings something to wear; the premium side has twice as much of
/// everything, but nothing that hits harder.
/// </summary>
[Content]
public static class PassSeasons
{
    private const int RowsOfList = 10;

    public static PassSeason FirstLease =>
        Season(
            "first_lease",
            number: 1,
            LevelNodes.Season,
            LevelNodes.Main,
            [new("free_0", new CurrencyItem(Currencies.Tea, 2)), new("free_1", Cards(3))],
            static level => Coins(Math.Max(50, LevelNodes.Main.ExpPerLevel.GetValue(level) / 2)),
            ("lease_ground", BootsItems.PuddleBoots, HelmetItems.CanaryHat),
            ("lease_mezzanine", HelmetItems.Lighthouse, BackpackItems.WheeledTrunk),
            ("lease_upper", WeaponItems.Boomstapler, ArmourItems.BoilerPlate),
            ("lease_roof", HelmetItems.SundayCrown, BackpackItems.BottomlessPocket)
        );

    public static PassSeason NightShift =>
        Season(
            "night_shift",
            number: 2,
            LevelNodes.NightShift,
            formerLevel: null,
            [],
            static _ => new CurrencyItem(Currencies.Tickets, 2),
            ("night_dusk", ArmourItems.QuiltedWaistcoat, BackpackItems.LaundryBasket),
            ("night_midnight", BootsItems.SpringHeels, HelmetItems.Lighthouse),
            ("night_milk", ArmourItems.CoatOfManyReceipts, BootsItems.LandladysSlippers)
        );

    /// <param name="number">The season's number, which is saved with the prizes that were taken.</param>
    /// <param name="welcome">The rewards for players who look in.</param>
    /// <param name="wages">The reward of every fifth level, by its number from 0.</param>
    private static PassSeason Season(
        string id,
        int number,
        LevelNode level,
        LevelNode? formerLevel,
        IReadOnlyList<PassReward> welcome,
        Func<int, OfferItem> wages,
        params (string Name, InventoryItem ForAll, InventoryItem ForPremium)[] lists
    ) =>
        Assets.Asset<PassSeason>(
            season =>
            {
                (season.Id, season.Level, season.PremiumProduct) = (id, level, ShopProducts.PremiumLease);
                season.FormerLevel = formerLevel;
                season.FreeRewards = welcome;
                season.Lists =
                [
                    .. lists.Select(
                        (list, i) =>
                            new PassRewardList(
                                list.Name,
                                [
                                    .. Enumerable
                                        .Range(0, RowsOfList)
                                        .Select(row => Row($"{number}_{i + 1}_", i, row, wages, list)),
                                ]
                            )
                    ),
                ];
            },
            id
        );

    private static PassRewardRow Row(
        string key,
        int list,
        int row,
        Func<int, OfferItem> wages,
        (string Name, InventoryItem ForAll, InventoryItem ForPremium) wear
    )
    {
        var completed = list * RowsOfList + row;
        var (all, premium) =
            row == RowsOfList - 1
                ? (new GameItem(wear.ForAll), new GameItem(wear.ForPremium))
                : Twice(Prize(completed, wages));
        // The last figure belongs to the reward, even if others join its row one day.
        return new PassRewardRow(
            completed + 1,
            [new($"{key}{row + 1}0", all), new($"{key}{row + 1}1", premium, IsPremium: true)]
        );
    }

    private static (OfferItem ForAll, OfferItem ForPremium) Twice(OfferItem item) =>
        (item, item with { Amount = item.Amount * 2 });

    /// <param name="completed">The level to which the prize belongs, from 0.</param>
    private static OfferItem Prize(int completed, Func<int, OfferItem> wages) =>
        (completed % 5) switch
        {
            0 => wages(completed),
            1 => new CurrencyItem(Currencies.Gems, 5),
            2 => Cards(3),
            3 => new CurrencyItem(Currencies.Tea, 2),
            _ when completed / RowsOfList % 2 == 0 => Cards(6),
            _ => new CurrencyItem(Currencies.NestEggs, 1),
        };

    /// <summary>Cards of one kind: only those make an item stronger.</summary>
    private static OfferItem Cards(int amount) => DailyWares.FoundCards(amount) with { IsOneKind = true };

    private static OfferItem Coins(int amount) => new CurrencyItem(Currencies.Coins, amount);
}
