using Torvik.States;

namespace Torvik.Ui;

/// <summary>Gives the picture on its object a colour for what the game is doing.</summary>
public sealed class GameStateImage : Component
{
    /// <summary>The colours of the states. In all other states the picture keeps the colour that it has.</summary>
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
