using Torvik.Items;
using Torvik.Town;

namespace Torvik.Hero.Presence;

/// <summary>
/// A newcomer digs in what he slept in: all else is pawned. He gets dressed when the smithy stands, or as soon as he finds
/// something to wear.
/// </summary>
public sealed class PlayerModelSwitcher : Component
{
    private InventoryController _inventory = null!;
    private InventoryItemSlot[] _clothes = [];

    /// <summary>Worn until then.</summary>
    public required GameObject PoorModel { get; init; }

    public Signal OnDressed { get; } = [];

    public void Dress()
    {
        if (!PoorModel.Active)
            return;
        SetPoorModel(false);
        OnDressed.Raise();
    }

    protected override void OnCreate()
    {
        _inventory = Need<InventoryController>();
        _clothes = [_inventory.HelmetSlot, _inventory.ArmorSlot, _inventory.BootsSlot];
        _inventory.ItemEquipped += OnItemEquipped;
    }

    /// <summary>To a match one comes dressed: nobody's copy there knows how far its player has come at home.</summary>
    protected override void OnStart() =>
        SetPoorModel(NetworkRunner.Current is null && !Blacksmith.IsBuild && !WearsAnything());

    protected override void OnDestroy() => _inventory.ItemEquipped -= OnItemEquipped;

    private void SetPoorModel(bool isPoor)
    {
        PoorModel.Active = isPoor;
        foreach (var slot in _clothes)
            slot.GameObject.Active = !isPoor;
    }

    private void OnItemEquipped()
    {
        if (WearsAnything())
            Dress();
    }

    private bool WearsAnything() => Array.Exists(_clothes, static slot => slot.ItemId != slot.DefaultItem.Id);
}
