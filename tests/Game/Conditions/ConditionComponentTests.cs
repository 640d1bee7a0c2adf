namespace Torvik.Conditions.Tests;

public sealed class ConditionComponentTests
{
    [Fact]
    public void ThingsComeGoAndActWithTheirCondition()
    {
        using var game = new TestGame();
        var flag = new GenericCondition { DataKey = "deep" };
        var lamp = game.Add(new ConditionActivator { Condition = flag }).GameObject;
        var rubble = game.Add(new ConditionDestroyer { Condition = flag }).GameObject;
        var calls = 0;
        game.Add(new ConditionGroupAction { Condition = flag, OnConditionsMet = { () => calls++ } });
        game.Step();
        Assert.Equal((false, false, 0), (lamp.Active, rubble.IsDestroyed, calls));

        flag.SetMetStatus(true);
        flag.SetMetStatus(true);
        game.Step();
        Assert.Equal((true, true, 1), (lamp.Active, rubble.IsDestroyed, calls));

        flag.SetMetStatus(false);
        flag.SetMetStatus(true);
        Assert.Equal((true, 1), (lamp.Active, calls));
    }

    [Fact]
    public void AnOldFlagIsTakenOverOnce()
    {
        using var game = new TestGame();
        var (before, after) = (new GenericCondition { DataKey = "old" }, new GenericCondition { DataKey = "new" });
        before.SetMetStatus(true);
        game.Add(new OldConditionSwitcher { ConditionPairs = [new(before, after)] });
        game.Step();
        Assert.True(after.IsMet);

        after.SetMetStatus(false);
        game.Add(new OldConditionSwitcher { ConditionPairs = [new(before, after)] });
        game.Step();
        Assert.False(after.IsMet);
    }
}
