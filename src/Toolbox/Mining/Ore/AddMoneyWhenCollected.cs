using Torvik.Economy;

namespace Torvik.Mining;

/// <summary>Pays the player for the piece of ore on its object as soon as the piece has arrived.</summary>
public sealed class AddMoneyWhenCollected : Component
{
    private ResourceFlying _resource = null!;

    public required CurrencyNode Currency { get; init; }

    protected override void OnCreate()
    {
        _resource = Need<ResourceFlying>();
        _resource.TargetReached += AddMoney;
    }

    protected override void OnDestroy() => _resource.TargetReached -= AddMoney;

    private void AddMoney(ResourceFlying piece) => Currency.Add(piece.Price);
}
