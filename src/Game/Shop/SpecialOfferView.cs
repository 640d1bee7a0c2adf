using Torvik.Ui;

namespace Torvik.Shop;

/// <summary>Shows a special offer over everything else, until it is bought or refused.</summary>
public sealed class SpecialOfferView : MonoSingleton<SpecialOfferView>
{
    private SpecialOfferIAP? _offer;

    public required Page<SpecialOffer, SpecialWish> Page { get; init; }
    public required GameObject Window { get; init; }

    public void Show(SpecialOfferIAP offer)
    {
        _offer = offer;
        Page.Show(offer.Show());
        Window.Active = true;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Page.Wished += OnWished;
    }

    private void OnWished(SpecialWish wish)
    {
        var offer = _offer!;
        if (wish == SpecialWish.Buy)
        {
            offer.Product.Buy(() => Close(offer, offer.OnBought));
            return;
        }

        Close(offer, offer.OnClosed);
    }

    private void Close(SpecialOfferIAP offer, Action told)
    {
        if (offer != _offer)
            return;
        _offer = null;
        Window.Active = false;
        told();
    }
}
