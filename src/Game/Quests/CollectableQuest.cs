namespace Torvik.Quests;

/// <summary>A number of one thing has to be reached.</summary>
public sealed class CollectableQuest : Quest
{
    public CollectableTypes CollectableType { get; set; }

    /// <summary>Each report tells how much there is now, and not how much more.</summary>
    public bool ReplaceValueOnCollect { get; set; }

    /// <summary>Does nothing when it asks for something else.</summary>
    public void Collected(CollectableTypes type, int quantity)
    {
        if (type != CollectableType)
            return;
        var before = CurrentAmount;
        CurrentAmount = (int)Math.Min((ReplaceValueOnCollect ? 0L : before) + quantity, RequiredAmount);
        Evaluate(Math.Max(0, CurrentAmount - before));
    }
}
