/*
 * Checks that a bundle of dynamite breaks the rocks within its radius, works once and is
 * remembered as used. Both tests lay out a row of nine rocks with the bundle one unit before the
 * first, so that distance alone decides which rocks break. The second test ends one game without
 * leaving the cave and starts another on a copy of its saved files.
 */
using Torvik.Mining;

namespace Torvik.Content.Mining.Tests;

public sealed class PartyDynamiteTests
{
    [Fact]
    public void OneBlowBreaksAllRocksInReachAndOnlyOnce()
    {
        using var game = new TestGame();
        var cave = TestCave.Enter(game, RockFields.Chunk("chunk", OreSettings.Pennystone, 9, 1, default));
        // Copied while all rocks stand, so that broken ones can still be asked for their state and
        // distance.
        var all = cave.Chunk().ActiveRocks.ToList();
        var bundle = PartyDynamite.Bundle("dynamite");
        cave.GameObject.Add(bundle);
        bundle.Transform.Position = all[0].Transform.Position - new Vector3(1, 0, 0);
        game.RunFor(.2f);
        var dynamite = bundle.Need<DynamiteBonus>();

        dynamite.Hit(1);
        // The second blow follows at once, before the first has taken effect in the running game.
        dynamite.Hit(1);
        game.RunFor(1);

        // A rock breaks even if only its edge is within reach.
        float Distance(ManagedRock rock) => Vector3.Distance(rock.Transform.Position, bundle.Transform.Position);
        var (broken, whole) = (
            all.FindAll(static rock => rock.IsDestroyed),
            all.FindAll(static rock => !rock.IsDestroyed)
        );
        // The two ranges enclose the edge of the blast: the farthest broken rock lies near the
        // radius, and no rock whose centre is within it is left whole.
        Assert.InRange(broken.Max(Distance), dynamite.ExplosionRadius - 2, dynamite.ExplosionRadius + 1.5f);
        Assert.InRange(whole.Min(Distance), dynamite.ExplosionRadius, dynamite.ExplosionRadius + 3);
        game.RunFor(4);
        Assert.False(bundle.Exists());

        // A bundle with the same id was used up, so it removes itself soon after it is added.
        var again = PartyDynamite.Bundle("dynamite");
        cave.GameObject.Add(again);
        game.RunFor(.1f);
        Assert.False(again.Exists());
    }

    [Fact]
    public void AKilledProgramLeavesTheDynamiteWhereAllRocksStandAgain()
    {
        using var game = new TestGame();
        var (_, dynamite) = Enter(game);
        dynamite.Hit(1);
        // Enough for the blast, and the cave isn't left, so nothing forces its rocks to be saved.
        game.RunFor(1);
        Preferences.Save();
        // Read before the next game is made, because from then on Application.Folders belongs to
        // that one.
        var left = Application.Folders.Persistent;

        using var next = new TestGame();
        TestGame.CopyProgress(left, Application.Folders.Persistent);
        var (cave, again) = Enter(next);
        Assert.DoesNotContain(cave.Chunk().ActiveRocks, static rock => rock.IsDestroyed);
        // If the use of the dynamite were saved before the loss of the rocks, the player would
        // find all rocks again but no dynamite.
        Assert.True(again.Exists());

        static (TestCave Cave, DynamiteBonus Dynamite) Enter(TestGame game)
        {
            var cave = TestCave.Enter(game, RockFields.Chunk("chunk", OreSettings.Pennystone, 9, 1, default));
            var bundle = PartyDynamite.Bundle("dynamite");
            cave.GameObject.Add(bundle);
            bundle.Transform.Position = cave.Rock().Transform.Position - new Vector3(1, 0, 0);
            game.RunFor(.2f);
            return (cave, bundle.Need<DynamiteBonus>());
        }
    }
}
