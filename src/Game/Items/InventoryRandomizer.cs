namespace Torvik.Items;

/// <summary>Dresses a character who is nobody's own in one random item of each kind.</summary>
public sealed class InventoryRandomizer : Component
{
    private const int FramesToWait = 3;

    public void Randomize()
    {
        foreach (var item in InventoryItemsCollection.Instance.GetRandomItemForEachType())
            Need<InventoryController>().EquipItem(item);
    }

    protected override void OnStart() => Run(RandomizeSoon());

    private IEnumerator<Wait> RandomizeSoon()
    {
        for (var frame = 0; frame < FramesToWait; frame++)
            yield return Wait.Frame;
        Randomize();
    }
}
