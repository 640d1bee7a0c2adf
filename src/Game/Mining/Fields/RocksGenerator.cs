using Torvik.Caves;
using Torvik.Hero;
using Torvik.Items;

namespace Torvik.Mining;

/// <summary>Fills a cave with its rocks: the saved ones, or new ones at the first visit.</summary>
public sealed class RocksGenerator : MonoSingleton<RocksGenerator>
{
    private RocksChunksRoot? _rocksChunksRoot;
    private RocksChunkDataGenerator _chunkDataGenerator = null!;

    public required RocksChunkLoader ChunkLoader { get; init; }

    public required OreFactory OreFactory { get; init; }

    /// <summary>The layers on which the ground is looked for.</summary>
    public uint Mask { get; set; } = Layers.Mask(0, 23);

    /// <summary>Milliseconds for which loading may hold up a frame.</summary>
    public long ChunksLoadingTimeoutThreshold { get; set; } = 50;

    /// <summary>True to place a rock everywhere, whether there is ground or not.</summary>
    public bool NoRayCast { get; set; }

    public async Task Generate(RocksChunksRoot root, string saveId)
    {
        _rocksChunksRoot = root;
        SpaceForDroppedRocks.Instance?.ClearDroppedResources();
        RockSounds.Instance?.Prepare(root.RocksChunks.Select(chunk => chunk.RockSettings).Distinct());
        // Other cores build the models while the rocks are placed.
        var models = PrepareModels(root);
        var saved = GeneratedCavesData.IsDataExist(saveId) ? root.Data.LoadMapData(saveId) : null;
        root.Save = saved ?? new LevelMapData();
        await LoadLevel(root.Save, root.RocksChunks, root);
        await models;
    }

    /// <summary>
    /// Creates the saved rocks, chunk by chunk. Chunks without a record, or whose shape has changed since then, are
    /// filled anew.
    /// </summary>
    public async Task LoadLevel(LevelMapData map, IReadOnlyList<RocksChunkBase> chunks, RocksChunksRoot root)
    {
        var session = new LoopSession(ChunksLoadingTimeoutThreshold);
        for (var i = 0; i < chunks.Count; i++)
        {
            var chunk = chunks[i];
            if (i == map.ChunksCount)
                map.AddChunkData(new ChunkSerializedData());
            if (chunk.IsCompleted)
                continue;

            if (map[i].BlocksCount == 0 || !FitsInto(chunk, map[i]))
            {
                map[i] = _chunkDataGenerator.GenerateChunkData(chunk);
                root.MarkChanged();
            }
            chunk.Initialize(map[i], root);
            await ChunkLoader.FillInitiatedChunkWithRocks(chunk, map[i], session);
            // The player may have left the whole scene while this waited.
            if (!chunk.Exists())
                return;

            if (session.ShouldSkipWithAutoReset)
                await Frames.Next();
            chunk.OnRocksGenerated();
            if (session.ShouldSkipWithAutoReset)
                await Frames.Next();
        }
        await ChunkLoader.StockParts(session);
        ChunkLoader.OptimizePool();
    }

    public IManagedRockDependency CreateRockDependencies(IResourceFlyingTarget? target) =>
        ChunkLoader.CreateRockDependencies(target);

    /// <summary>Called before the cave goes: saves the rocks and keeps them for the next cave.</summary>
    public void ExtractAllRocks()
    {
        SpaceForDroppedRocks.Instance?.EndFlights();
        _rocksChunksRoot.OrNull()?.ExtractRocks();
        _rocksChunksRoot = null;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _chunkDataGenerator = new RocksChunkDataGenerator(ChunkLoader, Mask) { NoRayCast = NoRayCast };
        PlayerFacade.OnInitialized(CaveLoader.ReCreateRockDependency);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        PlayerFacade.Forget(CaveLoader.ReCreateRockDependency);
    }

    /// <summary>
    /// Builds the models of all rocks. Without this, the rocks would appear one by one after the loading page has gone.
    /// </summary>
    private static Task PrepareModels(RocksChunksRoot root)
    {
        if (!Display.Current.HasRenderer)
            return Task.CompletedTask;

        var models = root.RocksChunks.SelectMany(chunk => chunk.Dress).Distinct().ToList();
        foreach (var ore in root.RocksChunks.Select(chunk => chunk.RockSettings).Distinct())
        {
            models.Add(ore.OreMesh);
            foreach (var rock in ore.Rocks)
            {
                models.Add(rock.Whole);
                models.Add(rock.Far);
                models.AddRange(rock.Parts.SelectMany(part => new[] { part.Full, part.Bare }));
            }
        }
        return Models.PrepareAsync(models);
    }

    /// <summary>
    /// Whether a record fits a chunk. A new version of the game may have moved or reshaped the chunk.
    /// </summary>
    private bool FitsInto(RocksChunkBase chunk, ChunkSerializedData data)
    {
        for (var i = 0; i < data.BlocksCount; i++)
        {
            var record = data[i];
            if (record.PrefabIndex >= ChunkLoader.RockPrefabsCount || !Covers(chunk, record))
                return false;
        }
        return true;
    }

    private static bool Covers(RocksChunkBase chunk, RockSerializedData record)
    {
        var place = chunk.Transform.ToWorldPoint(record.ChunkRelativePosition);
        foreach (var area in chunk.Areas)
        {
            if (area.Covers(place))
                return true;
        }
        return false;
    }
}
