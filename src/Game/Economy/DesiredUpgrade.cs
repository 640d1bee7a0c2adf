namespace Torvik.Economy;

/// <summary>The level of an upgrade that a place requires. 0 requires nothing.</summary>
public readonly record struct DesiredUpgrade(UpgradeNode UpgradeNode, int Level)
{
    /// <summary>The levels beyond the required one that still help the player there.</summary>
    private const int Surplus = 2;

    public void SetMaxLevel()
    {
        if (Level > 0)
            UpgradeNode.SetMaxLevel(Level + Surplus);
    }
}
