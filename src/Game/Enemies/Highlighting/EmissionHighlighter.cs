namespace Torvik.Enemies.Highlighting;

/// <summary>Lets a body light up from within while something special charges, and go dark again when that is let go.</summary>
public sealed class EmissionHighlighter : Component
{
    private const float SecondsToDim = .3f;

    /// <summary>What is left of a glow's length in the next one, when they get shorter, and the shortest.</summary>
    private const float Hurry = .75f;
    private const float ShortestBlink = .25f;

    private readonly Surface _surface = new();
    private float _brightness;
    private float _seconds;
    private bool _isCharging;
    private int _blinks;
    private float _blinkPart;
    private bool _isHurrying;

    // Nothing is called for whoever has nothing special in mind.
    public EmissionHighlighter() => Enabled = false;

    /// <summary>What glows: the body, unless it is said here, such as the weapons.</summary>
    public IReadOnlyList<MeshRenderer> Targets { get; set; } = [];

    public float MaxBrightness { get; set; } = .55f;

    /// <summary>Reaches its full brightness after that many seconds, and keeps it until <see cref="Dim"/>.</summary>
    public void LightUp(Color color, float seconds)
    {
        _blinks = 0;
        _isCharging = true;
        Glow(color, seconds);
    }

    /// <summary>It glows up and goes dark by itself.</summary>
    /// <param name="seconds">Of one glow.</param>
    /// <param name="times">Also for ever, as <see cref="int.MaxValue"/>: until <see cref="Dim"/>.</param>
    /// <param name="isHurrying">Each glow is shorter than the last one.</param>
    public void Blink(Color color, float seconds, int times = 1, bool isHurrying = false)
    {
        (_blinks, _blinkPart, _isHurrying) = (times, 0, isHurrying);
        _isCharging = false;
        Glow(color, seconds);
    }

    public void Dim()
    {
        _isCharging = false;
        _blinks = Math.Min(_blinks, 1);
    }

    protected override void OnCreate()
    {
        if (Targets.Count == 0)
            Targets = [GetInChildren<SkinnedRenderer>()!];
    }

    protected override void OnEnable()
    {
        _brightness = _surface.EmissionStrength = 0;
        // Whoever has crumbled away must not be seen.
        foreach (var target in Targets)
            if (target.Surface is not { Dissolve: > 0 })
                target.Surface = _surface;
    }

    protected override void OnDisable()
    {
        foreach (var target in Targets)
            if (target.Surface == _surface)
                target.Surface = null;
    }

    protected override void OnFrame()
    {
        if (_blinks > 0)
            GoOnBlinking();
        else
            _brightness = Math.Clamp(_brightness + Time.Delta / (_isCharging ? _seconds : -SecondsToDim), 0, 1);
        // Slowly at first, and then it can't be overlooked.
        _surface.EmissionStrength = MaxBrightness * _brightness * _brightness;
        if (_brightness <= 0 && !_isCharging && _blinks == 0)
            Enabled = false;
    }

    private void Glow(Color color, float seconds)
    {
        _surface.Emission = color;
        _seconds = seconds;
        Enabled = true;
    }

    private void GoOnBlinking()
    {
        _blinkPart += Time.Delta / _seconds;
        if (_blinkPart >= 1)
        {
            _blinkPart = 0;
            _blinks--;
            if (_isHurrying)
                _seconds = MathF.Max(ShortestBlink, _seconds * Hurry);
        }
        _brightness = 1 - MathF.Abs(1 - 2 * _blinkPart);
    }
}
