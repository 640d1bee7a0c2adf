namespace Engine;

/// <summary>The roots of a scene that is being built, for references between those of different files.</summary>
public sealed class SceneParts(IReadOnlyList<GameObject> roots)
{
    /// <summary>The first of a class or interface, in the order of the roots.</summary>
    public T Get<T>()
        where T : class
    {
        foreach (var root in roots)
            if (root.GetInChildren<T>(inactive: true) is { } found)
                return found;
        throw new InvalidOperationException($"The scene has no {typeof(T).Name}.");
    }

    /// <summary>An object by the names from its root, with slashes.</summary>
    public GameObject Get(string path)
    {
        string[] names = path.Split('/', 2);
        var root = roots.FirstOrDefault(root => root.Name == names[0]);
        var found = names.Length == 1 ? root : root?.Find(names[1]);
        return found ?? throw new InvalidOperationException($"The scene has no '{path}'.");
    }
}
