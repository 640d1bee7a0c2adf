namespace Torvik.Enemies;

/// <summary>A kind of enemies that quests ask for. They are told apart by their names.</summary>
public sealed class QuestEnemyType : ConfigAsset
{
    /// <summary>The name for all enemies, of whatever kind.</summary>
    public const string Anybody = "Monsters";
}
