using Torvik.Cameras;
using Torvik.Hero;
using Torvik.Ui;

namespace Torvik.Items;

/// <summary>
/// The equipment screen: what the player wears, what else there is of each kind, and one thing in full. The player is seen
/// beside it.
/// </summary>
public sealed class InventoryView : UIPanel
{
    private static readonly PerGame<Mode> Current = new();

    /// <summary>Where in the picture the player stands, beside the screen.</summary>
    private const float Aside = .17f;

    /// <summary>In high windows the screen leaves room over itself.</summary>
    private static readonly Vector2 Above = new(.5f, .72f);

    /// <summary>Degrees that the player turns from the middle of the picture to the camera.</summary>
    private const float Glance = 20;

    /// <summary>What the screen is used for; the worth of cards depends on it.</summary>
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

    /// <summary>One for each kind. They are the tabs too.</summary>
    public required IReadOnlyList<InventoryItemSlotView> Slots { get; init; }
    public required InventoryItemListView List { get; init; }
    public required InventoryItemDetailView Detail { get; init; }

    /// <summary>Sees the player while the screen is open; it follows its own place.</summary>
    public required VirtualCamera Eye { get; init; }

    private static InventoryController? Worn => PlayerFacade.Instance?.Inventory.Controller;

    /// <summary>Whether there is something that the player has not looked at; what is worn was seen.</summary>
    /// <param name="types">None stands for all.</param>
    public static bool HasNews(params InventoryItemType[] types) =>
        InventoryItemsCollection
            .Instance.Get(
                new()
                {
                    OwnershipStatus = InventoryItemsCollection.OwnershipStatus.Own,
                    EquipStatus = InventoryItemsCollection.EquipStatus.NotEquipped,
                    Types = types,
                }
            )
            .Exists(static item => item.Upgrades.IsNew);

    public void ShowType(InventoryItemType type)
    {
        foreach (var slot in Slots)
            slot.Select(slot.Type == type);
        List.ShowType(type);
        if (Worn?.GetItemForType(type) is { } item)
            Select(item);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var slot in Slots)
            slot.Clicked += () => ShowType(slot.Type);
        List.ItemSelected += Select;
        Detail.Changed += Redraw;
    }

    protected override void OnAnimShow()
    {
        base.OnAnimShow();
        CurrentMode = Mode.Inventory;
        RedrawSlots();
        ShowType((Slots.FirstOrDefault(slot => slot.HasNews) ?? Slots[0]).Type);
        LookAtPlayer();
    }

    protected override void OnAnimHide()
    {
        base.OnAnimHide();
        CurrentMode = Mode.None;
        Eye.GameObject.Active = false;
    }

    private void LookAtPlayer()
    {
        var isFromRight = Canvases.Current.IsFromRight;
        if (Eye.Body is Framing framing)
            framing.Screen = Display.Current.IsUpright ? Above : new(isFromRight ? 1 - Aside : Aside, .5f);
        Eye.Follow = FollowPlayerGameObject.Instance?.Transform;
        Eye.GameObject.Active = true;
        var turn = new Vector3(0, 180 + (isFromRight ? Glance : -Glance), 0);
        PlayerFacade.Instance?.SetTargetRotation(Angles.ToRotation(turn));
    }

    private void Select(InventoryItem item)
    {
        if (item.Upgrades is { HasItem: true, IsNew: true })
            item.Upgrades.MarkAsNotNew();
        List.Mark(item);
        Detail.Show(item);
        RedrawSlots();
    }

    private void Redraw()
    {
        List.Redraw();
        RedrawSlots();
    }

    private void RedrawSlots()
    {
        foreach (var slot in Slots)
            slot.Redraw(Worn?.GetItemForType(slot.Type));
    }
}
