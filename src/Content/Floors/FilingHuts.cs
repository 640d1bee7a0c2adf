using Oskel;
using Torvik.Collectables;
using Torvik.Combat;
using Torvik.Content.Enemies;
using Torvik.Content.Items;
using Torvik.Content.Models;
using Torvik.Content.PlaceKit;
using Torvik.Content.Sounds;
using Torvik.Enemies.Buildings;
using Torvik.Enemies.Spawning;
using Torvik.Enemies.Zones;
using Torvik.Hero;
using Torvik.Places;

namespace Torvik.Content.Floors;

/// <summary>Huts of filing cabinets that keep sending clerks until they break or nobody is left in them.</summary>
public static class FilingHuts
{
    /// <summary>The hut has the health of that many of the clerks who live in it.</summary>
    private const int HealthInClerks = 3;
    private const float SecondsBetweenClerks = 3.5f;
    private const float ArmLength = 3.4f;

    private static readonly Color Inside = Color.Hex(0xFFB060);

    /// <param name="camp">The camp to which it belongs: it is not won while the hut stands.</param>
    /// <param name="floor">
    /// The floor's number, from 0: on higher floors, the card that is found in the hut is rarer.
    /// </param>
    public static void FilingHut(this CaveBuilder cave, GameObject camp, float x, float z, int floor, SpawnSet staff) =>
        cave.FilingHut(camp, camp, new(x, z), floor, staff);

    /// <summary>Several huts whose clerks count for all: they suffer together, and fall together.</summary>
    /// <param name="staff">The clerks of each hut.</param>
    /// <inheritdoc cref="FilingHut(CaveBuilder,GameObject,float,float,int,SpawnSet)"/>
    public static void JoinedHuts(
        this CaveBuilder cave,
        GameObject camp,
        int floor,
        SpawnSet staff,
        params ReadOnlySpan<Vector2> places
    )
    {
        var huts = new GameObject("Filing Huts") { new EnemyBuildingGroup() };
        camp.Add(huts);
        foreach (var place in places)
            cave.FilingHut(camp, huts, place, floor, staff);
    }

    /// <param name="group">The parent of the hut: the camp, or an object in its middle.</param>
    private static void FilingHut(
        this CaveBuilder cave,
        GameObject camp,
        GameObject group,
        Vector2 at,
        int floor,
        SpawnSet staff
    )
    {
        var (x, z) = (at.X, at.Y);
        var hut = Hut(staff, out var building);
        hut.Add(Find(floor, out var find));
        // One card for each victory: the hut of a camp that is left is built up again within seconds.
        building.OnFallen.Add(() => find.Drop(onDropped: () => find.CanDrop = false));
        camp.Need<CombatZone>().OnCompleted.Add(() => find.CanDrop = true);
        var place = new Vector3(x, cave.HeightAt(x, z), z);
        hut.Transform.LocalPosition = camp.Transform.ToLocalPoint(place);
        group.Add(hut);
        // The hut's foot also stays when a won camp has put the hut away: nobody gets across, so it has to be seen.
        cave.Put(CampProps.HutFloor, x, z, room: 1.9f, facing: 180);
        cave.Keep(x, z, 3);
    }

    /// <summary>The card that was filed there.</summary>
    private static GameObject Find(int floor, out RandomCollectableDropper find) =>
        new("Find", at: new(0, 0, -1.6f))
        {
            (
                find = new RandomCollectableDropper
                {
                    Cards = CardPacks.OfFloor(floor),
                    CollectableAsset = LooseCards.Pool,
                    DestroyDropOnDestroy = true,
                }
            ),
        };

    private static GameObject Hut(SpawnSet staff, out EnemyBuilding building) =>
        new("Filing Hut", layer: WorldLayers.Enemies)
        {
            new BoxCollider { Size = new(4, 3.6f, 3.4f), Centre = new(0, 1.8f, 0) },
            new LegacyHealth
            {
                InitHealth = staff.Template.HealthNow * HealthInClerks,
                HealthBarPool = HealthBars.SpawnerBars,
                BarOffset = new(0, 4.4f, 0),
                ShowOnStart = false,
                NotLoadingTurboMode = true,
            },
            new LegacyHealthPresenter(),
            // The parts break off in this order, so that nothing hangs in the air.
            Part("Roof", CampProps.HutRoof, new(0, 2.8f, .2f)),
            Part("Drawer", CampProps.HutDrawer, new(-1.35f, 1.1f, -1.1f)),
            Part("Drawer", CampProps.HutDrawer, new(1.35f, 1.8f, -1.1f)),
            Part("Left wall", CampProps.HutWall, new(-1.35f, .2f, .2f)),
            Part("Right wall", CampProps.HutWall, new(1.35f, .2f, .2f)),
            new GameObject("Glow", at: new(0, 1.4f, -.6f))
            {
                new PointLight
                {
                    Color = Inside,
                    Intensity = 3,
                    Range = 6,
                },
            }.As(out var glow),
            Near(out var near),
            StaffParticles.Papers(height: 2).Out(out ParticleSystem papers),
            GameSounds.RamThud.ToObject(out var crash),
            new GameObject("Door", at: new(0, 0, -3.2f), turn: new(0, 180, 0))
            {
                new EnemySpawner
                {
                    SpawnSettings = [staff],
                    SpawnInterval = SecondsBetweenClerks,
                    SpawnedLimit = 2,
                    SpawnEffectPool = StaffArrival.Pool,
                },
            },
            (
                building = new EnemyBuilding
                {
                    PlayerDetector = near,
                    FloorLight = glow,
                    HitParticle = papers,
                    OnFallen = { crash.PlaySound, static () => CameraRig.Main?.Shake(2, .4f) },
                }
            ),
        };

    private static GameObject Near(out PlayerDetector detector) =>
        new("Near")
        {
            new SphereCollider { Radius = ArmLength * 2, IsTrigger = true },
            new PlayerDetector().As(out detector),
        };

    private static GameObject Part(string name, Model model, Vector3 at) =>
        new(name, at: at, layer: WorldLayers.Ore)
        {
            new MeshRenderer { Model = model },
            new SphereCollider { Radius = .3f },
            new Rigidbody { Kinematic = true, Mass = 3 },
            new EnemyBuildingPart(),
        };
}
