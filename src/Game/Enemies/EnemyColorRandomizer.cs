namespace Torvik.Enemies;

/// <summary>
/// Gives each body a tone of its own over the tint of its kind, so that the player can follow it among others.
/// </summary>
public sealed class EnemyColorRandomizer : Component
{
    /// <summary>Steps of this size keep any number of tones as different as possible.</summary>
    private const float Step = .618034f;

    /// <summary>How much of a colour may be missing.</summary>
    private const float Range = .2f;

    private static readonly PerGame<int> Count = new();

    private IReadOnlyList<SkinnedRenderer> _parts = [];
    private Enemy? _enemy;
    private Color _tone;

    protected override void OnCreate()
    {
        var number = ++Count.Value;
        var (warmth, shade) = (number * Step % 1, number * Step * Step % 1);
        var light = 1 - Range * shade;
        _tone = new Color(light * (1 - Range * warmth), light, light * (1 - Range * (1 - warmth)));
        _parts = GetAllInChildren<SkinnedRenderer>(inactive: true);
        _enemy = Get<Enemy>();
        _enemy?.StatsApplied += Paint;
        Paint();
    }

    protected override void OnDestroy() => _enemy?.StatsApplied -= Paint;

    private void Paint()
    {
        var tint = _enemy?.Template is { } kind ? kind.Tint : Color.White;
        foreach (var part in _parts)
            part.Tint = new Color(_tone.R * tint.R, _tone.G * tint.G, _tone.B * tint.B);
    }
}
