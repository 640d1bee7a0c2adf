namespace Torvik.Content.Models;

/// <summary>Everything that shows one kind of ore. Draw it with <see cref="Color"/> as tint.</summary>
public sealed class OreModels
{
    private readonly Func<Geometry> _lump;

    private readonly float _glow;

    /// <param name="stone">The stone in which it grows: dark where the ore is pale, and the other way round.</param>
    /// <param name="glow">The part of its colour that no shadow takes.</param>
    internal OreModels(string id, uint color, Func<Geometry> lump, StonePaint stone, float glow = .55f)
    {
        _glow = glow;
        Id = id;
        Color = Color.Hex(color);
        _lump = lump;
        Piece = Modeller.Make(() => BuildLump().Scale(1.25f), Shading.Part, id);
        Rocks = [.. RockBody.All.Select(body => new RockModels(body, id, stone, BuildGrown))];
    }

    public string Id { get; }
    public Color Color { get; }

    /// <summary>A loose lump that flies to the backpack.</summary>
    public Model Piece { get; }

    /// <summary>The four rocks, of 7, 8, 9 and 10 parts.</summary>
    public IReadOnlyList<RockModels> Rocks { get; }

    /// <summary>The lump without the faces that lie on the stone, which are never seen.</summary>
    private Geometry BuildGrown() =>
        BuildLump().Drop((middle, normal) => normal.Y < -.5f && middle.Y < .06f).Scale(1.15f);

    private Geometry BuildLump() => _lump().Tint().Glow(_glow).Each(face => face.Gloss = MathF.Max(face.Gloss, .6f));
}
