using Torvik.Enemies.Specials;

namespace Torvik.Enemies.Deciding;

/// <summary>Whether somebody has stayed close to an enemy with <see cref="Specials.Patience"/> for too long.</summary>
public sealed class MeleeRangeTimerNode : ConditionTask
{
    private Patience _patience = null!;

    /// <summary>Seconds that the enemy puts up with it.</summary>
    public float WaitingTime { get; init; } = 5;

    protected override void OnWake() => _patience = Need<Patience>();

    protected override TaskResult OnUpdate() =>
        _patience.Crowded >= WaitingTime ? TaskResult.Success : TaskResult.Failure;
}
