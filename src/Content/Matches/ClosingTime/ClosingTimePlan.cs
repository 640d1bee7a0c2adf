using Torvik.Content.PlaceKit;

namespace Torvik.Content.Matches;

/// <summary>
/// The market square after ten: the till in its middle, the four ways to it, and the rocks between them. World units;
/// north, where the camera looks, is +z.
/// </summary>
public static class ClosingTimePlan
{
    /// <summary>The till, for which everybody is here.</summary>
    public static readonly Vector2 Till = new(0, 1.5f);

    /// <summary>
    /// The places where the players begin and wake: on the doormats in front of the counter, which all look north.
    /// </summary>
    public static readonly Vector2[] Starts = [new(-2.4f, -7), new(2.4f, -7), new(-6.4f, -5.6f), new(6.4f, -5.6f)];

    /// <summary>The two lamp-posts that take sides.</summary>
    public static readonly Vector2[] Turrets = [new(-9.4f, 3.4f), new(9.4f, 1.4f)];

    /// <summary>
    /// The places from which clerks come, in the order in which they learn of these ways; then the gate, for the last
    /// one.
    /// </summary>
    public static readonly Vector2 Alley = new(-26.4f, 4.6f);
    public static readonly Vector2 Drain = new(15.6f, -13.4f);
    public static readonly Vector2 Roofs = new(20.6f, 13.2f);
    public static readonly Vector2 Gate = new(0, 20.4f);

    public static readonly Vector2 SmallRocks = new(-19, -9.6f);
    public static readonly Vector2 MediumRocks = new(22, -1.6f);

    /// <summary>The only large rock, in the fountain.</summary>
    public static readonly Vector2 LargeRock = new(-14.4f, 12.6f);

    /// <summary>The places where the elites wait: they start nothing, but they don't like to be disturbed.</summary>
    public static readonly Vector2 SergeantsPost = new(-23.4f, 14.8f);
    public static readonly Vector2 ChemistsStand = new(11.4f, 15.4f);

    public static readonly Vector2 Shop = new(-8.4f, -13.4f);

    /// <summary>The place where customers stand.</summary>
    public static readonly Vector2 Counter = Shop - new Vector2(0, 3.2f);
    public static readonly Vector2 TeaTable = new(5.6f, -15.4f);

    /// <summary>The reward comes down here, between the camera and the till.</summary>
    public static readonly Vector2 Prize = new(0, -8.4f);

    /// <summary>The radius of the circle round the till, in which players are at home.</summary>
    public const float HomeRadius = 7.4f;

    private const float Reach = 42;

    private static readonly Color Cobbles = Color.Hex(0x77718F);
    private static readonly Color Street = Color.Hex(0x464565);
    private static readonly Color Polished = Color.Hex(0xC4B3A0);
    private static readonly Color Home = Color.Hex(0xE3C08C);

    public static FloorPlan Ground { get; } =
        new FloorPlan { Wobble = .5f }
            .Hall(0, 0, 55, 40)
            .Way(6.6f, new(-24, 4.6f), new(-34, 4.6f))
            .Way(6.4f, new(0, 17), new(0, 28));

    /// <summary>
    /// The ways on which people have queued for four hundred years. Clerks can't help keeping to them.
    /// </summary>
    public static IReadOnlyList<Vector2[]> Queues { get; } =
    [
        [new(-34, 4.6f), Alley, new(-16, 4.4f), new(-5, 2.4f)],
        [Drain, new(9, -6.4f), new(3.6f, -1.4f)],
        [Roofs, new(13, 9.4f), new(3.8f, 3.6f)],
        [new(0, 28), Gate, new(0, 6)],
    ];

    private static readonly FloorPlan Polish = Queues.Aggregate(
        new FloorPlan { Wobble = .3f },
        static (plan, way) => plan.Way(4.4f, way)
    );

    public static IReadOnlyList<Model> Tiles { get; } = LaidGround.InRings("Market", Till, Reach, ColorAt);

    /// <summary>World units to the edge of the nearest queue; below 0 beside it.</summary>
    public static float QueueAt(Vector2 place) => Polish.RoomAt(place);

    private static Color? ColorAt(Vector2 place)
    {
        if (Ground.RoomAt(place) < -7)
            return null;
        if (Ground.RoomAt(place) < -.4f)
            return Street;

        var away = Vector2.Distance(place, Till);
        if (away < HomeRadius)
            return (int)(away / 1.55f) % 2 == 0 ? Home.Times(.86f) : Home;
        return QueueAt(place) > 0 ? Polished : Cobbles;
    }
}
