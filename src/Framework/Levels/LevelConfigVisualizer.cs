namespace Velmora.Levels;

/// <summary>Shows on the map how far the player has got in a level.</summary>
public sealed class LevelConfigVisualizer : Component
{
    public required LevelConfig LevelConfig { get; init; }

    /// <summary>The places on the map, one for each chunk, in their order.</summary>
    public required IReadOnlyList<LevelEntryPoint> EntryPoints { get; init; }

    public static EntryPointState GetStateForChunk(int chunk, int unlockedChunk) =>
        chunk < unlockedChunk ? EntryPointState.Completed
        : chunk == unlockedChunk ? EntryPointState.Active
        : EntryPointState.Locked;

    /// <summary>To be called whenever the map is shown.</summary>
    public void Initialize()
    {
        var unlocked = LevelConfig.UnlockedChunkIndex;
        for (var i = 0; i < EntryPoints.Count; i++)
        {
            EntryPoints[i].Init(LevelConfig, i);
            EntryPoints[i].SetState(GetStateForChunk(i, unlocked));
        }
    }
}
