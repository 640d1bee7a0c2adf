using Torvik.Economy;

namespace Torvik.Shop;

/// <summary>Shows how far the player is between two levels that bring experience.</summary>
public sealed class UpgradeExpBar : UpgradeStepsBar
{
    /// <summary>Levels until it is full.</summary>
    public int BuyInterval { get; set; } = 5;

    /// <summary>Levels bought since it was last full.</summary>
    public int BuyCounter => Upgrade is { } upgrade ? upgrade.Level % BuyInterval : 0;

    protected override (int Done, int Due) CountSteps(UpgradeNode upgrade) => (BuyCounter, BuyInterval);
}
