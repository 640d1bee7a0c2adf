/*
 * Shows one item with its level, numbers and prices, and lets the player wear it, raise it by one
 * level or turn its spare cards into dust. Show has to set the item before Redraw or a button is
 * used, and a player must exist, since the worn equipment is read from his inventory. A press that
 * changes something ends in Tell, which redraws the view and then raises Changed.
 */
using Torvik.Economy;
using Torvik.Hero;
using Torvik.Localization;
using Torvik.Ui;

namespace Torvik.Items;

/// <summary>One thing in full: to put on, to make better with dust and coins, and to grind its spare cards to dust.</summary>
public sealed class InventoryItemDetailView : Component
{
    /// <summary>A little of every card is lost in the mill.</summary>
    private const float GrindYield = 0.9f;

    /// <summary>
    /// Null until the first Show; the methods that draw or handle a press take it as set.
    /// </summary>
    private InventoryItem? _item;

    public required Image Background { get; init; }
    public required Image IconImage { get; init; }
    public required Label NameText { get; init; }
    public required Label LevelText { get; init; }
    public required InventoryItemDetailStatsView Stats { get; init; }
    public required InventoryItemViewStyles Styles { get; init; }
    public required Image DustBar { get; init; }
    public required Label DustText { get; init; }
    public required UIButton EquipButton { get; init; }
    public required Label EquipText { get; init; }

    public required Sprite EquipGround { get; init; }
    public required Sprite UpgradeGround { get; init; }

    /// <summary>Of a button while the thing is worn already, or can't be paid for.</summary>
    public required Sprite IdleGround { get; init; }
    public required UIButton UpgradeButton { get; init; }
    public required Label PriceText { get; init; }
    public required UIButton GrindButton { get; init; }
    public required Label GrindText { get; init; }

    /// <summary>It was put on, made better or ground.</summary>
    public event Action? Changed;

    private static InventoryController Worn => PlayerFacade.Instance!.Inventory.Controller;

    /// <summary>
    /// For an item on its last level this lies beyond the table; RedrawUpgrade hides the upgrade
    /// button then and returns before using it.
    /// </summary>
    private int NextLevel => _item!.Upgrades.Level + 1;

    /// <summary>What the spare cards are worth, however many are ground at once.</summary>
    private int GrindDust =>
        Math.Max(0, _item!.Upgrades.Cards) * (int)MathF.Round(_item.Upgrades.DustPerItem * GrindYield);

    public void Show(InventoryItem item)
    {
        _item = item;
        Redraw();
    }

    public void Redraw()
    {
        var item = _item!;
        var upgrades = item.Upgrades;
        Background.Sprite = Styles.GetStyleByRarity(item.Rarity);
        IconImage.Sprite = Canvases.Current.Icons?.Find(item.Icon);
        NameText.Text = LocalizationController.GetString(item.Id);
        LevelText.Text = $"{LocalizationController.GetString("level")} {upgrades.Level}";
        Stats.Draw(Worn.GetItemForType(item.Type)?.Upgrades.Stats, upgrades.Stats);

        var isWorn = Worn.IsItemEquipped(item);
        EquipText.Text = LocalizationController.GetString(isWorn ? "equipped" : "equip");
        EquipButton.Need<Button>().IsInteractable = !isWorn;
        EquipButton.Need<Image>().Sprite = isWorn ? IdleGround : EquipGround;
        RedrawUpgrade(upgrades);
        // Work clothes have no cards, and so nothing to better or to grind.
        GrindButton.GameObject.Active = GrindDust > 0;
        // The yield is rounded for one card and then multiplied: at 12 dust a card, 10.8 becomes
        // 11, so 3 cards give 33 and not 32.
        GrindText.Text = $"+{GrindDust}\u2009<sprite name=dust>";
    }

    protected override void OnCreate()
    {
        // Bound once, while the item may change with each Show: the handlers read it only when
        // pressed.
        EquipButton.Clicked += Equip;
        UpgradeButton.Clicked += Upgrade;
        GrindButton.Clicked += Grind;
    }

    private void RedrawUpgrade(InventoryItemUpgrades upgrades)
    {
        var canGrow = upgrades is { HasItem: true, IsMaxLevel: false };
        UpgradeButton.GameObject.Active = canGrow;
        // An item that isn't owned also takes the branch below, but with the bar hidden its text
        // for the last level isn't seen.
        DustBar.GameObject.Parent!.Active = upgrades.HasItem;
        if (!canGrow)
        {
            DustBar.Amount = 1;
            DustText.Text = InventoryItem.MaxLevelText;
            return;
        }
        // Dust paid earlier is already taken off: 10 cards at 5 dust with a progress of 0.2 leave
        // 50 - 10 = 40.
        var dust = upgrades.GetDustCostToLevel(NextLevel);
        // Without the cast, whole-number division would keep the bar at 0 until the dust is
        // enough.
        DustBar.Amount = Math.Min(1, _item!.OwnedDust / (float)dust);
        DustText.Text = $"{_item.OwnedDust}/{dust}\u2009<sprite name=dust>";
        // It stays pressable: the press tells the player what is missing.
        var canPay = _item.OwnedDust >= dust && upgrades.HasEnoughCurrencyForLevel(NextLevel);
        UpgradeButton.Need<Image>().Sprite = canPay ? UpgradeGround : IdleGround;
        // Missing dust takes the place of the price, in the same order in which Upgrade checks the
        // two.
        var missing = dust - _item.OwnedDust;
        PriceText.Text =
            missing > 0
                ? string.Format(null, LocalizationController.GetString("missing"), $"{missing}\u2009<sprite name=dust>")
                : upgrades.CostTable.PriceCurrency.GetFormattedString(upgrades.GetUpgradeCostToLevel(NextLevel));
    }

    private void Equip()
    {
        Worn.EquipItem(_item!);
        Tell();
    }

    private void Upgrade()
    {
        var upgrades = _item!.Upgrades;
        // Worked out before anything is paid, because the upgrade changes the level and the
        // progress from which the cost comes.
        var dust = new CurrencyValue(_item.Type.Dust, upgrades.GetDustCostToLevel(NextLevel));
        if (!dust.Node.CanAfford(dust.Value))
            InfoMessage.Show(dust.Node.NotEnough, 1.5f);
        else if (!upgrades.HasEnoughCurrencyForLevel(NextLevel))
            InfoMessage.Show(upgrades.CostTable.PriceCurrency.NotEnough, 1.5f);
        else
        {
            DataSaveManager.Instance.Together(() =>
            {
                dust.Remove();
                // This pays only the price in the table's currency, which is why the dust is
                // removed separately. A progress of exactly 1 gains one whole level and leaves 0
                // towards the next.
                upgrades.Upgrade(1);
            });
            Worn.RefreshSlot(_item.Type);
            Tell();
        }
    }

    private void Grind()
    {
        // The amount is fixed before the cards go; read afterwards, GrindDust would be 0.
        var dust = new CurrencyValue(_item!.Type.Dust, GrindDust);
        DataSaveManager.Instance.Together(() =>
        {
            // Only spare cards are taken. On the first level, 4 saved cards count as 3 spare ones,
            // so the card by which the player owns the item stays.
            _item.Upgrades.RemoveCard(_item.Upgrades.Cards);
            dust.Add();
        });
        Tell();
    }

    private void Tell()
    {
        // The view is redrawn first, so that listeners to Changed find it up to date.
        Redraw();
        Changed?.Invoke();
    }
}
