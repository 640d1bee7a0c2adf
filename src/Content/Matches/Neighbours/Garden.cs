namespace Torvik.Content.Matches;

/// <summary>
/// One of the two gardens. They are the same in every measure; only what is round in the one is pointed in the other.
/// Theirs has been the longest silence in the village.
/// </summary>
public sealed record Garden
{
    /// <summary>The garden that is mown in circles. Team 0, in the west.</summary>
    public static readonly Garden Round = new()
    {
        Team = 0,
        Side = -1,
        Color = Color.Hex(0xF58A2C),
        Lawn = Color.Hex(0xA6B04C),
        LawnHigh = Color.Hex(0xC2C25E),
        Leaf = Color.Hex(0x86A83E),
        Stone = Color.Hex(0xE2C49A),
    };

    /// <summary>The garden that is mown in stripes. Team 1, in the east.</summary>
    public static readonly Garden Pointed = new()
    {
        Team = 1,
        Side = 1,
        Color = Color.Hex(0x4C7DF0),
        Lawn = Color.Hex(0x55936E),
        LawnHigh = Color.Hex(0x8AC7A2),
        Leaf = Color.Hex(0x3F8468),
        Stone = Color.Hex(0xB4BFD6),
    };

    public static readonly Garden[] Both = [Round, Pointed];

    public required int Team { get; init; }

    /// <summary>-1 in the west, 1 in the east: the factor for every x of <see cref="NeighboursPlan"/>.</summary>
    public required float Side { get; init; }

    /// <summary>The colour of everything on that side: roofs, washing, clerks.</summary>
    public required Color Color { get; init; }
    public required Color Lawn { get; init; }
    public required Color LawnHigh { get; init; }
    public required Color Leaf { get; init; }
    public required Color Stone { get; init; }

    public bool IsRound => Side < 0;

    /// <summary>A place of the plan in this garden.</summary>
    public Vector2 At(Vector2 place) => place with { X = place.X * Side };
}
