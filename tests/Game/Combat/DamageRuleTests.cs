namespace Torvik.Combat.Tests;

public sealed class DamageRuleTests
{
    [Theory]
    [InlineData(10, 3, false, false, 10, 7)]
    [InlineData(4, 3, false, false, 4, 1)]
    [InlineData(0, 3, false, false, 0, 1)]
    [InlineData(10, 3, true, false, 15, 10)]
    [InlineData(0, 3, true, false, 0, 1)]
    [InlineData(10, 3, true, true, 0, 0)]
    public void EveryHitCostsSomethingUnlessTheTargetIsInvincible(
        int amount,
        int armour,
        bool isCritical,
        bool isInvincible,
        int withoutReduction,
        int dealt
    )
    {
        var info = new HitInfo { Amount = amount, IsCritical = isCritical };

        Assert.Equal((withoutReduction, dealt), DamageRule.Calculate(info, armour, isInvincible));
    }
}
