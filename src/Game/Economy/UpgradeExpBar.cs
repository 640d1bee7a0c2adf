namespace Torvik.Economy;

/// <summary>A bar of an <see cref="UpgradeButton"/> that fills with each level bought, and gives experience when it is full.</summary>
public sealed class UpgradeExpBar : UpgradeCompanion
{
    private const float FillSeconds = .5f;

    private Tween _fill;

    /// <summary>The part of it that fills.</summary>
    public required Image Bar { get; set; }

    /// <summary>Levels until it is full.</summary>
    public int BuyInterval { get; set; } = 5;

    public IntRemoteValue ExpRewardAmount { get; set; } = new("UPGRADEKEY_EXPKEY", 2500);

    /// <summary>Tells how much experience is given.</summary>
    public event Action<int>? ExpDropped;

    /// <summary>Levels bought since it was last full.</summary>
    public int BuyCounter => Upgrade == null ? 0 : Upgrade.Level % BuyInterval;

    private float Share => (float)BuyCounter / BuyInterval;

    protected override void Draw(UpgradeNode upgrade)
    {
        _fill.Kill();
        Bar.Amount = Share;
    }

    protected override void OnLevelChanged()
    {
        _fill.Kill();
        var isFull = BuyCounter == 0;
        _fill = Bar.FillTo(isFull ? 1 : Share, FillSeconds)
            .SetUpdate(isIndependentUpdate: true)
            .OnComplete(() => Bar.Amount = Share);
        if (isFull)
            ExpDropped?.Invoke(ExpRewardAmount.Value);
    }
}
