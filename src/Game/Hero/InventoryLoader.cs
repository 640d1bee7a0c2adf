using Torvik.Items;
using Torvik.Multiplayer;

namespace Torvik.Hero;

/// <summary>Saves what the player wears and puts it on again.</summary>
public sealed class InventoryLoader : Component
{
    private readonly List<InventoryItemSlot> _slots = [];
    private IDataProperty<InventoryData> _saved = null!;
    private bool _isLoading;

    public string DataKey { get; set; } = "player_inventory_data";

    public void Save()
    {
        _saved.Save();
        LocalPlayerData.SaveInventory(_slots);
    }

    /// <summary>
    /// Loads what the player wears. A slot without a saved item, or with an unknown one, gets its first item.
    /// </summary>
    public void LoadEquipment()
    {
        _isLoading = true;
        var items = InventoryItemsCollection.Instance;
        foreach (var slot in _slots)
            slot.Equip(items.GetItemById(Find(slot.Id)?.ItemId ?? ""));
        _isLoading = false;
        LocalPlayerData.SaveInventory(_slots);
    }

    protected override void OnCreate()
    {
        _saved = DataSaveManager.Instance.GetProperty(DataKey, new InventoryData());
        // A damaged save may have null in place of a list or a record.
        _saved.Value.Records = _saved.Value.Records?.FindAll(static record => record is not null) ?? [];
        GameObject.GetAllInChildren(_slots, inactive: true);
        foreach (var slot in _slots)
            slot.ItemEquipped += OnItemEquipped;
    }

    protected override void OnStart() => PlayerFacade.OnInitialized(LoadEquipment);

    protected override void OnPause(bool paused)
    {
        if (paused)
            Save();
    }

    protected override void OnQuit() => Save();

    protected override void OnDestroy()
    {
        PlayerFacade.Forget(LoadEquipment);
        foreach (var slot in _slots)
            slot.ItemEquipped -= OnItemEquipped;
        Save();
    }

    private InventoryData.Record? Find(string slotId) => _saved.Value.Records.Find(record => record.SlotId == slotId);

    private void OnItemEquipped(InventoryItemSlot slot)
    {
        // An unknown item may be known to another version: it stays saved until the player puts on something else.
        if (_isLoading)
            return;
        var record = Find(slot.Id);
        if (record == null)
            _saved.Value.Records.Add(record = new InventoryData.Record { SlotId = slot.Id });
        if (record.ItemId == slot.ItemId)
            return;

        record.ItemId = slot.ItemId;
        Save();
    }
}
