/*
 * Checks how a DialogueDisplayer leads through the lines of a talk, announces its start, progress
 * and end, and hands over gifts. It shows a line on a Page and takes wishes from that page, while
 * its own methods do the same from code. The tests write a sign for each announcement and compare
 * the whole string, so order and number count. The displayer works with the UI state that the
 * state machine starts in, and a few frames run before the first talk.
 */
using Torvik.Ui;

namespace Torvik.Dialogues.Tests;

public sealed class DialogueDisplayerTests
{
    [Fact]
    public void ListenersHearHowATalkGoesAndThatItIsOver()
    {
        using var game = new TestGame();
        var state = Assets.Create<UiAnimState>("play");
        game.Add(new UiAnimStateMachine { InitState = state });
        var (page, voice, told) = (new Page<Talk, DialogueWish>(), new AudioSource(), "");
        // Adds "w" when the page gets a line that continues a running talk, so a first line adds
        // nothing.
        page.Follow(talk => told += talk.GoesOn ? "w" : "");
        var talks = new DialogueDisplayer
        {
            Page = page,
            Voice = voice,
            State = state,
            ShowDialogueEvent = { () => told += "<" },
            NextDialogueEvent = { () => told += "+" },
            TurnOffDialogueEvent = { () => told += ">" },
        };
        game.Add(new GameObject("Talks") { page, voice, talks });
        game.RunFor(.1f);
        var talk = new Dialogue([new("wilma", "happy", "a"), new("wilma", "happy", "b")]);

        // Show gives "<", the wish "w+" and the next step ">", and a step without a talk nothing.
        // A second Show first ends the running talk, so the two give "<><", and TurnOff closes
        // with ">" only once. An empty talk still starts and ends, "<>".
        talks.Show(talk);
        page.Wish(new DialogueWish.Next());
        talks.ShowNextDial();
        talks.ShowNextDial();
        talks.Show(talk);
        talks.Show(talk);
        talks.TurnOff();
        talks.TurnOff();
        talks.Show(new Dialogue([]));

        Assert.Equal("<w+><><><>", told);

        talks.Show(talk);
        // No time has passed, so even the first line counts as unsaid. After the second of game
        // time below, only "b" is left.
        talks.TurnOff();
        Assert.Equal(["a", "b"], talks.Unsaid.Select(static line => line.Text));
        talks.Show(talk);
        game.RunFor(1);
        talks.TurnOff();
        Assert.Equal(["b"], talks.Unsaid.Select(static line => line.Text));
    }

    [Fact]
    public void AGiftCanLeadToAnotherTalk()
    {
        using var game = new TestGame();
        var state = Assets.Create<UiAnimState>("play");
        game.Add(new UiAnimStateMachine { InitState = state });
        var (page, voice, given) = (new Page<Talk, DialogueWish>(), new AudioSource(), 0);
        var talks = new DialogueDisplayer
        {
            Page = page,
            Voice = voice,
            State = state,
        };
        game.Add(new GameObject("Talks") { page, voice, talks });
        game.RunFor(.1f);
        var thanks = new Dialogue([new("digger", "happy", "thanks")]);
        var gift = new Dialogue(
            [new("wilma", "happy", "a"), new("wilma", "happy", "b", Gift: "gem")],
            _ =>
            {
                // The limit keeps a gift that is handed over again and again from recursing
                // without end, so the test fails by its count instead.
                if (++given < 9)
                    talks.Show(thanks);
            }
        );

        talks.Show(gift);
        talks.ShowNextDial();
        // This step ends line "b", which hands over the gift, and the callback opens a new talk in
        // the middle of it. The end of the old talk must not close the new one.
        talks.ShowNextDial();
        Assert.Equal((1, "thanks"), (given, page.Shown!.Line?.Text));

        talks.Show(gift);
        // Breaking off the talk still hands over the gift of a line that was not reached, and the
        // talk opened by the callback has to survive the TurnOff that caused it.
        talks.TurnOff();
        Assert.Equal((2, "thanks"), (given, page.Shown!.Line?.Text));
    }
}
