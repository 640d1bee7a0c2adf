using Torvik.Content.Economy;
using Torvik.Content.Pass;

namespace Torvik.Tests.Pass;

public sealed class PassTests
{
    [Fact]
    public void EachLevelGivesItsRewardOnce()
    {
        using var game = new TestGame();
        var season = PassSeasons.FirstLease;
        Assert.False(season.HasSomethingToClaim);

        season.Level.AddExp(season.Level.GetRequiredExpForLevels(2));
        var rewards = season.Claimable.ToList();
        Assert.Equal(2, rewards.Count);
        Assert.All(rewards, static reward => Assert.False(reward.IsPremium));

        var (coins, gems) = (Currencies.Coins.Value, Currencies.Gems.Value);
        Assert.Equal(rewards[0].Item.Amount * 2, rewards[0].Claim(2, "ad").Items[0].Amount);
        Assert.Empty(rewards[0].Claim(2, "ad").Items);
        rewards[1].Claim(1, "free");
        Assert.Equal((coins + rewards[0].Item.Amount * 2, gems + 5), (Currencies.Coins.Value, Currencies.Gems.Value));
        Assert.False(season.HasSomethingToClaim);
    }

    [Fact]
    public void NoTwoRewardsAreSavedAsOne()
    {
        using var game = new TestGame();
        var rewards = new[] { PassSeasons.FirstLease, PassSeasons.NightShift }
            .SelectMany(static season => season.Rewards)
            .ToList();
        Assert.Equal((40 + 30) * 2, rewards.Count);
        Assert.Equal(rewards.Count, rewards.Select(static reward => reward.DataKey).Distinct().Count());
    }
}
