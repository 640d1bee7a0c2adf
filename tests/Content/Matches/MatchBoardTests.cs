using Torvik.Content.Guidance.Tests;
using Torvik.HardMode;
using Torvik.Localization;
using Torvik.Multiplayer;
using Torvik.Ui;

namespace Torvik.Content.Matches.Tests;

public sealed class MatchBoardTests
{
    /// <summary>The lobby would open wherever the player has run to, even in a ring that takes his coins.</summary>
    [Fact]
    public void APlayerWhoLeavesTheBoardWhileHisTicketFliesStaysWhereHeIs()
    {
        using var game = new TestGame();
        game.BeginFirstDay();
        var mode = MatchModes.ClosingTime;
        mode.Activate();
        mode.Tickets.Add(5);
        mode.IsFreeJoinUsed!.Use();
        var tickets = mode.Tickets.Value;
        ScreenStates.Matches.ChangeAndRegister();
        game.RunFor(1);

        game.Game.Scenes.Find<MatchBoardPanel>()!.Page.Wish(new MatchBoardWish.Join(mode.GameName, default));
        game.Step();
        UiAnimStateMachine.SetPreviousState();
        game.RunFor(3);

        Assert.Null(MultiplayerGame.Instance);
        Assert.Equal(tickets, mode.Tickets.Value);
    }

    /// <summary>The board is built before the game knows how far the player has got.</summary>
    [Fact]
    public void TheBoardPromisesWhatAMatchBringsByNow()
    {
        using var game = new TestGame();
        game.BeginFirstDay();
        var board = game.Game.Scenes.Find<MatchBoardPanel>()!;
        HardModeController.Instance!.PlayedTimeline = true;

        ScreenStates.Matches.ChangeAndRegister();
        game.RunFor(1);

        var coins = MatchModes.ClosingTime.Reward[0].Item.Prize.Amount;
        Assert.Contains(
            board.Page.GameObject.GetAllInChildren<Label>(),
            label => label.Text.Contains(coins.Written(), StringComparison.Ordinal)
        );
    }
}
