using Torvik.Equipment;
using Torvik.Hero;

namespace Torvik.Strolling;

/// <summary>Keeps its object from walking through the player or standing in his way.</summary>
public sealed class MakesWay : Component
{
    /// <summary>The least distance between the middles of the player and of its object.</summary>
    private const float LeastDistance = 1.6f;

    /// <summary>
    /// The least distance while everybody looks at the player, such as when he tries on clothes or at his party.
    /// </summary>
    private const float ShowDistance = 5;
    private const float StepAsideSpeed = 5;

    /// <summary>When it is this much farther away than it has to be, it has got past the player.</summary>
    private const float Clearance = .1f;

    /// <summary>Seconds without headway after which it tries to get round the player on the other side.</summary>
    private const float Patience = 1;
    private const float Headway = .3f;

    private NavAgent _agent = null!;
    private float _side;
    private float _untilLook;
    private Vector3 _seenAt;

    protected override void OnCreate() => _agent = Need<NavAgent>();

    protected override void OnFrame()
    {
        if (PlayerFacade.Instance is not { } player)
            return;

        var away = Transform.Position - player.Transform.Position;
        var isShowing = InventoryView.CurrentMode != InventoryView.Mode.None || player.Films.IsLocked;
        var distance = isShowing ? ShowDistance : LeastDistance;
        var missing = distance - away.Length();
        if (missing < -Clearance)
            _side = 0;
        if (missing <= 0)
            return;

        var aside = away.Flat() == default ? Transform.Right : Vector3.Normalize(away.Flat());
        // If its destination is too close to the player, it has come as near as it gets.
        if (Vectors.FlatDistance(_agent.Destination, player.Transform.Position) <= distance)
            _agent.Destination = Transform.Position + aside * missing;
        // If it walked on against what pushes it back, it would tremble on the spot.
        if (Vector3.Dot(_agent.Velocity, aside) < 0)
            GoRound(Vector3.Cross(Vector3.UnitY, aside));

        var step = MathF.Min(missing, StepAsideSpeed * Time.Delta);
        var before = _agent.NextPosition;
        _agent.NextPosition += aside * step;
        // With its back to a wall, it stops and looks on.
        if (isShowing && Vector3.Dot(_agent.NextPosition - before, aside) < step / 2)
            _agent.Velocity = default;
    }

    private void GoRound(Vector3 right)
    {
        _untilLook -= Time.Delta;
        if (_side == 0)
            (_side, _untilLook, _seenAt) = (
                Vector3.Dot(_agent.Velocity, right) < 0 ? -1 : 1,
                Patience,
                Transform.Position
            );
        else if (_untilLook <= 0)
        {
            if (Vectors.FlatDistance(_seenAt, Transform.Position) < Headway)
                _side = -_side;
            (_untilLook, _seenAt) = (Patience, Transform.Position);
        }
        _agent.Velocity = right * _side * _agent.Velocity.Length();
    }
}
