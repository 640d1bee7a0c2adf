namespace Engine;

/// <summary>The loaded scenes, and the search through all of them.</summary>
public sealed class SceneList
{
    /// <summary>
    /// Last hooks may leave new objects behind, whose last hooks may do so too. This ends it after some rounds.
    /// </summary>
    private const int MostSweeps = 10;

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

    /// <summary>Raised when all objects of a scene have had their last hooks.</summary>
    public event Action<Scene>? Unloaded;

    /// <summary>The scene to which new objects go.</summary>
    public Scene Active { get; set; }

    /// <summary>Holds what survives scene loads.</summary>
    public Scene Permanent { get; }
    public IReadOnlyList<Scene> All => _all;

    /// <summary>The game time at which the scenes were last replaced.</summary>
    internal double LoadedAt { get; private set; }

    /// <summary>Loads a scene inside this call.</summary>
    /// <param name="key">As written in <see cref="InSceneAttribute"/>.</param>
    /// <param name="add">Whether the other scenes stay.</param>
    /// <exception cref="LoadException">There is no such scene. The others stay then.</exception>
    public Scene Load(string key, bool add = false)
    {
        var load = new SceneLoad(key, add);
        return load.Complete() ?? throw load.Error!;
    }

    /// <summary>Loads a scene over several frames, while the picture keeps moving.</summary>
    /// <inheritdoc cref="Load"/>
    public SceneLoad Begin(string key, bool add = false) => Game.Current.Loader.Start(new SceneLoad(key, add));

    /// <inheritdoc cref="Begin"/>
    public Task<Scene> LoadAsync(string key, bool add = false) => Begin(key, add).Task;

    /// <summary>A loaded scene by its name; null when it is not loaded.</summary>
    public Scene? Get(string name) => _all.Find(scene => scene.Name == name);

    public void Unload(Scene scene)
    {
        if (!_all.Remove(scene))
            return;
        scene.IsLoaded = false;
        for (int sweep = 0; sweep < MostSweeps && scene.RootList.Count > 0; sweep++)
        {
            foreach (var root in scene.RootList.ToArray())
                root.Destroy();
            Game.Current.Destruction.Sweep();
        }
        scene.RootList.Clear();
        Unloaded?.Invoke(scene);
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

    /// <summary>The first active object of that name, wherever it stands in its tree.</summary>
    public GameObject? FindByName(string name) => FindObject(gameObject => gameObject.Name == name);

    /// <summary>The first active object with that tag.</summary>
    public GameObject? FindByTag(string tag) => FindObject(gameObject => gameObject.Tag == tag);

    public List<GameObject> FindAllByTag(string tag)
    {
        var found = new List<GameObject>();
        _ = FindObject(gameObject =>
        {
            if (gameObject.Tag == tag)
                found.Add(gameObject);
            return false;
        });
        return found;
    }

    /// <summary>Makes the empty scene that a load fills, in place of the others or beside them.</summary>
    internal Scene Open(string name, bool add)
    {
        // The active scene goes last: it takes what the others leave behind.
        if (!add)
            foreach (var old in _all.Where(scene => scene != Permanent).OrderBy(scene => scene == Active).ToArray())
                Unload(old);
        var scene = new Scene(name);
        _all.Add(scene);
        if (add)
            return scene;
        Active = scene;
        var clock = Game.Current.Clock;
        clock.TimeScale.Reset();
        LoadedAt = clock.Now;
        return scene;
    }

    internal void TellLoaded(Scene scene) => Loaded?.Invoke(scene);

    internal void UnloadAll()
    {
        foreach (var scene in _all.ToArray())
            Unload(scene);
    }

    private GameObject? FindObject(Func<GameObject, bool> test)
    {
        foreach (var scene in _all)
        foreach (var root in scene.RootList)
            if (FindObject(root, test) is { } found)
                return found;
        return null;
    }

    private static GameObject? FindObject(GameObject gameObject, Func<GameObject, bool> test)
    {
        if (!gameObject.IsActive || gameObject.Doomed)
            return null;
        if (test(gameObject))
            return gameObject;
        foreach (var child in gameObject.Transform.List)
            if (FindObject(child.GameObject, test) is { } found)
                return found;
        return null;
    }
}
