/*
 * Shows a row for each minion on offer and keeps the buttons current while the panel is open. Rows
 * are built once at creation; each showing then picks the active shop and redraws whenever that
 * shop reports changed means.
 */
using Torvik.Ui;

namespace Torvik.Multiplayer;

/// <summary>The panel of all shops that hire out minions.</summary>
public sealed class MinionSpawnView : UIPanel
{
    private readonly List<MinionSpawnItemView> _itemViews = [];
    private MinionSpawnShop? _shop;

    public required MinionSpawnItemsCollection ItemsCollection { get; init; }

    /// <summary>Makes the row of an item, with a <see cref="MinionSpawnItemView"/> in it.</summary>
    public required Func<MinionSpawnItem, GameObject> ItemPrefab { get; init; }
    public required GameObject ItemsContainer { get; init; }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var item in ItemsCollection.Items)
        {
            var row = ItemPrefab(item);
            ItemsContainer.Add(row);
            _itemViews.Add(row.GetInChildren<MinionSpawnItemView>()!);
        }
    }

    protected override void OnDestroy()
    {
        // A panel destroyed while open must still let go of the shop, whose event would otherwise
        // keep calling it.
        Watch(null);
        base.OnDestroy();
    }

    protected override void OnAnimShow()
    {
        base.OnAnimShow();
        Watch(MinionSpawnShop.ActiveShop);
        // Changes while the panel was hidden went unheard, so the rows may be stale.
        Redraw();
    }

    protected override void OnAnimHideEnd()
    {
        Watch(null);
        base.OnAnimHideEnd();
    }

    private void Watch(MinionSpawnShop? shop)
    {
        // Letting go first keeps a single subscription, even if the same shop is passed twice.
        _shop?.MeansChanged -= Redraw;
        _shop = shop;
        _shop?.MeansChanged += Redraw;
    }

    private void Redraw()
    {
        foreach (var view in _itemViews)
            view.Redraw();
    }
}
