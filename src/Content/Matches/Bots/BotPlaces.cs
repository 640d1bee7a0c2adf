using Torvik.Combat;
using Torvik.Hero;
using Torvik.Multiplayer;
using Torvik.Places;

namespace Torvik.Content.Matches;

/// <summary>What everybody knows of a match's place who has been there once, put where bots find it.</summary>
static class BotPlaces
{
    private const float ShopRadius = 3.4f;
    private const float NexusRadius = 12;

    private static readonly uint Players = Layers.Mask(PlayerFacade.BodyLayer);
    private static readonly uint Enemies = Layers.Mask(WorldLayers.Enemies);

    /// <param name="place">With all that stands in it.</param>
    public static GameObject OfClosingTime(GameObject place) =>
        new GameObject("Bots' knowledge")
        {
            Home(TeamManager.NeutralTeam, ClosingTimePlan.Starts[0], ClosingTimePlan.Till),
            Shop(TeamManager.NeutralTeam, ClosingTimePlan.Shop),
            Rocks(place),
        };

    private static GameObject Home(int team, Vector2 idle, Vector2 nexus) =>
        new GameObject("Home")
        {
            new GameObject("Idle", at: On(idle)) { new CoopIdlePosition { Team = team } },
            Watch(nexus, NexusRadius, Enemies).As(out var eyes),
            new CoopMapEnemiesStatus { Team = team, NearNexusEnemyDetector = eyes.Need<TriggerDetector>() },
        };

    private static GameObject Shop(int team, Vector2 place)
    {
        var shop = Watch(place, ShopRadius, Players);
        shop.Add(
            new CoopMapShopHelper
            {
                Team = team,
                ShopDetector = shop.Need<TriggerDetector>(),
                ShopTransform = shop.Transform,
            }
        );
        return shop;
    }

    private static GameObject Rocks(GameObject place)
    {
        var rocks = new CoopMapRocksStatus();
        foreach (var rock in place.GetAllInChildren<MultiplayerRock>())
            (
                rock.Health < MatchRocks.MediumHealth ? rocks.SmallRocks
                : rock.Health < MatchRocks.LargeHealth ? rocks.MediumRocks
                : rocks.LargeRocks
            ).Add(rock);
        return new("Rocks") { rocks };
    }

    private static GameObject Watch(Vector2 place, float radius, uint whom) =>
        new("Watch", at: On(place), layer: WorldLayers.Detectors)
        {
            new SphereCollider { Radius = radius, IsTrigger = true },
            new Rigidbody { Kinematic = true },
            new TriggerDetector { Mask = whom },
        };

    private static Vector3 On(Vector2 place) => new(place.X, .2f, place.Y);
}
