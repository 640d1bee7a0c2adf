using Torvik.Counters;
using Torvik.Economy;

namespace Torvik.Multiplayer;

/// <summary>Hires out minions to whoever stands at it. Only who has come is paid for.</summary>
public sealed class MinionSpawnShop : Component
{
    private static readonly PerGame<MinionSpawnShop?> Selected = new();

    private MinionSpawner _spawner = null!;
    private UiTrigger _uiTrigger = null!;
    private int _ordered;

    /// <summary>The one at which the player here has stood last. The panel sells for it.</summary>
    public static MinionSpawnShop? ActiveShop
    {
        get => Selected.Value.OrNull();
        set => Selected.Value = value;
    }

    public required CurrencyNode CurrencyNode { get; init; }

    /// <summary>What is ordered already counts as spent.</summary>
    public bool CanAfford(MinionSpawnItem item) => CurrencyNode.Value - _ordered >= item.Price;

    public string GetPriceText(MinionSpawnItem item) => CurrencyNode.GetFormattedString(item.Price);

    public void Buy(MinionSpawnItem item)
    {
        if (!CanAfford(item))
            return;

        _ordered += item.Price;
        _spawner.SpawnMinion(item);
    }

    public void OnSelected() => ActiveShop = this;

    protected override void OnCreate()
    {
        base.OnCreate();
        _spawner = GetInChildren<MinionSpawner>()!;
        _uiTrigger = GetInChildren<UiTrigger>()!;
        _uiTrigger.OnSelected.Add(OnSelected);
        _spawner.Delivered += Pay;
        _spawner.OrdersLost += Forget;
    }

    protected override void OnDestroy()
    {
        _uiTrigger.OnSelected.Remove(OnSelected);
        _spawner.Delivered -= Pay;
        _spawner.OrdersLost -= Forget;
        base.OnDestroy();
    }

    private void Pay(MinionSpawnItem item)
    {
        _ordered = Math.Max(0, _ordered - item.Price);
        CurrencyNode.Value -= item.Price;
    }

    private void Forget() => _ordered = 0;
}
