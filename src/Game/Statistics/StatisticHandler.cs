using Torvik.Combat;

namespace Torvik.Statistics;

/// <summary>Gives a character its numbers and hands every change of them to the part that works with it.</summary>
public abstract class StatisticHandler : Component
{
    public StatisticsManager Statistics { get; private set; } = null!;

    /// <summary>A number has changed and is in use.</summary>
    public event Action? StatsChanged;

    protected IHealth Health { get; private set; } = null!;
    protected IHittable Hittable { get; private set; } = null!;

    public void InvokeStatsChanged() => StatsChanged?.Invoke();

    protected override void OnCreate()
    {
        Statistics = Need<StatisticsManager>();
        Health = Need<IHealth>();
        Hittable = Need<IHittable>();
    }
}
