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
        // The tray changes meanwhile; what the player has seen with the offer is what he gets.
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

    // Whoever is still reading when it ends may take it all the same. The store may tell the price only now.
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

    /// <summary>The money may have taken its time, and the player has gone on reading.</summary>
    private void OnBought() => Close(_offer!.OnBought);

    /// <summary>Whoever has opened an offer waits for its end, also when something else takes its place.</summary>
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
