using Torvik.States;

namespace Torvik.Ui;

/// <summary>Makes the button on its object lead back to what the game was doing before.</summary>
public sealed class SetLastStateButton : Component
{
    /// <summary>States that are left out on the way back.</summary>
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
