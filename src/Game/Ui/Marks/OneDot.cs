namespace Torvik.Ui;

/// <summary>
/// Shows only one of the dots below its object at a time: the first of those that have news. A player who looks there
/// finds the next. Dots with <see cref="RedDot.CanWait"/> come after all others.
/// </summary>
public sealed class OneDot : Component
{
    private IReadOnlyList<RedDot> _dots = [];

    protected override void OnStart() =>
        _dots = [.. GetAllInChildren<RedDot>(inactive: true).OrderBy(static dot => dot.CanWait)];

    protected override void OnFrame()
    {
        var isTaken = false;
        for (var i = 0; i < _dots.Count; i++)
        {
            var dot = _dots[i];
            if (!dot.Exists())
                continue;
            dot.Enabled = dot.GameObject.IsActive && !isTaken;
            isTaken |= dot.Enabled;
        }
    }
}
