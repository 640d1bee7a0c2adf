namespace Torvik.Shop.Purchases;

/// <summary>Met while the player owns the premium side of the season.</summary>
public sealed class PlayPassCondition : IsAnyIAPBought
{
    public NonConsumableProduct PlayPassProduct
    {
        get => Products[0];
        set => Products = [value];
    }
}
