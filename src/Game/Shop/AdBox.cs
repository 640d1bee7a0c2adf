using Torvik.Conditions;
using Torvik.Monetization;
using Torvik.Ui;

namespace Torvik.Shop;

/// <summary>
/// Boxes that the player opens by watching films, one after the other, until there are new ones. All films together,
/// whatever they were watched for, earn a big box.
/// </summary>
public sealed class AdBox : ConfigAssetSingleton<AdBox>
{
    private const string OpenedKey = "AD_BOX_REWARD_COLLECTED_INDEX";
    private const string FilmsKey = "AD_CHEST_RV_COUNTER";

    private readonly IntRemoteValue _filmsForBigReward = new("ad_box_films_for_big_reward", 10);
    private readonly BoolRemoteValue _hasTwoRows = new("ad_box_2x3", true);
    private int _renewals;

    /// <summary>The film that opens a box.</summary>
    public IRewardedAd Film { get; set; } = null!;

    /// <summary>The films that earn the big box; empty for all films.</summary>
    public IReadOnlyList<RewardedAdConfig> CountedFilms { get; set; } = [];

    /// <summary>The contents of the boxes, in their order.</summary>
    public IReadOnlyList<OffersPack> Packs { get; set; } = [];

    public Offer BigReward { get; set; } = null!;

    /// <summary>Met when it is time for new boxes.</summary>
    public TimedConditionBase Renewal { get; set; } = null!;

    public IReadOnlyList<Offer> Offers => [.. Packs.Select(static pack => pack.Current).OfType<Offer>()];

    /// <summary>The number of boxes that are open.</summary>
    public int Opened => Math.Min(ShopRecord.Instance.GetInt(OpenedKey), Packs.Count);

    /// <summary>The films towards the big box. Films beyond its number count for the next one.</summary>
    public int FilmsSeen => ShopRecord.Instance.GetInt(FilmsKey);

    public int FilmsNeeded => Math.Max(1, _filmsForBigReward.Value);

    /// <summary>
    /// True if all boxes stand in one row. Half of the players may see them in another order, so that the team learns
    /// which one is liked better.
    /// </summary>
    public bool IsStrip => !_hasTwoRows.Value;

    public bool HasBigReward => FilmsSeen >= FilmsNeeded;

    /// <summary>Counts a film. It also counts at home if it was seen in a match.</summary>
    public void CountFilm() =>
        DataSaveManager.Instance.InEarnest(() => ShopRecord.Instance.Set(FilmsKey, FilmsSeen + 1));

    /// <returns>Whether there are new boxes now.</returns>
    public bool RenewInTime()
    {
        if (!Renewal.IsMet)
            return false;
        Renew();
        return true;
    }

    /// <summary>Starts with new boxes and no films, for testers.</summary>
    public void BeginAnew()
    {
        Renew();
        ShopRecord.Instance.Set(FilmsKey, 0);
    }

    /// <summary>Opens the next box for a film.</summary>
    /// <param name="finished">Called in any case, whatever happens.</param>
    public void Watch(Action finished)
    {
        var (number, renewals) = (Opened, _renewals);
        if (number >= Packs.Count || Packs[number].Current is not { } offer)
            return;
        offer.Promise();
        Film.Show(
            null,
            () =>
            {
                Give(
                    offer,
                    () =>
                    {
                        // There may be new boxes since the film began, and it has opened none of those.
                        if (Opened == number && _renewals == renewals)
                            ShopRecord.Instance.Set(OpenedKey, number + 1);
                    }
                );
                // Without a film, the code that counts all films hears of nothing.
                if (Film.IsFree && CountedFilms.Count == 0)
                    CountFilm();
                finished();
            },
            finished
        );
    }

    public void TakeBigReward()
    {
        if (HasBigReward)
            Give(BigReward, () => ShopRecord.Instance.Set(FilmsKey, FilmsSeen - FilmsNeeded));
    }

    private void Renew() =>
        DataSaveManager.Instance.Together(() =>
        {
            _renewals++;
            Renewal.Use();
            ShopRecord.Instance.Set(OpenedKey, 0);
            foreach (var pack in Packs)
                pack.Choose();
        });

    /// <summary>
    /// Gives the content of a box. If the program is killed, the player has either the box or its content.
    /// </summary>
    private static void Give(Offer offer, Action pay)
    {
        var given = Handover.Nothing;
        DataSaveManager.Instance.Together(() =>
        {
            pay();
            given = offer.Obtain("ad");
        });
        given.Show();
    }
}
