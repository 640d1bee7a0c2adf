using Torvik.States;

namespace Torvik.Boot;

/// <summary>Shows its object in some states of the game only.</summary>
public sealed class GameStateEnabler : Component
{
    public List<GameState> ActiveOnStates { get; set; } = [];

    // Not on enabling: the object has to hear of the change that brings it back.
    protected override void OnCreate()
    {
        GameStateController.OnGameStateChangedEvent += Apply;
        Apply(GameStateController.Instance.CurrentGameState, []);
    }

    protected override void OnDestroy() => GameStateController.OnGameStateChangedEvent -= Apply;

    private void Apply(GameState state, object[] args) => GameObject.Active = ActiveOnStates.Contains(state);
}
