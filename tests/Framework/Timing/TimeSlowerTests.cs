/*
 * Checks the time scale while a slow-down runs, and that a new one works after the object of the
 * timers was destroyed. Speeds steps the game and keeps each change of the scale.
 */
namespace Velmora.Tests;

public sealed class TimeSlowerTests
{
    [Fact]
    public void TimeSlowsInStepsStandsAndGoesOn()
    {
        using var game = new TestGame();

        TimeSlower.Play(target: .5f, interval: .1f, step: .25f, hold: .4f, lowest: .125f);

        // One step of .25 gives .75. The next would reach the target of .5, where .125 is seen
        // instead until the hold ends.
        Assert.Equal([1, .75f, .125f, 1], Speeds(game, 1));
    }

    [Fact]
    public void AnotherSceneIsNotSlow()
    {
        using var game = new TestGame();
        TimeSlower.Play(.1f, .1f, .5f, 5, .1f);
        game.RunFor(1);

        // The hold of 5 seconds is still running here.
        Timer.Set.GameObject.Destroy();
        game.Game.Clock.TimeScale.Reset();
        game.RunFor(1);
        Assert.Equal(1, Time.Scale);

        TimeSlower.Play(.1f, .1f, .5f, .3f, .1f);
        Assert.Equal([1, .1f, 1], Speeds(game, 1));
    }

    private static List<float> Speeds(TestGame game, float seconds)
    {
        List<float> speeds = [Time.Scale];
        for (var passed = 0f; passed < seconds; passed += 1 / 60f)
        {
            game.Step();
            if (Time.Scale != speeds[^1])
                speeds.Add(Time.Scale);
        }
        return speeds;
    }
}
