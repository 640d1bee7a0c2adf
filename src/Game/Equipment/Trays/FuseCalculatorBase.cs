using Torvik.Items;

namespace Torvik.Equipment;

/// <summary>
/// Cards that the player has put aside to give away. They stay his until <see cref="ConsumeItems"/>: if the choice ends
/// before, nothing is lost.
/// </summary>
public abstract class FuseCalculatorBase
{
    /// <summary>The part of each card's value that counts.</summary>
    private const float Multiplier = 0.9f;

    private readonly OrderedDictionary<InventoryItem, int> _items = [];

    /// <summary>The things in the tray with the number of their cards, in the order in which they came.</summary>
    public IReadOnlyDictionary<InventoryItem, int> Items => _items;

    /// <summary>The value of all cards in the tray.</summary>
    public int Sum => _items.Sum(one => one.Value * GetDustPerItem(one.Key));

    /// <summary>True if nothing more fits in.</summary>
    public virtual bool IsFull => _items.Count >= MergeTray.Places;

    /// <summary>The value of one card of a thing.</summary>
    public int GetDustPerItem(InventoryItem item) => (int)MathF.Round(Multiplier * item.Upgrades.DustPerItem);

    /// <summary>Spare cards that are not put aside yet.</summary>
    public int GetSpare(InventoryItem item) => Math.Max(0, item.Upgrades.Cards - _items.GetValueOrDefault(item));

    /// <summary>
    /// The number of all cards, with those that went into its levels. Those of a thing that is worn can't be given.
    /// </summary>
    public virtual int GetAll(InventoryItem item) =>
        item.IsWorn ? 0 : Math.Max(0, item.Upgrades.TotalCards - _items.GetValueOrDefault(item));

    /// <summary>The number of further cards that still bring something.</summary>
    public virtual int GetUseful(InventoryItem item) => int.MaxValue;

    public virtual bool CanAdd(InventoryItem item) =>
        (_items.ContainsKey(item) || !IsFull) && GetSpare(item) + GetAll(item) > 0;

    /// <param name="item">A thing that can be added.</param>
    /// <param name="quantity">
    /// The number of cards. More than the spare cards means all cards, with those in its levels.
    /// </param>
    public void Add(InventoryItem item, int quantity)
    {
        if (quantity < 1 || !CanAdd(item))
            return;
        var taken = quantity <= GetSpare(item) ? quantity : Math.Max(GetSpare(item), GetAll(item));
        _items[item] = _items.GetValueOrDefault(item) + taken;
    }

    public void Remove(InventoryItem item) => _items.Remove(item);

    public void Clear() => _items.Clear();

    /// <summary>Takes the cards from the player. A thing whose last card goes is no longer owned.</summary>
    protected void ConsumeItems()
    {
        foreach (var (item, count) in _items)
        {
            var upgrades = item.Upgrades;
            if (count <= upgrades.Cards)
            {
                upgrades.RemoveCard(count);
                continue;
            }
            // Its levels go with it. Cards that came in between begin it anew.
            var since = upgrades.TotalCards - count;
            upgrades.ResetData();
            upgrades.RestoreCards(since);
        }
        Clear();
    }
}
