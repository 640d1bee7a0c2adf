using Torvik.Conditions;

namespace Torvik.Shop;

/// <summary>
/// Two wares of a travelling merchant. Every few minutes there are two others, and better ones the further the player
/// has come.
/// </summary>
public sealed class LimitedOffersGroup : ConfigAssetWithId
{
    private readonly IntRemoteValue _secondsToExpire = new("limited_offers_seconds_to_expire", 180);
    private readonly IDataProperty<DateTime> _renewalTime = DataSaveManager.Instance.GetDateTimeProperty(
        "limited_offer_seconds_left_to_expire"
    );
    private IDataProperty<int>? _first;
    private IDataProperty<int>? _second;

    /// <summary>The sets of wares. The last one whose condition is met counts, or else the first.</summary>
    public IReadOnlyList<LimitedOfferSet> OffersSets { get; set; } = [];

    public TimeSpan TimeLeft => ServerTimeGetter.LeftUntil(_renewalTime.Value, Period.TotalSeconds);

    public IReadOnlyList<Offer> Offers
    {
        get
        {
            if (Current is not { Count: > 1 } all)
                return [];
            // The player may have come further, to a set with fewer wares. Damaged progress may hold any number.
            if (Math.Min(First.Value, Second.Value) < 0 || Math.Max(First.Value, Second.Value) >= all.Count)
                GetNewOffers();
            return [all[First.Value], all[Second.Value]];
        }
    }

    private TimeSpan Period => TimeSpan.FromSeconds(Math.Max(DailyOffers.ShortestPeriod, _secondsToExpire.Value));

    private IDataProperty<int> First => _first ??= DataSaveManager.Instance.GetProperty($"l_offer_1_{Id}", 0);

    private IDataProperty<int> Second => _second ??= DataSaveManager.Instance.GetProperty($"l_offer_2_{Id}", 1);

    private IReadOnlyList<Offer> Current =>
        (OffersSets.LastOrDefault(static set => set.UnlockCondition is { IsMet: true }) ?? OffersSets[0]).Offers;

    /// <returns>The offer, even if it doesn't lie there now; null if it is no longer sold.</returns>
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

    /// <summary>Chooses two of them at random, and fills them again.</summary>
    public void GetNewOffers()
    {
        if (Current is not { Count: > 1 } all)
            return;
        int[] places = [.. Enumerable.Range(0, all.Count)];
        Dice.Shuffle(places);
        // Wares that can't be bought yet are only chosen if there are no others.
        places = [.. places.OrderBy(place => !all[place].IsOnShelf)];
        (First.Value, Second.Value) = (places[0], places[1]);
        foreach (var offer in Offers)
            offer.Refill();
    }
}

/// <param name="UnlockCondition">
/// Met when the player has come far enough for the set; null for the set of the beginning.
/// </param>
public sealed record LimitedOfferSet(Condition? UnlockCondition, IReadOnlyList<Offer> Offers);
