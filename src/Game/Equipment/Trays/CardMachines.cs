using Torvik.Hero;
using Torvik.Items;
using Torvik.Ui;

namespace Torvik.Equipment;

/// <summary>
/// Where the equipment screen takes cards in. One machine merges them to something rarer, one grinds them to dust, and one puts
/// them into a single thing. Everything is done and saved at once; only the show takes its time.
/// </summary>
public sealed class CardMachines : Component
{
    /// <summary>From this number of spare cards on, the player is asked how many to give.</summary>
    private const int QuantitySliderTriggerCount = 4;

    /// <summary>Seconds that cards seem to need.</summary>
    private const float WorkSeconds = 1.1f;

    private readonly InventoryFuseCalculator _merge = new();
    private readonly DismantleCalculator _mill = new();
    private readonly InventoryEnchantCalculator _enchant = new();
    private InventoryItemType _type = null!;
    private InventoryItem? _asked;

    /// <summary>What came out of the last merge.</summary>
    private InventoryItem? _won;

    /// <summary>What is seen of the last run; null while the machine waits for cards.</summary>
    private MergeTray? _merged;
    private MillTray? _ground;
    private EnchantTray? _enchanted;

    /// <summary>Asks how many cards to give.</summary>
    public required Page<CardQuestion, int> Question { get; init; }

    /// <summary>Cards begin to fly together.</summary>
    public Signal OnMerge { get; } = [];

    /// <summary>The player sees what has become of them.</summary>
    public Signal<Rarity> OnRevealed { get; } = [];

    public Signal OnGrind { get; } = [];

    /// <summary>Cards have made a thing better by whole levels.</summary>
    public event Action<InventoryItem, GearBefore>? Enchanted;

    /// <summary>Cards have become dust, and the mill is empty.</summary>
    public event Action? Ground;

    /// <summary>Something else is to be seen, though nobody has just asked for it.</summary>
    public event Action? Changed;

    /// <summary>That of the open machine; null while there is none.</summary>
    public FuseCalculatorBase? Tray =>
        InventoryView.CurrentMode switch
        {
            InventoryView.Mode.Merge => _merge,
            InventoryView.Mode.Dismantle => _mill,
            InventoryView.Mode.Enchant => _enchant,
            _ => null,
        };

    public bool IsAtWork => _merged is { IsAtWork: true } || _ground is not null || _enchanted is not null;

    /// <summary>The player has it already and does not see it yet.</summary>
    public int DustUnderWay => _ground?.Sum ?? 0;

    /// <summary>Gives back all that was only put aside.</summary>
    public void Clear()
    {
        Ask(null);
        CancelCalls();
        // Whoever leaves a merge alone sees all the same what came of it.
        if (_merged is { IsAtWork: true })
            WinningsView.Instance?.Show([new(_won!.Id, _won.Rarity, 1, _won.Upgrades.TotalCards == 1)], from: null);
        _merge.Clear();
        _mill.Clear();
        _enchant.Begin(null);
        (_merged, _ground, _enchanted) = (null, null, null);
    }

    /// <summary>The mill makes one kind of dust at a time.</summary>
    public void OpenType(InventoryItemType type)
    {
        if (_type != type && Tray == _mill)
            Clear();
        _type = type;
    }

    /// <summary>Cards that are given from now on are for this thing.</summary>
    public void Begin(InventoryItem item) => _enchant.Begin(item);

    public void Give(InventoryItem item)
    {
        // What came out of the last merge is the player's already.
        _merged = null;
        if (Tray is not { } tray || !tray.CanAdd(item))
            return;
        var (spare, all, useful) = (tray.GetSpare(item), tray.GetAll(item), tray.GetUseful(item));
        var canGiveAll = !item.IsWorn && item.Upgrades.Level > 1;
        if (spare >= QuantitySliderTriggerCount || spare > 0 && canGiveAll)
            Ask(
                item,
                new CardCount(
                    GearReport.Card(item),
                    tray.GetDustPerItem(item),
                    Math.Min(spare, useful),
                    all <= useful ? all : 0
                )
            );
        else
            tray.Add(item, 1);
    }

    /// <summary>All that can be spared of it, without a question.</summary>
    public void GiveSpare(InventoryItem item)
    {
        _merged = null;
        if (Tray is not { } tray || !tray.CanAdd(item))
            return;
        if (tray.GetSpare(item) > 0)
            tray.Add(item, Math.Min(tray.GetSpare(item), tray.GetUseful(item)));
        else
            Give(item);
    }

    /// <summary>Puts spare cards of the open kind into the mill while there is room, the commonest first.</summary>
    public void FillMill()
    {
        foreach (var item in Spare.OrderBy(static item => item.Rarity))
            GiveSpare(item);
    }

    public void TakeBack(InventoryItem item) => Tray?.Remove(item);

    /// <summary>Starts the open machine, or puts away what came out of it.</summary>
    public void Run()
    {
        if (_merged is not null)
            _merged = null;
        else if (Tray == _merge)
            Merge();
        else if (Tray == _enchant)
            Enchant();
        else if (_mill.Sum > 0)
            Grind();
    }

    public MergeTray ShowMerge()
    {
        if (_merged is not null)
            return _merged;
        var tier = _merge.CurrentTier;
        return new MergeTray(
            GearReport.Cards(_merge),
            _merge.Sum,
            [.. InventoryFuseCalculator.Tiers.Select(static step => step.Dust)],
            tier?.Rarity,
            tier is null ? null : GearReport.PriceOfMerge(tier)
        );
    }

    public MillTray ShowMill() =>
        _ground ?? new MillTray(GearReport.Cards(_mill), _mill.Sum, CanFill: !_mill.IsFull && Spare.Any());

    public EnchantTray ShowEnchant()
    {
        if (_enchanted is not null)
            return _enchanted;
        var (item, plan) = (_enchant.Item!, _enchant.Plan());
        return new EnchantTray(
            GearReport.Card(item) with
            {
                Dust = plan.Dust,
                Needed = plan.Needed,
            },
            item.Upgrades.Level + plan.Levels,
            GearReport.Cards(_enchant),
            _enchant.Sum > 0 ? item.Upgrades.CostTable.PriceCurrency.CostOf(plan.Price) : null
        );
    }

    private IEnumerable<InventoryItem> Spare =>
        InventoryItemsCollection.Instance.GetOwnedByType(_type).Where(item => _mill.GetSpare(item) > 0);

    protected override void OnCreate() => Question.Wished += OnAnswered;

    private void Ask(InventoryItem? item, CardCount? count = null)
    {
        _asked = item;
        Question.Show(new CardQuestion(count));
    }

    private void OnAnswered(int quantity)
    {
        if (_asked is { } item)
            Tray?.Add(item, quantity);
        Ask(null);
        Changed?.Invoke();
    }

    /// <param name="isSure">The player knows that it is a bad bargain.</param>
    private void Merge(bool isSure = false)
    {
        var tray = ShowMerge();
        if (!isSure && tray is { IsLoss: true, Price.CanPay: true })
        {
            AskWhetherToLose();
            return;
        }
        if (_merge.Merge() is not { } won)
        {
            if (tray.Price is { CanPay: false })
                InfoMessage.Show(_merge.CurrentTier!.PriceCurrency.NotEnough, 1.5f);
            return;
        }
        (_merged, _won) = (tray with { IsAtWork = true }, won);
        OnMerge.Raise();
        Later(WorkSeconds, () => Reveal(won), real: true);
    }

    private void AskWhetherToLose()
    {
        GenericPopup.Ask(
            PopupSettings.YesOrNo("mode_merge", "merge_loses"),
            () =>
            {
                Merge(isSure: true);
                Changed?.Invoke();
            }
        );
    }

    private void Reveal(InventoryItem won)
    {
        _merged = null;
        _merged = ShowMerge() with { Reached = won.Rarity, Result = won.Id };
        OnRevealed.Raise(won.Rarity);
        Changed?.Invoke();
    }

    private void Enchant()
    {
        var (item, tray) = (_enchant.Item!, ShowEnchant());
        var before = GearBefore.Of(item);
        if (!_enchant.Enchant())
        {
            if (tray.Price is { CanPay: false })
                InfoMessage.Show(item.Upgrades.CostTable.PriceCurrency.NotEnough, 1.5f);
            return;
        }
        PlayerFacade.Instance!.Inventory.Controller.RefreshSlot(item.Type);
        _enchanted = tray with { IsAtWork = true };
        OnMerge.Raise();
        Later(
            WorkSeconds,
            () =>
            {
                _enchanted = null;
                if (item.Upgrades.Level > before.Level)
                    Enchanted?.Invoke(item, before);
                Changed?.Invoke();
            },
            real: true
        );
    }

    private void Grind()
    {
        _ground = ShowMill() with { IsAtWork = true };
        _mill.Grind(_type);
        OnGrind.Raise();
        Later(WorkSeconds, EndGrinding, real: true);
    }

    private void EndGrinding()
    {
        _ground = null;
        Ground?.Invoke();
    }
}
