using Torvik.Items;

namespace Torvik.Mining;

/// <summary>
/// Turns saved records into live rocks. It outlives the caves and keeps their rocks for the next one.
/// </summary>
public sealed class RocksChunkLoader : Component
{
    private RockPrefabsProvider? _prefabsProvider;
    private RockObjectResolver? _rockObjectResolver;
    private RockCutModelResolver? _cutModelResolver;
    private GameObject? _storage;

    public required IReadOnlyList<RockPrefabsData> RockPrefabs { get; init; }

    /// <summary>The number of unused rocks that are kept after a load.</summary>
    public int PooledRocksMaxCount { get; set; } = 512;

    /// <summary>
    /// The number of rocks of each template that can be in pieces before more parts have to be created.
    /// </summary>
    public int StockedPartsPerRock { get; set; } = 8;

    public int RockPrefabsCount => RockPrefabs.Count;

    private RockPrefabsProvider PrefabsProvider => _prefabsProvider ??= new RockPrefabsProvider(RockPrefabs);

    private RockObjectResolver Rocks => _rockObjectResolver ??= new RockObjectResolver(PrefabsProvider, Storage);

    private RockCutModelResolver CutModels => _cutModelResolver ??= new RockCutModelResolver(PrefabsProvider, Storage);

    private Transform Storage
    {
        get
        {
            if (_storage is null)
                GameObject.Add(_storage = new GameObject("Rocks of other caves"));
            return _storage.Transform;
        }
    }

    public int GetPrefabPartsCount(int index) => PrefabsProvider.GetPartsCount(index);

    /// <summary>The number of ore pieces that a rock still has.</summary>
    public int CountOre(ManagedRock rock) => PrefabsProvider.CountOre(rock.PrefabIndex, rock.PartsCount);

    /// <param name="target">The target to which the ore flies; with null it stays in the parts.</param>
    public IManagedRockDependency CreateRockDependencies(IResourceFlyingTarget? target) =>
        new RockDependency(Rocks, PrefabsProvider, CutModels, target);

    /// <summary>Fills a chunk. Whenever the time of a frame is used up, it waits for the next one.</summary>
    public async Task FillInitiatedChunkWithRocks(RocksChunkBase chunk, ChunkSerializedData data, LoopSession session)
    {
        var count = data.BlocksCount;
        for (var i = 0; i < count; i++)
        {
            var record = data[i];
            if (record.IsDestroyed)
                continue;

            // In a new version of the game, this kind of rock may have fewer parts.
            record.UnbrokenPartsCount = (byte)
                Math.Min(record.UnbrokenPartsCount, PrefabsProvider.GetPartsCount(record.PrefabIndex));
            var info = Rocks.Resolve(record, chunk);
            chunk.AddRock(info.Rock, info.HasResources);
            if (session.ShouldSkipWithAutoReset)
                await Frames.Next();
            if (!chunk.Exists())
                return;
        }
    }

    /// <summary>Creates the parts that the first blows need.</summary>
    public async Task StockParts(LoopSession session)
    {
        while (CutModels.Stock(StockedPartsPerRock))
        {
            if (session.ShouldSkipWithAutoReset)
                await Frames.Next();
        }
    }

    public void OptimizePool() => Rocks.OptimizePools(PooledRocksMaxCount);
}
