using Torvik.Levels;
using Torvik.Shop;
using Torvik.Shop.Purchases;

namespace Torvik.Pass;

/// <summary>
/// A season: what each level gives to everybody, and what to those who have bought its premium side. Some time after its
/// first experience it is over and begins anew.
/// </summary>
public sealed class PassSeason : ConfigAssetWithId
{
    private IDataProperty<DateTime>? _end;

    public LevelNode Level { get; set; } = null!;

    /// <summary>Whose levels counted for it before it had its own; null where that never was.</summary>
    public LevelNode? FormerLevel { get; set; }

    public NonConsumableProduct PremiumProduct { get; set; } = null!;

    /// <summary>Whoever owns one of these has the premium side as well: it was sold under other names.</summary>
    public IReadOnlyList<NonConsumableProduct> LegacyPremiumProducts { get; set; } = [];

    public IReadOnlyList<PassRewardList> Lists { get; set; } = [];

    /// <summary>For everybody from the first moment on, once in a player's life.</summary>
    public IReadOnlyList<PassReward> FreeRewards { get; set; } = [];

    /// <summary>Days that it lasts; 0 for ever.</summary>
    public IntRemoteValue Days { get; set; } = new("pass_season_days", 60) { Most = 3650 };

    /// <summary>Null as long as nobody counts it, and for one that lasts for ever.</summary>
    public TimeSpan? TimeLeft =>
        IsBegun && Days.Value > 0 && End.Value != default ? End.Value - ServerTimeGetter.BestNow : null;

    public bool IsPremiumBought =>
        PremiumProduct.IsBought || LegacyPremiumProducts.Any(static product => product.IsBought);

    /// <summary>The player has earned something in it.</summary>
    public bool IsBegun => Level.Value > 0 || Level.CurrentExp > 0;

    /// <summary>Prizes wait on higher levels.</summary>
    public bool HasMore => !Rows.All(IsReached);

    /// <summary>Up to the last prizes.</summary>
    public int LevelsLeft => Rows.Select(row => row.RequiredLevel - Level.Value).Append(0).Max();

    public bool HasSomethingToClaim => Earned.Any();

    /// <summary>What the player can take now.</summary>
    public IEnumerable<PassReward> Claimable => FreeRewards.Where(CanClaim).Concat(Earned);

    public IEnumerable<PassReward> Rewards => Rows.SelectMany(static row => row.Rewards);

    public IEnumerable<PassReward> GetPremiumRewards() => Rewards.Where(static reward => reward.IsPremium);

    /// <summary>By levels, and not taken yet.</summary>
    private IEnumerable<PassReward> Earned =>
        Rows.TakeWhile(IsReached).SelectMany(static row => row.Rewards).Where(CanClaim);

    private IDataProperty<DateTime> End => _end ??= DataSaveManager.Instance.GetDateTimeProperty($"pass_{Id}_end");

    private IEnumerable<PassRewardRow> Rows => Lists.SelectMany(static list => list.Rows);

    public bool IsReached(PassRewardRow row) => Level.Value >= row.RequiredLevel;

    /// <summary>Takes over what was earned before the season had a level of its own, once.</summary>
    public void TakeOverFormerLevel()
    {
        var isDone = DataSaveManager.Instance.GetProperty($"pass_{Id}_has_own_level", false);
        if (FormerLevel is null || isDone.Value)
            return;
        DataSaveManager.Instance.Together(() =>
        {
            isDone.Value = true;
            if (IsBegun)
                return;
            Level.Value = FormerLevel.Value;
            Level.AddExp(FormerLevel.CurrentExp);
        });
    }

    /// <summary>
    /// Ends it once its time is over. What was earned and not taken is the player's then, and the levels begin anew.
    /// </summary>
    /// <param name="giver">Hands over what was left.</param>
    /// <returns>Null while it goes on.</returns>
    public Handover? EndInTime(RewardGiver giver)
    {
        // The time that players can't change may still be on its way.
        var now = ServerTimeGetter.Now;
        if (!IsBegun || Days.Value < 1 || now.Year == 1)
            return null;

        var (length, left) = (TimeSpan.FromDays(Days.Value), End.Value - now);
        // A clock that was wrong must not keep it for years.
        if (End.Value == default || left > length)
            End.Value = now + length;
        else if (left <= TimeSpan.Zero)
            return BeginAnew(giver);
        return null;
    }

    private Handover BeginAnew(RewardGiver giver)
    {
        var given = Handover.Nothing;
        DataSaveManager.Instance.Together(() =>
        {
            given = new Handover([.. Earned.SelectMany(static reward => reward.Times(1).Collect())], giver, "free");
            PassDataSaver.Instance.Forget(Rewards.Select(static reward => reward.DataKey));
            Level.AddLevel(-Level.Value);
            End.Value = default;
        });
        return given;
    }

    private bool CanClaim(PassReward reward) => !reward.IsClaimed && (!reward.IsPremium || IsPremiumBought);
}

/// <summary>A part of a season.</summary>
/// <param name="Name">Text key.</param>
public sealed record PassRewardList(string Name, IReadOnlyList<PassRewardRow> Rows);

/// <param name="RequiredLevel">From 0; players read one more.</param>
public sealed record PassRewardRow(int RequiredLevel, IReadOnlyList<PassReward> Rewards);
