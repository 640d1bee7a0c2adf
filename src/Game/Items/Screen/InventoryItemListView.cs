namespace Torvik.Items;

/// <summary>The cards of one kind: first the one that is worn, then the rarest.</summary>
public sealed class InventoryItemListView : Component
{
    /// <summary>As many as can be shown.</summary>
    public required IReadOnlyList<InventoryItemView> Views { get; init; }

    public event Action<InventoryItem>? ItemSelected;

    public void ShowType(InventoryItemType type)
    {
        var items = InventoryItemsCollection.Instance.GetOwnedByType(type);
        for (var i = 0; i < Views.Count; i++)
            if (i < items.Count)
                Views[i].SetInventoryItem(items[i]);
            else
                Views[i].GameObject.Active = false;
    }

    public void Redraw()
    {
        foreach (var view in Views)
            if (view.GameObject.Active)
                view.Redraw();
    }

    /// <summary>Frames the card of an item.</summary>
    public void Mark(InventoryItem item)
    {
        foreach (var view in Views)
            view.Selection.Active = view.Item == item;
        Redraw();
    }

    protected override void OnCreate()
    {
        foreach (var view in Views)
            view.Clicked += () => ItemSelected?.Invoke(view.Item!);
    }
}
