namespace Torvik.Hero;

/// <summary>
/// How far a body leans when it sets off, brakes or runs round a bend: in the direction in which its speed changes. It
/// also bends under its load.
/// </summary>
internal sealed class BodyLean
{
    /// <summary>Seconds by which the body's weight lags behind its feet.</summary>
    private const float Inertia = .14f;

    /// <summary>
    /// Seconds by which the hips lag behind the feet. Feet start and stop at once, but no body is thrown over in a
    /// single picture.
    /// </summary>
    private const float HipInertia = .07f;
    private const float DegreesPerSpeed = 5;
    private const float Most = 12;

    private const float LadenBend = 10;
    private const float LadenSeconds = .3f;

    /// <summary>World units a second. A body that is faster was put somewhere else.</summary>
    private const float FastestRun = 25;

    private Vector3 _place;
    private Vector3 _hips;
    private Vector3 _weight;
    private Vector3 _lean;
    private float _load;

    /// <summary>The speed over the ground, in world units a second.</summary>
    public Vector3 Velocity { get; private set; }

    /// <param name="load">The load, as a part of what the body can carry.</param>
    public void Update(Transform body, float load, float seconds)
    {
        _load = float.Lerp(Math.Min(load, 1), _load, MathF.Exp(-seconds / LadenSeconds));
        Velocity = (body.Position - _place).Flat() / seconds;
        _place = body.Position;
        if (Velocity.Length() > FastestRun)
            _hips = _weight = Velocity = default;

        _hips = Vector3.Lerp(Velocity, _hips, MathF.Exp(-seconds / HipInertia));
        _weight = Vector3.Lerp(Velocity, _weight, MathF.Exp(-seconds / Inertia));
        _lean = body.ToLocalDirection(_hips - _weight) * DegreesPerSpeed;
    }

    public void Apply(Pose pose)
    {
        pose[J.Root].X += Math.Clamp(_lean.Z, -Most, Most);
        pose[J.Root].Z += Math.Clamp(_lean.X, -Most, Most);
        pose[J.Chest].X += _load * LadenBend;
    }
}
