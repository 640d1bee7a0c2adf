using Torvik.Enemies.Specials;

namespace Torvik.Enemies.Deciding;

/// <summary>
/// Whether an enemy with <see cref="Specials.Patience"/> has lost much of its health lately. The loss is forgotten
/// little by little, and at once when the enemy answers to it.
/// </summary>
public sealed class QuickHealthDrop : ConditionTask
{
    private Patience _patience = null!;

    /// <summary>The part of its health that is too much to lose, from 0 to 1.</summary>
    public float Part { get; init; } = .1f;

    protected override void OnWake() => _patience = Need<Patience>();

    protected override TaskResult OnUpdate() => _patience.Lost >= Part ? TaskResult.Success : TaskResult.Failure;
}
