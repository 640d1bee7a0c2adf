namespace Torvik.Items;

/// <summary>Names a slot in the saved equipment.</summary>
public sealed class InventoryItemSlotIdentifier : ConfigAssetWithId;

/// <summary>Wears one item: its model becomes a child, so the slot stands below the animator of the body.</summary>
public abstract class InventoryItemSlot : Component
{
    private LoadHandle<GameObject>? _loading;
    private LoadHandle<GameObject>? _worn;

    public required InventoryItemSlotIdentifier Identifier { get; set; }

    public required InventoryItemType Type { get; set; }

    /// <summary>Worn when there is nothing else.</summary>
    public required InventoryItem DefaultItem { get; set; }

    /// <summary>The model has arrived, or is shown again.</summary>
    public event Action? ItemChanged;

    /// <summary>The item gives other numbers than before.</summary>
    public event Action? StatsChanged;

    public event Action<InventoryItemSlot>? ItemEquipped;

    /// <summary>Null before the first is put on.</summary>
    [Runtime]
    public InventoryItem? Item { get; private set; }

    /// <summary>Null while it is loading.</summary>
    [Runtime]
    public InventoryItemPrefab? Prefab { get; private set; }

    public string Id => Identifier.Id;

    public string ItemId => (Item ?? DefaultItem).Id;

    public bool IsItemLoaded => Prefab.Exists();

    public void Equip(InventoryItem? item)
    {
        Item = item ?? DefaultItem;
        OnEquip(Item);
        ItemEquipped?.Invoke(this);

        // What is worn stays until the other has arrived.
        if (_loading != _worn)
            _loading?.Release();
        Prefab = null;
        _loading = Game.Current.Loader.Spawn(Item.Model, parent: GameObject);
        _loading.Completed += OnLoaded;
    }

    /// <summary>After the item's level has changed.</summary>
    public void RefreshStats()
    {
        OnRefreshStats();
        StatsChanged?.Invoke();
    }

    protected virtual void OnEquip(InventoryItem item) { }

    protected virtual void OnRefreshStats() { }

    protected override void OnEnable()
    {
        if (IsItemLoaded)
            ItemChanged?.Invoke();
    }

    public override string ToString() => $"{Identifier.Name}-{Item?.Name ?? "none"}";

    private void OnLoaded(LoadHandle<GameObject> handle)
    {
        if (handle != _loading)
            return;
        _worn?.Release();
        _worn = handle;
        if (handle.Result?.Get<InventoryItemPrefab>() is not { } prefab)
            return;
        Prefab = prefab;
        RefreshStats();
        ItemChanged?.Invoke();
    }
}
