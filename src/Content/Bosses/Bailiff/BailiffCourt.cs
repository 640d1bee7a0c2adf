/*
 * Builds the boss arena as a single object: a trigger box, boss music, a combat zone with its save
 * and analytics, a large chest and a spawner for one Bailiff. The spawner stands 4 units ahead of
 * the middle and is turned by 180 degrees, so it faces back towards it.
 */
using Torvik.Analytics;
using Torvik.Content.Places;
using Torvik.Content.Sounds;
using Torvik.Enemies.Spawning;
using Torvik.Enemies.Zones;
using Torvik.Music;

namespace Torvik.Content.Bosses;

/// <summary>The yard's innermost court, where the Bailiff waits for whoever gets so far.</summary>
static class BailiffCourt
{
    const float Side = 44;

    public static GameObject Zone() =>
        new("camp_bailiff")
        {
            new BoxCollider
            {
                // Centred at height 3 and 8 high, the box reaches from -1 to 7, and 22 to each
                // side.
                Size = new(Side, 8, Side),
                Centre = new(0, 3, 0),
                IsTrigger = true,
            },
            GameLoops.BossMusic.ToBackground(out _, volume: .7f, BackgroundMusicPriority.SpecialBackground),
            new CombatZoneSave(),
            CampPrizes.Chest(isLarge: true),
            new CombatZone(),
            new CombatZoneAnalytics { AnalyticsId = "bailiff", HasBoss = true },
            new GameObject("Place", at: new(0, 0, 4), turn: new(0, 180, 0))
            {
                new EnemySpawner { SpawnSettings = [new(Bailiff.Template, 1)] },
            },
        };
}
