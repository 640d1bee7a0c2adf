using Torvik.HardMode;

namespace Torvik.Mining;

/// <summary>All chunks of a cave and what is saved of their rocks.</summary>
public sealed class RocksChunksRoot : Component
{
    /// <summary>Seconds of progress that a player can lose at most when the program is killed.</summary>
    private const float SecondsUntilSave = 4;

    private string _id = "";
    private bool _isLoaded;
    private bool _isDisposed;
    private bool _isChanged;
    private float _timeToSave;

    public bool IsSaving { get; set; } = true;

    /// <summary>True if the rocks are saved after each load, even if they haven't changed.</summary>
    public bool IsRestarting { get; set; }

    /// <summary>Chunks that are elsewhere in the cave.</summary>
    public List<RocksChunkBase> AdditionalChunks { get; set; } = [];

    [Runtime]
    public LevelMapData Save { get; set; } = new();

    public ICave? CurrentCave { get; private set; }

    /// <summary>All chunks, in the order in which they are saved and loaded.</summary>
    [Runtime]
    public RocksChunkBase[] RocksChunks { get; private set; } = [];

    public GeneratedCavesData Data { get; } = new();

    public async Task LoadChunks(ICave? cave, RocksGenerator generator)
    {
        CurrentCave = cave;
        _id = GenerateID(cave);
        RocksChunks = [.. GetAllInChildren<RocksChunkBase>().Where(chunk => chunk.Enabled), .. AdditionalChunks];
        await generator.Generate(this, _id);
        _isLoaded = true;
        if (IsRestarting && !_isDisposed)
            Data.SaveMapData(Save, _id);
        else if (_isChanged)
            SaveCurrentLevel();
    }

    public string GenerateID(ICave? cave) =>
        (cave?.DataKey ?? Name) + HardModeController.PreFix(HardModeController.Level);

    /// <summary>Shows all rocks by simpler models, for the map.</summary>
    public void ShowFromAfar(bool isFar)
    {
        foreach (var chunk in RocksChunks)
        {
            foreach (var rock in chunk.ActiveRocks)
                rock.ShowFromAfar(isFar);
        }
    }

    /// <summary>Saves the cave for the last time and keeps its rocks for the next one.</summary>
    public void ExtractRocks()
    {
        End();
        foreach (var chunk in RocksChunks)
        {
            // The loop starts at the end, because each rock leaves the list as it goes.
            for (var i = chunk.ActiveRocks.Count - 1; i >= 0; i--)
                chunk.ActiveRocks[i].HandleAutomaticExtraction();
        }
    }

    /// <summary>
    /// Saves the rocks. It does nothing while they are still being placed: a field without some of them would stay so
    /// for ever.
    /// </summary>
    public void SaveCurrentLevel()
    {
        if (_isDisposed || !IsSaving || !_isLoaded)
            return;

        _isChanged = false;
        Data.SaveMapData(Save, _id);
    }

    /// <summary>Saves the rocks for the last time. Later changes are not saved.</summary>
    public void End()
    {
        SaveCurrentLevel();
        Data.Dispose();
        _isDisposed = true;
    }

    internal void MarkChanged()
    {
        if (_isChanged)
            return;

        _isChanged = true;
        _timeToSave = SecondsUntilSave;
    }

    /// <summary>
    /// Saves the flag and the rocks of a completed chunk together: with only one of them it would come back whole.
    /// </summary>
    internal void SaveCompletion()
    {
        GetInParents<SaveContainerContext>(inactive: true)?.Save();
        SaveCurrentLevel();
    }

    protected override void OnFrame()
    {
        if (_isChanged && (_timeToSave -= Time.RealDelta) <= 0)
            SaveCurrentLevel();
    }

    protected override void OnPause(bool paused)
    {
        if (paused)
            SaveCurrentLevel();
    }

    protected override void OnQuit() => SaveCurrentLevel();

    protected override void OnDestroy() => End();
}
