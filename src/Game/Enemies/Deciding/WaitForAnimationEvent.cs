/*
 * Subscribes at its start to the one source that the chosen event needs; the handlers only set a
 * flag, which the next update turns into success. Running out of time gives success too, so the
 * result doesn't tell whether the event came.
 */
namespace Torvik.Enemies.Deciding;

/// <summary>Succeeds when a clip of the body raises an event, or after some seconds without it.</summary>
public sealed class WaitForAnimationEvent : ActionTask
{
    private CombatAnimationListener? _listener;
    private Animator _animator = null!;
    private string? _movement;
    private double _end;
    private bool _hasCome;

    public enum EventName
    {
        /// <inheritdoc cref="CombatAnimationListener.OnHit"/>
        Hit,

        /// <inheritdoc cref="CombatAnimationListener.OnNormalAttackAnimStarted"/>
        NormalAttackAnimStarted,

        /// <summary>The clip that was playing when the task began is over.</summary>
        AnimationEnd,
    }

    public EventName EventToWaitFor { get; init; }

    public float Timeout { get; init; } = 5;

    protected override void OnWake()
    {
        _listener = GameObject.GetInChildren<CombatAnimationListener>();
        _animator = GameObject.GetInChildren<Animator>()!;
    }

    protected override void OnStart()
    {
        _hasCome = false;
        _end = Time.Now + Timeout;
        // Remembered so that HearEnd can ignore the end of other states.
        _movement = _animator.State;
        if (EventToWaitFor == EventName.AnimationEnd)
            _animator.Left += HearEnd;
        else if (EventToWaitFor == EventName.Hit)
            _listener?.OnHit += Hear;
        else
            _listener?.OnNormalAttackAnimStarted += Hear;
    }

    protected override TaskResult OnUpdate() => _hasCome || Time.Now >= _end ? TaskResult.Success : TaskResult.Running;

    protected override void OnEnd()
    {
        // Removing a handler that was never added does nothing, so all three can go unchecked.
        _animator.Left -= HearEnd;
        _listener?.OnHit -= Hear;
        _listener?.OnNormalAttackAnimStarted -= Hear;
    }

    private void Hear() => _hasCome = true;

    /// <summary>
    /// Once set, the flag survives later states with other names.
    /// </summary>
    private void HearEnd(AnimState state) => _hasCome |= state.Name == _movement;
}
