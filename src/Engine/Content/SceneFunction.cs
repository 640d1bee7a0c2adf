using System.Reflection;

namespace Engine;

/// <summary>
/// A function that builds roots of a scene, or joins them. One that fails does not take the scene with it.
/// </summary>
internal sealed class SceneFunction(int order, MethodInfo method) : IComparable<SceneFunction>
{
    private readonly string _name = $"{method.DeclaringType!.FullName}.{method.Name}";

    private int Order => order;

    /// <summary>Builds a root at a time.</summary>
    public IEnumerable<GameObject> Build()
    {
        using var roots = Begin();
        while (MoveNext(roots, out var root))
            yield return root;
    }

    public void Join(SceneParts parts)
    {
        if (method.ReturnType != typeof(void))
            return;
        try
        {
            method.CreateDelegate<Action<SceneParts>>()(parts);
        }
        catch (Exception error)
        {
            Game.Current.Report(error, _name);
        }
    }

    public int CompareTo(SceneFunction? other)
    {
        int byOrder = order.CompareTo(other!.Order);
        return byOrder != 0 ? byOrder : string.CompareOrdinal(_name, other._name);
    }

    private IEnumerator<GameObject> Begin()
    {
        if (method.ReturnType == typeof(GameObject))
            yield return method.CreateDelegate<Template>()();
        else if (method.ReturnType == typeof(IEnumerable<GameObject>))
            foreach (var root in method.CreateDelegate<Func<IEnumerable<GameObject>>>()())
                yield return root;
    }

    // After an error the iterator is at its end, so a broken function gives one stand-in for all that it still owed.
    private bool MoveNext(IEnumerator<GameObject> roots, out GameObject root)
    {
        root = null!;
        try
        {
            if (!roots.MoveNext())
                return false;
            root = roots.Current;
        }
        catch (Exception error)
        {
            Game.Current.Report(new LoadException(_name, error), _name);
            root = StandIn.For(_name);
        }
        return true;
    }
}
