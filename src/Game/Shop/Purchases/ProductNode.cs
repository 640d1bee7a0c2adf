using Torvik.Items;

namespace Torvik.Shop.Purchases;

/// <summary>
/// A product that is sold for real money. Its id is the one in the SDK's configuration. Its contents are in the
/// <see cref="Offer"/> that is paid with it.
/// </summary>
public class ProductNode : ConfigAssetWithId
{
    private Offer? _offer;

    public string Icon { get; set; } = "";

    /// <summary>The text key of its name.</summary>
    public string Title { get; set; } = "";

    /// <inheritdoc cref="PurchasingController.Initialized"/>
    public event Action? Initialized
    {
        add => PurchasingController.Instance.Initialized += value;
        remove => PurchasingController.Instance.Initialized -= value;
    }

    /// <summary>Raised when it was paid for, just before the buyer gets it.</summary>
    public event Action? BeforeBoughtSuccess;

    /// <summary>Raised when the buyer has got it, whenever and wherever he paid.</summary>
    public event Action? BoughtSuccess;

    /// <summary>Raised when somebody has tried to buy it, and it doesn't come now.</summary>
    public event Action? BoughtFailed;

    /// <summary>
    /// Raised with whether the player owns it now. For products that are used up it is raised with true at each
    /// purchase.
    /// </summary>
    public event Action<bool>? ValueChanged;

    /// <inheritdoc cref="PurchasingController.IsOpen"/>
    public static bool IsPurchasingSupported => PurchasingController.Instance.IsOpen;

    /// <inheritdoc cref="PurchasingController.IsInitialized"/>
    public bool IsInitialized => PurchasingController.Instance.IsInitialized;

    /// <summary>The price as the store writes it; "N/A" until the store has told.</summary>
    public string Price => PurchasingController.Instance.GetPrice(this);

    /// <summary>The price as a number; 0 until the store has told.</summary>
    public double PriceAmount => PurchasingController.Instance.GetPriceAmount(this);

    private Offer? Offer =>
        _offer ??= Assets
            .All<Offer>()
            .FirstOrDefault(offer => offer.Payment is OfferIAPPayment pay && pay.Node == this);

    /// <summary>Its contents, as the player sees them before he buys.</summary>
    public IReadOnlyList<Prize> Contents => Offer?.PrizesWithBonus ?? [];

    internal IReadOnlyList<OfferItem> Items => Offer?.Items ?? [];

    /// <summary>Tells all listeners to look again.</summary>
    public void ForceInvokeValueChanged(bool isBought) =>
        Game.Current.Tell(ValueChanged, listener => listener(isBought));

    /// <param name="extra">
    /// An additional offer from the tray. The receipt contains it, so it is known in whatever session the receipt is
    /// read.
    /// </param>
    public void Buy(Action? success = null, Action? failed = null, Offer? extra = null) =>
        PurchasingController.Instance.Buy(this, success, failed, extra?.Id ?? "");

    /// <summary>Gives the contents. The caller makes sure that this happens once for each payment.</summary>
    /// <param name="extra">The id of the offer that was promised with it; empty for none.</param>
    internal Handover Deliver(string extra)
    {
        var handover = Offer?.Sell("iap") ?? Handover.Nothing;
        if (FindExtra(extra) is not { } ware)
            return handover;
        return new Handover(
            [.. handover.Items, .. ware.Items.SelectMany(static item => item.Collect())],
            handover.Giver ?? ware.Giver,
            "iap"
        );
    }

    internal void RaisePaid() => Game.Current.Tell(BeforeBoughtSuccess, static listener => listener());

    internal void RaiseBought()
    {
        Game.Current.Tell(BoughtSuccess, static listener => listener());
        Refresh();
    }

    /// <summary>Called after any news from the store about it.</summary>
    internal virtual void Refresh() => ForceInvokeValueChanged(isBought: true);

    internal void RaiseFailed() => Game.Current.Tell(BoughtFailed, static listener => listener());

    /// <returns>Null if there is none, or if it is no longer sold.</returns>
    internal static Offer? FindExtra(string extra) => extra.Length > 0 ? ShopShelves.Instance.Tray.Find(extra) : null;
}
