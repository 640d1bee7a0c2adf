namespace Torvik.Quests;

/// <summary>What the player has achieved so far, as it is saved.</summary>
public sealed class StatisticData
{
    public int BuiltBridges { get; set; }
    public int OpenChests { get; set; }

    /// <summary>Pieces of ore that have come into the backpack.</summary>
    public int ExtractOres { get; set; }

    /// <summary>The number of open caves plus one.</summary>
    public int UnlockedCaves { get; set; }

    /// <summary>Coins that the shop has paid.</summary>
    public int GetCoins { get; set; }

    /// <summary>Pieces of ore that the shop has bought.</summary>
    public int SoldOres { get; set; }

    public int RelicParts { get; set; }
    public int RelicCompleted { get; set; }

    /// <summary>The weapon's level.</summary>
    public int WeaponUpgrades { get; set; }

    /// <summary>The pickaxe's level.</summary>
    public int PickaxeUpgrades { get; set; }

    public int SkillUpgrades { get; set; }
    public int VisitedBonusCaves { get; set; }
    public int Mercenaries { get; set; }
    public int ArenaVisits { get; set; }

    /// <summary>Cards of any rarity.</summary>
    public int CollectedItems { get; set; }
    public int CollectedEpicItems { get; set; }
    public int CollectedLegendaryItems { get; set; }

    internal void Add(CollectableTypes type, int value)
    {
        switch (type)
        {
            case CollectableTypes.BuiltBridges:
                BuiltBridges += value;
                break;
            case CollectableTypes.OpenChests:
                OpenChests += value;
                break;
            case CollectableTypes.GetCoins:
                GetCoins = Sum(GetCoins, value);
                break;
            case CollectableTypes.SellOres:
                SoldOres = Sum(SoldOres, value);
                break;
            case CollectableTypes.RelicParts:
                RelicParts += value;
                break;
            case CollectableTypes.RelicCompleted:
                RelicCompleted += value;
                break;
            case CollectableTypes.SkillUpgrades:
                SkillUpgrades += value;
                break;
            case CollectableTypes.VisitBonusCave:
                VisitedBonusCaves += value;
                break;
            case CollectableTypes.Mercenary:
                Mercenaries += value;
                break;
            case CollectableTypes.ArenaVisit:
                ArenaVisits += value;
                break;
            case CollectableTypes.CollectCards:
                CollectedItems = Sum(CollectedItems, value);
                break;
            case CollectableTypes.CollectCardsEpic:
                CollectedEpicItems = Sum(CollectedEpicItems, value);
                break;
            case CollectableTypes.CollectCardsLegendary:
                CollectedLegendaryItems = Sum(CollectedLegendaryItems, value);
                break;
        }
    }

    internal void AddOre(int pieces) => ExtractOres = Sum(ExtractOres, pieces);

    /// <summary>Adds without an overflow: a rich player's sum stops at the largest number.</summary>
    private static int Sum(int sum, int value) => (int)Math.Min((long)sum + value, int.MaxValue);
}
