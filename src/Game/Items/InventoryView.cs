namespace Torvik.Items;

/// <summary>What the equipment screen is used for at the moment; the worth of cards depends on it.</summary>
public static class InventoryView
{
    private static readonly PerGame<Mode> Current = new();

    public enum Mode
    {
        None,
        Inventory,
        Merge,
        Dismantle,
    }

    public static Mode CurrentMode
    {
        get => Current.Value;
        set => Current.Value = value;
    }
}
