using Torvik.Ui;

namespace Torvik.Shop;

/// <summary>Sells one offer by itself, wherever it lies on the screen.</summary>
public sealed class OfferDrawer : Component
{
    private const float SecondsBetweenLooks = 0.5f;

    public required Offer Offer { get; set; }

    /// <summary>Seen while the offer can be had or is sold out. A wish is a purchase, from that place in pixels.</summary>
    public required Page<Ware, Vector2> Page { get; init; }

    public void Draw()
    {
        Page.GameObject.Active = Offer.IsOnShelf;
        Page.Show(ShopPanel.Show(Offer));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Page.Wished += Buy;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Draw();
        Every(SecondsBetweenLooks, Draw, real: true);
    }

    private void Buy(Vector2 from)
    {
        if (ConfirmPurchasePopup.Instance is { } question)
            question.Show(Offer, from);
        else
            Offer.Buy(from);
        Draw();
    }
}
