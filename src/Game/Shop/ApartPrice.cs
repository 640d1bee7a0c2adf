using Torvik.Economy;
using Torvik.Shop.Purchases;

namespace Torvik.Shop;

/// <summary>
/// What the things of a bundle cost one by one in this shop, so that nobody has to take its word for being cheap. What only
/// gems buy costs the cheapest gems, with all that a first purchase brings.
/// </summary>
internal static class ApartPrice
{
    /// <summary>Nobody compares prices of more.</summary>
    private const int MostGems = 100_000;

    private static ShopShelves Shelves => ShopShelves.Instance;

    private static IEnumerable<(Offer Offer, ProductNode Product)> GemPacks =>
        from offer in Shelves.Gems
        where offer.Payment is OfferIAPPayment
        select (offer, ((OfferIAPPayment)offer.Payment).Node);

    /// <returns>As the store writes it; null where the bundle saves nothing.</returns>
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

    /// <returns>In gems; 0 for what is not sold by itself.</returns>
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

    /// <returns>Infinite where no gems are sold.</returns>
    private static double GetCheapest(int gems)
    {
        var costs = new double[gems + 1];
        Array.Fill(costs, double.PositiveInfinity, 1, gems);
        foreach (var (offer, product) in GemPacks)
            for (var wanted = 1; wanted <= gems; wanted++)
                Buy(wanted, offer.Items[0].Amount, product.PriceAmount);
        // Each brings its bonus only once, so these go from the top down.
        foreach (var (offer, product) in GemPacks)
            for (var wanted = gems; wanted > 0; wanted--)
                Buy(wanted, offer.Items[0].Amount + offer.Bonus, product.PriceAmount);
        return costs[gems];

        void Buy(int wanted, int amount, double price) =>
            costs[wanted] = Math.Min(costs[wanted], costs[Math.Max(0, wanted - amount)] + price);
    }
}
