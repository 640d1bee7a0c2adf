using Torvik.States;
using Velmora.DevMode;

namespace Torvik.Quests;

/// <summary>
/// Owns the quests on the board and changes them when it is time. A player without a smithy has other things to do and
/// gets none.
/// </summary>
public sealed class QuestManager : MonoSingleton<QuestManager>
{
    public required QuestCollection CollectionDaily { get; init; }
    public required QuestCollection CollectionWeekly { get; init; }
    public required QuestCollection CollectionLegendary { get; init; }

    public QuestCollection[] Collections => field ??= [CollectionDaily, CollectionWeekly, CollectionLegendary];

    /// <summary>Raised when the time of some quests is over and others are on the board.</summary>
    public Signal OnChangeQuests { get; } = [];

    /// <summary>True if a reward waits to be taken.</summary>
    public bool HasNotice => Array.Exists(Collections, static collection => collection.ReadyCount > 0);

    [DebugWindowProperty("Finish Chores")]
    public static void FinishAll()
    {
        foreach (var quest in Instance?.Collections.SelectMany(static collection => collection.CurrentQuests) ?? [])
            quest.Finish();
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (Beginning.IsOver)
            Begin();
        else
            Beginning.Ended += Begin;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        Beginning.Ended -= Begin;
    }

    private void Begin()
    {
        foreach (var collection in Collections)
            collection.LoadCurrentQuests();
        Every(1, RenewInTime, real: true);
    }

    private void RenewInTime()
    {
        foreach (var collection in Collections)
        {
            if (collection.RenewInTime())
                OnChangeQuests.Raise();
        }
    }
}
