using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>
/// A member that content sets: a public field, a public property without code, a public collection that an initializer
/// fills, or a property marked <see cref="AuthoredAttribute"/>. Copies and checks go by this list.
/// </summary>
public sealed class AuthoredMember
{
    private const BindingFlags PublicOwn = BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, AuthoredMember[]> Known = new();

    private AuthoredMember(FieldInfo field)
    {
        Member = field;
        Type = field.FieldType;
        Get = field.GetValue;
        Set = field.SetValue;
    }

    private AuthoredMember(PropertyInfo property)
    {
        Member = property;
        Type = property.PropertyType;
        Get = property.GetValue;
        Set = property.SetMethod != null ? property.SetValue : BackingFieldOf(property)!.SetValue;
    }

    public MemberInfo Member { get; }
    public string Name => Member.Name;
    public Type Type { get; }
    public Func<object, object?> Get { get; }
    public Action<object, object?> Set { get; }

    /// <summary>All such members of a class. Those of base classes come first.</summary>
    public static AuthoredMember[] Of(Type type) => Known.GetOrAdd(type, static type => Find(type));

    private static AuthoredMember[] Find(Type type)
    {
        var members = new List<AuthoredMember>();
        for (var level = type; level != null && level != typeof(object); level = level.BaseType)
            members.InsertRange(0, DeclaredBy(level).Where(own => !members.Exists(known => known.Name == own.Name)));
        return [.. members];
    }

    private static List<AuthoredMember> DeclaredBy(Type type)
    {
        var members = new List<AuthoredMember>();
        foreach (var field in type.GetFields(PublicOwn))
            if (!field.IsInitOnly && !field.IsDefined(typeof(RuntimeAttribute)))
                members.Add(new AuthoredMember(field));
        foreach (var property in type.GetProperties(PublicOwn))
            if (IsAuthored(property))
                members.Add(new AuthoredMember(property));
        return members;
    }

    private static bool IsAuthored(PropertyInfo property)
    {
        if (property.GetGetMethod() == null || property.IsDefined(typeof(RuntimeAttribute)))
            return false;
        if (property.SetMethod == null)
            return BackingFieldOf(property) != null && IsFilledByInitializer(property.PropertyType);
        return property.SetMethod.IsPublic
            && (property.IsDefined(typeof(AuthoredAttribute)) || BackingFieldOf(property) != null);
    }

    // The field behind a property. Only properties without code of their own have one.
    private static FieldInfo? BackingFieldOf(PropertyInfo property) =>
        property.DeclaringType!.GetField(
            $"<{property.Name}>k__BackingField",
            BindingFlags.NonPublic | BindingFlags.Instance
        );

    private static bool IsFilledByInitializer(Type type) =>
        type.IsAssignableTo(typeof(IEnumerable)) && type.GetMethods().Any(static method => method.Name == "Add");
}
