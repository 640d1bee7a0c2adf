/*
 * Checks where and when the rover comes up. Most tests begin with DigHardRocks, which enters floor
 * 5 and returns once the spawner is in its Spawning state; they then change the surroundings and
 * see whether it goes on to Spawned. A test that expects him to stay away lets a few seconds pass
 * and finds the state unchanged. The bridge test needs no spawner and asks CanSpawnRoverHere about
 * two points on floor 8.
 */
using Torvik.Bosses;
using Torvik.Caves;
using Torvik.Combat;
using Torvik.Content.Guidance.Tests;
using Torvik.Enemies.Zones;
using Torvik.Enemies.Zones.Rewards;
using Torvik.Hero;
using Torvik.Luck;
using Torvik.Rover;
using Torvik.StandingStill;

namespace Torvik.Content.Floors.Tests;

public sealed class TrundleTests
{
    /// <summary>World units from the hub of the Hall of Records.</summary>
    private const float OuterIndex = 46;

    /// <summary>A place near a camp, seen from the same hub.</summary>
    private static readonly Vector3 BeforeACamp = new(40.5f, 0, -31.8f);

    [Fact]
    public void HeDoesNotComeUpBehindAWallWhereThatIsTheOnlyFreeGround()
    {
        using var game = new TestGame();
        var (_, spawner, hub) = DigHardRocks(game);

        // For three seconds the rocks still stand and leave him little ground. Only then is the
        // floor cleared, and he must choose a spot on the player's side.
        game.RunFor(3);
        MakeRoom();
        game.WaitFor(() => spawner.CurrentState == RoverSpawner.State.Spawned, limit: 10);

        // Measured without height. A spot beyond the outer ring would be farther than this from
        // the hub.
        Assert.InRange(Vectors.FlatDistance(spawner.Rover.Transform.Position, hub), 0, OuterIndex);
    }

    [Fact]
    public void HeStaysAwayWhileTheChestOfACampWaits()
    {
        using var game = new TestGame();
        var (player, spawner, _) = DigHardRocks(game);
        var camp = game
            .Game.Scenes.FindAll<CombatZone>()
            .First(static camp => camp.Name == "records_camp_lower_shelves");

        camp.Complete();
        player.Warp(camp.Transform.Position);
        game.RunFor(4);
        // Four seconds are enough to show that he is held back. Once the chest is collected,
        // nothing else changes and he comes.
        Assert.Equal(RoverSpawner.State.Spawning, spawner.CurrentState);

        camp.GetInChildren<ChestCollectable>()!.OnCollected(delay: 0);
        game.WaitFor(() => spawner.CurrentState == RoverSpawner.State.Spawned, limit: 10);
    }

    /// <summary>His wares would lie over the button that leads home.</summary>
    [Fact]
    public void HeStaysAwayFromAPlayerWhoHasJustBeatenABoss()
    {
        using var game = new TestGame();
        var (player, spawner, _) = DigHardRocks(game);
        var rune = game.Game.Scenes.FindAll<CaveRune>().Single();
        var court = CombatZone.At(rune.Transform.Position)!;

        // All that a won fight leaves behind is set up by hand: the camp completed, the bosses
        // gone and the cave unlocked.
        court.Complete();
        game.Game.Scenes.FindAll<Boss>().ForEach(static boss => boss.GameObject.Destroy());
        rune.Cave.Unlock();
        player.Warp(court.Transform.Position);
        game.WaitFor(() => court.GetInChildren<ChestCollectable>() is not null, limit: 20);
        // The chest is taken first, because a waiting chest alone would keep him away and hide
        // what is tested here.
        court.GetInChildren<ChestCollectable>()!.OnCollected(delay: 0);
        game.RunFor(4);

        Assert.Equal(RoverSpawner.State.Spawning, spawner.CurrentState);
    }

    /// <summary>A player who came to him there would be attacked.</summary>
    [Fact]
    public void HeDoesNotComeUpInACampThatIsHeld()
    {
        using var game = new TestGame();
        var (player, spawner, hub) = DigHardRocks(game);

        player.Warp(hub + BeforeACamp);
        game.WaitFor(() => spawner.CurrentState == RoverSpawner.State.Spawned, limit: 10);

        // The spot may lie in no zone at all, not merely outside the camp next to the player.
        Assert.Null(CombatZone.At(spawner.Rover.Transform.Position));
    }

    /// <summary>The pan of the great scales is a bridge, which goes up when the player tips them.</summary>
    [Fact]
    public void HeDoesNotComeUpThroughABridge()
    {
        using var game = new TestGame();
        game.BeginFirstDay();
        var scales = game.GoToFloor(8).Transform.Position;
        game.WaitFor(static () => CanSpawnRoverHere.CanSpawn, limit: 10);

        // The two points are only 3 units apart: the first lies on the pan, the second on the
        // ground before it.
        Assert.False(CanSpawnRoverHere.IsFirmAt(scales + new Vector3(8, 0, -4)));
        Assert.True(CanSpawnRoverHere.IsFirmAt(scales + new Vector3(8, 0, -7)));
    }

    [Fact]
    public void HeServesAPlayerWhoRunsToHimAsHeComesUp()
    {
        using var game = new TestGame();
        var (player, spawner, _) = DigHardRocks(game);
        MakeRoom();
        game.WaitFor(() => spawner.CurrentState == RoverSpawner.State.Spawned, limit: 10);

        // A moment after he is spawned he is still on his way up, which is when a player would run
        // to him.
        game.RunFor(.1f);
        var place = spawner.Rover.Place;
        // The player keeps his own height, so that he isn't set down at the height of a rover that
        // is still rising.
        player.Warp(place.Transform.Position with { Y = player.Transform.Position.Y });

        game.WaitFor(() => PlayerUiTriggerInteractor.Instance!.CurrentTrigger == place, limit: 1);
    }

    /// <summary>
    /// Switches the rocks off without mining them, which frees the ground at once. A cave must be
    /// loaded.
    /// </summary>
    private static void MakeRoom()
    {
        foreach (var rock in CaveLoader.LoadedCave!.GetAllInChildren<IMineable>())
            rock.GameObject.Active = false;
    }

    /// <summary>Digs in the Hall of Records until Trundle wants to come.</summary>
    private static (PlayerFacade Player, RoverSpawner Spawner, Vector3 Hub) DigHardRocks(TestGame game)
    {
        game.BeginFirstDay();
        var hub = game.GoToFloor(5).Transform.Position;
        var (player, spawner) = (PlayerFacade.Instance!, RoverSpawner.Instance!);
        // The spot is about 44.3 units from the hub, the root of 20² + 39.5², and so just inside
        // OuterIndex.
        player.Warp(hub + new Vector3(20, 0, 39.5f));
        // The tests rely on this state: he wants to come but hasn't yet chosen to appear.
        game.WaitFor(() => spawner.CurrentState == RoverSpawner.State.Spawning, limit: 10);
        return (player, spawner, hub);
    }
}
