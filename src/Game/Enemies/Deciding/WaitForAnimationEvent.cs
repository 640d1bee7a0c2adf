namespace Torvik.Enemies.Deciding;

/// <summary>Succeeds when a clip of the enemy says so, or after some seconds in which none does.</summary>
public sealed class WaitForAnimationEvent : ActionTask
{
    private CombatAnimationListener _listener = null!;
    private double _end;
    private bool _hasCome;

    public enum EventName
    {
        /// <inheritdoc cref="CombatAnimationListener.OnHit"/>
        Hit,

        /// <inheritdoc cref="CombatAnimationListener.OnNormalAttackAnimStarted"/>
        NormalAttackAnimStarted,
    }

    public EventName EventToWaitFor { get; init; }

    public float Timeout { get; init; } = 5;

    protected override void OnWake() => _listener = Need<Enemy>().Listener;

    protected override void OnStart()
    {
        _hasCome = false;
        _end = Time.Now + Timeout;
        if (EventToWaitFor == EventName.Hit)
            _listener.OnHit += Hear;
        else
            _listener.OnNormalAttackAnimStarted += Hear;
    }

    protected override TaskResult OnUpdate() => _hasCome || Time.Now >= _end ? TaskResult.Success : TaskResult.Running;

    protected override void OnEnd()
    {
        _listener.OnHit -= Hear;
        _listener.OnNormalAttackAnimStarted -= Hear;
    }

    private void Hear() => _hasCome = true;
}
