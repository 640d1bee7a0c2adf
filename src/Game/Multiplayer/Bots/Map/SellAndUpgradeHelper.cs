using Torvik.Combat;
using Torvik.Economy;
using Torvik.Enemies;
using Torvik.Hero;
using Torvik.Hero.Attacks;
using Torvik.Hero.Stats;
using Torvik.Items;

namespace Torvik.Multiplayer;

/// <summary>
/// What a bot earns and spends. Whenever it stands in the shop, it sells its ore, buys what it can, and keeps step with
/// the player beside it.
/// </summary>
public sealed class SellAndUpgradeHelper : Component
{
    /// <summary>
    /// Levels by which its tools may be better than those of the player beside it: he is to be the more important one.
    /// </summary>
    private const int MostAhead = 1;

    private static readonly PerGame<int> Count = new();

    private PlayerAttack _playerAttack = null!;
    private Backpack _backpack = null!;
    private Bot _bot = null!;
    private List<SharedUpgrade> _shared = [];
    private bool _isShopping;
    private float _timer;
    private int _hired;

    /// <summary>Seconds for which it has to stand in the shop before it trades.</summary>
    public float ShopDetectDelay { get; set; } = .5f;

    /// <summary>Seconds for which it is busy there.</summary>
    public float InShopDelay { get; set; } = 1;

    /// <summary>Its own money.</summary>
    [Runtime]
    public CurrencyNode Currency { get; set; } = null!;

    /// <summary>The things that it wants; null buys whatever it can.</summary>
    [Runtime]
    public ShoppingList? List { get; set; }

    /// <summary>Its money, with what it would get for its ore.</summary>
    public int Wealth => (Currency?.Value ?? 0) + _backpack.CalculateValue();

    /// <summary>
    /// The price of the next thing on its list. Without a list, that of the cheapest thing that it could buy. It is
    /// endless while the bot wants nothing.
    /// </summary>
    public int NextPrice =>
        List is null ? Cheapest?.Price ?? int.MaxValue
        : ToolOf(Next) is { } tool ? tool.Price
        : PriceOfClerks;

    /// <summary>True if it has the money for clerks, and wants no tool before them.</summary>
    public bool WantsClerks => (List is null || ToolOf(Next) is null) && Currency.Value >= PriceOfClerks;

    public bool IsPlayerAheadWithCombat => Player is { } player && player.WeaponUpgrade.Level > Combat.Level;
    public bool IsPlayerAheadWithMining => Player is { } player && player.PickaxeUpgrade.Level > Mining.Level;

    /// <summary>The number of clerks that it hires at once.</summary>
    public int ClerksWanted => List is null ? 1 : Next.Amount;

    /// <summary>The first thing on the list that it hasn't got.</summary>
    private ShoppingList.Wish Next
    {
        get
        {
            var hired = 0;
            foreach (var wish in List!.Wishes)
                if (ToolOf(wish) is { } tool ? tool.Level < wish.Amount : (hired += wish.Amount) > _hired)
                    return wish;
            return List.Wishes[^1];
        }
    }

    private int PriceOfClerks =>
        Hire.ShopOf(_bot)?.Items is not { Count: > 0 } clerks ? int.MaxValue
        : List is null ? clerks.Min(static clerk => clerk.Price)
        : clerks.Max(static clerk => clerk.Price) * Next.Amount;

    private bool WantsCombat => Player is not { } player || Combat.Level < player.WeaponUpgrade.Level + MostAhead;
    private bool WantsMining => Player is not { } player || Mining.Level < player.PickaxeUpgrade.Level + MostAhead;

    /// <summary>
    /// The cheapest thing that it wants: a tool of its own, or else, also when nothing is left to dig, a tool that
    /// helps everybody.
    /// </summary>
    private UpgradeNode? Cheapest
    {
        get
        {
            var isDugUp = !FindRock.IsAnyLeft(_bot);
            var offers = new List<UpgradeNode>();
            if (WantsMining && !isDugUp)
                offers.Add(Mining);
            if (WantsCombat)
                offers.Add(Combat);
            // It would never have enough of a tool that costs nothing.
            if (isDugUp || offers.Count == 0)
                offers.AddRange(_shared.Select(static tool => tool.Upgrade).Where(static tool => tool.Price > 0));
            return offers.MinBy(static offer => offer.Price);
        }
    }

    private UpgradeNode Combat => _playerAttack.CombatUpgrade.Node;
    private UpgradeNode Mining => _playerAttack.MiningUpgrade.Node;

    /// <summary>This game's player, unless he is the bot itself or plays against it.</summary>
    private PlayerFacade? Player =>
        _bot.IsOfFellow && TeamManager.Instance.LocalPlayerTeam == _bot.Team ? PlayerFacade.Instance : null;

    public void SellBackpackOresAndUpgrade()
    {
        Currency.Add(_backpack.CalculateValue());
        _backpack.Clear();
        Run(Upgrade());
    }

    /// <summary>Notes that one more clerk works for it.</summary>
    public void HaveHired() => _hired++;

    public void EqualizeToPlayerCombat() => Combat.SetLevel(Player!.WeaponUpgrade.Level);

    public void EqualizeToPlayerMining() => Mining.SetLevel(Player!.PickaxeUpgrade.Level);

    /// <summary>Makes an upgrade with the same prices and values, but a level of its own.</summary>
    public UpgradeNode GetUpgradeCopy(UpgradeNode node, string id)
    {
        var copy = node.CopyWithId(id);
        copy.PriceCurrency = Currency;
        return copy;
    }

    protected override void OnCreate()
    {
        _bot = Need<Bot>();
        _playerAttack = Need<PlayerAttack>();
        _backpack = GetInChildren<Backpack>(inactive: true)!;
    }

    protected override void OnStart()
    {
        // Where bots play against each other, each has a purse of its own.
        var number = Count.Value++ == 0 ? "" : $"_{Count.Value}";
        Currency = Assets.Create<CurrencyNode>("Bot currency");
        Currency.ChangeID($"bot_currency{number}");
        Currency.Value = 0;
        // A match has tools of its own.
        var tools = MultiplayerPlayerSetter.Instance;
        if (tools is not null)
            Need<PlayerStatisticsHandler>().Modification = tools.Gear;
        var pack = tools?.BackpackUpdate ?? _backpack.UpgradeHolder.Node;
        _playerAttack.CombatUpgrade.Override(
            GetUpgradeCopy(tools?.AttackUpgrade ?? Combat, $"bot_attack_upgrade{number}")
        );
        _playerAttack.MiningUpgrade.Override(GetUpgradeCopy(tools?.MineUpgrade ?? Mining, $"bot_mine_upgrade{number}"));
        _backpack.UpgradeHolder.Override(GetUpgradeCopy(pack, $"bot_backpack_upgrade{number}"));
        _shared = Game.Current.Scenes.FindAll<SharedUpgrade>();
        Get<NetworkCurrencyForKillCollector>()?.Collected += Earn;
    }

    protected override void OnDestroy() => Get<NetworkCurrencyForKillCollector>()?.Collected -= Earn;

    protected override void OnFrame()
    {
        if (CoopMapShopHelper.Of(_bot) is not { } shop || !shop.IsBotInShop(_bot.Detectable))
            return;

        _timer += Time.Delta;
        if (_timer >= ShopDetectDelay && !_isShopping)
        {
            (_timer, _isShopping) = (0, true);
            SellBackpackOresAndUpgrade();
            _bot.StopBot();
            this.Later(InShopDelay, _bot.StartBot);
        }
        else if (_timer >= InShopDelay * 2 && _isShopping)
            (_timer, _isShopping) = (0, false);
    }

    private void Earn(string currency, int amount) => Currency.Add(amount);

    /// <returns>Null for clerks.</returns>
    private UpgradeNode? ToolOf(ShoppingList.Wish wish) =>
        wish.Ware switch
        {
            ShoppingList.Ware.Pickaxe => Mining,
            ShoppingList.Ware.Weapon => Combat,
            ShoppingList.Ware.Backpack => _backpack.UpgradeHolder.Node,
            _ => null,
        };

    private IEnumerator<Wait> Upgrade()
    {
        while (List is not null && ToolOf(Next) is { CanAfford: true } tool)
        {
            yield return Wait.Frame;
            // Buying it the usual way would report it as a purchase of the player.
            tool.PriceCurrency.Subtract(tool.Price);
            tool.BuyLevelForFree();
        }
        if (List is not null)
            yield break;

        while (Cheapest is { } offer && Currency.CanAfford(offer.Price))
        {
            Currency.Subtract(offer.Price);
            offer.BuyLevelForFree();
            yield return Wait.Frame;
        }
        if (IsPlayerAheadWithCombat)
            EqualizeToPlayerCombat();
        else if (IsPlayerAheadWithMining)
            EqualizeToPlayerMining();
    }
}
