namespace Velmora;

public enum RotationMode
{
    /// <summary>The object turns round and round, like the sails of a mill.</summary>
    Continuous,

    /// <summary>The object swings to and fro, like a sign in the wind.</summary>
    PingPong,
}

/// <summary>Turns its object for ever.</summary>
public sealed class ObjectRotator : Component
{
    /// <summary>Degrees a second.</summary>
    private const float SlowestSwing = .1f;
    private Quaternion _start;
    private Tween _turning;

    /// <summary>Degrees a second about each of its axes.</summary>
    public required Vector3 Speed { get; init; }

    public RotationMode Mode { get; init; }

    /// <summary>Degrees that it swings to each side of how it was authored.</summary>
    public float PingPongRange { get; init; } = 45;

    public Ease PingPongEase { get; init; } = Ease.InOutSine;

    protected override void OnCreate() => _start = Transform.LocalRotation;

    protected override void OnEnable() =>
        _turning = Mode == RotationMode.Continuous ? Transform.Spin(Speed) : StartPingPong();

    protected override void OnDisable() => _turning.Kill();

    private Tween StartPingPong()
    {
        var axis = Speed.Normalized();
        if (axis == Vector3.Zero)
            return default;
        return Tween
            .Value(
                -PingPongRange,
                PingPongRange,
                PingPongRange / MathF.Max(Speed.Length(), SlowestSwing),
                angle => Transform.LocalRotation = _start * Angles.About(axis, angle)
            )
            .SetEase(PingPongEase)
            .SetLoops(-1, LoopType.Yoyo)
            .EndWith(this);
    }
}
