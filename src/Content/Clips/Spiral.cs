namespace Torvik.Content.Clips;

/// <summary>A way that winds outwards round the origin, clockwise on the map.</summary>
/// <param name="start">World units from the origin to where it begins.</param>
/// <param name="apart">World units between one turn and the next.</param>
/// <param name="from">Degrees on the map, from north to the right, at which it begins.</param>
internal sealed class Spiral(float start, float apart, float from)
{
    /// <param name="way">World units walked since it began.</param>
    public Stop At(float way)
    {
        // The length of a turn is that of a circle in its middle.
        var growth = apart / MathF.Tau;
        var turned = (MathF.Sqrt(start * start + 2 * growth * way) - start) / growth;
        var radius = start + growth * turned;
        var (sine, cosine) = MathF.SinCos(from * MathF.PI / 180 + turned);
        return new(new Vector2(sine, cosine) * radius, new(cosine, -sine));
    }
}

/// <summary>A place on a way.</summary>
/// <param name="Way">The direction in which the player goes on, of length 1.</param>
internal readonly record struct Stop(Vector2 Place, Vector2 Way)
{
    /// <summary>A place near it.</summary>
    /// <param name="right">World units to the right of somebody who walks the way.</param>
    public Vector2 Near(float right, float ahead) => Place + Way * ahead + new Vector2(Way.Y, -Way.X) * right;
}
