namespace Torvik.Mining;

/// <summary>Keeps the rocks of earlier caves, by template, and creates new ones if there are none.</summary>
public sealed class RockObjectResolver
    : IResolveSource<SpawnedRockInfo, RockSerializedData, IManagedRockParent>,
        IPushSource<ManagedRock>
{
    /// <summary>World units by which rocks are off their place, so that the grid isn't seen.</summary>
    private const float Jitter = .24f;

    private readonly RockPrefabsProvider _prefabsProvider;
    private readonly Transform _pooledRocksParent;
    private readonly Pool<ManagedRock>[] _poolTable;

    public RockObjectResolver(RockPrefabsProvider prefabsProvider, Transform pooledRocksParent)
    {
        _prefabsProvider = prefabsProvider;
        _pooledRocksParent = pooledRocksParent;
        _poolTable = new Pool<ManagedRock>[prefabsProvider.PrefabsCount];
        for (var i = 0; i < _poolTable.Length; i++)
            _poolTable[i] = new();
    }

    /// <summary>The number of unused rocks of a template.</summary>
    public int CountPooled(int index) => _poolTable[index].Count;

    public SpawnedRockInfo Resolve(RockSerializedData data, IManagedRockParent parent)
    {
        var rock = TakeOrMake(data.PrefabIndex, parent.Transform.GameObject);
        var place = rock.Transform;
        place.LocalPosition = data.ChunkRelativePosition + Dice.InCircle * Jitter;
        place.LocalAngles = new Vector3(0, data.LocalRoll, 0);
        place.LocalScale = new Vector3(parent.ChildrenSettings.GetRandomRockScale());
        var info = rock.Initialize(parent, data);
        // Collider, light and shade take over the place when they are switched on.
        rock.GameObject.Active = true;
        return info;
    }

    public void Push(ManagedRock rock)
    {
        rock.GameObject.Active = false;
        rock.Transform.SetParent(_pooledRocksParent, keepWorld: false);
        _poolTable[rock.PrefabIndex].Push(rock);
    }

    /// <summary>Destroys unused rocks beyond a number, evenly for all templates.</summary>
    public void OptimizePools(int rocksToLeave)
    {
        if (rocksToLeave < 1)
        {
            foreach (var pool in _poolTable)
                Remove(pool, pool.Count);
            return;
        }

        var excess = -rocksToLeave;
        var overfull = 0;
        for (var i = 0; i < _poolTable.Length; i++)
        {
            excess += _poolTable[i].Count;
            overfull += _poolTable[i].Count > QuotaOf(i, rocksToLeave) ? 1 : 0;
        }
        for (var i = 0; i < _poolTable.Length; i++)
        {
            if (_poolTable[i].Count > QuotaOf(i, rocksToLeave))
                Remove(_poolTable[i], excess / overfull + (i < excess % overfull ? 1 : 0));
        }
    }

    private int QuotaOf(int index, int rocksToLeave) =>
        rocksToLeave / _poolTable.Length + (index < rocksToLeave % _poolTable.Length ? 1 : 0);

    private static void Remove(Pool<ManagedRock> pool, int count)
    {
        for (; count > 0 && pool.TryPop(out var rock); count--)
            rock.GameObject.Destroy();
    }

    private ManagedRock TakeOrMake(int index, GameObject parent)
    {
        if (!_poolTable[index].TryPop(out var rock))
            return _prefabsProvider.GetWholePrefab(index).Spawn<ManagedRock>(parent);

        rock.Transform.SetParent(parent.Transform, keepWorld: false);
        return rock;
    }
}
