using System.Reflection;

namespace Engine;

/// <summary>A function that builds roots of a scene, or joins them.</summary>
internal sealed class SceneFunction(int order, MethodInfo method) : IComparable<SceneFunction>
{
    public string Name { get; } = $"{method.DeclaringType!.FullName}.{method.Name}";

    public IEnumerable<GameObject> Build()
    {
        if (method.ReturnType == typeof(GameObject))
            return [method.CreateDelegate<Template>()()];
        if (method.ReturnType == typeof(IEnumerable<GameObject>))
            return method.CreateDelegate<Func<IEnumerable<GameObject>>>()();
        return [];
    }

    public void Join(SceneParts parts)
    {
        if (method.ReturnType == typeof(void))
            method.CreateDelegate<Action<SceneParts>>()(parts);
    }

    public int CompareTo(SceneFunction? other)
    {
        int byOrder = order.CompareTo(other!.Order);
        return byOrder != 0 ? byOrder : string.CompareOrdinal(Name, other.Name);
    }

    private int Order => order;
}
