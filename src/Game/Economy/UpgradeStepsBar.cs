namespace Torvik.Economy;

/// <summary>A bar of an <see cref="UpgradeButton"/> that fills with each level bought until something is due, and begins anew.</summary>
public abstract class UpgradeStepsBar : UpgradeCompanion
{
    private const float FillSeconds = .5f;

    private Tween _fill;
    private float _share;

    /// <summary>The part of it that fills.</summary>
    public required Image Bar { get; set; }

    /// <summary>From 0 to 1.</summary>
    protected abstract float GetShare(UpgradeNode upgrade);

    protected override void Draw(UpgradeNode upgrade)
    {
        _fill.Kill();
        _share = GetShare(upgrade);
        Bar.Amount = _share;
    }

    protected override void OnLevelChanged()
    {
        _fill.Kill();
        _share = GetShare(Upgrade!);
        _fill = Bar.FillTo(_share == 0 ? 1 : _share, FillSeconds)
            .SetUpdate(isIndependentUpdate: true)
            .OnComplete(() => Bar.Amount = _share);
    }
}

/// <summary>Shows how far the next milestone is.</summary>
public sealed class UpgradeMilestoneBar : UpgradeStepsBar
{
    protected override float GetShare(UpgradeNode upgrade) => upgrade.MilestoneProgressNormalized;
}
