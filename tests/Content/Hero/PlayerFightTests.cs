/*
 * Checks when the player fights instead of digging, by the tool in his hand, his combat state and
 * the health of a target. Add sets up that target, which never strikes back: it has just a
 * collider and a health on the enemy layer. Rocks come from TestRock, and their place and the
 * moment they appear decide whether mining or fighting wins.
 */
using Torvik.Combat;
using Torvik.Hero;
using Torvik.Hero.Attacks;
using ToolType = Torvik.Items.PlayerInventoryHandSwitch.ToolType;

namespace Torvik.Content.Hero.Tests;

public sealed class PlayerFightTests
{
    private const int EnemyLayer = 15;

    [Fact]
    public void ThePlayerTakesTheWeaponTurnsToTheEnemyAndStrikes()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        game.RunFor(.5f);
        Assert.Equal(ToolType.Pickaxe, player.Inventory.HandSwitch.CurrentToolType);

        var enemy = Add(game, new(2.5f, 0, 0));
        var hits = new List<int>();
        enemy.HitEvent += result => hits.Add(result.DamageDealt);
        // Without critical hits every blow deals exactly 10, so the list below can be compared as
        // a whole.
        player.Attack.Combat.CriticalChance = 0;
        game.RunFor(2.4f);

        Assert.True(player.IsInCombat);
        Assert.Equal((ToolType.Weapon, PlayerAttack.Mode.CloseCombat), (Tool(), player.Attack.CurrentMode));
        // A dot product above .9 means that he faces within about 26 degrees of the enemy, who
        // stands along +X.
        Assert.True(Vector3.Dot(player.Transform.Forward, Vector3.UnitX) > .9f);
        Assert.Equal([10, 10, 10], hits);

        enemy.Kill();
        game.RunFor(.2f);
        Assert.False(player.IsAttacking);
        Assert.Equal(ToolType.Pickaxe, Tool());

        ToolType Tool() => player.Inventory.HandSwitch.CurrentToolType;
    }

    [Fact]
    public void ARockInReachComesBeforeTheFight()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        // The rock's 1000 health keeps it standing, so it holds his attention throughout the test.
        game.Add(TestRock.At(0, 1.8f, 1000));
        Add(game, new(-2.5f, 0, 0));
        game.RunFor(1);

        Assert.False(player.IsInCombat);
        Assert.Equal(ToolType.Pickaxe, player.Inventory.HandSwitch.CurrentToolType);

        // The hit names no source, yet being hurt is enough to put the fight before the rock.
        player.GameObject.Hit(new HitInfo { Amount = 1 });
        game.RunFor(.5f);
        Assert.True(player.IsInCombat);
        Assert.Equal(ToolType.Weapon, player.Inventory.HandSwitch.CurrentToolType);
    }

    [Fact]
    public void RocksNearByDoNotLeaveThePlayerDefenceless()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        var enemy = Add(game, new(2.5f, 0, 0));
        // The fight must be under way before the rock appears; a rock that is there first would
        // come before the enemy.
        game.RunFor(1);
        game.Add(TestRock.At(0, -3.5f, 1000));
        game.RunFor(.5f);
        // Read half a second after the rock appeared, so only blows struck with the rock near by
        // count below.
        var health = enemy.CurrentValue;

        game.RunFor(1);

        Assert.Equal(ToolType.Weapon, player.Inventory.HandSwitch.CurrentToolType);
        Assert.True(enemy.CurrentValue < health);
    }

    [Fact]
    public void APlayerWhoHasJustBoughtABetterToolCanStillStrike()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        game.RunFor(.5f);

        // Both tools are replaced without a step in between, before there is anyone to strike.
        player.WeaponUpgrade.BuyLevelForFree();
        player.PickaxeUpgrade.BuyLevelForFree();
        var enemy = Add(game, new(2.5f, 0, 0));
        game.RunFor(1.5f);

        Assert.True(enemy.CurrentValue < enemy.MaxValue);
    }

    [Fact]
    public void TheDeadAimAtNobody()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        game.RunFor(.5f);
        player.Inventory.ShowRangedIndicator(); // as after a stun, with the pickaxe in hand
        // The call alone must show nothing, since there is no enemy and the pickaxe is in hand.
        Assert.Equal((false, false), Marks());

        Add(game, new(2.5f, 0, 0));
        game.RunFor(1);
        Assert.Equal((true, true), Marks());

        player.Health.Kill();
        game.RunFor(1);
        Assert.Equal((false, false), Marks());

        // This makes 3.5 s since the death, so he is up again and the enemy, still beside him, is
        // marked once more.
        game.RunFor(2.5f);
        Assert.Equal((true, true), Marks());

        (bool Target, bool Reach) Marks() =>
            (
                game.Game.Scenes.FindByName("Target Mark") is { IsActive: true },
                player.Need<PlayerRangeIndicator>().Indicator.IsActive
            );
    }

    /// <summary>
    /// The 1000 health lets a target survive the blows of a test, so it falls only when a test
    /// kills it.
    /// </summary>
    internal static LegacyHealth Add(TestGame game, Vector3 at)
    {
        var health = new LegacyHealth { InitHealth = 1000, ShowBar = false };
        game.Add(
            new GameObject("Enemy", at: at, layer: EnemyLayer)
            {
                new SphereCollider { Centre = new(0, 1, 0) },
                health,
            }
        );
        return health;
    }
}
