using System.Collections.Concurrent;
using System.Text.RegularExpressions;

namespace Orlith.Serialization;

/// <summary>Types by names that stay the same from build to build.</summary>
public static partial class BinaryTypeNames
{
    private static readonly ConcurrentDictionary<Type, string> Known = new();
    private static readonly ConcurrentDictionary<string, Type> Found = new();

    public static string Of(Type type) =>
        Known.GetOrAdd(type, static type => BuildParts().Replace(type.AssemblyQualifiedName!, ""));

    /// <returns>Null unless the type is a plain value, one that <see cref="ReflectionUtility"/> knows, or a collection of such.</returns>
    public static Type? Find(string name)
    {
        if (Found.TryGetValue(name, out var known))
            return known;
        if (name.Length == 0)
            return null;

        // The names come from outside. So the runtime only takes them apart, and their types are looked up here.
        var type = Type.GetType(
            name,
            static _ => typeof(object).Assembly,
            static (_, part, _) => FindPart(part),
            false
        );
        if (type != null)
            Found[name] = type;
        return type;
    }

    /// <summary>The type to make where another is declared: the one of that name if it is known and fits.</summary>
    internal static Type? Choose(string name, Type declared)
    {
        if (name == Of(declared))
            return declared;
        if (Find(name) is { IsAbstract: false } named && declared.IsAssignableFrom(named))
            return named;
        return declared.IsAbstract || declared == typeof(object) ? null : declared;
    }

    private static Type? FindPart(string name) =>
        name == typeof(List<>).FullName ? typeof(List<>)
        : name == typeof(Dictionary<,>).FullName ? typeof(Dictionary<,>)
        : SimpleValues.FindByFullName(name) ?? ReflectionUtility.GetTypeIncludingFormerNames(name);

    [GeneratedRegex(@", ((Culture|PublicKeyToken)=\w*)|(, Version=\d+.\d+.\d+.\d+)")]
    private static partial Regex BuildParts();
}
