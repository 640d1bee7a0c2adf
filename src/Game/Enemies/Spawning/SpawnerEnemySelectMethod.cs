namespace Torvik.Enemies.Spawning;

/// <summary>Says of which sets somebody comes next.</summary>
public abstract class SpawnerEnemySelectMethod
{
    /// <param name="currentSetIndex">Whose turn it was last; -1 before the first.</param>
    /// <returns>Places among the sets, only of those that have somebody left.</returns>
    public abstract IEnumerable<int> GetEnemySetIndexes(int currentSetIndex, IList<SpawnSet> sets);
}

/// <summary>One of each.</summary>
public sealed class SpawnerPickEachSetAtOnceSelectMethod : SpawnerEnemySelectMethod
{
    public override IEnumerable<int> GetEnemySetIndexes(int currentSetIndex, IList<SpawnSet> sets)
    {
        for (var i = 0; i < sets.Count; i++)
            if (sets[i].AmountLeft > 0)
                yield return i;
    }
}

/// <summary>The sets in turn.</summary>
public sealed class SpawnerPickOneThenGoNextSelectMethod : SpawnerEnemySelectMethod
{
    public override IEnumerable<int> GetEnemySetIndexes(int currentSetIndex, IList<SpawnSet> sets)
    {
        for (var i = 1; i <= sets.Count; i++)
        {
            var set = (currentSetIndex + i) % sets.Count;
            if (sets[set].AmountLeft > 0)
                return [set];
        }
        return [];
    }
}

/// <summary>Anybody out of the crowd that is still to come.</summary>
public sealed class SpawnerRandomWithProbabilityEqualToAmountSelectMethod : SpawnerEnemySelectMethod
{
    public override IEnumerable<int> GetEnemySetIndexes(int currentSetIndex, IList<SpawnSet> sets)
    {
        var place = Dice.Range(0, sets.Sum(static set => set.AmountLeft));
        for (var i = 0; i < sets.Count; i++)
        {
            place -= sets[i].AmountLeft;
            if (place < 0)
                return [i];
        }
        return [];
    }
}
