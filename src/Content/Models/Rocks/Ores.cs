/*
 * Lists the ores as ready sets of models, each made from an id, a colour, a shape from OreShapes
 * and the paint of its stone. The shapes are passed as methods, which OreModels calls itself. All
 * gathers the ores, and Pieces and Rocks are drawn from it. Static properties are set in the order
 * of the text, so the ores must stand above All, and All above the two lists.
 */
namespace Torvik.Content.Models;

/// <summary>The thirteen ores, from the cheapest up.</summary>
[Content]
public static class Ores
{
    public static OreModels Pennystone { get; } = new("pennystone", 0xFFB02E, OreShapes.Discs, StonePaint.Rock);
    /// <summary>
    /// The three stone colours run from dark to light, here and in the ores below.
    /// </summary>
    public static OreModels Bluebell { get; } =
        new("bluebell", 0x4FA8FF, OreShapes.Bells, new(0x474C68, 0x70778F, 0x9CA5B4));
    public static OreModels Plumglass { get; } =
        new("plumglass", 0xA45CFF, OreShapes.Prisms, new(0x5A5468, 0x8E8894, 0xBEB6B4));
    public static OreModels Limewax { get; } =
        new("limewax", 0xB8F03C, OreShapes.Candles, new(0x434E50, 0x687874, 0x98A69A));
    public static OreModels Rosebrick { get; } =
        new("rosebrick", 0xFF4F7B, OreShapes.Bricks, new(0x4B4A60, 0x747286, 0xA29FAC));
    public static OreModels Emberjam { get; } =
        new("emberjam", 0xFF6A2A, OreShapes.Blobs, new(0x38323F, 0x59505D, 0x85787E));
    public static OreModels Hushice { get; } =
        new("hushice", 0x8FF0FF, OreShapes.Plates, new(0x3F5078, 0x6D86AA, 0xCCDDEB));
    public static OreModels Inkpearl { get; } =
        new("inkpearl", 0x3F5BFF, OreShapes.Pearls, new(0x67647A, 0x9C98A6, 0xCFC8C6));
    public static OreModels Sunsalt { get; } =
        new("sunsalt", 0xFFE45C, OreShapes.Cubes, new(0x4A434F, 0x70666E, 0x9A8D8C));
    public static OreModels Tidelock { get; } =
        new("tidelock", 0x2FE3C0, OreShapes.Curls, new(0x30434E, 0x4F6A72, 0x829E9E));
    /// <summary>
    /// Below the default glow of .55, so shadows take more of the colour.
    /// </summary>
    public static OreModels Ashgold { get; } =
        new("ashgold", 0xFFA65C, OreShapes.Nuggets, new(0x392C4C, 0x5F4A70, 0x9680A0), glow: .45f);
    public static OreModels Moonrent { get; } =
        new("moonrent", 0xB08EFF, OreShapes.Crescents, new(0x2F3152, 0x4C5079, 0x7C82A8), glow: .5f);
    public static OreModels Lastpenny { get; } =
        new("lastpenny", 0xFFE070, OreShapes.Coin, new(0x3A2B42, 0x5B4461, 0x8D7090), glow: .5f);

    /// <summary>
    /// The order fixes the positions in Pieces and Rocks, so a new ore has to be added here too, in
    /// its place.
    /// </summary>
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

    /// <summary>
    /// Four rocks for each ore, in the order of RockBody.All, so 52 in all. Rock b of ore n is at n
    /// * 4 + b: the Spire of Plumglass, both 2, is at 10.
    /// </summary>
    public static IReadOnlyList<Model> Rocks { get; } =
    [.. All.SelectMany(ore => ore.Rocks).Select(rock => rock.Whole)];
}
