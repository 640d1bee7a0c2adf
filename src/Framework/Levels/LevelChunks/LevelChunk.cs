namespace Velmora.Levels.LevelChunks;

/// <summary>A part of a level. Its object stands where it begins.</summary>
public sealed class LevelChunk : Component
{
    /// <summary>The end of the chunk, on an object of its own with a trigger.</summary>
    public required ChunkFinish ChunkFinish { get; init; }

    [Runtime]
    public LevelChunkSettings Settings { get; private set; } = new();

    public void SetSettings(LevelChunkSettings settings) => Settings = settings;

    /// <summary>Lets the player finish it.</summary>
    public void EnableChunk() => ChunkFinish.GameObject.Active = true;

    public void DisableChunk() => ChunkFinish.GameObject.Active = false;
}
