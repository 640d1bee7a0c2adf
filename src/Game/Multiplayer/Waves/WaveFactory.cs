using System.Diagnostics.CodeAnalysis;
using Orlith;
using Torvik.Enemies;

namespace Torvik.Multiplayer;

/// <summary>
/// Tells the spawners of a match which enemies to bring: those of the scene, or those of a remote text instead.
/// </summary>
[Order(-50)]
public abstract class WaveFactory<T> : Component
    where T : WaveConfiguration.Config
{
    /// <summary>
    /// The longest delay in seconds. With a text that counts in milliseconds, no enemy would come all night.
    /// </summary>
    private const int LongestDelay = 300;
    private const int MostOfAKind = 1000;

    public required IReadOnlyList<IEnemyTemplate> AvailableEnemies { get; init; }

    /// <summary>
    /// The spawners, one for each wave, at the place where that comes from. All games must have the same, so the scene
    /// has as many as any text may need. Those without a wave bring no enemies.
    /// </summary>
    public required IReadOnlyList<NetworkEnemySpawner> Spawners { get; init; }

    /// <summary>The key of the remote text.</summary>
    public required string ConfigKey { get; init; }

    public required T Config { get; set; }

    public int WavesCount => Math.Min(Config.Waves?.Count ?? 0, Spawners.Count);

    /// <summary>Copies the present numbers in the form of a remote text, for testers who try out others.</summary>
    public void CopyConfigToCopyBuffer() =>
        InputState.Current.Clipboard.Text = Json.SerializeToString(Config, prettyPrint: true);

    /// <summary>Takes over a text from the clipboard. It counts for enemies that are called from now on.</summary>
    /// <returns>False if the text can't be read: then everything stays as it is.</returns>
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

    /// <param name="delay">Seconds from the start of the match until the wave.</param>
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

    /// <summary>Fills in what a text may leave out with the present values.</summary>
    protected virtual void FillIn(T config) { }

    // A text can contain null where a wave or an enemy belongs.
    protected static bool IsWhole([NotNullWhen(true)] WaveConfiguration.Wave? wave) =>
        wave is { Enemies: not null } && wave.Enemies.TrueForAll(static enemy => enemy is not null);

    /// <returns>
    /// Null for a text that is empty, broken, or about something else: then the scene's own waves count.
    /// </returns>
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
