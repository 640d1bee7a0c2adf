namespace Velmora;

/// <summary>Makes objects of a template in later frames, and takes them away again.</summary>
public sealed class GameObjectLoader : Component
{
    private readonly List<LoadHandle<GameObject>> _loads = [];

    public Template? Reference { get; set; }

    /// <summary>Puts what it loads exactly where the loader stands.</summary>
    public bool ResetTransformValues { get; set; } = true;

    /// <summary>Below its own object; otherwise they belong to the scene.</summary>
    public bool LoadAsChild { get; set; } = true;

    public bool IsLoading => _loads.Exists(static load => !load.IsDone);

    /// <summary>Whether something is there that was not unloaded.</summary>
    public bool IsAnyLoaded => _loads.Exists(static load => load.IsDone && load.Result.Exists());

    /// <param name="loaded">Told of the object as soon as it is there; not if it is unloaded before.</param>
    public void Load(Template? reference = null, Action<GameObject>? loaded = null)
    {
        Reference = reference ?? Reference ?? throw new InvalidOperationException($"{this} has nothing to load.");
        var load = Game.Current.Loader.Spawn(Reference, LoadAsChild ? GameObject : null);
        _loads.Add(load);
        load.Completed += done =>
        {
            if (done.Result is not { } made)
                return;
            if (ResetTransformValues)
                (made.Transform.LocalPosition, made.Transform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
            loaded?.Invoke(made);
        };
    }

    /// <summary>Takes away everything, also what is still on its way.</summary>
    public void UnloadAll()
    {
        foreach (var load in _loads)
            load.Release();
        _loads.Clear();
    }

    public void Unload(GameObject loaded) => RemoveTrackedObject(loaded)?.Release();

    /// <summary>Takes over what somebody else has loaded, to unload it with the rest.</summary>
    public void AddTrackedObject(LoadHandle<GameObject> load) => _loads.Add(load);

    /// <summary>Lets go of an object without taking it away.</summary>
    /// <returns>For its next owner; null if it isn't of this loader.</returns>
    public LoadHandle<GameObject>? RemoveTrackedObject(GameObject loaded)
    {
        var index = _loads.FindIndex(load => load.Result == loaded);
        return index < 0 ? null : _loads.RemoveAtFluent(index);
    }

    protected override void OnDestroy() => UnloadAll();
}
