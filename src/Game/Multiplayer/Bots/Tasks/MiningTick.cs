namespace Torvik.Multiplayer;

/// <summary>Works for a while, each time a little longer or shorter.</summary>
public sealed class MiningTick : BotActionNode
{
    private float _waitingTime = 1;
    private float _timer;

    /// <summary>The usual time in seconds.</summary>
    public Shared<float> TargetWaitingTime { get; init; } = 1;

    /// <summary>How much the time varies, in seconds: two thirds of the times lie within this.</summary>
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
