using Jitter2.Dynamics.Constraints;

namespace Engine;

/// <summary>Lets a body turn about one axis, like a door.</summary>
public sealed class HingeJoint : Joint
{
    private const float Degrees = 180 / MathF.PI;

    private BallSocket? _point;
    private HingeAngle? _hinge;
    private AngularMotor? _drive;
    private bool _useLimits;
    private JointLimits _limits;

    [Authored]
    public bool UseLimits
    {
        get => _useLimits;
        set => Set(ref _useLimits, value);
    }

    [Authored]
    public JointLimits Limits
    {
        get => _limits;
        set => Set(ref _limits, value);
    }

    public bool UseMotor { get; set; }
    public JointMotor Motor { get; set; }

    /// <summary>True if the spring pulls. A motor comes before it.</summary>
    public bool UseSpring { get; set; }
    public JointSpring Spring { get; set; }

    /// <summary>The degrees by which it has turned since the joint began to hold.</summary>
    public float Angle => IsHolding ? _hinge!.Angle.Degree : 0;

    private protected override void Hold()
    {
        _point = ConstrainPoint();
        _hinge = Constrain<HingeAngle>();
        _hinge.Initialize(
            WorldAxis,
            _useLimits ? AngularLimit.FromDegree(_limits.Min, _limits.Max) : AngularLimit.Full
        );
        _drive = Constrain<AngularMotor>();
        _drive.Initialize(WorldAxis);
    }

    private protected override void Drive(float seconds)
    {
        if (UseMotor)
            Turn(Motor.TargetVelocity, Motor.Force);
        else if (UseSpring)
            PullBack(seconds);
        else
            _drive!.MaximumTorque = 0;
    }

    private protected override (float Force, float Torque) Strain() =>
        (((Vector3)_point!.Impulse).Length(), ((Vector3)_hinge!.Impulse).Length());

    /// <summary>A motor towards the target with only the spring's strength can't swing itself up.</summary>
    private void PullBack(float seconds)
    {
        float away = Spring.TargetPosition - Angle;
        float speed = Vector3.Dot(Body!.AngularVelocity, WorldAxis) * Degrees;
        float torque = Spring.Spring * away - Spring.Damper * speed;
        Turn(torque > 0 ? MathF.Max(0, away / seconds) : MathF.Min(0, away / seconds), MathF.Abs(torque));
    }

    private void Turn(float velocity, float torque)
    {
        _drive!.TargetVelocity = velocity / Degrees;
        _drive.MaximumTorque = torque;
        if (torque > 0 && Body!.IsSleeping && MathF.Abs(velocity) > 1)
            Body.Wake();
    }
}
