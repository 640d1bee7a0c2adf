/*
 * Covers the pause menu as the back key and its button reach it. Opening depends on the state of
 * OpenButton, and an open menu holds Time.Scale at 0 until it closes. The test goes through one
 * long session, so each step relies on the state the one before has left.
 */
using Torvik.Ui;

namespace Torvik.Hud.Tests;

public sealed class PauseMenuTests
{
    [Fact]
    public void TheBackKeyStandsTheGameStillAndLetsItGoOn()
    {
        using var game = new TestGame();
        var (window, open) = (new GameObject("Window", active: false), new UiAnimScalable());
        var languages = new GameObject("Languages", active: false);
        game.Add(new GameObject("Button") { open });
        game.Add(window);
        game.Add(languages);
        var menu = game.Add(
            new PauseMenu
            {
                Window = window,
                OpenButton = open,
                SoundSwitch = new(),
                QualityText = new(),
                ScreenSwitch = new(),
                LanguageText = new(),
                LanguageWindow = languages,
            }
        );

        // With the button hidden the back key must not open the menu either.
        open.InstantHidden();
        PressBack(game);
        Assert.False(menu.IsOpen);

        // The second click of a double click that closed a window meets a button that is just appearing.
        open.Show();
        menu.Open();
        Assert.False(menu.IsOpen);

        open.InstantShowed();
        PressBack(game);
        Assert.Equal((true, 0f), (menu.IsOpen, Time.Scale));
        Assert.Equal("quality_high", menu.QualityText.Text);

        menu.FindQuality();
        PressBack(game);
        PressBack(game);
        Assert.Equal("…", menu.QualityText.Text);
        // The ellipsis stands while the quality is being found, and a result has to replace it
        // within the limit.
        game.WaitFor(() => menu.QualityText.Text != "…", limit: 5);

        PressBack(game);
        Assert.Equal((false, 1f), (menu.IsOpen, Time.Scale));
    }

    /// <summary>
    /// Press and release each get a frame of their own, so the next call counts as a new press.
    /// </summary>
    private static void PressBack(TestGame game)
    {
        InputState.Current.Press(Key.Escape);
        game.Step();
        InputState.Current.Release(Key.Escape);
        game.Step();
    }
}
