using Torvik.Combat;
using Torvik.Enemies;
using Torvik.Enemies.Arenas;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Deciding;
using Torvik.Enemies.Highlighting;
using Torvik.Enemies.Spawning;
using Torvik.Enemies.Specials;
using Torvik.Enemies.States;

namespace Torvik.Content.Enemies.Tests;

/// <summary>What enemies offer and nobody at work makes use of yet.</summary>
public sealed class SpecialAttackTests
{
    [Fact]
    public void ARushMayComeFromTheFarEndOfTheArenaAndAnybodyOfAListMayBeCalled()
    {
        using var game = new TestGame();
        var (player, place) = StaffTests.Enter(game);
        player.Health.HealFully();
        player.Hittable.SetInvincibility(true);
        var (near, far) = (place + new Vector3(2, 0, 0), place + new Vector3(-5, 0, 0));
        var arena = game.Add(
            new GameObject("Arena")
            {
                new GameObject("Places") { new EnemyTeleportLocations() }[
                    new GameObject("Near", at: near),
                    new GameObject("Far", at: far)
                ],
            }
        );

        var rushing = Call(clipper => new RushAttack
        {
            Movement = "Move",
            Body = clipper.GetInChildren<HitTrigger>()!,
            TeleportEffect = StaffArrival.Pool,
            StopsAtHit = true,
        });
        game.WaitFor(() => Vectors.FlatDistance(rushing.Transform.Position, far) < 1, 20);
        var hits = 0;
        player.Hittable.HitInfoEvent += _ => hits++;
        game.WaitFor(() => hits > 0, 10);
        game.RunFor(.3f);
        Assert.InRange(rushing.Distance, 0, 4);
        rushing.GameObject.Destroy();
        game.RunFor(1);

        Call(clipper =>
        {
            clipper.Add(new EnemyTemplateHolder { Templates = [Nibs.OnFloor(1)] }.As(out var staff));
            return new SummonAttack
            {
                Movement = "Gloat",
                Lands = 1,
                Minion = staff.Choose,
            };
        });
        game.WaitFor(
            () => game.Game.Scenes.FindAll<Enemy>().Exists(static called => called.Template.Pool == Nibs.Pool),
            60
        );

        Enemy Call(Func<GameObject, SpecialAttack> make)
        {
            var clipper = Clippers.Clipper();
            clipper.Add(new Special { StartDelay = .5f, Attack = make(clipper) });
            clipper.Transform.Position = near;
            var enemy = game.Add(clipper).Need<Enemy>();
            enemy.Arena = arena;
            enemy.SetStats(Clippers.OnFloor(1), "");
            return enemy;
        }
    }

    [Fact]
    public void ATreeKnowsThePhaseOfTheFightAndWhatWasDoneInThisLife()
    {
        using var game = new TestGame();
        var (player, place) = StaffTests.Enter(game);
        player.Hittable.SetInvincibility(true);
        var (rages, calls) = (0, 0);
        var nib = Nibs.Nib();
        nib.Add(
            new TaskTree
            {
                Root = new RepeatTask
                {
                    new SelectorTask
                    {
                        new SequenceTask
                        {
                            new HealthWithin { UpTo = .5f },
                            new LimitTask { new CallTask { OnRun = { () => rages++ } } },
                        },
                        new SequenceTask
                        {
                            new TargetNear { Radius = 2 },
                            new CallTask { OnRun = { () => calls++ } },
                        },
                    },
                },
            }
        );
        nib.Transform.Position = place + new Vector3(0, 0, 8);
        var enemy = game.Add(nib).Need<Enemy>();

        for (var life = 1; life <= 2; life++)
        {
            enemy.SetStats(Nibs.OnFloor(1), "");
            game.Step();
            Assert.Equal(life - 1, rages);
            enemy.Health.SetPercent(.4f);
            game.RunFor(.5f);
            Assert.Equal(life, rages);
        }
        Assert.Equal(0, calls);
        game.WaitFor(() => calls > 0, 20);
        Assert.InRange(enemy.Distance, 0, 2);
    }

    [Fact]
    public void SomebodyCanComeUnseenDoWhatItsClipSaysAndVanish()
    {
        using var game = new TestGame();
        var (player, place) = StaffTests.Enter(game);
        player.Hittable.SetInvincibility(true);
        var (casts, fights, bursts) = (0, 0, 0);
        var nib = Nibs.Nib();
        nib.Need<EnemySpawnState>().IsHidden = true;
        nib.Need<EnemyDeadState>().LieSeconds = 60;
        nib.Add(new EnemyChangeStateListener { Awaited = Enemy.State.Attack, OnEntered = { () => fights++ } });
        nib.Add(new EnemyDeathStateSpecialEffects { OnVanished = { () => bursts++ } });
        nib.Add(
            new Special
            {
                Id = "hiccup",
                Moment = AttackMoment.OnCast,
                Attack = new CallTask { OnRun = { () => casts++ } },
            }
        );
        nib.Transform.Position = place + new Vector3(0, 0, 3);
        var enemy = game.Add(nib).Need<Enemy>();
        enemy.SetStats(Nibs.OnFloor(1), "");
        game.RunFor(1);
        Assert.Equal((false, true), (nib.Active, enemy.IsSpawned));

        nib.Active = true;
        game.WaitFor(() => fights == 1, 5);
        enemy.Listener.Cast("yawn");
        game.RunFor(.5f);
        Assert.Equal(0, casts);
        enemy.Listener.Cast("hiccup");
        game.RunFor(.5f);
        Assert.Equal(1, casts);

        var isGone = false;
        enemy.ReadyToBackToPool += _ => isGone = true;
        enemy.Health.Kill();
        Assert.Equal((1, false), (bursts, nib.GetInChildren<SkinnedRenderer>()!.Enabled));
        game.RunFor(1.9f);
        Assert.False(isGone);
        game.RunFor(.2f);
        Assert.True(isGone);
        enemy.SetStats(Nibs.OnFloor(1), "");
        Assert.True(nib.GetInChildren<SkinnedRenderer>()!.Enabled);
    }

    [Fact]
    public void ABodyBlinksFasterAndFasterAndGoesDark()
    {
        using var game = new TestGame();
        var body = new MeshRenderer();
        var lights = new EmissionHighlighter { Targets = [body] };
        game.Add(new GameObject("Bomb") { body, lights });
        lights.Blink(Color.White, seconds: .5f, times: 5, isHurrying: true);

        // .5, .375, .28, .25 and .25 seconds.
        game.RunFor(.25f);
        Assert.Equal(lights.MaxBrightness, body.Surface!.EmissionStrength, .1f);
        game.RunFor(1.3f);
        Assert.NotNull(body.Surface);
        game.RunFor(.2f);
        Assert.Null(body.Surface);
    }

    [Fact]
    public void WhereSomebodyComesAPortalIsOpenUntilAllAreThere()
    {
        using var game = new TestGame();
        StaffTests.Enter(game);
        List<string> seen = [];
        var (own, other) = (Portal("own"), Portal("other"));
        var spawner = new EnemySpawner { SpawnSettings = [new SpawnSet(Nibs.OnFloor(1), 4)], SpawnInterval = 1 };
        game.Add(new GameObject("Camp") { spawner, own.GameObject });
        game.Add(other.GameObject);

        spawner.StartSpawn();
        game.RunFor(.5f);
        Assert.Equal(["own opens", "own brings"], seen);
        seen.Clear();
        spawner.OverrideSpawnPoints([other]);
        game.RunFor(3);
        Assert.Equal(
            ["own closes", "other opens", "other brings", "other brings", "other brings", "other closes"],
            seen
        );

        spawner.SpawnedEnemies[0].Health.Kill();
        Assert.Equal(.25f, spawner.CompletePercent);

        SpawnPoint Portal(string name) =>
            new GameObject(name)
            {
                new SpawnPoint
                {
                    OnSpawnStarted = { () => seen.Add($"{name} opens") },
                    OnEnemySpawned = { () => seen.Add($"{name} brings") },
                    OnSpawnEnded = { () => seen.Add($"{name} closes") },
                },
            }.Need<SpawnPoint>();
    }

    [Fact]
    public void WhoeverWasSlowWhenItBeganToSpinIsNotFlungAboutAfterwards()
    {
        using var game = new TestGame();
        var (player, place) = StaffTests.Enter(game);
        player.Hittable.SetInvincibility(true);
        var clipper = Clippers.Clipper();
        clipper.Add(
            new Special
            {
                StartDelay = .5f,
                Attack = new SpinAttack
                {
                    Movement = "Move",
                    Daze = "Gloat",
                    Speed = 9,
                },
            }
        );
        clipper.Transform.Position = place + new Vector3(2, 0, 0);
        var enemy = game.Add(clipper).Need<Enemy>();
        enemy.SetStats(Clippers.OnFloor(1), "");
        enemy.Agent.Speed /= 4;
        game.WaitFor(() => enemy.Agent.Haste != 1, 20);

        enemy.Agent.Speed = enemy.UsualSpeed;
        Assert.Equal(9, enemy.Agent.Speed * enemy.Agent.Haste, .01f);
    }
}
