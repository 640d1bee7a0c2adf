using Torvik.Hero;
using Torvik.Items;

namespace Torvik.Multiplayer;

/// <summary>
/// Dresses a bot in one random item of each kind. Taken together, they are as good as what this game's player wears, so
/// that luck doesn't decide between them.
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

    /// <summary>
    /// Chooses the ranks of its items. Most ranks have a single item of a kind: with the same ranks the bot would be
    /// the player's double.
    /// </summary>
    private static IEnumerable<InventoryItem> LikeThoseOf(InventoryController model)
    {
        var ranks = model.Slots.ToDictionary(
            static slot => slot.Type,
            static slot => slot.Item?.Rarity ?? Rarity.Common
        );
        // The player sees mostly the bot's hat, from above and from behind. A hat of the finest rank can only become
        // plainer.
        var (hat, coat) = (model.HelmetSlot.Type, model.ArmorSlot.Type);
        var step = ranks[hat] < Rarity.Legendary ? 1 : -1;
        ranks[hat] += step;
        if (Enum.IsDefined(ranks[coat] - step))
            ranks[coat] -= step;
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
