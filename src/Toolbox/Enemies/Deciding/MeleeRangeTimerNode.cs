using Torvik.Enemies.Specials;

namespace Torvik.Enemies.Deciding;

/// <summary>Whether somebody has been clinging to an enemy with <see cref="Specials.Patience"/> for too long.</summary>
public sealed class MeleeRangeTimerNode : ConditionTask
{
    private Patience _patience = null!;

    /// <summary>Seconds.</summary>
    public float WaitingTime { get; init; } = 5;

    protected override void OnWake() => _patience = Need<Patience>();

    protected override TaskResult OnUpdate() =>
        _patience.Crowded >= WaitingTime ? TaskResult.Success : TaskResult.Failure;
}
