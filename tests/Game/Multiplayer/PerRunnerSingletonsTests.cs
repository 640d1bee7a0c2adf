/*
 * Checks how PerRunnerSingletons keeps one instance of a type per match and calls those who wait
 * for it. One Clock passes through waiting, registration, a refused duplicate and destruction, and
 * a last one is dropped when the match shuts down.
 */
namespace Torvik.Multiplayer.Tests;

public sealed class PerRunnerSingletonsTests
{
    [Fact]
    public void ListenersAreCalledOnceAsSoonAsASingletonIsThere()
    {
        using var game = new TestGame();
        var match = NetworkRunner.StartSolo();
        var heard = new List<string>();
        // A handle comes back while the singleton is missing; once it exists, the listener is
        // called at once and the result is null.
        Assert.NotNull(PerRunnerSingletons.WaitForSingleton<Clock>(match, one => heard.Add($"first {one.Name}")));
        var wish = PerRunnerSingletons.WaitForSingleton<Clock>(match, one => heard.Add($"taken back {one.Name}"));
        PerRunnerSingletons.WaitForSingleton<Timepiece>(match, one => heard.Add($"any {one.Name}"));
        PerRunnerSingletons.StopWaitingForSingleton(match, wish);

        var clock = game.Add(new Clock());
        // The name is set before registration because the listeners read it during that call.
        clock.GameObject.Name = "clock";
        PerRunnerSingletons.RegisterSingleton(match, typeof(Timepiece), clock);
        // Registering as Timepiece also serves those who wait for Clock, the instance's own class;
        // the withdrawn listener stays silent.
        Assert.Equal(["first clock", "any clock"], heard);
        Assert.Null(PerRunnerSingletons.WaitForSingleton<Clock>(match, one => heard.Add("at once")));
        Assert.Equal(3, heard.Count);
        Assert.Equal(
            "Attempt to register Clock twice as a singleton for the same runner!",
            Assert
                .Throws<InvalidOperationException>(() =>
                    PerRunnerSingletons.RegisterSingleton(match, game.Add(new Clock()))
                )
                .Message
        );

        clock.GameObject.Destroy();
        // Destroying the object frees the place, so the next registration does not throw.
        Assert.Null(PerRunnerSingletons.GetSingleton<Clock>(match));

        // A match that is over keeps nothing.
        PerRunnerSingletons.RegisterSingleton(match, game.Add(new Clock()));
        match.Shutdown();
        Assert.Null(PerRunnerSingletons.GetSingleton<Clock>(match));
    }

    private class Timepiece : Component;

    private sealed class Clock : Timepiece;
}
