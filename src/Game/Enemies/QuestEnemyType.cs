namespace Torvik.Enemies;

/// <summary>A kind of enemies that quests ask for. They are told apart by their names.</summary>
public sealed class QuestEnemyType : ConfigAsset
{
    /// <summary>Everybody is one of those.</summary>
    public const string Anybody = "Monsters";
}
