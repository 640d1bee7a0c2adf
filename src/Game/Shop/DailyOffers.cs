using Torvik.Economy;
using Torvik.Ui;

namespace Torvik.Shop;

/// <summary>
/// A shelf with other wares every day. An impatient player can change them earlier for gems or a film, each only a few
/// times a day.
/// </summary>
public sealed class DailyOffers : ConfigAsset
{
    private const string AdsUsed = "daily_offers_ads_used";
    private const string GemsUsed = "daily_offers_gems_used";

    /// <summary>The shortest time between two changes, in seconds, so that players can choose in peace.</summary>
    internal const int ShortestPeriod = 60;

    private readonly IntRemoteValue _secondsToExpire = new("Daily_Offers_seconds_to_expire", 20 * 60 * 60);
    private readonly IntRemoteValue _gemsUseLimit = new("daily_offers_gems_used_limit", 5);
    private readonly IntRemoteValue _adsUseLimit = new("daily_offers_ads_used_limit", 1);
    private readonly IDataProperty<DateTime> _renewalTime = DataSaveManager.Instance.GetDateTimeProperty(
        "Daily_Offers_seconds_left_to_expire"
    );

    public IReadOnlyList<OffersPack> Packs { get; set; } = [];

    /// <summary>Further offers that can be bought again every day.</summary>
    public IReadOnlyList<Offer> Limited { get; set; } = [];

    /// <summary>The price of a change before its time.</summary>
    public CurrencyValue ChangePrice { get; set; } = null!;

    /// <summary>The film that pays for a change; null while there are no films.</summary>
    public IRewardedAd? Film { get; set; }

    /// <summary>Raised when a new day has brought other wares.</summary>
    public event Action? Renewed;

    public TimeSpan TimeLeft => ServerTimeGetter.LeftUntil(_renewalTime.Value, Period.TotalSeconds);

    public IEnumerable<Offer> Offers => Packs.Select(static pack => pack.Current).OfType<Offer>();

    public bool CanChangeByGems => ShopRecord.Instance.GetInt(GemsUsed) < _gemsUseLimit.Value;

    public bool CanChangeByFilm => Film != null && ShopRecord.Instance.GetInt(AdsUsed) < _adsUseLimit.Value;

    private TimeSpan Period => TimeSpan.FromSeconds(Math.Max(ShortestPeriod, _secondsToExpire.Value));

    /// <summary>Changes the wares if it is time.</summary>
    public void RenewInTime()
    {
        if (TimeLeft > TimeSpan.Zero)
            return;
        var isFirst = _renewalTime.Value == default;
        DataSaveManager.Instance.Together(() =>
        {
            _renewalTime.Value = ServerTimeGetter.BestNow + Period;
            ShopRecord.Instance.Set(AdsUsed, 0);
            ShopRecord.Instance.Set(GemsUsed, 0);
            foreach (var offer in Limited)
                offer.Refill();
            ChooseAll();
        });
        if (!isFirst)
            Renewed?.Invoke();
    }

    /// <returns>False if the purse holds too little; then nothing has changed.</returns>
    public bool ChangeByGems()
    {
        if (!CanChangeByGems || !ChangePrice.Node.CanAfford(ChangePrice.Value))
            return false;
        DataSaveManager.Instance.Together(() =>
        {
            ChangePrice.RemoveWithReverseAnimation();
            Change(GemsUsed);
        });
        Analytics.Economy.VirtualCurrencyPayment("daily_offers", "shop", 1, ChangePrice.Value, ChangePrice.Node.Id);
        return true;
    }

    public void ChangeByFilm()
    {
        if (CanChangeByFilm)
            Film!.Show(null, () => DataSaveManager.Instance.Together(() => Change(AdsUsed)), static () => { });
    }

    private void Change(string counter)
    {
        ShopRecord.Instance.Set(counter, ShopRecord.Instance.GetInt(counter) + 1);
        ChooseAll();
    }

    private void ChooseAll()
    {
        var chosen = new List<Offer>();
        foreach (var pack in Packs)
        {
            if (pack.Choose(beside: chosen) is { } offer)
                chosen.Add(offer);
        }
    }
}
