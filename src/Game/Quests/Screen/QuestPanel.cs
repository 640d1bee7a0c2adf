/*
 * Shows one quest collection at a time on the chore board and acts on what the player wishes
 * there. Turns, collected rewards and replaced quests all end in Redraw, which also runs on a
 * timer, so the board follows progress made elsewhere. While State is inactive Redraw does
 * nothing. The field _span picks the collection, and _notes keeps the order in which its quests
 * are shown.
 */
using Torvik.Localization;
using Torvik.Ui;

namespace Torvik.Quests;

/// <summary>Fills the chore board and hands out the rewards.</summary>
public sealed class QuestPanel : Component
{
    private const float SecondsBetweenLooks = 0.5f;

    /// <summary>
    /// Seconds for which the player sees the stamp on a finished chore before another one replaces it.
    /// </summary>
    private const float SecondsUntilReplaced = 2;

    /// <summary>
    /// Cast to an index into the manager's collections, so its values must keep the same order as
    /// they do.
    /// </summary>
    private ChoreSpan _span;
    private IReadOnlyList<Quest> _notes = [];
    private Routine? _replacement;

    public required Page<ChoreBoard, ChoreWish> Page { get; init; }
    public required UiAnimState State { get; init; }

    private static QuestManager Manager => QuestManager.Instance!;

    protected override void OnCreate()
    {
        Page.Wished += OnWished;
        UiAnimStateMachine.StateChanged += OnStateChanged;
    }

    protected override void OnStart() => Every(SecondsBetweenLooks, Redraw, real: true);

    protected override void OnDestroy() => UiAnimStateMachine.StateChanged -= OnStateChanged;

    private static Chore Show(Quest quest) =>
        new(
            quest.Id,
            quest.LocalizedNameKey,
            quest.Artwork,
            quest.IsCompleted ? quest.RequiredAmount : quest.CurrentAmount,
            quest.RequiredAmount,
            quest.Reward.Prize,
            quest.IsObtained
        );

    private void OnStateChanged(UiAnimState? state)
    {
        if (!State.IsActive)
            return;
        ReplaceFinished();
        // Opens the first group with a reward that waits, if there is one.
        Turn((ChoreSpan)Math.Max(0, Array.FindIndex(Manager.Collections, static one => one.ReadyCount > 0)));
    }

    /// <summary>
    /// Emptying the notes makes Redraw sort them anew, even if the span stays the same.
    /// </summary>
    private void Turn(ChoreSpan span)
    {
        (_span, _notes) = (span, []);
        Redraw();
    }

    private void ReplaceFinished()
    {
        foreach (var collection in Manager.Collections)
            collection.ReplaceFinishedQuests();
        Redraw();
    }

    /// <summary>
    /// Sorts ready quests first, running ones next and obtained ones last, but only when the set of
    /// quests differs from the notes. One that becomes ready in third place stays third until then.
    /// </summary>
    private void Redraw()
    {
        if (!State.IsActive)
            return;
        var collections = Manager.Collections;
        var open = collections[(int)_span];
        // The chores keep their places while the player looks at them.
        if (!open.CurrentQuests.ToHashSet().SetEquals(_notes))
            _notes =
            [
                .. open.CurrentQuests.OrderBy(static quest =>
                    quest.IsObtained ? 2
                    : quest.IsReady ? 0
                    : 1
                ),
            ];
        Page.Show(
            new ChoreBoard(
                _span,
                [.. _notes.Select(Show)],
                open.TimeLeft is { } left ? TextFormatter.FormatTime(left) : "",
                collections[0].ReadyCount,
                collections[1].ReadyCount,
                collections[2].ReadyCount
            )
        );
    }

    private void OnWished(ChoreWish wish)
    {
        if (wish is ChoreWish.Turn turn)
            Turn(turn.Span);
        else if (wish is ChoreWish.Collect collect)
            Collect(collect);
    }

    private void Collect(ChoreWish.Collect wish)
    {
        // The board may still show a quest that has been replaced meanwhile; then its id isn't
        // found and the wish lapses.
        var quests = Manager.Collections[(int)_span].CurrentQuests;
        if (quests.FirstOrDefault(quest => quest.Id == wish.Chore) is not { } quest)
            return;
        quest.ObtainReward().Show(wish.From);
        // Only the last timer counts: a second reward taken 1.5 seconds after the first puts the
        // replacement off to 3.5 seconds after the first.
        _replacement?.Stop();
        _replacement = Later(SecondsUntilReplaced, ReplaceFinished, real: true);
        Redraw();
    }
}
