using Torvik.Analytics;
using Torvik.Conditions;
using Torvik.Items;
using Torvik.Shop.Purchases;

namespace Torvik.Shop;

/// <summary>
/// Something that the shop sells: what it contains and how it is paid for. Saved counts go by its id, and so does the
/// remote value "offer_id". That is an <see cref="OfferData"/>, which may replace contents, price and icon, or only the
/// price.
/// </summary>
public sealed class Offer : ConfigAssetWithId
{
    private readonly FloatRemoteValue _firstBuyBonusMultiplier = new("first_buy_bonus_multiplier", 2)
    {
        Least = 0,
        Most = 100,
    };
    private JsonRemoteValue<OfferData>? _remote;
    private OfferData? _known;
    private OfferContents? _remoteContents;
    private IReadOnlyList<OfferItem> _items = [];
    private string _icon = "";
    private int _price;

    /// <summary>The text key of its name.</summary>
    public string Title { get; set; } = "";

    public OfferPaymentMethod Payment { get; set; } = new OfferPaymentFree();

    /// <summary>The figure that hands it over; null if it flies to the purse without a ceremony.</summary>
    public RewardGiver? Giver { get; set; } = new RewardGiver.Chest("parcel");

    /// <summary>True if the first purchase brings more of its first currency.</summary>
    public bool FirstTimePurchaseBonus { get; set; }

    /// <summary>A condition for selling it; null for always.</summary>
    public Condition? CanBuyCondition { get; set; }

    /// <summary>How often it can be bought until the shelves are filled again; 0 for no limit.</summary>
    public int Limit { get; set; }

    [Authored]
    public IReadOnlyList<OfferItem> Items
    {
        get
        {
            var useful = AllItems.Where(static item => item.IsOfUse).ToList();
            // An offer can't be shown without any content.
            return useful.Count > 0 ? useful : AllItems;
        }
        set => _items = value;
    }

    /// <summary>The icon of the whole offer; empty for that of its first part.</summary>
    [Authored]
    public string Icon
    {
        get => Remote is { } contents && (contents.Items.Count > 0 || contents.Icon != "") ? contents.Icon : _icon;
        set => _icon = value;
    }

    /// <summary>The price for offers that are paid out of the purse.</summary>
    [Authored]
    public int Price
    {
        get => Remote?.Price ?? _price;
        set => _price = value;
    }

    /// <summary>
    /// The price of the same things before the remote configuration made them cheaper; null if it has not.
    /// </summary>
    public int? FormerPrice => Remote is { Items.Count: 0, Price: { } price } && price < _price ? _price : null;

    public IReadOnlyList<Prize> Prizes => [.. Items.Select(static item => item.Prize)];

    /// <summary>What a purchase would bring now, with its bonus.</summary>
    public IReadOnlyList<Prize> PrizesWithBonus
    {
        get
        {
            List<Prize> prizes = [.. Prizes];
            if (Bonus is > 0 and var bonus)
            {
                var money = Items.ToList().FindIndex(static item => item is CurrencyItem);
                prizes[money] = (((CurrencyItem)Items[money]) with { Amount = Items[money].Amount + bonus }).Prize;
            }
            return prizes;
        }
    }

    /// <summary>True if it is paid for with a product that the player already owns for good.</summary>
    public bool IsBoughtIAP => Payment is OfferIAPPayment { Node: NonConsumableProduct { IsBought: true } };

    /// <summary>How often it can still be bought; null for no limit.</summary>
    public int? Left =>
        IsBoughtIAP ? 0
        : Limit == 0 ? null
        : Math.Max(0, Limit - ShopRecord.Instance.GetInt(CountKey));

    /// <summary>The bonus of its first currency with the first purchase; 0 once it was bought.</summary>
    public int Bonus =>
        FirstTimePurchaseBonus
        && !ShopRecord.Instance.GetBool(BonusKey)
        && Items.OfType<CurrencyItem>().FirstOrDefault() is { } money
            ? (int)(_firstBuyBonusMultiplier.Value * money.Amount)
            : 0;

    public bool IsOnShelf => CanBuyCondition is not { IsMet: false };

    /// <inheritdoc cref="OfferItem.IsWanted"/>
    public bool IsWanted => Items.Any(static item => item.IsWanted);

    public bool CanAfford => Left != 0 && IsOnShelf && Payment.CanAfford(Price);

    /// <summary>The present contents, price and icon, in the form of the remote value.</summary>
    internal OfferData Data => OfferData.Of(AllItems, Price, Icon);

    private IReadOnlyList<OfferItem> AllItems => Remote is { Items: { Count: > 0 } items } ? items : _items;

    private string CountKey => $"bought_{Id}";

    private string BonusKey => $"bonus_{Id}";

    private OfferContents? Remote
    {
        get
        {
            var data = (_remote ??= new JsonRemoteValue<OfferData>($"offer_{Id}", new OfferData())).Value;
            if (data != _known)
                (_known, _remoteContents) = (data, data.Read(Id));
            return _remoteContents;
        }
    }

    /// <summary>The text of a remote value that would change nothing.</summary>
    public string GetJson() => RemoteJson.Write(Data);

    /// <summary>
    /// Takes contents, price and icon from a description. A description that can't be used changes nothing.
    /// </summary>
    public void SetOfferFromData(OfferData data)
    {
        if (data.Read(Id) is not { } contents)
            return;
        if (contents.Items.Count > 0 || contents.Icon.Length > 0)
            _icon = contents.Icon;
        if (contents.Items.Count > 0)
            _items = contents.Items;
        _price = contents.Price ?? _price;
    }

    /// <summary>Takes the payment and gives the contents. It does nothing if the player can't afford it.</summary>
    /// <param name="from">The place where it lies, in pixels.</param>
    public void Buy(Vector2? from = null)
    {
        if (!CanAfford)
            return;
        Payment.Pay(this, () => Sell(Payment.Source).Show(from));
    }

    /// <summary>Gives the contents to a player who has paid, and reports the sale.</summary>
    /// <inheritdoc cref="Obtain"/>
    internal Handover Sell(string source)
    {
        GameEvents.StoreItemTap(Id, Price, Payment.AnalyticsName);
        return Obtain(source);
    }

    /// <summary>Lets the film that pays for it say what it brings.</summary>
    internal void Promise()
    {
        if (Items[0] is CurrencyItem money)
            AdsAnalytics.Reward.SetReward(money.Node.Id, money.Amount);
    }

    /// <summary>Gives the contents. Call it together with the payment, so that both are saved as one.</summary>
    /// <param name="source">The source for reports, as in <see cref="Analytics.Economy.CurrencyAccrual"/>.</param>
    public Handover Obtain(string source)
    {
        var bonus = Bonus;
        var given = Items.SelectMany(static item => item.Collect()).ToList();
        if (bonus > 0)
        {
            var money = given.FindIndex(static item => item is CurrencyItem);
            var more = ((CurrencyItem)given[money]) with { Amount = bonus };
            more.Collect();
            given[money] = more with { Amount = bonus + given[money].Amount };
            ShopRecord.Instance.Set(BonusKey, true);
        }
        if (Limit > 0)
            ShopRecord.Instance.Set(CountKey, ShopRecord.Instance.GetInt(CountKey) + 1);
        return new Handover(given, Giver, source);
    }

    /// <summary>Lets it be bought again as often as at first.</summary>
    internal void Refill()
    {
        if (Limit > 0)
            ShopRecord.Instance.Set(CountKey, 0);
    }
}
