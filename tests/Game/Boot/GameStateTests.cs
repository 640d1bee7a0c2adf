/*
 * Checks the game state controller and the components that react to it. The first tests cover the
 * history of states and the right of a listener to prevent a change, the next ones the counting of
 * sessions and login days, and the last ones a trigger and an enabler that follow the state.
 */
using Torvik.Boot;
using Torvik.States;

namespace Torvik.Tests.Boot;

public sealed class GameStateTests
{
    [Fact]
    public void AStateStandsInTheHistoryOnceAndGoingBackRemovesIt()
    {
        using var game = new TestGame();
        var controller = GameStateController.Instance;
        var seen = new List<GameState>();
        GameStateController.OnGameStateChangedEvent += (state, _) => seen.Add(state);

        Assert.Equal(GameState.LAUNCH, controller.CurrentGameState);
        // Setting the state that is already current raises no event.
        controller.SetGameState(GameState.LAUNCH);
        controller.SetGameState(GameState.GAMEPLAY);
        // Nothing happens here, since LAUNCH is not kept as a state to go back to.
        controller.SetLastGameState();
        controller.SetGameState(GameState.PAUSE);
        // GAMEPLAY moves to the end of the history instead of standing in it twice, which leaves
        // PAUSE before it. Going back then removes GAMEPLAY, and nothing is left before PAUSE.
        controller.SetGameState(GameState.GAMEPLAY);
        Assert.Equal(GameState.PAUSE, controller.LastGameState);
        controller.SetLastGameState();

        Assert.Equal([GameState.GAMEPLAY, GameState.PAUSE, GameState.GAMEPLAY, GameState.PAUSE], seen);
        Assert.Null(controller.LastGameState);
    }

    [Fact]
    public void AListenerCanKeepTheState()
    {
        using var game = new TestGame();
        var controller = GameStateController.Instance;
        // Two states are needed so that going back has somewhere to go and can only fail because
        // of the listener.
        controller.SetGameState(GameState.GAMEPLAY);
        controller.SetGameState(GameState.CRATE);
        GameStateController.OnGameStateWillChange += (GameState _, GameState _, ref bool isPrevented) =>
            isPrevented = true;

        controller.SetGameState(GameState.PAUSE);
        controller.SetLastGameState();

        Assert.Equal(GameState.CRATE, controller.CurrentGameState);
    }

    /// <summary>
    /// A break of exactly 60 seconds still belongs to the old session; 61 seconds begin a new one.
    /// </summary>
    [Theory]
    [InlineData(60, 2)]
    [InlineData(61, 3)]
    public void ABreakOfMoreThanAMinuteBeginsANewSession(int seconds, int sessions)
    {
        using var game = new TestGame();
        var controller = GameStateController.Instance;
        // The very first launch already shows a session count of 2, so the theory expects 2 for no
        // new session and 3 for one.
        Assert.Equal(
            (true, 1, 2, 1),
            (controller.IsFirstLaunch, controller.LaunchCount, controller.SessionCount, controller.LoginDaysCount)
        );

        game.Game.Focus(false);
        game.Step(seconds);
        game.Game.Focus(true);

        Assert.Equal(sessions, controller.SessionCount);
    }

    /// <summary>
    /// Only a later calendar day adds to the count, even if just two hours have passed. The same
    /// date a year later counts as well, and a clock that was set back does not.
    /// </summary>
    [Theory]
    [InlineData("2031-03-07T23:00", "2031-03-07T23:30", 1)]
    [InlineData("2031-03-07T23:00", "2031-03-08T01:00", 2)]
    [InlineData("2031-03-07T23:00", "2032-03-07T23:00", 2)]
    [InlineData("2031-12-31T23:00", "2032-01-01T01:00", 2)]
    [InlineData("2031-03-07T23:00", "2031-03-05T23:00", 1)]
    public void ALaterDayCountsOnce(string first, string second, int days)
    {
        using var outer = new TestGame();
        // Both games below use these folders, so the second finds what the first has stored.
        var folders = Application.Folders;
        var count = 0;
        foreach (var day in (string[])[first, second])
        {
            using var game = new Game();
            // The time and the folders must be set before Instance is first asked for, as the
            // count is read from it.
            game.Clock.Utc = DateTimeOffset.Parse(day + "Z", null);
            Application.Folders = folders;
            count = GameStateController.Instance.LoginDaysCount;
        }
        Assert.Equal(days, count);
    }

    [Fact]
    public void ATriggerTellsOfAStateAndThenOfWhateverComesNext()
    {
        using var game = new TestGame();
        var trigger = new GameStateTrigger { TriggerGameStates = [GameState.GAMEPLAY, GameState.PAUSE] };
        var told = new List<string>();
        trigger.OnTriggered.Add(() => told.Add("in"));
        trigger.OnInvalidState.Add(() => told.Add("out"));
        // The state is set before the trigger is added, so four states can reach it: this one and
        // the three below. Three entries are expected, so one of the four passes in silence.
        GameStateController.Instance.SetGameState(GameState.GAMEPLAY);
        game.Add(trigger);
        game.Step();

        foreach (var state in (GameState[])[GameState.PAUSE, GameState.CRATE, GameState.GAMEPLAY])
            GameStateController.Instance.SetGameState(state);

        Assert.Equal(["in", "out", "in"], told);
    }

    [Fact]
    public void AnObjectThatIsHiddenStillHearsOfTheStateThatBringsItBack()
    {
        using var game = new TestGame();
        var sign = game.Add(new GameStateEnabler { ActiveOnStates = [GameState.PAUSE] }).GameObject;
        // The enabler has switched off its own object by now, without a frame in between. It must
        // still hear of PAUSE while inactive, or nothing could bring the object back.
        Assert.False(sign.Active);

        GameStateController.Instance.SetGameState(GameState.PAUSE);

        Assert.True(sign.Active);
    }
}
