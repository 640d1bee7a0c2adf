namespace Torvik.Multiplayer;

/// <summary>Says whether the bot is near the chosen place, or waits until it is.</summary>
public sealed class CheckProximity : BotActionNode
{
    public required Shared<Vector3> TargetPosition { get; init; }

    public Shared<float> Range { get; init; } = 1;

    /// <summary>The distance over the ground, as it was measured last.</summary>
    public Shared<float> Distance { get; init; } = 0;
    public Shared<bool> WaitUntilInRange { get; init; } = false;

    protected override TaskResult OnUpdate()
    {
        Distance.Value = Vectors.FlatDistance(TargetPosition.Value, Transform.Position);
        return Distance.Value <= Range.Value ? TaskResult.Success
            : WaitUntilInRange.Value ? TaskResult.Running
            : TaskResult.Failure;
    }
}
