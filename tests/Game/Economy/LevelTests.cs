/*
 * Covers how experience turns into levels, and how LevelLabel shows the rise. AddExp pays for one
 * level after another from ExpPerLevel and keeps the rest in CurrentExp, while
 * HowManyLevelsWillGet foretells the same rise in fractions without adding anything.
 */
using Torvik.Levels;

namespace Torvik.Economy.Tests;

public sealed class LevelTests
{
    /// <summary>The table goes on in a straight line: 100, 200, 300...</summary>
    [Theory]
    [InlineData(50, 300, 2, 50, 1.667f)]
    [InlineData(0, 99, 0, 99, .99f)]
    [InlineData(0, 100, 1, 0, 1)]
    [InlineData(0, 1000, 4, 0, 4)]
    public void ExperienceFillsLevelAfterLevel(int before, int added, int level, int left, float levels)
    {
        using var game = new TestGame();
        var node = new LevelNode { Id = "test", ExpPerLevel = new("", 100, 200) };
        node.AddExp(before);

        // With 50 of 100 already there, adding 300 gives half of the first level, the whole second
        // for 200, and 50 of the 300 for the third: .5 + 1 + .167 = 1.667.
        Assert.Equal(levels, node.HowManyLevelsWillGet(added), 3);
        node.AddExp(added);

        Assert.Equal((level, left), (node.Value, node.CurrentExp));
    }

    [Fact]
    public void ExperienceBeyondAllNumbersIsNoDebt()
    {
        using var game = new TestGame();
        var node = new LevelNode { Id = "test", ExpPerLevel = new("", 100, 200) };
        node.AddExp(50);

        node.AddExp(int.MaxValue);

        // The sum stops at int.MaxValue. 6553 levels cost 50 * 6553 * 6554 = 2,147,418,100
        // together, and 65,547 remain of 2,147,483,647.
        Assert.Equal((6553, 65547), (node.Value, node.CurrentExp));
    }

    [Fact]
    public void ALevelWithoutATableNeverRises()
    {
        using var game = new TestGame();
        var node = new LevelNode { Id = "test" };

        // With no table there is no price for a level, and the experience is not stored either.
        node.AddExp(1000);

        Assert.Equal((0, 0, 0f), (node.Value, node.CurrentExp, node.HowManyLevelsWillGet(1000)));
    }

    /// <summary>The remote table may change after the player has collected experience.</summary>
    [Fact]
    public void ALevelThatHasBecomeCheaperIsReachedWithTheNextExperience()
    {
        using var game = new TestGame();
        var node = new LevelNode { Id = "test", ExpPerLevel = new("", 100, 200) };
        node.AddExp(90);
        // The 90 points now exceed the price of 80, yet the level stays at 0 until experience is
        // added again.
        node.ExpPerLevel = new("", 80, 200);
        var label = new LevelLabel
        {
            Node = node,
            FillImage = new(),
            LevelText = new(),
        };
        game.Add(label);
        List<int> celebrated = [];
        label.LevelUpOnAnimation += celebrated.Add;
        Assert.Equal("1", label.LevelText.Text);

        // Taken before AddExp, since both parts change with it. 95 points pay 80 and leave 15 of
        // 200, so the forecast is 1.075.
        var expected = node.Percent + node.HowManyLevelsWillGet(5);
        node.AddExp(5);
        game.RunFor(3);

        // The label shows the level plus one, and the event carries that shown number.
        Assert.Equal(("2", 2), (label.LevelText.Text, Assert.Single(celebrated)));
        Assert.Equal(node.Value + node.Percent, expected, .01);
    }
}
