namespace Orlith.InAppPurchases.Configuration;

/// <summary>The products of a store.</summary>
public abstract class InAppPurchasesProviderConfigNode : ConfigNode
{
    public virtual List<ProductDefinition> Products { get; set; } = [];

    public virtual List<SubscriptionGroupDefinition> SubscriptionGroups { get; set; } = [];

    /// <summary>True if the device remembers subscriptions for times without a store.</summary>
    public bool EnableLocalSubscriptionStorage { get; set; } = true;

    /// <summary>
    /// True if the store is told at once that the buyer has got what he paid for. Otherwise the game tells it, once it
    /// has saved that.
    /// </summary>
    public bool ShouldFinalizePurchasesAutomatically { get; set; } = true;
}

public sealed class ProductDefinition
{
    /// <summary>The game's id of the product.</summary>
    public string ProductId { get; set; } = "";

    /// <summary>The store's id of the product.</summary>
    public string StoreProductId { get; set; } = "";

    public ProductType ProductType { get; set; } = ProductType.Consumable;
}

/// <summary>Subscriptions that replace each other.</summary>
public sealed class SubscriptionGroupDefinition
{
    public List<string> ProductIds { get; set; } = [];
}
