/*
 * Checks how conditions are computed, combined, saved and announced. A ConditionGroup joins its
 * members by And or Or and compares the result with ValueForConditions, and groups can be nested.
 * A saved flag stores its state under its DataKey. Changes reach listeners in two ways, through
 * the static Condition.Changed and through ValueChanged of a condition, which passes on the
 * changes of what lies within it.
 */
using Velmora;

namespace Torvik.Conditions.Tests;

public sealed class ConditionTests
{
    /// <summary>
    /// Gives a fixed answer and counts how often it is asked, which shows whether a group stops
    /// early.
    /// </summary>
    private sealed class Fixed(bool isMet) : Condition
    {
        public int Asked { get; private set; }

        public override bool IsMet
        {
            get
            {
                Asked++;
                return isMet;
            }
        }
    }

    /// <summary>
    /// The combined result is compared with wanted, not each member by itself. And of true and
    /// false is false, which equals a wanted false, so the group is met; Or of true and true is
    /// true and misses it.
    /// </summary>
    [Theory]
    [InlineData(ConditionDependency.Or, true, false, true, true)]
    [InlineData(ConditionDependency.Or, false, false, true, false)]
    [InlineData(ConditionDependency.And, true, false, true, false)]
    [InlineData(ConditionDependency.And, true, true, true, true)]
    [InlineData(ConditionDependency.And, true, false, false, true)]
    [InlineData(ConditionDependency.Or, true, true, false, false)]
    public void AGroupCombinesItsMembers(ConditionDependency dependency, bool one, bool two, bool wanted, bool isMet)
    {
        using var game = new TestGame();
        var last = new Fixed(two);
        var group = new ConditionGroup
        {
            Dependency = dependency,
            ValueForConditions = wanted,
            Conditions = [new(new Fixed(one)), new(last)],
        };

        Assert.Equal(isMet, group.IsMet);
        // The last member is asked only if the first leaves the result open, which is true under
        // And or false under Or. The comparison binds more tightly than the question mark, so it
        // forms the whole test.
        Assert.Equal(one == (dependency == ConditionDependency.And) ? 1 : 0, last.Asked);
    }

    /// <summary>
    /// Without members there is nothing to combine, and ValueForConditions itself is the answer.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AnEmptyGroupAnswersWithItsOwnValue(bool value) =>
        Assert.Equal(value, new ConditionGroup { ValueForConditions = value }.IsMet);

    [Fact]
    public void ListenersOfAGroupHearOfEachMemberUntilTheyLeave()
    {
        using var game = new TestGame();
        var flag = new GenericCondition { DataKey = "deep" };
        var inner = new ConditionGroup { Conditions = [new(flag)] };
        // The change has to travel from the flag through the inner group and the inversion to the
        // outer group, which is therefore met just when the flag is not.
        var outer = new ConditionGroup { Conditions = [new(new InvertedGenericCondition { ParentCondition = inner })] };
        List<string> heard = [];
        void OnAny() => heard.Add("any");
        void OnGroup() => heard.Add(outer.IsMet ? "met" : "not met");

        Condition.Changed += OnAny;
        outer.ValueChanged += OnGroup;
        flag.SetMetStatus(true);
        flag.SetMetStatus(false);
        // After this only the static event is heard, so the last change adds a single "any".
        outer.ValueChanged -= OnGroup;
        flag.SetMetStatus(true);

        Assert.Equal(["any", "not met", "any", "met", "any"], heard);
    }

    [Fact]
    public void SavedFlagsStartAsTheirKindDoesAndShareTheirKey()
    {
        using var game = new TestGame();
        var story = new GenericCondition { DataKey = "story" };
        var feast = new CelebrationsCondition { DataKey = "feast" };
        Assert.Equal((false, true), (story.IsMet, feast.IsMet));

        story.SetMetStatus(true);
        feast.SetMetStatus(false);

        // The state is stored under the DataKey with "_is_met" after it.
        Assert.True(DataSaveManager.Instance.GetProperty("story_is_met", false).Value);
        // A new object with the same key reads the saved false and not the true with which its
        // kind starts.
        Assert.False(new CelebrationsCondition { DataKey = "feast" }.IsMet);
    }

    [Fact]
    public void AGroupWithinItselfIsAnErrorAndNoCrash()
    {
        var group = new ConditionGroup();
        group.Conditions.Add(new(group));

        // Endless recursion would overflow the stack and end the whole test run, as .NET cannot
        // catch that. Reading and subscribing both go through the members, so both have to notice
        // the loop.
        Assert.Throws<InvalidOperationException>(() => group.IsMet);
        Assert.Throws<InvalidOperationException>(() => group.ValueChanged += static () => { });
    }
}
