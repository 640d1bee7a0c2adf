/*
 * Gives bots their knowledge of a match's place as a tree of detectors and status components, each
 * marked with the team it serves. OfClosingTime builds one set for the neutral team; OfNeighbours
 * goes through both gardens and builds a set for each. Home, Shop and Tea all get their trigger
 * sphere from Watch and hand its TriggerDetector to the component that reads it. Rocks needs no
 * sphere, as it sorts rocks that already stand in the place, so the place must be furnished first.
 */
using Torvik.Combat;
using Torvik.Hero;
using Torvik.Multiplayer;
using Torvik.Places;

namespace Torvik.Content.Matches;

/// <summary>What a player knows of a match's place who has been there once, put where bots find it.</summary>
internal static class BotPlaces
{
    private const float ShopRadius = 3.4f;
    private const float NexusRadius = 12;

    /// <summary>World units over which the nurse heals.</summary>
    private const float TeaRadius = 3;

    private static readonly uint Players = Layers.Mask(PlayerFacade.BodyLayer);
    private static readonly uint Enemies = Layers.Mask(WorldLayers.Enemies);

    /// <param name="place">The place with all that stands in it.</param>
    public static GameObject OfClosingTime(GameObject place) =>
        new GameObject("Bots' knowledge")
        {
            Home(TeamManager.NeutralTeam, ClosingTimePlan.Starts[0], ClosingTimePlan.Till),
            Shop(TeamManager.NeutralTeam, ClosingTimePlan.Shop),
            Tea(TeamManager.NeutralTeam, ClosingTimePlan.TeaTable),
            Rocks(TeamManager.NeutralTeam, place.GetAllInChildren<MultiplayerRock>()),
        };

    /// <inheritdoc cref="OfClosingTime"/>
    public static GameObject OfNeighbours(GameObject place)
    {
        var knowledge = new GameObject("Bots' knowledge");
        var rocks = place.GetAllInChildren<MultiplayerRock>();
        // The rock filter multiplies X by the garden's Side. With sides 1 and -1, a rock at X 5
        // gives 5 and -5 and goes to one garden, while a rock at X .5 gives .5 and -.5, both above
        // -1, and goes to both.
        foreach (var garden in Garden.Both)
        {
            var (start, stove) = (garden.At(NeighboursPlan.Starts[0]), garden.At(NeighboursPlan.Stove));
            knowledge.Add(Home(garden.Team, start, stove));
            knowledge.Add(Shop(garden.Team, garden.At(NeighboursPlan.Barrow) + new Vector2(0, 2.8f)));
            // No bot digs in the garden next door. The rock in the street is for both sides.
            knowledge.Add(Rocks(garden.Team, rocks.Where(rock => rock.Transform.Position.X * garden.Side > -1)));
        }
        return knowledge;
    }

    /// <summary>
    /// The initializer adds its entries in order, so Watch has to come before the status that takes
    /// its detector from eyes.
    /// </summary>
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

    private static GameObject Tea(int team, Vector2 place)
    {
        var table = Watch(place, TeaRadius, Players);
        table.Add(new CoopTeaTable { Team = team, GuestDetector = table.Need<TriggerDetector>() });
        return table;
    }

    private static GameObject Rocks(int team, IEnumerable<MultiplayerRock> all)
    {
        // Limits are tested from the lowest up and belong to the higher group: a rock with just
        // MediumHealth is a medium one. Health is read once, while the place is built.
        var rocks = new CoopMapRocksStatus { Team = team };
        foreach (var rock in all)
            (
                rock.Health < MatchRocks.MediumHealth ? rocks.SmallRocks
                : rock.Health < MatchRocks.LargeHealth ? rocks.MediumRocks
                : rocks.LargeRocks
            ).Add(rock);
        return new("Rocks") { rocks };
    }

    /// <summary>
    /// The body is kinematic, so that forces don't push the sphere away from its place.
    /// </summary>
    private static GameObject Watch(Vector2 place, float radius, uint whom) =>
        new("Watch", at: On(place), layer: WorldLayers.Detectors)
        {
            new SphereCollider { Radius = radius, IsTrigger = true },
            new Rigidbody { Kinematic = true },
            new TriggerDetector { Mask = whom },
        };

    /// <summary>
    /// A plan's Y is the world's Z: (3, 7) becomes (3, .2, 7).
    /// </summary>
    private static Vector3 On(Vector2 place) => new(place.X, .2f, place.Y);
}
