namespace Torvik.Boot;

/// <summary>Tells when the game enters some of its states, and when it is in none of them any more.</summary>
public sealed class GameStateTrigger : Component
{
    private bool _isEnter;

    /// <summary><see cref="GameState.ANY"/> stands for all.</summary>
    public IReadOnlyList<GameState> TriggerGameStates { get; set; } = [];

    public Signal OnTriggered { get; } = [];
    public Signal OnInvalidState { get; } = [];

    protected override void OnCreate() => GameStateController.OnGameStateChangedEvent += OnChanged;

    protected override void OnDestroy() => GameStateController.OnGameStateChangedEvent -= OnChanged;

    private void OnChanged(GameState state, object[] args)
    {
        var isMeant = TriggerGameStates.Contains(state) || TriggerGameStates.Contains(GameState.ANY);
        if (isMeant == _isEnter)
            return;

        _isEnter = isMeant;
        (isMeant ? OnTriggered : OnInvalidState).Raise();
    }
}
