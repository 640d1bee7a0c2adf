using Oskel;
using Torvik.Analytics;
using Torvik.Content.Places;
using Torvik.Content.Sounds;
using Torvik.Enemies;
using Torvik.Enemies.Spawning;
using Torvik.Enemies.Zones;
using Torvik.Places;

namespace Torvik.Content.Bosses;

/// <summary>Where a boss waits for whoever gets so far, with its music and what it has to give.</summary>
static class BossRoom
{
    const float Side = 44;

    /// <param name="id">Under which the victory is saved and reported.</param>
    /// <param name="north">How far north of the middle the boss appears. It looks to the south.</param>
    public static GameObject Boss(this CaveBuilder cave, string id, EnemyTemplate boss, float x, float z, float north)
    {
        var room = new GameObject($"camp_{id}", at: new(x, cave.HeightAt(x, z), z))
        {
            new BoxCollider
            {
                Size = new(Side, 8, Side),
                Centre = new(0, 3, 0),
                IsTrigger = true,
            },
            GameLoops.BossMusic.ToLoop(out var music, volume: .7f),
            new CombatZoneSave(),
            CampPrizes.Chest(isLarge: true),
            new CombatZone
            {
                OnActive = { () => PlaceSounds.Instance?.PlayInstead(music) },
                OnCompleted = { static () => PlaceSounds.Instance?.PlayAgain() },
                OnRestored = { static () => PlaceSounds.Instance?.PlayAgain() },
            },
            new CombatZoneAnalytics { AnalyticsId = id, HasBoss = true },
            new GameObject("Place", at: new(0, 0, north), turn: new(0, 180, 0))
            {
                new EnemySpawner { SpawnSettings = [new(boss, 1)] },
            },
        };
        cave.Root.Add(room);
        return room;
    }
}
