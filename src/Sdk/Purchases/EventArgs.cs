namespace Orlith.InAppPurchases;

/// <param name="ProviderId">The store; null when there is none at all.</param>
public record EventArgs(string? ProviderId);

public sealed record ProductEventArgs(string? ProviderId, string ProductId) : EventArgs(ProviderId);

public sealed record PurchaseEventArgs(string? ProviderId, string PurchaseToken) : EventArgs(ProviderId);

/// <param name="ProductId">The product; null if unknown.</param>
/// <param name="PurchaseToken">The purchase; null if unknown.</param>
public sealed record ProductPurchaseEventArgs(string? ProviderId, string? ProductId, string? PurchaseToken)
    : EventArgs(ProviderId);
