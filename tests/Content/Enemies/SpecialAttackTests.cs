using Torvik.Combat;
using Torvik.Enemies;
using Torvik.Enemies.Arenas;
using Torvik.Enemies.Deciding;
using Torvik.Enemies.Spawning;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Enemies.Tests;

/// <summary>What specials offer and nobody at work makes use of yet.</summary>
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
        });
        game.WaitFor(() => Vectors.FlatDistance(rushing.Transform.Position, far) < 1, 20);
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
