/*
 * Plays short fights against target dummies and checks damage, armour, effects, pushes, garbage
 * and the hits of abilities. Wardrobe places and dresses the player, who then fights by himself
 * while the game runs, and TargetDummy gives him something to hit. Other tests skip the weapon and
 * use an effect or hit boxes directly. Expected values come from the player's own statistics or
 * from the numbers given to the hit, so the distances and health of the dummies matter.
 */
using Torvik.Combat;
using Torvik.Content.Hero.Tests;
using Torvik.Content.Items.Tests;
using Torvik.Enemies;
using Torvik.Hero;
using Torvik.Statistics;

namespace Torvik.Content.Combat.Tests;

public sealed class FightTests
{
    [Theory]
    [InlineData("tin_shovel")]
    [InlineData("frying_pan")]
    [InlineData("pea_cannon")]
    [InlineData("doorbreaker")]
    [InlineData("boomstapler")]
    [InlineData("last_word")]
    public void EveryWeaponHurtsByItsNumbersAndTheTargetsArmour(string weapon)
    {
        using var game = new TestGame();
        var player = Wardrobe.Place(game);
        player.Wear(game, weapon);
        var dummy = TargetDummy.Place(game, new(2.8f, 0, 0), armour: 3);
        List<HitResult> hits = [];
        dummy.Health.HitEvent += hits.Add;

        game.RunFor(3);

        // Cut to a whole number before armour and critical factor are applied.
        var damage = (int)player.StatHandler.Statistics.GetModifiedStatValue(StatsNames.Damage);
        // Assert.All passes on an empty list, so the count has to be checked first.
        Assert.True(hits.Count >= 2, $"{hits.Count} hits");
        Assert.All(
            hits,
            hit =>
            {
                // Armour comes off before the factor, and the result is cut afterwards. With
                // damage 10 and armour 3, a critical hit is 15 without reduction and (int)(7 *
                // 1.5) = 10 dealt.
                var factor = hit.WasCritical ? 1.5f : 1;
                Assert.Equal(
                    ((int)(damage * factor), (int)((damage - 3) * factor)),
                    (hit.DamageWithoutReduction, hit.DamageDealt)
                );
            }
        );
        // The dummy starts with 1000, and nothing but the reported hits may have lowered it.
        Assert.Equal(1000 - hits.Sum(hit => hit.DamageDealt), dummy.Health.CurrentValue);
    }

    [Fact]
    public void WhatThePlayerInflictsGrowsWithItsDamageAndWeakensTheTarget()
    {
        using var game = new TestGame();
        var player = Wardrobe.Place(game);
        player.Wear(game, "tin_shovel");
        // 50 metres away, out of the shovel's reach, so only the effect can hurt it.
        var dummy = TargetDummy.Place(game, new(50, 0, 0));
        var damage = player.StatHandler.Statistics.GetModifiedStatValue(StatsNames.Damage);
        var weakness = Assets.Create<BuffInfo>(
            "weakness",
            buff => (buff.StatId, buff.Value, buff.Type) = (StatsNames.Damage, -.5f, BuffInfo.ValueType.Percentage)
        );
        var ink = Assets.Create<EffectInfo>(
            "ink",
            effect =>
                effect.EffectParams = new()
                {
                    EffectTime = 2,
                    MultiplierDmgOnStart = .5f,
                    Buffs = [weakness],
                }
        );

        dummy.Health.AddEffect(ink);
        // Half the player's damage, rounded up: 15 would take 8 and leave 992. The dummy's own
        // damage falls from 10 to 5 by the weakness of 50 percent.
        Assert.Equal((1000 - (int)MathF.Ceiling(damage / 2), 5), (dummy.Health.CurrentValue, dummy.Damage));
        // Just longer than the effect's two seconds, so the weakness has to be gone.
        game.RunFor(2.1f);
        Assert.Equal(10, dummy.Damage);
    }

    [Fact]
    public void AnEnemysBlowMeetsThePlayersArmourAndLeavesItsOwnSideAlone()
    {
        using var game = new TestGame();
        var player = Wardrobe.Place(game);
        player.Wear(game, "boiler_plate");
        var friend = TargetDummy.Place(game, new(.5f, 0, 1));
        var claw = new HitTrigger();
        game.Add(
            new GameObject("Claw", at: new(0, 1, 1), layer: 8)
            {
                new SphereCollider { Radius = 2 },
                claw,
            }
        );
        // The friend stands inside the sphere too, but only the player's body layer is in the
        // mask.
        claw.SetHitMask(Layers.Mask(PlayerFacade.BodyLayer));
        var (health, friendsHealth) = (player.Health.CurrentValue, friend.Health.CurrentValue);

        player.Control.Lock(this);
        claw.Activate(new HitInfo { Amount = 10 }, duration: .1f);
        game.RunFor(.5f);

        // The armour takes 2 of the 10 points, and the friend loses nothing.
        Assert.Equal((health - 8, friendsHealth), (player.Health.CurrentValue, friend.Health.CurrentValue));
    }

    [Theory]
    [InlineData("tin_shovel")]
    [InlineData("pea_cannon")]
    [InlineData("boomstapler")]
    public void EveryWeaponKeepsMoreThanOneEnemyOff(string weapon)
    {
        using var game = new TestGame();
        Wardrobe.Place(game).Wear(game, weapon);
        // The dummies are 1.8 and about 3 metres away, so a weapon that reaches or strikes only
        // the nearer one fails.
        var (near, far) = (TargetDummy.Place(game, new(1.8f, 0, 0)), TargetDummy.Place(game, new(3, 0, .5f)));

        game.RunFor(1.5f);

        Assert.True(near.Health.Percent < 1 && far.Health.Percent < 1);
    }

    /// <summary>
    /// The last two numbers bound how far the dummy is moved along X from its start at 2. For the
    /// shovel it has to end between 2.2 and 3; after a block it may not move at all.
    /// </summary>
    [Theory]
    [InlineData("tin_shovel", false, .2f, 1)]
    [InlineData("pea_cannon", false, .4f, 2)]
    [InlineData("tin_shovel", true, 0, 0)]
    public void AHitThatIsNotWardedOffPushesTheEnemyAway(string weapon, bool isBlocked, float least, float most)
    {
        using var game = new TestGame();
        var player = Wardrobe.Place(game);
        player.Wear(game, weapon);
        var dummy = TargetDummy.Place(game, new(2, 0, 0));
        dummy.GameObject.Add<EnemyPushManager>();
        // A chance of 1 or 0 leaves nothing to luck.
        dummy.Health.SetBlockChance(isBlocked ? 1 : 0);
        var hits = 0;
        dummy.Health.HitEvent += _ => hits++;

        game.RunUntil(() => hits > 0, limit: 3);
        player.Control.Lock(this);
        game.RunFor(.4f);

        Assert.InRange(dummy.Transform.Position.X - 2, least, most);
    }

    [Theory]
    [InlineData("tin_shovel")]
    [InlineData("pea_cannon")]
    [InlineData("boomstapler")]
    public void AFightLeavesHardlyAnyGarbage(string weapon)
    {
        using var game = new TestGame();
        Wardrobe.Place(game).Wear(game, weapon);
        // Enough health to outlast the whole test, so the fight does not end while garbage is
        // measured.
        var dummy = TargetDummy.Place(game, new(2.8f, 0, 0), health: 100_000);
        game.Add(GameHud.WorldElements());
        // What is allocated once at the start of a fight falls into these seconds and not into the
        // measurement.
        game.RunFor(3);

        var health = dummy.Health.CurrentValue;
        Assert.InRange(Garbage.Of(() => game.RunFor(2)), 0, 5_000);
        // Proves that blows landed during the measurement; an idle game would make little garbage
        // too.
        Assert.True(dummy.Health.CurrentValue < health);
    }

    /// <summary>A thrown box is armed before it has begun to live.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnAbilityHitsRocksAndEnemiesEachWithWhatIsMeantForThem(bool isThrown)
    {
        using var game = new TestGame();
        var dummy = TargetDummy.Place(game, new(1, 0, 0));
        var rock = TestRock.At(-1, 0).Out(out TestRock struck);
        game.Add(rock);
        // One box is for enemies and one for rocks. Both get the same pair of hits and have to
        // pick their own.
        IHitBox[] boxes = [new HitTrigger(), new MineableHitTrigger()];
        // Armed here, the boxes are not yet in the game, so Activate has to work before they have
        // started and the hit must not be lost.
        if (isThrown)
            Arm();
        foreach (var box in boxes)
            game.Add(
                new GameObject("Box", layer: 8)
                {
                    new SphereCollider { Radius = 3 },
                    new Rigidbody { Kinematic = true },
                    (Component)box,
                }
            );

        if (!isThrown)
            Arm();
        game.RunFor(.3f);
        // The rock leaves the boxes and comes back .4 seconds into an activation of .5, while they
        // are still armed. It must not be struck a second time for entering again.
        rock.Transform.Position += new Vector3(50, 0, 0);
        game.RunFor(.1f);
        rock.Transform.Position -= new Vector3(50, 0, 0);
        game.RunFor(1);

        // 1000 less the 7 meant for enemies; the 20 would have left 980.
        Assert.Equal(993, dummy.Health.CurrentValue);
        // The list holds each hit on the rock, so this checks both the amount and that there was
        // just one.
        Assert.Equal([20], struck.Hits);

        void Arm()
        {
            foreach (var box in boxes)
                box.Activate(new HitInfo { Amount = 7 }, new HitInfo { Amount = 20 }, time: .5f);
        }
    }
}
