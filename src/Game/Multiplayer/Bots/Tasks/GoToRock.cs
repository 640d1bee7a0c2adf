using Torvik.Combat;

namespace Torvik.Multiplayer;

/// <summary>Goes up to the rock and stays with it until it is gone, or the work has become long.</summary>
public sealed class DigRock : WalkingNode
{
    private double _end;

    public required Shared<IDestructableMineable?> Rock { get; init; }

    /// <summary>Seconds.</summary>
    public float Longest { get; init; } = 12;

    protected override void OnStart()
    {
        base.OnStart();
        _end = Time.Now + Longest;
    }

    protected override TaskResult OnUpdate()
    {
        if (!FindRock.IsThere(Rock.Value) || Time.Now > _end)
            return TaskResult.Success;
        if (HasGivenUp)
        {
            Rock.Value = null;
            return TaskResult.Failure;
        }

        if (Bot.MiningDetector.AllDetected.Contains(Rock.Value!.GameObject.Get<IDetectable>()!))
            StandStill();
        else
            GoTo(FindRock.PlaceBeside(Rock.Value, Transform.Position));
        return TaskResult.Running;
    }
}
