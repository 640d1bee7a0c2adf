namespace Torvik.Enemies.Deciding;

/// <summary>
/// Whether the part of its health that an enemy has left lies within bounds. As the first task of a sequence it makes
/// the sequence a phase of the fight. With <see cref="CompositeTask.Aborts"/> the phase ends as soon as the health
/// leaves the bounds.
/// </summary>
public sealed class HealthWithin : ConditionTask
{
    private Enemy _self = null!;

    /// <summary>The lower bound, from 0 to 1. The value itself doesn't count as within.</summary>
    public float Above { get; init; }

    /// <summary>The upper bound, from 0 to 1. The value itself counts as within.</summary>
    public float UpTo { get; init; } = 1;

    protected override void OnWake() => _self = Need<Enemy>();

    protected override TaskResult OnUpdate() =>
        _self.Health.Percent > Above && _self.Health.Percent <= UpTo ? TaskResult.Success : TaskResult.Failure;
}
