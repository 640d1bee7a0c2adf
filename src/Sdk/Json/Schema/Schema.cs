namespace Orlith.Serialization.JsonSchema;

/// <summary>All that documents of some kinds may hold.</summary>
public sealed class Schema
{
    /// <summary>The types for which the schema was made, by name.</summary>
    public Dictionary<string, SchemaFieldDefinition> Fields { get; set; } = [];

    /// <summary>All types, each once, by their ids.</summary>
    public Dictionary<string, SchemaTypeDefinition> Types { get; set; } = [];

    public SchemaTypeDefinition? GetTypeDefinition(Type type) =>
        GetTypeDefinitionForRef(JsonSchemaGenerator.GetTypeRefForType(type));

    public SchemaTypeDefinition? GetTypeDefinitionForRef(string typeId) => Types.GetValueOrDefault(typeId);

    /// <param name="owner">The type that has the field, or a list of such types.</param>
    public SchemaFieldDefinition? GetFieldDefinition(string fieldName, Type owner) =>
        GetTypeDefinition(Collections.ElementType(owner) ?? owner) is ComplexSchemaTypeDefinition complex
            ? complex.Properties.GetValueOrDefault(fieldName)
            : null;
}

/// <param name="type">
/// The kind of value in a document: string, integer, decimal, boolean, array, object or enum.
/// </param>
/// <param name="assemblyType">The class behind it.</param>
public class SchemaTypeDefinition(string type, string assemblyType)
{
    public string Type { get; set; } = type;
    public string AssemblyType { get; set; } = assemblyType;
}

public sealed class ArraySchemaTypeDefinition(string assemblyType, SchemaFieldDefinition element)
    : SchemaTypeDefinition("array", assemblyType)
{
    public SchemaFieldDefinition Element { get; set; } = element;
}

public sealed class ComplexSchemaTypeDefinition(string assemblyType) : SchemaTypeDefinition("object", assemblyType)
{
    public Dictionary<string, SchemaFieldDefinition> Properties { get; set; } = [];
}

public sealed class EnumSchemaTypeDefinition(string assemblyType) : SchemaTypeDefinition("enum", assemblyType)
{
    /// <summary>The kind of value in the document.</summary>
    public string InsertType { get; set; } = "integer";

    /// <summary>The names to show, by their values in the document.</summary>
    public Dictionary<string, string> Values { get; set; } = [];
}

public sealed class SchemaFieldDefinition
{
    /// <summary>The ids of the possible types. There are several where the document tells which one it is.</summary>
    public List<string> PossibleTypesId { get; set; } = [];

    public string Title { get; set; } = "";

    /// <summary>True if the document tells the class.</summary>
    public bool IsGeneric { get; set; }

    /// <summary>The values of the member's attributes, by their names in schemas.</summary>
    public Dictionary<string, object> Rules { get; set; } = [];
}
