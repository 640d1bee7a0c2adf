using Torvik.Economy;

namespace Torvik.Shop;

/// <summary>
/// A bar of an <see cref="UpgradeButton"/> that fills with each level bought until there is a reward, and begins anew.
/// </summary>
public abstract class UpgradeStepsBar : UpgradeCompanion
{
    private const float FillSeconds = .5f;

    private Tween _fill;
    private float _share;

    /// <summary>The part of it that fills.</summary>
    public required Image Bar { get; set; }

    /// <summary>The text that counts the steps, as in "2/5".</summary>
    public Label? Text { get; set; }

    /// <returns>The levels bought since it was last full, and the number that fills it.</returns>
    protected abstract (int Done, int Due) CountSteps(UpgradeNode upgrade);

    protected override void Draw(UpgradeNode upgrade)
    {
        _fill.Kill();
        Count(upgrade);
        Bar.Amount = _share;
    }

    protected override void OnLevelChanged()
    {
        _fill.Kill();
        Count(Upgrade!);
        _fill = Bar.FillTo(_share == 0 ? 1 : _share, FillSeconds)
            .SetUpdate(isIndependentUpdate: true)
            .OnComplete(() => Bar.Amount = _share);
    }

    private void Count(UpgradeNode upgrade)
    {
        var (done, due) = CountSteps(upgrade);
        _share = done / (float)due;
        Text.OrNull()?.Text = $"{done}/{due}";
    }
}

/// <summary>Shows the part of the way to the next milestone.</summary>
public sealed class UpgradeMilestoneBar : UpgradeStepsBar
{
    protected override (int Done, int Due) CountSteps(UpgradeNode upgrade) =>
        (upgrade.UpgradesSinceLastMilestone, upgrade.CurrentMilestoneThreshold);
}
