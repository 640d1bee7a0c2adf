namespace Torvik.Enemies;

/// <summary>Nobody who waits does the same all the time: chooses anew whenever the clip of standing says so.</summary>
public sealed class RollIdleAnimations : Component
{
    private CombatAnimationListener _listener = null!;
    private Animator _animator = null!;
    private Enemy _enemy = null!;

    /// <summary>How many things there are to do, with just standing there.</summary>
    public required int Count { get; init; }

    protected override void OnCreate()
    {
        _animator = Need<Animator>();
        _enemy = Need<Enemy>();
        _listener = Need<CombatAnimationListener>();
        _listener.OnRollIdleAnim += Roll;
    }

    protected override void OnDestroy() => _listener.OnRollIdleAnim -= Roll;

    private void Roll()
    {
        // Between two blows everybody pays attention.
        if (_enemy.CurrentState == Enemy.State.Idle && !_enemy.IsFighting)
            _animator.Set(EnemyParameters.IdleIndex, Dice.Range(0, Count));
    }
}
