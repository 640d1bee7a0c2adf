using Torvik.Economy;

namespace Torvik.Shop;

/// <summary>Shows one more thing about the upgrade of the <see cref="UpgradeButton"/> above or beside it.</summary>
public abstract class UpgradeCompanion : Component
{
    private UpgradeButton _button = null!;

    /// <summary>The upgrade; null while the button shows none.</summary>
    protected UpgradeNode? Upgrade { get; private set; }

    protected override void OnCreate() =>
        _button =
            GetInParents<UpgradeButton>(inactive: true)
            ?? throw new InvalidOperationException($"{this} belongs into an {nameof(UpgradeButton)}.");

    protected override void OnEnable()
    {
        _button.NodeChanged += Follow;
        Follow(_button.UpgradeNode);
    }

    protected override void OnDisable()
    {
        _button.NodeChanged -= Follow;
        Follow(null);
    }

    protected abstract void Draw(UpgradeNode upgrade);

    protected virtual void OnLevelChanged() => Redraw();

    private void Follow(UpgradeNode? node)
    {
        if (Upgrade != null)
        {
            Upgrade.LevelChanged -= OnLevelChanged;
            Upgrade.MaxLevelChanged -= Redraw;
        }

        Upgrade = node;
        if (Upgrade == null)
            return;
        Upgrade.LevelChanged += OnLevelChanged;
        Upgrade.MaxLevelChanged += Redraw;
        Redraw();
    }

    private void Redraw() => Draw(Upgrade!);
}

/// <summary>Shows the level, limited to what the place allows.</summary>
public sealed class UpgradeButtonClampedLevelText : UpgradeCompanion
{
    public required Label Text { get; init; }

    protected override void Draw(UpgradeNode upgrade) => Text.Text = $"{upgrade.ClampedLevel}";
}

/// <summary>A bar that is full at level 100.</summary>
public sealed class UpgradeButtonProgressBar : UpgradeCompanion
{
    private const float FullLevel = 100;

    public required Image FillImage { get; init; }

    protected override void Draw(UpgradeNode upgrade) => FillImage.Amount = upgrade.Level / FullLevel;
}
