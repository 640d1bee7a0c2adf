namespace Torvik.Quests;

/// <summary>What the player has achieved so far, as it is saved.</summary>
public sealed class StatisticData
{
    /// <summary>Pieces that have come into the backpack.</summary>
    public int ExtractOres { get; set; }

    /// <summary>Coins that the shop has paid.</summary>
    public int GetCoins { get; set; }

    /// <summary>Pieces that the shop has bought.</summary>
    public int SoldOres { get; set; }

    /// <summary>The weapon's level.</summary>
    public int WeaponUpgrades { get; set; }

    /// <summary>The pickaxe's level.</summary>
    public int PickaxeUpgrades { get; set; }
}
