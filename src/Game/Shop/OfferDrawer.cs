namespace Torvik.Shop;

/// <summary>Sells an offer outside the shop. It is told from which place in pixels.</summary>
public sealed class OfferDrawer : WareDrawer<Ware, Vector2>
{
    public required Offer Offer { get; set; }

    protected override bool IsOnShelf => Offer.IsOnShelf;

    protected override Ware Show() => ShopPanel.Show(Offer);

    protected override void Buy(Vector2 from)
    {
        if (ConfirmPurchasePopup.Instance is { } question)
            question.Show(Offer, from);
        else
            Offer.Buy(from);
    }
}
