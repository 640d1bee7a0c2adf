using Torvik.States;

namespace Torvik.Ui;

/// <summary>Brings the game into another state, such as the pause.</summary>
public sealed class ChangeStateButton : UIButton
{
    public required GameState StateToChange { get; init; }

    /// <summary>Whether the button, if the game is in that state already, leads back to the state before.</summary>
    public bool CanSetLastState { get; init; }

    protected override void OnClicked()
    {
        base.OnClicked();
        var game = GameStateController.Instance;
        if (CanSetLastState && game.CurrentGameState == StateToChange)
            game.SetLastGameState();
        else
            game.SetGameState(StateToChange);
    }
}
