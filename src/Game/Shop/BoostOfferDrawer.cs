namespace Torvik.Shop;

/// <summary>Sells a boost outside the shop. Its wish says whether a film pays for it.</summary>
public sealed class BoostOfferDrawer : WareDrawer<BoostWare, bool>
{
    public required BoostOffer Offer { get; set; }

    protected override BoostWare Show() => ShopPanel.Show(Offer);

    protected override void Buy(bool byFilm) => ShopPanel.Buy(Offer, byFilm);
}
