using System.Reflection;
using Orlith;

namespace Velmora.DevMode;

/// <summary>Finds everything that the developer mode can do now.</summary>
public static class DebugMethodRegistry
{
    private const BindingFlags Declared =
        BindingFlags.Static
        | BindingFlags.Instance
        | BindingFlags.Public
        | BindingFlags.NonPublic
        | BindingFlags.DeclaredOnly;

    public static IReadOnlyList<DebugMethodEntry> CollectAllMethods()
    {
        var entries = new List<DebugMethodEntry>();
        foreach (var type in ReflectionUtility.AllTypes.Where(static type => !type.ContainsGenericParameters))
        foreach (var method in type.GetMethods(Declared))
        {
            if (method.GetCustomAttribute<DebugMethodAttribute>() is { } mark)
                entries.AddRange(Describe(type, method, mark));
            else if (method.IsDefined(typeof(DebugActionsProviderAttribute)))
                entries.AddRange((IEnumerable<DebugMethodEntry>)method.Invoke(null, null)!);
        }
        return
        [
            .. entries
                .OrderBy(static entry => entry.Category, StringComparer.Ordinal)
                .ThenBy(static entry => entry.Order)
                .ThenBy(static entry => entry.DisplayName, StringComparer.Ordinal),
        ];
    }

    private static IEnumerable<DebugMethodEntry> Describe(Type type, MethodInfo method, DebugMethodAttribute mark)
    {
        var name = mark.Name.Length > 0 ? mark.Name : method.Name;
        if (method.IsStatic)
            return [Describe(name, method, null, mark)];
        return Game
            .Current.Scenes.FindAll<Component>()
            .Where(type.IsInstanceOfType)
            .Select(component => Describe($"{name} ({component.Name})", method, component, mark));
    }

    private static DebugMethodEntry Describe(
        string name,
        MethodInfo method,
        Component? target,
        DebugMethodAttribute mark
    ) =>
        new(
            name,
            mark.Category,
            mark.Order,
            () => method.Invoke(target, BindingFlags.DoNotWrapExceptions, null, null, null)
        );
}
