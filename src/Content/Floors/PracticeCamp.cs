/*
 * Puts together a small scene for trying out fights: four methods, tied to it by the same scene
 * name, supply cameras, world elements, floor and player.
 */
using Torvik.Content.Cameras;
using Torvik.Content.Hero;
using Torvik.Enemies.Zones;

namespace Torvik.Content.Floors;

/// <summary>
/// The Root Cellar without rocks, before its first camp, which comes back soon: <c>--scene "Practice Camp"</c>.
/// </summary>
[Content]
public static class PracticeCamp
{
    private const string Name = "Practice Camp";

    [InScene(Name)]
    [Unseen]
    public static GameObject Cameras() => GameplayCameras.Cameras();

    [InScene(Name)]
    [Unseen]
    public static GameObject WorldElements() => GameHud.WorldElements();

    /// <summary>
    /// Reuses the whole Root Cellar cave, but under a save key of its own and with combat zones
    /// that do not save.
    /// </summary>
    [InScene(Name)]
    [Unseen]
    public static GameObject Floor() =>
        new("Floor")
        {
            new GlobalSaveContainerContext { DataKey = "practice_camp" },
            new CombatZonesRoot { IsSaving = false, Cooldown = 30 },
            RootCellarFloor.RootCellarCave(),
        };

    [InScene(Name)]
    [Unseen]
    public static GameObject Player()
    {
        var player = Players.Player();
        // Sets the start by hand, one unit above height 0.
        player.Transform.LocalPosition = new(20, 1, 0);
        return player;
    }
}
