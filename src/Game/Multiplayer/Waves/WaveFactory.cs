using System.Diagnostics.CodeAnalysis;
using Orlith;
using Torvik.Enemies;

namespace Torvik.Multiplayer;

/// <summary>Tells the spawners of a match what to bring: what the scene says, or a remote text instead.</summary>
[Order(-50)]
public abstract class WaveFactory<T> : Component
    where T : WaveConfiguration.Config
{
    /// <summary>Seconds. A text that counts in milliseconds would bring nobody all night.</summary>
    private const int LongestDelay = 300;
    private const int MostOfAKind = 1000;

    public required IReadOnlyList<IEnemyTemplate> AvailableEnemies { get; init; }

    /// <summary>
    /// One for each wave, where that comes from. All games must have the same spawners, so the scene has as many as any text
    /// may ask for. Those that get nothing to do bring nobody.
    /// </summary>
    public required IReadOnlyList<NetworkEnemySpawner> Spawners { get; init; }

    /// <summary>Of the remote text.</summary>
    public required string ConfigKey { get; init; }

    public required T Config { get; set; }

    public int WavesCount => Math.Min(Config.Waves?.Count ?? 0, Spawners.Count);

    /// <summary>For whoever tries out other numbers: what they are now, as a remote text would give them.</summary>
    public void CopyConfigToCopyBuffer() =>
        InputState.Current.Clipboard.Text = Json.SerializeToString(Config, prettyPrint: true);

    /// <summary>Takes such a text over. It counts for those who are called from now on.</summary>
    /// <returns>False for a text that can't be read: all stays as it is.</returns>
    public bool CreateFromCopyBuffer()
    {
        if (Read(InputState.Current.Clipboard.Text) is not { } config)
            return false;
        Config = config;
        foreach (var spawner in Spawners)
            spawner.SpawnSettings.Clear();
        SetupWaves();
        return true;
    }

    protected override void OnCreate()
    {
        Config = Read(new StringRemoteValue(ConfigKey, "").Value) ?? Config;
        SetupWaves();
    }

    protected virtual void SetupWaves()
    {
        for (var i = 0; i < WavesCount; i++)
            SetupWave(Config.Waves![i], Spawners[i], Config.Delay * (i + 1));
    }

    /// <param name="delay">Seconds from the start of the match.</param>
    protected void SetupWave(WaveConfiguration.Wave wave, NetworkEnemySpawner spawner, float delay)
    {
        spawner.SpawnDelay = delay;
        foreach (var enemy in wave.Enemies)
        {
            var isKnown = enemy.Index >= 0 && enemy.Index < AvailableEnemies.Count;
            var kind = AvailableEnemies[isKnown ? enemy.Index : Dice.Range(0, AvailableEnemies.Count)];
            var amount = Math.Clamp(enemy.Amount, 0, MostOfAKind);
            spawner.SpawnSettings.Add(new NetworkEnemySpawnSet(kind, amount, enemy));
        }
        spawner.Get<SpawnerExpReward>()?.Exp = wave.Exp;
    }

    /// <summary>What a text may leave out stays as it is.</summary>
    protected virtual void FillIn(T config) { }

    // A text can name nothing where something belongs.
    protected static bool IsWhole([NotNullWhen(true)] WaveConfiguration.Wave? wave) =>
        wave is { Enemies: not null } && wave.Enemies.TrueForAll(static enemy => enemy is not null);

    /// <returns>Null for a text that is empty, broken, or about something else: then the scene's own holds.</returns>
    private T? Read(string text)
    {
        if (text == "")
            return null;
        try
        {
            if (Json.DeserializeFromString<T>(text) is not { Waves: { } waves } config || !waves.TrueForAll(IsWhole))
                return null;
            config.Delay = Math.Clamp(config.Delay, 0, LongestDelay);
            FillIn(config);
            return config;
        }
        catch (Exception error) when (error is InvalidJsonFormatException or FormatException or InvalidCastException)
        {
            GameLog.Current.Warning($"The waves of \"{ConfigKey}\" can't be read: {error.Message}");
            return null;
        }
    }
}
