using Torvik.Levels;
using Torvik.Purchases;

namespace Torvik.Pass;

/// <summary>A season: what each level gives to everybody, and what to those who have bought its premium side.</summary>
public sealed class PassSeason : ConfigAssetWithId
{
    public LevelNode Level { get; set; } = null!;

    public NonConsumableProduct PremiumProduct { get; set; } = null!;

    public IReadOnlyList<PassRewardList> Lists { get; set; } = [];

    public bool IsPremiumBought => PremiumProduct.IsBought;

    /// <summary>The player has earned something in it.</summary>
    public bool IsBegun => Level.Value > 0 || Level.CurrentExp > 0;

    public bool HasSomethingToClaim => Claimable.Any();

    /// <summary>What the player can take now.</summary>
    public IEnumerable<PassReward> Claimable =>
        Rows.TakeWhile(IsReached).SelectMany(static row => row.Rewards).Where(CanClaim);

    public IEnumerable<PassReward> Rewards => Rows.SelectMany(static row => row.Rewards);

    private IEnumerable<PassRewardRow> Rows => Lists.SelectMany(static list => list.Rows);

    public bool IsReached(PassRewardRow row) => Level.Value >= row.RequiredLevel;

    private bool CanClaim(PassReward reward) => !reward.IsClaimed && (!reward.IsPremium || IsPremiumBought);
}

/// <summary>A part of a season.</summary>
/// <param name="Name">Text key.</param>
public sealed record PassRewardList(string Name, IReadOnlyList<PassRewardRow> Rows);

/// <param name="RequiredLevel">From 0; players read one more.</param>
public sealed record PassRewardRow(int RequiredLevel, IReadOnlyList<PassReward> Rewards);
