using Torvik.Items;
using Torvik.Shop;

namespace Torvik.Purchases;

/// <summary>
/// Something that is sold for money. Its id is the one by which the SDK's configuration lists it. What the buyer gets is in
/// the <see cref="Offer"/> that is paid with it.
/// </summary>
public class ProductNode : ConfigAssetWithId
{
    private Offer? _offer;

    public string Icon { get; set; } = "";

    /// <summary>Text key.</summary>
    public string Title { get; set; } = "";

    /// <summary>As the store writes it; "N/A" until it has told.</summary>
    public string Price => PurchasingController.Instance.GetPrice(this);

    /// <summary>The same as a number; 0 until then.</summary>
    public double PriceAmount => PurchasingController.Instance.GetPriceAmount(this);

    private Offer? Offer =>
        _offer ??= Assets
            .All<Offer>()
            .FirstOrDefault(offer => offer.Payment is OfferIAPPayment pay && pay.Node == this);

    /// <summary>What it brings, as one sees it before.</summary>
    public IReadOnlyList<Prize> Contents => Offer?.PrizesWithBonus ?? [];

    internal IReadOnlyList<OfferItem> Items => Offer?.Items ?? [];

    public void Buy(Action? success = null, Action? failed = null) =>
        PurchasingController.Instance.Buy(this, success, failed);

    /// <summary>Gives what belongs to it. The caller sees to it that this happens once for each payment.</summary>
    internal Handover Deliver() => Offer?.Obtain("iap") ?? Handover.Nothing;
}
