using System.Collections.Concurrent;
using System.Reflection;

namespace Orlith;

/// <summary>
/// Finds the types that configuration and documents may name. Only types of registered assemblies are found, so a text
/// from outside can't create any other object.
/// </summary>
public static class ReflectionUtility
{
    private static readonly ConcurrentDictionary<string, Type> ByName = [];
    private static readonly ConcurrentDictionary<string, Type> ByFormerName = [];

    static ReflectionUtility() => Register(typeof(ReflectionUtility).Assembly);

    /// <summary>All types of the registered assemblies, by full name.</summary>
    public static IEnumerable<Type> AllTypes => ByName.Values.OrderBy(type => type.FullName, StringComparer.Ordinal);

    /// <summary>Adds an assembly's services, providers and settings to those that are found.</summary>
    public static void Register(Assembly assembly)
    {
        foreach (var type in assembly.GetTypes())
        {
            var isWritten = type.FullName != null && !type.Name.StartsWith('<');
            if (isWritten)
                ByName.TryAdd(type.FullName!, type);
        }
    }

    /// <summary>
    /// Adds a former name of a type that can't have a <see cref="FormerlyKnownAsAttribute"/>, such as one of a foreign
    /// assembly.
    /// </summary>
    /// <param name="previousName">The full name that the configuration may still use.</param>
    public static void AddFormerTypeName(Type type, string previousName) => ByFormerName[previousName] = type;

    /// <param name="name">A full name, maybe a former one. Assembly, version and key parts are ignored.</param>
    public static Type? GetTypeIncludingFormerNames(string? name)
    {
        if (string.IsNullOrWhiteSpace(name))
            return null;

        var fullName = name.Split(',')[0].Trim();
        return ByName.GetValueOrDefault(fullName)
            ?? ByFormerName.GetValueOrDefault(fullName)
            ?? AllTypes.FirstOrDefault(type =>
                type.GetCustomAttributes<FormerlyKnownAsAttribute>(false)
                    .Any(former => former.PreviousName.Split(',')[0] == fullName)
            );
    }

    /// <returns>Null if there is no such type or it is no <typeparamref name="T"/>.</returns>
    public static T? CreateInstance<T>(string? typeName)
        where T : class =>
        GetTypeIncludingFormerNames(typeName) is { IsAbstract: false } type && type.IsAssignableTo(typeof(T))
            ? (T?)Activator.CreateInstance(type, nonPublic: true)
            : null;

    /// <summary>
    /// The concrete classes that derive from a class or implement an interface, open generic ones included.
    /// </summary>
    public static IEnumerable<Type> GetInheritingTypes(Type baseType) =>
        AllTypes.Where(type =>
            type is { IsAbstract: false, IsInterface: false }
            && type != baseType
            && InheritsOrImplements(type, baseType)
        );

    public static bool InheritsOrImplements(Type type, Type baseType)
    {
        if (!baseType.IsGenericTypeDefinition)
            return baseType.IsAssignableFrom(type);
        if (baseType.IsInterface)
            return Array.Exists(type.GetInterfaces(), known => IsOf(known, baseType));

        for (var level = type; level != null; level = level.BaseType)
        {
            if (IsOf(level, baseType))
                return true;
        }
        return false;
    }

    private static bool IsOf(Type type, Type definition) =>
        type.IsGenericType && type.GetGenericTypeDefinition() == definition;
}
