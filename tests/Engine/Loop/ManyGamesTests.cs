/*
 * Runs games side by side, inside one another and for a long stretch, to show that each keeps its
 * own state and that a steady frame allocates next to nothing. Play is the unit of the parallel
 * test: it fills one game and sums it up in a line that would differ if another game had
 * interfered.
 */
namespace Engine.Tests;

public sealed class ManyGamesTests
{
    [Fact]
    public void GamesOnSeveralThreadsDoNotMeet()
    {
        // AsOrdered keeps the results in the order of their numbers, whichever thread finishes
        // first, so they can be compared with a plain sequence.
        string[] results =
        [
            .. Enumerable.Range(0, 64).AsParallel().AsOrdered().WithDegreeOfParallelism(8).Select(Play),
        ];

        Assert.Equal(
            Enumerable.Range(0, 64).Select(number => $"{number}: 3 houses, asset {number}, 30 frames"),
            results
        );
    }

    [Fact]
    public void AGameInsideAnotherLeavesItAsItWas()
    {
        using var outer = new TestGame();
        var thing = outer.Add(new GameObject("thing"));
        using (var inner = new TestGame())
            Assert.Null(inner.Game.Scenes.FindByName("thing"));

        // Disposing the inner game makes the outer one current again.
        Assert.Same(outer.Game, Game.Current);
        Assert.Same(thing, Game.Current.Scenes.FindByName("thing"));
    }

    [Fact]
    public void ASteadyFrameMakesNoGarbage()
    {
        using var game = new TestGame();
        for (int i = 0; i < 100; i++)
            game.Add(new Counter()).Run(Wait());
        // A first run lets buffers grow and code get compiled, so that the measurement below
        // covers only steady frames.
        game.RunFor(5);

        Assert.InRange(Garbage.Of(() => game.RunFor(5)), 0, 4096);

        static IEnumerator<Wait> Wait()
        {
            while (true)
                yield return Engine.Wait.Seconds(0.1f);
        }
    }

    private static string Play(int number)
    {
        using var game = new TestGame();
        // Set through a static member yet held per game: with a shared value, the line below could
        // show the number of another thread.
        SampleContent.First.Id = number.ToString();
        game.Game.Scenes.Load("Town");
        var counter = game.Add(new Counter());
        // Half a second must give exactly 30 frames, which is 60 a second.
        game.RunFor(0.5f);
        int houses = game.Game.Scenes.Active.Roots.Count(root =>
            root.Name.StartsWith("House", StringComparison.Ordinal)
        );
        return $"{number}: {houses} houses, asset {SampleContent.First.Id}, {counter.Frames} frames";
    }

    private sealed class Counter : Component
    {
        [Runtime]
        public int Frames;

        protected override void OnFrame() => Frames++;
    }
}
