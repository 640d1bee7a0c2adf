using Torvik.Ui;

namespace Torvik.Dialogues.Tests;

public sealed class DialogueDisplayerTests
{
    [Fact]
    public void WhoeverListensHearsHowATalkGoesAndThatItIsOver()
    {
        using var game = new TestGame();
        var state = Assets.Create<UiAnimState>("play");
        game.Add(new UiAnimStateMachine { InitState = state });
        var (page, voice, told) = (new Page<Talk, DialogueWish>(), new AudioSource(), "");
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
        talks.TurnOff();
        Assert.Equal(["a", "b"], talks.Unsaid.Select(static line => line.Text));
        talks.Show(talk);
        game.RunFor(1);
        talks.TurnOff();
        Assert.Equal(["b"], talks.Unsaid.Select(static line => line.Text));
    }
}
