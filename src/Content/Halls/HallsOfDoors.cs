/*
 * Sets up a scene of its own for trying out the terrace, with town, cameras, light, player and HUD
 * around it. The mountain comes from the same HallOfDoors.Terrace as in the main scene, but hangs
 * on two practice conditions. Mountain clears both, and when a hall has loaded, FindRune meets the
 * first and asks for the cutscene.
 */
using Torvik.Caves;
using Torvik.Conditions;
using Torvik.Content.Cameras;
using Torvik.Content.Hero;
using Torvik.Content.PlaceKit;
using Torvik.Content.Town;
using Torvik.Hero.Spawning;
using Torvik.Town;
using Torvik.Town.TownPoints;

namespace Torvik.Content.Halls;

/// <summary>
/// All three halls at once, to see a new one revealed, pull the lever and look at every door: <c>--scene "Halls of
/// Doors"</c>. The new hall is revealed again at every start.
/// </summary>
[Content]
public static class HallsOfDoors
{
    private const string Name = "Halls of Doors";

    /// <summary>The place where the player starts, not yet up the stairs.</summary>
    private static readonly Vector3 Start = new(0, 0, 24);

    /// <summary>
    /// Its key and that of PracticeReveal differ from the keys of the main scene, so clearing them
    /// leaves the record of halls revealed there alone.
    /// </summary>
    public static GenericCondition PracticeRune =>
        Assets.Asset<GenericCondition>(condition => condition.DataKey = "practice_rune");

    public static GenericCondition PracticeReveal =>
        Assets.Asset<GenericCondition>(condition => condition.DataKey = "practice_reveal");

    [InScene(Name)]
    public static GameObject Place() => LowerTuppence.TownPlace();

    [InScene(Name)]
    [Unseen]
    public static GameObject Eyes() => GameplayCameras.Cameras();

    [InScene(Name)]
    public static GameObject Daylight() => new("Daylight") { new SceneLight { Look = SceneLook.Town } };

    [InScene(Name)]
    public static GameObject PlayerLoader() =>
        new("Player Loader") { new SinglePlayerLoader { PlayerPrefab = Players.Player } };

    [InScene(Name)]
    public static GameObject StartPoint() =>
        new("Start Point", at: Start) { new DefaultSpawnTownPoint(), new PlayerDefaultSpawnPoint() };

    [InScene(Name)]
    [Unseen]
    public static GameObject WorldElements() => GameHud.WorldElements();

    [InScene(Name)]
    public static GameObject Mountain()
    {
        // Both are cleared before anything else: were the rune still met, FindRune would turn back
        // at once and reveal nothing.
        PracticeRune.SetMetStatus(false);
        PracticeReveal.SetMetStatus(false);
        // The rune opens the middle and the top hall together, but only the middle one has a
        // condition that records its reveal.
        var mountain = HallOfDoors.Terrace(
            new HubAndCondition { Hub = Halls.GroundHall },
            new HubAndCondition
            {
                Hub = Halls.MiddleHall,
                UnlockedCondition = PracticeRune,
                IsCutscenePlayed = PracticeReveal,
            },
            new HubAndCondition { Hub = Halls.TopHall, UnlockedCondition = PracticeRune }
        );
        var halls = mountain.GetInChildren<CaveHubSwitch>()!;
        halls.CaveHubLoaded += _ => FindRune(halls);
        return mountain;
    }

    private static void FindRune(CaveHubSwitch halls)
    {
        // The event can come again whenever a hall loads; only the first time gets past this
        // check.
        if (PracticeRune.IsMet)
            return;

        // Met before the cutscene is asked for, so that the middle hall counts as open by then,
        // and a hall that loads during the cutscene doesn't start it again.
        PracticeRune.SetMetStatus(true);
        halls.TryPlayCutscene();
    }
}
