/*
 * Checks when PassingNote shows its short notes and when it holds them back or drops them. Most
 * tests first wait until the panel is empty, then Tell a known text and watch Panel.IsShown and
 * Line.Text. Where a test needs a queue, "Wet paint" occupies the panel while other notes line up
 * behind it, and the text that follows shows which of them was kept. Rewards, questions and the
 * welcome talk cover or delay a note.
 */
using Torvik.Content.Items;
using Torvik.Content.Quests;
using Torvik.Dialogues;
using Torvik.Enemies.Zones;
using Torvik.Enemies.Zones.Rewards;
using Torvik.Hero;
using Torvik.Hud;
using Torvik.Items;
using Torvik.Localization;
using Torvik.Quests;
using Torvik.Travel;
using Torvik.Ui;
using Velmora;

namespace Torvik.Content.Guidance.Tests;

public sealed class PassingNoteTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ANoteThatCardsCoverIsSaidAgainAfterwards(bool isFromChest)
    {
        using var game = new TestGame();
        game.BeginFirstDay();
        var note = PassingNote.Instance!;
        // The first day may bring a note of its own. It has to be gone before the test's text is
        // told, or the waits below would watch the wrong note.
        game.WaitFor(() => !note.Panel.IsShown, limit: 20);
        note.Tell(static () => "Wet paint");
        game.WaitFor(() => note.Panel.IsShown && note.Line.Text == "Wet paint", limit: 20);

        if (isFromChest)
            WinningsView.Instance!.Show([new("pudding_bowl", Rarity.Common, 1, false)], from: null);
        else
            InventoryCollectedView.Collect(HelmetItems.PuddingBowl, 1);
        // Half a second is enough for the view of the new item to cover the note, which must then
        // be hidden rather than drawn beneath it.
        game.RunFor(.5f);
        Assert.False(note.Panel.IsShown);

        game.WaitFor(() => note.Panel.IsShown, limit: 20);
        Assert.Equal("Wet paint", note.Line.Text);
        // The note has to come back after the items are dealt, not in between, so neither view may
        // still be busy at this point.
        Assert.False(InventoryCollectedView.Instance!.IsDealing || WinningsView.IsOverAll);
    }

    [Fact]
    public void ANoteWaitsBehindAQuestion()
    {
        using var game = new TestGame();
        game.BeginFirstDay();
        TeleportTrigger.Instance!.StartTeleport();
        game.WaitFor(static () => PlayerFacade.Instance!.IsInTown);
        var note = PassingNote.Instance!;
        // Emptied before the question opens, so that a note seen later was held back by the
        // question.
        game.WaitFor(() => !note.Panel.IsShown, limit: 20);
        WindowsManager.Generic.GenericPopup.Show();
        GenericPopup.Instance!.Show(new PopupSettings("The door", "Somebody rings. Open?"));
        game.Step();

        note.Tell(static () => "Wet paint");
        // A note said once is remembered under "met_" and its key. The flag has to stay false
        // while the note waits, and become true no earlier than the player can read it.
        note.SayOnce("rune_is_for");
        game.RunFor(5);
        Assert.False(note.Panel.IsShown);
        // A player who ends the game now has not been told.
        Assert.False(DataSaveManager.Instance.GetProperty("met_rune_is_for", false).Value);
        GenericPopup.Instance.NoButton.Click();
        // The welcome to the town may still go on.
        game.WaitFor(() => note.Panel.IsShown && note.Line.Text == "Wet paint", limit: 15);
    }

    [Fact]
    public void ANoteWaitsUntilTheWelcomeIsOver()
    {
        using var game = new TestGame();
        game.BeginFirstDay();
        TeleportTrigger.Instance!.StartTeleport();
        // The arrival in town starts the talk. The note is told while the talk is on the screen
        // and must not appear until TurnOff has closed it.
        game.WaitFor(static () => DialogueDisplayer.Instance!.IsShown, limit: 10);
        var note = PassingNote.Instance!;

        note.Tell(static () => "Wet paint");
        game.RunFor(3);
        Assert.False(note.Panel.IsShown);
        DialogueDisplayer.Instance!.TurnOff();
        game.WaitFor(() => note.Panel.IsShown && note.Line.Text == "Wet paint", limit: 20);
    }

    [Fact]
    public void AFinishedChoreIsNoNewsOnceItsRewardHasBeenFetched()
    {
        using var game = new TestGame();
        game.BeginFirstDay();
        var note = PassingNote.Instance!;
        game.WaitFor(() => !note.Panel.IsShown, limit: 20);
        note.Tell(static () => "Wet paint");
        // "Wet paint" must be on the panel before the chore is finished, so that the news of the
        // chore has to queue behind it.
        game.WaitFor(() => note.Line.Text == "Wet paint", limit: 2);
        var chore = Chores
            .Today.GroupQuests.SelectMany(static group => group.Quests)
            .OfType<CollectableQuest>()
            .First();
        // The whole required amount at once finishes the chore, whatever its size.
        chore.Collected(chore.CollectableType, chore.RequiredAmount);
        note.Tell(static () => "Dry paint");
        // Fetched while "Wet paint" still shows. A reward with items proves that the chore really
        // was finished, so its news did have a reason to queue.
        Assert.NotEmpty(chore.ObtainReward().Items);

        // Stops at the first change of text. Had the news of the chore been kept, it would come
        // before "Dry paint" and fail the comparison.
        game.WaitFor(() => note.Line.Text != "Wet paint", limit: 20);

        Assert.Equal("Dry paint", note.Line.Text);
    }

    [Fact]
    public void TheTownIsNotWhereAWaypointWasLit()
    {
        using var game = new TestGame();
        game.BeginFirstDay();
        var note = PassingNote.Instance!;
        game.WaitFor(() => !note.Panel.IsShown, limit: 20);
        note.Tell(static () => "Wet paint");
        // The news of the waypoint queues between the two paints. The player then leaves for the
        // town before its turn comes, so the next text must be "Dry paint".
        Game.Current.Scenes.Find<WayPointUnlock>()!.Unlock();
        note.Tell(static () => "Dry paint");
        TeleportTrigger.Instance!.StartTeleport();
        game.WaitFor(static () => DialogueDisplayer.Instance!.IsShown, limit: 10);
        // Notes wait while a dialogue is open, so the talk in town is closed to let the queue go
        // on.
        DialogueDisplayer.Instance!.TurnOff();

        game.WaitFor(() => note.Panel.IsShown && note.Line.Text != "Wet paint", limit: 20);

        Assert.Equal("Dry paint", note.Line.Text);
    }

    /// <summary>
    /// Both glow. A player who read the note before he has the rune would take the rune for the waypoint, and leave it.
    /// </summary>
    [Fact]
    public void AWaypointThatWasGuardedIsExplainedOnceTheRuneHasBeenTaken()
    {
        using var game = new TestGame();
        game.BeginFirstDay();
        var note = PassingNote.Instance!;
        // The text is looked up as the note itself would show it, so the test does not depend on
        // the language.
        var line = LocalizationController.GetString("waypoint_lit", "");
        var rune = Game.Current.Scenes.Find<CaveRune>()!;
        var guard = CombatZone.At(rune.Transform.Position)!;
        // Five units short of the rune: near enough for the guard's zone, but without taking the
        // rune.
        PlayerFacade.Instance!.Warp(rune.Transform.Position + new Vector3(0, 0, -5));
        game.RunFor(1);
        guard.Complete();
        // Looks once a second for twelve seconds after the guard is beaten. Other notes may pass,
        // and a failure needs the panel shown with this very line.
        for (var i = 0; i < 12; i++)
        {
            game.RunFor(1);
            Assert.False(note.Panel.IsShown && note.Line.Text == line);
        }

        // Standing on the rune takes it, and that is what releases the explanation.
        PlayerFacade.Instance.Warp(rune.Transform.Position);

        game.WaitFor(() => note.Panel.IsShown && note.Line.Text == line, limit: 30);
    }

    [Fact]
    public void WhatThePlayerHasJustDoneIsSaidFirst()
    {
        using var game = new TestGame();
        game.BeginFirstDay();
        var note = PassingNote.Instance!;
        game.WaitFor(() => !note.Panel.IsShown, limit: 20);
        note.Tell(static () => "Wet paint");
        note.Tell(static () => "Dry paint");
        // With "Wet paint" showing, "Dry paint" is next in the queue. SayAtOnce has to overtake
        // both.
        game.WaitFor(() => note.Panel.IsShown && note.Line.Text == "Wet paint", limit: 20);

        note.SayAtOnce("water_sinks");
        // The limit of 2 seconds is short on purpose: the new line must replace the one on show
        // instead of waiting for its time to run out.
        game.WaitFor(() => note.Line.Text != "Wet paint", limit: 2);

        Assert.Equal(LocalizationController.GetString("water_sinks", ""), note.Line.Text);
    }
}
