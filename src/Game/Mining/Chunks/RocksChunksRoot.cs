using Torvik.HardMode;

namespace Torvik.Mining;

/// <summary>All chunks of a cave and what is saved of their rocks.</summary>
public sealed class RocksChunksRoot : Component
{
    /// <summary>What a player can lose at most when the program is killed.</summary>
    private const float SecondsUntilSave = 4;

    private string _id = "";
    private bool _isLoaded;
    private bool _isDisposed;
    private bool _isChanged;
    private float _timeToSave;

    public bool IsSaving { get; set; } = true;

    /// <summary>Saves the rocks after each load, also unchanged ones.</summary>
    public bool IsRestarting { get; set; }

    /// <summary>Chunks that stand elsewhere in the cave.</summary>
    public List<RocksChunkBase> AdditionalChunks { get; set; } = [];

    [Runtime]
    public LevelMapData Save { get; set; } = new();

    public ICave? CurrentCave { get; private set; }

    /// <summary>In the order in which they are saved and loaded.</summary>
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

    /// <summary>For the map.</summary>
    public void ShowFromAfar(bool isFar)
    {
        foreach (var chunk in RocksChunks)
        {
            foreach (var rock in chunk.ActiveRocks)
                rock.ShowFromAfar(isFar);
        }
    }

    /// <summary>Saves the cave for the last time and hands its rocks on to the next one.</summary>
    public void ExtractRocks()
    {
        End();
        foreach (var chunk in RocksChunks)
        {
            // From the last on: each leaves the list as it goes.
            for (var i = chunk.ActiveRocks.Count - 1; i >= 0; i--)
                chunk.ActiveRocks[i].HandleAutomaticExtraction();
        }
    }

    /// <summary>Does nothing for a field that is still being laid: half a field would stay half for ever.</summary>
    public void SaveCurrentLevel()
    {
        if (_isDisposed || !IsSaving || !_isLoaded)
            return;

        _isChanged = false;
        Data.SaveMapData(Save, _id);
    }

    /// <summary>Writes the rocks for the last time. What happens to them afterwards is not saved.</summary>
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

    /// <summary>A completed chunk's flag and rocks are written together: with only one of them it would come back whole.</summary>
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
