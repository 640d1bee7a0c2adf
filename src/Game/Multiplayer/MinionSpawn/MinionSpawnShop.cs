using Torvik.Economy;
using Torvik.StandingStill;

namespace Torvik.Multiplayer;

/// <summary>Hires out minions to players who stand at it. A minion is only paid for once it has come.</summary>
public sealed class MinionSpawnShop : Component
{
    private static readonly PerGame<MinionSpawnShop?> Selected = new();

    private MinionSpawner _spawner = null!;
    private UiTrigger _uiTrigger = null!;

    /// <summary>Minions that have been ordered and haven't come yet, with the purse that pays for each.</summary>
    private readonly List<(MinionSpawnItem Item, CurrencyNode Purse)> _orders = [];

    /// <summary>The shop at which this game's player has stood last. The panel sells for it.</summary>
    public static MinionSpawnShop? ActiveShop
    {
        get => Selected.Value.OrNull();
        set => Selected.Value = value;
    }

    public required CurrencyNode CurrencyNode { get; init; }

    /// <summary>Raised when this game's player may be able to pay for other minions than before.</summary>
    public event Action? MeansChanged;

    public IReadOnlyList<MinionSpawnItem> Items => _spawner.Items.Items;

    /// <summary>Whether the purse is enough. The price of minions that are ordered already counts as spent.</summary>
    /// <param name="purse">Null for the purse of this game's player.</param>
    public bool CanAfford(MinionSpawnItem item, CurrencyNode? purse = null)
    {
        purse ??= CurrencyNode;
        var left = purse.Value - item.Price;
        foreach (var order in _orders)
            if (order.Purse == purse)
                left -= order.Item.Price;
        return left >= 0;
    }

    public string GetPriceText(MinionSpawnItem item) => CurrencyNode.GetFormattedString(item.Price);

    /// <inheritdoc cref="CanAfford"/>
    public void Buy(MinionSpawnItem item, CurrencyNode? purse = null)
    {
        if (!CanAfford(item, purse))
            return;

        _orders.Add((item, purse ?? CurrencyNode));
        _spawner.SpawnMinion(item);
        TellMeans();
    }

    public void OnSelected() => ActiveShop = this;

    protected override void OnCreate()
    {
        _spawner = GetInChildren<MinionSpawner>()!;
        _uiTrigger = GetInChildren<UiTrigger>()!;
        _uiTrigger.OnSelected.Add(OnSelected);
        _spawner.Delivered += Pay;
        _spawner.OrdersLost += Forget;
        CurrencyNode.Changed += TellMeans;
    }

    protected override void OnDestroy()
    {
        _uiTrigger.OnSelected.Remove(OnSelected);
        _spawner.Delivered -= Pay;
        _spawner.OrdersLost -= Forget;
        CurrencyNode.Changed -= TellMeans;
    }

    private void Pay(MinionSpawnItem item)
    {
        var index = _orders.FindIndex(order => order.Item == item);
        if (index < 0)
            return;

        var purse = _orders[index].Purse;
        _orders.RemoveAt(index);
        purse.Subtract(item.Price);
    }

    private void Forget()
    {
        _orders.Clear();
        TellMeans();
    }

    private void TellMeans(CurrencyNode? purse = null) => MeansChanged?.Invoke();
}
