using Torvik.Shop;
using Torvik.Ui;

namespace Torvik.Economy;

/// <summary>For testers: a click gives levels of the <see cref="UpgradeButton"/> above it, or takes them.</summary>
public sealed class UpgradeButtonDebugAdd : UIButton
{
    public int Change { get; init; } = 1;

    protected override void OnClicked()
    {
        base.OnClicked();
        GetInParents<UpgradeButton>()?.UpgradeNode.FreeAdd(Change);
    }
}
