/*
 * Checks the components that act on a condition: ConditionActivator shows and hides its object,
 * ConditionDestroyer removes it, ConditionGroupAction makes calls, and OldConditionSwitcher
 * carries a flag over to a new key. They read their condition when they start and then follow its
 * changes. The changes come from a saved flag, from time that runs out, or from a remote config
 * that arrives late.
 */
using Velmora;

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
        game.Step();
        // While the flag is not met the lamp is hidden and the rubble stays; once it is met both
        // change.
        Assert.Equal((false, false), (lamp.Active, rubble.IsDestroyed));

        flag.SetMetStatus(true);
        game.Step();
        Assert.Equal((true, true), (lamp.Active, rubble.IsDestroyed));
    }

    [Fact]
    public void CallsAreRepeatedUnlessTheConditionWasMetFromTheStart()
    {
        using var game = new TestGame();
        var (flag, other) = (new GenericCondition { DataKey = "deep" }, new GenericCondition { DataKey = "dark" });
        var (waited, atOnce) = (0, 0);
        game.Add(
            new ConditionGroupAction
            {
                Condition = flag,
                // Setting a flag counts as a change, too.
                OnConditionsMet = { () => waited++, () => other.SetMetStatus(!other.IsMet) },
            }
        );
        game.Step();
        // The call made here toggles the other flag, which is a change as well. If that led to a
        // further call, the two would go on without end.
        flag.SetMetStatus(true);
        game.Add(new ConditionGroupAction { Condition = flag, OnConditionsMet = { () => atOnce++ } });
        game.Step();
        // A change elsewhere repeats the call while its condition is met, so waited goes from 1 to
        // 2. The action added when flag was already met stays at 1, and the last change clears
        // flag and calls neither.
        other.SetMetStatus(!other.IsMet);
        flag.SetMetStatus(false);
        Assert.Equal((2, 1), (waited, atOnce));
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
        // The old flag is still met, but a second switcher must not copy it again and undo the
        // later change. That the copy was made must therefore be remembered outside the component.
        game.Add(new OldConditionSwitcher { ConditionPairs = [new(before, after)] });
        game.Step();
        Assert.False(after.IsMet);
    }

    [Fact]
    public void ThingsComeBackWhenTheirTimeHasCome()
    {
        using var game = new TestGame();
        var rest = new TimedCondition { Seconds = 60 };
        rest.Use();
        var crate = game.Add(new ConditionActivator { Condition = rest }).GameObject;
        game.RunFor(58, .5f);
        Assert.False(crate.Active);
        // 58 s + 3 s pass the 60 s of the condition, and the crate has to come back though nobody
        // sets anything at that moment.
        game.RunFor(3, .5f);
        Assert.True(crate.Active);

        // A new use hides the crate within the call, and its return must work a second time, too.
        rest.Use();
        Assert.False(crate.Active);
        game.RunFor(61, .5f);
        Assert.True(crate.Active);
    }

    [Fact]
    public void ThingsGoWhenARemoteSwitchArrivesLate()
    {
        using var game = new TestGame();
        var config = new LateConfig();
        RemoteConfig.Config = config;
        var authored = new RemoteConfigCondition { RemoteConfig = new("stall_open", true) };
        // The component gets a copy made before the config arrives, so the copy itself has to hear
        // of the arrival and not just the condition it was made from.
        var isOpen = authored.CloneAs<RemoteConfigCondition>();
        var stall = game.Add(new ConditionActivator { Condition = isOpen }).GameObject;
        // As long as the config is not ready, the default of true holds.
        Assert.True(stall.Active);

        config.Arrive();

        Assert.False(stall.Active);
    }

    private sealed class LateConfig : IRemoteConfig
    {
        public bool IsReady { get; private set; }

        public event Action? FetchSuccess;

        public string GetValueForKey(string key) => key == "stall_open" ? "false" : "";

        public void Arrive()
        {
            // Ready comes before the event, so a listener that asks for the value during the event
            // already gets the fetched one.
            IsReady = true;
            FetchSuccess?.Invoke();
        }
    }
}
