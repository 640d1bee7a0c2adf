/*
 * Picks one of four sprites by rarity; a value outside the four named ones throws, so no card is
 * drawn with a wrong ground.
 */
namespace Torvik.Items;

/// <summary>The grounds of cards by their rarity.</summary>
public sealed record InventoryItemViewStyles(Sprite Common, Sprite Rare, Sprite Epic, Sprite Legendary)
{
    public Sprite GetStyleByRarity(Rarity rarity) =>
        rarity switch
        {
            Rarity.Common => Common,
            Rarity.Rare => Rare,
            Rarity.Epic => Epic,
            Rarity.Legendary => Legendary,
            _ => throw new ArgumentOutOfRangeException(nameof(rarity)),
        };
}
