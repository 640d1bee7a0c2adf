namespace Engine;

/// <summary>
/// Colours along a way from 0 to 1: <c>new Gradient((0, white), (.4f, orange), (1, Color.Clear))</c>. Opacity can have
/// keys of its own.
/// </summary>
public sealed class Gradient : ISharedData
{
    /// <summary>Steady, then gone at the end.</summary>
    public static readonly Gradient FadeOut = new((0, Color.White), (.35f, Color.White), (1, Color.Clear));

    public static readonly Gradient FadeInAndOut = new(
        (0, Color.Clear),
        (.25f, Color.White),
        (.6f, Color.White),
        (1, Color.Clear)
    );

    private readonly (float At, Color Color)[] _colors;
    private readonly (float At, float Alpha)[] _alphas;

    /// <summary>The colours bring their opacity along.</summary>
    public Gradient(params (float at, Color color)[] colors)
        : this(colors, [.. colors.Select(key => (key.at, key.color.A))]) { }

    public Gradient((float at, Color color)[] colors, (float at, float alpha)[] alphas)
    {
        if (colors.Length == 0)
            throw new ArgumentException("A gradient needs a colour.", nameof(colors));

        _colors = [.. colors.OrderBy(key => key.at)];
        _alphas = alphas.Length == 0 ? [(0, 1)] : [.. alphas.OrderBy(key => key.at)];
    }

    /// <summary>Each colour stays up to its key instead of melting into the next.</summary>
    public bool HasSteps { get; init; }

    public Color At(float part)
    {
        var color = _colors[^1].Color;
        for (var i = 0; i < _colors.Length; i++)
            if (part <= _colors[i].At)
            {
                color = i == 0 ? _colors[0].Color : Mix(_colors[i - 1], _colors[i], part);
                break;
            }
        return color.WithAlpha(AlphaAt(part));
    }

    private Color Mix((float At, Color Color) from, (float At, Color Color) to, float part) =>
        HasSteps ? to.Color : Color.Lerp(from.Color, to.Color, (part - from.At) / (to.At - from.At));

    private float AlphaAt(float part)
    {
        if (part <= _alphas[0].At)
            return _alphas[0].Alpha;

        for (var i = 1; i < _alphas.Length; i++)
            if (part <= _alphas[i].At)
            {
                var (from, to) = (_alphas[i - 1], _alphas[i]);
                return HasSteps ? to.Alpha : float.Lerp(from.Alpha, to.Alpha, (part - from.At) / (to.At - from.At));
            }
        return _alphas[^1].Alpha;
    }
}
