using Oskel;
using Torvik.Content.PlaceKit;
using Torvik.Content.Sounds;
using Torvik.Enemies.Arenas;

namespace Torvik.Content.Bosses;

/// <summary>
/// Where Lord Tithe receives: eight doors round a dance floor, and he never takes the one that you watch.
/// </summary>
[Content]
public static class Ballroom
{
    /// <summary>Opens a door: a parameter of its animator.</summary>
    public static readonly AnimBool IsOpen = new("Open");

    private const int Doors = 8;

    /// <summary>World units from the middle to the doors.</summary>
    private const float Rim = 20.5f;
    private const string Left = "Left";
    private const string Right = "Right";

    private static readonly Color Gold = Color.Hex(0xFFC868);

    private static readonly AnimatorController Leaves = new()
    {
        ["Closed"] = new(Swing("Closed", 0)) { { IsOpen, "Open", 0 } },
        ["Open"] = new(Swing("Open", 105)) { { !IsOpen, "Closed", .35f } },
    };

    /// <summary>The places where people stand who come in by the doors, in world units from the middle.</summary>
    public static IReadOnlyList<Vector3> Doorsteps { get; } = [.. Ring(Rim - 2.2f)];

    /// <summary>A door that bangs open when he comes and when he goes.</summary>
    public static GameObject Door() =>
        new("Ballroom Door")
        {
            new MeshRenderer { Model = BallroomProps.DoorFrame },
            new GameObject(Left, at: BallroomProps.LeafPlace with { X = -BallroomProps.LeafPlace.X })
            {
                new GameObject("Leaf", turn: new(0, 180, 0)) { new MeshRenderer { Model = BallroomProps.DoorLeaf } },
            },
            new GameObject(Right, at: BallroomProps.LeafPlace) { new MeshRenderer { Model = BallroomProps.DoorLeaf } },
            new Animator { Controller = Leaves },
        };

    /// <param name="cave">A room with a radius of 24 round the place.</param>
    public static void Furnish(CaveBuilder cave, float x, float z)
    {
        cave.Put(BallroomProps.DanceFloor, x, z);
        cave.Keep(x, z, 15.5f);
        cave.Root.Add(
            new GameObject("Light from above", at: new(x, 14, z))
            {
                new FixedLight
                {
                    Color = Color.Hex(0xFFE2C0),
                    Intensity = 3.4f,
                    Range = 25,
                },
            }
        );
        Hang(cave, x, z + 13);
        var doors = new List<GameObject>();
        for (var i = 0; i < Doors; i++)
        {
            var (sine, cosine) = MathF.SinCos((i + .5f) / Doors * MathF.Tau);
            var (atX, atZ) = (x - sine * Rim, z - cosine * Rim);
            doors.Add(AddDoor(cave, atX, atZ, i));
            cave.Light(atX + sine * 2.6f, 4.6f, atZ + cosine * 2.6f, Gold, 6, 12, flicker: .03f);
            var (besideX, besideZ) = PlaceBeside(x, z, i);
            if (besideZ > z + 12)
                cave.PutWide(BallroomProps.Abacus, besideX, besideZ, 5.4f, .8f);
            else if (i % 2 == 0)
                cave.Heap(
                    besideX,
                    besideZ,
                    .9f,
                    BallroomProps.GiltChair,
                    BallroomProps.Buttons,
                    BallroomProps.GiltChair
                );
            else
                cave.Put(BallroomProps.Buttons, besideX, besideZ, room: 1.1f, scale: 1.3f);
        }
        AddCourt(cave, x, z, doors);
    }

    /// <summary>He comes and goes three units in front of each door.</summary>
    private static void AddCourt(CaveBuilder cave, float x, float z, IReadOnlyList<GameObject> doors)
    {
        const float Radius = 14;

        var court = BossCourt.Zone("tithe", Auditor.Template, at: new(0, 0, 7), turn: 180);
        var spots = new GameObject("Spots") { new EnemyTeleportLocations() };
        foreach (var place in Ring(Radius))
            spots.Add(new GameObject("Spot", at: place));
        court.Add(spots);
        court.Add(BossCourt.HatchedEgg(new(-9, 0, 14)));
        court.Add(GameSounds.DoorOpens.ToObject(out var bang, volume: .55f, pitchDeviation: .08f));
        court.Add(new BallroomDoors { Doors = doors, Sound = bang });
        cave.Stand(court, x, z, facing: 180);
    }

    /// <summary>A place in front of each door.</summary>
    private static IEnumerable<Vector3> Ring(float radius) =>
        from door in Enumerable.Range(0, Doors)
        let way = MathF.SinCos((door + .5f) / Doors * MathF.Tau)
        select new Vector3(-way.Sin, 0, -way.Cos) * radius;

    /// <summary>Low enough to be seen, and never between the eye and the dancers.</summary>
    private static void Hang(CaveBuilder cave, float x, float z)
    {
        const float Height = 5.4f;

        cave.Put(BallroomProps.Chandelier, x, z, scale: 1.3f, lift: Height);
        cave.Light(x, Height - 1, z, Gold, 7, 15, flicker: .02f);
    }

    private static (float X, float Z) PlaceBeside(float x, float z, int door)
    {
        var (sine, cosine) = MathF.SinCos((door + 1f) / Doors * MathF.Tau);
        return (x - sine * 19.5f, z - cosine * 19.5f);
    }

    private static GameObject AddDoor(CaveBuilder cave, float x, float z, int number)
    {
        var door = Door();
        door.Transform.LocalPosition = new(x, 0, z);
        door.Transform.LocalAngles = new(0, (number + .5f) * 360 / Doors, 0);
        cave.Root.Add(door);
        cave.Block(x, z, 1.6f);
        return door;
    }

    private static Clip Swing(string name, float degrees)
    {
        const float Seconds = .25f;

        return new Clip(name, Seconds)
            .Move(Channel.Turn, Left, E.Back, (0, 0, 0, 0), (Seconds, 0, degrees, 0))
            .Move(Channel.Turn, Right, E.Back, (0, 0, 0, 0), (Seconds, 0, -degrees, 0));
    }
}
