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

        for (var i = 0; i < 5; i++)
        {
            health.Add(-10);
            game.RunFor(1.5f);
        }
        Assert.Equal(50, health.CurrentValue);

        game.RunFor(.6f);
        Assert.Equal(80, health.CurrentValue);

        game.RunFor(4);
        Assert.Equal(100, health.CurrentValue);

        health.Kill();
        game.RunFor(5);
        Assert.True(health.IsDead);
    }
}
