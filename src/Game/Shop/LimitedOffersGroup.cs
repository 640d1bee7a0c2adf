using Torvik.Conditions;

namespace Torvik.Shop;

/// <summary>
/// Two wares of whoever passes by. Every few minutes there are two others, and better ones the further the player has come.
/// </summary>
public sealed class LimitedOffersGroup : ConfigAssetWithId
{
    private readonly IntRemoteValue _secondsToExpire = new("limited_offers_seconds_to_expire", 180);
    private readonly IDataProperty<DateTime> _renewalTime = DataSaveManager.Instance.GetDateTimeProperty(
        "limited_offer_seconds_left_to_expire"
    );
    private IDataProperty<int>? _first;
    private IDataProperty<int>? _second;

    /// <summary>The last one whose condition is met counts, or else the first.</summary>
    public IReadOnlyList<LimitedOfferSet> OffersSets { get; set; } = [];

    public TimeSpan TimeLeft => ServerTimeGetter.LeftUntil(_renewalTime.Value, Period.TotalSeconds);

    public IReadOnlyList<Offer> Offers
    {
        get
        {
            if (Current is not { Count: > 1 } all)
                return [];
            // The player has come further, and there are fewer of the better ones.
            if (Math.Max(First.Value, Second.Value) >= all.Count)
                GetNewOffers();
            return [all[First.Value], all[Second.Value]];
        }
    }

    private TimeSpan Period => TimeSpan.FromSeconds(Math.Max(DailyOffers.ShortestPeriod, _secondsToExpire.Value));

    private IDataProperty<int> First => _first ??= DataSaveManager.Instance.GetProperty($"l_offer_1_{Id}", 0);

    private IDataProperty<int> Second => _second ??= DataSaveManager.Instance.GetProperty($"l_offer_2_{Id}", 1);

    private IReadOnlyList<Offer> Current =>
        (OffersSets.LastOrDefault(static set => set.UnlockCondition is { IsMet: true }) ?? OffersSets[0]).Offers;

    /// <returns>Whenever it lies there; null for what is sold no more.</returns>
    public Offer? Find(string id) =>
        OffersSets.SelectMany(static set => set.Offers).FirstOrDefault(offer => offer.Id == id);

    public void RenewInTime()
    {
        if (TimeLeft > TimeSpan.Zero)
            return;
        DataSaveManager.Instance.Together(() =>
        {
            _renewalTime.Value = ServerTimeGetter.BestNow + Period;
            GetNewOffers();
        });
    }

    /// <summary>Two of them by chance, with everything in them again.</summary>
    public void GetNewOffers()
    {
        if (Current is not { Count: > 1 } all)
            return;
        int[] places = [.. Enumerable.Range(0, all.Count)];
        Dice.Shuffle(places);
        // What can't be had yet lies there only for want of others.
        places = [.. places.OrderBy(place => !all[place].IsOnShelf)];
        (First.Value, Second.Value) = (places[0], places[1]);
        foreach (var offer in Offers)
            offer.Refill();
    }
}

/// <param name="UnlockCondition">Null for those of the beginning.</param>
public sealed record LimitedOfferSet(Condition? UnlockCondition, IReadOnlyList<Offer> Offers);
