using Torvik.Caves;
using Torvik.Enemies.Spawning;
using Torvik.Enemies.Zones;
using Torvik.Hero;
using Torvik.Travel;

namespace Torvik.DevTools;

/// <summary>Takes the player into a cave from wherever he is, or right to its boss.</summary>
internal static class CaveJump
{
    /// <summary>Seconds for which the arrival at the first waypoint holds the player.</summary>
    private const float ArrivalSeconds = .5f;

    /// <summary>How far into the boss's zone the player is put, so that the fight begins.</summary>
    private const float StepInside = 3;

    public static void To(CaveLoadSettings cave, bool isBossWanted)
    {
        CaveLoadTrigger.CurrentCaveLevel = cave.CaveLevel;
        var player = PlayerFacade.Instance!;
        // A cave that is unloaded would take the ground from under the player's feet.
        if (TeleportController.Instance is { } home)
            player.Warp(home.Transform.Position);
        CaveLoader.Load(cave, _ => player.Run(Arrive(player, isBossWanted)));
    }

    private static IEnumerator<Wait> Arrive(PlayerFacade player, bool isBossWanted)
    {
        yield return Wait.EndOfFrame;
        if (WayPointsRoot.Instance?.FirstWaypoint is not { } first)
            yield break;

        TeleportToCaveTrigger.TeleportToWaypoint(first);
        if (!isBossWanted || FindBoss() is not { } zone)
            yield break;

        yield return Wait.Seconds(ArrivalSeconds);
        if (zone.IsCompleted)
            zone.ClearData();
        player.Warp(BossTeleportPoint.Instance?.Transform.Position ?? WayIn(first.GetSpawnPoint(), zone));
    }

    private static CombatZone? FindBoss() => Game.Current.Scenes.FindAll<CombatZone>().MaxBy(Might);

    private static int Might(CombatZone zone) =>
        zone
            .Spawners.OfType<EnemySpawner>()
            .SelectMany(static spawner => spawner.SpawnSettings)
            .Select(static set => set.Template.HealthNow)
            .DefaultIfEmpty()
            .Max();

    /// <summary>
    /// Finds the place where players enter the zone on foot, so that the fight begins as it does for them.
    /// </summary>
    private static Vector3 WayIn(Vector3 from, CombatZone zone)
    {
        var path = new NavPath();
        Game.Current.Navigation.FindPath(from, zone.Transform.Position, path);
        var inside = 0f;
        for (var i = 1; i < path.Corners.Count; i++)
        {
            var (start, end) = (path.Corners[i - 1], path.Corners[i]);
            var length = Vector3.Distance(start, end);
            for (var done = 0; done < length; done++)
            {
                var place = Vector3.Lerp(start, end, done / length);
                if (CombatZone.At(place + Vector3.UnitY) == zone && ++inside > StepInside)
                    return place;
            }
        }
        return zone.Transform.Position;
    }
}
