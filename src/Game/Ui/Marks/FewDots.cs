namespace Torvik.Ui;

/// <summary>Lets no more than a few of the dots below its object be seen at once: the first of those that have news.</summary>
public sealed class FewDots : Component
{
    private IReadOnlyList<RedDot> _dots = [];

    public int Most { get; init; } = 2;

    protected override void OnStart() => _dots = GetAllInChildren<RedDot>(inactive: true);

    protected override void OnFrame()
    {
        var left = Most;
        for (var i = 0; i < _dots.Count; i++)
        {
            if (_dots[i] is var dot && dot.Exists())
                dot.Enabled = dot.GameObject.IsActive && left-- > 0;
        }
    }
}
