namespace Torvik.Multiplayer;

/// <summary>Waves with a boss behind them, who has a spawner of his own.</summary>
public sealed class CooperationWaveFactory : WaveFactory<CooperationWaveFactory.WavesConfig>
{
    /// <summary>Of the entrance, before the boss himself is there.</summary>
    private const float EntranceSeconds = 3;

    public required NetworkEnemySpawner BossSpawner { get; init; }

    /// <summary>The boss enters after this many seconds of the match: everybody has a breath before him.</summary>
    public float BossDelay => Config.Delay * (WavesCount + 2);

    protected override void SetupWaves()
    {
        base.SetupWaves();
        BossSpawner.SpawnSettings.Clear();
        if (Config.Boss is { } boss)
            SetupWave(boss, BossSpawner, BossDelay + EntranceSeconds);
    }

    public sealed class WavesConfig : WaveConfiguration.Config
    {
        public WaveConfiguration.Wave? Boss { get; set; }
    }
}
