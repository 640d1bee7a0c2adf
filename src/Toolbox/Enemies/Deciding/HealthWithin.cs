namespace Torvik.Enemies.Deciding;

/// <summary>
/// Whether the part of its health that an enemy has left lies within bounds. First in a sequence it gives the enemy a phase
/// of the fight; with <see cref="CompositeTask.Aborts"/> that ends at once with the health for it.
/// </summary>
public sealed class HealthWithin : ConditionTask
{
    private Enemy _self = null!;

    /// <summary>From 0 to 1, without this value itself.</summary>
    public float Above { get; init; }

    /// <summary>From 0 to 1, with this value.</summary>
    public float UpTo { get; init; } = 1;

    protected override void OnWake() => _self = Need<Enemy>();

    protected override TaskResult OnUpdate() =>
        _self.Health.Percent > Above && _self.Health.Percent <= UpTo ? TaskResult.Success : TaskResult.Failure;
}
