using Torvik.Hero;

namespace Torvik.Items;

/// <summary>
/// Dresses a character who is nobody's own in one random item of each kind: as good as what this game's player wears, so that
/// luck doesn't decide between them.
/// </summary>
public sealed class InventoryRandomizer : Component
{
    private const int FramesToWait = 3;

    public void Randomize()
    {
        var model = PlayerFacade.Instance is { } player && player.GameObject != GameObject ? player.Inventory : null;
        foreach (var item in InventoryItemsCollection.Instance.GetRandomItemForEachType())
            Need<InventoryController>().EquipItem(LikeThatOf(model?.Controller.GetItemForType(item.Type), item));
    }

    protected override void OnStart() => Run(RandomizeSoon());

    private static InventoryItem LikeThatOf(InventoryItem? model, InventoryItem otherwise) =>
        model is null
            ? otherwise
            : Dice.Pick(
                InventoryItemsCollection
                    .Instance.List.Where(item => item.Type == model.Type && item.Rarity == model.Rarity)
                    .ToList()
            );

    private IEnumerator<Wait> RandomizeSoon()
    {
        for (var frame = 0; frame < FramesToWait; frame++)
            yield return Wait.Frame;
        Randomize();
    }
}
