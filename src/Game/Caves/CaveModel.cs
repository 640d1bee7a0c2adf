using Torvik.HardMode;
using Torvik.Mining;
using Torvik.Places;

namespace Torvik.Caves;

/// <summary>The root of a cave. One cave exists at a time.</summary>
public sealed class CaveModel : MonoSingleton<CaveModel>, ICave
{
    private readonly BoolRemoteValue _showMapCaveBackgroundModels = new("SHOW_CAVE_MAP_BACKGROUND_MODELS", true);

    private RocksChunksRoot? _chunksRoot;

    /// <summary>The beginning of all keys that are saved for this cave; with an empty one, its id is used.</summary>
    public string DataKey { get; set; } = "";

    /// <summary>The services that all rocks of this cave share.</summary>
    [Runtime]
    public IManagedRockDependency? RockDependency { get; set; }

    /// <summary>The level of difficulty for which the cave was built.</summary>
    [Runtime]
    public int LoadedOnDifficultySettings { get; private set; }

    public RocksChunksRoot? GetChunksRoot() => _chunksRoot;

    /// <summary>Fills the cave with its rocks: the saved ones, or new ones at the first visit.</summary>
    public async Task LoadChunks(RocksGenerator generator, IManagedRockDependency dependency)
    {
        RockDependency = dependency;
        if (_chunksRoot.Exists())
            await _chunksRoot.LoadChunks(this, generator);
    }

    /// <param name="value">
    /// False on the map, which shows all rocks at once and needs only their outlines. A released game can be told to
    /// leave them out.
    /// </param>
    public void ToggleGameplayBackground(bool value)
    {
        _chunksRoot.OrNull()?.ShowFromAfar(!value);
        if (value || _showMapCaveBackgroundModels.Value)
            MainCamera.Instance?.RestoreDefaultCulling();
        else
            MainCamera.Instance?.ChangeCulling(new CameraCullingSettings { Mask = ~Layers.Mask(WorldLayers.Rocks) });
    }

    public void SaveCaveData() => Get<SaveContainerContext>()?.Save();

    protected override void OnCreate()
    {
        base.OnCreate();
        _chunksRoot = GetInChildren<RocksChunksRoot>(inactive: true);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        LoadedOnDifficultySettings = HardModeController.Level;
    }
}
