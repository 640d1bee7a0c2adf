using Torvik.Enemies;

namespace Torvik.Quests;

/// <summary>A quest to beat enemies of one kind.</summary>
public sealed class KillQuest : Quest
{
    public QuestEnemyType EnemyType { get; set; } = null!;

    /// <param name="kinds">All kinds to which the beaten enemy belonged.</param>
    public void EnemyDied(IReadOnlyList<QuestEnemyType> kinds)
    {
        if (EnemyType.Name != QuestEnemyType.Anybody && !IsAmong(kinds))
            return;
        CurrentAmount++;
        Evaluate(steps: 1);
    }

    private bool IsAmong(IReadOnlyList<QuestEnemyType> kinds)
    {
        foreach (var kind in kinds)
        {
            if (kind.Name == EnemyType.Name)
                return true;
        }
        return false;
    }
}
