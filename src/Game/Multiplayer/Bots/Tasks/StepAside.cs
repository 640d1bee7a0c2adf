using Torvik.Enemies.Attacks;

namespace Torvik.Multiplayer;

/// <summary>Gets out of the ground where a blow is going to land.</summary>
public sealed class StepAside : BotActionNode
{
    private const int Ways = 12;
    private const int Furthest = 8;

    /// <summary>World units that it goes further than the edge of that ground.</summary>
    private const float Margin = .8f;
    private const float Arrived = .5f;

    private Vector3 _goal;

    protected override void OnStart()
    {
        base.OnStart();
        _goal = FindSafety();
        Movement.SetDestination(_goal);
    }

    protected override TaskResult OnUpdate() =>
        Vectors.FlatDistance(_goal, Transform.Position) < Arrived || !AttackField.IsAnyShown
            ? TaskResult.Success
            : TaskResult.Running;

    private Vector3 FindSafety()
    {
        var place = Transform.Position;
        var (best, least) = (place, float.PositiveInfinity);
        for (var i = 0; i < Ways * Furthest; i++)
        {
            var way = Vector3.Transform(Vector3.UnitZ, Angles.About(Vector3.UnitY, i * 360f / Ways));
            var distance = i / Ways + 1;
            // A bot that already runs does not turn about to save a step.
            var effort = distance - 2 * Vector3.Dot(way, Transform.Forward);
            var spot = place + way * distance;
            if (effort < least && IsClear(spot + way * Margin) && IsClear(spot) && Movement.IsPathValid(spot))
                (best, least) = (spot, effort);
        }
        return best;
    }

    private static bool IsClear(Vector3 place) => !AttackField.IsAnyAt(place);
}
