using Torvik.Shop;
using Torvik.Ui;

namespace Torvik.Economy;

/// <summary>
/// A button for testers. It adds levels to the upgrade of the <see cref="UpgradeButton"/> above it, or removes them.
/// </summary>
public sealed class UpgradeButtonDebugAdd : UIButton
{
    public int Change { get; init; } = 1;

    protected override void OnClicked()
    {
        base.OnClicked();
        GetInParents<UpgradeButton>()?.UpgradeNode.FreeAdd(Change);
    }
}
