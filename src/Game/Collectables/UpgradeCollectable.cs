using Torvik.Economy;

namespace Torvik.Collectables;

/// <summary>Free levels of an upgrade.</summary>
public sealed class UpgradeCollectable : GenericCollectable
{
    public UpgradeNode? UpgradeNode { get; set; }

    public int LevelsToAdd { get; set; } = 1;

    protected override void OnCollect()
    {
        for (var i = 0; i < LevelsToAdd; i++)
            UpgradeNode?.BuyLevelForFree();
    }
}
