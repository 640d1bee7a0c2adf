using Torvik.Content.Models;
using Torvik.Content.PlaceKit;

namespace Torvik.Content.Floors;

/// <summary>
/// Three square terraces round the summit, each higher than the one before, with nothing but clouds between. The player
/// walks them against the clock, seen from above.
/// </summary>
internal static class PenthousePlan
{
    /// <summary>World units from one side of a terrace to the other.</summary>
    private const float Width = 18;

    /// <summary>The same for a camp, and for the summit.</summary>
    private const float Square = 26;
    private const float SummitSquare = 50;

    /// <summary>World units from terrace to terrace, upwards.</summary>
    public const float Rise = 4;
    public static readonly Vector2 Summit = new(98, 98);
    private static readonly CaveStone Stone = CaveStones.Penthouse;
    private static readonly Color Earth = Color.Hex(0x7D5560);

    /// <summary>The places of camps and squares at the edge of the lowest terrace.</summary>
    public static readonly Vector2 Doormen = new(96, -4);
    public static readonly Vector2 GardenParty = new(200, 208);
    public static readonly Vector2 Piano = new(-4, 208);
    public static readonly Vector2 Secretary = new(-4, 46);

    /// <summary>
    /// The middle of each chunk, in their order. Those from <see cref="FirstRich"/> on lie behind the bridge.
    /// </summary>
    public static readonly Vector2[] Chunks =
    [
        .. Row(new(21, 0), new(25, 0), 3),
        .. Row(new(121, 0), new(25, 0), 3),
        .. Row(new(196, 20), new(0, 26), 4),
        .. Row(new(196, 132), new(0, 26), 3),
        .. Row(new(176, 204), new(-25, 0), 4),
        .. Row(new(70, 204), new(-25, 0), 3),
        .. Row(new(0, 184), new(0, -28.5f), 5),
        .. Row(new(48, 28), new(24, 0), 5),
        .. Row(new(168, 48), new(0, 27), 5),
        .. Row(new(150, 176), new(-23, 0), 5),
        .. Row(new(76, 140), new(22, 0), 2),
        .. Row(new(28, 140), new(0, -24), RichCount),
        new(120, 140),
        .. Row(new(140, 120), new(0, -22), 3),
        new(139, 55),
        .. Row(new(114, 56), new(-23, 0), 2),
    ];
    public const int FirstRich = 42;
    public const int RichCount = 3;

    /// <summary>A waypoint every five chunks, and one in front of the last steps.</summary>
    public static readonly (float X, float Z)[] Waypoints =
    [
        (88, -8),
        (190, 2),
        (196, 116.4f),
        (192, 212),
        (85.5f, 205),
        (4, 202),
        (-1, 36),
        (27, 31),
        (172, 24),
        (164, 174),
        (32, 180),
        (53, 104),
        (137, 138),
    ];

    /// <summary>The paved ground.</summary>
    public static readonly FloorPlan Terraces = AddTerraces(new FloorPlan { Wobble = 0 });

    /// <summary>Three stairs, from their lower end, and the bridge.</summary>
    public static readonly (Vector3 From, Vector3 To, float Width)[] Ways =
    [
        (new(8.8f, 0, 27), new(19.2f, Rise, 27), 6.6f),
        (new(43, Rise, 167.2f), new(43, Rise * 2, 156.8f), 6.6f),
        (new(64.8f, Rise * 2, 98), new(73.2f, Rise * 3, 98), 6.6f),
        (new(28, Rise, 169), new(28, Rise, 157), 3.6f),
    ];

    /// <summary>All ground on which people can walk.</summary>
    public static readonly FloorPlan Floor = AddWays(AddTerraces(new FloorPlan { Wobble = 0 }));

    /// <summary>The beds where rocks have broken through the slabs.</summary>
    private static readonly FloorPlan Beds = Chunks.Aggregate(
        new FloorPlan { Wobble = 4 },
        static (plan, chunk) => plan.Room(chunk.X, chunk.Y, 8.4f)
    );

    /// <summary>The places where people fight.</summary>
    private static readonly FloorPlan Arenas = new FloorPlan { Wobble = 0 }
        .Hall(Doormen.X, Doormen.Y, Square, Square)
        .Hall(GardenParty.X, GardenParty.Y, Square, Square)
        .Hall(Secretary.X, Secretary.Y, Square, Square)
        .Hall(Summit.X, Summit.Y, SummitSquare, SummitSquare);

    public static IReadOnlyList<Model> Slabs { get; } =
        Paving.Lay("Penthouse terrace", Floor.Min, Floor.Max, HeightAt, ColorAt, Penthouse.MarbleLow);

    /// <summary>
    /// The places of the parapet that keeps people from the clouds: one every two units, with the way out.
    /// </summary>
    public static IReadOnlyList<(Vector2 Place, Vector2 Out)> Edges { get; } =
    [.. Paving.FindEdges(Floor.Min, Floor.Max, HeightAt).Where(static edge => !IsOnWay(edge.Place))];

    private static IEnumerable<Vector2> Row(Vector2 first, Vector2 step, int count) =>
        Enumerable.Range(0, count).Select(i => first + step * i);

    private static FloorPlan AddTerraces(FloorPlan plan)
    {
        // The lowest one begins in its south-western corner and ends short of it.
        plan.Hall(98, 0, 214, Width).Hall(196, 102, Width, 222).Hall(98, 204, 214, Width).Hall(0, 117, Width, 192);
        foreach (var place in (Vector2[])[Doormen, GardenParty, Piano, Secretary])
            plan.Hall(place.X, place.Y, Square, Square);

        plan.Hall(98, 28, 158, Width, height: Rise)
            .Hall(168, 102, Width, 166, height: Rise)
            .Hall(98, 176, 158, Width, height: Rise)
            .Hall(28, 115, Width, 88, height: Rise);

        plan.Hall(56, 98, Width, 102, height: Rise * 2)
            .Hall(98, 140, 102, Width, height: Rise * 2)
            .Hall(140, 98, Width, 102, height: Rise * 2)
            .Hall(112, 56, 74, Width, height: Rise * 2)
            .Hall(48, 148, 18, 18, height: Rise * 2);
        return plan.Hall(Summit.X, Summit.Y, SummitSquare, SummitSquare, height: Rise * 3);
    }

    private static FloorPlan AddWays(FloorPlan plan)
    {
        foreach (var (from, to, width) in Ways)
            plan.Ramp(width, from, to);
        return plan;
    }

    private static float? HeightAt(Vector2 place) => Terraces.RoomAt(place) > 0 ? Terraces.HeightAt(place) : null;

    private static bool IsOnWay(Vector2 place) =>
        Ways.Any(way => DistanceTo(place, way.From.AsXZ(), way.To.AsXZ()) < way.Width / 2 + .7f);

    private static float DistanceTo(Vector2 place, Vector2 from, Vector2 to)
    {
        var part = Math.Clamp(Vector2.Dot(place - from, to - from) / (to - from).LengthSquared(), 0, 1);
        return Vector2.Distance(place, Vector2.Lerp(from, to, part));
    }

    /// <summary>The colour of the ground: large squares, a dark border, and earth where the rocks grow.</summary>
    private static Color ColorAt(Vector2 place)
    {
        const float Border = 1.4f;

        var uneven = .05f * (Noise.Hash((int)place.X, (int)place.Y) - .5f);
        if (Terraces.RoomAt(place) < Border)
            return Penthouse.MarbleLow.Times(.8f + uneven);
        if (Beds.RoomAt(place) > 0)
            return Earth.Times(.95f + uneven * 3);
        var isDark = ((int)MathF.Floor(place.X / 4) + (int)MathF.Floor(place.Y / 4)) % 2 == 0;
        if (Arenas.RoomAt(place) > 0)
            return (isDark ? Penthouse.CoolLow : Penthouse.CoolMarble).Times(.95f + uneven);
        return (isDark ? Penthouse.MarbleLow.Mix(Stone.Floor, .45f) : Stone.Floor.Mix(Penthouse.Marble, .6f)).Times(
            1 + uneven
        );
    }
}
