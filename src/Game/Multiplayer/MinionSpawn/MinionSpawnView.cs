using Torvik.Economy;
using Torvik.Ui;

namespace Torvik.Multiplayer;

/// <summary>The panel of all shops that hire out minions.</summary>
public sealed class MinionSpawnView : UIPanel
{
    private readonly List<MinionSpawnItemView> _itemViews = [];
    private CurrencyNode? _purse;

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
        Watch(null);
        base.OnDestroy();
    }

    protected override void OnAnimShow()
    {
        base.OnAnimShow();
        Watch(MinionSpawnShop.ActiveShop?.CurrencyNode);
        Redraw();
    }

    protected override void OnAnimHideEnd()
    {
        Watch(null);
        base.OnAnimHideEnd();
    }

    /// <summary>One row's price decides over the others too, and tokens come in while somebody stands here.</summary>
    private void Watch(CurrencyNode? purse)
    {
        _purse?.Changed -= Redraw;
        _purse = purse;
        _purse?.Changed += Redraw;
    }

    private void Redraw(CurrencyNode? purse = null)
    {
        foreach (var view in _itemViews)
            view.Redraw();
    }
}
