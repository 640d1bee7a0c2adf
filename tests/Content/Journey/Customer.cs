using Torvik.Content.Shop;
using Torvik.Shop;

namespace Torvik.Content.Journey.Tests;

/// <summary>Gets one kind of thing that isn't found in the caves, to see what it is worth.</summary>
/// <param name="wish">
/// Something for money; or all codes, once at the start, whose gems go for whatever makes stronger or quicker; or one
/// of the shelves, for all gems that are found. Empty for players who only use what they find.
/// </param>
internal sealed class Customer(string wish)
{
    private static readonly Dictionary<string, Action> Shelves = new()
    {
        ["coins"] = static () => Buy(ShopOffers.AllCoins),
        ["daily_wares"] = static () => Buy(DailyWares.Today.Offers),
        ["boosts"] = static () => ShopOffers.Shelves.Boosts.ToList().ForEach(static boost => boost.TryBuyForCurrency()),
    };

    private readonly Dictionary<string, Action> _gifts = wish.Length > 0 ? MakeGifts() : [];
    private bool _hasBegun;

    public static IReadOnlyList<string> Wishes => [.. MakeGifts().Keys, .. Shelves.Keys];

    /// <summary>Buys at each visit to the town.</summary>
    public void Shop()
    {
        if (!_hasBegun && _gifts.TryGetValue(wish, out var obtain))
            obtain();
        _hasBegun = true;
        foreach (var (name, buy) in Shelves)
            if (name == wish || _gifts.ContainsKey(wish))
                buy();
    }

    private static Dictionary<string, Action> MakeGifts()
    {
        IEnumerable<Offer> forMoney =
        [
            .. ShopOffers.Shelves.Gems,
            ShopOffers.Hat,
            ShopOffers.PremiumLease,
            SpecialOffers.CrateContents,
            SpecialOffers.HenGift,
        ];
        var gifts = forMoney.ToDictionary(static offer => offer.Id, static Action (offer) => () => offer.Obtain("iap"));
        gifts["codes"] = static () =>
        {
            foreach (var item in Codes.All.Known.SelectMany(static code => code.Reward.Read("code")!.Items))
                item.Collect();
        };
        return gifts;
    }

    private static void Buy(IEnumerable<Offer> offers)
    {
        foreach (var offer in offers)
            if (offer.Price > 0 && offer.CanAfford)
                offer.Payment.Pay(offer, () => offer.Obtain("exchange"));
    }
}
