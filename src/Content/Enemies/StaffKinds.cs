using Torvik.Enemies;

namespace Torvik.Content.Enemies;

/// <summary>The kinds of enemies for which chores ask.</summary>
[Content]
public static class StaffKinds
{
    public static QuestEnemyType Monsters => Assets.Asset<QuestEnemyType>(static _ => { });
    public static QuestEnemyType Shredders => Assets.Asset<QuestEnemyType>(static _ => { });
    public static QuestEnemyType Damps => Assets.Asset<QuestEnemyType>(static _ => { });
    public static QuestEnemyType Elites => Assets.Asset<QuestEnemyType>(static _ => { });

    /// <summary>Enemies who bar the way out of a floor.</summary>
    public static QuestEnemyType Guards => Assets.Asset<QuestEnemyType>(static _ => { });

    public static QuestEnemyType[] OfElites => [Elites, Guards];
    public static QuestEnemyType[] OfBosses => [Guards];
}
