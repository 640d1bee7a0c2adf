namespace Torvik.Economy;

/// <summary>A level that an upgrade should reach, as places demand it. 0 demands nothing.</summary>
public readonly record struct DesiredUpgrade(UpgradeNode UpgradeNode, int Level)
{
    /// <summary>Two levels more than demanded is what the player can use there.</summary>
    private const int Surplus = 2;

    public void SetMaxLevel()
    {
        if (Level > 0)
            UpgradeNode.SetMaxLevel(Level + Surplus);
    }
}
