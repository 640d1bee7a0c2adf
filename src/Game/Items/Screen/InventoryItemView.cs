/*
 * Draws one item as a card: SetInventoryItem stores it, activates the card and calls Redraw, which
 * reads the stored item afresh and so needs one to be set first.
 */
using Torvik.Hero;
using Torvik.Ui;

namespace Torvik.Items;

/// <summary>The card of one thing that the player owns.</summary>
public sealed class InventoryItemView : UIButton
{
    public required Image BackgroundImage { get; init; }
    public required Image IconImage { get; init; }
    public required Label LevelText { get; init; }

    /// <summary>How much dust there is towards the next level.</summary>
    public required Image ProgressBar { get; init; }
    public required Label Dust { get; init; }
    public required GameObject WornMark { get; init; }
    public required GameObject NewDot { get; init; }
    public required GameObject Selection { get; init; }
    public required InventoryItemViewStyles Styles { get; init; }

    [Runtime]
    public InventoryItem? Item { get; private set; }

    public void SetInventoryItem(InventoryItem item)
    {
        Item = item;
        GameObject.Active = true;
        Redraw();
    }

    public void Redraw()
    {
        var upgrades = Item!.Upgrades;
        BackgroundImage.Sprite = Styles.GetStyleByRarity(Item.Rarity);
        IconImage.Sprite = Canvases.Current.Icons?.Find(Item.Icon);
        LevelText.Text = $"{upgrades.Level}";
        // The cast keeps the fraction: 5 of 20 dust fills a quarter. Surplus, such as 30 of 20,
        // stops at 1, and the maximum level skips the division.
        ProgressBar.Amount = upgrades.IsMaxLevel ? 1 : Math.Min(1, Item.OwnedDust / (float)upgrades.RequiredDust);
        Dust.Text = upgrades.IsMaxLevel ? InventoryItem.MaxLevelText : $"{Item.OwnedDust}/{upgrades.RequiredDust}";
        WornMark.Active = PlayerFacade.Instance?.Inventory.Controller.IsItemEquipped(Item) == true;
        // Reads the mark set just before, so this order matters: a worn item shows no dot even
        // while it is new.
        NewDot.Active = upgrades.IsNew && !WornMark.Active;
    }
}
