namespace Torvik.Enemies;

/// <summary>
/// Chooses something else to do whenever the clip of standing says so, so that waiting enemies don't all do the same.
/// </summary>
public sealed class RollIdleAnimations : Component
{
    private CombatAnimationListener _listener = null!;
    private Animator _animator = null!;
    private Enemy _enemy = null!;

    /// <summary>The number of things to choose from, including just standing there.</summary>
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
        // Between two blows an enemy pays attention.
        if (_enemy.CurrentState == Enemy.State.Idle && !_enemy.IsFighting)
            _animator.Set(EnemyParameters.IdleIndex, Dice.Range(0, Count));
    }
}
