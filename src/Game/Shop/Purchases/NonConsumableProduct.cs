namespace Torvik.Shop.Purchases;

/// <summary>
/// Something that the player has for good, or as long as he pays for it. The store knows who has it, not the progress.
/// </summary>
public sealed class NonConsumableProduct : ProductNode
{
    /// <summary>Null until the store has told. Whoever listens has only gone by what the device remembers.</summary>
    private bool? _wasBought;

    /// <summary>Text key: what it is, in one plain sentence.</summary>
    public string Text { get; set; } = "";

    /// <summary>It is paid for every month.</summary>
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
