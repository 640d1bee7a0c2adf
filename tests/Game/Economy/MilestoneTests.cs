/*
 * Covers the rewards that come after set numbers of upgrade levels. ComputeProgress turns a level
 * into the count of milestones passed and the levels since the last one, and an UpgradeNode pays
 * the reward when a purchase reaches one.
 */
using Torvik.Shop;

namespace Torvik.Economy.Tests;

public sealed class MilestoneTests
{
    /// <summary>
    /// Groups of 3 and 5 put the milestones at 3, 8 and 13, as the last group repeats. Level 7 has
    /// passed one and stands 4 beyond it.
    /// </summary>
    [Theory]
    [InlineData(2, 0, 2)]
    [InlineData(3, 1, 0)]
    [InlineData(7, 1, 4)]
    [InlineData(8, 2, 0)]
    [InlineData(13, 3, 0)]
    public void TheLastGroupOfPurchasesRepeats(int level, int index, int since) =>
        Assert.Equal((index, since), new Milestones(new MilestoneRewardConfig(), 3, 5).ComputeProgress(level));

    [Fact]
    public void EachMilestoneIsRewardedOnceByThePurchaseThatReachesIt()
    {
        using var game = new TestGame();
        var tea = new CurrencyNode { Id = "tea", Icon = "tea" };
        var reward = new MilestoneRewardConfig
        {
            RewardType = MilestoneRewardType.CurrencyReward,
            CurrencyReward = tea,
            CurrencyAmount = 2,
        };
        var backpack = new UpgradeNode
        {
            Id = "backpack",
            PriceCurrency = tea,
            Milestones = new(reward, 3),
        };
        List<int> reached = [];
        backpack.MilestoneReached += node => reached.Add(node.Level);

        for (var i = 0; i < 6; i++)
            backpack.BuyLevelForFree();
        Assert.Equal([3, 6], reached);
        Assert.Equal(4, tea.Value);
        // Six purchases have led from level 1 to 7, so two more reach the milestone at 9 and bring
        // another 2 tea.
        new UpgradeLevels(backpack, 2).Collect();
        Assert.Equal(6, tea.Value);

        // Levels from gifts or other saves are no purchases.
        backpack.SetLevel(1);
        backpack.FreeAdd(5);
        Assert.Equal(6, tea.Value);
    }
}
