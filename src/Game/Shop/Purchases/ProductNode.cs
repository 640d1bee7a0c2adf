using Torvik.Items;

namespace Torvik.Shop.Purchases;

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

    /// <inheritdoc cref="PurchasingController.Initialized"/>
    public event Action? Initialized
    {
        add => PurchasingController.Instance.Initialized += value;
        remove => PurchasingController.Instance.Initialized -= value;
    }

    /// <summary>It was paid for, and the buyer gets it now.</summary>
    public event Action? BeforeBoughtSuccess;

    /// <summary>The buyer has got it, whenever and wherever he paid.</summary>
    public event Action? BoughtSuccess;

    /// <summary>Somebody has tried to buy it, and it doesn't come now.</summary>
    public event Action? BoughtFailed;

    /// <summary>With whether the player has it now; of what is used up, with true at each purchase.</summary>
    public event Action<bool>? ValueChanged;

    /// <inheritdoc cref="PurchasingController.IsOpen"/>
    public static bool IsPurchasingSupported => PurchasingController.Instance.IsOpen;

    /// <inheritdoc cref="PurchasingController.IsInitialized"/>
    public bool IsInitialized => PurchasingController.Instance.IsInitialized;

    /// <summary>As the store writes it; "N/A" until it has told.</summary>
    public string Price => PurchasingController.Instance.GetPrice(this);

    /// <summary>The same as a number; 0 until then.</summary>
    public double PriceAmount => PurchasingController.Instance.GetPriceAmount(this);

    private Offer? Offer =>
        _offer ??= Assets
            .All<Offer>()
            .FirstOrDefault(offer => offer.Payment is OfferIAPPayment pay && pay.Node == this);

    /// <summary>What it brings, as the player sees it before.</summary>
    public IReadOnlyList<Prize> Contents => Offer?.PrizesWithBonus ?? [];

    internal IReadOnlyList<OfferItem> Items => Offer?.Items ?? [];

    /// <summary>Lets whoever goes by it look again.</summary>
    public void ForceInvokeValueChanged(bool isBought) =>
        Game.Current.Tell(ValueChanged, listener => listener(isBought));

    /// <param name="extra">Something from the tray on top. The receipt says so, in whatever session it is read.</param>
    public void Buy(Action? success = null, Action? failed = null, Offer? extra = null) =>
        PurchasingController.Instance.Buy(this, success, failed, extra?.Id ?? "");

    /// <summary>Gives what belongs to it. The caller sees to it that this happens once for each payment.</summary>
    /// <param name="extra">The ware that was promised with it; empty for none.</param>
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

    /// <summary>After anything that the store has told of it.</summary>
    internal virtual void Refresh() => ForceInvokeValueChanged(isBought: true);

    internal void RaiseFailed() => Game.Current.Tell(BoughtFailed, static listener => listener());

    /// <returns>Null for none, and for what is sold no more.</returns>
    internal static Offer? FindExtra(string extra) => extra.Length > 0 ? ShopShelves.Instance.Tray.Find(extra) : null;
}
