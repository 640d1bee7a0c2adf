namespace Orlith.InAppPurchases.Configuration;

/// <summary>What a store sells.</summary>
public abstract class InAppPurchasesProviderConfigNode : ConfigNode
{
    public virtual List<ProductDefinition> Products { get; set; } = [];

    public virtual List<SubscriptionGroupDefinition> SubscriptionGroups { get; set; } = [];

    /// <summary>The device remembers subscriptions for times without a store.</summary>
    public bool EnableLocalSubscriptionStorage { get; set; } = true;

    /// <summary>
    /// The store hears at once that the buyer has got what he paid for. Switched off, the game says so itself once it has
    /// saved it.
    /// </summary>
    public bool ShouldFinalizePurchasesAutomatically { get; set; } = true;
}

public sealed class ProductDefinition
{
    /// <summary>What the game knows it by.</summary>
    public string ProductId { get; set; } = "";

    /// <summary>What the store knows it by.</summary>
    public string StoreProductId { get; set; } = "";

    public ProductType ProductType { get; set; } = ProductType.Consumable;
}

/// <summary>Subscriptions of which one takes the place of the other.</summary>
public sealed class SubscriptionGroupDefinition
{
    public List<string> ProductIds { get; set; } = [];
}
