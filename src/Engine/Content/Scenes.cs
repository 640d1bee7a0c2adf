/*
 * Keeps root objects grouped by scene and searches them across the loaded scenes. SceneList.Load
 * unloads the old scenes unless told to add, registers an empty Scene, then fills it through
 * Scene.AddAll and raises Loaded. The permanent scene is left out of that replacement, so Keep
 * moves objects there.
 */
namespace Engine;

public sealed class Scene(string name)
{
    internal readonly List<GameObject> RootList = [];
    public string Name => name;
    public bool IsLoaded { get; internal set; } = true;
    public IReadOnlyList<GameObject> Roots => RootList;

    public GameObject Add(GameObject g)
    {
        AddAll([g]);
        return g;
    }

    /// <summary>Adds several trees as one batch: all created, then all enabled, by order number across the batch.</summary>
    public void AddAll(IEnumerable<GameObject> roots)
    {
        // The copy runs a lazy sequence once, since the roots are needed both for joining and for
        // entering.
        var list = roots.ToArray();
        foreach (var g in list)
        {
            if (g.Scene != null || g.Parent != null)
                throw new InvalidOperationException($"{g} is in a scene already.");
            RootList.Add(g);
            g.SetScene(this);
        }
        // Comes after the loop, so every root of the batch is already in RootList and has its
        // scene.
        GameObject.Enter(list);
    }
}

public sealed class SceneList
{
    readonly List<Scene> _all = [];

    public SceneList()
    {
        Permanent = new Scene("(permanent)");
        Active = new Scene("(first)");
        _all.Add(Permanent);
        _all.Add(Active);
    }

    public Scene Active { get; set; }
    public Scene Permanent { get; }
    public IReadOnlyList<Scene> All => _all;
    public event Action<Scene>? Loaded;

    public Scene Load(string key, bool add = false)
    {
        // Copied because Unload removes from _all during the loop.
        if (!add)
            foreach (var s in _all.Where(s => s != Permanent).ToArray())
                Unload(s);
        var scene = new Scene(key);
        _all.Add(scene);
        if (!add)
            Active = scene;
        // The scene is already listed, and active unless added, while its objects are built and
        // entered.
        scene.AddAll(Registry.BuildScene(key));
        Loaded?.Invoke(scene);
        return scene;
    }

    public async Task<Scene> LoadAsync(string key, bool add = false)
    {
        // Only the start is put off; the load itself then runs in one go.
        await Frames.Next();
        return Load(key, add);
    }

    public void Unload(Scene s)
    {
        foreach (var g in s.Roots.ToArray())
            g.Destroy();
        s.IsLoaded = false;
        _all.Remove(s);
        Game.Current.Sweep();
    }

    internal void UnloadAll()
    {
        foreach (var s in _all.ToArray())
            Unload(s);
    }

    public void Keep(GameObject g)
    {
        g.Transform.SetParent(null);
        // Must precede SetScene, while g.Scene still names the old scene.
        g.Scene?.RootList.Remove(g);
        Permanent.RootList.Add(g);
        g.SetScene(Permanent);
    }

    public T? Find<T>(bool inactive = false)
        where T : class
    {
        foreach (var s in _all)
        foreach (var r in s.RootList)
            if (!r.Doomed && r.GetInChildren<T>(inactive) is { } t)
                return t;
        return null;
    }

    public List<T> FindAll<T>(bool inactive = false)
        where T : class => _all.SelectMany(s => s.RootList).SelectMany(r => r.GetAllInChildren<T>(inactive)).ToList();

    internal IEnumerable<Component> AllComponents() => FindAll<Component>(true);
}
