/*
 * Reads ownership from the products whenever it is asked and stores no result; between load and
 * unload it passes on their changes.
 */
using Torvik.Conditions;

namespace Torvik.Purchases;

/// <summary>Met while the player owns a product that keeps advertisements away.</summary>
public sealed class NoAdsCondition : Condition
{
    public IReadOnlyList<NonConsumableProduct> Products { get; set; } = [];

    /// <summary>
    /// One bought product is enough; an empty list is never met.
    /// </summary>
    public override bool IsMet => Products.Any(static product => product.IsBought);

    protected override void OnLoad()
    {
        base.OnLoad();
        foreach (var product in Products)
            product.ValueChanged += OnOwnershipChanged;
    }

    protected override void OnUnload()
    {
        base.OnUnload();
        // Products must still hold what it held at load, or dropped products keep their handler.
        foreach (var product in Products)
            product.ValueChanged -= OnOwnershipChanged;
    }

    private void OnOwnershipChanged(bool isBought) => OnChanged();
}
