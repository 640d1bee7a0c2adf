using Torvik.Items;
using Torvik.States;

namespace Torvik.Hero.Presence;

/// <summary>
/// Dresses the player. A newcomer digs in his nightclothes, since all else is pawned. He gets dressed piece by piece
/// when the smithy is built, or all at once as soon as he finds something to wear.
/// </summary>
public sealed class PlayerModelSwitcher : Component
{
    private InventoryController _inventory = null!;
    private InventoryItemSlot[] _clothes = [];

    /// <summary>The nightclothes, which he wears until he has a coat.</summary>
    public required GameObject PoorModel { get; init; }

    /// <summary>The nightcap, which he wears until he has a helmet.</summary>
    public required GameObject Nightcap { get; init; }

    /// <summary>Raised when he wears something more than before.</summary>
    public Signal OnDressed { get; } = [];

    /// <summary>True if he wears everything.</summary>
    public bool IsDressed => Array.TrueForAll(_clothes, static slot => slot.GameObject.Active);

    /// <summary>Shows him in his nightclothes, or in what he wears.</summary>
    public void SetPoorModel(bool isPoor)
    {
        foreach (var slot in _clothes)
            slot.GameObject.Active = !isPoor;
        ShowNightwear();
    }

    /// <summary>Puts on what is still missing.</summary>
    public void Dress()
    {
        if (!IsDressed)
            Wear(_clothes);
    }

    public void PutOn(InventoryItemSlot slot)
    {
        if (!slot.GameObject.Active)
            Wear(slot);
    }

    protected override void OnCreate()
    {
        _inventory = Need<InventoryController>();
        _clothes = [_inventory.HelmetSlot, _inventory.ArmorSlot, _inventory.BootsSlot];
        _inventory.ItemEquipped += OnItemEquipped;
    }

    /// <summary>
    /// Decides what the player wears at first. In a match he is always dressed: no other game knows how far he has come
    /// at home.
    /// </summary>
    protected override void OnStart() =>
        SetPoorModel(NetworkRunner.Current is null && !Beginning.IsOver && !WearsAnything());

    protected override void OnDestroy() => _inventory.ItemEquipped -= OnItemEquipped;

    private void Wear(params ReadOnlySpan<InventoryItemSlot> slots)
    {
        foreach (var slot in slots)
            slot.GameObject.Active = true;
        ShowNightwear();
        OnDressed.Raise();
    }

    private void ShowNightwear()
    {
        PoorModel.Active = !_inventory.ArmorSlot.GameObject.Active;
        Nightcap.Active = !_inventory.HelmetSlot.GameObject.Active;
    }

    private void OnItemEquipped()
    {
        if (WearsAnything())
            Dress();
    }

    private bool WearsAnything() => Array.Exists(_clothes, static slot => slot.ItemId != slot.DefaultItem.Id);
}
