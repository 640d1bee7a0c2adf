namespace Torvik.Multiplayer;

/// <summary>Works for a while, never equally long.</summary>
public sealed class MiningTick : BotActionNode
{
    private float _waitingTime = 1;
    private float _timer;

    /// <summary>Seconds.</summary>
    public Shared<float> TargetWaitingTime { get; init; } = 1;

    /// <summary>Two thirds of the times lie within it.</summary>
    public Shared<float> Distribution { get; init; } = 0;

    protected override void OnStart()
    {
        base.OnStart();
        (_timer, _waitingTime) = (0, Dice.Gauss(TargetWaitingTime.Value, Distribution.Value));
    }

    protected override TaskResult OnUpdate()
    {
        if (Bot.BotState != BotStates.Mining)
            return TaskResult.Failure;

        _timer += Time.Delta;
        return _timer < _waitingTime ? TaskResult.Running : TaskResult.Success;
    }
}
