using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Orlith;

/// <summary>
/// One member of a type that documents hold. It is a public field under its own name, or a public property with a plain
/// getter and setter, whose name begins with a small letter there.
/// </summary>
internal sealed class JsonMember
{
    private const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, JsonMember[]> Known = new();

    private readonly FieldInfo _field;
    private readonly MemberInfo _declaration;

    private JsonMember(FieldInfo field, MemberInfo declaration)
    {
        _field = field;
        _declaration = declaration;
        Name =
            declaration.GetCustomAttribute<SerializeToJsonAsAttribute>()?.Alias
            ?? (
                declaration is PropertyInfo
                    ? char.ToLowerInvariant(declaration.Name[0]) + declaration.Name[1..]
                    : declaration.Name
            );
        WritesText = Has<SerializeToJsonAsStringAttribute>();
        EncodesType = Has<EncodeInstanceTypeToJsonAttribute>() || IsOpen(Type) || IsOpen(Collections.ElementType(Type));
    }

    public string Name { get; }
    public Type Type => _field.FieldType;

    /// <summary>The declaration with the member's attributes.</summary>
    public MemberInfo Declaration => _declaration;
    public bool WritesText { get; }

    /// <summary>True if the declared type is not enough to know what to make when reading.</summary>
    public bool EncodesType { get; }

    public object? Get(object owner) => _field.GetValue(owner);

    public void Set(object owner, object? value) => _field.SetValue(owner, value);

    public static JsonMember[] Of(Type type) => Known.GetOrAdd(type, static type => [.. Find(type)]);

    public static JsonMember? Find(Type type, string name)
    {
        var members = Of(type);
        return Array.Find(members, member => member.Name == name)
            ?? Array.Find(members, member => member._declaration.Name == name);
    }

    /// <summary>All members of a type. Its own ones come first, then those of its bases.</summary>
    private static IEnumerable<JsonMember> Find(Type type)
    {
        for (var level = type; level != null && level != typeof(object); level = level.BaseType)
        {
            foreach (var field in level.GetFields(Declared))
            {
                var member = new JsonMember(field, DeclarationOf(field, level));
                if (member.IsWritten())
                    yield return member;
            }
        }
    }

    private static MemberInfo DeclarationOf(FieldInfo field, Type type)
    {
        if (!field.IsDefined(typeof(CompilerGeneratedAttribute)) || !field.Name.StartsWith('<'))
            return field;

        var name = field.Name[1..field.Name.IndexOf('>')];
        return type.GetProperty(name, Declared) ?? (MemberInfo)field;
    }

    private bool IsWritten()
    {
        if (Has<DontSerializeToJsonAttribute>() || typeof(Delegate).IsAssignableFrom(Type))
            return false;
        if (Has<SerializeToJsonAttribute>())
            return true;

        return _declaration is PropertyInfo property
            ? property.GetMethod?.IsPublic == true && property.SetMethod?.IsPublic == true
            : _field.IsPublic;
    }

    private bool Has<T>()
        where T : Attribute => _declaration.IsDefined(typeof(T), true);

    private static bool IsOpen(Type? type) =>
        type is { IsAbstract: true }
        && type != typeof(Type)
        && !typeof(System.Collections.IEnumerable).IsAssignableFrom(type);
}
