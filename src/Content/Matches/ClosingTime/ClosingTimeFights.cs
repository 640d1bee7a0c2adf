using Torvik.Combat;
using Torvik.Content.Bosses;
using Torvik.Content.Economy;
using Torvik.Content.Enemies;
using Torvik.Content.Sounds;
using Torvik.Enemies;
using Torvik.Enemies.Spawning;
using Torvik.Multiplayer;
using Torvik.Music;
using static Torvik.Content.Matches.ClosingTimeNumbers;

namespace Torvik.Content.Matches;

/// <summary>The enemies who come to the market at night, when, and on which ways.</summary>
internal static class ClosingTimeFights
{
    /// <summary>The number of spawners for waves: a remote text may ask for that many.</summary>
    private const int MostWaves = 20;

    private const int Floor = 0;

    /// <summary>
    /// Players get tired: each time this many waves are beaten, those who faint lie there for a second longer.
    /// </summary>
    private const int WavesToTire = 6;

    /// <summary>
    /// World units round a guard's post in which it minds players: as far as the fountain, and not as far as the till.
    /// </summary>
    private const float SergeantsYard = 15;
    private const float ChemistsYard = 11;

    private static readonly Vector2 Alley = ClosingTimePlan.Alley;
    private static readonly Vector2 Drain = ClosingTimePlan.Drain;
    private static readonly Vector2 Roofs = ClosingTimePlan.Roofs;

    /// <summary>Everybody learns one way after the other; then they have to choose.</summary>
    private static readonly Vector2[][] Ways =
    [
        [Alley],
        [Drain],
        [Roofs],
        [Alley],
        [Drain, Roofs],
        [Alley],
        [Roofs, Alley],
        [Drain],
        [Alley, Drain],
        [Roofs],
        [Alley, Drain, Roofs],
        [Drain, Roofs, Alley],
    ];

    /// <summary>The enemies that a wave's text means by the number of a kind.</summary>
    public static IReadOnlyList<IEnemyTemplate> Kinds => [.. Enum.GetValues<Kind>().Select(Find)];

    /// <param name="entrance">The scene in which the gate opens for the boss.</param>
    public static GameObject Build(Transform till, TimelinePlayer entrance) =>
        new("Fights") { new NetworkCombatController(), Waves(till, entrance), Elites() };

    private static GameObject Waves(Transform till, TimelinePlayer entrance)
    {
        var spawners = new NetworkEnemySpawner[MostWaves];
        var waves = Fight("Waves");
        for (var i = 0; i < MostWaves; i++)
        {
            var wave = Spawner($"Wave {i + 1}", Ways[i % Ways.Length], till, out spawners[i]);
            if ((i + 1) % WavesToTire == 0)
                wave.Add(new SpawnerRespawnTimeChanger());
            waves.Add(wave);
        }
        waves.Add(Spawner("Boss", [ClosingTimePlan.Gate], till, out var boss));
        // The boss doesn't wait for the end of his entrance.
        boss.EnemySpawned += bailiff => entrance.GetInChildren<VirtualCamera>()!.LookAt = bailiff.GameObject.Transform;
        waves.Add(
            GameLoops
                .GetBossMusic("bailiff")
                .ToBackground(out var music, BossCourt.MusicVolume, BackgroundMusicPriority.SpecialBackground)
        );
        waves.Add(
            new GameObject("Boss intro")
            {
                new NetworkBossIntroController
                {
                    EntranceAnimState = ScreenStates.Cutscene,
                    BossFightAnimState = ScreenStates.Gameplay,
                    BossFightBGM = music,
                    PlayableDirector = entrance,
                    OnMissed = { entrance.GetInParents<BurstingDoors>(inactive: true)!.StandOpen },
                },
            }
        );
        waves.Add(
            new CooperationWaveFactory
            {
                AvailableEnemies = Kinds,
                Spawners = spawners,
                BossSpawner = boss,
                ConfigKey = "closing_time_waves",
                Config = ClosingTimeNumbers.Waves,
            }
        );
        waves.Add(new WavesController());
        return waves;
    }

    /// <summary>These guards attack nobody by themselves: they guard the best rocks.</summary>
    private static GameObject Elites()
    {
        var elites = Fight("Elites");
        elites.Add(Spawner("Sergeant", [ClosingTimePlan.SergeantsPost], goal: null, out var sergeant));
        elites.Add(Spawner("Chemist", [ClosingTimePlan.ChemistsStand], goal: null, out var chemist));
        sergeant.EnemySpawned += static guard => guard.GameObject.Add<RegisterToThirdRocksDetector>();
        elites.Add(
            new ElitesController
            {
                AvailableEnemies = Kinds,
                Spawners = [sergeant, chemist],
                Yards = ["sergeants_yard", "chemists_yard"],
                ConfigKey = "closing_time_elites",
                Config = ClosingTimeNumbers.Elites,
            }
        );
        elites.Add(
            new GameObject("Yards")
            {
                new CustomDetectorsHolder(),
                Yard("sergeants_yard", ClosingTimePlan.SergeantsPost, SergeantsYard),
                Yard("chemists_yard", ClosingTimePlan.ChemistsStand, ChemistsYard),
            }
        );
        return elites;
    }

    private static IEnemyTemplate Find(Kind kind) =>
        kind switch
        {
            Kind.Nib => Nibs.OnFloor(Floor),
            Kind.Damp => Damps.OnFloor(Floor),
            Kind.Stapler => Staplers.OnFloor(Floor),
            Kind.Stamper => Stampers.OnFloor(Floor),
            Kind.Shredder => Shredders.OnFloor(Floor),
            Kind.Courier => Couriers.OnFloor(Floor),
            Kind.Sergeant => SergeantBolts.OnFloor(Floor),
            Kind.Chemist => NightChemists.OnFloor(Floor),
            Kind.Bailiff => Bailiff.Template,
            _ => throw new ArgumentOutOfRangeException(nameof(kind), kind, "Nobody is called so."),
        };

    private static GameObject Yard(string id, Vector2 post, float radius)
    {
        var yard = StaffBody.Eyes(radius);
        yard.Transform.Position += new Vector3(post.X, 0, post.Y);
        yard.Add(new DetectorIdentifier { Id = id });
        return yard;
    }

    private static GameObject Fight(string name) =>
        new(name)
        {
            new NetworkObject(),
            new NetworkEnemyFactory { DropCurrency = Currencies.MatchCoins },
            new NetworkCombatZone(),
        };

    private static GameObject Spawner(string name, Vector2[] ways, Transform? goal, out NetworkEnemySpawner spawner)
    {
        spawner = new NetworkEnemySpawner
        {
            Goal = goal,
            PlayersMeant = ClosingTimeNumbers.Players,
            SpawnInterval = .9f,
            SpawnEffectPool = MatchArrivals.BurstPool,
        };
        var place = new GameObject(name, at: new(ways[0].X, 0, ways[0].Y))
        {
            new NetworkObject(),
            spawner,
            new SpawnerExpReward(),
        };
        // Side by side, so that no enemy comes out of another one.
        foreach (var (x, z) in ((float, float)[])[(0, 0), (1.6f, 1), (-1.3f, 1.4f)])
        foreach (var way in ways)
        {
            var toTill = ClosingTimePlan.Till - way;
            place.Add(
                new GameObject(
                    "Place",
                    at: new(way.X - ways[0].X + x, 0, way.Y - ways[0].Y + z),
                    turn: new(0, MathF.Atan2(toTill.X, toTill.Y) * 180 / MathF.PI, 0)
                )
                {
                    new SphereCollider { Radius = 1.2f, IsTrigger = true },
                    new SpawnPoint(),
                }
            );
        }
        return place;
    }
}
