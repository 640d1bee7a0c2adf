/*
 * Checks that a particle controller takes the first setting in its list that fits the game state.
 * Each state is set in turn and both rates of the smoke are read straight afterwards.
 */
using Torvik.States;

namespace Torvik.Boot.Tests;

public sealed class GameStateParticleTests
{
    [Fact]
    public void TheFirstSettingThatFitsCounts()
    {
        using var game = new TestGame();
        var smoke = new ParticleSystem { Rate = 1 };
        game.Add(
            new GameObject("Smoke")
            {
                smoke,
                new GameStateParticleController
                {
                    MainSystem = smoke,
                    Settings = [new(GameState.PAUSE, 2, 0), new(GameState.GAMEPLAY, 3, 4), new(GameState.ANY, 5, 0)],
                },
            }
        );
        var rates = new List<(float, float)>();

        foreach (var state in new[] { GameState.GAMEPLAY, GameState.PAUSE, GameState.CRATE })
        {
            // CRATE has no setting of its own and gets the 5 and 0 of ANY. GAMEPLAY fits ANY as
            // well, but its own entry stands earlier in the list.
            GameStateController.Instance.SetGameState(state);
            rates.Add((smoke.Rate.Most, smoke.RateByWay.Most));
        }

        Assert.Equal([(3, 4), (2, 0), (5, 0)], rates);
    }
}
