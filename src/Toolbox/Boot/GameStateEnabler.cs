using Torvik.States;

namespace Torvik.Boot;

/// <summary>Shows its object only in some states of the game.</summary>
public sealed class GameStateEnabler : Component
{
    public List<GameState> ActiveOnStates { get; set; } = [];

    // It listens even while it is switched off, since the object has to hear of the change that brings it back.
    protected override void OnCreate()
    {
        GameStateController.OnGameStateChangedEvent += Apply;
        Apply(GameStateController.Instance.CurrentGameState, []);
    }

    protected override void OnDestroy() => GameStateController.OnGameStateChangedEvent -= Apply;

    private void Apply(GameState state, object[] args) => GameObject.Active = ActiveOnStates.Contains(state);
}
