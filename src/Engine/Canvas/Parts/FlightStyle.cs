namespace Engine;

/// <summary>How the sprites of a flight move, measured by what an <see cref="IconFlight"/> does by itself.</summary>
public sealed record FlightStyle : ISharedData
{
    public static readonly FlightStyle Default = new();

    /// <summary>The sprites fly far apart and large, and over a hill to the goal.</summary>
    public static readonly FlightStyle Burst = new()
    {
        Spread = 1.6f,
        Size = 1.3f,
        Duration = 1.2f,
        Rise = .15f,
    };

    /// <summary>The sprites spread all over the place, each on its own way.</summary>
    public static readonly FlightStyle Scatter = new()
    {
        Spread = 2.5f,
        Size = .8f,
        Duration = 1.5f,
        Bend = 1.6f,
    };

    /// <summary>The sprites fly straight to the goal, and quickly.</summary>
    public static readonly FlightStyle Magnet = new()
    {
        Spread = .5f,
        Size = 1.1f,
        Duration = .7f,
        Bend = 0,
    };

    /// <summary>The sprites fly high up, and down on the goal.</summary>
    public static readonly FlightStyle Fountain = new()
    {
        Size = 1.2f,
        Duration = 1.4f,
        Rise = .4f,
    };

    public float Spread { get; init; } = 1;
    public float Bend { get; init; } = 1;
    public float Size { get; init; } = 1;
    public float Duration { get; init; } = 1;

    /// <summary>
    /// True if the sprites grow out of nothing. Otherwise they set off in their full size, for things that were seen
    /// there before.
    /// </summary>
    public bool Grows { get; init; } = true;

    /// <summary>How high the way leads over the straight one, as a share of its length.</summary>
    public float Rise { get; init; }
}
