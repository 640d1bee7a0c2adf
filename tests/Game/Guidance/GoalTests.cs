/*
 * Covers the choice Goal.Next makes among the placed goals that are due and within reach. A lower
 * Order wins over distance, distance decides between equals, and passing in the current goal keeps
 * it against an equal one that has come closer.
 */
namespace Torvik.Guidance.Tests;

public sealed class GoalTests
{
    [Fact]
    public void APlayerOnHisWayToOneOfTwoEqualGoalsIsNotSentBack()
    {
        using var game = new TestGame();
        var (left, right) = (Place(game, x: -10), Place(game, x: 10));
        var near = new Vector3(-1, 0, 0);

        var first = Goal.Next(near, reach: 50);
        Assert.Same(left, first);
        // The way round a wall leads past the other one.
        Assert.Same(left, Goal.Next(-near, reach: 50, first));
        // From x = 1 the right goal is 9 away and the left 11, so without a current goal the
        // nearer one wins.
        Assert.Same(right, Goal.Next(-near, reach: 50));

        var better = Place(game, x: 30, order: 0);
        Assert.Same(better, Goal.Next(near, reach: 50, first));
        // A goal that can wait steps back although its Order is the lowest.
        better.CanWait = static () => true;
        Assert.Same(left, Goal.Next(near, reach: 50, first));
        // Being the current goal does not help once it is out of reach.
        Assert.Null(Goal.Next(new(200, 0, 0), reach: 50, first));
    }

    [Fact]
    public void NobodyIsCalledAwayFromWhatHeHasBegunButForAPrize()
    {
        using var game = new TestGame();
        var (early, begun) = (Place(game, x: -10, order: 10), Place(game, x: 10, order: 20));
        Assert.Same(early, Goal.Next(default, reach: 50));

        begun.IsBegun = static () => true;
        Assert.Same(begun, Goal.Next(default, reach: 50));
        // Place runs before Next searches, so the new goal takes part. Order 5 beats the begun
        // goal, which Order 10 did not.
        Assert.Same(Place(game, x: 30, order: 5), Goal.Next(default, reach: 50));
    }

    private static Goal Place(TestGame game, float x, int order = 1)
    {
        var goal = new Goal { Order = order, IsDue = static () => true };
        game.Add(new GameObject("Place", at: new(x, 0, 0)) { goal });
        return goal;
    }
}
