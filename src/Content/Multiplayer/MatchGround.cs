/*
 * Assembles one scene out of separate methods that share a scene key: cameras, world elements of
 * the HUD, the cellar, rocks, staff and an entrance. The cellar comes from CaveBuilder, which gets
 * the same plan as the ground it lays. The staff object joins the combat zone and the enemy
 * spawner, while the entrance holds the map loader and a course built from four points.
 */
using Torvik.Content.Cameras;
using Torvik.Content.Enemies;
using Torvik.Content.Lighting;
using Torvik.Content.Matches;
using Torvik.Content.Mining;
using Torvik.Content.Models;
using Torvik.Content.PlaceKit;
using Torvik.Multiplayer;

namespace Torvik.Content.Multiplayer;

/// <summary>
/// A cellar in which all games that open it meet, with rocks and a clerk that they share: <c>--scene "Match Ground"</c>, as
/// often as you like.
/// </summary>
[Content]
public static class MatchGround
{
    public const string Key = "Match Ground";

    private const int Floor = 2;

    /// <summary>
    /// Keep this above Ground: static fields are initialised in the order of the text, and Ground
    /// takes the finished plan.
    /// </summary>
    private static readonly FloorPlan Plan = new FloorPlan().Room(0, 0, 17);
    private static readonly CaveGround Ground = new("Match ground", Plan, CaveStones.RootCellar);

    [InScene(Key)]
    [Unseen]
    public static GameObject MatchCameras() => GameplayCameras.Cameras();

    [InScene(Key)]
    [Unseen]
    public static GameObject MatchElements() => GameHud.WorldElements();

    [InScene(Key)]
    [Unseen]
    public static GameObject MatchCellar()
    {
        var stone = CaveStones.RootCellar;
        var map = new CaveBuilder("Cellar", Plan, Ground, stone, seed: 5);
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(-9, -9), (9, -9), (-9, 9), (9, 9)])
            map.Light(x, 2.6f, z, stone.Lamps, 5, 11);
        map.Root.Add(new SceneLight { Look = PlaceLooks.RootCellar.Look });
        return map.Root;
    }

    [InScene(Key)]
    [Unseen]
    public static IEnumerable<GameObject> MatchRocks()
    {
        yield return RockFields.Effects();
        for (var i = 0; i < 5; i++)
        {
            // The namespace is spelled out because MatchRocks alone would mean this method here.
            var rock = Torvik.Content.Matches.MatchRocks.Small();
            // The row is centred on x = 0 with 3 units between rocks: i = 0 gives -6, i = 2 gives
            // 0 and i = 4 gives 6.
            rock.Transform.LocalPosition = new(i * 3 - 6, 0, 7);
            yield return rock;
        }
    }

    [InScene(Key)]
    [Unseen]
    public static GameObject Staff() =>
        new("Staff", at: new(0, 0, -8))
        {
            new NetworkObject(),
            new NetworkCombatZone(),
            new SparringStaff(),
            new NetworkEnemySpawner { SpawnSettings = [new NetworkEnemySpawnSet(Stampers.OnFloor(Floor), 1)] },
        };

    [InScene(Key)]
    [Unseen]
    public static GameObject Entrance() =>
        new("Entrance")
        {
            new MultiplayerMapLoader { Config = MatchModes.Ground },
            MatchCourse.Build([new(-4, 1), new(-1.5f, 1), new(1, 1), new(3.5f, 1)]),
        };
}
