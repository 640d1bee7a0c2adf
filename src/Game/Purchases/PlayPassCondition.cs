/*
 * Takes its answer straight from one product, and between load and unload passes on that product's
 * changes.
 */
using Torvik.Conditions;

namespace Torvik.Purchases;

/// <summary>Met while the player owns the premium side of the season.</summary>
public sealed class PlayPassCondition : Condition
{
    /// <summary>
    /// Set it before loading: it starts as null, and both IsMet and the subscription dereference
    /// it.
    /// </summary>
    public NonConsumableProduct PlayPassProduct { get; set; } = null!;

    public override bool IsMet => PlayPassProduct.IsBought;

    protected override void OnLoad()
    {
        base.OnLoad();
        PlayPassProduct.ValueChanged += OnOwnershipChanged;
    }

    protected override void OnUnload()
    {
        base.OnUnload();
        PlayPassProduct.ValueChanged -= OnOwnershipChanged;
    }

    private void OnOwnershipChanged(bool isBought) => OnChanged();
}
