namespace Torvik.Multiplayer;

/// <summary>Gets its breath back, a little each second, until it is well.</summary>
public sealed class Rest : BotActionNode
{
    private double _next;

    /// <summary>The part of its full health that comes back at once.</summary>
    public float HealAmount { get; init; } = .01f;

    /// <summary>Seconds.</summary>
    public float HealInterval { get; init; } = 1;

    protected override void OnStart()
    {
        base.OnStart();
        _next = Time.Now + HealInterval;
        Movement.Stop();
    }

    protected override TaskResult OnUpdate()
    {
        if (Bot.Health.IsFull)
            return TaskResult.Success;
        if (Time.Now < _next)
            return TaskResult.Running;

        _next = Time.Now + HealInterval;
        Bot.Health.HealPercent(HealAmount * 100);
        return TaskResult.Running;
    }
}
