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

    /// <summary>What the player has for good.</summary>
    public IReadOnlyList<NonConsumableProduct> ForEver { get; set; } = [];

    /// <summary>Whoever has one of its products would pay for the others a second time.</summary>
    public NoAdsCondition? Quiet { get; set; }

    /// <summary>Of <see cref="ForEver"/> what the player has or could want.</summary>
    public IEnumerable<NonConsumableProduct> ForEverNow =>
        ForEver.Where(product => product.IsBought || Quiet is not { IsMet: true } || !Quiet.Products.Contains(product));

    public Offer? Find(string id) =>
        Today.Offers.Concat(Tray.Offers).Concat(Gems).Concat(Coins).FirstOrDefault(offer => offer.Id == id);
}
