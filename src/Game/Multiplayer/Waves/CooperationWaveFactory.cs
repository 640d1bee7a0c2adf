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

    /// <summary>Without a boss who can be beaten a match would have no end.</summary>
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
