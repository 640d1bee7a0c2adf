using System.Collections;

namespace Engine;

/// <summary>Changes a number over time: a material's value, a light, the fog.</summary>
/// <param name="after">The value once the timeline has stopped; null keeps the last one.</param>
public sealed class ValueTrack<T>(string name, Action<T, float> set, T? target = null, float? after = null)
    : Track(name, target),
        IEnumerable
    where T : class
{
    private readonly List<Span> _spans = [];

    public override double End => _spans.Count == 0 ? 0 : _spans.Max(span => span.End);

    public void Add(double start, double end, float from, float to, Func<float, float>? ease = null) =>
        _spans.Add(new(start, end, from, to, ease ?? E.Lin));

    /// <summary>The curve's values from 0 to 1 on its axis, stretched over the span.</summary>
    public void Add(double start, double end, Curve curve) => Add(start, end, 0, 1, curve.At);

    protected internal override void Show(double time, TimelinePlayer player)
    {
        if (Find<T>() is not { } changed)
            return;

        for (var i = _spans.Count - 1; i >= 0; i--)
            if (time >= _spans[i].Start)
            {
                set(changed, _spans[i].At(time));
                return;
            }
    }

    protected internal override void Release(TimelinePlayer player)
    {
        if (after is { } value && Find<T>() is { } changed)
            set(changed, value);
    }

    IEnumerator IEnumerable.GetEnumerator() => _spans.GetEnumerator();

    private readonly record struct Span(double Start, double End, float From, float To, Func<float, float> Ease)
    {
        public float At(double time)
        {
            var part = End <= Start ? 1 : (float)Math.Min(1, (time - Start) / (End - Start));
            return From + (To - From) * Ease(part);
        }
    }
}
