/*
 * Opens the last tab of a gallery scene and works its buttons with a simulated mouse. It checks
 * that a click which comes too soon is ignored, and that the canvas of a question is enabled only
 * while the question is open.
 */
using Torvik.Ui;

namespace Torvik.Content.Ui.Tests;

public sealed class OddPartsTests
{
    [Fact]
    public void ASecondClickHasToWaitAndAQuestionWakesItsCanvasOnlyForItself()
    {
        using var game = new TestGame();
        game.Game.Scenes.Load("Screen Gallery");
        game.RunFor(.5f);
        var tabs = game.Game.Scenes.Find<TabRoot>()!;
        tabs.ChangeTab(tabs.Links[^1]);
        game.RunFor(.5f);
        // The object is kept because Find goes by the text, and this label stops being "0" after
        // the first click.
        var number = Find("0").GameObject;
        var more = Find("+1").GetInParents<Button>()!;

        Click(more);
        Click(Find("Block").GetInParents<Button>()!);
        // This click isn't counted. The one after the wait of 1.5 seconds is.
        Click(more);
        Assert.Equal("1", number.Need<Label>().Text);
        game.RunFor(1.5f);
        Click(more);
        Assert.Equal("2", number.Need<Label>().Text);

        var question = QuestionPopUp.Instance!;
        var canvas = question.GetInParents<Canvas>(inactive: true)!;
        Assert.False(canvas.Enabled);
        var answers = 0;
        question.Show("Tea?", () => answers++);
        game.RunFor(.5f);
        Assert.True(canvas.Enabled && !question.ButtonNo.GameObject.Active);
        Click(question.ButtonYes);
        game.RunFor(.5f);
        Assert.Equal((1, false), (answers, canvas.Enabled));

        Label Find(string text) => tabs.GetAllInChildren<Label>().Find(label => label.Text == text)!;

        // Move, press and release each get a step of their own, so the game sees them in separate
        // frames.
        void Click(Component button)
        {
            var input = InputState.Current;
            input.MoveMouse(button.Rect.Middle);
            game.Step();
            input.Press(MouseButton.Left);
            game.Step();
            input.Release(MouseButton.Left);
            game.Step();
        }
    }
}
