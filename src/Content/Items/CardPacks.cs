/*
 * Sets the weights of the four rarities in six packs of cards and picks the pack for a floor of
 * the cave. OfFloor looks at hard mode first: at any level above 0 the floor no longer matters and
 * the Penthouse is used. Otherwise two floors share a pack, as the floor is halved without
 * remainder: floor 7 gives 3 and so the Offices, and from floor 10 on it is the Penthouse. The
 * packs refer to the same four pity assets, one for each rarity.
 */
using Torvik.Economy;
using Torvik.HardMode;
using Torvik.Items;
using CardSet = Torvik.Items.InventoryItemCardSet.CardSet;

namespace Torvik.Content.Items;

/// <summary>Which cards are found where: the deeper the cave, the rarer.</summary>
[Content]
public static class CardPacks
{
    /// <summary>
    /// The type also makes the key of the hard pity, here common_pity, so a changed type changes
    /// the key with it.
    /// </summary>
    public static PityData CommonPity => Assets.Asset<PityData>(pity => Fill(pity, "common", 3));
    public static PityData RarePity => Assets.Asset<PityData>(pity => Fill(pity, "rare", 4));
    public static PityData EpicPity => Assets.Asset<PityData>(pity => Fill(pity, "epic", 4));
    public static PityData LegendaryPity => Assets.Asset<PityData>(pity => Fill(pity, "legendary", 3));

    /// <summary>
    /// The four weights stand for common, rare, epic and legendary, and in each pack they add up to
    /// 100, so they can be read as percentages.
    /// </summary>
    public static InventoryItemCardSet Cellars => Assets.Asset<InventoryItemCardSet>(pack => Fill(pack, 92, 8, 0, 0));
    public static InventoryItemCardSet Halls => Assets.Asset<InventoryItemCardSet>(pack => Fill(pack, 70, 30, 0, 0));
    public static InventoryItemCardSet Archives => Assets.Asset<InventoryItemCardSet>(pack => Fill(pack, 45, 47, 8, 0));
    public static InventoryItemCardSet Offices => Assets.Asset<InventoryItemCardSet>(pack => Fill(pack, 25, 50, 25, 0));
    public static InventoryItemCardSet Suites => Assets.Asset<InventoryItemCardSet>(pack => Fill(pack, 15, 40, 38, 7));
    public static InventoryItemCardSet Penthouse =>
        Assets.Asset<InventoryItemCardSet>(pack => Fill(pack, 10, 30, 42, 18));

    /// <summary>Since the rent has doubled, each floor has the cards of the last one.</summary>
    /// <param name="floor">The floor of the cave, from 0.</param>
    public static InventoryItemCardSet OfFloor(int floor) =>
        (floor / 2) switch
        {
            _ when HardModeController.Level > 0 => Penthouse,
            0 => Cellars,
            1 => Halls,
            2 => Archives,
            3 => Offices,
            4 => Suites,
            _ => Penthouse,
        };

    private static void Fill(PityData pity, string type, int draws) =>
        (pity.Type, pity.HardPity) = (type, new($"{type}_pity", draws));

    /// <summary>
    /// A rarity with weight 0 still gets its entry, so each list has four sets in the same order.
    /// </summary>
    private static void Fill(InventoryItemCardSet pack, int common, int rare, int epic, int legendary) =>
        pack.CardsList = [
            Set(pack, Rarity.Common, common, CommonPity),
            Set(pack, Rarity.Rare, rare, RarePity),
            Set(pack, Rarity.Epic, epic, EpicPity),
            Set(pack, Rarity.Legendary, legendary, LegendaryPity),
        ];

    /// <summary>
    /// The key comes from the names of the pack and the rarity: a pack named Halls has
    /// cards_halls_rare. Renaming either one moves the weight to another key. The invariant lower
    /// case keeps keys the same in every language of the system.
    /// </summary>
    private static CardSet Set(InventoryItemCardSet pack, Rarity rarity, int weight, PityData pity) =>
        new(
            rarity,
            new IntRemoteValue($"cards_{pack.Name}_{rarity}".ToLowerInvariant(), weight) { Most = 1_000_000 },
            pity
        );
}
