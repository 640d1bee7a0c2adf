/*
 * Builds a group of coin offers: six sets of the same four wares, each set but the first tied to a
 * condition. Tray picks the condition and the unit, Wares turns the unit into four prices, and
 * Ware makes one offer from each price. Raising a unit therefore raises its whole set in
 * proportion.
 */
using Torvik.Conditions;
using Torvik.Content.Economy;
using Torvik.Shop;

namespace Torvik.Content.Shop;

/// <summary>
/// Wares for coins, from a mole who digs about in other people's pockets. The coins of one trip buy about two of them.
/// </summary>
[Content]
public static class TrundlesTray
{
    public static LimitedOffersGroup Tray =>
        Assets.Asset<LimitedOffersGroup>(tray =>
        {
            tray.Id = "trundles_tray";
            tray.OffersSets =
            [
                Wares(null, 30),
                Wares(ShopOffers.PostGalleryIsOpen, 60),
                Wares(ShopOffers.DrainsAreOpen, 200),
                Wares(ShopOffers.BoilerFloorIsOpen, 550),
                Wares(ShopOffers.CountingHouseIsOpen, 1400),
                Wares(ShopOffers.CisternIsOpen, 3200),
            ];
        });

    /// <param name="unit">The price in coins of the cheapest ware.</param>
    private static LimitedOfferSet Wares(Condition? condition, int unit) =>
        new(
            condition,
            [
                Ware("tea", 3 * unit, new CurrencyItem(Currencies.Tea, 1)),
                Ware("bolt", 5 * unit, new CurrencyItem(Currencies.TurboEnergy, 10)),
                Ware("ticket", 5 * unit, new CurrencyItem(Currencies.Tickets, 1)),
                Ware("card", 7 * unit, DailyWares.FoundCards(2)),
            ]
        );

    private static Offer Ware(string icon, int price, OfferItem item)
    {
        // The price is part of the id because each icon comes back in every set: tea is
        // tray_tea_90 at unit 30 and tray_tea_180 at unit 60. Two sets with the same unit would
        // share ids.
        var id = $"tray_{icon}_{price}";
        return Assets.Create<Offer>(
            id,
            offer =>
            {
                (offer.Id, offer.Title, offer.Price, offer.Limit) = (id, $"prize_{icon}", price, 1);
                offer.Payment = new OfferPaymentIngameCurrency(Currencies.Coins);
                offer.Items = [item];
                offer.CanBuyCondition = ShopOffers.NeededFor(item);
            }
        );
    }
}
