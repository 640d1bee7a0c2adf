/*
 * Checks that a popup gives exactly one answer, whether by the key for back or by clicks. Open
 * prepares the popup, and the callbacks write what was answered into a shared list.
 */
using Torvik.Ui;

namespace Torvik.Content.Hud.Tests;

public sealed class PopupTests
{
    /// <summary>
    /// xUnit creates the class anew for each test, so the list starts empty.
    /// </summary>
    private readonly List<string> _answers = [];

    [Fact]
    public void TheKeyForBackGivesTheAnswerThatIsOffered()
    {
        using var game = new TestGame();
        var popup = Open(game);
        popup.Show(new PopupSettings("Tea?"), () => _answers.Add("yes"), () => _answers.Add("no"));
        game.RunFor(1);
        Press(Key.Escape);
        game.RunFor(1);
        // This popup has a single answer, so the key for back has to give that one.
        popup.Show("Tea", "is ready", () => _answers.Add("ok"));
        game.RunFor(1);
        Press(Key.Escape);

        Assert.Equal(["no", "ok"], _answers);
        Assert.False(WindowsManager.Generic.GenericPopup.IsShown);

        void Press(Key key)
        {
            InputState.Current.Press(key);
            game.Step();
            InputState.Current.Release(key);
            game.Step();
        }
    }

    [Fact]
    public void OfTwoClicksAtOnceTheFirstCounts()
    {
        using var game = new TestGame();
        var popup = Open(game);
        popup.Show(new PopupSettings("Tea?"), () => _answers.Add("yes"), () => _answers.Add("no"));
        // It can be answered while it still comes in.
        game.RunFor(.2f);
        popup.YesButton.Click();
        // No frame passes between the clicks, so the first must shut out the others by itself.
        popup.NoButton.Click();
        popup.YesButton.Click();

        Assert.Equal(["yes"], _answers);
    }

    /// <summary>
    /// The window is shown and given a frame before the popup's instance is used.
    /// </summary>
    private static GenericPopup Open(TestGame game)
    {
        new Texts.TextStart().BeforeFirstScene();
        WindowsManager.Generic.GenericPopup.Show();
        game.Step();
        return GenericPopup.Instance!;
    }
}
