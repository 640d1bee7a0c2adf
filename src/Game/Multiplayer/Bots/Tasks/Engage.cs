using Torvik.Combat;
using Torvik.Enemies.Targets;
using Torvik.Hero.Attacks;

namespace Torvik.Multiplayer;

/// <summary>Goes up to an enemy and strikes it until it is gone.</summary>
public sealed class Engage : WalkingNode
{
    private PlayerAttackRangeDetector _reach = null!;
    private BotAttention _attention = null!;
    private GameObject? _enemy;
    private int _health;
    private double _struck;

    /// <summary>
    /// Seconds of blows in vain after which the bot goes nearer: something is in the way, or another target is in
    /// reach.
    /// </summary>
    private const float Patience = 1.8f;

    public Foe Whom { get; init; }

    public enum Foe
    {
        Nearest,

        /// <summary>The last attacker.</summary>
        Offender,

        /// <summary>The building that the other side defends.</summary>
        Nexus,
    }

    protected override void OnWake()
    {
        base.OnWake();
        _reach = GameObject.GetInChildren<PlayerAttackRangeDetector>()!;
        _attention = Need<BotAttention>();
    }

    protected override void OnStart()
    {
        base.OnStart();
        _enemy = Whom switch
        {
            Foe.Offender => _attention.Offender,
            Foe.Nexus => FindNexus.Of(Bot, isOwn: false)?.GameObject,
            _ => Bot.EnemyDetector.GetClosest()?.GameObject,
        };
        _struck = Time.Now;
    }

    protected override TaskResult OnUpdate()
    {
        if (!_enemy.Exists() || _enemy.Get<IHealth>() is { IsDead: true })
            return Tell(_enemy is not null);
        if (HasGivenUp)
            return TaskResult.Failure;

        if (_reach.IsAnyEnemyInHitRange && HasEffect())
            StandStill();
        else
            GoTo(AggroAggressor.PlaceOf(_enemy.Transform, Transform.Position));
        return TaskResult.Running;
    }

    private bool HasEffect()
    {
        var health = _enemy!.Get<IHealth>()?.CurrentValue ?? 0;
        if (health != _health)
            (_health, _struck) = (health, Time.Now);
        return Time.Now - _struck < Patience;
    }
}
