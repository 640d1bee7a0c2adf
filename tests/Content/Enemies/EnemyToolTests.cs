using Torvik.Collectables;
using Torvik.Combat;
using Torvik.Content.Economy;
using Torvik.Enemies;
using Torvik.Enemies.Deciding;
using Torvik.Enemies.Specials;
using Torvik.Enemies.Zones;
using Torvik.Enemies.Zones.Rewards;
using Torvik.Places;
using Velmora;

namespace Torvik.Content.Enemies.Tests;

/// <summary>What enemies can be given, and none at work has yet.</summary>
public sealed class EnemyToolTests
{
    private static readonly PoolData Eggs = new() { Reference = Egg };
    private static readonly PoolData Sparks = new() { Reference = static () => new("Spark") { new ParticleSystem() } };

    [Fact]
    public void ATreeKnowsWhomItsEnemyCanGetAtTurnsToHimAndWaitsForTheEndOfAMovement()
    {
        using var game = new TestGame();
        var (player, place) = StaffTests.Enter(game);
        player.Hittable.SetInvincibility(true);
        player.Control.Lock(this);
        List<string> done = [];
        var clipper = Clippers.Clipper();
        clipper.Add(
            new TaskTree
            {
                Repeats = true,
                Root = new SelectorTask
                {
                    new SequenceTask
                    {
                        Aborts = TaskAborts.Both,
                        Children =
                        {
                            new CanReachAnyPlayer(),
                            new RotateTargetTowardsNode { Duration = 1 },
                            new CallTask { OnRun = { () => done.Add("faces him") } },
                            new CallTask { OnRun = { () => clipper.GetInChildren<Animator>()!.Play("Gloat") } },
                            new WaitForAnimationEvent
                            {
                                EventToWaitFor = WaitForAnimationEvent.EventName.AnimationEnd,
                                Timeout = 30,
                            },
                            new CallTask { OnRun = { () => done.Add("has gloated") } },
                            new WaitTask { Seconds = 99 },
                        },
                    },
                    new CallTask { OnRun = { () => done.Add("gives up") } },
                },
            }
        );
        clipper.Transform.Position = place + new Vector3(0, 0, 6);
        var enemy = game.Add(clipper).Need<Enemy>();
        enemy.IsReworkedMob = true;
        enemy.SetStats(Clippers.OnFloor(1), "");

        game.WaitFor(() => done.Contains("faces him"), 10);
        done.Clear();
        var way = (player.Transform.Position - enemy.Transform.Position).Flat();
        Assert.InRange(Vectors.Angle(enemy.Transform.Forward, way), 0, 2);
        game.WaitFor(() => done.Contains("has gloated"), 10);
        Assert.NotEqual("Gloat", enemy.Animator.State);
        Assert.DoesNotContain("gives up", done);

        player.Movement.Enabled = false;
        player.Transform.Position += new Vector3(0, 5, 0);
        game.WaitFor(() => done.Contains("gives up"), 2);
        Assert.True(enemy.Detector.IsAnyDetected);
    }

    [Fact]
    public void ATreeKnowsWhenItsEnemyHasHadEnough()
    {
        using var game = new TestGame();
        var (player, place) = StaffTests.Enter(game);
        player.Hittable.SetInvincibility(true);
        player.Control.Lock(this);
        List<string> done = [];
        var clipper = Clippers.Clipper();
        var patience = new Patience();
        clipper.Add(patience);
        clipper.Add(
            new TaskTree
            {
                Repeats = true,
                Root = new SelectorTask
                {
                    new SequenceTask
                    {
                        new QuickHealthDrop { Part = .3f },
                        new CallTask { OnRun = { () => done.Add("cries"), () => patience.Lost = 0 } },
                    },
                    new SequenceTask
                    {
                        new MeleeRangeTimerNode { WaitingTime = 2 },
                        new CallTask { OnRun = { () => done.Add("shoves"), () => patience.Crowded = 0 } },
                    },
                },
            }
        );
        clipper.Transform.Position = place + new Vector3(0, 0, 2);
        var enemy = game.Add(clipper).Need<Enemy>();
        enemy.SetStats(Clippers.OnFloor(1), "");
        game.WaitFor(() => enemy.IsSpawned, 3);
        Assert.Empty(done);

        clipper.Hit(new() { Amount = (int)(enemy.Health.MaxValue * .4f) });
        game.RunFor(.1f);
        Assert.Equal(["cries"], done);
        game.WaitFor(() => done.Contains("shoves"), 4);
    }

    [Fact]
    public void WhatAnEnemyLosesCanBeTakenOnceItsWholeCampIsBeaten()
    {
        using var game = new TestGame();
        var (_, place) = StaffTests.Enter(game);
        var zone = new CombatZone { ManualSpawn = true };
        var camp = game.Add(
            new GameObject("Camp", at: place + new Vector3(0, 0, 200))
            {
                new SphereCollider { Radius = 2, IsTrigger = true },
                new CombatZoneSave { IsSaving = false },
                zone,
            }
        );
        var nib = Nibs.Nib();
        nib.Add(new BonusCaveEggDropper { CollectableAsset = Eggs });
        nib.Add(new DropOnDead());
        nib.Transform.Position = place + new Vector3(0, 0, 9);
        var enemy = game.Add(nib).Need<Enemy>();
        enemy.SetStats(Nibs.OnFloor(1), "");
        enemy.Arena = camp;
        game.RunFor(.5f);

        enemy.Health.Kill();
        game.RunFor(2);
        var egg = game.Game.Scenes.FindByName("Dropped egg")!.Need<CurrencyCollectable>();
        Assert.True(egg.IsCollected);
        zone.Complete();
        Assert.False(egg.IsCollected);
    }

    [Fact]
    public void AllEffectsOfAnEnemyStopAtOnceAndGoBackToTheirPoolsLater()
    {
        using var game = new TestGame();
        var effects = new EnemyBTParticleRegistry();
        game.Add(new GameObject("Boss") { effects });
        var (pooled, own) = (Pools.Get<ParticleSystem>(Sparks), new ParticleSystem());
        game.Add(new GameObject("Own") { own });
        effects.Register(pooled, Sparks);
        effects.Register(pooled, null);
        effects.Register(own, null);
        pooled.Play();
        own.Play();

        effects.StopAndReturnAll(returnDelay: 2);
        game.RunFor(1.9f);
        Assert.Equal((false, false, true), (pooled.IsPlaying, own.IsPlaying, pooled.GameObject.Active));
        game.RunFor(.2f);
        Assert.Equal((false, true), (pooled.GameObject.Active, own.GameObject.Active));

        own.Play();
        effects.StopAll();
        Assert.True(own.IsPlaying);
    }

    private static GameObject Egg()
    {
        var trigger = new SphereCollider { IsTrigger = true };
        var egg = new CurrencyCollectable
        {
            Trigger = trigger,
            CurrencyNode = Currencies.NestEggs,
            AutoEnable = false,
        };
        return new("Dropped egg", layer: WorldLayers.Collectables)
        {
            trigger,
            egg,
            new GameObject("Shine").As(out var shine),
            new CombatZoneCollectableBlocker { Collectable = egg, Available = shine },
        };
    }
}
