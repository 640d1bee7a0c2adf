using Torvik.States;

namespace Torvik.Ui;

/// <summary>The button on its object leads back to what the game was doing before.</summary>
public sealed class SetLastStateButton : Component
{
    /// <summary>The way back leads past these.</summary>
    public IReadOnlyList<GameState> IgnoreStates { get; set; } = [];

    public void Clicked()
    {
        var game = GameStateController.Instance;
        GameState before;
        do
        {
            before = game.CurrentGameState;
            game.SetLastGameState();
        } while (game.CurrentGameState != before && IgnoreStates.Contains(game.CurrentGameState));
    }

    protected override void OnCreate() => Get<Button>()?.Clicked.Add(Clicked);
}
