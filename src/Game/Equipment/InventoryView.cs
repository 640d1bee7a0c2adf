using Torvik.Cameras;
using Torvik.Hero;
using Torvik.Items;
using Torvik.Localization;
using Torvik.Ui;
using ToolType = Torvik.Items.PlayerInventoryHandSwitch.ToolType;

namespace Torvik.Equipment;

/// <summary>
/// The equipment screen: the player puts things on, makes them better, merges their cards and grinds them. He sees
/// himself beside it.
/// </summary>
public sealed class InventoryView : UIPanel
{
    private static readonly PerGame<Mode> Current = new();

    private readonly IDataProperty<bool> _hasMerged = DataSaveManager.Instance.GetProperty(
        "is_entered_merge_first_time",
        false
    );

    /// <summary>
    /// Ignores presses right after the tray has changed. The button for grinding takes the place of the one for
    /// filling, and a hasty second press must not cost the player his cards.
    /// </summary>
    private readonly Glimpse _tray = new(seconds: .5f);
    private InventoryItemType _type = null!;
    private InventoryItem? _chosen;
    private int _aimed;

    /// <summary>True if the player is at the mill to get dust for the chosen thing.</summary>
    private bool _isFetchingDust;

    /// <summary>True if the player wants to grind all spare cards, and the mill takes them bit by bit.</summary>
    private bool _isEmptying;

    /// <summary>What the screen is used for; the value of cards depends on it.</summary>
    public enum Mode
    {
        None,
        Inventory,
        Merge,
        Dismantle,

        /// <summary>Cards are put into the chosen thing.</summary>
        Enchant,
    }

    public static Mode CurrentMode
    {
        get => Current.Value;
        set => Current.Value = value;
    }

    /// <summary>The kinds of gear, one for each slot, in their order.</summary>
    public required IReadOnlyList<InventoryItemType> Types { get; init; }
    public required Page<GearPage, GearWish> Page { get; init; }

    /// <summary>The machines to which cards are given.</summary>
    public required CardMachines Machines { get; init; }

    public required UnlockWithOwnedItemsCount MergeUnlock { get; init; }

    /// <summary>The window for explanations.</summary>
    public required WindowConfig Lesson { get; init; }

    public required Tutorial MergeLesson { get; init; }
    public required Tutorial MillLesson { get; init; }

    /// <summary>The camera that shows the player while the screen is open.</summary>
    public required BesideScreen Eye { get; init; }

    private Tutorial CurrentLesson => CurrentMode == Mode.Merge ? MergeLesson : MillLesson;

    private static InventoryController Worn => PlayerFacade.Instance!.Inventory.Controller;

    /// <summary>
    /// Whether there are things that the player has not looked at. Things that are worn count as seen.
    /// </summary>
    /// <param name="types">The kinds to look at; without any, all.</param>
    public static bool HasNews(params InventoryItemType[] types) => FindNews(types) is not null;

    private static bool HasSpare(InventoryItemType type) =>
        InventoryItemsCollection.Instance.GetOwnedByType(type).Exists(static item => item.Upgrades.HasSpareCards);

    private static InventoryItem? FindNews(params InventoryItemType[] types) =>
        InventoryItemsCollection
            .Instance.Get(
                new()
                {
                    OwnershipStatus = InventoryItemsCollection.OwnershipStatus.Own,
                    EquipStatus = InventoryItemsCollection.EquipStatus.NotEquipped,
                    Types = types,
                }
            )
            .Where(static item => item.Upgrades.IsNew)
            .MaxBy(static item => item.Rarity);

    protected override void OnCreate()
    {
        base.OnCreate();
        Page.Wished += OnWished;
        Machines.Changed += Redraw;
        Machines.Enchanted += OnEnchanted;
        Machines.Ground += OnGround;
    }

    protected override void OnAnimShow()
    {
        base.OnAnimShow();
        SwitchMode(Mode.Inventory);
        // The kind with the rarest find comes first, since the player remembers that one.
        OpenType(Types.MaxBy(static type => FindNews(type)?.Rarity) ?? Types[0]);
        Eye.Look();
        Worn.AnyItemChanged += Redraw;
        PlayerFacade.Instance!.Coins.Changed += RedrawSoon;
        InventoryEvents.Instance.CardsAdded += RedrawSoon;
    }

    protected override void OnAnimHide()
    {
        base.OnAnimHide();
        SwitchMode(Mode.None);
        InventoryEvents.Instance.CardsAdded -= RedrawSoon;
        if (PlayerFacade.Instance is { } player)
        {
            player.Coins.Changed -= RedrawSoon;
            player.Inventory.Controller.AnyItemChanged -= Redraw;
            player.Inventory.HandSwitch.DisableForcedTool();
        }
        Eye.LookAway();
    }

    /// <summary>Changes the mode. Cards that were only put aside are the player's again.</summary>
    private void SwitchMode(Mode mode)
    {
        CurrentMode = mode;
        _isFetchingDust = _isEmptying = false;
        Machines.Clear();
    }

    private void TellWhenMergingBegins() =>
        InfoMessage.Show(
            string.Format(
                NumberText.Format,
                LocalizationController.GetString("merge_locked"),
                InventoryItemsCollection.Instance.GetOwnedItemsCount(),
                MergeUnlock.UnlockItemsCount
            )
        );

    private void OpenType(InventoryItemType type)
    {
        _type = type;
        Machines.OpenType(type);
        if (type == Worn.WeaponSlot.Type)
            ShowInHand(ToolType.Weapon);
        else if (type == Worn.PickaxeSlot.Type)
            ShowInHand(ToolType.Pickaxe);
        // A player who has found something opens this screen to put it on.
        var news = CurrentMode == Mode.Inventory ? FindNews(type) : null;
        if ((news ?? Worn.GetItemForType(type)) is { } item)
            Choose(item);
    }

    /// <summary>Shows a tool in the player's hand while he looks at it, until he leaves the screen.</summary>
    private static void ShowInHand(ToolType tool) =>
        PlayerFacade.Instance!.Inventory.HandSwitch.ForceToolForTime(tool, float.PositiveInfinity);

    private static void MarkAsSeen(InventoryItem item)
    {
        if (item.Upgrades is { HasItem: true, IsNew: true })
            item.Upgrades.MarkAsNotNew();
    }

    private void Choose(InventoryItem item)
    {
        MarkAsSeen(item);
        _chosen = item;
        _aimed = GearReport.LeastAim(item);
        Redraw();
    }

    private void OnWished(GearWish wish)
    {
        // A machine at work ignores further clicks, but the player may go elsewhere at once.
        if (CurrentMode == Mode.None || Machines.IsAtWork && wish is not (GearWish.Turn or GearWish.OpenType))
            return;
        switch (wish)
        {
            case GearWish.Turn { Mode: Mode.Merge } when !MergeUnlock.IsConditionMet():
                TellWhenMergingBegins();
                break;
            case GearWish.Turn turn when turn.Mode != CurrentMode:
                TurnTo(turn.Mode);
                break;
            case GearWish.Explain:
                // If the page were drawn anew, keys would lead from the question to the button that grinds the cards.
                TutorialPopup.Show(Lesson, CurrentLesson);
                return;
            case GearWish.Enchant enchant:
                SwitchMode(Mode.Enchant);
                Machines.Begin(Find(enchant.Item));
                Get<ButtonFocus>()?.GoToWaiting();
                break;
            case GearWish.OpenType open:
                _isFetchingDust = _isEmptying = false;
                if (CurrentMode == Mode.Enchant)
                    SwitchMode(Mode.Inventory);
                OpenType(Types.First(type => type.Id == open.Type));
                break;
            case GearWish.Choose choose when CurrentMode != Mode.Inventory:
                Machines.Give(Find(choose.Item));
                break;
            case GearWish.GiveSpare give:
                Machines.GiveSpare(Find(give.Item));
                break;
            case GearWish.Fill:
                Fill();
                break;
            case GearWish.Choose choose:
                Choose(Find(choose.Item));
                break;
            case GearWish.Wear wear when IsMeant():
                Wear(wear.Item);
                break;
            case GearWish.Aim aim:
                _aimed = Math.Clamp(_aimed + aim.Step, GearReport.LeastAim(_chosen!), _chosen!.Upgrades.MaxLevel);
                break;
            case GearWish.Improve improve when IsMeant():
                Improve(Find(improve.Item));
                break;
            case GearWish.TakeBack back:
                // Cards that he wants to keep must not come back by themselves.
                _isEmptying = false;
                Machines.TakeBack(Find(back.Item));
                break;
            case GearWish.Run when IsMeant():
                Machines.Run();
                break;
        }
        Redraw();
    }

    private void TurnTo(Mode mode)
    {
        _hasMerged.Value |= mode == Mode.Merge;
        SwitchMode(mode);
        if (mode == Mode.Dismantle && !HasSpare(_type) && Types.FirstOrDefault(HasSpare) is { } full)
            OpenType(full);
        // The machines may have taken the thing that the player looked at before.
        else if (_chosen is { IsWorn: false, Upgrades.HasItem: false })
            OpenType(_type);
        if (mode != Mode.Inventory)
            TutorialPopup.ShowOnce(Lesson, CurrentLesson);
    }

    private void Wear(string id)
    {
        // A thing that he takes off is not news, either.
        if (Worn.GetItemForType(_type) is { } worn)
            MarkAsSeen(worn);
        Worn.EquipItem(Find(id));
        Choose(Find(id));
    }

    private void Fill()
    {
        if (IsMeant())
        {
            Machines.FillMill();
            _isEmptying = true;
        }
        _tray.Begin();
    }

    /// <summary>
    /// Whether the player means the button that is there now. A player who still hammers on the last one in that place
    /// has not asked for what the new one does.
    /// </summary>
    private bool IsMeant()
    {
        var isMeant = _tray.IsOver;
        if (!isMeant)
            _tray.Begin();
        return isMeant;
    }

    /// <summary>
    /// Goes on with what the player came for, when cards have become dust. Cards that still lie in the mill are only
    /// ground when he says so.
    /// </summary>
    private void OnGround()
    {
        if (_isFetchingDust && (HasDustFor(_chosen!) || !HasSpare(_type)))
        {
            TurnTo(Mode.Inventory);
            _tray.Begin();
        }
        else if (_isEmptying && (HasSpare(_type) ? _type : Types.FirstOrDefault(HasSpare)) is { } next)
        {
            if (next != _type)
                OpenType(next);
            Machines.FillMill();
            _tray.Begin();
            Get<ButtonFocus>()?.GoToWaiting();
        }
        else
            _isEmptying = false;
        Redraw();
    }

    private bool HasDustFor(InventoryItem item) =>
        item.Type.Dust.CanAfford(item.Upgrades.GetDustCostToLevel(Math.Max(_aimed, item.Upgrades.Level + 1)));

    // Work clothes can be worn, but they aren't in the list of things to find.
    private InventoryItem Find(string id) =>
        InventoryItemsCollection.Instance.GetItemById(id) ?? Worn.GetItemForType(_type)!;

    private void Improve(InventoryItem item)
    {
        var upgrades = item.Upgrades;
        var level = Math.Max(_aimed, upgrades.Level + 1);
        if (upgrades.IsMaxLevel)
            return;
        var dust = upgrades.GetDustCostToLevel(level);
        if (!item.Type.Dust.CanAfford(dust))
            FindDust(item.Type);
        else if (!upgrades.HasEnoughCurrencyForLevel(level))
            InfoMessage.Show(upgrades.CostTable.PriceCurrency.NotEnough, 1.5f);
        else
        {
            var before = GearBefore.Of(item);
            DataSaveManager.Instance.Together(() =>
            {
                item.Type.Dust.Subtract(dust);
                upgrades.Upgrade(level - upgrades.Level);
            });
            Worn.RefreshSlot(item.Type);
            Celebrate(item, before);
        }
    }

    private void OnEnchanted(InventoryItem item, GearBefore before)
    {
        SwitchMode(Mode.Inventory);
        Celebrate(item, before);
    }

    private void Celebrate(InventoryItem item, GearBefore before)
    {
        _aimed = GearReport.LeastAim(item);
        var upgrades = item.Upgrades;
        var gains = ItemFigures.Compare(before.Stats, upgrades.Stats, Worn.IsItemMining(item));
        TriumphView.Instance?.Show(
            new Triumph(
                item.Icon,
                item.Id,
                upgrades.Level,
                before.Progress,
                [.. gains.Where(static gain => gain.Difference != 0)],
                upgrades.Level - before.Level,
                upgrades.IsMaxLevel ? 1 : upgrades.ProgressToNextLevel
            ),
            item.Rarity
        );
    }

    /// <summary>
    /// Tells the player that he has too little dust, and opens the mill if he has spare cards to grind.
    /// </summary>
    private void FindDust(InventoryItemType type)
    {
        InfoMessage.Show(type.Dust.NotEnough, 1.5f);
        if (!HasSpare(type))
            return;
        SwitchMode(Mode.Dismantle);
        _isFetchingDust = true;
        _tray.Begin();
    }

    /// <summary>
    /// Redraws the page in the next frame. A purchase may arrive while the screen is open, and it is reported before
    /// its cards are counted.
    /// </summary>
    private void RedrawSoon<TChange>(TChange change) => Later(0, Redraw, real: true);

    private void Redraw()
    {
        if (CurrentMode == Mode.None)
            return;
        var isMakingBetter = CurrentMode == Mode.Inventory;
        var canMerge = MergeUnlock.IsConditionMet();
        // In the open kind, the cards themselves show which of them is new. Only one other kind at a time gets a mark.
        var news = CurrentMode switch
        {
            Mode.Inventory => Types.FirstOrDefault(type => type != _type && HasNews(type)),
            // At the mill, the marks lead from one kind to the next.
            Mode.Dismantle => Types.FirstOrDefault(type => type != _type && HasSpare(type)),
            _ => null,
        };
        Page.Show(
            new GearPage(
                CurrentMode,
                [
                    .. Types.Select(type =>
                        GearReport.Slot(type, type == _type, isMakingBetter) with
                        {
                            HasNews = type == news,
                        }
                    ),
                ],
                ShowCards(),
                ItemFigures.Of(PlayerFacade.Instance!, isMakingBetter ? _chosen : null),
                ItemFigures.BonusesOf(PlayerFacade.Instance!, isMakingBetter ? _chosen : Worn.GetItemForType(_type)),
                _type.Dust.Value - Machines.DustUnderWay,
                isMakingBetter ? GearReport.Detail(_chosen!, _aimed) : null,
                CurrentMode == Mode.Merge ? Machines.ShowMerge() : null,
                CurrentMode == Mode.Dismantle ? Machines.ShowMill() with { IsEmptying = _isEmptying } : null,
                CurrentMode == Mode.Enchant ? Machines.ShowEnchant() : null,
                IsMergeLocked: !canMerge,
                IsMergeNew: isMakingBetter && canMerge && !_hasMerged.Value && news is null
            )
        );
    }

    private IReadOnlyList<GearCard> ShowCards()
    {
        var owned = InventoryItemsCollection.Instance.GetOwnedByType(_type);
        if (Machines.Tray is { } tray)
            return
            [
                .. owned
                    .Where(item => CurrentMode != Mode.Merge || !item.IsWorn)
                    .Select(item => GearReport.Offer(item, tray))
                    .OfType<GearCard>(),
            ];
        if (Worn.GetItemForType(_type) is { Upgrades.HasItem: false } clothes)
            owned.Insert(0, clothes);
        return [.. owned.Select(item => GearReport.Card(item, item == _chosen))];
    }
}
