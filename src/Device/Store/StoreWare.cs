namespace Device;

/// <summary>Something that the store of this machine sells.</summary>
/// <param name="Price">The price in US dollars. Other countries pay the same in their currency.</param>
public sealed record StoreWare(string ProductId, decimal Price, StoreWareKind Kind);

public enum StoreWareKind
{
    /// <summary>It can be bought again once it was handed over.</summary>
    Consumable,
    Lasting,

    /// <summary>It is paid for every month.</summary>
    Subscription,
}
