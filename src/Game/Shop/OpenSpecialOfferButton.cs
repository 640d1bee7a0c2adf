using Torvik.Ui;

namespace Torvik.Shop;

/// <summary>Opens a special offer.</summary>
public sealed class OpenSpecialOfferButton : UIButton
{
    /// <summary>The offer; null for the one that runs.</summary>
    public SpecialOfferIAP? SpecialOffer { get; init; }

    protected override void OnClicked()
    {
        base.OnClicked();
        (SpecialOffer ?? SpecialOfferManager.Instance?.CurrentOffer)?.Open();
    }
}
