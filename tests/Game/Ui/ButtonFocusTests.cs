namespace Torvik.Ui.Tests;

public sealed class ButtonFocusTests
{
    [Fact]
    public void KeysWalkFromButtonToButtonAndClickTheChosenOne()
    {
        using var game = new TestGame();
        var clicked = new List<string>();
        var frame = new GameObject("Frame");
        var screen = new GameObject("Canvas") { new Canvas(), frame };
        foreach (var (name, x, y) in new[] { ("yes", 100f, -100f), ("no", -100f, -100f), ("close", 140f, 150f) })
        {
            var button = new Button();
            button.Clicked.Add(() => clicked.Add(name));
            screen.Add(
                new GameObject(name) { button }
                    .Size(80, 40)
                    .At(At.Center, x, y)
            );
        }
        screen.Add(new ButtonFocus { Frame = frame });
        game.Add(screen);

        Press(Key.Enter);
        foreach (var key in new[] { Key.Down, Key.Right, Key.Enter, Key.Left, Key.Enter, Key.Up, Key.Enter })
            Press(key);

        Assert.Equal(["yes", "no", "close"], clicked);
        Assert.True(frame.Active);

        void Press(Key key)
        {
            InputState.Current.Press(key);
            game.Step();
            InputState.Current.Release(key);
            game.Step();
        }
    }
}
