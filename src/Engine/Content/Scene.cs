namespace Engine;

/// <summary>A set of trees that come and go together.</summary>
public sealed class Scene(string name)
{
    internal readonly List<GameObject> RootList = [];

    public string Name => name;
    public bool IsLoaded { get; internal set; } = true;
    public IReadOnlyList<GameObject> Roots => RootList;

    public GameObject Add(GameObject root)
    {
        AddAll([root]);
        return root;
    }

    /// <summary>
    /// Adds several trees as one batch: all created, then all enabled, by the order of their classes.
    /// </summary>
    public void AddAll(IEnumerable<GameObject> roots)
    {
        GameObject[] batch = [.. roots];
        foreach (var root in batch)
            Join(root);
        Activation.Enter(batch);
    }

    internal void Join(GameObject root)
    {
        if (root.Scene != null || root.Parent is not null)
            throw new InvalidOperationException($"{root} is in a scene already.");
        RootList.Add(root);
        root.SetScene(this);
    }
}
