using Torvik.States;

namespace Torvik.Ui;

/// <summary>Brings the game into another state, such as the pause.</summary>
public sealed class ChangeStateButton : UIButton
{
    public required GameState StateToChange { get; init; }

    /// <summary>In that state it leads back to the one before.</summary>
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
