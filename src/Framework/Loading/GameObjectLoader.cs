namespace Velmora;

/// <summary>Makes objects of a template in later frames, and takes them away again.</summary>
public sealed class GameObjectLoader : Component
{
    private readonly List<LoadHandle<GameObject>> _loads = [];

    public Template? Reference { get; set; }

    /// <summary>True if it puts the loaded objects exactly where the loader stands.</summary>
    public bool ResetTransformValues { get; set; } = true;

    /// <summary>True if the loaded objects lie below its own object. Otherwise they belong to the scene.</summary>
    public bool LoadAsChild { get; set; } = true;

    public bool IsLoading => _loads.Exists(static load => !load.IsDone);

    /// <summary>Whether a loaded object is there that was not unloaded.</summary>
    public bool IsAnyLoaded => _loads.Exists(static load => load.IsDone && load.Result.Exists());

    /// <param name="loaded">Called with the object as soon as it is there, but not if it is unloaded before.</param>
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

    /// <summary>Removes all loaded objects, also those that are still on their way.</summary>
    public void UnloadAll()
    {
        foreach (var load in _loads)
            load.Release();
        _loads.Clear();
    }

    public void Unload(GameObject loaded) => RemoveTrackedObject(loaded)?.Release();

    /// <summary>Takes over an object that other code has loaded, to unload it with the rest.</summary>
    public void AddTrackedObject(LoadHandle<GameObject> load) => _loads.Add(load);

    /// <summary>Lets go of an object without removing it.</summary>
    /// <returns>The load, for its next owner; null if it isn't of this loader.</returns>
    public LoadHandle<GameObject>? RemoveTrackedObject(GameObject loaded)
    {
        var index = _loads.FindIndex(load => load.Result == loaded);
        return index < 0 ? null : _loads.RemoveAtFluent(index);
    }

    protected override void OnDestroy() => UnloadAll();
}
