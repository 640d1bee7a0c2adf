using Torvik.Combat;

namespace Torvik.Multiplayer;

/// <summary>Gets its breath back, a little each second, until it is well. A bot that has fainted can't.</summary>
public sealed class Rest : BotActionNode
{
    private double _next;
    private double _end;

    /// <summary>The part of its full health that comes back each time.</summary>
    public float HealAmount { get; init; } = .01f;

    /// <summary>Seconds between two of these times.</summary>
    public float HealInterval { get; init; } = 1;

    /// <summary>The longest rest in seconds: it doesn't rest for longer while there is something to do.</summary>
    public float Patience { get; init; } = 12;

    protected override void OnStart()
    {
        base.OnStart();
        (_next, _end) = (Time.Now + HealInterval, Time.Now + Patience);
        Movement.Stop();
    }

    protected override TaskResult OnUpdate()
    {
        if (Bot.Health.IsDead || Bot.Health.IsFull || Time.Now > _end)
            return TaskResult.Success;
        if (Time.Now < _next)
            return TaskResult.Running;

        _next = Time.Now + HealInterval;
        Bot.Health.HealPercent(HealAmount * 100);
        return TaskResult.Running;
    }

    protected override void OnEnd()
    {
        Bot.HaveRested();
        base.OnEnd();
    }
}
