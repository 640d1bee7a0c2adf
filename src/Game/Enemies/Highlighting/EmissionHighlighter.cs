namespace Torvik.Enemies.Highlighting;

/// <summary>Lets a body light up from within while something special charges, and go dark again when that is let go.</summary>
public sealed class EmissionHighlighter : Component
{
    private const float SecondsToDim = .3f;

    private readonly Surface _surface = new();
    private SkinnedRenderer _body = null!;
    private float _brightness;
    private float _seconds;
    private bool _isCharging;

    // Nothing is called for whoever has nothing special in mind.
    public EmissionHighlighter() => Enabled = false;

    public float MaxBrightness { get; set; } = .55f;

    /// <summary>It is as bright as it gets after so many seconds, and stays so until <see cref="Dim"/>.</summary>
    public void LightUp(Color color, float seconds)
    {
        _surface.Emission = color;
        _seconds = seconds;
        _isCharging = true;
        Enabled = true;
    }

    public void Dim() => _isCharging = false;

    protected override void OnCreate() => _body = GetInChildren<SkinnedRenderer>()!;

    protected override void OnEnable()
    {
        _brightness = _surface.EmissionStrength = 0;
        _body.Surface = _surface;
    }

    protected override void OnDisable() => _body.Surface = null;

    protected override void OnFrame()
    {
        var change = Time.Delta / (_isCharging ? _seconds : -SecondsToDim);
        _brightness = Math.Clamp(_brightness + change, 0, 1);
        // Slowly at first, and then it can't be overlooked.
        _surface.EmissionStrength = MaxBrightness * _brightness * _brightness;
        if (_brightness <= 0 && !_isCharging)
            Enabled = false;
    }
}
