namespace Torvik.Items;

/// <summary>Everything that a character wears.</summary>
[Order(-10)]
public sealed class InventoryController : Component
{
    private readonly List<InventoryItemSlot> _slots = [];

    public required InventoryWeaponSlot WeaponSlot { get; set; }
    public required InventoryWeaponSlot PickaxeSlot { get; set; }
    public required InventoryArmorSlot ArmorSlot { get; set; }
    public required InventoryArmorSlot HelmetSlot { get; set; }
    public required InventoryArmorSlot BootsSlot { get; set; }
    public required InventoryBackpackSlot BackpackSlot { get; set; }

    /// <summary>The beard, which is shown while neither armour nor helmet cover it.</summary>
    public GameObject? BeardSlot { get; set; }

    /// <summary>Raised when an item was changed, or is shown again.</summary>
    public event Action? AnyItemChanged;

    public event Action? ItemEquipped;

    public IReadOnlyList<InventoryItemSlot> Slots => _slots;

    public bool IsAnyArmorHasBlockChance =>
        ArmorSlot.Stats?.BlockChance > 0 || HelmetSlot.Stats?.BlockChance > 0 || BootsSlot.Stats?.BlockChance > 0;

    public bool IsAnyArmorHasMoveSpeed =>
        ArmorSlot.Stats?.MoveSpeed > 0 || HelmetSlot.Stats?.MoveSpeed > 0 || BootsSlot.Stats?.MoveSpeed > 0;

    /// <summary>Puts an item into the slot of its kind. It does nothing if there is no such slot.</summary>
    public void EquipItem(InventoryItem item)
    {
        if (GetSlotForType(item.Type) is not { } slot)
            return;
        slot.Equip(item);
        ItemEquipped?.Invoke();
    }

    public InventoryItemSlot? GetSlotForType(InventoryItemType type) => _slots.Find(slot => slot.Type.Id == type.Id);

    public InventoryItem? GetItemForType(InventoryItemType type) => GetSlotForType(type)?.Item;

    /// <summary>Call this after the level of a worn item has changed.</summary>
    public void RefreshSlot(InventoryItemType type) => GetSlotForType(type)?.RefreshStats();

    public bool IsItemEquipped(InventoryItem item) => _slots.Exists(slot => slot.Item?.Id == item.Id);

    public bool IsItemMining(InventoryItem item) => item.Type.Id == PickaxeSlot.Type.Id;

    public List<InventoryItem?> GetAllEquippedItems() => [.. _slots.Select(slot => slot.Item)];

    protected override void OnCreate()
    {
        GameObject.GetAllInChildren(_slots, inactive: true);
        foreach (var slot in _slots)
            slot.ItemChanged += OnItemChanged;
    }

    protected override void OnDestroy()
    {
        foreach (var slot in _slots)
            slot.ItemChanged -= OnItemChanged;
    }

    private void OnItemChanged()
    {
        AnyItemChanged?.Invoke();
        if (BeardSlot.Exists())
            BeardSlot.Active = ArmorSlot.AllowBeard && HelmetSlot.AllowBeard;
    }
}
