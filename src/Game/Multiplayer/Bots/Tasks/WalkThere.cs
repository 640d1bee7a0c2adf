namespace Torvik.Multiplayer;

/// <summary>Goes to the chosen place; fails if no way leads there.</summary>
public sealed class WalkThere : WalkingNode
{
    public required Shared<Vector3> TargetPosition { get; init; }

    /// <summary>The distance that is near enough, in world units.</summary>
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
