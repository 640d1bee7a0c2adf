using Torvik.Content.Models;
using Torvik.Content.PlaceKit;

namespace Torvik.Content.Town;

/// <summary>
/// The plan of Lower Tuppence: where the player walks, where paths and the brook run, and the ground that follows from
/// it.
/// </summary>
internal static class TownPlan
{
    /// <summary>The height of the hall of doors' terrace above the square.</summary>
    public const float HallHeight = 2.62f;

    public static readonly Vector2 Bridge = new(-13.2f, 4.4f);
    private const float BridgeLength = 8.5f;
    private const float BridgeWidth = 3.6f;

    /// <summary>The place along z where the terrace begins.</summary>
    private const float HallFront = 34.5f;
    private const float GrassyMoss = .44f;

    /// <summary>The place in front of the doors of the hall, and how far they reach to both sides.</summary>
    private const float DoorSteps = 43.8f;
    private const float DoorsEnd = 17.5f;
    private const float BridgeRise = .9f;
    private const float BankWidth = 1.6f;

    /// <summary>The radius of the paving round the portal.</summary>
    private const float Paving = 5.4f;
    private const float Cell = 2;
    private const float Margin = 30;

    public static readonly Vector2[] BrookWay =
    [
        new(-17, 37),
        new(-12.5f, 27),
        new(-11.5f, 16),
        new(-13, 5),
        new(-15, -6),
        new(-21, -14),
        new(-25, -24),
        new(-25, -60),
    ];

    /// <summary>
    /// Below the bridge the brook is wider. Players who run against its bank there are led to the bridge.
    /// </summary>
    private static readonly Vector2[] Bay = [new(-13, 5), new(-13.4f, -6), new(-19, -12)];

    public static FloorPlan Ground { get; } =
        new FloorPlan { Wobble = 1, HeightBeyond = static place => place.Y > HallFront ? HallHeight : 0 }
            .Room(0, 0, 27)
            .Room(26, -3, 17)
            .Room(15, -20, 13)
            // Round the tavern.
            .Room(32.6f, -19.6f, 5)
            .Room(-23, 6, 14)
            .Cut(6.6f, BrookWay)
            .Cut(6.6f, Bay)
            // Players who run against the bank beside the bridge slide onto it.
            .Way(BankWidth, new(-8.6f, -4.6f), new(-10.2f, 3.2f))
            .Way(BankWidth, new(-17.8f, 10.4f), new(-15.1f, 5.6f))
            .Ramp(3.7f, new(-17.7f, 0, 4.4f), new(-13.2f, BridgeRise, 4.4f))
            .Ramp(3.7f, new(-13.2f, BridgeRise, 4.4f), new(-8.7f, 0, 4.4f))
            .Way(8, new(0, 20), new(0, 28))
            .Ramp(6.6f, new(0, 0, 29.8f), new(0, HallHeight, HallFront))
            .Hall(0, 43, 45, 17, height: HallHeight);

    public static FloorPlan Paths { get; } =
        new FloorPlan { Wobble = 1.6f }
            .Room(0, -1, 8.5f)
            .Way(5, new(0, 0), new(1, 15), new(0, 36))
            .Way(4.4f, new(0, 0), new(11, -1), new(17, -6.5f), new(28, -6.6f), new(37, -8))
            .Way(4, new(12, -1), new(20, 4), new(26, 6.5f))
            .Way(3.2f, new(2, 12), new(8, 11))
            .Way(3.6f, new(-2, 2), new(-10, 4.4f), new(-18, 4.4f), new(-26, -5.5f))
            .Way(3, new(-18, 4.4f), new(-18, 12))
            .Way(3.2f, new(0, -4), new(5, -13), new(13, -20), new(17, -21))
            .Way(3, new(0, -5), new(-8, -14), new(-13, -19));

    private static readonly FloorPlan Brook = new FloorPlan { Wobble = .5f }
        .Way(3.6f, BrookWay)
        .Way(3.6f, Bay);

    public static IReadOnlyList<Model> Tiles { get; } =
        Models.Ground.Lay(
            "Town ground",
            Ground.Min - new Vector2(Margin),
            Ground.Max + new Vector2(Margin, 12),
            Cell,
            At,
            Pull
        );

    /// <summary>The water's surface, which shows where the ground dips below it.</summary>
    public static IReadOnlyList<Model> Water { get; } =
        Models.Ground.Lay("Brook", new(-30, -50), new(-9, 40), 1.3f, WaterAt);

    /// <summary>True where flowers grow.</summary>
    public static bool IsGreen(Vector2 place) =>
        place.Y > HallFront ? MossAt(place) > GrassyMoss : Paths.RoomAt(place) < -.4f && Brook.RoomAt(place) < -.6f;

    /// <summary>True for the bare earth between the stairs and the paving round the portal.</summary>
    public static bool IsTrodden(Vector2 place) =>
        place.Y < 28 && place.Length() > Paving && Paths.RoomAt(place) > .3f && Brook.RoomAt(place) < -1;

    public static bool IsOnBridge(Vector2 place) =>
        MathF.Abs(place.X - Bridge.X) < BridgeLength / 2 && MathF.Abs(place.Y - Bridge.Y) < BridgeWidth / 2;

    public static float BrookAt(Vector2 place) => Brook.RoomAt(place);

    /// <summary>
    /// Moves points onto the edges of paths, so that these end along the sides of triangles, not in teeth. The brook's
    /// banks keep their shape.
    /// </summary>
    private static Vector2 Pull(Vector2 place)
    {
        // From farther away corners would pass each other, and triangles lie over triangles.
        const float Reach = Cell * .34f;

        var isNearEdge = MathF.Abs(Paths.RoomAt(place)) < Reach;
        return isNearEdge && Brook.RoomAt(place) < -Cell ? Paths.BeforeWall(place, 0) : place;
    }

    private static (float Height, Color Color) At(Vector2 place)
    {
        if (place.Y > HallFront)
            return (HallHeight, HallAt(place));

        var depth = Brook.RoomAt(place);
        if (depth > .1f)
            return (-MathF.Min(1.1f, (depth + .6f) * 1.2f), Paints.Path.Mix(Paints.CutStone, .55f).Times(.8f));
        return (0, Paths.RoomAt(place) > 0 ? PathAt(place) : Grass(place));
    }

    /// <summary>The colour of the hall's ground: bare stone, on which grass has settled in patches.</summary>
    private static Color HallAt(Vector2 place)
    {
        var stone = Paints.CutStone.Mix(Paints.Path, .4f);
        return MossAt(place) switch
        {
            > GrassyMoss => Grass(place),
            > .1f => stone.Times(.93f),
            _ => stone,
        };
    }

    private static float MossAt(Vector2 place)
    {
        const float Edge = 21;

        // Lamps and open doors shine on the ground there, and grass would glare.
        if (place.Y > DoorSteps && MathF.Abs(place.X) < DoorsEnd)
            return 0;
        var beyond = MathF.Max(0, MathF.Abs(place.X) - Edge);
        return Noise.At(new(place.X * .19f, 6, place.Y * .19f)) + beyond * .2f;
    }

    /// <summary>The colour of paths: paved round the portal, trodden in the middle of the ways.</summary>
    private static Color PathAt(Vector2 place)
    {
        if (place.Length() < Paving)
            return Paints.CutStone.Mix(Paints.Path, .35f).Times(.96f + .1f * Noise.At(new(place.X, 4, place.Y)));
        return Paths.RoomAt(place) > 1.5f ? Paints.Path.Times(1.03f) : Paints.Path.Mix(Paints.Dirt, .16f);
    }

    private static Color Grass(Vector2 place)
    {
        var tone = Noise.At(new(place.X * .12f, 5, place.Y * .12f));
        return tone switch
        {
            < -.22f => Paints.GrassLow.Mix(Paints.Grass, .35f),
            < .2f => Paints.Grass.Times(.96f),
            _ => Paints.Grass.Mix(Paints.LeafHigh, .3f),
        };
    }

    /// <summary>The water: deep in the middle, pale along the banks, with streaks that follow the flow.</summary>
    private static (float Height, Color Color) WaterAt(Vector2 place)
    {
        var streak = Noise.At(new(place.X * .9f, 8, place.Y * .22f));
        var shallow = Math.Clamp(1 - Brook.RoomAt(place) / 1.5f, 0, 1);
        var color = Color.Hex(0x3FA6DE).Mix(Color.Hex(0x9BE4F4), shallow * .7f);
        return (-.35f, streak > .25f ? color.Mix(Color.White, .3f) : color);
    }
}
