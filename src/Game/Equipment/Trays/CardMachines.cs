using Torvik.Hero;
using Torvik.Items;
using Torvik.Ui;

namespace Torvik.Equipment;

/// <summary>
/// The machines of the equipment screen that take cards. One merges them to something rarer, one grinds them to dust,
/// and one puts them into a single thing. The result is saved at once; only the show takes its time.
/// </summary>
public sealed class CardMachines : Component
{
    /// <summary>From this number of spare cards on, the player is asked how many to give.</summary>
    private const int QuantitySliderTriggerCount = 4;

    /// <summary>Seconds for which the machines seem to work.</summary>
    private const float WorkSeconds = 1.1f;

    private readonly InventoryFuseCalculator _merge = new();
    private readonly DismantleCalculator _mill = new();
    private readonly InventoryEnchantCalculator _enchant = new();
    private InventoryItemType _type = null!;
    private InventoryItem? _asked;

    /// <summary>The thing that came out of the last merge.</summary>
    private InventoryItem? _won;

    /// <summary>What the player sees of the last run of each machine; null while the machine waits for cards.</summary>
    private MergeTray? _merged;
    private MillTray? _ground;
    private EnchantTray? _enchanted;

    /// <summary>Asks how many cards to give.</summary>
    public required Page<CardQuestion, int> Question { get; init; }

    /// <summary>Raised when cards begin to fly together.</summary>
    public Signal OnMerge { get; } = [];

    /// <summary>Raised when the player sees what has become of the cards.</summary>
    public Signal<Rarity> OnRevealed { get; } = [];

    public Signal OnGrind { get; } = [];

    /// <summary>Raised when cards have made a thing better by whole levels.</summary>
    public event Action<InventoryItem, GearBefore>? Enchanted;

    /// <summary>Raised when cards have become dust, and the mill is empty.</summary>
    public event Action? Ground;

    /// <summary>Raised when the machines have to be drawn anew by themselves, without a wish of the player.</summary>
    public event Action? Changed;

    /// <summary>The tray of the open machine; null while no machine is open.</summary>
    public FuseCalculatorBase? Tray =>
        InventoryView.CurrentMode switch
        {
            InventoryView.Mode.Merge => _merge,
            InventoryView.Mode.Dismantle => _mill,
            InventoryView.Mode.Enchant => _enchant,
            _ => null,
        };

    public bool IsAtWork => _merged is { IsAtWork: true } || _ground is not null || _enchanted is not null;

    /// <summary>Dust that the player already has, but does not see yet.</summary>
    public int DustUnderWay => _ground?.Sum ?? 0;

    /// <summary>Gives back all cards that were only put aside.</summary>
    public void Clear()
    {
        Ask(null);
        CancelCalls();
        // A player who leaves during a merge still sees what came out of it.
        if (_merged is { IsAtWork: true })
            WinningsView.Instance?.Show([new(_won!.Id, _won.Rarity, 1, _won.Upgrades.TotalCards == 1)], from: null);
        _merge.Clear();
        _mill.Clear();
        _enchant.Begin(null);
        (_merged, _ground, _enchanted) = (null, null, null);
    }

    /// <summary>Opens another kind of gear: the mill makes one kind of dust at a time.</summary>
    public void OpenType(InventoryItemType type)
    {
        if (_type != type && Tray == _mill)
            Clear();
        _type = type;
    }

    /// <summary>Chooses the thing into which cards go from now on.</summary>
    public void Begin(InventoryItem item) => _enchant.Begin(item);

    public void Give(InventoryItem item)
    {
        // The result of the last merge is already the player's.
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

    /// <summary>Puts all spare cards of a thing into the tray, without a question.</summary>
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

    /// <param name="isSure">True if the player knows that it is a bad bargain.</param>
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
