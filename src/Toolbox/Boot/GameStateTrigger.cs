using Torvik.States;

namespace Torvik.Boot;

/// <summary>
/// Raises a signal when the game enters one of some states, and another one at the next change of state.
/// </summary>
public sealed class GameStateTrigger : Component
{
    private bool _isEnter;

    /// <summary>The states that count. <see cref="GameState.ANY"/> stands for all.</summary>
    public IReadOnlyList<GameState> TriggerGameStates { get; set; } = [];

    public Signal OnTriggered { get; } = [];
    public Signal OnInvalidState { get; } = [];

    protected override void OnStart()
    {
        GameStateController.OnGameStateChangedEvent += OnChanged;
        OnChanged(GameStateController.Instance.CurrentGameState, []);
    }

    protected override void OnDestroy() => GameStateController.OnGameStateChangedEvent -= OnChanged;

    private void OnChanged(GameState state, object[] args)
    {
        if (!_isEnter && !TriggerGameStates.Contains(state) && !TriggerGameStates.Contains(GameState.ANY))
            return;

        _isEnter = !_isEnter;
        (_isEnter ? OnTriggered : OnInvalidState).Raise();
    }
}
