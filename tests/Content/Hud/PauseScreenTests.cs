/*
 * Checks how the pause menu answers the pad and the keyboard, including the choice of a language.
 * The tests build the screen alone, go to the gameplay state and let a second pass before they
 * open the menu.
 */
using Orlith.Localization;
using Torvik.Content.Texts;
using Torvik.Hud;
using Torvik.Localization;
using static Kits.Ui;

namespace Torvik.Content.Hud.Tests;

public sealed class PauseScreenTests
{
    [Fact]
    public void TheStartButtonClosesTheMenuButNotUnderAQuestion()
    {
        using var game = new TestGame();
        var screen = PauseScreen.Build();
        game.Add(screen);
        ScreenStates.Gameplay.ResetToState();
        game.RunFor(1);
        var menu = screen.GetInChildren<PauseMenu>()!;
        menu.Open();
        // A canvas above the menu that takes keys itself. While it is active, Start must not reach
        // the menu.
        var question = game.Add(Canvas("Question", CanvasLevels.Outside).WithKeys());

        PressStart();
        Assert.True(menu.IsOpen);

        question.Active = false;
        PressStart();
        Assert.False(menu.IsOpen);

        void PressStart()
        {
            InputState.Current.Press(PadButton.Start);
            game.Step();
            InputState.Current.Release(PadButton.Start);
            game.Step();
        }
    }

    [Fact]
    public void ALanguageCanBeChosenByKeys()
    {
        using var game = new TestGame();
        new TextStart().BeforeFirstScene();
        var screen = PauseScreen.Build();
        game.Add(screen);
        var menu = screen.GetInChildren<PauseMenu>()!;
        // In a state without the pause button the menu closes.
        ScreenStates.Gameplay.ResetToState();
        game.RunFor(1);
        menu.Open();

        // Three steps up lead to the language button and Enter opens its window. Right goes on to
        // German, and Enter chooses it and closes the window.
        foreach (var key in (Key[])[Key.Up, Key.Up, Key.Up, Key.Enter, Key.Right, Key.Enter])
            Press(key);

        Assert.Equal("German", GameLanguages.Current.Active?.Name);
        Assert.Equal("Deutsch", menu.LanguageText.Text);
        Assert.Equal((true, false), (menu.IsOpen, menu.LanguageWindow.Active));

        // The choice still stands where it led there.
        game.RunFor(.5f);
        Press(Key.Enter);
        Assert.True(menu.LanguageWindow.Active);
        // Escape closes only the topmost thing, so the menu behind the window stays open.
        Press(Key.Escape);
        Assert.Equal((true, false), (menu.IsOpen, menu.LanguageWindow.Active));

        // Another machine speaks its own language until the progress has come there.
        GameLanguages.Current.Speak(GameLanguages.Current.Offered[0]);
        // Speaking another language doesn't replace the player's choice, so restoring it brings
        // German back.
        ChosenLanguage.Restore();
        Assert.Equal("German", GameLanguages.Current.Active?.Name);

        void Press(Key key)
        {
            InputState.Current.Press(key);
            game.Step();
            InputState.Current.Release(key);
            game.Step();
        }
    }
}
