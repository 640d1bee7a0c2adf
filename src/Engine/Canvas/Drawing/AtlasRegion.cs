namespace Engine;

/// <summary>A baked picture in the atlas.</summary>
public sealed class AtlasRegion
{
    public static readonly AtlasRegion Nothing = new();

    /// <summary>Share of the atlas: left, top, right, bottom.</summary>
    public Area Uv { get; init; }

    /// <summary>Pixels.</summary>
    public int Width { get; init; }

    public int Height { get; init; }

    /// <summary>Upper left corner in pixels, seen from the point that was drawn around.</summary>
    public Vector2 Origin { get; init; }

    public bool IsEmpty => Width == 0;
}
