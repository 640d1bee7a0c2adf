using Oskel;
using Torvik.Analytics;
using Torvik.Content.Places;
using Torvik.Content.Sounds;
using Torvik.Enemies;
using Torvik.Enemies.Spawning;
using Torvik.Enemies.Zones;

namespace Torvik.Content.Bosses;

/// <summary>Where a boss waits for whoever gets so far: its zone, its music and its prize.</summary>
static class BossCourt
{
    /// <param name="id">What the boss is called in saves and reports.</param>
    /// <param name="at">From the middle of the court.</param>
    /// <param name="turn">Degrees about the vertical.</param>
    /// <param name="side">Of the square that is the court, in world units.</param>
    public static GameObject Zone(string id, EnemyTemplate boss, Vector3 at, float turn, float side = 44) =>
        new($"camp_{id}")
        {
            new BoxCollider
            {
                Size = new(side, 8, side),
                Centre = new(0, 3, 0),
                IsTrigger = true,
            },
            GameLoops.BossMusic.ToLoop(out var music, volume: .7f),
            new CombatZoneSave(),
            CampPrizes.Chest(isLarge: true),
            new CombatZone
            {
                OnActive = { music.PlaySound },
                OnCompleted = { () => music.StopSound() },
                OnRestored = { () => music.StopSound() },
            },
            new CombatZoneAnalytics { AnalyticsId = id, HasBoss = true },
            new GameObject("Place", at: at, turn: new(0, turn, 0))
            {
                new EnemySpawner { SpawnSettings = [new(boss, 1)] },
            },
        };
}
