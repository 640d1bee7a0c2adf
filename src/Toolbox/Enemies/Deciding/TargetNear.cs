using Torvik.Enemies.Targets;

namespace Torvik.Enemies.Deciding;

/// <summary>Whether an enemy has somebody of that kind to fight, within that distance.</summary>
public sealed class TargetNear : ConditionTask
{
    private Enemy _self = null!;

    public float Radius { get; init; } = float.PositiveInfinity;

    /// <summary>Null is any.</summary>
    public AggressorType? Type { get; init; }

    protected override void OnWake() => _self = Need<Enemy>();

    protected override TaskResult OnUpdate() =>
        _self.Target is { } target && (Type is null || Type == AggroAggressor.Of(target)) && _self.Distance <= Radius
            ? TaskResult.Success
            : TaskResult.Failure;
}
