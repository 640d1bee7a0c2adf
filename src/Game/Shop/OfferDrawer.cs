namespace Torvik.Shop;

/// <summary>Sells an offer outside the shop. Its wish is the place of the offer, in pixels.</summary>
public sealed class OfferDrawer : WareDrawer<Ware, Vector2>
{
    private bool _hasLeft;

    public required Offer Offer { get; set; }

    /// <summary>True if it is gone when the player comes back after buying the last one.</summary>
    public bool LeavesWhenSold { get; init; }

    protected override bool IsOnShelf => Offer.IsOnShelf && !_hasLeft;

    protected override void OnEnable()
    {
        _hasLeft = LeavesWhenSold && Offer.Left == 0;
        base.OnEnable();
    }

    protected override Ware Show() => ShopPanel.Show(Offer);

    protected override void Buy(Vector2 from)
    {
        if (ConfirmPurchasePopup.Instance is { } question)
            question.Show(Offer, from);
        else
            Offer.Buy(from);
    }
}
