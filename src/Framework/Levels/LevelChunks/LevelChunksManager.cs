namespace Velmora.Levels.LevelChunks;

/// <summary>
/// Leads through a level: one chunk at a time can be finished, and how far the player has got is saved.
/// </summary>
public sealed class LevelChunksManager : MonoBehaviourSingleton<LevelChunksManager>
{
    private LevelChunk? _previous;
    private bool _isInitialized;

    /// <summary>The chunks in the order in which they are played.</summary>
    public required IReadOnlyList<LevelChunk> Chunks { get; init; }

    public required LevelConfig LevelConfig { get; init; }

    [Runtime]
    public LevelChunk? CurrentChunk { get; private set; }

    [Runtime]
    public int CurrentChunkIndex { get; private set; }

    /// <summary>True if the last chunk was finished, and none has begun since.</summary>
    [Runtime]
    public bool AllChunksCompleted { get; private set; }

    public int LastChunkIndex => Chunks.Count - 1;

    /// <summary>Raised when a chunk can be played, with its index.</summary>
    public event Action<LevelChunk, int>? OnChunkLoaded;

    /// <summary>
    /// Raised when the player has reached the end of the chunk. Nothing more happens until the next one is loaded.
    /// </summary>
    public event Action? ChunkFinished;

    /// <summary>Raised when the player has nothing more to do in this level.</summary>
    public event Action? GoToNextLevel;

    /// <param name="startIndex">The index of the chunk where the player begins.</param>
    public void Init(int startIndex)
    {
        var settings = LevelConfig.LevelChunksSettings;
        if (settings.Count != Chunks.Count)
            GameLog.Current.Warning(
                $"[LevelChunksManager] The chunk count ({Chunks.Count}) differs from the number of LevelChunksSettings ({settings.Count}) in LevelConfig. Complete LevelConfig: missing chunks use the default settings."
            );
        for (var i = 0; i < Chunks.Count; i++)
        {
            if (i < settings.Count)
                Chunks[i].SetSettings(settings[i]);
            Chunks[i].ChunkFinish.Finished -= OnChunkFinished;
            Chunks[i].ChunkFinish.Finished += OnChunkFinished;
            Chunks[i].DisableChunk();
        }
        Choose(Math.Clamp(startIndex, 0, Math.Max(0, LastChunkIndex)));
        _previous = CurrentChunk;
        _isInitialized = true;
    }

    /// <summary>Lets the present chunk begin, with the machine that sends the player into it.</summary>
    public void LoadCurrentChunk()
    {
        if (!_isInitialized)
        {
            Choose(Math.Clamp(LevelConfig.UnlockedChunkIndex, 0, Math.Max(0, LastChunkIndex)));
            _previous = CurrentChunk;
        }
        if (CurrentChunk is not { } chunk)
            return;

        _previous?.DisableChunk();
        chunk.EnableChunk();
        if (SlingshotReferencer.Instance is { } machine)
        {
            machine.Transform.Position = chunk.Transform.Position;
            machine.Transform.Rotation = chunk.Transform.Rotation;
        }
        OnChunkLoaded?.Invoke(chunk, CurrentChunkIndex);
    }

    /// <summary>Loads the next chunk. After the last one comes the first again.</summary>
    public void LoadNextChunk()
    {
        var next = (CurrentChunkIndex + 1) % Chunks.Count;
        LevelConfig.UnlockedChunkIndex = Math.Max(LevelConfig.UnlockedChunkIndex, next);
        Load(next);
    }

    /// <summary>Loads the chunk before. Before the first one comes the last.</summary>
    public void LoadPreviousChunk() => Load((CurrentChunkIndex + LastChunkIndex) % Chunks.Count);

    public void LoadChunkByIndex(int index)
    {
        if (index >= 0 && index < Chunks.Count)
            Load(index);
        else
            GameLog.Current.Error($"Invalid chunk index: {index}. Must be between 0 and {LastChunkIndex}.");
    }

    /// <summary>Call it when all chunks are completed, and nothing holds the player any more.</summary>
    public void CanGoToNextLevel() => GoToNextLevel?.Invoke();

    protected override void OnDestroy()
    {
        foreach (var chunk in Chunks)
            chunk.ChunkFinish.Finished -= OnChunkFinished;
        base.OnDestroy();
    }

    private void OnChunkFinished()
    {
        _previous = CurrentChunk;
        AllChunksCompleted = CurrentChunkIndex == LastChunkIndex;
        Choose(Math.Min(CurrentChunkIndex + 1, LastChunkIndex));
        // A player who practises an earlier chunk keeps the progress that he has made.
        LevelConfig.UnlockedChunkIndex = Math.Max(LevelConfig.UnlockedChunkIndex, CurrentChunkIndex);
        ChunkFinished?.Invoke();
    }

    private void Load(int index)
    {
        _previous = CurrentChunk;
        AllChunksCompleted = false;
        Choose(index);
        LoadCurrentChunk();
    }

    private void Choose(int index)
    {
        CurrentChunkIndex = index;
        CurrentChunk = index < Chunks.Count ? Chunks[index] : null;
    }
}
