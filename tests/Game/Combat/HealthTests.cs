using Torvik.Cameras;

namespace Torvik.Combat.Tests;

public sealed class HealthTests
{
    [Fact]
    public void PlainHealthIsHitThroughItsReceiverAndTellsEveryDeath()
    {
        using var game = new TestGame();
        var target = new GameObject("Dummy")
        {
            new Health().As(out var health),
            new HealthHitReceiver().As(out var armour),
        };
        game.Game.Scenes.Active.Add(target);
        var deaths = 0;
        health.Died += _ => deaths++;

        armour.HitReduction = 2;
        Assert.Equal(1, armour.OnHit(new() { Amount = 2 }).DamageDealt);
        Assert.Equal(99, health.CurrentValue);

        health.Add(-149);
        health.Add(-1);
        Assert.Equal((-51, 2), (health.CurrentValue, deaths));
        health.Add(200);
        health.Kill();
        Assert.Equal((0, 3), (health.CurrentValue, deaths));
    }

    [Fact]
    public void AGreatDeathHoldsTimeAndGivesItBack()
    {
        using var game = new TestGame();
        var fall = new HealthDeadEffectSetting { StopMotionDuration = .5f, SlowMotionDuration = 1 };
        var boss = new GameObject("Boss")
        {
            new Health().As(out var health),
            new HealthDeadEffects { Setting = fall },
        };
        game.Game.Scenes.Active.Add(boss);

        health.Kill();
        game.RunFor(.2f);
        Assert.Equal(0, Time.Scale);
        game.RunFor(.5f);
        Assert.Equal(fall.SlowMotionTimeScale, Time.Scale);
        game.RunFor(1);
        Assert.Equal(1, Time.Scale);

        health.Kill();
        game.RunFor(.2f);
        boss.Destroy();
        game.RunFor(.1f);
        Assert.Equal(1, Time.Scale);
    }
}
