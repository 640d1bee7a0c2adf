using Torvik.Economy;

namespace Torvik.Shop;

/// <summary>Shows the part of the way between two levels that bring experience.</summary>
public sealed class UpgradeExpBar : UpgradeStepsBar
{
    /// <summary>The number of levels that fill it.</summary>
    public int BuyInterval { get; set; } = 5;

    /// <summary>Levels bought since it was last full.</summary>
    public int BuyCounter => Upgrade is { } upgrade ? upgrade.Level % BuyInterval : 0;

    protected override (int Done, int Due) CountSteps(UpgradeNode upgrade) => (BuyCounter, BuyInterval);
}
