/*
 * Checks the player's pickaxe: when it swings by itself, how far a blow reaches, and what it shows
 * and costs. TestRock records the damage and the frame of each hit, and most results are read from
 * there. Some tests let the player find a rock and swing on his own; others lock his control and
 * call MiningHit, so that the blows they count are their own.
 */
using System.Globalization;
using Torvik.Hero;
using Torvik.Hero.Attacks;
using Torvik.Hero.Presence;

namespace Torvik.Content.Hero.Tests;

public sealed class PlayerMiningTests
{
    [Fact]
    public void ThePickaxeSwingsByItselfWhileARockIsInReach()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        player.Attack.Mining.TotalDamage = 7;
        game.RunFor(1);
        Assert.False(player.IsAttacking);

        var rock = game.Add(TestRock.At(0, 1.8f)).Need<TestRock>();
        // Three seconds hold four blows, at .36, 1.14, 1.92 and 2.70 s; a fifth would fall at 3.48
        // s.
        game.RunFor(3);
        Assert.True(player.IsAttacking);
        // The first blow falls .36 s after the rock was seen, each further one .78 s later.
        Assert.Equal([7, 7, 7, 7], rock.Hits);

        rock.Destroy();
        game.RunFor(.1f);
        Assert.False(player.IsAttacking);
    }

    [Fact]
    public void ABlowThatIsBrokenOffDrawsNoFurtherBand()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        var rock = game.Add(TestRock.At(0, 1.8f));
        var band = player.GetInChildren<PlayerBlowFeel>()!.Trail;
        // Waits for the middle of a blow, so that the death below really breaks one off.
        game.WaitFor(() => band.IsDrawing, limit: 3);

        player.Health.Kill();
        // With the rock gone as well, no new blow can begin, and a band still drawn would be left
        // from the old one.
        rock.Destroy();
        game.RunFor(1);

        Assert.False(band.IsDrawing);
    }

    /// <summary>
    /// The reach ends somewhere between 3.1 and 3.6. The rock beyond it must be neither dug nor
    /// turned to.
    /// </summary>
    [Theory]
    [InlineData(0, -2.7f, true)]
    [InlineData(2.85f, 0, true)]
    [InlineData(3.1f, 0, true)]
    [InlineData(0, -3.6f, false)]
    public void APlayerBesideARockTurnsToItAndDigs(float x, float z, bool isDug)
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        var rock = game.Add(TestRock.At(x, z)).Need<TestRock>();
        game.RunFor(2);
        Assert.Equal(isDug, rock.Hits.Count > 0);
        Assert.Equal(isDug, Vector3.Dot(player.Transform.Forward, new Vector3(x, 0, z).Normalized()) > .9f);
    }

    /// <summary>
    /// The last value lists the distances that are hit. A longer reach adds 5 and 6, then 8 and
    /// 8.5, and a close range of 7 takes in 5 and 6 by itself. With 1 health the rocks at 3 and 3.5
    /// break at the first blow, and the swing goes no further.
    /// </summary>
    [Theory]
    [InlineData(PlayerMining.Range.Close, 5, 100, "3 3.5")]
    [InlineData(PlayerMining.Range.Medium, 5, 100, "3 3.5 5 6")]
    [InlineData(PlayerMining.Range.Far, 5, 100, "3 3.5 5 6 8 8.5")]
    [InlineData(PlayerMining.Range.Close, 7, 100, "3 3.5 5 6")]
    [InlineData(PlayerMining.Range.Far, 5, 1, "3 3.5")]
    public void ASwingGoesOutwardsPastRocksThatStand(PlayerMining.Range reach, int closeRange, int health, string hit)
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        // Left unsorted, so that the order in which the rocks are added cannot pass for their
        // order by distance.
        float[] distances = [6, 3, 8.5f, 5, 3.5f, 8];
        var rocks = distances.ToDictionary(
            distance => distance,
            distance => game.Add(TestRock.At(-distance, 0, health)).Need<TestRock>()
        );
        game.Add(TestRock.At(0, 2, health));
        // Locked, he does not swing by himself, and the blow below stays the only one.
        player.Control.Lock("test");
        game.RunFor(.2f);

        var mining = player.Attack.Mining;
        mining.Reach = reach;
        mining.TotalDamage = 1;
        mining.SetMiningRange(closeRange);
        mining.MiningHit();
        // Hits are spread over several frames, so the swing needs some time to get through the
        // rocks.
        game.RunFor(.3f);

        var wanted = hit.Split(' ').Select(text => float.Parse(text, CultureInfo.InvariantCulture));
        Assert.Equal(wanted, rocks.Where(rock => rock.Value.Hits.Count > 0).Select(rock => rock.Key).Order());
    }

    [Fact]
    public void BlowsInTurboFlashAtMostThreeTimesASecond()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        game.Add(TestRock.At(0, 1.8f, 1000));
        player.Animator.SetTurboSpeed(1.5f);
        player.Animator.ToggleTurbo(true);
        var light = player.GetInChildren<PlayerBlowFeel>()!.Flash;
        var (flashes, wasLit) = (0, false);

        for (var i = 0; i < 120; i++)
        {
            game.RunFor(1 / 40f);
            // Counts only the change from dark to lit, so a flash that lasts several frames counts
            // once.
            flashes += light.Enabled && !wasLit ? 1 : 0;
            wasLit = light.Enabled;
        }

        // 120 runs of 1/40 s make 3 s, which at three flashes a second allows 9.
        Assert.InRange(flashes, 4, 9);
    }

    [Fact]
    public void TurboSwingsFasterAndDoesNotStopForWantOfRocks()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        var rock = game.Add(TestRock.At(0, 1.8f, 1000)).Need<TestRock>();
        player.Animator.SetTurboSpeed(1.5f);
        player.Animator.ToggleTurbo(true);
        game.RunFor(2);
        // At the ordinary pace 2 s would bring just three blows, at .36, 1.14 and 1.92 s.
        Assert.InRange(rock.Hits.Count, 8, 9);

        rock.Destroy();
        game.RunFor(1);
        Assert.True(player.Need<Animator>().GetWeight(PlayerAnimator.CombatLayer) > .99f);

        player.Animator.ToggleTurbo(false);
        game.RunFor(.5f);
        Assert.Equal(0, player.Need<Animator>().GetWeight(PlayerAnimator.CombatLayer));
    }

    [Fact]
    public void OneRockIsHitAFrameAlsoWhileSwingsOverlap()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        var rocks = Enumerable.Range(0, 5).Select(i => game.Add(TestRock.At(i - 2, 2)).Need<TestRock>()).ToList();
        player.Control.Lock("test");
        game.RunFor(.2f);

        player.Attack.Mining.MiningHit();
        // One step lies between the two swings, so the second starts while the first still has
        // rocks to hit.
        game.Step();
        player.Attack.Mining.MiningHit();
        game.RunFor(.5f);

        Assert.All(rocks, rock => Assert.Equal(2, rock.Hits.Count));
        var first = rocks.Select(rock => rock.HitFrames[0]).ToList();
        // Five different frames for five rocks: no two take their first hit in the same frame.
        Assert.Equal(5, first.Distinct().Count());
    }

    [Fact]
    public void SteadyMiningLeavesNoGarbage()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        game.Add(TestRock.At(0, 1.8f, int.MaxValue));
        // Four seconds of digging come first, so that what is set up once does not count as
        // garbage of steady work.
        game.RunFor(4);
        Assert.True(player.IsAttacking);

        Assert.True(Garbage.Of(() => game.RunFor(2)) < 40_000);
    }
}
