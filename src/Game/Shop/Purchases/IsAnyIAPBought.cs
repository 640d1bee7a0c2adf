using Torvik.Conditions;

namespace Torvik.Shop.Purchases;

/// <summary>Met while the player owns one of the products.</summary>
public class IsAnyIAPBought : Condition
{
    public IReadOnlyList<NonConsumableProduct> Products { get; set; } = [];

    /// <summary>True if it is met while he owns none of them instead.</summary>
    public bool Invert { get; set; }

    public override bool IsMet => Products.Any(static product => product.IsBought) != Invert;

    protected override void OnLoad()
    {
        base.OnLoad();
        foreach (var product in Products)
            product.ValueChanged += OnOwnershipChanged;
    }

    protected override void OnUnload()
    {
        base.OnUnload();
        foreach (var product in Products)
            product.ValueChanged -= OnOwnershipChanged;
    }

    private void OnOwnershipChanged(bool isBought) => OnChanged();
}
