namespace Torvik.Enemies.Spawning;

/// <summary>Says from which sets the next enemies come.</summary>
public abstract class SpawnerEnemySelectMethod
{
    /// <param name="currentSetIndex">The set whose turn it was last; -1 before the first.</param>
    /// <returns>Indexes of sets. Only sets that have enemies left are among them.</returns>
    public abstract IEnumerable<int> GetEnemySetIndexes(int currentSetIndex, IList<SpawnSet> sets);
}

/// <summary>One enemy of each set at once.</summary>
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

/// <summary>A random enemy of all that are still to come.</summary>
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
