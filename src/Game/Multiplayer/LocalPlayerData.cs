using Torvik.Items;

namespace Torvik.Multiplayer;

/// <summary>What the others in a match see of the player who sits here. It stays on this machine.</summary>
public static class LocalPlayerData
{
    public const string InventoryKey = "multiplayer_inventory_key";

    /// <summary>The ids of what the player wears, with a semicolon between them; empty before the first is saved.</summary>
    public static string InventoryData => Preferences.GetString(InventoryKey);

    public static void SaveInventory(IEnumerable<InventoryItemSlot> slots)
    {
        Preferences.SetString(InventoryKey, string.Join(';', slots.Select(slot => slot.ItemId)));
        Preferences.Save();
    }
}
