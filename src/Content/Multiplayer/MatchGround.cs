using Torvik.Content.Cameras;
using Torvik.Content.Enemies;
using Torvik.Content.Lighting;
using Torvik.Content.Models;
using Torvik.Content.PlaceKit;
using Torvik.Mining;
using Torvik.Multiplayer;
using Torvik.Places;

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
        for (var i = 0; i < 5; i++)
            yield return Rock(i % 4, new(i * 3 - 6, 0, 7));
    }

    [InScene(Key)]
    [Unseen]
    public static GameObject Staff() =>
        new("Staff", at: new(0, 0, -8))
        {
            new NetworkObject(),
            new MatchStaff { Kind = Stampers.OnFloor(Floor) },
        };

    [InScene(Key)]
    [Unseen]
    public static GameObject Entrance()
    {
        var entrance = new MatchEntrance
        {
            Mode = "ground",
            Player = MatchPlayers.MatchPlayer,
            Face = new("Digger", 0),
            Starts = [new(-4, .2f, 1), new(-1.5f, .2f, 1), new(1, .2f, 1), new(3.5f, .2f, 1)],
        };
        entrance.Told += static text => GameLog.Current.Message(text);
        return new("Entrance") { entrance };
    }

    private static GameObject Rock(int shape, Vector3 at)
    {
        var models = Ores.Bluebell.Rocks[shape];
        var shown = new GameObject("Parts");
        var parts = new RockPart[models.Parts.Count];
        for (var i = 0; i < parts.Length; i++)
        {
            var renderer = new MeshRenderer { Model = models.Parts[i].Model };
            parts[i] = new RockPart { MeshRenderer = renderer };
            shown.Add(new GameObject($"Part {i}", at: models.Parts[i].Place) { renderer, parts[i] });
        }
        return new GameObject("Rock", at: at, size: new(1.7f), layer: WorldLayers.Rocks)
        {
            new SphereCollider { Radius = 1, Centre = new(0, .8f, 0) },
            new NavObstacle { Radius = 1 },
            new ContactShade { Radius = 1.5f },
            shown,
            new NetworkObject(),
            new MatchRock { Parts = parts },
        };
    }
}
