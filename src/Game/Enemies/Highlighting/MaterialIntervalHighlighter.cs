namespace Torvik.Enemies.Highlighting;

/// <summary>Flashes at ever shorter intervals, so that players see how soon the bang comes.</summary>
public sealed class MaterialIntervalHighlighter : Component
{
    private const float FirstInterval = .4f;
    private const float LastInterval = .08f;
    private const float Strength = .8f;

    private IReadOnlyList<MeshRenderer> _renderers = [];
    private float _seconds;
    private float _left;
    private float _phase;

    public MaterialIntervalHighlighter() => Enabled = false;

    public void StartExplosionBlinking(float timeToExplode)
    {
        (_seconds, _left, _phase) = (timeToExplode, timeToExplode, 0);
        Enabled = true;
    }

    protected override void OnCreate() => _renderers = GetAllInChildren<MeshRenderer>(inactive: true);

    /// <summary>Puts the flashing out when the enemy goes: its next life begins dark.</summary>
    protected override void OnDisable()
    {
        Enabled = false;
        Show(0);
    }

    protected override void OnFrame()
    {
        _left -= Time.Delta;
        _phase += Time.Delta / float.Lerp(LastInterval, FirstInterval, Math.Clamp(_left / _seconds, 0, 1));
        Show(Strength * (1 - _phase % 1));
        if (_left <= 0)
            Enabled = false;
    }

    private void Show(float flash)
    {
        foreach (var renderer in _renderers)
            renderer.Flash = flash;
    }
}
