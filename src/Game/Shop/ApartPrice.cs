using Torvik.Economy;
using Torvik.Shop.Purchases;

namespace Torvik.Shop;

/// <summary>
/// Calculates what the things of a bundle cost one by one in this shop, so that players can see that it is cheap.
/// Things that are sold for gems only count as the price of the cheapest gems, with the bonuses of first purchases.
/// </summary>
internal static class ApartPrice
{
    /// <summary>The most gems for which prices are compared.</summary>
    private const int MostGems = 100_000;

    private static ShopShelves Shelves => ShopShelves.Instance;

    private static IEnumerable<(Offer Offer, ProductNode Product)> GemPacks =>
        from offer in Shelves.Gems
        where offer.Payment is OfferIAPPayment
        select (offer, ((OfferIAPPayment)offer.Payment).Node);

    /// <returns>The price, written as the store does; null if the bundle saves nothing.</returns>
    public static string? Of(ProductNode bundle)
    {
        if (GemPacks.FirstOrDefault().Offer?.Items[0] is not CurrencyItem { Node: var gems })
            return null;
        var needed = bundle.Items.Sum(item => GetPrice(item, gems));
        if (needed > MostGems)
            return null;
        var price = GetCheapest((int)needed);
        return price > bundle.PriceAmount && bundle.PriceAmount > 0 && double.IsFinite(price)
            ? PurchasingController.Instance.WritePrice(bundle, price)
            : null;
    }

    /// <returns>The price in gems; 0 for things that are not sold by themselves.</returns>
    private static long GetPrice(OfferItem item, CurrencyNode gems)
    {
        if (item is CurrencyItem money && money.Node == gems)
            return item.Amount;
        var prices =
            from offer in Shelves.Today.Packs.SelectMany(static pack => pack.Offers)
            where offer.Payment is OfferPaymentIngameCurrency purse && purse.Node == gems
            where offer.Items is [var sold] && (sold with { Amount = item.Amount }) == item
            select offer.Price * (long)Math.Ceiling(item.Amount / (double)offer.Items[0].Amount);
        return prices.DefaultIfEmpty().Min();
    }

    /// <returns>The lowest price of that many gems; infinite if no gems are sold.</returns>
    private static double GetCheapest(int gems)
    {
        var costs = new double[gems + 1];
        Array.Fill(costs, double.PositiveInfinity, 1, gems);
        foreach (var (offer, product) in GemPacks)
            for (var wanted = 1; wanted <= gems; wanted++)
                Buy(wanted, offer.Items[0].Amount, product.PriceAmount);
        // Each pack brings its bonus only once, so these go from the top down.
        foreach (var (offer, product) in GemPacks)
            for (var wanted = gems; wanted > 0; wanted--)
                Buy(wanted, offer.Items[0].Amount + offer.Bonus, product.PriceAmount);
        return costs[gems];

        void Buy(int wanted, int amount, double price) =>
            costs[wanted] = Math.Min(costs[wanted], costs[Math.Max(0, wanted - amount)] + price);
    }
}
