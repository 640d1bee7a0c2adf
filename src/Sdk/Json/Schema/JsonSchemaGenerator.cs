/*
 * Builds a Schema by walking over types with reflection. Generate makes a generator with a schema
 * of its own and defines a field for each given type. Define passes the types of a field to Add,
 * which registers them and calls Define again for elements and members. Fields refer to types by
 * the id from GetTypeRefForType. The members come from JsonMember, as they do for JsonSerializer,
 * so names in schemas and written documents agree.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;

namespace Orlith.Serialization.JsonSchema;

/// <summary>Finds out what documents may hold from the classes that read them.</summary>
public sealed class JsonSchemaGenerator
{
    private static readonly Dictionary<Type, string> Nicknames = new()
    {
        [typeof(int)] = "int",
        [typeof(uint)] = "uint",
        [typeof(long)] = "long",
        [typeof(ulong)] = "ulong",
        [typeof(short)] = "short",
        [typeof(ushort)] = "ushort",
        [typeof(float)] = "float",
        [typeof(double)] = "double",
        [typeof(decimal)] = "decimal",
        [typeof(bool)] = "bool",
        [typeof(string)] = "string",
        [typeof(char)] = "char",
    };

    /// <summary>
    /// Also keeps float and double out of IsInteger, since .NET counts both as primitive.
    /// </summary>
    private static readonly HashSet<Type> Fractions = [typeof(float), typeof(double), typeof(decimal)];

    /// <summary>Types that are written as texts.</summary>
    private static readonly HashSet<Type> Texts =
    [
        typeof(string),
        typeof(char),
        typeof(DateTime),
        typeof(TimeSpan),
        typeof(Type),
    ];

    private readonly Schema _schema = new();

    private JsonSchemaGenerator() { }

    public static Schema Generate(Type type) => Generate(new Dictionary<string, Type> { [type.Name] = type });

    /// <param name="types">The types by their names in documents.</param>
    public static Schema Generate(IReadOnlyDictionary<string, Type> types)
    {
        // The schema is gathered in the generator, so a new one is needed for each call.
        var generator = new JsonSchemaGenerator();
        foreach (var (name, type) in types)
            generator._schema.Fields.Add(name, generator.Define([type]));
        return generator._schema;
    }

    public static bool IsNumber(Type type) => Fractions.Contains(type) || IsInteger(type);

    /// <summary>
    /// The result is the key in the schema's types, so types with the same result share one entry.
    /// It is put together from the inside: an array of int gives int[], and a list of those gives
    /// List&lt;int[]&gt;.
    /// </summary>
    public static string GetTypeRefForType(Type type) =>
        Nicknames.GetValueOrDefault(type)
        ?? (
            type.IsArray ? $"{GetTypeRefForType(type.GetElementType()!)}[]"
            : Collections.IsList(type) ? $"List<{GetTypeRefForType(type.GetGenericArguments()[0])}>"
            : type.FullName!
        );

    private static bool IsInteger(Type type) =>
        type.IsPrimitive && !Fractions.Contains(type) && type != typeof(bool) && type != typeof(char);

    private SchemaFieldDefinition Define(IReadOnlyList<Type> possibleTypes)
    {
        // Registers the types before it refers to them, so that the ids lead to an entry.
        foreach (var type in possibleTypes)
            Add(type);
        return new SchemaFieldDefinition { PossibleTypesId = [.. possibleTypes.Select(GetTypeRefForType)] };
    }

    private SchemaFieldDefinition Define(JsonMember member)
    {
        // A nullable member is described by the type within, so int? appears as int.
        var type = Nullable.GetUnderlyingType(member.Type) ?? member.Type;
        // A collection with open elements is not generic itself. The field keeps the collection's
        // type, and the elements are described in its own definition.
        var isGeneric = member.EncodesType && Collections.ElementType(type) == null;
        // An abstract Shape with the classes Circle and Square yields these two as possible types.
        var field = Define(isGeneric ? [.. FindKindsOf(type)] : [type]);
        (field.Title, field.IsGeneric) = (member.Name, isGeneric);
        foreach (var attribute in member.Declaration.GetCustomAttributes<JsonSchemaAttribute>())
            field.Rules[attribute.SchemaName] = attribute.SchemaValue;
        return field;
    }

    /// <summary>
    /// An abstract type has no instances of its own, so only its heirs count. Any other type is one
    /// of its own kinds.
    /// </summary>
    private static IEnumerable<Type> FindKindsOf(Type type) =>
        type.IsAbstract
            ? ReflectionUtility.GetInheritingTypes(type)
            : [type, .. ReflectionUtility.GetInheritingTypes(type)];

    private void Add(Type type)
    {
        var id = GetTypeRefForType(type);
        // Ends the recursion for types that were met before.
        if (_schema.Types.ContainsKey(id))
            return;

        if (Collections.ElementType(type) is { } element)
        {
            _schema.Types.Add(id, new ArraySchemaTypeDefinition(type.Name, Define([element])));
        }
        else if (type.IsEnum)
        {
            _schema.Types.Add(id, Describe(type));
        }
        else if (PlainTypeOf(type) is { } plain)
        {
            _schema.Types.Add(id, new SchemaTypeDefinition(plain, type.Name));
        }
        else
        {
            // The definition is added before its members are looked at, since one of them may be of the same type.
            var complex = new ComplexSchemaTypeDefinition(type.Name);
            _schema.Types.Add(id, complex);
            // Other enumerable types get an entry without properties, because their members are
            // not what documents hold.
            if (!typeof(IEnumerable).IsAssignableFrom(type))
                foreach (var member in JsonMember.Of(type))
                    complex.Properties[member.Name] = Define(member);
        }
    }

    /// <summary>
    /// Null sends the type on to be described by its members.
    /// </summary>
    private static string? PlainTypeOf(Type type) =>
        Texts.Contains(type) ? "string"
        : type == typeof(bool) ? "boolean"
        : Fractions.Contains(type) ? "decimal"
        : IsInteger(type) ? "integer"
        : null;

    private static EnumSchemaTypeDefinition Describe(Type type)
    {
        var definition = new EnumSchemaTypeDefinition(type.Name);
        foreach (var name in Enum.GetNames(type))
        {
            var number = Convert.ToInt64(Enum.Parse(type, name), CultureInfo.InvariantCulture);
            // Where two names share a number, the first one listed stays and the other is left
            // out.
            definition.Values.TryAdd(number.ToString(CultureInfo.InvariantCulture), name);
        }
        return definition;
    }
}
