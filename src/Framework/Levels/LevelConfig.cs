namespace Velmora.Levels;

/// <summary>A level that is played chunk by chunk.</summary>
public sealed class LevelConfig : ConfigAsset
{
    private IDataProperty<int>? _unlockedChunk;

    /// <summary>The name under which progress is saved, so it never changes. Texts use it, too.</summary>
    public string SavePrefix { get; set; } = "";

    public SceneConfig SceneConfig { get; set; } = null!;

    /// <summary>The settings of the chunks, in the order in which they are played.</summary>
    public IReadOnlyList<LevelChunkSettings> LevelChunksSettings { get; set; } = [];

    /// <summary>The chunk that comes next. It is saved.</summary>
    public int UnlockedChunkIndex
    {
        get => UnlockedChunk.Value;
        set => UnlockedChunk.Value = value;
    }

    private IDataProperty<int> UnlockedChunk =>
        _unlockedChunk ??= DataSaveManager.Instance.GetProperty($"{SavePrefix}_unlocked_chunk", 0);
}

/// <param name="Crowd">How many opponents the player has to get past.</param>
public sealed record LevelChunkSettings(int Crowd = 0);
