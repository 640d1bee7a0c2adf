namespace Torvik.Economy;

/// <summary>An upgrade or a group of them: its value grows with the player.</summary>
public abstract class AbstractUpgradeNode : ConfigAssetWithId
{
    public abstract float Value { get; }
}

/// <summary>The average of several upgrades.</summary>
public sealed class UpgradeNodesGroup : AbstractUpgradeNode
{
    public IReadOnlyList<UpgradeNode> UpgradeNodes { get; set; } = [];

    public override float Value => UpgradeNodes.Count > 0 ? UpgradeNodes.Average(static node => node.Value) : 0;
}
