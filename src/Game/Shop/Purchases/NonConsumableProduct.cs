namespace Torvik.Shop.Purchases;

/// <summary>
/// A product that the player owns for good, or as long as he pays for it. The store knows who owns it, not the
/// progress.
/// </summary>
public sealed class NonConsumableProduct : ProductNode
{
    /// <summary>
    /// Whether he owned it at the last look; null until the store has told. Until then, listeners have only heard what
    /// the device remembers.
    /// </summary>
    private bool? _wasBought;

    /// <summary>The text key of one plain sentence that says what it is.</summary>
    public string Text { get; set; } = "";

    /// <summary>True if it is paid for every month.</summary>
    public bool IsSubscription { get; set; }

    public bool IsBought => PurchasingController.Instance.IsBought(Id);

    internal override void Refresh()
    {
        var isBought = IsBought;
        if (isBought == _wasBought)
            return;
        _wasBought = isBought;
        ForceInvokeValueChanged(isBought);
    }
}
