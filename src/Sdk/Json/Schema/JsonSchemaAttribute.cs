namespace Orlith.Serialization.JsonSchema;

/// <summary>Tells editors and the remote service something about a member of a configuration. It changes nothing while the game runs.</summary>
/// <param name="schemaName">Under which a schema knows it.</param>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public abstract class JsonSchemaAttribute(string schemaName, object value) : Attribute
{
    public string SchemaName => schemaName;

    public object SchemaValue => value;

    /// <summary>Whether it makes sense for members of that type.</summary>
    public virtual bool Validate(Type fieldType) => true;
}

/// <summary>For numbers.</summary>
public abstract class JsonMultiPropertyAttribute(string schemaName, float value)
    : JsonSchemaAttribute(schemaName, value)
{
    public float Value => value;

    public override bool Validate(Type fieldType) => JsonSchemaGenerator.IsNumber(fieldType);
}

/// <summary>For texts.</summary>
public abstract class JsonStringMultiPropertyAttribute(string schemaName, object value)
    : JsonSchemaAttribute(schemaName, value)
{
    public override bool Validate(Type fieldType) => fieldType == typeof(string);
}
