using Torvik.Enemies.Targets;

namespace Torvik.Enemies.Deciding;

/// <summary>Whether an enemy has a target of a certain kind within a certain distance.</summary>
public sealed class TargetNear : ConditionTask
{
    private Enemy _self = null!;

    public float Radius { get; init; } = float.PositiveInfinity;

    /// <summary>The kind of target; null for any.</summary>
    public AggressorType? Type { get; init; }

    protected override void OnWake() => _self = Need<Enemy>();

    protected override TaskResult OnUpdate() =>
        _self.Target is { } target && (Type is null || Type == AggroAggressor.Of(target)) && _self.Distance <= Radius
            ? TaskResult.Success
            : TaskResult.Failure;
}
