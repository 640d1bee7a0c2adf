using Torvik.Analytics;
using Torvik.Content.Places;
using Torvik.Content.Sounds;
using Torvik.Content.Town;
using Torvik.Enemies;
using Torvik.Enemies.Spawning;
using Torvik.Enemies.Zones;
using Torvik.Music;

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
            GameLoops.BossMusic.ToBackground(out _, volume: .7f, BackgroundMusicPriority.SpecialBackground),
            new CombatZoneSave(),
            CampPrizes.Chest(isLarge: true),
            new CombatZone { OnCompleted = { TownParties.Expect } },
            new CombatZoneAnalytics { AnalyticsId = id, HasBoss = true },
            new GameObject("Place", at: at, turn: new(0, turn, 0))
            {
                new EnemySpawner { SpawnSettings = [new(boss, 1)] },
            },
        };
}
