namespace Device;

/// <summary>Something that the store of this machine sells.</summary>
/// <param name="Price">In US dollars; other countries pay what it comes to there.</param>
public sealed record StoreWare(string ProductId, decimal Price, StoreWareKind Kind);

public enum StoreWareKind
{
    /// <summary>Can be bought again once it was handed over.</summary>
    Consumable,
    Lasting,

    /// <summary>Paid for every month.</summary>
    Subscription,
}
