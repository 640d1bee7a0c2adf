using Torvik.Content.Economy;
using Torvik.Content.Shop;
using Torvik.Shop;

namespace Torvik.Content.Journey.Tests;

/// <summary>Has bought one thing at the start, and spends gems on whatever else makes it stronger or quicker.</summary>
/// <param name="purchase">Null for those who only go by what they find.</param>
internal sealed class Customer(Offer? purchase)
{
    private bool _hasBought;

    /// <summary>At each visit to the town.</summary>
    public void Shop()
    {
        if (purchase is null)
            return;

        if (!_hasBought)
            purchase.Obtain("purchase");
        _hasBought = true;
        foreach (var offer in ShopOffers.AllCoins.Concat(DailyWares.Today.Offers))
            if (offer.Price > 0 && offer.CanAfford)
            {
                Currencies.Gems.Subtract(offer.Price);
                offer.Obtain("gems");
            }
        foreach (var boost in ShopOffers.Shelves.Boosts)
            boost.TryBuyForCurrency();
    }
}
