using Torvik.States;

namespace Torvik.Ui;

/// <summary>Colours the picture beside it by what the game is doing.</summary>
public sealed class GameStateImage : Component
{
    /// <summary>In all other states it keeps the colour that it has.</summary>
    public required IReadOnlyDictionary<GameState, Color> GameStateColors { get; init; }

    protected override void OnEnable()
    {
        GameStateController.OnGameStateChangedEvent += Show;
        Show(GameStateController.Instance.CurrentGameState, []);
    }

    protected override void OnDisable() => GameStateController.OnGameStateChangedEvent -= Show;

    private void Show(GameState state, object[] details)
    {
        if (GameStateColors.TryGetValue(state, out var color))
            Need<Graphic>().Color = color;
    }
}
