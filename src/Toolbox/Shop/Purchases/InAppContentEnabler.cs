/*
 * Switches two lists of objects by whether a product is bought, and raises the matching signal.
 * Creation subscribes to the product and applies its state at once. Later changes arrive through
 * its event until destruction unsubscribes.
 */
namespace Torvik.Shop.Purchases;

/// <summary>Shows some objects to players who own a product, and others to everybody else.</summary>
public sealed class InAppContentEnabler : Component
{
    /// <summary>
    /// False until creation, so a product set before then neither subscribes nor touches the lists.
    /// </summary>
    private bool _isBound;

    [Authored]
    public required NonConsumableProduct ProductNode
    {
        get;
        set
        {
            // Kept in a local because Unbind clears the field, and the new product would then not
            // be bound.
            var isBound = _isBound;
            if (isBound)
                Unbind();
            field = value;
            if (isBound)
                Bind();
        }
    }

    public IReadOnlyList<GameObject> ObjectsToDisableAfterBought { get; init; } = [];
    public IReadOnlyList<GameObject> ObjectsToEnableAfterBought { get; init; } = [];

    public Signal InAppUnlockedEvent { get; init; } = [];
    public Signal InAppLockedEvent { get; init; } = [];

    /// <summary>Looks again. This is for changes without a purchase.</summary>
    public void ExternalCheck() => Apply(ProductNode.IsBought);

    protected override void OnCreate() => Bind();

    protected override void OnDestroy() => Unbind();

    private void Bind()
    {
        _isBound = true;
        ProductNode.ValueChanged += Apply;
        ExternalCheck();
    }

    private void Unbind()
    {
        _isBound = false;
        ProductNode.ValueChanged -= Apply;
    }

    private void Apply(bool isBought)
    {
        foreach (var thing in ObjectsToDisableAfterBought)
            thing.Active = !isBought;
        foreach (var thing in ObjectsToEnableAfterBought)
            thing.Active = isBought;
        (isBought ? InAppUnlockedEvent : InAppLockedEvent).Raise();
    }
}
