using System.Collections;

namespace Orlith;

/// <summary>Tells what kind of collection a type is.</summary>
internal static class Collections
{
    public static bool IsList(Type type) => type.IsGenericType && typeof(IList).IsAssignableFrom(type);

    public static bool IsDictionary(Type type) => type.IsGenericType && typeof(IDictionary).IsAssignableFrom(type);

    public static bool IsSet(Type type) => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(HashSet<>);

    /// <returns>Null for anything but an array or a list.</returns>
    public static Type? ElementType(Type type)
    {
        if (type.IsArray)
            return type.GetElementType();
        return IsList(type) ? type.GetGenericArguments()[0] : null;
    }

    /// <summary>Whether documents write the type as a single value, which can also be a key.</summary>
    public static bool IsScalar(Type type) => type.IsPrimitive || type.IsEnum || type == typeof(string);
}
