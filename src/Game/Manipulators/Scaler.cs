namespace Torvik.Manipulators;

/// <summary>Lets its object grow and shrink along a curve, once or again and again.</summary>
public sealed class Scaler : Component
{
    private float _elapsed;
    private bool _isBackwards;

    public enum ScaleMode
    {
        /// <summary>Goes to the end and back.</summary>
        PingPong,

        /// <summary>Goes to the end. Then it stays there or begins anew.</summary>
        Normal,
    }

    /// <summary>Seconds from one end to the other.</summary>
    public float Duration { get; set; } = 1;
    public bool Loop { get; set; } = true;
    public ScaleMode Mode { get; set; }

    /// <summary>Leads from 0, the start, to 1, the end, over the time from 0 to 1.</summary>
    public Curve Curve { get; set; } = Curve.Linear((0, 0), (1, 1));
    public Vector3 StartScale { get; set; } = Vector3.One;
    public Vector3 EndScale { get; set; } = Vector3.One;

    /// <summary>True if it goes on while the game stands still.</summary>
    public bool UnscaledTime { get; set; }

    /// <summary>Begins from the start, even if it has come to its end before.</summary>
    public void Play()
    {
        Restart();
        Transform.LocalScale = StartScale;
        Enabled = true;
    }

    protected override void OnFrame()
    {
        var step = UnscaledTime ? Time.RealDelta : Time.Delta;
        _elapsed += _isBackwards ? -step : step;
        var share = Math.Clamp(_elapsed / Duration, 0, 1);
        Transform.LocalScale = Vector3.Lerp(StartScale, EndScale, Math.Clamp(Curve.At(share), 0, 1));
        if (_isBackwards ? _elapsed > 0 : _elapsed < Duration)
            return;

        if (Mode == ScaleMode.PingPong && !_isBackwards)
        {
            (_elapsed, _isBackwards) = (Duration, true);
            return;
        }

        Restart();
        Enabled = Loop;
    }

    private void Restart() => (_elapsed, _isBackwards) = (0, false);
}
