using Torvik.Items;

namespace Torvik.Mining;

/// <summary>Turns saved records into live rocks. It outlives the caves and keeps their rocks for the next.</summary>
public sealed class RocksChunkLoader : Component
{
    private RockPrefabsProvider? _prefabsProvider;
    private RockObjectResolver? _rockObjectResolver;
    private RockCutModelResolver? _cutModelResolver;
    private GameObject? _storage;

    public required IReadOnlyList<RockPrefabsData> RockPrefabs { get; init; }

    /// <summary>How many rocks that no cave uses survive a load.</summary>
    public int PooledRocksMaxCount { get; set; } = 512;

    /// <summary>How many rocks of each template can be in pieces before more parts have to be made.</summary>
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

    /// <summary>Pieces that it still has.</summary>
    public int CountOre(ManagedRock rock) => PrefabsProvider.CountOre(rock.PrefabIndex, rock.PartsCount);

    /// <param name="target">Where the ore flies; without one it stays in the parts.</param>
    public IManagedRockDependency CreateRockDependencies(IResourceFlyingTarget? target) =>
        new RockDependency(Rocks, PrefabsProvider, CutModels, target);

    /// <summary>Waits for the next frame whenever the time of this one is used up.</summary>
    public async Task FillInitiatedChunkWithRocks(RocksChunkBase chunk, ChunkSerializedData data, LoopSession session)
    {
        var count = data.BlocksCount;
        for (var i = 0; i < count; i++)
        {
            var record = data[i];
            if (record.IsDestroyed)
                continue;

            // A new version of the game may have cut this kind of rock into fewer parts.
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

    /// <summary>Makes ready what the first blows need.</summary>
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
