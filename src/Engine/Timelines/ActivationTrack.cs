using System.Collections;

namespace Engine;

/// <summary>The bound object is active while one of the spans runs.</summary>
/// <param name="after">Whether the object is active once the timeline has stopped; unset, it stays as it is.</param>
public sealed class ActivationTrack(string name, object? target = null, bool? after = null)
    : Track(name, target),
        IEnumerable
{
    private readonly List<(double Start, double End)> _spans = [];

    public override double End => _spans.Count == 0 ? 0 : _spans.Max(span => span.End);

    public void Add(double start, double end) => _spans.Add((start, end));

    protected internal override void Show(double time, TimelinePlayer player)
    {
        if (Object is not { } target)
            return;

        var isActive = false;
        foreach (var (start, end) in _spans)
            isActive |= player.Runs(start, end);
        target.Active = isActive;
    }

    protected internal override void Release(TimelinePlayer player)
    {
        if (after is { } isActive && Object is { } target)
            target.Active = isActive;
    }

    IEnumerator IEnumerable.GetEnumerator() => _spans.GetEnumerator();
}
