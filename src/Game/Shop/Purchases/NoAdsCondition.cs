namespace Torvik.Shop.Purchases;

/// <summary>Met while the player owns a product that keeps advertisements away.</summary>
public sealed class NoAdsCondition : IsAnyIAPBought;
