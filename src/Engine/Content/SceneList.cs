namespace Engine;

/// <summary>The loaded scenes, and the search through all of them.</summary>
public sealed class SceneList
{
    private readonly List<Scene> _all = [];

    public SceneList()
    {
        Permanent = new Scene("(permanent)");
        Active = new Scene("(first)");
        _all.Add(Permanent);
        _all.Add(Active);
    }

    /// <summary>Raised when all objects of a new scene are enabled.</summary>
    public event Action<Scene>? Loaded;

    /// <summary>Where new objects go.</summary>
    public Scene Active { get; set; }

    /// <summary>Holds what survives scene loads.</summary>
    public Scene Permanent { get; }
    public IReadOnlyList<Scene> All => _all;

    /// <summary>Loads a scene inside this call.</summary>
    /// <param name="key">As written in <see cref="InSceneAttribute"/>.</param>
    /// <param name="add">Whether the other scenes stay.</param>
    public Scene Load(string key, bool add = false)
    {
        if (!add)
            foreach (var old in _all.Where(scene => scene != Permanent).ToArray())
                Unload(old);
        var scene = new Scene(key);
        _all.Add(scene);
        if (!add)
            Active = scene;
        scene.AddAll(Registry.BuildScene(key));
        Loaded?.Invoke(scene);
        return scene;
    }

    public async Task<Scene> LoadAsync(string key, bool add = false)
    {
        await Frames.Next();
        return Load(key, add);
    }

    public void Unload(Scene scene)
    {
        foreach (var root in scene.RootList)
            root.Destroy();
        scene.IsLoaded = false;
        _all.Remove(scene);
        Game.Current.Destruction.Sweep();
        scene.RootList.Clear();
    }

    /// <summary>Lets an object survive scene loads. It leaves its parent.</summary>
    public void Keep(GameObject gameObject) => Move(gameObject, Permanent);

    /// <summary>Brings an object with all below it into another scene, as a root.</summary>
    public void Move(GameObject gameObject, Scene scene)
    {
        gameObject.Transform.SetParent(null);
        gameObject.Transform.Leave();
        scene.RootList.Add(gameObject);
        gameObject.SetScene(scene);
        Activation.Refresh(gameObject);
    }

    /// <summary>The first of a class or interface, in the order of the scenes and their trees.</summary>
    public T? Find<T>(bool inactive = false)
        where T : class
    {
        foreach (var scene in _all)
        foreach (var root in scene.RootList)
            if (!root.Doomed && root.GetInChildren<T>(inactive) is { } found)
                return found;
        return null;
    }

    public List<T> FindAll<T>(bool inactive = false)
        where T : class
    {
        var found = new List<T>();
        foreach (var scene in _all)
        foreach (var root in scene.RootList)
            if (!root.Doomed)
                root.GetAllInChildren(found, inactive);
        return found;
    }

    internal void UnloadAll()
    {
        foreach (var scene in _all.ToArray())
            Unload(scene);
    }
}
