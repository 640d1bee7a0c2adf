/*
 * Supplies the objects of two test scenes that share one cellar. Methods that carry both InScene
 * attributes give each scene its cameras, on-screen elements, cellar and rocks. What differs comes
 * from the pairs below: Staff or Visitor sets what is spawned, and the two parameterless entrances
 * choose the mode that the map loader gets. A third scene needs its own key, its own entrance and
 * a mode in MatchModes.
 */
using Torvik.Content.Bosses;
using Torvik.Content.Cameras;
using Torvik.Content.Enemies;
using Torvik.Content.Lighting;
using Torvik.Content.Mining;
using Torvik.Content.Models;
using Torvik.Content.PlaceKit;
using Torvik.Multiplayer;

namespace Torvik.Content.Matches;

/// <summary>
/// A cellar in which all games that open it meet, with rocks and a clerk that they share. Start <c>--scene "Match
/// Ground"</c> as often as you like.
/// </summary>
[Content]
public static class MatchGround
{
    public const string Key = "Match Ground";

    /// <summary>The same cellar, but with the Bailiff in it.</summary>
    public const string Court = "Match Court";

    private const int Floor = 2;

    /// <summary>The numbers of a boss for players who have just begun.</summary>
    private static EnemyTemplateStats Short => new() { Health = 900, Damage = 12 };

    private static readonly FloorPlan Plan = new FloorPlan().Room(0, 0, 17);
    /// <summary>
    /// Has to stay below Plan: static fields are set in the order of the text, and this one would
    /// otherwise be given null.
    /// </summary>
    private static readonly CaveGround Ground = new("Match ground", Plan, CaveStones.RootCellar);

    [InScene(Key)]
    [InScene(Court)]
    [Unseen]
    public static GameObject MatchCameras() => GameplayCameras.Cameras();

    [InScene(Key)]
    [InScene(Court)]
    [Unseen]
    public static GameObject MatchElements() => GameHud.WorldElements();

    [InScene(Key)]
    [InScene(Court)]
    [Unseen]
    public static GameObject MatchCellar()
    {
        var stone = CaveStones.RootCellar;
        // Ground was made from this same plan and stone, so change them together.
        var map = new CaveBuilder("Cellar", Plan, Ground, stone, seed: 5);
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(-9, -9), (9, -9), (-9, 9), (9, 9)])
            map.Light(x, 2.6f, z, stone.Lamps, 5, 11);
        map.Root.Add(new SceneLight { Look = PlaceLooks.RootCellar.Look });
        return map.Root;
    }

    [InScene(Key)]
    [InScene(Court)]
    [Unseen]
    public static IEnumerable<GameObject> MatchRocks()
    {
        yield return RockFields.Effects();
        for (var i = 0; i < 5; i++)
        {
            // The full name is needed because this method is also called MatchRocks and hides the
            // class here.
            var rock = Torvik.Content.Matches.MatchRocks.Small();
            // Five rocks in a row along x, at -6, -3, 0, 3 and 6.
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

    [InScene(Court)]
    [Unseen]
    public static GameObject Visitor() =>
        new("Visitor", at: new(0, 0, -8))
        {
            new NetworkObject(),
            new NetworkCombatZone(),
            new SparringStaff(),
            new NetworkEnemySpawner { SpawnSettings = [new NetworkEnemySpawnSet(Bailiff.Template, 1, Short)] },
        };

    [InScene(Key)]
    [Unseen]
    public static GameObject Entrance() => Entrance(MatchModes.Ground);

    [InScene(Court)]
    [Unseen]
    public static GameObject CourtEntrance() => Entrance(MatchModes.Court);

    /// <summary>
    /// The mode has to belong to the scene that calls this. MatchModes numbers its places from 1,
    /// so Ground with place 3 means the third entry of Places, which is Key.
    /// </summary>
    private static GameObject Entrance(MultiplayerGameConfig mode) =>
        new("Entrance")
        {
            new MultiplayerMapLoader { Config = mode },
            MatchCourse.Build([new(-4, 1), new(-1.5f, 1), new(1, 1), new(3.5f, 1)]),
        };
}
