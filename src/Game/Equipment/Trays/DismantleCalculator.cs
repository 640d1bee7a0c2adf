using Torvik.Items;

namespace Torvik.Equipment;

/// <summary>Turns cards of one kind of gear into dust of that kind.</summary>
public sealed class DismantleCalculator : FuseCalculatorBase
{
    /// <summary>Grinds the cards. It happens as a whole or not at all.</summary>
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
