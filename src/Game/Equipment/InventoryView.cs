using Torvik.Cameras;
using Torvik.Hero;
using Torvik.Items;
using Torvik.Localization;
using Torvik.Ui;
using ToolType = Torvik.Items.PlayerInventoryHandSwitch.ToolType;

namespace Torvik.Equipment;

/// <summary>
/// The equipment screen: puts things on, makes them better, merges their cards and grinds them. The player is seen beside
/// it.
/// </summary>
public sealed class InventoryView : UIPanel
{
    private static readonly PerGame<Mode> Current = new();

    private readonly IDataProperty<bool> _hasMerged = DataSaveManager.Instance.GetProperty(
        "is_entered_merge_first_time",
        false
    );

    /// <summary>
    /// The button that grinds takes the place of the one that fills. A hasty second press must not cost the cards.
    /// </summary>
    private readonly Glimpse _tray = new(seconds: .5f);
    private InventoryItemType _type = null!;
    private InventoryItem? _chosen;
    private int _aimed;

    /// <summary>The player is at the mill for the dust that the chosen thing needs.</summary>
    private bool _isFetchingDust;

    /// <summary>The player has asked for all spare cards, and the mill takes them bit by bit.</summary>
    private bool _isEmptying;

    /// <summary>What the screen is used for; the worth of cards depends on it.</summary>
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

    /// <summary>One for each slot, in their order.</summary>
    public required IReadOnlyList<InventoryItemType> Types { get; init; }
    public required Page<GearPage, GearWish> Page { get; init; }

    /// <summary>Where cards are given away.</summary>
    public required CardMachines Machines { get; init; }

    public required UnlockWithOwnedItemsCount MergeUnlock { get; init; }

    /// <summary>Shows what is explained.</summary>
    public required WindowConfig Lesson { get; init; }

    public required Tutorial MergeLesson { get; init; }
    public required Tutorial MillLesson { get; init; }

    /// <summary>Sees the player while the screen is open.</summary>
    public required BesideScreen Eye { get; init; }

    private Tutorial CurrentLesson => CurrentMode == Mode.Merge ? MergeLesson : MillLesson;

    private static InventoryController Worn => PlayerFacade.Instance!.Inventory.Controller;

    /// <summary>Whether there is something that the player has not looked at; what is worn was seen.</summary>
    /// <param name="types">None stands for all.</param>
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
        // What one found and remembers is the rarest.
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

    /// <summary>Cards that were only put aside are the player's again.</summary>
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
        // Whoever has found something opens this to put it on.
        var news = CurrentMode == Mode.Inventory ? FindNews(type) : null;
        if ((news ?? Worn.GetItemForType(type)) is { } item)
            Choose(item);
    }

    /// <summary>Until the screen is left, the figure beside it holds what is being looked at.</summary>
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
        // Whoever clicks twice has clicked once, but may go elsewhere at once.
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
                // Drawn anew, the machine would lead keys from the question to what grinds the cards.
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
                // What he wants to keep doesn't come again by itself.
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
        // The machines may have taken the very thing that one looked at before.
        else if (_chosen is { IsWorn: false, Upgrades.HasItem: false })
            OpenType(_type);
        if (mode != Mode.Inventory)
            TutorialPopup.ShowOnce(Lesson, CurrentLesson);
    }

    private void Wear(string id)
    {
        // Nor is it news when it is taken off.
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

    /// <summary>Whoever still hammers on the button that was in this place has not asked for what the new one does.</summary>
    private bool IsMeant()
    {
        var isMeant = _tray.IsOver;
        if (!isMeant)
            _tray.Begin();
        return isMeant;
    }

    /// <summary>Goes on with what the player came for. What lies in the mill is ground only when he says so.</summary>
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

    // Work clothes are worn without being in the list of what can be found.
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

    /// <summary>Spare cards make more of it.</summary>
    private void FindDust(InventoryItemType type)
    {
        InfoMessage.Show(type.Dust.NotEnough, 1.5f);
        if (!HasSpare(type))
            return;
        SwitchMode(Mode.Dismantle);
        _isFetchingDust = true;
        _tray.Begin();
    }

    /// <summary>A purchase may arrive while the screen is open, and is told of before its cards are counted.</summary>
    private void RedrawSoon<TChange>(TChange change) => Later(0, Redraw, real: true);

    private void Redraw()
    {
        if (CurrentMode == Mode.None)
            return;
        var isMakingBetter = CurrentMode == Mode.Inventory;
        var canMerge = MergeUnlock.IsConditionMet();
        // The cards of the open kind tell by themselves which is new, and one kind at a time asks to be looked at.
        var news = CurrentMode switch
        {
            Mode.Inventory => Types.FirstOrDefault(type => type != _type && HasNews(type)),
            // The mill leads from one kind to the next.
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
