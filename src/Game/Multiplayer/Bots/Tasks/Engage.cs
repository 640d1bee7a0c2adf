using Torvik.Combat;
using Torvik.Hero.Attacks;

namespace Torvik.Multiplayer;

/// <summary>Goes up to an enemy and lets the weapon speak, until that one is gone.</summary>
public sealed class Engage : WalkingNode
{
    private PlayerAttackRangeDetector _reach = null!;
    private BotAttention _attention = null!;
    private GameObject? _enemy;

    /// <summary>Whoever has struck it last, instead of the nearest.</summary>
    public bool IsRevenge { get; init; }

    protected override void OnWake()
    {
        base.OnWake();
        _reach = GameObject.GetInChildren<PlayerAttackRangeDetector>()!;
        _attention = Need<BotAttention>();
    }

    protected override void OnStart()
    {
        base.OnStart();
        _enemy = IsRevenge ? _attention.Offender : Bot.EnemyDetector.GetClosest()?.GameObject;
    }

    protected override TaskResult OnUpdate()
    {
        if (!_enemy.Exists() || _enemy.Get<IHealth>() is { IsDead: true })
            return Tell(_enemy is not null);
        if (HasGivenUp)
            return TaskResult.Failure;

        if (_reach.IsAnyEnemyInHitRange)
            StandStill();
        else
            GoTo(_enemy.Transform.Position);
        return TaskResult.Running;
    }
}
