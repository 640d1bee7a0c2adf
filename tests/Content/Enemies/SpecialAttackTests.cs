using Torvik.Combat;
using Torvik.Enemies;
using Torvik.Enemies.Arenas;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Enemies.Tests;

/// <summary>What specials offer and nobody at work makes use of yet.</summary>
public sealed class SpecialAttackTests
{
    private const float Push = 7.7f;

    [Fact]
    public void ARushMayComeFromTheFarEndOfTheArenaAndAStreamMayEndWithABlow()
    {
        using var game = new TestGame();
        var (player, place) = StaffTests.Enter(game);
        player.Health.HealFully();
        player.Hittable.SetInvincibility(true);
        var hits = 0;
        player.Hittable.HitInfoEvent += hit => hits += hit.KnockBack == Push ? 1 : 0;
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

        var stream = new GameObject("Stream", active: false);
        Call(clipper =>
        {
            clipper.Add(stream);
            return new StreamAttack
            {
                Breath = "Gloat",
                Ready = 1,
                Shape = AttackShape.Fan(.1f, 10),
                Stream = stream,
                Seconds = .2f,
                Rest = .1f,
                KnockBack = Push,
                QuickAttack = "Blow 0",
                QuickShape = AttackShape.Circle(12),
            };
        });
        game.WaitFor(() => hits > 0, 60);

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
