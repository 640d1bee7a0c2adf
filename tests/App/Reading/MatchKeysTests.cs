/*
 * Opens the match board, presses the south button of a gamepad twice and checks which wishes the
 * page sends.
 */
using Torvik.Multiplayer;
using Torvik.Ui;

namespace Torvik.App.Tests;

/// <summary>Nobody needs a mouse to get into a match.</summary>
public sealed class MatchKeysTests
{
    [Fact]
    public void TwoPressesJoinTheFirstMatch()
    {
        GameStart.Register();
        using var game = new TestGame();
        MatchScreens.Open(game.Game, "Match Board Gallery");
        game.RunFor(MatchScreens.SecondsToOpen);
        var wishes = new List<MatchBoardWish>();
        game.Game.Scenes.Find<Page<MatchBoard, MatchBoardWish>>()!.Wished += wishes.Add;

        for (var i = 0; i < 2; i++)
        {
            InputState.Current.Press(PadButton.South);
            game.RunFor(0.3f);
            InputState.Current.Release(PadButton.South);
            game.RunFor(0.3f);
        }

        // Single also fails on a second wish, so one of the two presses has to pass without any.
        Assert.IsType<MatchBoardWish.Join>(Assert.Single(wishes));
    }
}
