/*
 * Ranks equipment from plainest to best; comparisons, sorting and steps by one rely on this order.
 */
namespace Torvik.Items;

public enum Rarity
{
    Common,
    Rare,
    Epic,
    Legendary,
}
