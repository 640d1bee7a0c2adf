namespace Torvik.Hero;

/// <summary>How far a body leans when it sets off, brakes or runs round a bend: towards where its speed goes.</summary>
internal sealed class BodyLean
{
    /// <summary>Seconds by which the body's weight lags behind its feet.</summary>
    private const float Inertia = .14f;
    private const float DegreesPerSpeed = 1.9f;
    private const float Most = 12;

    /// <summary>Faster than this nobody runs: it was put somewhere else.</summary>
    private const float FastestRun = 25;

    private Vector3 _place;
    private Vector3 _weight;
    private Vector3 _lean;

    /// <summary>Over the ground, in units a second.</summary>
    public Vector3 Velocity { get; private set; }

    public void Update(Transform body, float seconds)
    {
        Velocity = (body.Position - _place).Flat() / seconds;
        _place = body.Position;
        if (Velocity.Length() > FastestRun)
            _weight = Velocity = default;

        _weight = Vector3.Lerp(Velocity, _weight, MathF.Exp(-seconds / Inertia));
        _lean = body.ToLocalDirection(Velocity - _weight) * DegreesPerSpeed;
    }

    public void Apply(Pose pose)
    {
        pose[J.Root].X += Math.Clamp(_lean.Z, -Most, Most);
        pose[J.Root].Z += Math.Clamp(_lean.X, -Most, Most);
    }
}
