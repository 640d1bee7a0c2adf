namespace Torvik.Combat.Tests;

public sealed class HitTriggerTests
{
    private const int TargetLayer = 5;

    [Fact]
    public void ATargetIsHitOnceForEachBlowAndOnlyWhileItLasts()
    {
        using var game = new TestGame();
        var box = AddBox(game);
        var target = AddTarget(game, team: 1);

        game.RunFor(.2f);
        Assert.Equal(100, target.CurrentValue);

        box.Activate(new HitInfo { Amount = 10 }, .25f);
        game.RunFor(.2f);
        target.Transform.Position = new(0, 50, 0);
        game.RunFor(.04f);
        target.Transform.Position = default;
        game.RunFor(1);
        Assert.Equal(90, target.CurrentValue);
        Assert.False(box.Enabled);

        box.Activate(new HitInfo { Amount = 10 }, .25f);
        game.RunFor(1);
        Assert.Equal(80, target.CurrentValue);
    }

    [Fact]
    public void FiltersAndLayersSayWhoIsHit()
    {
        using var game = new TestGame();
        var box = AddBox(game, new GameObjectIgnoreTeamFilter { IgnoreTeams = [0] });
        box.SetHitMask(Layers.Mask(TargetLayer));
        var friend = AddTarget(game, team: 0);
        var enemy = AddTarget(game, team: 1);
        var stranger = AddTarget(game, team: 1, layer: 9);

        box.ActivateWithNoTimeLimit(new HitInfo { Amount = 10 });
        game.RunFor(1);

        Assert.Equal((100, 90, 100), (friend.CurrentValue, enemy.CurrentValue, stranger.CurrentValue));
    }

    [Fact]
    public void WeakHitsAreMarkedForTheTarget()
    {
        using var game = new TestGame();
        var box = AddBox(game);
        AddTarget(game, team: 1);
        List<(bool IsLow, bool IsCritical)> sent = [];
        box.Hit += info => sent.Add((info.IsLowDamageHit, info.IsCritical));

        box.Activate(new HitInfo { Amount = 4 }, .1f);
        game.RunFor(.5f);
        box.IsCriticalHit = true;
        box.Activate(new HitInfo { Amount = 5 }, .1f);
        game.RunFor(.5f);

        Assert.Equal([(true, false), (false, true)], sent);
    }

    [Fact]
    public void ASecondBlowInTheTimeOfTheFirstHitsToo()
    {
        using var game = new TestGame();
        var box = AddBox(game);
        var target = AddTarget(game, team: 1);

        box.Activate(new HitInfo { Amount = 10 }, 1);
        game.RunFor(.2f);
        box.Activate(new HitInfo { Amount = 10 }, 1);
        game.RunFor(.2f);

        Assert.Equal(80, target.CurrentValue);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(.1f)]
    public void WhatIsSwitchedOffInABlowIsHarmlessInItsNextLife(float seconds)
    {
        using var game = new TestGame();
        var box = AddBox(game);
        box.Activate(new HitInfo { Amount = 10 }, 1);
        game.RunFor(seconds);
        box.GameObject.Active = false;
        var target = AddTarget(game, team: 1);

        box.GameObject.Active = true;
        game.RunFor(.5f);

        Assert.Equal(100, target.CurrentValue);
    }

    private static HitTrigger AddBox(TestGame game, Component? filter = null)
    {
        var box = new HitTrigger();
        var gameObject = new GameObject("Blow")
        {
            new SphereCollider { Radius = 2 },
            new Rigidbody { Kinematic = true },
            box,
        };
        if (filter is not null)
            gameObject.Add(filter);
        game.Add(gameObject);
        return box;
    }

    private static LegacyHealth AddTarget(TestGame game, int team, int layer = TargetLayer)
    {
        var health = new LegacyHealth();
        game.Add(
            new GameObject("Target", layer: layer)
            {
                new SphereCollider(),
                new TeamMember { Team = team },
                health,
            }
        );
        return health;
    }
}
