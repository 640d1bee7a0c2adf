namespace Engine;

/// <summary>
/// Clips mixed by parameters. They all keep step: they share one phase, and the turn's length is the weighted mean.
/// </summary>
public sealed class Blend : Motion
{
    private readonly AnimFloat _x;
    private readonly AnimFloat? _y;
    private readonly Vector2[] _places;

    private Blend(AnimFloat x, AnimFloat? y, Vector2[] places, Clip[] clips)
    {
        _x = x;
        _y = y;
        _places = places;
        Clips = clips;
    }

    internal IEnumerable<AnimParameter> Parameters => _y is null ? [_x] : [_x, _y];

    internal override Clip[] Clips { get; }

    public static Blend Line(AnimFloat by, params (float at, Clip clip)[] clips) =>
        new(by, null, [.. clips.Select(c => new Vector2(c.at, 0))], [.. clips.Select(c => c.clip)]);

    /// <summary>
    /// For example walking in all directions: stand at (0, 0), forward at (0, 1), to the right at (1, 0).
    /// </summary>
    public static Blend Plane(AnimFloat x, AnimFloat y, params (float x, float y, Clip clip)[] clips) =>
        new(x, y, [.. clips.Select(c => new Vector2(c.x, c.y))], [.. clips.Select(c => c.clip)]);

    internal override Motion Replace(Func<Clip, Clip> by) => new Blend(_x, _y, _places, [.. Clips.Select(by)]);

    internal override void Weigh(Animator animator, Span<float> weights)
    {
        var wanted = new Vector2(animator.Get(_x), _y is null ? 0 : animator.Get(_y));
        float sum = 0;
        for (var i = 0; i < _places.Length; i++)
            sum += weights[i] = WeightOf(i, wanted);
        for (var i = 0; i < _places.Length; i++)
            weights[i] /= sum;
    }

    /// <summary>A clip's weight falls to nothing towards every other clip's place.</summary>
    private float WeightOf(int clip, Vector2 wanted)
    {
        float weight = 1;
        for (var other = 0; other < _places.Length; other++)
        {
            if (other == clip)
                continue;

            var way = _places[other] - _places[clip];
            weight = MathF.Min(weight, 1 - Vector2.Dot(wanted - _places[clip], way) / way.LengthSquared());
        }
        return MathF.Max(0, weight);
    }
}
