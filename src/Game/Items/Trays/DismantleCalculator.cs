namespace Torvik.Items;

/// <summary>Cards of one kind of gear that become dust of that kind.</summary>
public sealed class DismantleCalculator : FuseCalculatorBase
{
    /// <summary>All or nothing of it.</summary>
    /// <returns>The dust that came out.</returns>
    public int Grind(InventoryItemType type)
    {
        var dust = Sum;
        DataSaveManager.Instance.Together(() =>
        {
            ConsumeItems();
            type.Dust.Add(dust);
        });
        return dust;
    }
}
