using Torvik.Levels;
using Torvik.Shop;
using Torvik.Shop.Purchases;

namespace Torvik.Pass;

/// <summary>
/// A season: what each level gives to everybody, and what it gives to players who have bought the premium side. It ends
/// some time after the player's first experience in it, and then begins anew.
/// </summary>
public sealed class PassSeason : ConfigAssetWithId
{
    private IDataProperty<DateTime>? _end;

    public LevelNode Level { get; set; } = null!;

    /// <summary>The level that counted for this season before it had one of its own; null if there was none.</summary>
    public LevelNode? FormerLevel { get; set; }

    public NonConsumableProduct PremiumProduct { get; set; } = null!;

    /// <summary>Older products that include the premium side: it was sold under other names.</summary>
    public IReadOnlyList<NonConsumableProduct> LegacyPremiumProducts { get; set; } = [];

    public IReadOnlyList<PassRewardList> Lists { get; set; } = [];

    /// <summary>Rewards that everybody can take from the first moment on, once in a player's life.</summary>
    public IReadOnlyList<PassReward> FreeRewards { get; set; } = [];

    /// <summary>Days that the season lasts; 0 if it never ends.</summary>
    public IntRemoteValue Days { get; set; } = new("pass_season_days", 60) { Most = 3650 };

    /// <summary>The time until the season ends; null if it hasn't begun or never ends.</summary>
    public TimeSpan? TimeLeft =>
        IsBegun && Days.Value > 0 && End.Value != default ? End.Value - ServerTimeGetter.BestNow : null;

    public bool IsPremiumBought =>
        PremiumProduct.IsBought || LegacyPremiumProducts.Any(static product => product.IsBought);

    /// <summary>True if the player has earned experience in this season.</summary>
    public bool IsBegun => Level.Value > 0 || Level.CurrentExp > 0;

    /// <summary>True if there are rewards on levels that the player hasn't reached.</summary>
    public bool HasMore => !Rows.All(IsReached);

    /// <summary>The number of levels up to the last rewards.</summary>
    public int LevelsLeft => Rows.Select(row => row.RequiredLevel - Level.Value).Append(0).Max();

    public bool HasSomethingToClaim => Earned.Any();

    /// <summary>The rewards that the player can take now.</summary>
    public IEnumerable<PassReward> Claimable => FreeRewards.Where(CanClaim).Concat(Earned);

    public IEnumerable<PassReward> Rewards => Rows.SelectMany(static row => row.Rewards);

    public IEnumerable<PassReward> GetPremiumRewards() => Rewards.Where(static reward => reward.IsPremium);

    /// <summary>The rewards that the player has earned by levels and has not taken yet.</summary>
    private IEnumerable<PassReward> Earned =>
        Rows.TakeWhile(IsReached).SelectMany(static row => row.Rewards).Where(CanClaim);

    private IDataProperty<DateTime> End => _end ??= DataSaveManager.Instance.GetDateTimeProperty($"pass_{Id}_end");

    private IEnumerable<PassRewardRow> Rows => Lists.SelectMany(static list => list.Rows);

    public bool IsReached(PassRewardRow row) => Level.Value >= row.RequiredLevel;

    /// <summary>Takes over, once, what was earned before the season had a level of its own.</summary>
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
    /// Ends the season if its time is over. The player gets the rewards that he has earned and not taken, and the
    /// levels begin anew.
    /// </summary>
    /// <param name="giver">Hands over the rewards that were left.</param>
    /// <returns>The rewards that were left; null if the season goes on.</returns>
    public Handover? EndInTime(RewardGiver giver)
    {
        // The time that players can't change may not be known yet.
        var now = ServerTimeGetter.Now;
        if (!IsBegun || Days.Value < 1 || now.Year == 1)
            return null;

        var (length, left) = (TimeSpan.FromDays(Days.Value), End.Value - now);
        // A wrong clock must not keep the season open for years.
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
/// <param name="Name">The text key of its name.</param>
public sealed record PassRewardList(string Name, IReadOnlyList<PassRewardRow> Rows);

/// <param name="RequiredLevel">The level that the player needs, counted from 0. Players see one more.</param>
public sealed record PassRewardRow(int RequiredLevel, IReadOnlyList<PassReward> Rewards);
