/*
 * Turns six motion settings, three for moving and three for turning, into constraints between the
 * joint's two bodies. Hold drops the references of an earlier build, makes a frame of three
 * right-angled directions from the axis and the secondary axis, then has HoldPoint bind the anchor
 * and HoldTurn bind the rotation. Both first look for the case where everything is locked, since
 * one constraint then does the whole job. Strain reads its impulses from what Hold left in _point,
 * _turn and _slides.
 */
using Jitter2.Dynamics.Constraints;

namespace Engine;

/// <summary>
/// A joint whose every way of moving and turning is locked, limited or free: for ragdolls, chains and sliding things.
/// Its x is the axis; y is the secondary axis.
/// </summary>
public sealed class ConfigurableJoint : Joint
{
    /// <summary>
    /// Has one entry for each linear axis that is not free, and stays empty when _point holds all
    /// three.
    /// </summary>
    private readonly List<PointOnPlane> _slides = [];
    private BallSocket? _point;
    /// <summary>
    /// Set only when all three angular motions are locked. Other turning constraints are not kept
    /// here, so Strain gives a torque of 0 for them.
    /// </summary>
    private FixedAngle? _turn;
    private Vector3 _secondaryAxis = Vector3.UnitY;
    private JointMotion _xMotion;
    private JointMotion _yMotion;
    private JointMotion _zMotion;
    private JointMotion _angularXMotion;
    private JointMotion _angularYMotion;
    private JointMotion _angularZMotion;
    private float _linearLimit;
    private JointLimits _angularXLimits;
    private float _angularYLimit;
    private float _angularZLimit;

    [Authored]
    public Vector3 SecondaryAxis
    {
        get => _secondaryAxis;
        set => Set(ref _secondaryAxis, value);
    }

    [Authored]
    public JointMotion XMotion
    {
        get => _xMotion;
        set => Set(ref _xMotion, value);
    }

    [Authored]
    public JointMotion YMotion
    {
        get => _yMotion;
        set => Set(ref _yMotion, value);
    }

    [Authored]
    public JointMotion ZMotion
    {
        get => _zMotion;
        set => Set(ref _zMotion, value);
    }

    /// <summary>Twisting about the axis.</summary>
    [Authored]
    public JointMotion AngularXMotion
    {
        get => _angularXMotion;
        set => Set(ref _angularXMotion, value);
    }

    [Authored]
    public JointMotion AngularYMotion
    {
        get => _angularYMotion;
        set => Set(ref _angularYMotion, value);
    }

    [Authored]
    public JointMotion AngularZMotion
    {
        get => _angularZMotion;
        set => Set(ref _angularZMotion, value);
    }

    /// <summary>How far the anchor may move to either side along a limited axis.</summary>
    [Authored]
    public float LinearLimit
    {
        get => _linearLimit;
        set => Set(ref _linearLimit, value);
    }

    [Authored]
    public JointLimits AngularXLimits
    {
        get => _angularXLimits;
        set => Set(ref _angularXLimits, value);
    }

    /// <summary>The angle to either side, in degrees.</summary>
    [Authored]
    public float AngularYLimit
    {
        get => _angularYLimit;
        set => Set(ref _angularYLimit, value);
    }

    /// <inheritdoc cref="AngularYLimit"/>
    [Authored]
    public float AngularZLimit
    {
        get => _angularZLimit;
        set => Set(ref _angularZLimit, value);
    }

    private protected override void Hold()
    {
        // New settings may fill other fields than the old ones did, and Strain would then go on
        // reading constraints of an earlier build.
        _slides.Clear();
        (_point, _turn) = (null, null);
        var x = WorldAxis;
        // The secondary axis need not be at a right angle to x. With x = (1,0,0) and a secondary
        // axis of (1,1,0), z becomes (0,0,1) and y comes out as (0,1,0). If both axes are parallel
        // the product is nearly zero, so Aside supplies another direction.
        var z = Vector3.Cross(x, Transform.ToWorldDirection(_secondaryAxis));
        z = z.LengthSquared() > 1e-6f ? Vector3.Normalize(z) : Vector3.Normalize(Vector3.Cross(x, Aside(x)));
        var y = Vector3.Cross(z, x);
        HoldPoint(x, y, z);
        HoldTurn(x, y);
    }

    private protected override (float Force, float Torque) Strain()
    {
        float force = _point == null ? 0 : ((Vector3)_point.Impulse).Length();
        // Each slide holds a single axis and the strongest one counts, not their sum: impulses of
        // 3 and 4 give 4.
        foreach (var slide in _slides)
            force = MathF.Max(force, MathF.Abs(slide.Impulse));
        return (force, _turn == null ? 0 : ((Vector3)_turn.Impulse).Length());
    }

    private void HoldPoint(Vector3 x, Vector3 y, Vector3 z)
    {
        if ((_xMotion, _yMotion, _zMotion) == (JointMotion.Locked, JointMotion.Locked, JointMotion.Locked))
        {
            _point = ConstrainPoint();
            return;
        }
        HoldAlong(x, _xMotion);
        HoldAlong(y, _yMotion);
        HoldAlong(z, _zMotion);
    }

    private void HoldAlong(Vector3 axis, JointMotion motion)
    {
        if (motion == JointMotion.Free)
            return;
        var slide = Constrain<PointOnPlane>();
        // The full name is needed because LinearLimit alone means the float property in this
        // class; only after "new" is it read as the type.
        var limit =
            motion == JointMotion.Locked
                ? Jitter2.Dynamics.Constraints.LinearLimit.Fixed
                : new LinearLimit(-_linearLimit, _linearLimit);
        slide.Initialize(axis, WorldConnectedAnchor, WorldAnchor, limit);
        _slides.Add(slide);
    }

    private void HoldTurn(Vector3 x, Vector3 y)
    {
        // Both swings locked leaves at most a twist, which is a hinge. Otherwise twist and swing
        // are bound apart, and each is left out when it is wholly free.
        bool isSwingLocked = _angularYMotion == JointMotion.Locked && _angularZMotion == JointMotion.Locked;
        if (isSwingLocked && _angularXMotion == JointMotion.Locked)
        {
            _turn = Constrain<FixedAngle>();
            _turn.Initialize();
            return;
        }
        if (isSwingLocked)
        {
            // A free twist still needs this constraint, with a full range, because it also holds
            // the two swings.
            Constrain<HingeAngle>().Initialize(x, Twist());
            return;
        }
        if (_angularXMotion != JointMotion.Free)
            Constrain<TwistAngle>().Initialize(x, x, Twist());
        if (_angularYMotion == JointMotion.Free && _angularZMotion == JointMotion.Free)
            return;
        // Turning about z moves the axis towards y, and turning about y moves it away from there.
        Constrain<EllipticalConeLimit>()
            .Initialize(x, y, Swing(_angularZMotion, _angularZLimit), Swing(_angularYMotion, _angularYLimit));
    }

    private AngularLimit Twist() =>
        _angularXMotion switch
        {
            JointMotion.Free => AngularLimit.Full,
            JointMotion.Locked => AngularLimit.Fixed,
            _ => AngularLimit.FromDegree(_angularXLimits.Min, _angularXLimits.Max),
        };

    /// <summary>
    /// Pairs that are both free or both locked never get here, so 179 and 0.5 stand in for the one
    /// free or locked side of a cone. A limit of 0 becomes 0.5, and 200 becomes 179.
    /// </summary>
    private static AngularLimit Swing(JointMotion motion, float degrees) =>
        AngularLimit.FromDegree(
            0,
            motion switch
            {
                JointMotion.Free => 179,
                JointMotion.Locked => 0.5f,
                _ => Math.Clamp(degrees, 0.5f, 179),
            }
        );

    /// <summary>
    /// For an axis of length 1 the result is never parallel to it: (0,1,0) gets z, (1,0,0) gets y.
    /// </summary>
    private static Vector3 Aside(Vector3 axis) => MathF.Abs(axis.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitZ;
}
