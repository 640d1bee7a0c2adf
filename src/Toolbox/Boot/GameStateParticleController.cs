using Torvik.States;

namespace Torvik.Boot;

/// <summary>Changes how many particles an effect gives off by what the game is doing.</summary>
public sealed class GameStateParticleController : Component
{
    /// <param name="State"><see cref="GameState.ANY"/> stands for all.</param>
    /// <inheritdoc cref="ParticleSystem.Rate" path="/summary"/>
    public readonly record struct GameStateSetting(GameState State, Between RateOverTime, Between RateOverDistance);

    public required ParticleSystem MainSystem { get; init; }

    /// <summary>
    /// The settings for the states. The first one that fits counts. If none fits, the effect stays as it is.
    /// </summary>
    public IReadOnlyList<GameStateSetting> Settings { get; set; } = [];

    protected override void OnCreate() => GameStateController.OnGameStateChangedEvent += Apply;

    protected override void OnDestroy() => GameStateController.OnGameStateChangedEvent -= Apply;

    private void Apply(GameState state, object[] args)
    {
        foreach (var setting in Settings)
            if (setting.State == state || setting.State == GameState.ANY)
            {
                (MainSystem.Rate, MainSystem.RateByWay) = (setting.RateOverTime, setting.RateOverDistance);
                return;
            }
    }
}
