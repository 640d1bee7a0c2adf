namespace Torvik.Multiplayer;

/// <summary>The waves of a match and the boss behind them, who has a spawner of his own.</summary>
public sealed class CooperationWaveFactory : WaveFactory<CooperationWaveFactory.WavesConfig>
{
    /// <summary>Seconds of the entrance before the boss himself is there.</summary>
    private const float EntranceSeconds = 3;

    public required NetworkEnemySpawner BossSpawner { get; init; }

    /// <summary>Seconds from the start of the match until the boss enters: players have a pause before him.</summary>
    public float BossDelay => Config.Delay * (WavesCount + 2);

    protected override void SetupWaves()
    {
        base.SetupWaves();
        BossSpawner.SpawnSettings.Clear();
        if (Config.Boss is { } boss)
            SetupWave(boss, BossSpawner, BossDelay + EntranceSeconds);
    }

    /// <summary>
    /// Fills in what the text leaves out. Without a boss who can be beaten a match would have no end.
    /// </summary>
    protected override void FillIn(WavesConfig config)
    {
        base.FillIn(config);
        if (!IsWhole(config.Boss) || !config.Boss.Enemies.Exists(static who => who is { Amount: > 0, Health: not 0 }))
            config.Boss = Config.Boss;
    }

    public sealed class WavesConfig : WaveConfiguration.Config
    {
        public WaveConfiguration.Wave? Boss { get; set; }
    }
}
