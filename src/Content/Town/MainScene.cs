using Torvik.Content.Cameras;
using Torvik.Content.Hero;
using Torvik.Content.Mining;
using Torvik.Content.PlaceKit;
using Torvik.Hero.Spawning;
using Torvik.Performance;
using Torvik.Town;
using Torvik.Town.TownPoints;
using Torvik.Travel;

namespace Torvik.Content.Town;

/// <summary>
/// The scene in which the game is played: the town with the hall of doors, and room for one cave at a time.
/// </summary>
[Content]
public static class MainScene
{
    public const string Key = Torvik.Boot.GameLoader.MainSceneName;

    /// <summary>The place beside the portal where the player looks at the stall.</summary>
    public static readonly Vector3 Start = new(2.5f, 0, -6.2f);

    [InScene(Key)]
    public static GameObject Town() => LowerTuppence.TownPlace();

    [InScene(Key)]
    public static GameObject PlayerLoader() =>
        new("Player Loader") { new SinglePlayerLoader { PlayerPrefab = Players.Player } };

    [InScene(Key)]
    [Unseen]
    public static GameObject Bottom() => new("Bottom of the world") { new WorldBottom() };

    /// <summary>The place where the player begins, and where he wakes after fainting.</summary>
    [InScene(Key)]
    public static GameObject StartPoint() =>
        new("Start Point", at: Start) { new DefaultSpawnTownPoint(), new PlayerDefaultSpawnPoint() };

    [InScene(Key)]
    [Unseen]
    public static GameObject Eyes() => GameplayCameras.Cameras();

    [InScene(Key)]
    [Unseen]
    public static GameObject Generator() => RockFields.Generator();

    [InScene(Key)]
    [Unseen]
    public static GameObject Check() => new("Device Check") { new DeviceCheck() };

    [InScene(Key)]
    public static GameObject Daylight() => new("Daylight") { new SceneLight { Look = SceneLook.Town } };
}
