namespace Torvik.Multiplayer;

/// <summary>Goes to the place; fails when there is no getting there.</summary>
public sealed class WalkThere : WalkingNode
{
    public required Shared<Vector3> TargetPosition { get; init; }

    /// <summary>World units that are near enough.</summary>
    public float Range { get; init; } = 1.5f;

    protected override TaskResult OnUpdate()
    {
        if (HasGivenUp)
            return TaskResult.Failure;
        if (Vectors.FlatDistance(TargetPosition.Value, Transform.Position) <= Range)
        {
            StandStill();
            return TaskResult.Success;
        }
        GoTo(TargetPosition.Value);
        return TaskResult.Running;
    }
}
