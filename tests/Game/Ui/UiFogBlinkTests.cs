/*
 * Checks two components that follow GameStateController. UiFogBlink draws the fog in and out once
 * when a listed state begins and reports start, middle and end. SetLastStateButton returns to an
 * earlier state and passes over the ignored ones.
 */
using Torvik.States;
using Torvik.Ui;

namespace Torvik.Tests;

public sealed class UiFogBlinkTests
{
    [Fact]
    public void TheWorldSinksIntoFogAndComesBack()
    {
        using var game = new TestGame();
        var clear = Looks.Current;
        var told = new List<string>();
        game.Add(
            new UiFogBlink
            {
                ShowGameStates = [GameState.CRATE],
                OnBlinkStart = { () => told.Add("start") },
                OnBlinkMiddle = { () => told.Add("middle") },
                OnBlinkHide = { () => told.Add("end") },
            }
        );
        game.Step();
        // PAUSE is not in ShowGameStates, so no blink starts.
        GameStateController.Instance.SetGameState(GameState.PAUSE);
        Assert.Empty(told);

        GameStateController.Instance.SetGameState(GameState.CRATE);
        game.RunFor(.48f);
        // Shortly before half a second the fog is near its thickest, at most a quarter of the
        // clear distance. After 1.18 s in all, the blink is over.
        Assert.InRange(Looks.Current.FogEnd, 0, clear.FogEnd / 4);
        game.RunFor(.7f);

        Assert.Equal(["start", "middle", "end"], told);
        // Compared exactly, so the old look has to be restored in full and not just approached.
        Assert.Equal(clear.FogEnd, Looks.Current.FogEnd);
    }

    [Fact]
    public void AButtonLeadsBackPastWhatIsIgnored()
    {
        using var game = new TestGame();
        var back = game.Add(new SetLastStateButton { IgnoreStates = [GameState.PAUSE] });
        foreach (var state in (GameState[])[GameState.GAMEPLAY, GameState.PAUSE, GameState.CRATE])
            GameStateController.Instance.SetGameState(state);

        // PAUSE came right before CRATE but is ignored, so the way leads to GAMEPLAY.
        back.Clicked();
        Assert.Equal(GameState.GAMEPLAY, GameStateController.Instance.CurrentGameState);
        // A second click finds nothing earlier and must not jump forward to CRATE again.
        back.Clicked();
        Assert.Equal(GameState.GAMEPLAY, GameStateController.Instance.CurrentGameState);
    }
}
