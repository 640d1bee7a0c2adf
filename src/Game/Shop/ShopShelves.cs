using Torvik.Shop.Purchases;

namespace Torvik.Shop;

/// <summary>Everything that the shop sells.</summary>
public sealed class ShopShelves : ConfigAssetSingleton<ShopShelves>
{
    public DailyOffers Today { get; set; } = null!;
    public LimitedOffersGroup Tray { get; set; } = null!;
    public IReadOnlyList<Offer> Gems { get; set; } = [];
    public IReadOnlyList<Offer> Coins { get; set; } = [];
    public IReadOnlyList<BoostOffer> Boosts { get; set; } = [];

    /// <summary>The products that the player owns for good.</summary>
    public IReadOnlyList<NonConsumableProduct> ForEver { get; set; } = [];

    /// <summary>
    /// Met if the player owns a product that keeps advertisements away. He would pay for the others a second time.
    /// </summary>
    public NoAdsCondition? Quiet { get; set; }

    /// <summary>Those of <see cref="ForEver"/> that the player owns or could want.</summary>
    public IEnumerable<NonConsumableProduct> ForEverNow =>
        ForEver.Where(product => product.IsBought || Quiet is not { IsMet: true } || !Quiet.Products.Contains(product));

    public Offer? Find(string id) =>
        Today.Offers.Concat(Tray.Offers).Concat(Gems).Concat(Coins).FirstOrDefault(offer => offer.Id == id);
}
