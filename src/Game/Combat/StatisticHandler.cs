using Torvik.Statistics;

namespace Torvik.Combat;

/// <summary>
/// Gives a character its numbers and passes every change of them to the part that uses it. It also adds what a
/// character needs for timed effects.
/// </summary>
public abstract class StatisticHandler : Component
{
    public StatisticsManager Statistics { get; private set; } = null!;

    public EffectsHandler EffHandler { get; private set; } = null!;

    /// <summary>Raised when a number has changed and is in use.</summary>
    public event Action? StatsChanged;

    protected abstract bool IsEnemy { get; }

    protected IHealth Health { get; private set; } = null!;
    protected IHittable Hittable { get; private set; } = null!;

    /// <summary>
    /// Call this after a change of how the numbers are calculated: everything that shows them looks again.
    /// </summary>
    public void InvokeStatsChanged() => StatsChanged?.Invoke();

    /// <summary>Applies a changed number that players and enemies use in different ways.</summary>
    /// <param name="value">The value, with everything that modifies it.</param>
    /// <param name="id">The name of the number: one of <see cref="StatsNames"/>.</param>
    protected abstract void Apply(float value, string id);

    protected override void OnCreate()
    {
        Health = Need<IHealth>();
        Hittable = Need<IHittable>();
        Statistics = Get<StatisticsManager>() ?? GameObject.Add<StatisticsManager>();
        Statistics.InitializeStats(IsEnemy);
        EffHandler = Get<EffectsHandler>() ?? AddEffects();
        if (Get<EffectRepresentation>() is null)
            GameObject.Add(new EffectRepresentation());
    }

    protected override void OnStart()
    {
        foreach (var statistic in Statistics.StatList)
            statistic.ModifiedValueChanged += OnModifiedStatChanged;
    }

    /// <summary>Rounds up: health, armour and damage are whole numbers.</summary>
    protected static int Whole(float value) => (int)MathF.Ceiling(value);

    private EffectsHandler AddEffects()
    {
        var handler = new EffectsHandler { IsPlayer = !IsEnemy };
        GameObject.Add(handler);
        return handler;
    }

    private void OnModifiedStatChanged(float value, string id)
    {
        switch (id)
        {
            case StatsNames.Armor:
                Hittable.HitReduction = Whole(value);
                break;
            case StatsNames.BlockChance:
                Hittable.SetBlockChance(value);
                break;
            default:
                Apply(value, id);
                break;
        }
        InvokeStatsChanged();
    }
}
