namespace Torvik.Lighting;

/// <summary>Lets a glow pulse for ever, or blink once when it is told to.</summary>
public sealed class FlareBlink : Component
{
    private float _duration = 1;
    private float _maxBrightness = 1;
    private float _time;

    public required Halo Flare { get; set; }

    /// <summary>The brightness during a pulse or a blink: both axes go from 0 to 1.</summary>
    public Curve Curve { get; init; } =
        new()
        {
            { 0, 0 },
            { .5f, 1 },
            { 1, 0 },
        };

    /// <summary>True if it pulses from the start.</summary>
    public bool PingPongMode { get; init; }

    /// <summary>Seconds of a pulse.</summary>
    public float CycleDuration { get; init; } = 2;
    public float PingPongMinBrightness { get; init; } = .4f;
    public float PingPongMaxBrightness { get; init; } = .8f;

    /// <param name="duration">Seconds.</param>
    /// <param name="maxBrightness">The highest brightness, from 0 to 1.</param>
    public void Blink(float duration, float maxBrightness = 1)
    {
        (_duration, _maxBrightness, _time) = (duration, maxBrightness, 0);
        Enabled = true;
    }

    protected override void OnCreate() => Enabled = PingPongMode;

    protected override void OnFrame()
    {
        _time += Time.Delta;
        if (PingPongMode)
        {
            Flare.Brightness = float.Lerp(PingPongMinBrightness, PingPongMaxBrightness, GetShare(CycleDuration));
            _time %= CycleDuration;
            return;
        }
        Flare.Brightness = _maxBrightness * GetShare(_duration);
        Enabled = _time < _duration;
    }

    private float GetShare(float duration) => Math.Clamp(Curve.At(Math.Min(1, _time / duration)), 0, 1);
}
