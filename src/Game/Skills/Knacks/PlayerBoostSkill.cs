using Torvik.Hero;
using Torvik.Statistics;

namespace Torvik.Skills.Knacks;

/// <summary>Adds to the player's numbers. Each level adds to the ones before it.</summary>
public abstract class PlayerBoostSkill : PlayerDependentSkill
{
    private readonly Dictionary<string, float> _added = [];

    private static StatisticsManager? Statistics => PlayerFacade.Instance?.Get<StatisticsManager>();

    protected sealed override void OnActivated() => Boost(Level);

    protected sealed override void OnUpgraded() => Boost(Level);

    protected sealed override void OnDeactivated()
    {
        foreach (var (stat, value) in _added)
            Statistics?.AddModificator(stat, ModificatorCollection.Knack, -value);
        _added.Clear();
    }

    protected abstract void Boost(int level);

    protected void Add(string stat, float value)
    {
        _added[stat] = _added.GetValueOrDefault(stat) + value;
        Statistics?.AddModificator(stat, ModificatorCollection.Knack, value);
    }

    /// <param name="part">The part of the player's number without gear.</param>
    protected void AddPart(string stat, float part) => Add(stat, (Statistics?.GetStatValue(stat) ?? 0) * part);
}
