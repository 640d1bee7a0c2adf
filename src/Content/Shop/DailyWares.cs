using System.Runtime.CompilerServices;
using Torvik.Conditions;
using Torvik.Content.Economy;
using Torvik.Content.Floors;
using Torvik.Content.Items;
using Torvik.Economy;
using Torvik.Items;
using Torvik.Monetization;
using Torvik.Shop;
using Torvik.Ui;

namespace Torvik.Content.Shop;

/// <summary>
/// The shelf that changes every day: one ware of each pack, once. The first is a gift for players who see a film.
/// </summary>
[Content]
public static class DailyWares
{
    public static DailyOffers Today =>
        Assets.Asset<DailyOffers>(today =>
        {
            today.Packs = [Gifts, Handies, RareGear, Drinks, EpicGear];
            today.Limited = ShopOffers.AllCoins;
            today.ChangePrice = new CurrencyValue(Currencies.Gems, 5);
            today.Film = Advertisements.DailyOffers;
        });

    public static OffersPack Gifts =>
        Pack(static () =>
            [
                Ware("free_cards", "prize_card", 0, FoundCards(3)),
                Ware("free_tea", "prize_tea", 0, new CurrencyItem(Currencies.Tea, 1)),
                Ware("free_ticket", "prize_ticket", 0, new CurrencyItem(Currencies.Tickets, 1)),
                Ware("free_egg", "prize_nest_egg", 0, new CurrencyItem(Currencies.NestEggs, 1), ThreeFilms),
            ]
        );

    public static OffersPack Handies =>
        Pack(static () =>
            [
                Ware("nest_egg", "prize_nest_egg", 25, new CurrencyItem(Currencies.NestEggs, 1)),
                Ware("tickets", "prize_ticket", 15, new CurrencyItem(Currencies.Tickets, 3)),
                Ware("turbo", "prize_bolt", 10, new CurrencyItem(Currencies.TurboEnergy, 20)),
                .. Gear(Rarity.Common, 10, cards: 3, BeforeDrains),
            ]
        );

    public static OffersPack Drinks =>
        Pack(static () =>
            [
                Ware("tea", "prize_tea", 15, new CurrencyItem(Currencies.Tea, 5)),
                Ware("cards", "prize_card", 20, FoundCards(6)),
            ]
        );

    public static OffersPack RareGear => Pack(static () => Gear(Rarity.Rare, 40));

    public static OffersPack EpicGear => Pack(static () => Gear(Rarity.Epic, 180));

    /// <summary>Cards like those that are found on the highest floor that is open.</summary>
    public static RandomItems FoundCards(int amount) => new(Draw, ChanceOf, amount);

    /// <summary>
    /// The time until the next gift. Players who have the wares changed before their time get no other gift.
    /// </summary>
    public static RemoteTimedCondition NextGift =>
        Assets.Asset<RemoteTimedCondition>(static wait => wait.Id = "daily_gift");

    /// <summary>Counts three films, for a gift that is worth more than one.</summary>
    public static RewardedAdCounter ThreeFilms =>
        Assets.Asset<RewardedAdCounter>(static films =>
            (films.Id, films.Capacity, films.RewardedAd) = ("films_for_egg", 3, Advertisements.ShopOffer)
        );

    /// <summary>Met before the Drains are open. Hardly one of the other handy things is of use then.</summary>
    public static ConditionGroup BeforeDrains =>
        Assets.Asset<ConditionGroup>(static group =>
            group.Conditions = [new ToggledCondition(ShopOffers.DrainsAreOpen, ValueForCondition: false)]
        );

    internal static InventoryItemCardSet CardsOfToday =>
        CardPacks.OfFloor(Math.Max(0, CaveList.All.List.Count(static cave => cave.IsUnlockedInNormal) - 1));

    private static GameItem? Draw() => CardsOfToday.GetPityBasedCard() is { } item ? new GameItem(item) : null;

    private static float ChanceOf(Rarity rarity)
    {
        var cards = CardsOfToday.CardsList;
        return cards.Where(set => set.Rarity == rarity).Sum(static set => set.Chance)
            / (float)cards.Sum(static set => set.Chance);
    }

    private static OffersPack Pack(Func<IReadOnlyList<Offer>> offers, [CallerMemberName] string name = "") =>
        Assets.Asset<OffersPack>(
            pack =>
            {
                var all = offers();
                (pack.Id, pack.Offers) = ($"daily_{name.ToLowerInvariant()}", all);
                pack.PaymentMethod = all[0].Payment;
            },
            name
        );

    private static IReadOnlyList<Offer> Gear(Rarity rarity, int price, int cards = 1, Condition? condition = null) =>
        [
            .. ItemCatalogue
                .Items.List.Where(item => item.Rarity == rarity)
                .Select(item => Ware(item.Id, item.Id, price, new GameItem(item, cards), condition: condition)),
        ];

    /// <param name="film">The film that pays for wares without a price.</param>
    /// <param name="condition">When the ware is sold; null for as soon as it is of use.</param>
    private static Offer Ware(
        string id,
        string title,
        int price,
        OfferItem item,
        IRewardedAd? film = null,
        Condition? condition = null
    ) =>
        Assets.Create<Offer>(
            $"today_{id}",
            offer =>
            {
                (offer.Id, offer.Title, offer.Price, offer.Limit) = ($"today_{id}", title, price, 1);
                offer.Payment =
                    price > 0
                        ? new OfferPaymentIngameCurrency(Currencies.Gems)
                        : new OfferPaymentAd(film ?? Advertisements.ShopOffer, NextGift);
                offer.Items = [item];
                offer.CanBuyCondition = condition ?? ShopOffers.NeededFor(item);
            }
        );
}
