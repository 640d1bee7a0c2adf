/*
 * Checks how called enemies arrive, each test running a simulated game that advances only as far
 * as the test steps it. A summoner is driven through an EnemySpawner, through a
 * SpawnedMinionHandler or directly with Call. Because an enemy comes some time after its call, the
 * tests interrupt that gap by restoring the spawner, deactivating the caller or destroying the
 * place, then run on long enough for a late arrival to show.
 */
using Torvik.Content.Bosses;
using Torvik.Content.Hero.Tests;
using Torvik.Enemies;
using Torvik.Enemies.Spawning;
using Torvik.Enemies.Specials;
using Torvik.Places;

namespace Torvik.Content.Enemies.Tests;

public sealed class SummonerTests
{
    [Fact]
    public void CalledStaffComesWithTheLightAndNobodyComesToAFightThatIsOff()
    {
        using var game = new TestGame();
        PlayerWalkTests.Place(game);
        var summoner = new Summoner { Lights = BailiffNotice.Souls };
        var caller = game.Add(new GameObject("Caller", at: new(0, 4, 20)) { summoner });
        var spawner = new EnemySpawner
        {
            SpawnSettings = [new SpawnSet(Nibs.OnFloor(1), 3)],
            SpawnInterval = .1f,
            SpawnMethod = new SpawnerAnimatedSpawnMethod(summoner),
        };
        game.Add(new GameObject("Camp", at: new(0, 0, 25)) { spawner });

        spawner.StartSpawn();
        // With .3 s gone nobody has arrived, and by .7 s exactly one has, so the delay of a call
        // must end between the two checks.
        game.RunFor(.3f);
        Assert.Empty(spawner.SpawnedEnemies);
        Assert.False(spawner.IsSpawnerCompleted);
        game.RunFor(.4f);
        Assert.Single(spawner.SpawnedEnemies);

        // Restoring must empty the list and also drop calls still under way; the following second
        // would reveal one that arrived late.
        spawner.Restore();
        game.RunFor(1);
        Assert.Empty(spawner.SpawnedEnemies);

        spawner.StartSpawn();
        game.RunFor(.3f);
        // The caller goes while the first call is still pending, yet the full set of 3 must come.
        caller.Active = false;
        game.RunFor(1);
        Assert.Equal(3, spawner.SpawnedEnemies.Count);
    }

    [Fact]
    public void NobodyComesToAPlaceThatHasGone()
    {
        using var game = new TestGame();
        PlayerWalkTests.Place(game);
        var summoner = new Summoner { Lights = BailiffNotice.Souls };
        var spawner = new EnemySpawner
        {
            SpawnSettings = [new SpawnSet(Nibs.OnFloor(1), 3)],
            SpawnMethod = new SpawnerAnimatedSpawnMethod(summoner),
        };
        var place = game.Add(new GameObject("Place", at: new(0, 0, 25)) { summoner, spawner });

        spawner.StartSpawn();
        game.RunFor(.3f);
        // Proves a call is pending, since otherwise the empty scene below would prove nothing.
        Assert.True(summoner.IsCalling);
        place.Destroy();
        game.RunFor(1);
        Assert.Empty(game.Game.Scenes.FindAll<Enemy>());
    }

    [Fact]
    public void NobodyIsCalledThroughAWall()
    {
        const float Wall = 43;

        using var game = new TestGame();
        PlayerWalkTests.Place(game);
        game.Add(
            new GameObject("Wall", at: new(0, 2, Wall), layer: WorldLayers.Walls)
            {
                new BoxCollider { Size = new(60, 6, 1) },
            }
        );
        game.Add(new NavSurface { Size = new(40, 10, 100) });
        game.RunFor(1);
        var boss = Nibs.OnFloor(1).Spawn(new(0, 0, 40), Quaternion.Identity, "");
        var staff = new SpawnedMinionHandler(boss);
        // From z = 40 a distance of 6 reaches z = 46, beyond the wall at 43, so spots on the far
        // side must be refused while all 8 still find room.
        boss.Run(staff.Call(static () => Nibs.OnFloor(1), count: 8, most: 8, distance: 6));
        game.WaitFor(() => staff.Count == 8, limit: 4);
        Assert.All(game.Game.Scenes.FindAll<Enemy>(), static one => Assert.InRange(one.Transform.Position.Z, 30, Wall));
    }

    /// <summary>A call from another game of a match can come before the last light has arrived here.</summary>
    [Fact]
    public void NoLightStaysWhereItHasArrivedWhenTheNextOneWasEarly()
    {
        using var game = new TestGame();
        var summoner = game.Add(new Summoner { Lights = BailiffNotice.Souls });
        for (var i = 0; i < 3; i++)
        {
            // Calls follow each other by .4 s, with targets at x = 0, 5 and 10.
            summoner.Call(new(i * 5, 0, 9), static () => { });
            game.RunFor(.4f);
        }
        game.RunFor(1);
        Assert.Empty(game.Game.Scenes.FindAll<FlyAnimation>());
    }
}
