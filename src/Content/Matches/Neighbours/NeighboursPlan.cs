using Torvik.Content.PlaceKit;

namespace Torvik.Content.Matches;

/// <summary>
/// Two gardens and the street between them. Places with an x above 0 exist twice, mirrored: <see cref="Garden.At"/>
/// finds both. World units; north, where the camera looks, is +z.
/// </summary>
public static class NeighboursPlan
{
    /// <summary>
    /// The stove, the heart of each house. Players without a stove have no tea, and no reason to go on.
    /// </summary>
    public static readonly Vector2 Stove = new(32, 4);
    public static readonly Vector2 House = new(34.6f, 14.4f);
    public static readonly Vector2[] Starts = [new(27, -3), new(30.4f, -4.6f)];

    /// <summary>The chest of the winners, between the camera and the stove.</summary>
    public static readonly Vector2 Prize = new(31, -3.4f);
    public static readonly Vector2 Turret = new(22.6f, 3.4f);

    /// <summary>The place from which the clerks of the house come.</summary>
    public static readonly Vector2 Hut = new(39.4f, -6);

    /// <summary>The agency that lends more of them.</summary>
    public static readonly Vector2 Agency = new(16.2f, -5.4f);

    /// <summary>The wheelbarrow that buys ore, and somebody's whetstone.</summary>
    public static readonly Vector2 Barrow = new(31.6f, -10.4f);

    /// <summary>The small rocks, and larger ones with a guard.</summary>
    public static readonly Vector2 Rockery = new(25.4f, -13.6f);
    public static readonly Vector2 GuardedRockery = new(19, 14);
    public static readonly Vector2 RockeryGuard = new(22.4f, 15.8f);

    /// <summary>Places that belong to the side that hangs out its washing there.</summary>
    public static readonly Vector2 HenHouse = new(0, 18);
    public static readonly Vector2 Well = new(0, -6.2f);
    public static readonly Vector2 BusStop = new(0, -17.4f);

    /// <summary>The large rock is the council's, and so are the road works round it.</summary>
    public static readonly Vector2 RoadWorks = new(0, 6.4f);
    public static readonly Vector2 RoadWorksGuard = new(0, 12.4f);

    /// <summary>The place between the barriers, where nobody has to pass.</summary>
    public static readonly Vector2 RoadWorksPost = new(6.2f, 6.4f);

    /// <summary>The places of the gates in the hedges, from north to south.</summary>
    public static readonly float[] Gates = [12.4f, .4f, -11.6f];

    public const float HedgeX = 10.4f;
    private const float GateWidth = 5.4f;
    private const float StreetWidth = 19;

    private static readonly Color Cobbles = Color.Hex(0xA79FA6);
    private static readonly Color Kerb = Color.Hex(0xCFC7C4);

    public static FloorPlan Ground { get; } = MakeGround();

    /// <summary>The paths from the gates to the stoves.</summary>
    private static readonly FloorPlan Paths = MakePaths();

    public static IReadOnlyList<Model> Tiles { get; } =
    [
        .. LaidGround.InRings(
            "Round garden",
            Garden.Round.At(Stove),
            54,
            place => LawnAt(Garden.Round, place),
            (float.MinValue, -HedgeX)
        ),
        .. LaidGround.InRows(
            "Pointed garden",
            Garden.Pointed.At(Stove),
            54,
            45,
            place => LawnAt(Garden.Pointed, place),
            (HedgeX, float.MaxValue)
        ),
        .. LaidGround.InRows("Street", default, 46, 90, StreetAt, (-HedgeX, HedgeX)),
    ];

    private static FloorPlan MakeGround()
    {
        var ground = new FloorPlan { Wobble = 0 }
            .Hall(0, 0, StreetWidth, 52)
            .Hall(0, 0, 90, 40);
        foreach (var side in (float[])[-1, 1])
            ground.Cut(2.4f, new(side * HedgeX, -28), new(side * HedgeX, 28));
        foreach (var gate in Gates)
            ground.Way(GateWidth, new(-HedgeX - 3, gate), new(HedgeX + 3, gate));
        return ground;
    }

    private static FloorPlan MakePaths()
    {
        var paths = new FloorPlan { Wobble = .6f };
        foreach (var garden in Garden.Both)
        foreach (var gate in Gates)
            paths.Way(3.4f, new(garden.Side * HedgeX, gate), garden.At(new(21, gate * .7f)), garden.At(Stove));
        return paths;
    }

    private static Color? LawnAt(Garden garden, Vector2 place)
    {
        const float Kitchen = 6.2f;
        const float Stripe = 3.1f;

        var x = place.X * garden.Side;
        if (x > 72 || MathF.Abs(place.Y) > 44)
            return null;

        var stove = garden.At(Stove);
        if (Ground.RoomAt(place) < -1.6f)
            return garden.Lawn.Times(.8f);
        if (Vector2.Distance(place, stove) < Kitchen)
            return garden.Stone;
        if (Paths.RoomAt(place) > 0)
            return garden.Stone.Times(.9f);
        var from = place - stove;
        var stripe = garden.IsRound ? from.Length() : (from.Y - from.X) * .7071f + 100 * Stripe;
        return (int)(stripe / Stripe) % 2 == 0 ? garden.Lawn : garden.LawnHigh;
    }

    private static Color? StreetAt(Vector2 place)
    {
        const float KerbWidth = 1.6f;
        const float KerbStone = 2.2f;

        var away = MathF.Abs(place.X);
        if (MathF.Abs(place.Y) > 44)
            return null;
        if (away < StreetWidth / 2 - KerbWidth)
            return IsCrossing(place) ? Kerb.Times(1.08f) : Cobbles;
        // Each has painted the stones on their side. That was the last thing they did on the same day.
        var garden = place.X < 0 ? Garden.Round : Garden.Pointed;
        return (int)MathF.Floor(place.Y / KerbStone) % 2 == 0 ? Kerb : Kerb.Mix(garden.Color, .62f);
    }

    /// <summary>True for the crossings from gate to gate, which show the player where enemies will come from.</summary>
    private static bool IsCrossing(Vector2 place)
    {
        const float HalfLength = 2.2f;
        const float Stripe = 1.55f;

        return Array.Exists(Gates, gate => MathF.Abs(place.Y - gate) < HalfLength)
            && (int)MathF.Floor(place.X / Stripe + 100) % 2 == 0;
    }
}
