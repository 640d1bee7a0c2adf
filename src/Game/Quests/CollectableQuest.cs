namespace Torvik.Quests;

/// <summary>A quest to reach a number of one thing.</summary>
public sealed class CollectableQuest : Quest
{
    public CollectableTypes CollectableType { get; set; }

    /// <summary>True if each report tells how much there is now, not how much has been added.</summary>
    public bool ReplaceValueOnCollect { get; set; }

    /// <summary>Counts a report. It does nothing if the quest asks for something else.</summary>
    public void Collected(CollectableTypes type, int quantity)
    {
        if (type != CollectableType)
            return;
        var before = CurrentAmount;
        CurrentAmount = (int)Math.Min((ReplaceValueOnCollect ? 0L : before) + quantity, RequiredAmount);
        Evaluate(Math.Max(0, CurrentAmount - before));
    }
}
