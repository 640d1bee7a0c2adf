/*
 * Hangs decision trees and a particle registry on enemies and checks what they do in a running
 * game. The tree tests add a repeating TaskTree to a clipper, whose CallTasks write words into a
 * list; the tests wait for those words and so learn which branch ran and in what order. A
 * SelectorTask tries its branches from the top, so a lower branch shows that those above it
 * failed. The registry test needs no enemy: it plays one pooled and one free effect and looks at
 * both before and after the delay.
 */
using Torvik.Combat;
using Torvik.Enemies;
using Torvik.Enemies.Deciding;
using Torvik.Enemies.Specials;
using Velmora;

namespace Torvik.Content.Enemies.Tests;

/// <summary>The parts of enemies' trees that no enemy of the game uses yet.</summary>
public sealed class EnemyTreeTests
{
    /// <summary>
    /// Builds a bare object with a particle system, enough to tell a returned effect from one that
    /// has merely stopped.
    /// </summary>
    private static readonly PoolData Sparks = new() { Reference = static () => new("Spark") { new ParticleSystem() } };

    /// <summary>
    /// The first branch runs from turning to sending the light, and then waits. The second branch
    /// is reached only when the player can't be got at.
    /// </summary>
    [Fact]
    public void ATreeKnowsWhomItsEnemyCanGetAtTurnsToHimAndWaitsForTheEndOfAMovement()
    {
        using var game = new TestGame();
        var (player, place) = StaffTests.Enter(game);
        player.Hittable.SetInvincibility(true);
        player.Control.Lock(this);
        List<string> done = [];
        var light = game.Add(new GameObject("Light", at: place + new Vector3(0, 0, 9)));
        var clipper = Clippers.Clipper();
        clipper.Add(
            new TaskTree
            {
                Repeats = true,
                Root = new SelectorTask
                {
                    new SequenceTask
                    {
                        // The sequence ends in a wait of 99 seconds. Only because its condition is
                        // checked again during that wait can the tree give up within 2 seconds
                        // below.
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
                            new FollowObjectNode { TargetsToMove = [light.Transform], SkillDuration = 2 },
                            new CallTask { OnRun = { () => done.Add("has sent a light") } },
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
        // Before it got at the player the tree may have given up several times. Those entries are
        // dropped, so that the check for "gives up" below covers only the time since.
        done.Clear();
        var way = (player.Transform.Position - enemy.Transform.Position).Flat();
        Assert.InRange(Vectors.Angle(enemy.Transform.Forward, way), 0, 2);
        game.WaitFor(() => done.Contains("has gloated"), 10);
        // The word was written after the wait for the movement's end, so the animator must have
        // left Gloat by now.
        Assert.NotEqual("Gloat", enemy.Animator.State);
        game.WaitFor(() => done.Contains("has sent a light"), 3);
        // The light set out 9 away and has come within about 3 after the 2 seconds of its skill,
        // so it follows the player without reaching him.
        Assert.Equal(3, Vector3.Distance(light.Transform.Position, player.Transform.Position), .4f);
        Assert.DoesNotContain("gives up", done);

        // With his movement switched off nothing pulls the player back to the floor, and he stays
        // 5 up where the enemy can't walk.
        player.Movement.Enabled = false;
        player.Transform.Position += new Vector3(0, 5, 0);
        game.WaitFor(() => done.Contains("gives up"), 2);
        // The enemy still notices him, so it gave up because he is out of reach and not because it
        // lost sight of him.
        Assert.True(enemy.Detector.IsAnyDetected);
    }

    /// <summary>
    /// Patience keeps count of lost health and of time in a crowd, and the two conditions read it.
    /// The tree itself sets the counts back.
    /// </summary>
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
                        // The tree repeats, so without setting Lost back to 0 the condition would
                        // hold again in the next round and the enemy would cry more than once.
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
        // Neither branch may run before the enemy has been hurt or crowded for 2 seconds.
        Assert.Empty(done);

        // A hit of .4 of the full health is above the .3 that the condition asks for.
        clipper.Hit(new() { Amount = (int)(enemy.Health.MaxValue * .4f) });
        game.RunFor(.1f);
        Assert.Equal(["cries"], done);
        game.WaitFor(() => done.Contains("shoves"), 4);
    }

    /// <summary>
    /// One effect is registered with its pool and once more without, the other only without. Only a
    /// known pool lets an effect be put away.
    /// </summary>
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
        // Just before the 2 seconds are over both effects have stopped, but the pooled one is
        // still active, so that particles in the air can fade.
        Assert.Equal((false, false, true), (pooled.IsPlaying, own.IsPlaying, pooled.GameObject.Active));
        game.RunFor(.2f);
        // After 2.1 seconds the pooled effect is back in its pool. The effect without a pool is
        // left active, as it belongs to the boss's surroundings.
        Assert.Equal((false, true), (pooled.GameObject.Active, own.GameObject.Active));

        own.Play();
        effects.StopAll();
        // StopAndReturnAll has also emptied the registry, so a later StopAll no longer reaches an
        // effect that somebody has started anew.
        Assert.True(own.IsPlaying);
    }
}
