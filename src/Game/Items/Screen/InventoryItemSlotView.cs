using Torvik.Ui;

namespace Torvik.Items;

/// <summary>What is worn of one kind; a click shows everything of that kind.</summary>
public sealed class InventoryItemSlotView : UIButton
{
    public required InventoryItemType Type { get; init; }
    public required Image IconImage { get; init; }
    public required Image BackgroundImage { get; init; }
    public required Label LevelText { get; init; }
    public required GameObject Selection { get; init; }

    /// <summary>Shown while there is something that the player has not looked at.</summary>
    public required GameObject NewDot { get; init; }
    public required InventoryItemViewStyles Styles { get; init; }

    public bool HasNews => InventoryView.HasNews(Type);

    public void Redraw(InventoryItem? item)
    {
        NewDot.Active = HasNews;
        if (item == null)
            return;
        IconImage.Sprite = Canvases.Current.Icons?.Find(item.Icon);
        BackgroundImage.Sprite = Styles.GetStyleByRarity(item.Rarity);
        LevelText.Text = item.Upgrades.HasItem ? $"{item.Upgrades.Level}" : "";
    }

    public void Select(bool isSelected) => Selection.Active = isSelected;
}
