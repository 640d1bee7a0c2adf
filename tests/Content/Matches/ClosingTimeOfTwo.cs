/*
 * Sets up two games with the same seed for each test, hands them Hurry to shorten the night, and
 * disposes of the table afterwards. Derived tests move both games on with Play, in whole seconds.
 */
using Torvik.Content.Enemies;
using Torvik.Content.MatchPlay.Tests;
using Torvik.Enemies;
using Torvik.Hero;
using Torvik.Multiplayer;

namespace Torvik.Content.Matches.Tests;

/// <summary>Two whole games that defend the till together.</summary>
public abstract class ClosingTimeOfTwo : IDisposable
{
    private protected MatchTable Table { get; } = new(ClosingTime.Scene, players: 2, seed: 1, Hurry);

    public void Dispose() => Table.Dispose();

    protected void Play(int seconds)
    {
        for (var i = 0; i < seconds * MatchTable.TicksPerSecond; i++)
            Table.Step();
    }

    protected static int HealthOfGuard(Game game) => GuardIn(game).Health.CurrentValue;

    /// <summary>
    /// Takes the first enemy with a NetworkEnemyDetectorOverride for the guard. If there is none,
    /// the null only shows where the caller uses it.
    /// </summary>
    protected static Enemy GuardIn(Game game) =>
        game.Scenes.FindAll<Enemy>().Find(static enemy => enemy.Get<NetworkEnemyDetectorOverride>() is not null)!;

    /// <returns>The chemist's id.</returns>
    protected static uint CallChemist(Game game)
    {
        var place = PlayerFacade.Instance!.Transform.Position - new Vector3(0, 0, 5);
        return NightChemists.OnFloor(0).Spawn(place, Quaternion.Identity, "").Need<NetworkObject>().Id;
    }

    protected static bool IsOver(Game game) => NetworkMapGameFlow.Instance is { IsOver: true };

    /// <summary>Shortens the night: the waves come two seconds apart.</summary>
    protected static void Hurry(Game game)
    {
        var waves = WavesController.Instance!.Waves;
        for (var i = 0; i < waves.Count; i++)
            waves[i].SpawnDelay = 1 + i * 2;
        // Waves 0, 1 and 2 now have delays of 1, 3 and 5. The boss's entrance must follow the last
        // of them, so it is set after the loop.
        NetworkBossIntroController.Instance!.DelayStart(waves[^1].SpawnDelay);
    }
}
