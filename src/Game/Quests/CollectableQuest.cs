namespace Torvik.Quests;

/// <summary>So much of one thing is to be achieved.</summary>
public sealed class CollectableQuest : Quest
{
    public CollectableTypes CollectableType { get; set; }

    /// <summary>Does nothing when it asks for something else.</summary>
    public void Collected(CollectableTypes type, int quantity)
    {
        if (type != CollectableType)
            return;
        CurrentAmount = (int)Math.Min((long)CurrentAmount + quantity, RequiredAmount);
        Evaluate();
    }
}
