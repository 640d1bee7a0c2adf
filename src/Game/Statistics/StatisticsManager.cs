/*
 * Holds a character's statistics in one list, which InitializeStats fills from either the enemy's
 * or the player's ids. Reads and writes by id find their entry through GetStatistic, so until the
 * list is filled reads give 0 and writes are lost without notice. The equipment and buff methods
 * fix the modificator id and leave the rest to SetModificator and AddModificator. No write here
 * raises StatisticHandler.StatsChanged; that takes a separate call to InvokeStatsChanged.
 */
namespace Torvik.Statistics;

/// <summary>The statistics of a character. A statistic that it lacks reads as 0, and writes to it do nothing.</summary>
[Order(-20)]
public sealed class StatisticsManager : Component
{
    private readonly List<Statistic> _statList = [];

    public IReadOnlyList<Statistic> StatList => _statList;

    /// <summary>
    /// Stays false even after InitializeStats if the chosen list of ids is empty.
    /// </summary>
    public bool IsInitialized => _statList.Count > 0;

    /// <summary>Creates the statistics. It is called once, by the handler beside it.</summary>
    public void InitializeStats(bool isEnemy)
    {
        var modificators = ModificatorCollection.Instance;
        var statistics = StatisticsCollection.Instance;
        // The entries are appended, so a second call would double the list, and lookups would go
        // on finding the first set.
        foreach (var id in isEnemy ? statistics.EnemyList : statistics.List)
            _statList.Add(new Statistic(id, isEnemy ? modificators.EnemyList : modificators.List));
    }

    public Statistic? GetStatistic(string id)
    {
        foreach (var statistic in _statList)
        {
            if (statistic.Id == id)
                return statistic;
        }
        return null;
    }

    public float GetStatValue(string id) => GetStatistic(id)?.Value ?? 0;

    public float GetModifiedStatValue(string id) => GetStatistic(id)?.ModifiedValue ?? 0;

    public void SetStatValue(string id, float value)
    {
        if (GetStatistic(id) is { } statistic)
            statistic.Value = value;
    }

    /// <param name="modificatorId">One of the causes in <see cref="ModificatorCollection"/>.</param>
    public void SetModificator(string id, string modificatorId, float value) =>
        GetStatistic(id)?.SetModificatorValue(modificatorId, value);

    /// <inheritdoc cref="SetModificator"/>
    public void AddModificator(string id, string modificatorId, float value) =>
        GetStatistic(id)?.AddModificatorValue(modificatorId, value);

    public void SetEquMod(string id, float value) => SetModificator(id, ModificatorCollection.Equipment, value);

    public void AddEquMod(string id, float value) => AddModificator(id, ModificatorCollection.Equipment, value);

    public void SetBuffMod(string id, float value) => SetModificator(id, ModificatorCollection.Buff, value);

    public void AddBuffMod(string id, float value) => AddModificator(id, ModificatorCollection.Buff, value);
}
