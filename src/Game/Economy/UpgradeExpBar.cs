namespace Torvik.Economy;

/// <summary>Shows how far one is between two levels that bring experience.</summary>
public sealed class UpgradeExpBar : UpgradeStepsBar
{
    /// <summary>Levels until it is full.</summary>
    public int BuyInterval { get; set; } = 5;

    protected override float GetShare(UpgradeNode upgrade) => upgrade.Level % BuyInterval / (float)BuyInterval;
}
