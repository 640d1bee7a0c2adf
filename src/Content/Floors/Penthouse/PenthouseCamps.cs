/*
 * Places three groups of enemies on the cave. PenthouseFloor.PenthouseCave calls Furnish once
 * furniture and edges are laid. The centres are literals here, while the furniture round the camps
 * follows points of PenthousePlan, so moving a camp means changing both.
 */
using Torvik.Content.Enemies;
using Torvik.Content.PlaceKit;
using Torvik.Enemies.Spawning;

namespace Torvik.Content.Floors;

/// <summary>The camps of the Penthouse: doormen, guests, and the private secretary.</summary>
internal static class PenthouseCamps
{
    /// <summary>
    /// Counts from zero: the eleventh floor is 10.
    /// </summary>
    private const int Floor = 10;

    public static void Furnish(CaveBuilder cave)
    {
        cave.Camp("penthouse_camp_doormen", x: 96, z: -4, radius: 10, new SpawnSet(Bouncers.OnFloor(Floor), 8));
        cave.Camp(
            "penthouse_camp_garden_party",
            x: 200,
            z: 208,
            radius: 10,
            new SpawnSet(LetterOpeners.OnFloor(Floor), 6),
            new SpawnSet(Cinders.SecretaryOnFloor(Floor), 4),
            NightStaff.OnFloor(Floor)
        );
        cave.Camp(
            "penthouse_camp_secretary",
            x: -4,
            z: 46,
            radius: 10,
            new SpawnSet(MrPinches.OnFloor(Floor), 1),
            new SpawnSet(Inspectors.OnFloor(Floor), 3)
        );
    }
}
