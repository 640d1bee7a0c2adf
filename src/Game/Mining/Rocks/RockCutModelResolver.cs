namespace Torvik.Mining;

/// <summary>Gives rocks their cut models, and uses old ones before it creates new ones.</summary>
internal sealed class RockCutModelResolver
{
    private readonly RockPrefabsProvider _prefabsProvider;
    private readonly Pool<ManagedRockCutModel>[] _cutModelPools;
    private readonly Transform _pooledModelsParent;

    public RockCutModelResolver(RockPrefabsProvider prefabsProvider, Transform pooledModelsParent)
    {
        _prefabsProvider = prefabsProvider;
        _pooledModelsParent = pooledModelsParent;
        _cutModelPools = new Pool<ManagedRockCutModel>[prefabsProvider.PrefabsCount];
        for (var i = 0; i < _cutModelPools.Length; i++)
            _cutModelPools[i] = new();
    }

    public ManagedRockCutModel Resolve(int index, int partsCount, Transform parent)
    {
        index = _prefabsProvider.FilterIndex(index);
        if (_cutModelPools[index].TryPop(out var model))
            return model.Construct(parent, partsCount);

        var container = _prefabsProvider
            .GetCutPrefab(index)
            .Spawn<ManagedRockCutModelValuesContainer>(parent.GameObject);
        model = new ManagedRockCutModel(this, index, parent, partsCount, container);
        container.Remove();
        return model;
    }

    /// <summary>
    /// Creates a model of each kind of which there are too few, so that none has to be created during a blow.
    /// </summary>
    /// <returns>False if there are enough.</returns>
    public bool Stock(int wanted)
    {
        var isShort = false;
        for (var i = 0; i < _cutModelPools.Length; i++)
        {
            if (_cutModelPools[i].Count >= wanted)
                continue;

            isShort = true;
            var container = _prefabsProvider
                .GetCutPrefab(i)
                .Spawn<ManagedRockCutModelValuesContainer>(_pooledModelsParent.GameObject);
            var partsCount = container.Parts.Length;
            var model = new ManagedRockCutModel(this, i, _pooledModelsParent, partsCount, container);
            container.Remove();
            model.ToggleVisibility(false);
            _cutModelPools[i].Push(model);
        }
        return isShort;
    }

    /// <summary>Separates a model from its rock: the parts fly on while the rock goes.</summary>
    public void Detach(ManagedRockCutModel model) => model.ParentTo(_pooledModelsParent, keepPosition: true);

    public void Push(ManagedRockCutModel model, int index)
    {
        model.ParentTo(_pooledModelsParent, keepPosition: false);
        _cutModelPools[_prefabsProvider.FilterIndex(index)].Push(model);
    }
}
