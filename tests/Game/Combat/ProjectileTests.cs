/*
 * Flies pooled shots through a small scene and checks whom they hurt, at which moment, and how
 * long they stay. Shot builds the projectile for the pool behind Shots, and AddTarget places an
 * enemy whose health falls from 100 to 70 by one hit of 30. A test takes a shot from the pool,
 * changes its settings if it needs to, calls Setup with start and end, and then lets game time
 * run. Rock and targets lie on separate layers, because the first stops a shot and the second are
 * hurt by it.
 */
using Velmora;

namespace Torvik.Combat.Tests;

public sealed class ProjectileTests
{
    private const int EnemyLayer = 15;
    private const int RockLayer = 6;

    /// <summary>
    /// Reference gets the method Shot itself and not its result, because Shot reads this property
    /// for its Pool and a call here would lead back to it.
    /// </summary>
    private static PoolData Shots => Assets.Asset<PoolData>(pool => pool.Reference = Shot);

    [Theory]
    [InlineData(false, 70)]
    [InlineData(true, 100)]
    public void AShotHitsATargetButNotThroughARock(bool isRockBetween, int healthLeft)
    {
        using var game = new TestGame();
        var target = AddTarget(game, new(0, 0, 8));
        // A box of size 3 around z = 4 reaches from 2.5 to 5.5 and so blocks the line from 0 to
        // the target at 8.
        if (isRockBetween)
            game.Add(new GameObject("Rock", at: new(0, 0, 4), layer: RockLayer) { new BoxCollider { Size = new(3) } });
        var shot = Pools.Get<IProjectile>(Shots);
        var disposals = 0;
        shot.Disposed += _ => disposals++;

        shot.Setup(default, target.Transform.Position, new HitInfo { Amount = 30 }, []);
        game.RunFor(2);

        Assert.Equal((healthLeft, 1), (target.CurrentValue, disposals));
    }

    [Theory]
    [InlineData(1.5f)]
    [InlineData(3.5f)]
    [InlineData(8)]
    public void ALongFrameCarriesNoShotPastATarget(float distance)
    {
        using var game = new TestGame();
        var target = AddTarget(game, new(0, 0, distance));

        // The aim lies one unit behind the target, so the shot has to find it on the way, in
        // frames of an eighth of a second.
        Pools.Get<IProjectile>(Shots).Setup(default, new(0, 0, distance + 1), new HitInfo { Amount = 30 }, []);
        game.RunFor(2, step: 1 / 8f);

        Assert.Equal(70, target.CurrentValue);
    }

    [Fact]
    public void InLongFramesTooAShotGoesThroughOneTargetToTheNext()
    {
        using var game = new TestGame();
        var (first, second) = (AddTarget(game, new(0, 0, 2)), AddTarget(game, new(0, 0, 4)));
        var shot = Pools.Get<SimpleProjectile>(Shots);
        // The shot has to live on after its first hit to reach the second target. Both must lose
        // 30 just once, however many frames the shot spends inside them.
        shot.LifetimeAfterHit = .3f;

        shot.Setup(default, new(0, 0, 8), new HitInfo { Amount = 30 }, []);
        game.RunFor(2, step: 1 / 8f);

        Assert.Equal((70, 70), (first.CurrentValue, second.CurrentValue));
    }

    [Fact]
    public void NobodyIsHitBeforeTheShotIsSeenToTouchHim()
    {
        // The radius of the shot plus that of the target, which is the farthest apart their
        // centres can be while the spheres touch.
        const float Reach = .4f + .5f;

        using var game = new TestGame();
        var target = AddTarget(game, new(0, 0, 6));
        var shot = Pools.Get<SimpleProjectile>(Shots);
        shot.LifetimeAfterHit = .3f;

        shot.Setup(default, target.Transform.Position, new HitInfo { Amount = 30 }, []);
        // The frames are short and stop as soon as health drops, so the positions compared below
        // are those at the hit.
        while (target.CurrentValue == 100)
            game.Step(1 / 144f);

        Assert.InRange(Vector3.Distance(shot.Transform.Position, target.Transform.Position), 0, Reach);
    }

    [Fact]
    public void WhatFallsStraightDownStaysUpright()
    {
        using var game = new TestGame();
        var shot = Pools.Get<SimpleProjectile>(Shots);
        shot.ShortestFlight = 1;

        // Start and end differ only in height, so the flight has no horizontal direction from
        // which a heading could be taken.
        shot.Setup(new(120.3f, 16, 526.7f), new(120.3f, 0, 526.7f), new HitInfo(), []);
        game.RunFor(.5f);

        // A turn about the vertical axis keeps this value at 1, while a tilt makes it smaller.
        Assert.Equal(1, Vector3.Transform(Vector3.UnitY, shot.Transform.Rotation).Y, 1e-3f);
    }

    [Theory]
    [InlineData(false, 4)]
    [InlineData(true, 2.5f)]
    public void ASpearSticksForAWhileWhereItEndsAndHurtsNobodyAnyMore(bool isRockBetween, float z)
    {
        using var game = new TestGame();
        if (isRockBetween)
            game.Add(new GameObject("Rock", at: new(0, 0, 4), layer: RockLayer) { new BoxCollider { Size = new(3) } });
        var spear = Pools.Get<SimpleProjectile>(Shots);
        (spear.StickSeconds, spear.Overshoot) = (1, 0);
        // The second flight starts after 0.6 s, while the spear still sticks from the first, and
        // has to end in the same place.
        for (var flight = 0; flight < 2; flight++)
        {
            spear.Setup(default, new(0, 0, 4), new HitInfo { Amount = 30 }, []);
            game.RunFor(.6f);
            // With the rock in the way the spear ends at its near face, 4 - 1.5 = 2.5, and
            // otherwise at its aim, as Overshoot is 0.
            Assert.InRange(spear.Transform.Position.Z, z - .1f, z + .1f);
        }

        var late = AddTarget(game, spear.Transform.Position);
        game.RunFor(.3f);
        Assert.Equal((true, 100), (spear.GameObject.Active, late.CurrentValue));
        // The check above comes 0.9 s after the last Setup and the one below 1.3 s after it, so
        // the flight and one second of sticking must end between them.
        game.RunFor(.4f);
        Assert.False(spear.GameObject.Active);
    }

    private static GameObject Shot() =>
        new("Shot")
        {
            new SphereCollider { Radius = .4f, IsTrigger = true },
            new Rigidbody { Kinematic = true },
            new HitTrigger { HitMask = Layers.Mask(EnemyLayer) },
            new SimpleProjectile
            {
                Pool = Shots,
                Overshoot = .5f,
                ObstacleMask = Layers.Mask(RockLayer),
            },
        };

    private static LegacyHealth AddTarget(TestGame game, Vector3 at)
    {
        var health = new LegacyHealth();
        game.Add(new GameObject("Target", at: at, layer: EnemyLayer) { new SphereCollider(), health });
        return health;
    }
}
