using Torvik.Bosses;
using Torvik.Combat;
using Torvik.Content.Economy;
using Torvik.Content.Enemies;
using Torvik.Enemies.Targets;
using Torvik.Multiplayer;

namespace Torvik.Content.Matches;

/// <summary>
/// Guards for the better rocks, two in the street, one for each side. They don't mind passers-by, only players who dig
/// there. All clerks leave them alone.
/// </summary>
[Content]
public static class RockGuards
{
    private const int Sergeant = 0;
    private const int Chemist = 1;

    /// <summary>How far guards leave their post, in world units: no further than to their own rocks.</summary>
    private const float GuardedDistance = 9.5f;

    public static PoolData SergeantPool => Assets.Asset<PoolData>(static pool => pool.Reference = RoadSergeant);
    public static PoolData ChemistPool => Assets.Asset<PoolData>(static pool => pool.Reference = GardenChemist);

    public static NetworkEnemyTemplateSO SergeantOnDuty =>
        Assets.Asset<NetworkEnemyTemplateSO>(static guard => guard.EnemyPrefab = SergeantPool);
    public static NetworkEnemyTemplateSO ChemistOnDuty =>
        Assets.Asset<NetworkEnemyTemplateSO>(static guard => guard.EnemyPrefab = ChemistPool);

    /// <summary>A remote text in the same form may replace it.</summary>
    private static WaveConfiguration.Config Numbers =>
        new()
        {
            Delay = 1,
            Waves =
            [
                Guard(Sergeant, health: 800, damage: 14, tokens: 80),
                Guard(Sergeant, health: 800, damage: 14, tokens: 80),
                Guard(Chemist, health: 600, damage: 12, tokens: 60),
                Guard(Chemist, health: 600, damage: 12, tokens: 60),
            ],
        };

    public static GameObject RoadSergeant() => OnDuty(SergeantBolts.SergeantBoltBody());

    public static GameObject GardenChemist() => OnDuty(NightChemists.NightChemistBody());

    internal static GameObject Build()
    {
        NetworkEnemySpawner[] posts =
        [
            .. Garden.Both.Select(static garden => Post(garden.At(NeighboursPlan.RoadWorksPost))),
            .. Garden.Both.Select(static garden => Post(garden.At(NeighboursPlan.RockeryGuard))),
        ];
        return new GameObject("Rock guards")
        {
            new NetworkObject(),
            new NetworkCombatController(),
            new NetworkEnemyFactory { DropCurrency = Currencies.MatchCoins },
            new NetworkCombatZone(),
            new ElitesController
            {
                AvailableEnemies = [SergeantOnDuty, ChemistOnDuty],
                Spawners = posts,
                ConfigKey = "neighbours_guards",
                Config = Numbers,
            },
        }[posts.Select(static post => post.GameObject)];
    }

    private static NetworkEnemySpawner Post(Vector2 place)
    {
        var spawner = new NetworkEnemySpawner { SpawnEffectPool = MatchArrivals.BurstPool };
        _ = new GameObject("Post", at: new(place.X, 0, place.Y)) { new NetworkObject(), spawner };
        return spawner;
    }

    private static WaveConfiguration.Wave Guard(int kind, int health, int damage, int tokens) =>
        new()
        {
            Enemies =
            [
                new()
                {
                    Index = kind,
                    Health = health,
                    Damage = damage,
                    CurrencyDrop = tokens,
                },
            ],
        };

    private static GameObject OnDuty(GameObject guard)
    {
        // Several of them may be in a fight at once, where the screen has room for one name.
        guard = guard.Without([typeof(HealthGlobalPresenter)]);
        guard.Need<LegacyHealth>().ShowBar = true;
        guard.Add(new LegacyHealthPresenter());
        guard.Add(new TeamMember { Team = TeamManager.Bystanders });
        guard.Add(new StaysAtPost());
        guard.GetInChildren<TriggerDetector>()!.GameObject.Add(new Forbearance());
        guard.Need<Loyalty>().GuardedDistance = GuardedDistance;
        return guard;
    }
}
