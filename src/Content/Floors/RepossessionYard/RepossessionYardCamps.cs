/*
 * Adds three camps of enemies to a cave that its caller has already built, at places that match
 * the rooms in the floor's plan. Furnish makes the loading ramp first, because the filing hut is
 * attached to the camp object that this call returns.
 */
using Torvik.Content.Enemies;
using Torvik.Content.PlaceKit;
using Torvik.Enemies.Spawning;

namespace Torvik.Content.Floors;

/// <summary>
/// The camps of removal men. The things that they carry come rolling, and players who queue are shown out.
/// </summary>
internal static class RepossessionYardCamps
{
    /// <summary>
    /// Floors count from zero, so 2 is the third floor; its CaveLife and its bridge are given the
    /// same number.
    /// </summary>
    private const int Floor = 2;

    public static void Furnish(CaveBuilder cave)
    {
        var ramp = cave.Camp(
            "repossession_yard_camp_loading_ramp",
            x: 0,
            z: 37,
            radius: 10,
            new SpawnSet(Couriers.OnFloor(Floor), 7)
        );
        cave.FilingHut(ramp, x: 5.6f, z: 38, Floor, new SpawnSet(Nibs.OnFloor(Floor), 20));
        cave.Camp(
            "repossession_yard_camp_rope_queue",
            x: -22,
            z: 55,
            radius: 10,
            new SpawnSet(Bouncers.OnFloor(Floor), 4),
            new SpawnSet(Staplers.OnFloor(Floor), 4),
            NightStaff.OnFloor(Floor)
        );
        cave.Camp(
            "repossession_yard_camp_wardrobe_lane",
            x: 22,
            z: 55,
            radius: 10,
            new SpawnSet(Couriers.OnFloor(Floor), 6),
            new SpawnSet(Stampers.OnFloor(Floor), 2)
        );
    }
}
