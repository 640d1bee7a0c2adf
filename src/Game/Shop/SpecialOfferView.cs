using Torvik.Shop.Purchases;
using Torvik.Ui;

namespace Torvik.Shop;

/// <summary>Shows a special offer over everything else, until it is bought or refused.</summary>
public sealed class SpecialOfferView : MonoSingleton<SpecialOfferView>
{
    private SpecialOfferIAP? _offer;
    private Offer? _extra;

    public required Page<SpecialOffer, SpecialWish> Page { get; init; }
    public required GameObject Window { get; init; }

    public void Show(SpecialOfferIAP offer, bool isUnasked)
    {
        if (offer != _offer)
        {
            Refuse();
            offer.Product.BoughtSuccess += OnBought;
        }
        // The tray changes in the meantime, but the player gets what he has seen with the offer.
        (_offer, _extra) = (offer, SpecialOfferIAP.Extra);
        Page.Show(offer.Show() with { IsUnasked = isUnasked });
        Window.Active = true;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Page.Wished += OnWished;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        Refuse();
    }

    // A player who is still reading when it ends can still buy it. The store may tell the price only now.
    protected override void OnFrame()
    {
        if (_offer is { } offer)
            Page.Show(Page.Shown! with { Price = offer.Product.Price, TimeLeft = offer.TimeLeft });
    }

    private void OnWished(SpecialWish wish)
    {
        var offer = _offer!;
        if (wish == SpecialWish.Buy)
        {
            offer.Product.Buy(extra: _extra);
            return;
        }

        if (wish == SpecialWish.Restore)
            PurchasingController.Instance.RestoreIAPs();
        Refuse();
    }

    /// <summary>
    /// Closes the offer after the purchase. The money may have taken its time while the player went on reading.
    /// </summary>
    private void OnBought() => Close(_offer!.OnBought);

    /// <summary>
    /// Closes the offer without a purchase. The code that has opened it waits for that, also when something else takes
    /// its place.
    /// </summary>
    private void Refuse()
    {
        if (_offer is { } offer)
            Close(offer.OnClosed);
    }

    private void Close(Action told)
    {
        _offer!.Product.BoughtSuccess -= OnBought;
        _offer = null;
        Window.Active = false;
        told();
    }
}
