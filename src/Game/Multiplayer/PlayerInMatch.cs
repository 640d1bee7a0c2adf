using Torvik.Combat;
using Torvik.Items;

namespace Torvik.Multiplayer;

/// <summary>Who a player is to the others of a match: name, portrait, and what it wears.</summary>
public sealed partial class PlayerInMatch : NetworkBehaviour, IAvatar
{
    private InventoryController _inventory = null!;
    private LegacyHealth _health = null!;

    [Networked(OnChanged = nameof(TellUpdated))]
    public partial string NickName { get; private set; }

    [Networked(OnChanged = nameof(TellUpdated))]
    public partial int Avatar { get; private set; }

    /// <summary>As in <see cref="LocalPlayerData.InventoryData"/>.</summary>
    [Networked(OnChanged = nameof(PutOn), Capacity = 256)]
    public partial string Gear { get; private set; }

    string IAvatar.Name => NickName;

    public PlayerFace Face => new(NickName, Avatar, IsMe: HasInputAuthority);

    public event Action? PlayerUpdated;

    /// <summary>Only its own player introduces itself.</summary>
    public void Introduce(string nickName, int avatar)
    {
        if (HasInputAuthority)
            (NickName, Avatar) = (nickName, avatar);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _inventory = Need<InventoryController>();
        _health = Need<LegacyHealth>();
        _health.Revived += BeNoticed;
    }

    protected override void OnDestroy()
    {
        _health.Revived -= BeNoticed;
        base.OnDestroy();
    }

    protected override void Spawned()
    {
        base.Spawned();
        if (!HasInputAuthority)
            return;
        Gear = LocalPlayerData.InventoryData;
        _inventory.AnyItemChanged += ShareGear;
    }

    protected override void Despawned()
    {
        _inventory.AnyItemChanged -= ShareGear;
        base.Despawned();
    }

    /// <summary>It gets up in the middle of those who have seen it fall, and would not look at it again.</summary>
    private void BeNoticed() => Run(Blink());

    private IEnumerator<Wait> Blink()
    {
        var body = Need<Collider>();
        body.Enabled = false;
        yield return Wait.PhysicsStep;
        yield return Wait.PhysicsStep;
        body.Enabled = true;
    }

    private void ShareGear() => Gear = string.Join(';', _inventory.Slots.Select(static slot => slot.ItemId));

    private void TellUpdated() => PlayerUpdated?.Invoke();

    private void PutOn()
    {
        if (HasInputAuthority)
            return;

        // The slots stand in the same order in all games.
        var items = Gear.Split(';');
        for (var i = 0; i < Math.Min(items.Length, _inventory.Slots.Count); i++)
            if (items[i] != "" && _inventory.Slots[i].ItemId != items[i])
                _inventory.Slots[i].Equip(InventoryItemsCollection.Instance.GetItemById(items[i]));
    }
}
