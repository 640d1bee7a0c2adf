namespace Torvik.Content.Models;

/// <summary>The thirteen ores, from the cheapest up.</summary>
[Content]
public static class Ores
{
    public static OreModels Pennystone { get; } = new("pennystone", 0xFFB02E, OreShapes.Discs);
    public static OreModels Bluebell { get; } = new("bluebell", 0x4FA8FF, OreShapes.Bells);
    public static OreModels Plumglass { get; } = new("plumglass", 0xA45CFF, OreShapes.Prisms);
    public static OreModels Limewax { get; } = new("limewax", 0xB8F03C, OreShapes.Candles);
    public static OreModels Rosebrick { get; } = new("rosebrick", 0xFF4F7B, OreShapes.Bricks);
    public static OreModels Emberjam { get; } = new("emberjam", 0xFF6A2A, OreShapes.Blobs);
    public static OreModels Hushice { get; } = new("hushice", 0x8FF0FF, OreShapes.Plates);
    public static OreModels Inkpearl { get; } = new("inkpearl", 0x3F5BFF, OreShapes.Pearls);
    public static OreModels Sunsalt { get; } = new("sunsalt", 0xFFE45C, OreShapes.Cubes);
    public static OreModels Tidelock { get; } = new("tidelock", 0x2FE3C0, OreShapes.Curls);
    public static OreModels Ashgold { get; } = new("ashgold", 0xFFC8A0, OreShapes.Flakes);
    public static OreModels Moonrent { get; } = new("moonrent", 0xD8C8FF, OreShapes.Crescents);
    public static OreModels Lastpenny { get; } = new("lastpenny", 0xFFF0B0, OreShapes.Coin);

    public static IReadOnlyList<OreModels> All { get; } =
    [
        Pennystone,
        Bluebell,
        Plumglass,
        Limewax,
        Rosebrick,
        Emberjam,
        Hushice,
        Inkpearl,
        Sunsalt,
        Tidelock,
        Ashgold,
        Moonrent,
        Lastpenny,
    ];

    /// <summary>The loose lumps, in the same order.</summary>
    public static IReadOnlyList<Model> Pieces { get; } = [.. All.Select(ore => ore.Piece)];

    public static IReadOnlyList<Model> Rocks { get; } =
    [.. All.SelectMany(ore => ore.Rocks).Select(rock => rock.Whole)];
}
