using Torvik.Ui;

namespace Torvik.Shop;

/// <summary>Leads to a special offer.</summary>
public sealed class OpenSpecialOfferButton : UIButton
{
    /// <summary>Null for the one that runs.</summary>
    public SpecialOfferIAP? SpecialOffer { get; init; }

    protected override void OnClicked()
    {
        base.OnClicked();
        (SpecialOffer ?? SpecialOfferManager.Instance?.CurrentOffer)?.Open();
    }
}
