namespace Torvik.Economy;

/// <summary>Gives experience whenever it is full.</summary>
public sealed class UpgradeExpBar : UpgradeStepsBar
{
    /// <summary>Levels until it is full.</summary>
    public int BuyInterval { get; set; } = 5;

    public IntRemoteValue ExpRewardAmount { get; set; } = new("UPGRADEKEY_EXPKEY", 2500);

    /// <summary>In matches it only shows how far one is: they give their experience at the end.</summary>
    public bool IsInMatch { get; set; }

    /// <summary>Tells how much experience is given.</summary>
    public event Action<int>? ExpDropped;

    /// <summary>Levels bought since it was last full.</summary>
    public int BuyCounter => Upgrade == null ? 0 : Upgrade.Level % BuyInterval;

    protected override float GetShare(UpgradeNode upgrade) => upgrade.Level % BuyInterval / (float)BuyInterval;

    protected override void OnFull()
    {
        if (!IsInMatch)
            ExpDropped?.Invoke(ExpRewardAmount.Value);
    }
}
