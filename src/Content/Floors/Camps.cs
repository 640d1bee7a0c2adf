using Torvik.Cameras;
using Torvik.Collectables;
using Torvik.Content.Enemies;
using Torvik.Content.Hero;
using Torvik.Content.Models;
using Torvik.Content.PlaceKit;
using Torvik.Content.Sounds;
using Torvik.Content.Town;
using Torvik.Enemies.Arenas;
using Torvik.Enemies.Buildings;
using Torvik.Enemies.Spawning;
using Torvik.Enemies.Zones;
using Torvik.Enemies.Zones.Rewards;
using Torvik.Machines;
using Torvik.Minimap;
using Torvik.StandingStill;
using Torvik.Town.Healing;
using Torvik.Travel;

namespace Torvik.Content.Floors;

/// <summary>Rooms of a cave in which the staff waits for the player.</summary>
public static class Camps
{
    private const float Height = 8;
    private const string Fire = "Fire";

    /// <summary>The number of places where staff appears, on a ring within the room.</summary>
    private const int Places = 7;
    private const float RingPart = .62f;

    private const int MostAtOnce = 4;

    /// <summary>
    /// Seconds for which a camp stays as it is once it is left. A player who beats some of its staff outside only meets
    /// the others when he comes back.
    /// </summary>
    private const float SecondsOfPatience = 12;

    /// <summary>The number of last words.</summary>
    private const int Farewells = 8;

    /// <summary>
    /// The number of greetings that nibs have. They keep the first floors, so new players meet them again and again.
    /// </summary>
    private const int NibGreetings = 3;

    /// <summary>World units round the player in which nobody appears.</summary>
    private const float PlaceRadius = 5;

    /// <summary>
    /// Degrees by which the eye looks down: more than usual, so that the player sees the floor, and himself among the
    /// others.
    /// </summary>
    private const float Pitch = 56;

    /// <summary>
    /// The part of the player's steps that the picture goes along with, to the sides and ahead. If it followed him all
    /// the way into a corner, he would see little but rock.
    /// </summary>
    private static readonly Vector2 Follows = new(.78f, .7f);

    /// <summary>Degrees by which the picture turns away from the walls nearest to the eye.</summary>
    private const float CornerTurn = 16;

    private static readonly Color Firelight = Color.Hex(0xFFA650);

    /// <summary>
    /// A camp that can be won again and again, with a chest for it each time. Nobody knows who comes next.
    /// </summary>
    /// <param name="name">Begins with the cave's id. That the camp was won is saved under it.</param>
    /// <param name="radius">The radius of the room.</param>
    public static GameObject Camp(
        this CaveBuilder cave,
        string name,
        float x,
        float z,
        float radius,
        params SpawnSet[] staff
    )
    {
        var prize = FindPrizePlace(cave, new(x, z), radius);
        var camp = new GameObject(name, at: new(x, cave.HeightAt(x, z), z))
        {
            new BoxCollider
            {
                Centre = new(0, Height / 2 - 1, 0),
                Size = new(radius * 2, Height, radius * 2),
                IsTrigger = true,
            },
            new CombatZoneSave(),
            new MinimapDiscoverIconMarker { Discovered = new(Icons.Get("flag")), Completed = new(Icons.Get("check")) },
            new CombatZoneBuildings(),
            new EnemySpawner
            {
                SpawnSettings = staff,
                SelectSetMethod = new SpawnerRandomWithProbabilityEqualToAmountSelectMethod(),
                SpawnedLimit = MostAtOnce,
                SpawnEffectPool = StaffArrival.Pool,
            },
            new LastBlow(),
            new CombatZone
            {
                WakeDistance = radius / 2,
                RestoreDuration = new(CombatZone.RestoreDurationKey, SecondsOfPatience),
            },
            new CombatZoneAnalytics { AnalyticsId = name },
            CampPrizes.Chest(aside: prize),
            new CombatZoneRestarter { CountersPool = CampPrizes.Counters, CounterAside = prize },
            View(radius),
            Talk(staff),
        };
        if (IsLedByManager(staff))
        {
            camp.Add(new NurseReward());
            camp.Add(new LeaderStaysBeaten { Leader = staff[0].Template });
            camp.Add(Corners(radius * RingPart));
        }
        for (var i = 0; i < Places; i++)
        {
            // The next place is always three further on the ring, so that two in a row are on different sides.
            camp.Add(Place(i * 3 * 360f / Places, radius * RingPart));
        }
        cave.Root.Add(camp);
        LightFire(cave, camp, radius);
        if (Array.Exists(staff, static set => set.Template.Name == "trolley"))
            LeaveTea(camp);
        return camp;
    }

    /// <summary>A player who wins a camp where tea was served finds a biscuit by the fire.</summary>
    private static void LeaveTea(GameObject camp)
    {
        const float ToFire = .7f;

        if (camp.Find(Fire) is not { } fire)
            return;

        camp.Add(
            new GameObject("Tea", at: fire.Transform.LocalPosition * ToFire)
            {
                new CollectableDropper { CollectableAsset = TeaBiscuits.Biscuits, DropAsChild = true }.As(out var tea),
            }
        );
        camp.Add(new CombatZoneCollectableReward { Dropper = tea });
    }

    /// <summary>
    /// The middle, or the nearest spot outside the rings of machines, waypoints and traps. Nobody should do two things
    /// at once there, or be pierced while he looks into his chest.
    /// </summary>
    private static Vector3 FindPrizePlace(CaveBuilder cave, Vector2 middle, float radius)
    {
        const float Room = 1.3f;
        const float ToRings = 4.8f;
        const float Step = .5f;
        const int Ways = 16;

        var rings = cave
            .Root.GetAllInChildren<Component>(inactive: true)
            .Where(static thing => thing is UiTrigger or WayPointUnlock or FloorTrap)
            .Select(static thing => thing.Transform.Position.AsXZ())
            .Where(ring => Vector2.Distance(ring, middle) < radius + ToRings)
            .ToArray();
        if (IsClear(middle))
            return default;

        for (var away = Step; away < radius; away += Step)
        for (var i = 0; i < Ways; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / Ways);
            var place = middle + new Vector2(sine, -cosine) * away;
            if (IsClear(place) && cave.Plan.RoomAt(place) > Room && !cave.IsTaken(place, Room))
                return new(place.X - middle.X, 0, place.Y - middle.Y);
        }
        return default;

        bool IsClear(Vector2 place) => Array.TrueForAll(rings, ring => Vector2.Distance(ring, place) > ToRings);
    }

    /// <summary>A camp that has been won is cosy: a fire burns at its edge until the staff comes back.</summary>
    private static void LightFire(CaveBuilder cave, GameObject camp, float radius)
    {
        const int Tries = 24;
        const float Room = 1;
        const float EdgePart = .76f;

        for (var i = 0; i < Tries; i++)
        {
            var (sine, cosine) = MathF.SinCos((i + .5f) / Tries * MathF.Tau);
            var way = new Vector3(cosine, 0, sine) * radius * EdgePart;
            var at = camp.Transform.LocalPosition + way;
            var place = at.AsXZ();
            if (cave.Plan.RoomAt(place) < Room || cave.IsTaken(place, Room))
                continue;

            var fire = new GameObject(Fire, at: way, size: new(1.5f))
            {
                new GameObject("Flame", at: new(0, 1.9f, 0))
                {
                    new Halo { Color = Firelight, Radius = 1.3f },
                },
                new MeshRenderer { Model = MineProps.Brazier },
                new ContactShade { Radius = Room },
                new PointLight
                {
                    Color = Firelight,
                    Intensity = 6,
                    Range = 14,
                },
            };
            camp.Add(fire);
            camp.Add(new CombatZoneCompletedObjectsToggler { Objects = [fire] });
            return;
        }
    }

    private static GameObject View(float radius)
    {
        var view = new ViewAhead
        {
            Size = new(radius * 2),
            Way = default,
            Follows = Follows,
            Pitch = Pitch,
        };
        return new("View")
        {
            view,
            new PlayerDetectorCameraChanger { CameraToChangeTo = view },
            Corner(-radius, CornerTurn),
            Corner(radius, -CornerTurn),
        };
    }

    /// <param name="x">The side on which the southern corner lies.</param>
    private static GameObject Corner(float x, float turn) =>
        new("Corner", at: new(x * .7f, 1, -MathF.Abs(x) * .7f))
        {
            new BoxCollider { Size = new(MathF.Abs(x) * .6f, 4, MathF.Abs(x) * .6f), IsTrigger = true },
            new CornerCameraTurnTrigger { Turn = turn },
        };

    /// <summary>
    /// The first enemy of the first kind speaks for all. An enemy who is the only one of his kind has a voice to go
    /// with it.
    /// </summary>
    private static GameObject Talk(SpawnSet[] staff)
    {
        var voice = new AudioSource
        {
            SpatialBlend = 1,
            MinDistance = 8,
            MaxDistance = 30,
        };
        var talk = new GameObject("Talk") { voice };
        talk.Add(Townsfolk.Bubble(talk.Transform, out var bubble));
        talk.Add(
            new CampTalk
            {
                Bubble = bubble,
                Voice = voice,
                Greeter = staff[0].Template,
                Greetings =
                [
                    .. Enumerable
                        .Range(1, staff[0].Template.Name == "nib" ? NibGreetings : 1)
                        .Select(number =>
                            Townsfolk.Line(
                                $"talk_{staff[0].Template.Name}_{number}",
                                IsLedByManager(staff) ? Voices.Manager : Voices.Nib
                            )
                        ),
                ],
                Farewells =
                [
                    .. Enumerable
                        .Range(0, Farewells)
                        .Select(static number => Townsfolk.Line($"talk_leaving_{number}", Voices.Nib)),
                ],
            }
        );
        return talk;
    }

    /// <summary>The places where the camp's leader can suddenly appear.</summary>
    private static GameObject Corners(float distance) =>
        new("Corners")
        {
            new EnemyTeleportLocations(),
            new GameObject("North", at: new(0, 0, distance)),
            new GameObject("East", at: new(distance, 0, 0)),
            new GameObject("South", at: new(0, 0, -distance)),
            new GameObject("West", at: new(-distance, 0, 0)),
        };

    private static bool IsLedByManager(SpawnSet[] staff) => staff[0].Amount == 1;

    /// <param name="degrees">Degrees to the right of the north.</param>
    private static GameObject Place(float degrees, float distance)
    {
        var (sine, cosine) = MathF.SinCos(degrees * MathF.PI / 180);
        return new("Place", at: new Vector3(sine, 0, cosine) * distance, turn: new(0, degrees + 180, 0))
        {
            new SphereCollider { Radius = PlaceRadius, IsTrigger = true },
            new SpawnPoint(),
        };
    }
}
