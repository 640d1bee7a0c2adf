using Torvik.Content.PlaceKit;

namespace Torvik.Content.Bosses;

/// <summary>
/// The head of the queue: a throne, a number, and a great deal of velvet rope. The middle stays free for 14 units.
/// </summary>
[Content]
public static class BorrikHall
{
    /// <summary>World units from the middle of the hall to the throne.</summary>
    private const float ThronePlace = 15.5f;

    private static readonly Vector3 ThroneFloor = WorldScale.ToObject(BorrikFurniture.ThroneFloor);

    /// <summary>Where the ticket of a player who is next hangs, and how it is read.</summary>
    internal static readonly Vector3 OverHead = new(0, 3.7f, 0);
    internal static readonly Quaternion ToCamera = Angles.ToRotation(new(-40, 180, 0));

    /// <summary>The throne with its number board, and its owner.</summary>
    private static GameObject Throne() =>
        new("Throne", size: new(BorrikFigure.Size))
        {
            new MeshRenderer { Model = BorrikFurniture.Throne },
            new GameObject("Floor", ThroneFloor, size: new(1 / BorrikFigure.Size))
            {
                BorrikFigure.Usher().As(out var usher),
            },
            new GameObject("Posts")
            {
                new GameObject("Right", WorldScale.ToObject(new(-1.85f, .5f, .9f)))
                {
                    new MeshRenderer { Model = QueuePosts.Post },
                },
                new GameObject("Left", WorldScale.ToObject(new(1.85f, .5f, .9f)))
                {
                    new MeshRenderer { Model = QueuePosts.Post },
                },
            }.As(out var posts),
            // On the slope in front of the dais.
            new GameObject("Board", WorldScale.ToObject(new(0, .30f, 1.92f)), new(-52, 0, 0))
            {
                new MeshRenderer { Model = QueueNumbers.Board },
                new NumberBoard().As(out var board),
            },
            new HeadOfTheQueue
            {
                Usher = usher,
                Posts = posts,
                Board = board,
            },
            Light(-1.9f, 1.1f, -.4f, Color.Hex(0xFF8A3A), 3),
            Light(1.9f, 1.1f, -.4f, Color.Hex(0xFF8A3A), 3),
            // This light shows his face.
            Light(0, 4.6f, 3.4f, Color.Hex(0xFFE8D0), 3),
        };

    /// <summary>The ticket of the player who is next.</summary>
    public static GameObject YourNumber() =>
        new("Your number", size: new(1.2f))
        {
            new MeshRenderer { Model = QueueNumbers.Ticket, CastsShadow = false },
            new Halo
            {
                Color = Color.Hex(0xFFC870),
                Brightness = .1f,
                Radius = 2,
            },
        };

    /// <param name="cave">A room with a radius of 24 round the place. The throne stands at its northern end.</param>
    public static void Furnish(CaveBuilder cave, float x, float z)
    {
        cave.Put(BorrikFloor.Grate, x, z);
        cave.Keep(x, z, 16);
        cave.Root.Add(ArenaLight.Above(x, z, Color.Hex(0xFFD0A8)));
        var embers = BorrikEffects.Embers();
        embers.Transform.LocalPosition = new(x, 0, z);
        cave.Root.Add(embers);
        PlaceThrone(cave, x, z);
        cave.Put(QueueNumbers.TicketMachine, x - 4.6f, z - 17.5f, room: .6f, facing: 20);
        Fence(cave, x, z);
        Heat(cave, x, z);
        Queue(cave, x, z);
    }

    /// <summary>He lands in front of the throne.</summary>
    private static void PlaceThrone(CaveBuilder cave, float x, float z)
    {
        const float Below = ThronePlace - ThroneSeat.Distance;

        var landing = Below - ThroneFloor.Z * BorrikFigure.Size;
        var court = BossCourt.Zone("borrik", GrandUsher.Template, at: new(0, 0, landing), turn: 180);
        var throne = Throne();
        throne.Transform.LocalPosition = new(0, 0, ThronePlace);
        throne.Transform.LocalAngles = new(0, 180, 0);
        court.Add(throne);
        cave.Stand(court, x, z, facing: 180);
        foreach (var side in (float[])[-2.6f, 0, 2.6f])
        {
            cave.Block(x + side, z + ThronePlace - 1.6f, 2.2f);
            cave.Block(x + side, z + ThronePlace + 2.4f, 2.6f);
        }
    }

    /// <summary>Furnaces that look over the rope. Where a sixth would stand is the way home.</summary>
    private static void Heat(CaveBuilder cave, float x, float z)
    {
        const float Radius = 20;
        const float LightRadius = 17.4f;

        foreach (var angle in (float[])[-112, -78, -44, 44, 78])
        {
            var (sine, cosine) = MathF.SinCos(angle * MathF.PI / 180);
            var furnace = BorrikFurniture.Furnace;
            cave.Put(furnace, x + sine * Radius, z + cosine * Radius, room: 1.7f, facing: angle * -.5f);
            cave.Light(x + sine * LightRadius, 2, z + cosine * LightRadius, Color.Hex(0xFFA258), 5, 12, flicker: .08f);
        }
    }

    /// <summary>Everybody who is in front of you in the queue, or what they have left there.</summary>
    private static void Queue(CaveBuilder cave, float x, float z)
    {
        const float Radius = 18.8f;

        float[] angles = [-148, -132, -95, -61, -29, 29, 61, 95, 132, 148];
        for (var i = 0; i < angles.Length; i++)
        {
            var (sine, cosine) = MathF.SinCos(angles[i] * MathF.PI / 180);
            var thing = PlaceKeepers.All[i * 3 % PlaceKeepers.All.Count];
            cave.Put(thing, x + sine * Radius, z + cosine * Radius, room: .6f, facing: angles[i] * -.2f, scale: 1.2f);
        }
    }

    /// <summary>Velvet rope, all round the room. It is open where the player comes in and where it ends.</summary>
    private static void Fence(CaveBuilder cave, float x, float z)
    {
        const int Posts = 30;
        const float Radius = 17;
        const float HalfOpening = 5.5f;

        for (var i = 0; i < Posts; i++)
        {
            var angle = (i + .5f) * 360f / Posts;
            var (sine, cosine) = MathF.SinCos(angle * MathF.PI / 180);
            if (MathF.Abs(sine) * Radius > HalfOpening)
                cave.Put(
                    QueuePosts.Barrier,
                    x + sine * Radius,
                    z + cosine * Radius,
                    facing: 180 - angle - 180f / Posts
                );
        }
    }

    private static GameObject Light(float x, float y, float z, Color color, float brightness) =>
        new("Light", WorldScale.ToObject(new(x, y, z)))
        {
            new FixedLight
            {
                Color = color,
                Intensity = brightness,
                Range = 11,
            },
        };
}
