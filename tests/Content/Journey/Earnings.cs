/*
 * Collects rewards through the screens themselves: Take opens each marked screen by its button,
 * sends wishes to its page and closes it with Escape. The game runs on for a moment after each of
 * these steps, so that it can respond before the next.
 */
using Torvik.Hud;
using Torvik.Pass;
using Torvik.Quests;
using Torvik.Ui;

namespace Torvik.Content.Journey.Tests;

/// <summary>Takes the rewards of chores and levels when the buttons of their screens have a mark.</summary>
internal sealed class Earnings(Game game)
{
    private const float Moment = .5f;

    /// <returns>Whether there was anything.</returns>
    public bool Take()
    {
        // Both marks are read before a screen opens, so a level reward that only the chores bring
        // about waits for the next call.
        var (hasChores, hasLevels) = (
            QuestManager.Instance is { HasNotice: true },
            PassPanel.Instance is { HasSomethingToClaim: true }
        );
        if (hasChores && Open(ScreenStates.Chores))
            TakeOfChores();
        if (hasLevels && Open(ScreenStates.Pass))
            TakeOfLevels();
        return hasChores || hasLevels;
    }

    private bool Open(UiAnimState screen)
    {
        // Without such a button nothing is clicked, and the state of the screen decides whether
        // the caller goes on.
        game.Scenes.FindAll<OpenScreenButton>().Find(button => button.State == screen)?.Need<Button>().Click();
        game.RunFor(Moment);
        return screen.IsActive;
    }

    private void TakeOfChores()
    {
        var page = game.Scenes.Find<QuestPanel>()!.Page;
        foreach (var span in Enum.GetValues<ChoreSpan>())
        {
            // The page shows one span at a time, so it is turned before its chores are read.
            page.Wish(new ChoreWish.Turn(span));
            foreach (var chore in page.Shown!.Chores.Where(static chore => chore.IsReady))
            {
                page.Wish(new ChoreWish.Collect(chore.Id, default));
                game.RunFor(Moment);
            }
        }
        Close();
    }

    private void TakeOfLevels()
    {
        var page = PassPanel.Instance!.Page;
        foreach (var prize in page.Shown!.Rows.SelectMany(static row => row.Free))
        {
            if (prize.State != PassPrizeState.Ready)
                continue;

            page.Wish(new PassWish.Take(prize.Id, default));
            game.RunFor(Moment);
        }
        Close();
    }

    private void Close()
    {
        // The key stays down while the game runs, so that the press is seen before the release.
        InputState.Current.Press(Key.Escape);
        game.RunFor(.1f);
        InputState.Current.Release(Key.Escape);
        game.RunFor(Moment);
    }
}
