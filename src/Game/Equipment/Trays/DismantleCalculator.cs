using Torvik.Items;

namespace Torvik.Equipment;

/// <summary>Cards of one kind of gear that become dust of that kind.</summary>
public sealed class DismantleCalculator : FuseCalculatorBase
{
    /// <summary>All or nothing of it.</summary>
    public void Grind(InventoryItemType type)
    {
        var dust = Sum;
        DataSaveManager.Instance.Together(() =>
        {
            ConsumeItems();
            type.Dust.Add(dust);
        });
    }
}
