using Torvik.Combat;
using Torvik.Statistics;

namespace Torvik.Enemies;

/// <summary>An enemy's numbers: those that it was made with, and what effects do to them.</summary>
public sealed class EnemyStatisticsHandler : StatisticHandler
{
    private IEnemy _enemy = null!;
    private NavAgent? _agent;
    private Animator? _animator;
    private bool _isFrozen;

    protected override bool IsEnemy => true;

    protected override void OnCreate()
    {
        base.OnCreate();
        _enemy = Need<IEnemy>();
        _agent = Get<NavAgent>();
        _animator = GetInChildren<Animator>();
        _enemy.StatsApplied += SetBaseValues;
    }

    protected override void OnDestroy() => _enemy.StatsApplied -= SetBaseValues;

    protected override void Apply(float value, string id)
    {
        switch (id)
        {
            case StatsNames.Damage:
                _enemy.Damage = Whole(value);
                break;
            case StatsNames.Hp:
                Health.SetMaxHealth(Whole(value));
                break;
            case StatsNames.Speed:
                Walk(value);
                break;
            case StatsNames.AttackSpeed:
                _enemy.AttackSpeed = value;
                break;
            case StatsNames.ExpForArena:
                _enemy.ExpForArena = value;
                break;
        }
    }

    // Each life of a pooled enemy may begin with other numbers.
    private void SetBaseValues()
    {
        Statistics.SetStatValue(StatsNames.Speed, _agent?.Speed ?? 0);
        Statistics.SetStatValue(StatsNames.Hp, Health.MaxValue);
        Statistics.SetStatValue(StatsNames.Armor, Hittable.HitReduction);
        Statistics.SetStatValue(StatsNames.Damage, _enemy.Damage);
        Statistics.SetStatValue(StatsNames.AttackSpeed, _enemy.AttackSpeed);
        Statistics.SetStatValue(StatsNames.Range, _enemy.AttackRange);
        Statistics.SetStatValue(StatsNames.ExpForArena, _enemy.ExpForArena);
    }

    // A body without speed stands frozen in the middle of a step. That doesn't hold while it leaps or has fallen: then
    // it is off its feet anyway.
    private void Walk(float speed)
    {
        _agent?.Speed = speed;
        var isFrozen = speed <= 0;
        if (isFrozen == _isFrozen)
            return;

        _isFrozen = isFrozen;
        _animator?.Enabled = !isFrozen;
        _agent?.Enabled = !isFrozen && !Health.IsDead;
    }
}
