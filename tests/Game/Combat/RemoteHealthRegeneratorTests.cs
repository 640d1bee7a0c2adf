/*
 * Checks that a RemoteHealthRegenerator heals in whole cycles of two seconds, that a loss of
 * health starts the wait anew, and that the dead stay dead. The remote keys have no value here, so
 * the defaults beside them set pace and amount. SkipTime credits time for which no frames ran,
 * even while TurnOff holds the healer.
 */
using Velmora;

namespace Torvik.Combat.Tests;

public sealed class RemoteHealthRegeneratorTests
{
    [Fact]
    public void HealsOnlyTheLivingAndOnlyWhenTheyAreLeftAlone()
    {
        using var game = new TestGame();
        var health = new LegacyHealth { InitHealth = 100 };
        game.Add(
            new GameObject("Patient")
            {
                health,
                new RemoteHealthRegenerator
                {
                    CycleDuration = new FloatRemoteValue("no_such_cycle", 2),
                    RegeneratePercentPerCycle = new FloatRemoteValue("no_such_percent", .3f),
                },
            }
        );

        // The losses come 1.5 s apart, short of the 2 s cycle, so 7.5 s pass without healing: 100
        // - 5 * 10 = 50.
        for (var i = 0; i < 5; i++)
        {
            health.Add(-10);
            game.RunFor(1.5f);
        }
        Assert.Equal(50, health.CurrentValue);

        // 1.5 s + 0.6 s complete one cycle, which gives 30 % of 100. The next one would lead to
        // 110 and stops at 100.
        game.RunFor(.6f);
        Assert.Equal(80, health.CurrentValue);

        game.RunFor(4);
        Assert.Equal(100, health.CurrentValue);

        health.Kill();
        game.RunFor(5);
        Assert.True(health.IsDead);
    }

    [Fact]
    public void ItCanBeHeldAndMakesUpForLostTime()
    {
        using var game = new TestGame();
        var health = new LegacyHealth { InitHealth = 100 };
        var healer = new RemoteHealthRegenerator
        {
            CycleDuration = new FloatRemoteValue("no_such_cycle", 2),
            RegeneratePercentPerCycle = new FloatRemoteValue("no_such_percent", .1f),
            RegenerateAmountPerCycle = new IntRemoteValue("no_such_amount", 5),
        };
        game.Add(new GameObject("Patient") { health, healer });
        game.Step();
        health.Add(-90);

        healer.TurnOff(true);
        game.RunFor(5);
        Assert.Equal(10, health.CurrentValue);
        // 5 s hold two whole cycles, each worth 10 % of 100 plus 5 points: 10 + 2 * 15 = 40.
        healer.SkipTime(5);
        Assert.Equal(40, health.CurrentValue);
        healer.TurnOff(false);
        game.RunFor(2.1f);
        Assert.Equal(55, health.CurrentValue);

        // As after a year, or with a wrong clock.
        healer.SkipTime(int.MaxValue);
        // Over a billion cycles of 15 points are more than an int can hold, so the sum must end at
        // full health and not wrap round to a loss.
        Assert.True(health.IsFull);
    }
}
