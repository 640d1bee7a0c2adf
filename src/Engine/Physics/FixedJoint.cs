/*
 * Pairs a ball socket for the shared point with a fixed angle for the turn; Hold makes both, and
 * Strain reads their impulses as force and torque.
 */
using Jitter2.Dynamics.Constraints;

namespace Engine;

/// <summary>Holds two bodies together in their present poses.</summary>
public sealed class FixedJoint : Joint
{
    private BallSocket? _point;
    private FixedAngle? _turn;

    private protected override void Hold()
    {
        _point = ConstrainPoint();
        _turn = Constrain<FixedAngle>();
        _turn.Initialize();
    }

    private protected override (float Force, float Torque) Strain() =>
        (((Vector3)_point!.Impulse).Length(), ((Vector3)_turn!.Impulse).Length());
}
