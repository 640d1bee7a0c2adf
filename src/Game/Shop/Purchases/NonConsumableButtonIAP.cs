using Torvik.Conditions;

namespace Torvik.Shop.Purchases;

/// <summary>
/// Sells a product that the player then owns for good. A player who owns it sees that instead of a price.
/// </summary>
public sealed class NonConsumableButtonIAP : ButtonInApp
{
    public GameObject? NotBoughtContent { get; init; }
    public GameObject? BoughtContent { get; init; }

    /// <summary>Met if the player already has the same from elsewhere; null for none.</summary>
    public Condition? OwnedConditions { get; init; }

    public bool Owned => OwnedConditions is { IsMet: true };

    protected override void Redraw()
    {
        base.Redraw();
        var isOwned = ProductNode is NonConsumableProduct { IsBought: true } || Owned;
        NotBoughtContent.OrNull()?.Active = !isOwned;
        BoughtContent.OrNull()?.Active = isOwned;
        Button.IsInteractable = !isOwned;
    }

    protected override void Bind()
    {
        if (ProductNode is not NonConsumableProduct)
            throw new InvalidOperationException($"{ProductNode} can be bought again and again.");
        base.Bind();
        PurchasingController.Instance.PurchasesRestored += Redraw;
        OwnedConditions?.ValueChanged += Redraw;
    }

    protected override void Unbind()
    {
        base.Unbind();
        PurchasingController.Instance.PurchasesRestored -= Redraw;
        OwnedConditions?.ValueChanged -= Redraw;
    }
}
