namespace Torvik.Enemies.Highlighting;

/// <summary>Lets a body glow from within while a special attack charges, and go dark again when it is let go.</summary>
public sealed class EmissionHighlighter : Component
{
    private const float SecondsToDim = .3f;

    /// <summary>
    /// The length of each glow as a part of the last one's, when they get shorter, and the shortest length in seconds.
    /// </summary>
    private const float Hurry = .75f;
    private const float ShortestBlink = .25f;

    private readonly Surface _surface = new();
    private float _brightness;
    private float _seconds;
    private bool _isCharging;
    private int _blinks;
    private float _blinkPart;
    private bool _isHurrying;

    // Switched off until it glows, so that it costs no time in most enemies.
    public EmissionHighlighter() => Enabled = false;

    /// <summary>What glows, such as the weapons; by default the whole body.</summary>
    public IReadOnlyList<MeshRenderer> Targets { get; set; } = [];

    public float MaxBrightness { get; set; } = .55f;

    /// <summary>
    /// Glows ever brighter for that many seconds, and then keeps its full brightness until <see cref="Dim"/>.
    /// </summary>
    public void LightUp(Color color, float seconds)
    {
        _blinks = 0;
        _isCharging = true;
        Glow(color, seconds);
    }

    /// <summary>Glows up and goes dark by itself.</summary>
    /// <param name="seconds">The length of one glow.</param>
    /// <param name="times">The number of glows; <see cref="int.MaxValue"/> goes on until <see cref="Dim"/>.</param>
    /// <param name="isHurrying">True if each glow is shorter than the last one.</param>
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
        // A body that has crumbled away must not be seen.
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
        // The glow grows slowly at first, and then it can't be overlooked.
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
