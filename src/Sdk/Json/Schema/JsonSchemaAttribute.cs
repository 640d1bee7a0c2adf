namespace Orlith.Serialization.JsonSchema;

/// <summary>
/// Tells editors and the remote service something about a member of a configuration. It changes nothing while the game
/// runs.
/// </summary>
/// <param name="schemaName">The attribute's name in schemas.</param>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public abstract class JsonSchemaAttribute(string schemaName, object value) : Attribute
{
    public string SchemaName => schemaName;

    public object SchemaValue => value;

    /// <summary>Whether the attribute makes sense for members of that type.</summary>
    public virtual bool Validate(Type fieldType) => true;
}

/// <summary>An attribute for numbers.</summary>
public abstract class JsonMultiPropertyAttribute(string schemaName, float value)
    : JsonSchemaAttribute(schemaName, value)
{
    public float Value => value;

    public override bool Validate(Type fieldType) => JsonSchemaGenerator.IsNumber(fieldType);
}

/// <summary>An attribute for texts.</summary>
public abstract class JsonStringMultiPropertyAttribute(string schemaName, object value)
    : JsonSchemaAttribute(schemaName, value)
{
    public override bool Validate(Type fieldType) => fieldType == typeof(string);
}
