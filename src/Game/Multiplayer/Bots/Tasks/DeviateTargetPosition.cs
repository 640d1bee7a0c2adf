namespace Torvik.Multiplayer;

/// <summary>Chooses a place close to the chosen one, so that bots don't always go to the same spot.</summary>
public sealed class DeviateTargetPosition : ActionTask
{
    public required Shared<Vector3> TargetPosition { get; init; }
    public required Shared<Vector3> DeviatedTargetPosition { get; init; }

    /// <summary>World units within which two thirds of the places lie, along each axis.</summary>
    public Shared<float> DeviationDistribution { get; init; } = 1;
    public Shared<float> DeviationScale { get; init; } = 1;

    /// <summary>The farthest distance from the chosen place, in world units; 0 or less for no limit.</summary>
    public Shared<float> MaxDistanceFromTarget { get; init; } = -1;

    protected override TaskResult OnUpdate()
    {
        var target = TargetPosition.Value;
        var deviation = DeviationScale.Value * DeviationDistribution.Value;
        var place = target with { X = Dice.Gauss(target.X, deviation), Z = Dice.Gauss(target.Z, deviation) };
        var way = (place - target).Flat();
        var most = MaxDistanceFromTarget.Value;
        if (most > 0 && way.Length() > most)
            place = target + way.Normalized() * most;
        DeviatedTargetPosition.Value = place;
        return TaskResult.Success;
    }
}
