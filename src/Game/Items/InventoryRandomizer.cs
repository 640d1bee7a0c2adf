using Torvik.Hero;

namespace Torvik.Items;

/// <summary>
/// Dresses a character who is nobody's own in one random item of each kind. Taken together, they are as good as what this
/// game's player wears, so that luck doesn't decide between them.
/// </summary>
public sealed class InventoryRandomizer : Component
{
    private const int FramesToWait = 3;

    public void Randomize()
    {
        var items =
            PlayerFacade.Instance is { } player && player.GameObject != GameObject
                ? LikeThoseOf(player.Inventory.Controller)
                : InventoryItemsCollection.Instance.GetRandomItemForEachType();
        foreach (var item in items)
            Need<InventoryController>().EquipItem(item);
    }

    protected override void OnStart() => Run(RandomizeSoon());

    /// <summary>Most ranks have a single item of a kind: with the same ranks he would be the player's double.</summary>
    private static IEnumerable<InventoryItem> LikeThoseOf(InventoryController model)
    {
        var ranks = model.Slots.ToDictionary(
            static slot => slot.Type,
            static slot => slot.Item?.Rarity ?? Rarity.Common
        );
        // Nobody tells others by their boots, and the best and the plainest clothes can only change in one piece.
        var clothes = Dice.Pick([model.HelmetSlot.Type, model.ArmorSlot.Type], 2).ToList();
        if (ranks[clothes[0]] < Rarity.Legendary)
            ranks[clothes[0]]++;
        if (ranks[clothes[1]] > Rarity.Common)
            ranks[clothes[1]]--;
        return ranks.Select(static rank =>
            Dice.Pick(
                InventoryItemsCollection
                    .Instance.List.Where(item => item.Type == rank.Key && item.Rarity == rank.Value)
                    .ToList()
            )
        );
    }

    private IEnumerator<Wait> RandomizeSoon()
    {
        for (var frame = 0; frame < FramesToWait; frame++)
            yield return Wait.Frame;
        Randomize();
    }
}
