using Torvik.Shop;

namespace Torvik.Economy;

/// <summary>Shows the price of an upgrade's next level. It needs no <see cref="UpgradeButton"/>.</summary>
public sealed class UpgradeNodePriceText : Component
{
    public required UpgradeNode Node { get; init; }
    public required Label Text { get; init; }

    /// <summary>The text in front of the price.</summary>
    public string Prefix { get; init; } = "";

    protected override void OnEnable()
    {
        Node.LevelChanged += Refresh;
        Refresh();
    }

    protected override void OnDisable() => Node.LevelChanged -= Refresh;

    private void Refresh() => Text.Text = $"{Prefix} {Node.FormattedPrice}".TrimStart();
}
