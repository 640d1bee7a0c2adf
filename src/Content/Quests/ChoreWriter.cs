using Torvik.Enemies;
using Torvik.Quests;
using Torvik.Shop;

namespace Torvik.Content.Quests;

/// <summary>Writes the chores of one span.</summary>
/// <param name="Span">The beginning of the chores' ids.</param>
/// <param name="Hours">Hours for which the chores hang on the board; 0 for ever.</param>
/// <param name="IsDoubled">True if everything is twice as much, except things that are asked for once.</param>
internal sealed record ChoreWriter(string Span, int Hours, bool IsDoubled = false)
{
    /// <param name="name">The name in the text "chore_name", and in the id.</param>
    public Quest Reach(CollectableTypes type, string name, string icon, int goal, OfferItem reward)
    {
        var chore = Write<CollectableQuest>(name, icon, goal, reward);
        chore.CollectableType = type;
        return chore;
    }

    /// <summary>A chore to own something: a player who has it already has done it.</summary>
    /// <inheritdoc cref="Reach"/>
    public Quest Have(CollectableTypes type, string name, string icon, OfferItem reward)
    {
        var chore = Write<CollectableQuest>(name, icon, goal: 1, reward);
        (chore.CollectableType, chore.ReplaceValueOnCollect) = (type, true);
        return chore;
    }

    /// <inheritdoc cref="Reach"/>
    public Quest Beat(QuestEnemyType who, string name, string icon, int goal, OfferItem reward)
    {
        var chore = Write<KillQuest>(name, icon, goal, reward);
        chore.EnemyType = who;
        return chore;
    }

    private T Write<T>(string name, string icon, int goal, OfferItem reward)
        where T : Quest, new()
    {
        var id = $"{Span}_{name}{(IsDoubled ? "_doubled" : "")}";
        return Assets.Create<T>(
            id,
            chore =>
            {
                (chore.Id, chore.LocalizedNameKey, chore.Artwork) = (id, $"chore_{name}", icon);
                (chore.RequiredAmount, chore.Reward, chore.TimeInHours) = (
                    IsDoubled && goal > 1 ? goal * 2 : goal,
                    reward,
                    Hours
                );
            }
        );
    }
}
