namespace Torvik.Items;

/// <summary>The name of a slot in the saved equipment.</summary>
public sealed class InventoryItemSlotIdentifier : ConfigAssetWithId;

/// <summary>
/// A slot for one item. The item's model becomes its child, so the slot is below the animator of the body.
/// </summary>
public abstract class InventoryItemSlot : Component
{
    private LoadHandle<GameObject>? _loading;
    private LoadHandle<GameObject>? _worn;

    public required InventoryItemSlotIdentifier Identifier { get; set; }

    public required InventoryItemType Type { get; set; }

    /// <summary>The item that is worn if there is no other.</summary>
    public required InventoryItem DefaultItem { get; set; }

    /// <summary>Raised when the model has been loaded, or is shown again.</summary>
    public event Action? ItemChanged;

    /// <summary>Raised when the item's numbers have changed.</summary>
    public event Action? StatsChanged;

    public event Action<InventoryItemSlot>? ItemEquipped;

    /// <summary>The item; null before the first is put on.</summary>
    [Runtime]
    public InventoryItem? Item { get; private set; }

    /// <summary>The model; null while it is loading.</summary>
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

        // The present item stays until the new one has been loaded.
        if (_loading != _worn)
            _loading?.Release();
        Prefab = null;
        _loading = Game.Current.Loader.Spawn(Item.Model, parent: GameObject);
        _loading.Completed += OnLoaded;
    }

    /// <summary>Call this after the item's level has changed.</summary>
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
