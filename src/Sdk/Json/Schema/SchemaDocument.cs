/*
 * Turns a Schema into the text of a JSON Schema draft-07 document. Write puts the fields at the
 * root and the object and enum types under "definitions"; Describe and Refer then call each other
 * to build the nodes beneath. Where a field uses an object or enum type, only a reference is
 * written, so a type that contains itself doesn't recurse without end.
 */
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using Value = System.Text.Json.Nodes.JsonValue;

namespace Orlith.Serialization.JsonSchema;

/// <summary>Writes a schema as editors read it, so that they complete and check a document while it is typed.</summary>
public static class SchemaDocument
{
    private static readonly JsonSerializerOptions Format = new()
    {
        WriteIndented = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    public static string Write(Schema schema)
    {
        // The filter on definitions must accept the same kinds of types as the test in Refer, or
        // references would lead nowhere. Sorting by id keeps their order independent of the order
        // in which types were added.
        var document = new JsonObject
        {
            ["$schema"] = "http://json-schema.org/draft-07/schema#",
            ["type"] = "object",
            ["properties"] = Properties(schema, schema.Fields),
            ["definitions"] = new JsonObject(
                from type in schema.Types.OrderBy(static type => type.Key, StringComparer.Ordinal)
                where type.Value is ComplexSchemaTypeDefinition or EnumSchemaTypeDefinition
                select KeyValuePair.Create(type.Key, (JsonNode?)Describe(schema, type.Value))
            ),
        };
        return document.ToJsonString(Format).ReplaceLineEndings("\n") + "\n";
    }

    private static JsonObject Properties(
        Schema schema,
        IEnumerable<KeyValuePair<string, SchemaFieldDefinition>> fields
    ) => new(fields.Select(field => KeyValuePair.Create(field.Key, (JsonNode?)Describe(schema, field.Value))));

    private static JsonObject Describe(Schema schema, SchemaFieldDefinition field)
    {
        // Refer builds new nodes at each call, since a JsonNode can have only one parent. An id
        // that is missing from Types throws.
        JsonNode[] types = [.. field.PossibleTypesId.Select(id => Refer(schema, id))];
        var node = types.Length == 1 ? types[0].AsObject() : new JsonObject { ["anyOf"] = new JsonArray(types) };
        // Draft-07 readers ignore what stands beside "$ref", so rules would be lost there. A
        // reference with a title becomes {"allOf": [{"$ref": ...}], "title": ...}.
        if (field.Rules.Count > 0 && node.ContainsKey("$ref"))
            node = new JsonObject { ["allOf"] = new JsonArray(node) };
        foreach (var (name, value) in field.Rules)
            node[name] = System.Text.Json.JsonSerializer.SerializeToNode(value);
        return node;
    }

    /// <summary>A reference to a type. Short definitions are written where they are used.</summary>
    private static JsonObject Refer(Schema schema, string id) =>
        schema.Types[id] is ComplexSchemaTypeDefinition or EnumSchemaTypeDefinition
            ? new JsonObject { ["$ref"] = $"#/definitions/{Uri.EscapeDataString(id)}" }
            : Describe(schema, schema.Types[id]);

    /// <summary>
    /// An enum with the values "0": "All" and "1": "Default" gives ["All", "Default", 0, 1]; keys
    /// that aren't whole numbers throw. An object type without known properties accepts any.
    /// </summary>
    private static JsonObject Describe(Schema schema, SchemaTypeDefinition type) =>
        type switch
        {
            ArraySchemaTypeDefinition array => new()
            {
                ["type"] = "array",
                ["items"] = Describe(schema, array.Element),
            },
            // Both names and numbers can be read.
            EnumSchemaTypeDefinition choice => new()
            {
                ["enum"] = new JsonArray([
                    .. choice.Values.Values.Select(static name => Value.Create(name)),
                    .. choice.Values.Keys.Select(static number =>
                        Value.Create(long.Parse(number, System.Globalization.CultureInfo.InvariantCulture))
                    ),
                ]),
            },
            ComplexSchemaTypeDefinition complex => new()
            {
                ["type"] = "object",
                ["properties"] = Properties(schema, complex.Properties),
                ["additionalProperties"] = complex.Properties.Count == 0,
            },
            _ => new() { ["type"] = type.Type == "decimal" ? "number" : type.Type },
        };
}
