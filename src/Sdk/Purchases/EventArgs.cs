namespace Orlith.InAppPurchases;

/// <param name="ProviderId">Null when there is no store at all.</param>
public record EventArgs(string? ProviderId);

public sealed record ProductEventArgs(string? ProviderId, string ProductId) : EventArgs(ProviderId);

public sealed record PurchaseEventArgs(string? ProviderId, string PurchaseToken) : EventArgs(ProviderId);

/// <param name="ProductId">Null if unknown.</param>
/// <param name="PurchaseToken">Null if unknown.</param>
public sealed record ProductPurchaseEventArgs(string? ProviderId, string? ProductId, string? PurchaseToken)
    : EventArgs(ProviderId);
