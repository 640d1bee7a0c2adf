using Torvik.Enemies.Spawning;

namespace Torvik.Content.Enemies;

/// <summary>Those who are on duty at night. Since the rent has doubled they work by day as well, one on each floor.</summary>
internal static class NightStaff
{
    /// <param name="floor">From 0.</param>
    public static SpawnSet OnFloor(int floor) =>
        new(floor % 2 == 0 ? SergeantBolts.OnFloor(floor) : NightChemists.OnFloor(floor), 1) { IsForHardMode = true };
}
