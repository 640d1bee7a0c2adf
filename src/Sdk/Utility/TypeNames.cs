using System.Collections.Concurrent;
using System.Reflection;

namespace Orlith;

/// <summary>
/// The types that configuration and documents may name. Only types of registered assemblies are found, so no text from
/// outside can make anything else.
/// </summary>
public static class TypeNames
{
    private static readonly ConcurrentDictionary<Assembly, Type[]> Registered = new()
    {
        [typeof(TypeNames).Assembly] = TypesOf(typeof(TypeNames).Assembly),
    };

    /// <summary>Adds an assembly's services, providers and settings to those that are found.</summary>
    public static void Register(Assembly assembly) => Registered.TryAdd(assembly, TypesOf(assembly));

    /// <summary>All types of the registered assemblies, by full name.</summary>
    public static IEnumerable<Type> All =>
        Registered.Values.SelectMany(types => types).OrderBy(type => type.FullName, StringComparer.Ordinal);

    public static string Of(Type type) => type.FullName!;

    /// <summary>By full name or a former one; assembly, version and key parts are ignored.</summary>
    public static Type? Find(string? name)
    {
        if (string.IsNullOrWhiteSpace(name))
            return null;

        var fullName = name.Split(',')[0].Trim();
        return All.FirstOrDefault(type => type.FullName == fullName)
            ?? All.FirstOrDefault(type =>
                type.GetCustomAttributes<FormerlyKnownAsAttribute>(false)
                    .Any(former => former.PreviousName.Split(',')[0] == fullName)
            );
    }

    /// <summary>The concrete classes that derive from a class or implement an interface, open generic ones included.</summary>
    public static IEnumerable<Type> Inheriting(Type baseType) =>
        All.Where(type => type is { IsAbstract: false, IsInterface: false } && type != baseType && IsA(type, baseType));

    private static bool IsA(Type type, Type baseType)
    {
        if (!baseType.IsGenericTypeDefinition)
            return baseType.IsAssignableFrom(type);

        for (var level = type; level != null; level = level.BaseType)
        {
            if (level.IsGenericType && level.GetGenericTypeDefinition() == baseType)
                return true;
        }
        return false;
    }

    private static Type[] TypesOf(Assembly assembly) =>
        [.. assembly.GetTypes().Where(type => type.FullName != null && !type.Name.StartsWith('<'))];
}
