/*
 * Keeps colour keys in the order given and blends linearly between the two that surround the asked
 * place.
 */
namespace Engine;

/// <summary>Colours along a way from 0 to 1: <c>new Gradient((0, white), (.4f, orange), (1, Color.Clear))</c>.</summary>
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

    private readonly (float At, Color Color)[] _keys;

    public Gradient(params (float At, Color Color)[] keys)
    {
        if (keys.Length == 0)
            throw new ArgumentException("A gradient needs at least one colour.");
        _keys = keys;
    }

    public Color At(float part)
    {
        var next = 0;
        // Stops at the first key not below part, so keys must come in rising order.
        while (next < _keys.Length && _keys[next].At < part)
            next++;
        if (next == 0)
            return _keys[0].Color;
        if (next == _keys.Length)
            return _keys[^1].Color;

        // Here from.At < part <= to.At, so the division is never by zero, even with two keys at
        // one place. FadeOut at .675 gives (.675 - .35) / .65 = .5: white, half opaque.
        var (from, to) = (_keys[next - 1], _keys[next]);
        return Color.Lerp(from.Color, to.Color, (part - from.At) / (to.At - from.At));
    }
}
