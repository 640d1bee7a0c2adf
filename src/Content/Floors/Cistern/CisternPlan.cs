using Torvik.Content.PlaceKit;

namespace Torvik.Content.Floors;

/// <summary>
/// Three rings of quays round a lake, each lower than the one before. The player walks them against the clock, seen
/// from above; 0 degrees is the lake's southern shore, 90 the eastern one.
/// </summary>
internal static class CisternPlan
{
    /// <summary>Radius and height of each quay's middle, from the outer one in.</summary>
    public static readonly (float Radius, float Height)[] Rings = [(118, 6), (86, 3), (54, 0)];

    /// <summary>World units from one side of a quay to the other.</summary>
    public const float QuayWidth = 17.5f;
    public const float CanalWidth = 14.8f;
    public const float TableRadius = 24;

    /// <summary>The places of the stairs that lead down from a ring to the next, in degrees.</summary>
    public static readonly float[] Stairs = [319, 281];

    /// <summary>The way over the lake to the table, in degrees.</summary>
    public const float Causeway = 298;

    /// <summary>The place of the bridge to the richer corner, in degrees.</summary>
    public const float Bridge = 298;

    /// <summary>The degrees between which water runs between two rings. Elsewhere there is rock.</summary>
    public static readonly (float From, float To)[][] Canals =
    [
        [(10, 45), (65, 191), (213, 322)],
        [(-10, 326)],
    ];
    public static readonly float[] CanalRadii = [Rings[0].Radius - 16, Rings[1].Radius - 16];

    /// <summary>Rafts, from the middle quay to the lowest one.</summary>
    public static readonly (string Name, float From, float To)[] Ferries =
    [
        ("cistern_raft_south", 25.5f, 31),
        ("cistern_raft_north", 153.4f, 141),
    ];
    public static readonly (float From, float To) CornerCanal = (292, 334);
    public static readonly float CornerRadius = Rings[0].Radius + 24;
    public static readonly float CornerCanalRadius = Rings[0].Radius + 12;

    /// <summary>The basin with the plug, and the shaft of the sunken lift.</summary>
    public static readonly Vector2 Plug = On(1, 268);
    public static readonly Vector2 LiftShaft = On(0, 205, 7);
    public const float PlugRadius = 4.4f;
    public const float ShaftRadius = 1.9f;

    public static Vector2 Lake => new(0, Rings[0].Radius);

    public static FloorPlan Floor { get; } = Draw();

    public static Vector2 At(float degrees, float radius) => PlanArc.At(Lake, radius, degrees);

    /// <summary>A place on a ring, at that distance from its middle.</summary>
    public static Vector2 On(int ring, float degrees, float outwards = 0) => At(degrees, Rings[ring].Radius + outwards);

    /// <summary>Places along a ring, at that distance from each other in world units.</summary>
    public static IEnumerable<Vector2> Along(int ring, float from, int count, float spacing)
    {
        var radius = Rings[ring].Radius;
        for (var i = 0; i < count; i++)
            yield return At(from + i * spacing / radius * 180 / MathF.PI, radius);
    }

    private static FloorPlan Draw()
    {
        var plan = new FloorPlan { Wobble = 0 };
        AddRing(plan, 0, -5, 325);
        AddRing(plan, 1, 314, 645);
        AddRing(plan, 2, 276, 632);
        plan.Arc(QuayWidth, ToSpace(Lake, Rings[0].Height), CornerRadius, 294, 332);
        for (var i = 0; i < Canals.Length; i++)
            foreach (var (from, to) in Canals[i])
                plan.ChasmArc(CanalWidth, Lake, CanalRadii[i], from, to);
        plan.ChasmArc(6.5f, Lake, CornerCanalRadius, CornerCanal.From, CornerCanal.To);
        plan.Chasm(PlugRadius * 2, Plug, Plug);
        plan.Chasm((Rings[2].Radius - QuayWidth / 2) * 2, Lake, Lake);

        // Camps, and the ways over the water.
        AddCamp(plan, 0, 54.7f, outwards: 2);
        AddCamp(plan, 0, 202, outwards: 2);
        AddCamp(plan, 1, 336);
        plan.Chasm(ShaftRadius * 2, LiftShaft, LiftShaft);
        plan.Room(Lake.X, Lake.Y, TableRadius);
        for (var i = 0; i < Stairs.Length; i++)
            plan.Ramp(6.4f, Over(Stairs[i], i, 7.6f), Over(Stairs[i], i + 1, -7.6f));
        plan.Ramp(5.6f, Over(Causeway, 2, 6), ToSpace(At(Causeway, TableRadius - 2), 0));
        plan.Ramp(3.6f, Over(Bridge, 0, -6), ToSpace(At(Bridge, CornerRadius - 6), Rings[0].Height));
        return plan;
    }

    /// <summary>A place on a ring, at that distance inwards from its middle.</summary>
    private static Vector3 Over(float degrees, int ring, float inwards) =>
        ToSpace(At(degrees, Rings[ring].Radius - inwards), Rings[ring].Height);

    private static Vector3 ToSpace(Vector2 place, float height) => new(place.X, height, place.Y);

    private static void AddCamp(FloorPlan plan, int ring, float degrees, float outwards = 0)
    {
        const float Radius = 11;

        var middle = On(ring, degrees, outwards);
        plan.Room(middle.X, middle.Y, Radius, Rings[ring].Height);
    }

    private static void AddRing(FloorPlan plan, int ring, float from, float to) =>
        plan.Arc(QuayWidth, ToSpace(Lake, Rings[ring].Height), Rings[ring].Radius, from, to);
}
