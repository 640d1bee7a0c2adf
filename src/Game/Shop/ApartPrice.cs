using Torvik.Economy;
using Torvik.Purchases;

namespace Torvik.Shop;

/// <summary>
/// What the things of a bundle cost one by one in this shop, so that nobody has to take its word for being cheap. What only
/// gems buy costs the cheapest gems, with all that a first purchase brings.
/// </summary>
internal static class ApartPrice
{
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
        var price = GetCheapest(bundle.Items.Sum(item => GetPrice(item, gems)), [.. GemPacks]);
        return price > bundle.PriceAmount && bundle.PriceAmount > 0 && double.IsFinite(price)
            ? PurchasingController.Instance.WritePrice(bundle, price)
            : null;
    }

    /// <returns>In gems; 0 for what is not sold by itself.</returns>
    private static int GetPrice(OfferItem item, CurrencyNode gems)
    {
        if (item is CurrencyItem money && money.Node == gems)
            return item.Amount;
        var prices =
            from offer in Shelves.Today.Packs.SelectMany(static pack => pack.Offers)
            where offer.Payment is OfferPaymentIngameCurrency purse && purse.Node == gems
            where offer.Items is [var sold] && (sold with { Amount = item.Amount }) == item
            select offer.Price * (int)Math.Ceiling(item.Amount / (double)offer.Items[0].Amount);
        return prices.DefaultIfEmpty().Min();
    }

    /// <summary>Tries each number of each pack.</summary>
    private static double GetCheapest(int gems, ReadOnlySpan<(Offer Offer, ProductNode Product)> packs)
    {
        if (gems <= 0)
            return 0;
        if (packs.IsEmpty)
            return double.PositiveInfinity;

        var (offer, product) = packs[0];
        var cheapest = double.PositiveInfinity;
        for (var (count, got) = (0, 0); ; count++)
        {
            cheapest = Math.Min(cheapest, count * product.PriceAmount + GetCheapest(gems - got, packs[1..]));
            if (got >= gems)
                return cheapest;
            got += Math.Max(1, offer.Items[0].Amount + (count == 0 ? offer.Bonus : 0));
        }
    }
}
